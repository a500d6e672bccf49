namespace Tessary.UI;

/// <summary>The purse, which counts to what the player owns.</summary>
public partial class HeaderRenderer
{
    public enum UpdateType { Zell = 0, Dia = 1, BlueSouls = 2, RedSouls = 3 }

    const int MaxAssets = 99999999;

    /// <summary>Smaller changes show at once.</summary>
    const int LeastCounted = 100;
    const float CountTime = 2, HarvestTime = 0.5f, GrowTime = 0.3f, GrownSize = 1.7f;

    /// <summary>While somebody holds it, the purse stays as it is: what was gained is still on its way there.</summary>
    public Held<bool> PurseWaits { get; } = Held.Any();

    public int GetNowSoulDispValue(int soulType) => SoulOf(soulType).Value;

    /// <summary>Counts the purse up or down to what the player owns.</summary>
    public void ApplyAssets()
    {
        foreach (var type in Enum.GetValues<UpdateType>())
        {
            var (amount, capacity) = Owned(type);
            IndicatorOf(type).CountTo(amount, capacity, CountTime, LeastCounted)?.With(Ease.OutQuint);
        }
    }

    /// <summary>Counts to what the player owns; null when that shows already.</summary>
    public Sequence? ApplyAssetsAreaMap(UpdateType type) =>
        Receive(type, null, isLoud: type is UpdateType.BlueSouls or UpdateType.RedSouls);

    /// <summary>Counts to a value of the caller's; crystals don't come that way.</summary>
    public Sequence? ApplyAssetsAreaMapSoul(UpdateType type, int curValue) =>
        type == UpdateType.Dia ? null : Receive(type, curValue, isLoud: true);

    /// <param name="isLoud">The number grows meanwhile, and rattles.</param>
    Sequence? Receive(UpdateType type, int? value, bool isLoud)
    {
        var (amount, capacity) = Owned(type, value);
        var indicator = IndicatorOf(type);
        if (indicator.CountTo(amount, capacity, HarvestTime) is not { } count) return null;
        if (!isLoud) return new Sequence().OwnedBy(this).Append(count);
        var text = indicator.ValueText.Transform;
        var sound = 0u;
        return new Sequence().OwnedBy(this)
            .Append(text.ScaleTo(GrownSize, GrowTime))
            .Append(() => sound = GameSound.PlaySe((uint)SeId.Count, 0, allowLoop: true))
            .Append(count)
            .Append(() => GameSound.StopSe(sound, 0))
            .Append(text.ScaleTo(1, GrowTime));
    }

    IconGaugeIndicator SoulOf(int soulType) => soulType == (int)SoulType.SoulTypeBlue ? BlueSouls : RedSouls;

    IconGaugeIndicator IndicatorOf(UpdateType type) => type switch
    {
        UpdateType.Zell => Zels,
        UpdateType.Dia => Diamonds,
        UpdateType.BlueSouls => BlueSouls,
        _ => RedSouls,
    };

    /// <summary>As many as there is room for, and how many that is.</summary>
    static (int Amount, int Capacity) Owned(UpdateType type, int? amount = null)
    {
        var store = DataManager.Instance;
        var souls = store.UserItem.SoulInfo;
        var (owned, capacity) = type switch
        {
            UpdateType.Zell => (store.TotalZel, MaxAssets),
            UpdateType.Dia => (store.TotalDia, MaxAssets),
            UpdateType.BlueSouls => (souls.Blue, TankOf(SoulType.SoulTypeBlue, souls.BlueTankLv)),
            _ => (souls.Red, TankOf(SoulType.SoulTypeRed, souls.RedTankLv)),
        };
        return (Math.Min(amount ?? owned, capacity), capacity);
    }

    static int TankOf(SoulType type, int level) =>
        Math.Min(MasterUtil.GetSoulTankLvMst((int)type, level).TANK_MAX, MaxAssets);
}
