namespace Quorvane.Game;

/// <summary>A list that stands beside the bag, or in another tab of its panel, and decides what the bag's rows offer meanwhile.</summary>
public interface ITakesFromBag
{
    /// <summary>Adds the commands for a thing that was chosen in the bag; <see cref="ItemCommands"/> has the usual ones.</summary>
    void offerFor(ItemPlace place, ObjectList<CommandButton> commands);

    /// <summary>The thing is laid out in this list already.</summary>
    bool hasTaken(Item item) => false;
}
