using Tessary.Constants.Game;

namespace Tessary.Data;

/// <summary>An amount of one item of any kind.</summary>
public struct ItemParam
{
    public CmnItemType type;
    public int itemID;
    public int amount;
    public int extType;
}
