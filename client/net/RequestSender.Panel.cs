namespace Quorvane.Net;

// What the panel and the other screens ask for: items, shops, trade, friends, clans, collections.
public sealed partial class RequestSender
{
    /// <summary>Uses an item; the template id counts only with index -1. The dead use nothing.</summary>
    public void useItem(int type, int where, int index, int templateId)
    {
        if (Char.myCharacter().statusMe == Char.StateDead)
            return;
        send(-43, w =>
        {
            w.writeByte(type);
            w.writeByte(where);
            w.writeByte(index);
            if (index == -1)
                w.writeShort(templateId);
        });
    }

    const int Use = 0, InBag = 1;

    /// <summary>Uses what lies in that slot of the bag.</summary>
    public void useFromBag(int slot) => useItem(Use, InBag, slot, -1);

    /// <summary>Uses a thing of that kind, wherever in the bag it lies.</summary>
    public void useKind(int templateId) => useItem(Use, InBag, -1, templateId);

    /// <summary>Sells an item of the bag (1) or the body (0): asks for its price (action 0), or agrees to it (1).</summary>
    public void itemBoxAction(int action, int where, int index) => send(7, w =>
    {
        w.writeByte(action);
        w.writeByte(where);
        w.writeShort(index);
    });

    /// <summary>Moves an item between body, bag, box and disciple.</summary>
    public void moveItem(int kind, int index) => send(-40, w =>
    {
        w.writeByte(kind);
        w.writeByte(index);
    });

    /// <summary>Buys for gold (0), gems (1) or the shop's own money (3). In a box of gifts the type is the button: take, delete, take all; what is meant is then a row.</summary>
    public void buyItem(int type, int templateId, int quantity) => send(6, w =>
    {
        w.writeByte(type);
        w.writeShort(templateId);
        if (quantity >= 2)
            w.writeShort(quantity);
    });

    /// <summary>Combines the items of the bag that are laid out (action 1), or another step of it.</summary>
    public void combine(int action, ObjectList<Item> items) => send(-81, w =>
    {
        w.writeByte(action);
        if (action != 1)
            return;
        w.writeByte(items.size());
        for (int i = 0; i < items.size(); i++)
            w.writeByte(items.elementAt(i)!.index);
    });

    /// <summary>The consignment shop: 0 offers, 1 takes back, 2 fetches what was sold, 3 buys, 4 turns to a page (tab and page in place of currency and price).</summary>
    public void kiGuiAction(int action, int itemId, int moneyType, int price, int quantity) => send(-100, w =>
    {
        w.writeByte(action);
        if (action is 0 or 1 or 2 or 3 or 5)
            w.writeShort(itemId);
        if (action is 0 or 3)
        {
            w.writeByte(moneyType);
            w.writeInt(price);
        }
        if (action == 0)
            w.writeInt(quantity);
        if (action == 4)
        {
            w.writeByte(moneyType);
            w.writeByte(price);
        }
    });

    /// <summary>A trade between players: 0 invites, 1 accepts, 2 lays an item down, 3 ends it, 4 takes an item back, 5 locks.</summary>
    public void trade(int action, int charId, int index, int number) => send(-86, w =>
    {
        w.writeByte(action);
        if (action is 0 or 1)
            w.writeInt(charId);
        if (action is 2 or 4)
            w.writeByte(index);
        if (action == 2)
            w.writeInt(number);
    });

    /// <summary>Friend list (0, -1), or an action on one.</summary>
    public void addFriend(int action, int charId) => send(-80, w =>
    {
        w.writeByte(action);
        if (charId != -1)
            w.writeInt(charId);
    });

    /// <summary>Enemy list (0), or an action on one.</summary>
    public void addEnemy(int action, int charId) => send(-99, w =>
    {
        w.writeByte(action);
        if (action is 1 or 2)
            w.writeInt(charId);
    });

    /// <summary>Flag list (0), choice of a flag (1) or a flag's picture (2).</summary>
    public void changeFlag(int action, int index) => send(-103, w =>
    {
        w.writeByte(action);
        if (action != 0)
            w.writeByte(index);
    });

    public void challenge(int charId) => send(-118, w => w.writeInt(charId));

    /// <summary>Asks for a player's power.</summary>
    public void requestPlayerInfo(int charId) => send(-79, w => w.writeInt(charId));

    /// <summary>Asks for the commands a player's menu offers.</summary>
    public void requestPlayerCommands(int charId) => send(newSubMessage30(63), w => w.writeInt(charId));

    /// <summary>Chooses a command of a player's menu.</summary>
    public void choosePlayerCommand(int charId, int command) => send(newSubMessage30(64), w =>
    {
        w.writeInt(charId);
        w.writeShort(command);
    });

    /// <summary>Spends potential on a row of the own values.</summary>
    public void addPotential(int row, int amount) => send(newSubMessage30(16), w =>
    {
        w.writeByte(row);
        w.writeShort(amount);
    });

    /// <summary>Claims the reward of a finished entry.</summary>
    public void getStone(int index) => send(-76, w => w.writeByte(index));

    /// <summary>Asks for the special skill (0) or its choices.</summary>
    public void requestSpecialSkill(int kind) => send(112, w => w.writeByte(kind));

    /// <summary>Asks for the card collection (0, -1), or uses a card.</summary>
    public void radarRequest(int kind, int cardId) => send(127, w =>
    {
        w.writeByte(kind);
        if (cardId != -1)
            w.writeShort(cardId);
    });

    /// <summary>Throws balls of the lucky wheel, or opens it.</summary>
    public void luckyWheelAction(int type, int count) => send(-127, w =>
    {
        w.writeByte(type);
        if (count != 0)
            w.writeByte(count);
    });

    /// <summary>Chooses a row of a top list.</summary>
    public void listChoice(string title, int choice) => send(-96, w =>
    {
        w.writeUTF(title);
        w.writeByte(choice);
    });

    /// <summary>Invites a player to the own clan (0), or accepts (1) or refuses (2) such an invitation with its two numbers.</summary>
    public void answerInvite(int action, int charId, int clanId, int otherId) => send(-57, w =>
    {
        w.writeByte(action);
        if (action == 0)
            w.writeInt(charId);
        if (action is 1 or 2)
        {
            w.writeInt(clanId);
            w.writeInt(otherId);
        }
    });

    /// <summary>Looks for clans by name.</summary>
    public void searchClan(string name) => send(-47, w => w.writeUTF(name));

    /// <summary>Asks for a clan's members.</summary>
    public void requestClanMembers(int clanId) => send(-50, w => w.writeInt(clanId));

    /// <summary>Founds a clan (2), changes its emblem and slogan (4), or asks for the emblems: of a new clan (1) or of the own one (3).</summary>
    public void clanEdit(int action, int emblemId, string text) => send(-46, w =>
    {
        w.writeByte(action);
        if (action is 2 or 4)
        {
            w.writeByte(emblemId);
            w.writeUTF(text);
        }
    });

    /// <summary>Writes to the clan (0 a text, 1 asks for beans, 2 asks to join).</summary>
    public void clanMessage(int action, string? text, int clanId) => send(-51, w =>
    {
        w.writeByte(action);
        if (action == 0)
            w.writeUTF(text!);
        if (action == 2)
            w.writeInt(clanId);
    });

    /// <summary>Gives a bean to a clan member who asked.</summary>
    public void clanEntryRequest(int entryId) => send(-54, w => w.writeInt(entryId));

    /// <summary>Answers a clan message that offers a choice.</summary>
    public void answerClanMessage(int entryId, int choice) => send(-49, w =>
    {
        w.writeInt(entryId);
        w.writeByte(choice);
    });

    /// <summary>Promotes, demotes or removes a clan member.</summary>
    public void clanMemberAction(int memberId, int action) => send(-56, w =>
    {
        w.writeInt(memberId);
        w.writeByte(action);
    });

    /// <summary>Leaves the clan.</summary>
    public void leaveClan() => send(-55);

    /// <summary>Shows the please-wait box and offers the items, by their places in the bag.</summary>
    public void offerItems(ObjectList<Item?> items)
    {
        GameCanvas.msgDlg.showPleaseWait();
        send(13, w =>
        {
            for (int i = 0; i < items.size(); i++)
                if (items.elementAt(i) is { } item)
                    w.writeByte(item.index);
        });
    }

    /// <summary>Answers a dialog that the server opened; each kind of dialog has its own command.</summary>
    public void answerDialog(int command) => send(command);
    public void answerDialog(int command, int value) => send(command, w => w.writeInt(value));
    public void answerDialog(int command, string text) => send(command, w => w.writeUTF(text));

    /// <summary>Chooses an entry of a menu that the server opened.</summary>
    public void chooseServerMenu(int id) => send(27, w => w.writeShort(id));

    /// <summary>The text that the server asked for.</summary>
    public void answerServerPrompt(int id, string text) => send(88, w =>
    {
        w.writeShort(id);
        w.writeUTF(text);
    });
}
