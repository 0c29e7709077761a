namespace Quorvane.Tests;

/// <summary>The chat lines that set up the training.</summary>
[Collection("client")]
public class AutoKillCommandTests
{
    readonly ClientHost host;

    public AutoKillCommandTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() =>
        {
            var me = SmallWorld.map(60, "..", "=");
            me.charClass = new() { skills = [new() { id = 5, name = "Đấm" }, new() { id = 17, name = "Đá" }] };
            me.mySkill = new() { template = me.charClass.skills[0] };
            SmallWorld.kind(3, Monster.MOVE_WALK1, 2, 30).name = "Sói";
            foreach (short id in (short[])[60, 225])
                ItemTemplates.put(new ItemTemplate(id, 7, 0, "Đá " + id, "", 0, 0, 0, 0, false));
        });
    }

    const string Item = "danh sách chỉ tự động nhặt item: ", Blocked = "danh sách không tự động nhặt item: ";
    const string Skill = "danh sách skill sử dụng tự động đánh quái skill: ";

    /// <summary>A line, its reply, and what a second such line replies.</summary>
    [Theory]
    [InlineData("add", "Cần trỏ vào quái hay vật phẩm cần thêm vào danh sách", null)]
    [InlineData("sln", "Giới hạn số lần nhặt là 10: Tắt", "Giới hạn số lần nhặt là 10: Bật")]
    [InlineData("sln5", "Số lần nhặt giới hạn là: 5", null)]
    [InlineData("addi60", "Đã thêm vào " + Item + "Đá 60[60]", "Đã xoá khỏi " + Item + "Đá 60[60]")]
    [InlineData("blocki225", "Đã xoá khỏi " + Blocked + "Đá 225[225]", "Đã thêm vào " + Blocked + "Đá 225[225]")]
    [InlineData("addm4", "Đã thêm mob: 4", "Đã xoá mob: 4")]
    [InlineData("addtm3", "Đã thêm loại mob: Sói[3]", "Đã xoá loại mob: Sói[3]")]
    [InlineData("skill", "Đã thêm vào " + Skill + "Đấm[5]", "Đã xoá khỏi " + Skill + "Đấm[5]")]
    [InlineData("skill2", "Đã xoá khỏi " + Skill + "Đá[17]", "Đã thêm vào " + Skill + "Đá[17]")]
    [InlineData("skillid2", "Đã xoá khỏi " + Skill + "2", "Đã thêm vào " + Skill + "2")]
    [InlineData("abf", "Tự động sử dụng đậu thần: Tắt", null)]
    [InlineData("abf50", "Tự động sử dụng đậu thần khi HP dưới 50%", null)]
    [InlineData("abf30 40", "Tự động sử dụng đậu thần khi HP dưới 30%, MP dưới 40%", null)]
    // kinds and places that nobody knows: the line is taken, and changes nothing
    [InlineData("addi61", null, null)]
    [InlineData("addtm99", null, null)]
    [InlineData("skill3", null, null)]
    [InlineData("skill-1", null, null)]
    public void aCommandIsAnsweredAndNotSaid(string line, string? reply, string? secondReply)
    {
        Assert.True(host.run(() => AutoKillConfig.parseCommand(line)));
        Assert.Equal(reply, lastReply());
        host.run(() => AutoKillConfig.parseCommand(line));
        Assert.Equal(secondReply ?? reply, lastReply());
    }

    string? lastReply() => host.run(() => GameScreen.infoBubbleA.box.messages is { } queue && queue.size() > 0 ? queue.lastElement().text : null);

    [Theory]
    [InlineData("hello")]
    [InlineData("TS")]
    [InlineData("slnx")]
    [InlineData("add 5")]
    [InlineData("")]
    public void anythingElseIsSaid(string line) => Assert.False(host.run(() => AutoKillConfig.parseCommand(line)));

    [Fact]
    public void aMonsterInFocusIsMeantBeforeAnItem()
    {
        host.run(() => Char.myCharacter().mobFocus = SmallWorld.monster(100, 48, template: 3));
        host.run(() => AutoKillConfig.parseCommand("addd"));
        Assert.Equal([3], AutoKillConfig.mobTemplateIds);
    }
}
