namespace Quorvane.Tests;

[Collection("client")]
public class DataTableTests(ClientHost host)
{
    static void save(string name, Bytes data) => RecordStore.saveData(name, data.toArray().toSbyteArray());

    [Fact]
    public void aRecordCutShortKeepsWhatCameBeforeTheCut()
    {
        host.start();
        host.run(() =>
        {
            save("QV_arrow", new Bytes().s(2).s(5, 10, 11, 12).s(6, 20));
            GameScreen.readArrow();
            Assert.Equal((2, 12, 6, 20), (GameScreen.arrows.Length, GameScreen.arrows[0].imageIds[2], GameScreen.arrows[1].id, GameScreen.arrows[1].imageIds[0]));

            // a type that doesn't exist has no known length, so nothing behind it can be read
            save("QV_part", new Bytes().s(2).b(3).s(1).b(0, 0).s(2).b(0, 0).b(4));
            GameScreen.readPart();
            Assert.Equal(2, GameScreen.parts[0].pieces![1].id);
            Assert.Null(GameScreen.parts[1].pieces);
        });
    }

    [Fact]
    public void aMissingOrNegativeTableLeavesTheOldOne()
    {
        host.start();
        host.run(() =>
        {
            save("QV_arrow", new Bytes().s(1).s(5, 10, 11, 12));
            GameScreen.readArrow();
            save("QV_arrow", new Bytes().s(-1));
            GameScreen.readArrow();
            RecordStore.deleteRecord("QV_arrow");
            GameScreen.readArrow();
            Assert.Single(GameScreen.arrows);
        });
    }

    [Fact]
    public void skillAnimationsLieAtTheirSkillsPlaces()
    {
        host.start();
        host.run(() =>
        {
            for (short i = 0; i < 4; i++)
                SkillRegistry.put(new Skill { skillId = i });
            Bytes frame = new Bytes().b(1).b(13).s(1, 2, 3, 4, 5, 6, 7, 8, 9, 100, -11, 12).b(0);
            save("QV_skill", new Bytes().s(3).s(2, 0).b(0).raw(frame.toArray()).s(1111, 7).b(0).raw(frame.toArray()).s(9, 1).b(0));
            GameScreen.readSkill();

            Assert.Equal(4, GameScreen.skillAnimations.Length);
            // 1111 stands for the last entry, here 2, and replaces the first one's
            SkillAnimation animation = GameScreen.skillAnimations[2]!;
            Assert.Equal((2, 7), (animation.id, animation.baseValue));
            CharFrame first = Assert.Single(animation.frames);
            Assert.Equal((13, 9, 100, -11, 12), (first.bodyFrame, first.effectCDy, first.projectile, first.projectileDx, first.projectileDy));
        });
    }
}
