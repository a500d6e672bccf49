/*
 * Shows the two players, the remaining time, the stars and the souls they would loot in an arena
 * battle. Initialize comes first, since it creates the stars that the other methods index; Setup
 * then fills in both sides and rewinds to a hidden state, from which Show brings the header up.
 * UpdateLogic polls the battle's time and advances the loot counters. Kills change starNum, which
 * selects the loot the counters run to. OnUpdate works apart from this and lights the stars in
 * turn when ShowStar is set.
 */
using Tessary.Master;

namespace Tessary.Battle.UI;

/// <summary>Above an arena battle: both players, the time left, and the stars won so far.</summary>
public sealed class BattleUIArenaHeader : CustomComponent
{
    const string HideAnimName = "arena_hdr_hide", ShowAnimName = "arena_hdr_show",
        CountDownAnimName = "arena_count_down";
    const int NumStars = 3, AlertTime = 10, WarningTime = 30;
    const float MiddleStarRise = 8, ShowStarInterval = 0.2f;

    [AuthoredRecord]
    public struct SideParts
    {
        public Label LeagueText;
        public PlainText NameText;
        public ChangeSpriteImage LeagueIcon;

        public readonly void Show(string name, int league)
        {
            LeagueIcon.ShowLeague(league);
            LeagueText.Text = MasterUtil.GetArenaLeagueName(league);
            NameText.Text = name;
        }
    }

    /// <summary>A number that runs to its target in about a second.</summary>
    struct LootCounter
    {
        const float SoulUpdateTime = 1, StepsPerSecond = 60;

        int target, shown, step;

        public void RunTo(int value)
        {
            target = value;
            // The step is fixed once per target, for 60 calls to Step. From 0 to 1500 it is 25;
            // from 0 to 90 the 1.5 is cut to 1, so the run takes 90 calls.
            step = (int)((value - shown) / (SoulUpdateTime * StepsPerSecond));
            // Differences below 60 truncate to 0 and would never move the number, so they go by
            // one in the right direction.
            if (step == 0) step = Math.Sign(value - shown);
        }

        public void Step(Label text)
        {
            if (shown == target) return;
            // Lands exactly on the target when a full step would reach or pass it. Running from 0
            // to 125 by 2, it gets to 124 and then takes 125. The absolute values make this work
            // for falling numbers too.
            shown = Math.Abs(target - shown) <= Math.Abs(step) ? target : shown + step;
            text.Text = Wording.Grouped(shown);
        }
    }

    [Authored] SideParts leftSideParts, rightSideParts;
    [Authored] Label timeText, countDownText;
    [Authored("holds the first star")] UIRect starGroup;
    [Authored] ArenaStar arenaStar;
    [Authored] ClipPlayer anim;
    [Authored("what the stars would loot")] SceneObject soulGroup;
    [Authored] Label blueSoulValueText, redSoulValueText;

    /// <summary>A clip may set it to show all stars, one after the other.</summary>
    public bool ShowStar;

    readonly List<ArenaStar> stars = [];
    /// <summary>
    /// iShowStar is the star that the parade lights next; 0 means that a new parade would begin.
    /// </summary>
    int lastTimerValue, killCount, iShowStar;
    float showStarElapsed;
    UIArenaMatchingData.Soul[] lootRewardSouls = [];
    LootCounter blueSoul, redSoul;

    /// <summary>The loot isn't counted.</summary>
    bool isReplay;

    public int starNum { get; private set; }

    public void Initialize()
    {
        anim[ShowAnimName].Layer = anim[HideAnimName].Layer = 1;
        anim[CountDownAnimName].Layer = 2;
        // Stars are added to the list and never removed, so Initialize is meant to run once.
        starGroup.Fill(arenaStar, NumStars, (star, _) => stars.Add(star));
        stars[1].Transform.Children[0].Owner.Rect.SetY(MiddleStarRise);
    }

    /// <param name="lootRewardSouls">For one, two and three stars; without them no loot is shown.</param>
    public void Setup(string leftSideName, int leftSideLeague, string rightSideName, int rightSideLeague,
        UIArenaMatchingData.Soul[]? lootRewardSouls = null, bool replay = false)
    {
        this.lootRewardSouls = lootRewardSouls ?? [];
        // Missing loot is treated like a replay: the soul group is hidden and the counters don't
        // advance.
        isReplay = replay || lootRewardSouls is null;
        soulGroup.Active = !isReplay;
        // A default counter has its target equal to its shown number and writes no text, which is
        // why the labels are set to "0" by hand.
        blueSoul = redSoul = default;
        blueSoulValueText.Text = redSoulValueText.Text = "0";
        leftSideParts.Show(leftSideName, leftSideLeague);
        rightSideParts.Show(rightSideName, rightSideLeague);
        Rewind();
    }

    public void Show()
    {
        Owner.Active = true;
        UpdateTimer();
        anim.Replay(ShowAnimName);
    }

    public void Rewind()
    {
        ShowStar = false;
        iShowStar = 0;
        starNum = 0;
        killCount = 0;
        foreach (var star in stars) star.Off();
        anim.Replay(HideAnimName);
        Owner.Active = countDownText.Owner.Active = false;
    }

    /// <summary>
    /// Rounding up lets 89.2 seconds read 90, and 00 appears only when no time is left. As the
    /// first value, it sets the label without the large countdown.
    /// </summary>
    public void SetupTimer(float limitTime) => ApplyTimer((int)MathF.Ceiling(limitTime), isFirst: true);

    /// <summary>Each step of the battle.</summary>
    public void UpdateLogic()
    {
        UpdateTimer();
        if (!isReplay) UpdateSouls();
    }

    public void UpdateBlueSoul(int value) => blueSoul.RunTo(value);

    public void UpdateRedSoul(int value) => redSoul.RunTo(value);

    /// <summary>The first one brings no star.</summary>
    public void OnKillEnemy()
    {
        // Counting from a rewind, the second, third and fourth kills bring a star each;
        // IncreaseStar ignores more than three.
        if (++killCount > 1) IncreaseStar();
    }

    public void IncreaseStar()
    {
        // starNum is the count of stars and also the index of the next one, so the first star is
        // stars[0].
        if (starNum < NumStars) stars[starNum++].Show();
        CountLoot();
    }

    public void DecreaseStar()
    {
        if (starNum > 0) stars[--starNum].Hide();
        CountLoot();
    }

    protected override void OnUpdate()
    {
        // The first star skips the wait because iShowStar is 0; the others follow at 0.2 s
        // intervals, so the third lights after about 0.4 s.
        if (!ShowStar || iShowStar > 0 && (showStarElapsed += Time.Delta) < ShowStarInterval) return;
        if (iShowStar == 0)
            foreach (var star in stars) star.Off();
        stars[iShowStar].Show();
        showStarElapsed = 0;
        // Runs 0, 1, 2 and back to 0, at which point ShowStar goes false and the parade ends.
        iShowStar = (iShowStar + 1) % NumStars;
        ShowStar = iShowStar != 0;
    }

    void CountLoot()
    {
        // With no star the index is -1, for which ElementAtOrDefault gives the default, as it does
        // for an empty array.
        var loot = lootRewardSouls.ElementAtOrDefault(starNum - 1);
        UpdateBlueSoul(loot.Blue);
        UpdateRedSoul(loot.Red);
    }

    void UpdateSouls()
    {
        blueSoul.Step(blueSoulValueText);
        redSoul.Step(redSoulValueText);
    }

    void UpdateTimer()
    {
        if (!BattleManager.IsValid) return;
        var seconds = (int)MathF.Ceiling(BattleManager.Instance.GetWaveRemainTime());
        // The battle is polled often, but a change of the whole second is what redraws the label
        // and may replay the clip.
        if (seconds != lastTimerValue) ApplyTimer(seconds, isFirst: false);
    }

    void ApplyTimer(int seconds, bool isFirst)
    {
        lastTimerValue = seconds;
        timeText.Text = $"{seconds:00}";
        timeText.Color = seconds <= AlertTime ? UIConst.AlertColor
            : seconds <= WarningTime ? UIConst.WarnColor : UIConst.NormalColor;
        // Above 10 seconds the large number appears at multiples of 30, such as 60 and 30; from 10
        // down it appears at each new second.
        if (isFirst || seconds > AlertTime && seconds % WarningTime != 0) return;
        countDownText.Owner.Active = true;
        countDownText.Text = timeText.Text;
        countDownText.Color = timeText.Color;
        anim.Replay(CountDownAnimName);
    }
}
