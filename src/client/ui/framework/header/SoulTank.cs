using Tessary.Master;

namespace Tessary.UI.AreaMap;

/// <summary>One of the player's two tanks, as it is now.</summary>
public readonly record struct SoulTank(SoulType Type, int Amount, int Level)
{
    public SoulTankLvMst Row => MasterUtil.GetSoulTankLvMst((int)Type, Level);

    public int Capacity => Row.TANK_MAX;

    public bool IsFull => Amount >= Capacity;

    public bool IsTop => Row.NEXT_LV < 1;

    /// <summary>Of the next level.</summary>
    public SoulCost Cost => SoulCost.Read(Row.CATALYSTValue());

    public static SoulTank Of(SoulType type)
    {
        var souls = DataManager.Instance.UserItem.SoulInfo;
        return type == SoulType.SoulTypeBlue
            ? new(type, souls.Blue, souls.BlueTankLv)
            : new(type, souls.Red, souls.RedTankLv);
    }
}

/// <summary>What the next level of a tank or a spot costs: zel, or souls of a kind.</summary>
public readonly record struct SoulCost(CmnItemType Kind, SoulType SoulType, int Amount)
{
    public bool IsZel => Kind == CmnItemType.CmnItemTypeZel;

    public bool IsSoul => Kind == CmnItemType.CmnItemTypeSoul;

    public int Owned => IsZel ? DataManager.Instance.TotalZel : SoulTank.Of(SoulType).Amount;

    /// <summary>Among zel, blue and red.</summary>
    public int Icon => IsZel ? 0 : (int)SoulType;

    /// <summary>"kind:colour:amount". Any other text is a cost that can't be paid.</summary>
    public static SoulCost Read(string? catalyst) =>
        CommonUtil.SplitParamString(catalyst, ':') is [var kind, var colour, var amount]
            ? new((CmnItemType)kind,
                colour == (int)SoulType.SoulTypeBlue ? SoulType.SoulTypeBlue : SoulType.SoulTypeRed, amount)
            : default;
}

public static class SoulTypes
{
    /// <summary>In arrays and pictures, blue comes first.</summary>
    public static int Index(this SoulType type) => type == SoulType.SoulTypeBlue ? 0 : 1;
}

/// <summary>A level, or that it is the last one.</summary>
public sealed class LevelMark : Component
{
    [Authored] Label text;

    public void Show(int level, bool isTop) =>
        text.Text = isTop ? "MAX" : string.Create(CultureInfo.InvariantCulture, $"Lv {level}");
}
