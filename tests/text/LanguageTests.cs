/*
 * Fills the text table with each language's texts and checks what callers take for granted: no
 * missing slot, arrays long enough, distinct box titles and blanks at sentence joints. Reflection
 * supplies the slots, so a new public static field is covered without a change here. The loaders
 * write to static fields that outlive a test, so each test loads what it needs first, and the
 * collection keeps the class from running beside others that share this state.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Quorvane.Tests;

/// <summary>What the callers rely on in every language.</summary>
[Collection("client")]
public class LanguageTests
{
    /// <summary>
    /// Constants are left out because they cannot be set, and language because it holds the
    /// selected number and not a text.
    /// </summary>
    static readonly FieldInfo[] slots = typeof(TextTable).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Where(slot => !slot.IsLiteral && slot.Name != nameof(TextTable.language)).ToArray();

    public static TheoryData<string, Action> languages => new()
    {
        { "Vietnamese", VietnameseTexts.loadTexts },
        { "English", EnglishTexts.loadTexts },
        { "Indonesian", IndonesianTexts.loadTexts },
    };

    [Theory, MemberData(nameof(languages))]
    public void everySlotIsFilledInTheShapeThatItsReadersIndex(string language, Action fill)
    {
        // The shapes are measured on the values after a reset. Then each slot becomes null, so
        // that one the loader forgets shows up instead of keeping an earlier text.
        TextTable.reset();
        var startShapes = slots.ToDictionary(slot => slot.Name, slot => shapeOf(slot.GetValue(null)!));
        foreach (var slot in slots)
            slot.SetValue(null, null);
        fill();

        foreach (var slot in slots)
        {
            // The null check has to come before shapeOf, which would give null the same shape as a
            // plain text.
            var value = slot.GetValue(null);
            Assert.True(value is not null, $"{language}: {slot.Name} is not filled");
            Assert.True(slot.Name == nameof(TextTable.freeLine2) || value is not "", $"{language}: {slot.Name} is empty");
            Assert.True(fits(startShapes[slot.Name], shapeOf(value)), $"{language}: {slot.Name} has the wrong number of entries");
        }
    }

    /// <summary>
    /// Titles that differ only in blanks at the end, such as "A" and "A ", become equal after
    /// TrimEnd; Distinct then counts fewer than the list holds.
    /// </summary>
    [Theory, MemberData(nameof(languages))]
    public void titlesThatTellInputBoxesApartDifferAlsoWithBlanksBehindThem(string language, Action fill)
    {
        fill();
        string[] titles =
        [
            TextTable.enterSecurityPassword, TextTable.chatPlayer, TextTable.enterClanName, TextTable.clanChat,
            TextTable.enterNewClanName, TextTable.enterClanSlogan, TextTable.enterMoneyToTrade, TextTable.enterTradeQuantity,
            TextTable.enterQuantity, TextTable.worldChatCost, TextTable.consignByGold, TextTable.consignByGem,
        ];
        Assert.True(titles.Select(title => title.TrimEnd()).Distinct().Count() == titles.Length, language);
    }

    [Fact]
    public void onlyTheTwoUnsentMessagesBeginWithTheWordsThatMessageBoxesHide()
    {
        VietnameseTexts.loadTexts();
        // Reflection promises no order of fields, so the names are sorted, here descending, before
        // they are compared.
        var hidden = slots.Where(slot => slot.GetValue(null) is string text && text.StartsWith("Không thể")).Select(slot => slot.Name);
        Assert.Equal([nameof(TextTable.messageNotDelivered), nameof(TextTable.cannotSendMessage)], hidden.Order().Reverse());
    }

    [Theory, MemberData(nameof(languages))]
    public void piecesOfSentencesKeepTheBlanksAtTheirJoints(string language, Action fill)
    {
        fill();
        const string x = "<x>";
        string[] sentences =
        [
            x + TextTable.attacksYou, TextTable.intoPlace + x, x + TextTable.timesSuffix, TextTable.askJoinClan + x,
            TextTable.you + TextTable.lockedSuffix, TextTable.opponent + TextTable.notLockedSuffix, x + TextTable.wantsToTrade,
            TextTable.justUpgraded + x + TextTable.toWord + x, TextTable.youOnlyHave + x + TextTable.practiceToEarn + x,
            TextTable.doYouWantToUse + x + TextTable.potentialToAdd + x + TextTable.forHp,
            TextTable.whenYouHave + x + TextTable.upgradeForFree + x, TextTable.kiConsume + x,
            TextTable.nextLevelRequired + x, TextTable.require + x, TextTable.completeReward + x,
            TextTable.questFindParts[0] + x + TextTable.questFindParts[1] + x + TextTable.questFindParts[2],
        ];
        // Finds a missing blank before or after the inserted <x>, or two blanks in a row: "Use<x>"
        // fails at "e<", "Use <x>" passes. Pairs without <x> are checked for double blanks only.
        var wrong = sentences.Where(sentence => Regex.IsMatch(sentence, @"\S<|>[^ ]|  "));
        Assert.True(!wrong.Any(), language + ": " + string.Join("; ", wrong));
    }

    /// <summary>Whether it is a text, a list or a list of lists; its length; the length of its shortest list.</summary>
    static (int kind, int length, int shortest) shapeOf(object value) => value switch
    {
        string[] list => (1, list.Length, 0),
        string[][] lists => (2, lists.Length, lists.Min(list => list.Length)),
        _ => (0, 0, 0),
    };

    /// <summary>A list may grow; it may not be shorter than what its readers index.</summary>
    static bool fits((int kind, int length, int shortest) start, (int kind, int length, int shortest) now) =>
        start.kind == now.kind && now.length >= start.length && now.shortest >= start.shortest;
}
