namespace Quorvane.Net;

// Pictures, templates and files.
public sealed partial class RequestSender
{
    public void requestDataUpdate() => sendAux(-87);

    public void requestMapUpdate() => sendAux(newSystemMessage(6));

    public void requestSkillUpdate() => sendAux(newSystemMessage(7));

    public void requestItemUpdate() => sendAux(newSystemMessage(8));

    /// <summary>All templates are loaded: the game can begin.</summary>
    public void sendTemplatesReady() => send(newSystemMessage(13));

    /// <summary>Asks for the tiles of a map.</summary>
    public void requestMapTemplate(int mapId) => send(newSystemMessage(10), w => w.writeByte(mapId));

    public void requestIcon(int iconId) => sendAux(-67, w => w.writeInt(iconId));

    public void requestBgItemImage(int imageId) =>
        PictureRequests.add(PictureRequests.Decor, imageId, () => sendAux(PictureRequests.Decor, w => w.writeShort(imageId)));

    /// <summary>Asks for the sprite of a monster.</summary>
    public void requestMobTemplate(int templateId) =>
        PictureRequests.add(PictureRequests.Monster, templateId, () => send(PictureRequests.Monster, w => w.writeByte(templateId)));

    /// <summary>Asks for an effect's frames and picture.</summary>
    public void requestEffectData(int effectId) => send(-66, w => w.writeShort(effectId));

    /// <summary>Asks for a picture by its name.</summary>
    public void requestNamedPicture(string name) => send(66, w => w.writeUTF(name));

    /// <summary>Asks for a bag's pictures.</summary>
    public void requestBagFrames(int bagId) => send(-63, w => w.writeByte(bagId));

    /// <summary>Asks for the frames of an emblem.</summary>
    public void requestEmblem(int id) => send(-62, w => w.writeByte(id));

    /// <summary>Asks for the versions of named pictures.</summary>
    public void getImageSource(ObjectList<string> names) => sendAux(-111, w =>
    {
        w.writeShort(names.size());
        for (int i = 0; i < names.size(); i++)
            w.writeUTF(names.elementAt(i)!);
    });

    /// <summary>Moves the download of files on: 1 start, 2 send them, 3 all received.</summary>
    public void requestResource(int action, ObjectList<string>? files = null) => sendAux(-74, w =>
    {
        w.writeByte(action);
        w.writeShort(files?.size() ?? 0);
        for (int i = 0; i < files?.size(); i++)
            w.writeShort(short.Parse(files.elementAt(i)!));
    });

    /// <summary>Gives a stored record back to the server.</summary>
    public void serverData(int type, int id, sbyte[]? data) => send(-110, w =>
    {
        w.writeByte(type);
        w.writeInt(id);
        w.writeShort(data?.Length ?? 0);
        w.write(data, 0, data?.Length ?? 0);
    });

    /// <summary>Nothing at all has come from it since it was asked for something. A single answer may be missing on a healthy one.</summary>
    public bool isSecondServerSilent => isSecondAsked && AuxSession.gI().receivedBytes == secondAsked.bytes
        && SystemUtil.currentTimeMillis() - secondAsked.time >= ServerWait.LongestSilence;

    /// <summary>It may be the one that says nothing; false when it wasn't asked for anything.</summary>
    public bool leaveSecondServer()
    {
        if (!isSecondAsked || !AuxSession.gI().isConnected())
            return false;
        AuxSession.gI().close();
        askMainForData();
        return true;
    }

    /// <summary>The second server is gone: what it hasn't sent is asked of the main one.</summary>
    public void askMainForData()
    {
        if (!isSecondAsked)
            return;
        isSecondAsked = false;
        AuxSession.gI().clearSendQueue();
        if (ServerListScreen.downloading)
            ServerListScreen.downloadAgain();
        if (LoginScreen.pendingData)
            requestDataUpdate();
        if (LoginScreen.pendingMap)
            requestMapUpdate();
        if (LoginScreen.pendingSkill)
            requestSkillUpdate();
        if (LoginScreen.pendingItem)
            requestItemUpdate();
        PictureRequests.askAgain();
        IconImageStore.forgetMissing();
    }
}
