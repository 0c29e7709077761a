using static Quorvane.Tests.SmallWorld;

namespace Quorvane.Tests;

[Collection("client")]
public class NpcTests
{
    const int Ground = 192;

    readonly ClientHost host;

    public NpcTests(ClientHost host)
    {
        this.host = host;
        host.start();
        host.run(() =>
        {
            SmallWorld.map(40, ".", ".", ".", ".", ".", ".", ".", ".", "=");
            Npc.templates = [.. Enumerable.Range(0, 52).Select(id => new CharTemplate { id = id, name = "n" + id })];
            GameScreen.effects = [.. Enumerable.Range(1, 120).Select(id => new EffectTemplate { id = id, frames = [new(), new()] })];
        });
    }

    static Npc npc(int template, int x = 300, int y = Ground + 3)
    {
        var npc = new Npc(0, 1, x, y, template, 0);
        GameScreen.npcsOnMap.addElement(npc);
        return npc;
    }

    [Theory]
    [InlineData(Ground + 3)]
    [InlineData(50)]
    public void anNpcStaysAliveWhereTheServerPutIt(int y) => host.run(() =>
    {
        var somebody = npc(1, 300, y);
        run(somebody, 100);
        Assert.Equal((300, y, Char.StateStand), (somebody.cx, somebody.cy, somebody.statusMe));
    });

    [Fact]
    public void theOnlookersOfAFightJumpWithEveryStep() => host.run(() =>
    {
        TileMap.mapId = 51;
        var fan = npc(2);
        int[] frames = new int[6];
        for (int i = 0; i < frames.Length; i++)
        {
            run(fan, 1);
            frames[i] = fan.frame;
        }
        Assert.Equal([1, 0, 1, 0, 1, 0], frames);
    });

    [Fact]
    public void anNpcWithoutATemplateIsNobody() => host.run(() =>
    {
        var nobody = npc(200);
        run(nobody, 3);
        host.draw(g =>
        {
            nobody.paint(g);
            nobody.paintName(g);
        });
    });

    [Fact]
    public void whoBelongsToTheTaskHasAMark() => host.run(() =>
    {
        var (right, wrong) = (npc(1), npc(2));
        Char.myCharacter().task = new PanelTextRecord(20, 0, "t", "d", ["a"], [-1], 0, [""]);
        GameScreen.taskNpcTable = [1];
        run(right, 1);
        run(wrong, 1);
        Assert.Equal((true, false), (right.effectTemplateB != null, wrong.effectTemplateB != null));
        Char.myCharacter().clearTask();
        run(right, 1);
        Assert.Null(right.effectTemplateB);
    });

    [Fact]
    public void theCelebrationTakesThePictureForThisMapOnly() => host.run(() =>
    {
        var fruit = npc(50);
        fruit.imageIds = [1];
        Npc.celebrating = true;
        host.draw(g =>
        {
            for (int i = 0; i < 110; i++)
                fruit.paint(g);
        });
        Assert.Equal((false, true, 50), (Npc.celebrating, fruit.npcTemplate!.pictureGone, fruit.npcTemplate.id));
        Npc.forgetMap();
        Assert.False(fruit.npcTemplate.pictureGone);
    });

    [Fact]
    public void theCountdownStopsAtZero() => host.run(() =>
    {
        var fruit = npc(51);
        fruit.setTimer(0, 1);
        for (int i = 0; i < 3; i++)
        {
            fruit.timerLastTick -= 1000;
            run(fruit, 1);
        }
        Assert.Equal(0, fruit.timerSeconds);
    });
}
