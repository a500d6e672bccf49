namespace Tessary.UI;

public partial class HeaderRenderer
{
    const int MaxAssets = 99999999;
    const int MaxSoul = 99999999;

    /// <summary>Seconds that a new sum takes to show.</summary>
    const float CountDuration = 2;

    IndicatorValue ZelsValue, DiamondsValue, BlueSoulsValue, RedSoulsValue;
    bool isUpdateAssets;

    static int OwnedZel => Math.Min(DataManager.Instance.TotalZel, MaxAssets);

    static int OwnedDia => Math.Min(DataManager.Instance.TotalDia, MaxAssets);

    IconGaugeIndicator SoulOf(int soulType) => soulType == (int)SoulType.SoulTypeBlue ? BlueSouls : RedSouls;

    public int GetNowSoulDispValue(int soulType) => SoulOf(soulType).Value;

    /// <summary>Counts the purse up or down to what the player owns.</summary>
    public void ApplyAssets()
    {
        Apply(ref ZelsValue, OwnedZel, MaxAssets);
        Apply(ref DiamondsValue, OwnedDia, MaxAssets);
        var (blue, blueTank) = OwnedSouls(SoulType.SoulTypeBlue);
        var (red, redTank) = OwnedSouls(SoulType.SoulTypeRed);
        Apply(ref BlueSoulsValue, blue, blueTank);
        Apply(ref RedSoulsValue, red, redTank);
    }

    void Apply(ref IndicatorValue indicator, int value, int max)
    {
        if (indicator.Value == value && indicator.MaxValue == max) return;
        indicator.SetValue(value, max, CountDuration);
        isUpdateAssets = true;
    }

    /// <summary>As many as the tank holds, and how many that is.</summary>
    static (int Amount, int Capacity) OwnedSouls(SoulType type, int? amount = null)
    {
        var souls = DataManager.Instance.UserItem.SoulInfo;
        var (owned, level) = type == SoulType.SoulTypeBlue
            ? (souls.Blue, souls.BlueTankLv)
            : (souls.Red, souls.RedTankLv);
        var capacity = Math.Min(MasterUtil.GetSoulTankLvMst((int)type, level).TANK_MAX, MaxSoul);
        return (Math.Min(amount ?? owned, capacity), capacity);
    }

    void CountAssets()
    {
        isUpdateAssets = Count(ref ZelsValue, Zels) | Count(ref DiamondsValue, Diamonds)
            | Count(ref BlueSoulsValue, BlueSouls) | Count(ref RedSoulsValue, RedSouls);
    }

    static bool Count(ref IndicatorValue value, IconGaugeIndicator indicator)
    {
        var isCounting = value.UpdateLogic(Time.Delta);
        indicator.Show(isCounting ? value.Current : value.Value);
        indicator.ShowGauge(value.MaxValue);
        return isCounting;
    }
}
