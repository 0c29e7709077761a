namespace Quorvane.Screens;

/// <summary>
/// Text fields in a frame, and two commands. Arrows, Tab and taps move the focus. On a canvas too low for the whole form it
/// scrolls to the field in focus.
/// </summary>
public abstract class FormScreen : Screen, IActionListener
{
    /// <summary>A field is painted one pixel above its place and this much below it.</summary>
    const int FieldFoot = 5;
    /// <summary>Between the frame and what scrolls in it; between the frame and the canvas's edge.</summary>
    const int FrameEdge = 4, CanvasEdge = 2;
    /// <summary>From the top of a field to that of its neighbour, and a little room.</summary>
    const int Neighbour = 40;
    /// <summary>Where fields wait that are scrolled out: nothing can be tapped there.</summary>
    const int OutOfView = -1000;

    public TextField[] fields = [];
    /// <summary>The field that the next move starts from.</summary>
    public int focusIndex;
    public int formX, formY, formWidth, formHeight;

    /// <summary>From the form's upper edge to each field.</summary>
    int[] fieldTops = [];
    /// <summary>Pixels of the form that lie above the frame's upper edge.</summary>
    int scrolled;
    /// <summary>Of the frame as it is painted.</summary>
    int viewTop, viewHeight;

    protected static TextField newField(string name, int inputType, int width)
    {
        var field = new TextField { name = name, width = width, height = itemHeight + 2 };
        field.setInputType(inputType);
        return field;
    }

    /// <summary>Places the fields, given from the form's corner, and fits the frame above the lowest free line of the canvas.</summary>
    protected void layOut(int lowest, params ReadOnlySpan<(int x, int top)> places)
    {
        fieldTops = new int[places.Length];
        for (int i = 0; i < places.Length; i++)
        {
            fields[i].x = formX + places[i].x;
            fieldTops[i] = places[i].top;
        }
        bool isWhole = formY >= 0 && formY + formHeight <= lowest;
        viewTop = isWhole ? formY : CanvasEdge;
        viewHeight = isWhole ? formHeight : Math.Min(formHeight, lowest - CanvasEdge);
        scroll(0);
    }

    bool scrolls => viewHeight < formHeight;

    /// <summary>Scrolls no farther than it takes to see the field and its neighbours.</summary>
    void scrollTo(int index)
    {
        if (index < 0 || index >= fieldTops.Length)
            return;
        int highest = fieldTops[index] - Neighbour, lowest = fieldTops[index] + Neighbour + fields[index].height + FieldFoot - viewHeight;
        scroll(Math.Min(Math.Max(scrolled, lowest), highest));
    }

    void scroll(int offset)
    {
        scrolled = Math.Clamp(offset, 0, formHeight - viewHeight);
        for (int i = 0; i < fieldTops.Length; i++)
            fields[i].y = isInView(fieldTops[i], fields[i].height + FieldFoot) ? onCanvas(fieldTops[i]) : OutOfView;
    }

    bool isInView(int top, int height) =>
        !scrolls || top - scrolled > FrameEdge && top + height - scrolled < viewHeight - FrameEdge;

    int onCanvas(int top) => viewTop + top - scrolled;

    // ---- focus

    /// <summary>Gives the field at focusIndex the focus, and no other; none has it when the index names none.</summary>
    public void applyFocus()
    {
        for (int i = 0; i < fields.Length; i++)
            if (i != focusIndex)
                fields[i].setFocusNoKeyboard(false);
        if (focusIndex >= 0 && focusIndex < fields.Length)
            fields[focusIndex].setFocusNoKeyboard(true);
        scrollTo(focusIndex);
    }

    protected void focus(int index)
    {
        focusIndex = index;
        applyFocus();
    }

    protected int focusedField() => Array.FindIndex(fields, field => field.isFocused);

    /// <summary>The arrow down goes from the last field to the first.</summary>
    protected virtual bool wrapsDown => true;

    int next(int index, bool wraps) => index + 1 < fields.Length ? index + 1 : wraps ? 0 : index;

    /// <summary>The focus moves at once, not with the next step: what is typed quickly must not end up in the field before.</summary>
    public override void keyHook(int keyCode)
    {
        if (GameCanvas.menu.showing || WaitBox.isWaiting)
            return;
        int slot = GameCanvas.slotOf(keyCode);
        if (fields.Length > 0 && (slot == KeySlot.up || slot == KeySlot.down || slot == KeySlot.tab))
        {
            focus(slot == KeySlot.up ? (focusIndex > 0 ? focusIndex : fields.Length) - 1 : next(focusIndex, wrapsDown || slot == KeySlot.tab));
        }
        else if (focusedField() is >= 0 and var focused)
        {
            fields[focused].keyPressed(keyCode);
        }
        base.keyHook(keyCode);
    }

    // ---- steps

    public override void update()
    {
        int before = focusedField();
        foreach (TextField field in fields)
            field.update();
        if (focusedField() is >= 0 and var tapped && tapped != before)
            onFieldTapped(tapped);
        typeIntoFirst();
    }

    /// <summary>The arrows go on from a tapped field, not from where they were before.</summary>
    protected virtual bool arrowsFollowTaps => true;

    void onFieldTapped(int index)
    {
        if (arrowsFollowTaps)
            focusIndex = index;
        scrollTo(index);
    }

    /// <summary>Whoever just types, types into the form.</summary>
    void typeIntoFirst()
    {
        if (fields.Length == 0 || focusedField() >= 0 || GameCanvas.currentDialog != null || GameCanvas.takeUnclaimedText() is not { } typed)
            return;
        focus(Math.Max(focusIndex, 0));
        fields[focusIndex].type(typed);
    }

    public override void switchToMe()
    {
        base.switchToMe();
        focusIndex = Math.Max(focusedField(), 0);
    }

    protected bool isIncomplete => Array.Exists(fields, entry => entry.text == "");

    public abstract void perform(int actionId, object? parameter);

    // ---- painting

    protected void paintForm(DrawContext g)
    {
        PopupPainter.paintPopupBox(g, formX, viewTop, formWidth, viewHeight, -1, true);
        foreach (TextField field in fields)
            if (field.y != OutOfView)
                field.paint(g);
        if (scrolls)
            paintScrollMarks(g);
    }

    /// <summary>A line of text on the form, unless it is scrolled out.</summary>
    protected void paintLine(DrawContext g, string text, int top)
    {
        if (isInView(top, 12))
            TextFont.boldDarkGreen.drawString(g, text, formX + formWidth / 2, onCanvas(top), TextFont.alignCenter);
    }

    /// <summary>There is more above or below.</summary>
    void paintScrollMarks(DrawContext g)
    {
        int x = formX + formWidth - 2;
        if (scrolled > 0)
            g.drawRegion(GameScreen.npcArrowImage, 0, 0, 13, 16, DrawContext.TRANS_ROT270, x, viewTop + 10, AnchorConst.VCENTER_HCENTER);
        if (scrolled < formHeight - viewHeight)
            g.drawRegion(GameScreen.npcArrowImage, 0, 0, 13, 16, DrawContext.TRANS_ROT90, x, viewTop + viewHeight - 10, AnchorConst.VCENTER_HCENTER);
    }
}
