namespace Quorvane.World;

// Bag, body and storage box. An empty slot is null.
public partial class Char
{
    public Item?[] bagItems = [];
    public Item?[] boxItems = [];
    public Item?[] bodyItems = [];
    /// <summary>The open shop or consignment list, one array for each tab.</summary>
    public Item?[][] shopTabItems = [];

    public void boxSort() { }
    public bool useFirstBean() => default;
}
