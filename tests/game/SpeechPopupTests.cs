/*
 * Drives the speech popups of characters through a running client: paging, queued dialogues, their
 * interplay with the menu and the notice bubble, and the painting of chat. The constructor puts
 * the player on a small map and switches to the game screen before each test. Tests then open
 * popups inside host.run, move the game on with host.step and host.key, and read the static
 * SpeechPopup.current, Char.currentSpeech or the effect lists. Because that state is static, the
 * order of showing, queuing and opening a menu within a test matters.
 */
using Quorvane.Engine;

namespace Quorvane.Tests;

[Collection("client")]
public class SpeechPopupTests
{
    readonly ClientHost host;

    public SpeechPopupTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() =>
        {
            // Eleven open rows lie over two rows of ground, so the ground starts at y = 11 * 24 =
            // 264, the height at which the player stands below.
            SmallWorld.map(60, [.. Enumerable.Repeat(".", 11), "=", "="]);
            var me = Char.myCharacter();
            (me.cx, me.cy, me.statusMe) = (600, 11 * 24, Char.StateStand);
            Char.awaitingMap = false;
            GameScreen.resetView(true, -1, -1);
            GameScreen.getInstance().switchToMe();
        });
    }

    static Npc guide() => new(0, 1, 0, 0, 0, 0);

    [Fact]
    public void aLongPageIsTurnedInPartsThatFitALowWindow()
    {
        // The window is made low so that the 150 words can't fit on one page. The words are the
        // numbers 100 to 249, all different, so the final comparison shows a lost, repeated or
        // misplaced word.
        host.start(720, 320);
        string[] words = [.. Enumerable.Range(100, 150).Select(i => i.ToString())];
        var seen = new List<string>();
        // Turning the page is the loop's own step: perform(8000, null) runs after the body, and
        // the loop ends when no popup is current.
        for (host.run(() => SpeechPopup.showPages(string.Join(' ', words), 100000, guide())); SpeechPopup.current is { } page; page.perform(8000, null))
        {
            // A line takes 12 pixels and 13 of the height must stay free: a popup 100 high has
            // room for 7 lines (84 of 87 pixels) but not for 8 (96).
            Assert.InRange(page.lines.Length * 12, 12, page.height - 13);
            seen.AddRange(page.lines.SelectMany(line => line.Split(' ')));
            // The delay is cleared before perform runs, so the pages can be turned without
            // stepping the game in between.
            SpeechPopup.inputDelay = 0;
        }
        Assert.Equal(words, seen.Where(word => word != ""));
    }

    /// <summary>The player turns the pages with the fire key; meanwhile he doesn't fight, afterwards he does.</summary>
    [Fact]
    public void pagesTurnOneByOneAndTheQueuedDialogueFollows()
    {
        host.run(() =>
        {
            // The empty line between the two words is a page of its own, so this dialogue has
            // three pages and the queued one adds a fourth.
            SpeechPopup.showPages("một\n\nhai", 100000, guide());
            SpeechPopup.queuePages("ba", guide());
        });
        var seen = new List<string>();
        for (int i = 0; i < 4; i++)
        {
            seen.Add(page());
            // A key pressed right after a page appears must not turn it; the second press, ten
            // steps later, does. This keeps a hurried player from skipping pages unread.
            host.key(Keys.enter);
            Assert.Equal(seen[^1], page());
            host.step(10);
            host.key(Keys.enter);
        }
        Assert.Equal(["một", "", "hai", "ba"], seen);
        Assert.Null(host.run(() => SpeechPopup.current));
        host.step(2);
        Assert.Equal(0, host.run(() => OverlayEffect.mainEffects.size()));
        // None of the eight presses so far may count as a shot, not even the one that closed the
        // last page. The next press, with no dialogue open, is the first that does.
        Assert.Equal(0, host.run(() => GameScreen.fireCount));
        host.key(Keys.enter);
        Assert.Equal(1, host.run(() => GameScreen.fireCount));

        string page() => host.run(() => string.Concat(SpeechPopup.current!.lines));
    }

    /// <summary>The menu drops a dialogue without asking it; the player must be able to walk again.</summary>
    [Fact]
    public void aDroppedDialogueDoesNotHoldThePlayer()
    {
        host.run(() => SpeechPopup.showPages("một\nhai", 100000, guide()));
        host.step();
        // Setting the field directly skips whatever closing a page by key would do, so the
        // player's freedom to move can't depend on that.
        host.run(() => SpeechPopup.current = null);
        host.keyDown(Keys.right);
        host.step(10);
        Assert.True(host.run(() => Char.myCharacter().cx > 600));
    }

    [Fact]
    public void aDialogueWaitsForTheMenuThatDroppedTheOneBefore()
    {
        host.run(() =>
        {
            SpeechPopup.showPages("một", 100000, guide());
            SpeechPopup.queuePages("hai", guide());
            // Opening the menu drops the first dialogue while the second is still queued. The
            // queued one must stay back for as long as the menu is showing and appear one step
            // after it is gone.
            GameScreen.getInstance().showNpcMenu(["ok"], guide());
        });
        host.step(5);
        Assert.Null(host.run(() => SpeechPopup.current));
        host.run(() => GameCanvas.menu.showing = false);
        host.step();
        Assert.Equal("hai", host.run(() => SpeechPopup.current?.lines[0]));
    }

    /// <summary>While the guide speaks, its portrait stands in the notice bubble, in a notice without an end of its own.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void noticesGoOnWhoeverCutsTheGuideShort(bool byMenu)
    {
        host.run(() =>
        {
            // The bubble is emptied first, so that only the guide's portrait could stand in the
            // way of the later notice.
            GameScreen.infoBubbleA.clear();
            SpeechPopup.showPages("một", 100000, new(5, 1, 0, 0, 5, 0) { charId = 5 });
            if (byMenu)
                GameScreen.getInstance().showNpcMenu(["ok"], guide());
            else
                SpeechPopup.showPages("hai", 100000, guide());
        });
        host.step(11);
        host.run(() =>
        {
            GameCanvas.menu.showing = false;
            // In the case without a menu the second dialogue is still open and is closed here; the
            // null check covers the case where no dialogue is current.
            SpeechPopup.current?.perform(8000, null);
            GameScreen.infoBubbleA.addInfo("tin", 0);
        });
        host.step(20);
        // If the endless notice with the portrait were still in the box, the text \"tin\" couldn't
        // have become the current one.
        Assert.Equal("tin", host.run(() => GameScreen.infoBubbleA.box.current!.text));
    }

    /// <summary>The menu takes the whole width; what it is about must still be readable.</summary>
    [Fact]
    public void wordsStayWholeAboveALongMenu()
    {
        const string question = "What would you like to buy today?";
        host.run(() =>
        {
            // The menu is opened before the question, so the popup is laid out with the twelve
            // choices already in place.
            GameScreen.getInstance().showNpcMenu([.. Enumerable.Repeat("ware", 12)], guide());
            SpeechPopup.show(question, 100000, guide());
        });
        // Lines are joined with a space, so a word broken over two lines would come back as two
        // pieces and differ from the question.
        Assert.Equal(question, host.run(() => string.Join(' ', Char.currentSpeech!.lines.Select(line => line.Trim()))));
    }

    [Fact]
    public void aQuestionLongerThanTheWindowIsReadToItsEndAboveItsChoices()
    {
        host.run(() =>
        {
            GameScreen.getInstance().showNpcMenu(["yes", "no"], guide());
            SpeechPopup.show(string.Join(' ', Enumerable.Range(100, 400)), 100000, guide());
        });
        host.step(30);
        var question = host.run(() => Char.currentSpeech!);
        // The popup must lie between the top of the window and the top of the menu, or part of the
        // question would be cut off or covered.
        Assert.True(question.y >= 0 && question.y + question.height <= host.run(() => GameCanvas.menu.menuY));
        // One press for each line is at least as many as the scrolling needs. The offset must then
        // equal maxScroll exactly, so surplus presses may not push it further, and maxScroll above
        // 0 proves that the text really overflowed.
        for (int i = 0; i < question.lines.Length; i++)
            host.key(Keys.down);
        Assert.Equal((question.maxScroll, true), (SpeechPopup.dragScrollY, question.maxScroll > 0));
    }

    [Fact]
    public void aNewSpeakerRetiresTheOldOne()
    {
        host.run(() =>
        {
            SpeechPopup.show("cũ", 100000, guide());
            SpeechPopup.show("mới", 100000, guide());
        });
        // The old popup needn't vanish at once; after two steps only the new one may be left in
        // the effect list.
        host.step(2);
        Assert.Equal("mới", host.run(() => ((SpeechPopup)OverlayEffect.mainEffects.elementAt(0)!).lines[0]));
        Assert.Equal(1, host.run(() => OverlayEffect.mainEffects.size()));
    }

    /// <summary>Chat of other players reaches the painters as it is.</summary>
    [Fact]
    public void aBrokenMarkInAPlayersChatDoesNotCutTheFrame()
    {
        // A frame is stepped and painted before the pixels are taken, so they come from a complete
        // picture without any chat.
        host.step();
        host.paint();
        int[] before = corner();
        host.run(() =>
        {
            var other = SmallWorld.character(7, 640, 11 * 24);
            // The texts hold unclosed, empty and repeated marks and a number too big for an int.
            // If one of them stopped the painting, what is painted later in the frame would be
            // missing and the two pixels would change.
            foreach (string text in (string[])["|x|text", "<", "|", "|5", "||||||", "<99999999999>"])
                other.addInfo(text);
            GameScreen.infoBubbleB.addChatInfo("|x|<", other, true);
        });
        for (int i = 0; i < 5; i++)
        {
            host.step();
            host.paint();
            Assert.Equal(before, corner());
        }
    }

    /// <summary>The bean button is painted late in the frame.</summary>
    int[] corner() => [host.pixel(960, 530), host.pixel(970, 550)];
}
