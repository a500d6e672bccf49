namespace Tessary.Connect;

/// <summary>An item that the player had no room for.</summary>
public struct ItemOverflowInfo
{
    public int ItemType;
    public int Id;
    public int Cnt;
    /// <summary>Where it went instead.</summary>
    public int Destination;
}
