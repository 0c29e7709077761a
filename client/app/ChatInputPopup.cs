namespace Quorvane.App;

/// <summary>The box in which the player types a chat line or answers a prompt.</summary>
public class ChatInputPopup : IActionListener
{
    public static ChatInputPopup? instance;

    public TextField textField = new();
    public bool showing;
    public IChatListener? listener;
    public long lastSendTime;
    public CommandButton left = null!, right = null!;
    public CommandButton? center;
    public CommandButton chatKeyboardCommand = null!, promptKeyboardCommand = null!;
    public int x, y, w, h;
    public string? caption;
    public string title = "Chat";

    public static ChatInputPopup getInstance() => instance ??= new();
    public void layout() { }
    public void open(IChatListener listener, string caption) { }
    public void openChat(IChatListener listener, string caption) { }
    public void openChatWithKey(int key, IChatListener listener, string caption) { }
    public void close() { }
    public void keyPressed(int key) { }
    public void update() { }
    public void paint(DrawContext g) { }
    public void perform(int actionId, object? parameter) { }
    public void onChatKeyboardDone(string? text) { }
    public void onPromptKeyboardDone(string? text) { }
    public static void reset() { }
}
