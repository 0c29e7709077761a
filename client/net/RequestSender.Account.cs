namespace Quorvane.Net;

// Login, new characters, the account and its settings.
public sealed partial class RequestSender
{
    /// <summary>What client this is and how large its screen; every picture the server sends is made for it.</summary>
    public void sendClientInfo() => send(newAccountMessage(2), writeClientInfo);

    /// <summary>The same as the first word over a new link.</summary>
    public Message greeting()
    {
        Message message = newAccountMessage(2);
        writeClientInfo(message.writer);
        return message;
    }

    static void writeClientInfo(ByteWriter w)
    {
        int storedType = RecordStore.loadInt("clienttype");
        SystemUtil.clientType = storedType == -1 ? Main.typeClient : storedType;
        w.writeByte(SystemUtil.clientType);
        w.writeByte(DrawContext.zoomLevel);
        w.writeBoolean(false);
        w.writeInt(GameCanvas.screenWidth);
        w.writeInt(GameCanvas.screenHeight);
        w.writeBoolean(TextField.fullKeyboard);
        w.writeBoolean(GameCanvas.isTouch);
        w.writeUTF(GameCanvas.getPlatformName() + "|" + GameMidlet.version);
        w.writeUTF(Settings.clientToken);
    }

    /// <summary>Who logged in last.</summary>
    public string account { get; private set; } = "";

    /// <summary>Logs in; type 1 for a guest.</summary>
    public void login(string user, string password, string version, int type)
    {
        account = user;
        send(newAccountMessage(0), w =>
        {
            w.writeUTF(user);
            w.writeUTF(password);
            w.writeUTF(version);
            w.writeByte(type);
        });
    }

    /// <summary>Asks for a guest account; the answer brings its name.</summary>
    public void login2(string name) => send(-101, w =>
    {
        w.writeUTF(name);
        w.writeByte(1);
    });

    /// <summary>Registers an account, keeping the progress of a guest.</summary>
    public void registerAccount(string user, string password, string guestName) => send(newAccountMessage(1), w =>
    {
        w.writeUTF(user);
        w.writeUTF(password);
        w.writeUTF(guestName);
        w.writeUTF(Settings.guestPassword);
    });

    public void createCharacter(string name, int race, int hair) => send(newSystemMessage(2), w =>
    {
        w.writeUTF(name);
        w.writeByte(race);
        w.writeByte(hair);
    });

    /// <summary>The login is over and nothing is missing.</summary>
    public void sendDataReady() => send(-38);

    /// <summary>Asks to delete the account.</summary>
    public void deleteAccount() => send(69);

    /// <summary>Gives the character a new name.</summary>
    public void changeName(string name, int value) => send(newSystemMessage(18), w =>
    {
        w.writeInt(value);
        w.writeUTF(name);
    });

    /// <summary>Redeems a prepaid card.</summary>
    public void topUpCard(string serial, string code) => send(newSystemMessage(16), w =>
    {
        w.writeUTF(serial);
        w.writeUTF(code);
    });

    /// <summary>Sets the protection code.</summary>
    public void setProtectionCode(int code) => send(newSystemMessage(37), w => w.writeInt(code));

    /// <summary>Confirms with the protection code.</summary>
    public void confirmProtectionCode(int code) => send(newSystemMessage(39), w => w.writeInt(code));

    /// <summary>Cancels the account protection.</summary>
    public void cancelProtection(int code) => send(newSystemMessage(41), w => w.writeInt(code));

    /// <summary>Locks or unlocks the bag; the code is never logged.</summary>
    public void setLockInventory(int code) => send(-104, w => w.writeInt(code));

    /// <summary>The personal-data form.</summary>
    public void sendIdentity(string day, string month, string year, string address, string idNumber,
        string issueDate, string issuePlace, string contact, string fullName) => send(42, w =>
    {
        foreach (string text in (string[])[day, month, year, address, idNumber, issueDate, issuePlace, contact, fullName])
            w.writeUTF(text);
    });

    /// <summary>The answers to a form that the server defined.</summary>
    public void sendFormInput(TextField[] fields) => send(-125, w =>
    {
        w.writeByte(fields.Length);
        foreach (TextField field in fields)
            w.writeUTF(field.text);
    });

    /// <summary>The identifier of this device, when there is one.</summary>
    public void sendDeviceId()
    {
        if (Settings.deviceId != "")
            send(126, w => w.writeUTF(Settings.deviceId));
    }

    /// <summary>Each kind of ping is answered with the same command.</summary>
    public void answerPing() => send(-121);

    public void answerSecondPing() => send(-120);
}
