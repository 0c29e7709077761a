using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Quorvane.Engine;

// An input method works on a word until a blank or another key ends it. A press is meant for the finished text, so it waits for the word.
public sealed unsafe partial class Window
{
    const int LongestWait = 200; // ms

    /// <summary>What an input method is working on, as it was last shown.</summary>
    string word = "";
    /// <summary>Until then the input method may give the word itself; 0 while none is awaited.</summary>
    long wordDue;
    /// <summary>It was taken from the input method, which may give it or forget it; after a key it always comes.</summary>
    bool isWordTaken;
    bool isWordGone;
    readonly Queue<InputEvent> afterWord = [];

    /// <summary>X11 brings a word after the press that ended it. Elsewhere it comes before a key, and after a click not at all.</summary>
    public bool wordsComeLate { get; set; }

    /// <summary>The word that is being written comes as it is, and the next letter begins a new one.</summary>
    public void endWord()
    {
        if (word == "" || wordDue != 0)
            return;
        if (takesText)
        {
            // SDL_ClearComposition doesn't reach the input method: it would go on with the old word
            SDL_StopTextInput(window);
            SDL_StartTextInput(window);
        }
        awaitWord(isTaken: true);
    }

    void awaitWord(bool isTaken) =>
        (wordDue, isWordTaken, isWordGone) = (Environment.TickCount64 + (wordsComeLate && takesText ? LongestWait : 0), isTaken, false);

    /// <summary>The next thing the player did; false when there is none.</summary>
    public bool poll(out InputEvent input)
    {
        if (wordDue != 0)
            return pollWord(out input);
        if (!afterWord.TryDequeue(out input) && !pollSystem(out input))
            return false;

        // the input method forgets it when another window takes over
        if (word != "" && input.kind is InputKind.pointerDown or InputKind.leave)
            endWord();
        else if (word != "" && input is { kind: InputKind.keyDown, key: not 0 } && wordsComeLate)
            awaitWord(isTaken: false);
        if (wordDue != 0)
        {
            afterWord.Enqueue(input);
            return pollWord(out input);
        }
        if (input.kind is InputKind.composing or InputKind.text)
            word = input.kind == InputKind.composing ? input.text! : "";
        return true;
    }

    bool pollWord(out InputEvent input)
    {
        while (Environment.TickCount64 < wordDue)
        {
            if (!pollSystem(out input))
                return false;
            switch (input)
            {
                case { kind: InputKind.text }:
                    (word, wordDue) = (input.text!, 0);
                    break;
                case { kind: InputKind.composing, text: "" }:
                    isWordGone = isWordTaken;
                    break;
                case { kind: InputKind.composing } when !isWordGone:
                    word = input.text!; // its last letters were still on the way
                    break;
                case { kind: InputKind.composing }:
                    wordDue = 0; // the next word has begun: this one won't come
                    afterWord.Enqueue(input);
                    break;
                default:
                    afterWord.Enqueue(input);
                    break;
            }
        }
        input = new InputEvent(InputKind.text) { text = word };
        (word, wordDue) = ("", 0);
        return true;
    }

    [DllImport("libc")]
    static extern nint setlocale(int category, string name);
    const int Characters = 0;
    [DllImport("libc")]
    static extern nint nl_langinfo(int item);

    /// <summary>In any other locale the X library hangs or breaks down at the first accent that is composed.</summary>
    static void useUtf8Locale()
    {
        const int Encoding = 14;
        setlocale(Characters, "");
        if (Marshal.PtrToStringUTF8(nl_langinfo(Encoding)) == "UTF-8")
            return;
        SDL_setenv_unsafe("LC_ALL", "C.UTF-8", 1); // SDL will ask the environment again
        setlocale(Characters, "");
    }

    /// <summary>Tools that look for a window by its name can't read a title that was set in the UTF-8 locale.</summary>
    void setPlainTitle(string title)
    {
        setlocale(Characters, "C");
        SDL_SetWindowTitle(window, ""); // the same one again would change nothing
        SDL_SetWindowTitle(window, title);
        setlocale(Characters, "");
    }
}
