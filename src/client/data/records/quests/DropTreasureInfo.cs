namespace Tessary.Data;

/// <summary>Something that a monster leaves behind; of type 0 when it leaves nothing.</summary>
public struct DropTreasureInfo
{
    public int ItemType;
    public int ItemID;
    public int Amount;
    public int Rarity;

    public void Set(int type, int id, int amount, int rarity) =>
        (ItemType, ItemID, Amount, Rarity) = (type, id, amount, rarity);

    public void Empty() => ItemType = ItemID = Amount = 0;
}
