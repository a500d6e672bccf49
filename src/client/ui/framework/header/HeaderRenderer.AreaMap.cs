namespace Tessary.UI;

/// <summary>Counts for the map, which shows what is harvested as it flies into the header.</summary>
public partial class HeaderRenderer
{
    public enum UpdateType { Zell = 0, Dia = 1, BlueSouls = 2, RedSouls = 3 }

    const float updateDuration = 0.5f;
    const float updateTextDuration = 0.3f;
    const float updateTextSize = 1.7f;

    /// <summary>Counts up to what the player owns; none when that shows already.</summary>
    public Sequence? ApplyAssetsAreaMap(UpdateType type) => type switch
    {
        UpdateType.Zell => CountTo(ref ZelsValue, Zels, OwnedZel, MaxAssets, isLoud: false),
        UpdateType.Dia => CountTo(ref DiamondsValue, Diamonds, OwnedDia, MaxAssets, isLoud: false),
        _ => ApplySouls(type, null),
    };

    /// <summary>Counts up to a value of the caller's; crystals don't come from the map.</summary>
    public Sequence? ApplyAssetsAreaMapSoul(UpdateType type, int curValue) => type switch
    {
        UpdateType.Zell => CountTo(ref ZelsValue, Zels, Math.Min(curValue, MaxAssets), MaxAssets, isLoud: true),
        UpdateType.Dia => null,
        _ => ApplySouls(type, curValue),
    };

    Sequence? ApplySouls(UpdateType type, int? value)
    {
        var isBlue = type == UpdateType.BlueSouls;
        var (amount, capacity) = OwnedSouls(isBlue ? SoulType.SoulTypeBlue : SoulType.SoulTypeRed, value);
        return isBlue
            ? CountTo(ref BlueSoulsValue, BlueSouls, amount, capacity, isLoud: true)
            : CountTo(ref RedSoulsValue, RedSouls, amount, capacity, isLoud: true);
    }

    /// <param name="isLoud">The number grows meanwhile, and rattles.</param>
    Sequence? CountTo(ref IndicatorValue value, IconGaugeIndicator indicator, int target, int max, bool isLoud)
    {
        if (value.Value == target && value.MaxValue == max) return null;
        value.SetValue(target, max, CountDuration);
        var count = Tweens.To(() => indicator.Value, number =>
        {
            indicator.Show(number);
            indicator.ShowGauge(max);
        }, target, updateDuration);
        var sequence = new Sequence().OwnedBy(this);
        if (!isLoud) return sequence.Append(count);
        var text = indicator.ValueText.Transform;
        var sound = 0u;
        return sequence
            .Append(text.ScaleTo(updateTextSize, updateTextDuration))
            .Append(() => sound = GameSound.PlaySe((uint)SeId.Count, 0, allowLoop: true))
            .Append(count)
            .Append(() => GameSound.StopSe(sound, 0))
            .Append(text.ScaleTo(1, updateTextDuration));
    }
}
