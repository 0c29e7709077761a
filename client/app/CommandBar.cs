namespace Quorvane.App;

/// <summary>The commands of a screen or dialog: in the bar at the bottom, or where they have a place of their own.</summary>
public static class CommandBar
{
    public static void paintCommandBar(this FramePainter painter, DrawContext g, CommandButton? left, CommandButton? centre, CommandButton? right)
    {
        int w = GameCanvas.screenWidth, middle = GameCanvas.halfWidth;
        paintCommand(g, left, area: 0, imageX: 1, captionX: 35, ownPlace: left is { x: >= 0, y: >= 1 });
        paintCommand(g, centre, area: 1, imageX: middle - 35, captionX: middle, ownPlace: centre is { x: >= 1, y: >= 1 });
        paintCommand(g, right, area: 2, imageX: w - 71, captionX: w - 35, ownPlace: right is { x: >= 1, y: >= 1 });
    }

    static void paintCommand(DrawContext g, CommandButton? command, int area, int imageX, int captionX, bool ownPlace)
    {
        if (string.IsNullOrEmpty(command?.caption))
            return;
        if (ownPlace)
        {
            command.paint(g);
            return;
        }
        int top = GameCanvas.screenHeight - Screen.commandHeight - 1;
        bool pressed = Screen.selectedCommand == area;
        g.drawImage(pressed ? GameScreen.commandPressedImage : GameScreen.commandImage, imageX, top, AnchorConst.TOP_LEFT);
        TextFont.boldBrown.drawString(g, command.caption, captionX, top + CommandButton.captionTop(pressed), TextFont.alignCenter);
    }
}
