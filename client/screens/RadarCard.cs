using System.Text;

namespace Quorvane.Screens;

/// <summary>A card of the collection: somebody of this world, and the powers that the card lends its owner.</summary>
public sealed class RadarCard
{
    const int InfoWidth = 120, TextWidth = 112, LineHeight = 12;
    const int FramePaints = 5, PreviewFrames = 2;
    /// <summary>Milliseconds until a missing sprite is asked for again.</summary>
    const int LoadPause = 1500;
    /// <summary>Steps that each frame of a sparkle stands.</summary>
    const int SparkleSteps = 3;

    // marks of an option's line: it counts, or not yet
    const char InForce = '1', NotInForce = '2';

    public int id;
    /// <summary>Place in the collection, from 1.</summary>
    public int index;
    public int iconId;
    /// <summary>0 to 6.</summary>
    public sbyte grade;
    /// <summary>Pieces collected and needed; a full card sparkles.</summary>
    public sbyte amount, maxAmount;
    /// <summary>1 for somebody with a character's body, 0 for a monster.</summary>
    public sbyte isCharacter;
    public string name = "", title = "";
    /// <summary>0: not owned yet.</summary>
    public sbyte level;
    public sbyte used;
    public Char? character;
    public Monster? monster;
    public ItemOption[]? options;
    /// <summary>What the card says of itself, and the lines over its figure.</summary>
    public SpeechPopup info = new();
    public string heading = "", number = "";

    /// <summary>A point on the card, from its corner, that begins to sparkle after some paints.</summary>
    sealed class Sparkle
    {
        public int x, y, delay;
    }

    readonly ObjectList<Sparkle> sparkles = new();
    int previewStep;
    long nextMonsterLoad;

    public void setCardData(int id, int index, int iconId, sbyte grade, sbyte isCharacter, int monsterTemplateId, string name, string title,
        Char? character, ItemOption[]? options)
    {
        (this.id, this.index, this.iconId, this.grade, this.isCharacter) = (id, index, iconId, grade, isCharacter);
        (this.name, this.title, this.character, this.options) = (name, title, character, options);
        if (monsterTemplateId != -1)
            monster = new Monster { templateId = monsterTemplateId };
        buildInfo();
    }

    public void setLevel(sbyte level)
    {
        this.level = level;
        buildInfo();
    }

    public void setUsed(sbyte used)
    {
        this.used = used;
        buildInfo();
    }

    public void setAmount(sbyte amount, sbyte maxAmount) => (this.amount, this.maxAmount) = (amount, maxAmount);

    public static Char makePreviewCharacter(short head, short body, short leg, short bag) => new() { head = head, body = body, leg = leg, bag = bag };

    public static RadarCard? findById(ObjectList<RadarCard>? cards, int id)
    {
        for (int i = 0; i < cards?.size(); i++)
            if (cards.elementAt(i) is { } card && card.id == id)
                return card;
        return null;
    }

    // ---- what it says

    public void buildInfo()
    {
        var text = new StringBuilder("\n|6|").Append(title).Append("\n--");
        // the levels end with the first that brings nothing
        for (int step = 0; optionsOf(step) is { Length: > 0 } found; step++)
        {
            string heading = step == 0 ? TextTable.unlock : TextTable.equip + " Lv." + step;
            text.Append("\n|6|2|--").Append(heading).Append("--");
            foreach (ItemOption option in found)
                text.Append("\n|").Append(isInForce(option) ? InForce : NotInForce).Append("|1|").Append(option.getText());
        }

        heading = level > 0 ? $"Lv.{level} {name}" : " " + name;
        number = "no." + index;
        string[] lines = TextFont.regularWhite.splitFontArray(text.ToString(), TextWidth);
        info = new SpeechPopup
        {
            x = RadarScreen.layout.infoX, y = RadarScreen.layout.infoY, width = InfoWidth, height = lines.Length * LineHeight,
            lines = lines, textLift = 6, maxScroll = Math.Max(0, lines.Length * LineHeight - RadarScreen.InfoHeight),
        };
    }

    ItemOption[] optionsOf(int step) => Array.FindAll(options ?? [], option => option.activeLevel == step && option.getText() != "");

    bool isInForce(ItemOption option) => level > 0 && (option.activeLevel == 0 || used != 0 && level >= option.activeLevel);

    // ---- how it looks

    /// <summary>Breathes: five paints one frame, five the next.</summary>
    public void paintPreview(DrawContext g, int x, int y)
    {
        previewStep = (previewStep + 1) % (FramePaints * PreviewFrames);
        int frame = previewStep / FramePaints;
        if (isCharacter != 0)
            character?.paintBody(g, x, y, 1, frame, true);
        else if (monster?.getTemplate() is { } template)
            paintMonster(g, template, frame, x, y);
    }

    void paintMonster(DrawContext g, MobTemplate template, int frame, int x, int y)
    {
        if (template.sprite is { } sprite)
        {
            sprite.paintFrame(g, frame, x, y, 0, 0);
        }
        else if (GameCanvas.timeNow > nextMonsterLoad)
        {
            nextMonsterLoad = GameCanvas.timeNow + LoadPause;
            monster!.loadImage();
        }
    }

    /// <summary>A full card sparkles at one to four points; when the last is gone, the next group comes.</summary>
    public void paintSparkles(DrawContext g, int x, int y)
    {
        if (amount == maxAmount && sparkles.size() == 0)
            for (int i = GameUtil.randomRange(1, 5) - 1; i >= 0; i--)
                sparkles.addElement(new Sparkle { x = GameUtil.randomRange(5, 25), y = GameUtil.randomRange(5, 25), delay = i * GameUtil.randomRange(0, 8) });

        FrameStrip strip = RadarScreen.gI().sparkleFrames;
        int frame = GameCanvas.gameTick / SparkleSteps % (strip.frameCount + 1);
        for (int i = 0; i < sparkles.size(); i++)
        {
            Sparkle sparkle = sparkles.elementAt(i)!;
            if (sparkle.delay > 0)
                sparkle.delay--;
            else if (frame < strip.frameCount)
                strip.drawFrame(frame, x + sparkle.x, y + sparkle.y, DrawContext.TRANS_NONE, AnchorConst.VCENTER_HCENTER, g);
            else
                sparkles.removeElementAt(i--);
        }
    }
}
