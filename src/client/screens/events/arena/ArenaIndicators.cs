/*
 * Small displays that the arena's pages fill with plain numbers: crest, trophies, points, souls,
 * rank, shield time and a running counter. Most of them only turn a value into text when their
 * setter is called. The souls and spoils displays also read DataManager, to compare with what the
 * player owns or owned before the battle. The shield display and the counter work on by themselves
 * in OnUpdate, the first once a second and the second until its time is over.
 */
using Tessary.Battle.UI;
using Tessary.UI.Unit;

namespace Tessary.UI.Arena;

public sealed class UIArenaLeagueCrest : Component
{
    [Authored] ChangeSpriteImage LeagueIcon;
    [Authored(Optional = true)] Label? LeagueNameText;

    public void SetLeague(int leagueId)
    {
        LeagueIcon.ShowLeague(leagueId);
        LeagueNameText.ShowText(MasterUtil.GetArenaLeagueName(leagueId));
    }
}

public sealed class UIArenaTrophyIndicator : Component
{
    [Authored] Label TrophyValueText;

    public void SetValue(int trophy) => TrophyValueText.ShowNumber(trophy);

    /// <summary>With its sign.</summary>
    public void SetChange(int trophies) => TrophyValueText.Text = $"{trophies:+0;-0;0}";
}

public sealed class UIArenaPointsIndicator : Component
{
    const int DispPointLimit = 99999999;

    [Authored] Label ArenaPointsValueText;

    /// <summary>
    /// Larger sums show as 99,999,999; only the text is capped, not the player's points.
    /// </summary>
    public void SetValue(int points) => ArenaPointsValueText.Text = Wording.Grouped(Math.Min(points, DispPointLimit));
}

public sealed class UIArenaSoulsIndicator : Component
{
    [Authored] Label BlueSoul, RedSoul;
    [Authored("more than the player has shows in red")] bool isCost;

    /// <summary>
    /// Compares with the purse at the moment of the call, so it has to be called again after the
    /// purse changes.
    /// </summary>
    public void SetValue(UIArenaMatchingData.Soul souls)
    {
        var owned = DataManager.Instance.UserItem.SoulInfo;
        Show(BlueSoul, souls.Blue, owned.Blue);
        Show(RedSoul, souls.Red, owned.Red);
    }

    void Show(Label text, int amount, int owned)
    {
        text.Text = Wording.Grouped(amount);
        // Blue and red are judged apart, so one can be red while the other stays white. Without
        // isCost, as for a reward, the amount is white whatever the player owns.
        text.Color = isCost && amount > owned ? UIConst.AlertColor : Color.White;
    }
}

/// <summary>What the last battle has won or lost.</summary>
public sealed class UIArenaSpoils : Component
{
    [Authored] UIArenaTrophyIndicator trophies;
    [Authored("out of sight where none were won")] UIArenaSoulsIndicator souls;

    public void Show()
    {
        var before = DataManager.Instance.ArenaStakesBefore;
        var now = DataManager.Instance.ArenaStakes;
        // The gain is the difference between two snapshots: 130 blue souls now and 100 before give
        // 30.
        var won = new UIArenaMatchingData.Soul(now.BlueSouls - before.BlueSouls, now.RedSouls - before.RedSouls);
        trophies.SetChange(now.Trophies - before.Trophies);
        souls.SetValue(won);
        // The default value is zero of both colours, so a battle that won no souls hides the whole
        // display.
        souls.Owner.Active = won != default;
    }
}

/// <summary>How long nobody can attack the player.</summary>
public sealed class UIArenaShieldRemainIndicator : Component
{
    const float Interval = 1;

    [Authored] Label ShieldDiffText;

    /// <summary>
    /// Starts at zero, so the first update writes the text at once instead of a second later.
    /// </summary>
    float wait;

    /// <summary>Seconds are never shown.</summary>
    public static string Describe(TimeSpan left) => left.Ticks <= 0
        ? Wording.Of(ArenaMsg.NoShield)
        : Part(EventMsg.Days, left.Days) + Part(EventMsg.Hours, left.Hours) + Part(EventMsg.Minutes, left.Minutes);

    protected override void OnUpdate()
    {
        if ((wait -= Time.Delta) > 0) return;
        wait = Interval;
        UpdateShieldTime();
    }

    void UpdateShieldTime()
    {
        // The server writes it in universal time.
        UIConst.ConvertDateTime(DataManager.Instance.UserArenaInfo.shield_time, out var shieldTime);
        // Both sides are points in universal time: the server's clock counts seconds from the Unix
        // epoch, so it is added to that before subtracting.
        ShieldDiffText.Text =
            Describe(shieldTime - DateTime.UnixEpoch.AddSeconds(AppManager.Instance.TimeManager.GetNowTime()));
    }

    /// <summary>
    /// A part that is zero is left out: 1 day, 0 hours and 5 minutes give only the days and the
    /// minutes.
    /// </summary>
    static string Part(int format, int number) => number == 0 ? "" : Wording.Of(format, number);
}

public sealed class UIArenaRankingEmblem : Component
{
    [Authored] Label RankingValueText;

    public void SetValue(int value) =>
        RankingValueText.Text = value < 1 ? Wording.Of(ArenaMsg.Unranked) : $"{value}";
}

/// <summary>A number that counts up to its value.</summary>
public sealed class UIArenaCounter : Component
{
    const int ClipValue = 99999999;

    static readonly Color UpperColor = new Color32(241, 223, 102);

    [Authored] Label text;
    [Authored] bool hasSign;
    [Authored] Color normalColor = UIConst.NormalColor;

    float elapsed, duration;
    int startValue, endValue, digits;
    /// <summary>
    /// The number now in the text; null forces the next update to write it.
    /// </summary>
    int? value;
    bool isUpper, useComma;

    public bool IsBusy { get; private set; }

    /// <param name="digits">From 1 on it is a percentage with so many decimals.</param>
    /// <param name="isUpper">It is lit when it has arrived.</param>
    public void InitValue(int value, int digits, bool isUpper, bool useComma)
    {
        // Setup never changes this start, so a later count runs from the value given here. With a
        // duration of 0 that value is shown at once.
        startValue = value;
        this.digits = digits;
        this.isUpper = isUpper;
        this.useComma = useComma;
        Setup(0, value);
    }

    public void Setup(float duration, int endValue)
    {
        elapsed = 0;
        this.duration = duration;
        this.endValue = endValue;
        value = null;
        IsBusy = true;
        // Must come before UpdateCount, which may already light the text when the duration is 0.
        text.Color = normalColor;
        Show(true);
        UpdateCount(0);
    }

    public void Show(bool show) => Owner.Active = show;

    public void Skip()
    {
        // Adding the whole duration carries elapsed past the end, so the count finishes in this
        // call.
        if (IsBusy) UpdateCount(duration);
    }

    public static string Format(int value, int digits, bool hasSign, bool useComma)
    {
        var sign = !hasSign || value == 0 ? "" : value > 0 ? "+" : "-";
        if (digits > 0)
        {
            // The value is a whole number scaled by the decimals: 1234 with 2 digits becomes
            // 12.34%.
            var percent = Math.Abs(value) / Math.Pow(10, digits);
            return $"{sign}{percent.ToString($"F{digits}", CultureInfo.InvariantCulture)}%";
        }
        // The sign is written apart from the absolute value, and signed numbers are not grouped.
        // In the last form '#' leaves the text empty for zero.
        return sign.Length > 0 ? $"{sign}{Math.Abs(value)}" : useComma ? Wording.Grouped(value) : $"{value:#}";
    }

    protected override void OnUpdate()
    {
        if (IsBusy) UpdateCount(Time.Delta);
    }

    void UpdateCount(float deltaTime)
    {
        IsBusy = (elapsed += deltaTime) < duration;
        if (!IsBusy && isUpper) text.Color = UpperColor;
        // From 100 to 200 in 2 seconds, it shows 125 after half a second. On arrival it takes
        // endValue itself, so rounding can't leave it one short. The division is reached only
        // while busy, so a duration of 0 is never a divisor.
        var now = Math.Min(IsBusy ? (int)Math.Floor(double.Lerp(startValue, endValue, elapsed / duration)) : endValue,
            ClipValue);
        if (now != value)
        {
            value = now;
            text.Text = Format(now, digits, hasSign, useComma);
        }
    }
}
