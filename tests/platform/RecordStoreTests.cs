using System.Text;

namespace Quorvane.Tests;

[Collection("client")]
public sealed class RecordStoreTests : IDisposable
{
    readonly string data = Directory.CreateTempSubdirectory("records").FullName;

    public RecordStoreTests()
    {
        Main.mainThreadName = null;
        RecordStore.useDataFolder(data);
        SecretBox.keyFile = Path.Combine(data, "key");
    }

    public void Dispose()
    {
        Main.mainThreadName = null;
        RecordStore.reset();
        SecretBox.reset();
        Directory.Delete(data, true);
    }

    static byte[] fileOf(string name) => File.ReadAllBytes(Path.Combine(RecordStore.folder, name));

    [Fact]
    public void smallNumbersAreOneSignedByte()
    {
        RecordStore.saveInt("a", 200);
        Assert.Equal(-56, RecordStore.loadInt("a"));
        RecordStore.saveData("a", null);
        Assert.Equal(-1, RecordStore.loadInt("a"));
        Assert.Equal(-1, RecordStore.loadInt("missing"));
    }

    [Fact]
    public void aTextThatCouldNeverBeReadBackLeavesTheOldOne()
    {
        RecordStore.saveString("acc", "Đập");
        RecordStore.saveString("acc", new string('x', 32_768));
        Assert.Equal("Đập", RecordStore.loadString("acc"));
        Assert.Equal(8, fileOf("acc").Length);
    }

    [Theory]
    [InlineData("pass")]
    [InlineData("passAo2")]
    [InlineData("passBefore")]
    public void passwordsNeverLieInTheClear(string name)
    {
        RecordStore.saveString(name, "hunter2");
        Assert.Equal("hunter2", RecordStore.loadString(name));
        Assert.DoesNotContain("hunter2", Encoding.Latin1.GetString(fileOf(name)));

        // left by an earlier version
        RecordStore.saveData(name, [0, 3, (sbyte)'o', (sbyte)'l', (sbyte)'d']);
        Assert.Equal("old", RecordStore.loadString(name));
        Assert.DoesNotContain("old", Encoding.Latin1.GetString(fileOf(name)));
        Assert.Equal("old", RecordStore.loadString(name));

        File.Delete(SecretBox.keyFile);
        Assert.Null(RecordStore.loadString(name));
    }

    [Theory]
    [InlineData("2ImgByName_/../../outside")]
    [InlineData("..\\outside")]
    [InlineData("..")]
    [InlineData("")]
    [InlineData("a\0b\n")]
    public void noNameLeadsOutOfTheFolder(string name)
    {
        RecordStore.saveInt("..%002Foutside", 1);
        RecordStore.saveInt(name, 7);
        Assert.Equal(7, RecordStore.loadInt(name));
        Assert.Equal(2, Directory.GetFiles(RecordStore.folder).Length);
        Assert.Equal([RecordStore.folder], Directory.GetFileSystemEntries(data));
        RecordStore.deleteRecord(name);
        Assert.Equal(-1, RecordStore.loadInt(name));
    }

    [Fact]
    public void aNameTooLongForAFileKeepsItsRecordApart()
    {
        string name = "2ImgByName_" + new string('ế', 300);
        RecordStore.saveInt(name + 1, 1);
        RecordStore.saveInt(name + 2, 2);
        Assert.Equal((1, 2), (RecordStore.loadInt(name + 1), RecordStore.loadInt(name + 2)));
        Assert.Equal(2, Directory.GetFiles(RecordStore.folder).Length);
    }

    [Fact]
    public void aFolderThatCannotBeWrittenLosesRecordsOnlyAtTheEnd()
    {
        File.WriteAllText(RecordStore.folder, "in the way");
        SecretBox.keyFile = Path.Combine(RecordStore.folder, "key");
        RecordStore.saveString("acc", "me");
        RecordStore.saveString("pass", "hunter2");
        Assert.Equal(("me", "hunter2"), (RecordStore.loadString("acc"), RecordStore.loadString("pass")));
        RecordStore.deleteAll();
        Assert.Null(RecordStore.loadString("acc"));
    }

    [Fact]
    public void aWriteThatFailsLeavesNothingBehind()
    {
        RecordStore.saveInt("a", 1);
        Directory.CreateDirectory(Path.Combine(RecordStore.folder, "b", "in the way"));
        RecordStore.saveInt("b", 2);
        Assert.Equal((2, true), (RecordStore.loadInt("b"), RecordStore.isRefused));
        Assert.Equal(["a"], Directory.GetFiles(RecordStore.folder).Select(Path.GetFileName));
    }

    [Fact]
    public async Task whatTheDiskRefusesForAMomentIsWrittenAfterIt()
    {
        string inTheWay = Directory.CreateDirectory(Path.Combine(RecordStore.folder, "userAo0")).FullName;
        RecordStore.saveString("userAo0", "guest");
        RecordStore.update();
        Assert.True(RecordStore.isRefused);
        Task leaves = Task.Delay(200, TestContext.Current.CancellationToken).ContinueWith(_ => Directory.Delete(inTheWay), TaskScheduler.Default);
        RecordStore.finish();
        await leaves;
        RecordStore.reset();
        RecordStore.useDataFolder(data);
        Assert.Equal("guest", RecordStore.loadString("userAo0"));
    }

    /// <summary>Also a folder that an earlier version left open.</summary>
    [Fact]
    public void nobodyElseMayReadTheRecords()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "has no such modes");
        Directory.CreateDirectory(RecordStore.folder);
        RecordStore.saveInt("a", 1);
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, new DirectoryInfo(RecordStore.folder).UnixFileMode);
    }

    [Fact]
    public void afterAWipeTheNextRecordStandsAlone()
    {
        RecordStore.saveInt("a", 1);
        RecordStore.deleteAll();
        RecordStore.saveInt("b", 2);
        Assert.Equal(["b"], Directory.GetFiles(RecordStore.folder).Select(Path.GetFileName));
    }

    [Fact]
    public async Task otherThreadsWaitForTheMainOne()
    {
        RecordStore.saveInt("a", 5);
        Main.mainThreadName = "Main";
        Task<int> asking = Task.Run(() => RecordStore.loadInt("a"), TestContext.Current.CancellationToken);
        while (!asking.IsCompleted)
        {
            await Task.Delay(5, TestContext.Current.CancellationToken);
            RecordStore.update();
        }
        Assert.Equal(5, await asking);
    }
}
