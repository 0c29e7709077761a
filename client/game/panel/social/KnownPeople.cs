namespace Quorvane.Game;

/// <summary>Friends or enemies: who they are, how strong, and whether they are here.</summary>
public abstract class KnownPeople : PeopleList
{
    public readonly ObjectList<InfoMessage> people = new();

    public override int rowCount => people.size();

    protected abstract string note { get; }
    protected abstract void offerCommands(InfoMessage person);

    public void fill(InfoMessage[] people)
    {
        this.people.removeAllElements();
        foreach (InfoMessage person in people)
            this.people.addElement(person);
    }

    public void remove(int id) => change(people, 0, () => people.removeWhere(person => person.sender?.charId == id));

    public InfoMessage? find(int id) => people.find(person => person.sender?.charId == id);

    public override void paint(DrawContext g)
    {
        base.paint(g);
        if (rowCount == 0)
            PanelRow.note(g, panel, note);
    }

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        InfoMessage person = people.elementAt(row)!;
        PersonRow.paint(g, panel, y, isSelected, person.sender!,
            person.online ? TextFont.boldGreen : TextFont.regularGrey, person.message, person.online ? TextFont.regularBlue : TextFont.regularGrey);
    }

    public override void choose(int row)
    {
        if (people.elementAt(row) is not { sender: { } who } person)
            return;
        offerCommands(person);
        string state = person.online ? "|4|1|" + TextTable.online : "|3|1|" + TextTable.offline;
        PersonRow.showDetail(panel, who, $"|0|1|{who.name}\n{state}\n\n--\n|5|{person.message}");
    }
}

public sealed class FriendList : KnownPeople
{
    protected override string note => TextTable.noFriend;
    protected override void offerCommands(InfoMessage friend) => offer(chat(friend), deleteFriend(friend), teleport(friend));
}

public sealed class EnemyList : KnownPeople
{
    protected override string note => TextTable.noEnemy;
    protected override void offerCommands(InfoMessage enemy) => offer(revenge(enemy), deleteEnemy(enemy));
}

public static class KnownPeopleOpeners
{
    public static void openFriendList(this GamePanel panel, InfoMessage[] friends)
    {
        panel.view<FriendList>().fill(friends);
        panel.open(PanelKind.Friends);
    }

    public static void openEnemyList(this GamePanel panel, InfoMessage[] enemies)
    {
        panel.view<EnemyList>().fill(enemies);
        panel.open(PanelKind.Enemies);
    }
}
