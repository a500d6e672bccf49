namespace Tessary.Data;

public struct CmnItemParam
{
    public string ItemInfo;
    public bool IsShort;
    public bool IsNotHolder;
}

public struct ItemMaterialInfo
{
    public int ItemMaterialID;
    public int Possession;
    /// <summary>All ever received.</summary>
    public int TotalPossession;
    /// <summary>1 until the player has seen it.</summary>
    public int NewRecord;
}

/// <summary>An amount of one item of any kind.</summary>
public struct ItemParam
{
    public CmnItemType type;
    public int itemID;
    public int amount;
    public int extType;
}

public struct OpeArk
{
    public string ArkId;
    public string UseStone;
}

public struct OpeItemSell
{
    public string ItemMaterialInfo;
}

public struct OpeQuiz
{
    public string QuizId;
}
