/*
 * Reveals the figures of two teams step by step on a timed schedule. Setup runs Compare to fill in
 * shares, leads and counting times, gives each side to a UIArenaWatchResultTeam and rewinds the
 * cue. From then on the owner must call UpdateLogic regularly: it drives the rolling sound and,
 * while isBusy holds, fires the cues in turn. A cue makes both teams start a counter or show the
 * outcome, or it calls back to the owner. UIArenaMiniWinLose holds the outcome and stars that the
 * WinLose cue brings into view.
 */
using Tessary.Battle;
using Tessary.Battle.UI;

namespace Tessary.UI.Arena;

/// <summary>Compares both sides of a battle, one figure after the other. Its owner steps it.</summary>
public sealed class UIArenaResultDetail : Component
{
    /// <summary>
    /// The numbers index ShowSchedule and cue++ walks through them, so a new cue needs its own
    /// entry there.
    /// </summary>
    enum Cue { First = 0, Ratio = 1, Max = 2, Total = 3, WinLose = 4, Button = 5, Last = 6 }

    const int WholeRatio = 1000, FramesPerSecond = 60;
    const float RatioTime = 0.4f, MaxTime = 0.5f, TotalTime = 0.6f;

    /// <summary>The frames before each cue.</summary>
    static readonly int[] ShowSchedule = [40, 20, 35, 35, 30, 20, 50];

    [Authored("attackers, defenders")] UIArenaWatchResultTeam[] teams = [];
    [Authored] UIArenaLeagueCrest league;
    [Authored] Label timeText;

    readonly RollingSound rolling = new();
    Action? firstCallback, lastCallback;
    Cue cue;
    float elapsed;
    bool isBusy, skip;

    /// <param name="firstCallback">When the window stands.</param>
    /// <param name="lastCallback">When all is told.</param>
    public void Setup(WatchingResultTeamInfo[] teamInfos, int timeSec, Action? firstCallback, Action? lastCallback)
    {
        this.firstCallback = firstCallback;
        this.lastCallback = lastCallback;
        var (attackers, defenders) = Compare(teamInfos[0], teamInfos[1]);
        teams[0].Setup(attackers);
        teams[1].Setup(defenders);
        league.SetLeague(attackers.leagueID);
        timeText.Text = Wording.Of(ArenaMsg.Seconds, timeSec);
        isBusy = true;
        skip = false;
        cue = Cue.First;
        elapsed = 0;
        Owner.Active = true;
    }

    /// <summary>
    /// Fills in the shares, who leads, and how long each number counts: the smaller one is there first.
    /// </summary>
    public static (WatchingResultTeamInfo, WatchingResultTeamInfo) Compare(WatchingResultTeamInfo a,
        WatchingResultTeamInfo b)
    {
        // Without a hit on either side the ratio would divide by zero. Both come back as they
        // were, with no shares, leads or durations filled in.
        if (a.numAttacks + b.numAttacks < 1) return (a, b);
        // In thousandths. The second side gets the remainder instead of its own rounding, so the
        // two add up to 1000: 1 hit against 2 gives 333 and 667.
        var ratio = (int)Math.Round((double)a.numAttacks / (a.numAttacks + b.numAttacks) * WholeRatio);
        return (Against(a, b, ratio), Against(b, a, WholeRatio - ratio));

        static WatchingResultTeamInfo Against(WatchingResultTeamInfo own, WatchingResultTeamInfo other, int ratio) =>
            own with
            {
                attackRatio = ratio,
                isRatioUpper = own.numAttacks > other.numAttacks,
                isMaxUpper = own.maxDamage > other.maxDamage,
                isTotalUpper = own.totalDamage > other.totalDamage,
                ratioDuration = Share(own.numAttacks, other.numAttacks) * RatioTime,
                maxDuration = Share(own.maxDamage, other.maxDamage) * MaxTime,
                totalDuration = Share(own.totalDamage, other.totalDamage) * TotalTime,
            };

        // The larger number takes the full time and the smaller a proportional part, so both count
        // at the same pace: 1 against 2 hits take 0.2 and 0.4 seconds. Zero is caught first, as 0
        // against 0 would divide by zero.
        static float Share(int own, int other) => own == 0 ? 0 : (float)own / Math.Max(own, other);
    }

    /// <summary>The next cue comes at once.</summary>
    public void OnSkip() => skip = true;

    /// <summary>
    /// While false, UpdateLogic fires no cue and keeps the rolling sound off, even if a counter is
    /// still running.
    /// </summary>
    public void SetBusy(bool isBusy) => this.isBusy = isBusy;

    public void UpdateLogic()
    {
        rolling.Set(isBusy && (teams[0].IsBusy() || teams[1].IsBusy()));
        if (isBusy) UpdateCue();
    }

    /// <summary>
    /// UpdateLogic may no longer be called once this is disabled, so the sound is stopped here.
    /// </summary>
    protected override void OnDisabled() => rolling.Set(false);

    void UpdateCue()
    {
        elapsed += Time.Delta;
        // First and Last run their full time. A skip asked for during First is dropped when First
        // fires, as the flag is cleared below.
        if (!CheckCue(skippable: cue is not (Cue.First or Cue.Last))) return;
        // Clearing the flag makes one skip bring forward one cue, not all that remain.
        skip = false;
        elapsed = 0;
        // Fire gets the old cue while the field already holds the next, so a callback that calls
        // Setup is not overwritten. After Last the field lies past the schedule, and isBusy must
        // stay false until the next Setup.
        Fire(cue++);
    }

    /// <summary>
    /// The wait must exceed its entry: for 20 frames that is first true at 21/60, or 0.35 seconds.
    /// Elapsed time is turned into frames, so the real frame rate does not change the pace.
    /// </summary>
    bool CheckCue(bool skippable) => (skippable && skip) || (int)(elapsed * FramesPerSecond) > ShowSchedule[(int)cue];

    void Fire(Cue fired)
    {
        if (fired == Cue.First) firstCallback?.Invoke();
        else if (fired == Cue.Button) lastCallback?.Invoke();
        else if (fired == Cue.Last) isBusy = false;
        foreach (var team in teams)
        {
            if (fired == Cue.Ratio) team.ShowAttackRatio();
            else if (fired == Cue.Max) team.ShowMaxDamage();
            else if (fired == Cue.Total) team.ShowTotalDamage();
            else if (fired == Cue.WinLose) team.ShowWinLose();
        }
    }
}

/// <summary>One side's column.</summary>
public sealed class UIArenaWatchResultTeam : Component
{
    [Authored] Label nameText;
    [Authored] UIArenaCounter attackRatio, maxDamage, totalDamage;
    [Authored] UIArenaMiniWinLose winLose;
    [Authored] UIArenaLeagueCrest leagueIcon;

    WatchingResultTeamInfo teamInfo;

    public void Setup(WatchingResultTeamInfo info)
    {
        teamInfo = info;
        nameText.Text = Wording.Typed(info.handleName);
        leagueIcon.SetLeague(info.leagueID);
        winLose.Setup(info.isWin, info.stars);
        // Hidden until their cues, so that the column starts with just the name and the league.
        attackRatio.Owner.Active = maxDamage.Owner.Active = totalDamage.Owner.Active = winLose.Owner.Active = false;
    }

    /// <summary>
    /// The ratio is in thousandths and passes 1 for digits, while the damage figures are whole and
    /// pass 0.
    /// </summary>
    public void ShowAttackRatio() =>
        Roll(attackRatio, 1, teamInfo.isRatioUpper, teamInfo.attackRatio, teamInfo.ratioDuration);

    public void ShowMaxDamage() => Roll(maxDamage, 0, teamInfo.isMaxUpper, teamInfo.maxDamage, teamInfo.maxDuration);

    public void ShowTotalDamage() =>
        Roll(totalDamage, 0, teamInfo.isTotalUpper, teamInfo.totalDamage, teamInfo.totalDuration);

    public void ShowWinLose() => winLose.Show();

    /// <summary>
    /// Tells the detail view whether any number is still counting, for the rolling sound.
    /// </summary>
    public bool IsBusy() => attackRatio.IsBusy || maxDamage.IsBusy || totalDamage.IsBusy;

    static void Roll(UIArenaCounter counter, int digits, bool isUpper, int value, float duration)
    {
        counter.InitValue(0, digits, isUpper, useComma: true);
        counter.Setup(duration, value);
    }
}

/// <summary>Says whether a side has won, and with how many stars.</summary>
public sealed class UIArenaMiniWinLose : Component
{
    const string WinAnimName = "winLoseWin", LoseAnimName = "winLoseLose";

    [Authored] ClipPlayer anim;
    [Authored] ArenaStar[] stars = [];
    [Authored] SceneObject winGroup, loseGroup, glitterGroup;

    int numStars;

    public void Setup(bool isWin, int numStars)
    {
        winGroup.Active = isWin;
        loseGroup.Active = !isWin;
        // A losing side has no stars whatever was passed in, so the loop below hides them all.
        this.numStars = isWin ? numStars : 0;
        glitterGroup.Active = false;
        foreach (var (index, star) in stars.Index())
            if (index < this.numStars) star.Off();
            else star.Owner.Active = false;
    }

    public void Show()
    {
        Owner.Active = true;
        // The outcome is read back from winGroup, so Setup must come before Show.
        anim.Replay(winGroup.Active ? WinAnimName : LoseAnimName);
    }

    public void EventShowStars(int index)
    {
        glitterGroup.Active = true;
        // An index beyond the earned stars is ignored, so one clip can serve any number of stars.
        if (index < Math.Min(numStars, stars.Length)) stars[index].ShowNormal();
    }
}
