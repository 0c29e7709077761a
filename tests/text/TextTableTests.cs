/*
 * Sets one text, selects language 5 and expects the number to change but the text to stay until a
 * reset clears both.
 */
namespace Quorvane.Tests;

[Collection("client")]
public class TextTableTests
{
    [Fact]
    public void anUnknownLanguageKeepsTheTexts()
    {
        TextTable.reset();
        TextTable.ok = "OK";
        TextTable.selectLanguage(5);
        Assert.Equal((5, "OK"), (TextTable.language, TextTable.ok));
        TextTable.reset();
        Assert.Equal((0, ""), (TextTable.language, TextTable.ok));
    }
}
