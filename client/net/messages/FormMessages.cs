namespace Quorvane.Net;

/// <summary>Forms that the server opens: fields of its own, personal data, a prepaid card.</summary>
static class FormMessages
{
    public static readonly MessageTable table = new()
    {
        [-125] = ownFields,
        [-28, 16] = _ => TwoFieldForm.gI().switchToMe(),
        [42] = identity,
    };

    /// <summary>By the kind that the server names; others leave a field as it is.</summary>
    static readonly int[] inputTypes = [TextField.INPUT_NUMERIC, TextField.INPUT_ANY, TextField.INPUT_PASSWORD];

    /// <summary>The form is shown at once: with half of the names it can still be filled in or closed.</summary>
    static void ownFields(Message m)
    {
        ByteReader r = m.reader;
        string title = r.readUTF();
        GameUtil.log("titile= " + title);
        InputFormScreen form = InputFormScreen.gI();
        form.setInfo(r.readByte(), title);
        foreach (TextField field in form.fields)
        {
            field.name = r.readUTF();
            if (r.readByte() is var kind && kind >= 0 && kind < inputTypes.Length)
                field.setInputType(inputTypes[kind]);
        }
    }

    /// <summary>A form that stands already keeps what was typed, but not for another account.</summary>
    static void identity(Message m)
    {
        GameCanvas.endDlg();
        LoginScreen.inputLocked = Char.awaitingMap = false;
        sbyte flag = m.reader.readByte();
        if (GameCanvas.identityFormScreen?.account != RequestSender.gI().account)
            GameCanvas.identityFormScreen = new IdentityFormScreen(flag);
        GameCanvas.identityFormScreen.show();
    }
}
