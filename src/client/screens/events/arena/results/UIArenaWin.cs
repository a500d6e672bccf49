/*
 * Plays the sequence after a win. Setup stores the result and prepares the texts, and the
 * inherited Show starts UpdateMain, which resets the display, waits for the main clip and then
 * steps through stars, points, daily stars and perhaps the daily bonus. Stars and points run as
 * routines beside the main one, which gives each a fixed time before going on. They share the
 * skipped flag with it through Pause, so a touch shortens waits without leaving out a step.
 */
using Tessary.Battle;
using Tessary.Battle.UI;

namespace Tessary.UI.Arena;

/// <summary>A win: its stars, the points for them, the day's star, and the chest when that was the last one.</summary>
public sealed class UIArenaWin : UIArenaWinLoseBase
{
    const string MainAnimName = "arena_win", LoopAnimName = "arena_win_loop";
    const string BoxAnimName = "anim", HaloAnimName = "cmn_burst_1_rp";
    const float StepTime = 1.2f, StarInterval = 0.25f, DailyStarInterval = 0.5f, RollDelay = 0.3f;
    const float ShortRoll = 0.1f, LongRoll = 0.4f, BoxDelay = 0.3f, HaloDelay = 0.7f;
    const int ManyPoints = 100;

    [Authored] ArenaStar[] starGroup = [], dailyStarGroup = [];
    [Authored] UIArenaCounter arenaPoint, addedArenaPoint;
    [Authored] UIArenaSpoils spoils;
    [Authored] SkeletalAnimationController treasureBox, treasureBoxHalo;
    [Authored("comes by its default clip")] ClipPlayer treasureAnim;
    [Authored] Label treasureAcceptText;
    [Authored("around the title, once that stands")] SceneObject glitterGroup;
    [Authored("once all is told")] SceneObject prompt;

    readonly RollingSound rolling = new();
    ArenaWinResultParam resultParam;

    /// <summary>
    /// Judged by the points before this win, so it stays the same through the whole sequence.
    /// </summary>
    bool WasFull => resultParam.currentWinPoints >= resultParam.maxDailyStars;
    int DailyStarsNow => resultParam.currentWinPoints + resultParam.addedWinPoints;

    public override void Setup(ArenaWinResultParam param)
    {
        resultParam = param;
        spoils.Show();
        treasureAcceptText.Text =
            Wording.Of(WasFull && param.alreadyGotBonus ? ArenaMsg.BonusTaken : ArenaMsg.BonusWaits);
        base.Setup(param);
    }

    public void AnimEventShowSkeletal() => title.Begin("anim_win");

    public void AnimEventLoop() => anim.Replay(LoopAnimName);

    protected override IEnumerator UpdateMain()
    {
        Rewind();
        yield return PlayMain(MainAnimName);
        glitterGroup.Active = true;
        StartRoutine(UpdateArenaStars());
        yield return Pause(StepTime);
        // Cleared so that a touch meant for this step does not also cut the next one.
        skipped = false;
        StartRoutine(UpdateArenaPoint());
        yield return Pause(StepTime);
        skipped = false;
        yield return UpdateDailyStars();
        // True just for the win that crosses the limit: with a limit of 10, 8 points and 3 added
        // give 11 and the bonus, while starting from 10 gives none.
        var nowGetBonus = !WasFull && DailyStarsNow >= resultParam.maxDailyStars;
        if (nowGetBonus) yield return UpdateDailyBonus();
        // The flag is not cleared after the daily stars, so a touch during them shortens this
        // pause too.
        yield return Pause(EndPause);
        prompt.Active = true;
    }

    /// <summary>
    /// Disabling this may interrupt UpdateArenaPoint before it stops the sound.
    /// </summary>
    protected override void OnDisabled() => rolling.Set(false);

    void Rewind()
    {
        arenaPoint.InitValue(resultParam.currentArenaPoints, 0, false, true);
        addedArenaPoint.InitValue(0, 0, false, false);
        addedArenaPoint.Show(false);
        glitterGroup.Active = prompt.Active = false;
        TurnOffStars(starGroup, 0);
        TurnOffStars(dailyStarGroup, resultParam.currentWinPoints);
        // If the day's stars were full before, the chest is there from the start, at the end of
        // its animation. Otherwise it stays hidden until ShowBox.
        treasureAnim.Owner.Active = WasFull;
        treasureBoxHalo.Owner.Active = false;
        if (WasFull) treasureBox.ShowEnd(BoxAnimName);
    }

    static void TurnOffStars(ArenaStar[] group, int numTurnedOn)
    {
        foreach (var (i, star) in group.Index())
        {
            if (i < numTurnedOn) star.On();
            else star.Off();
        }
    }

    IEnumerator UpdateArenaStars() =>
        ShowStars(starGroup, 0, resultParam.earnedStars, StarInterval, static star => star.Show());

    IEnumerator UpdateDailyStars() => ShowStars(
        dailyStarGroup, resultParam.currentWinPoints, DailyStarsNow, DailyStarInterval,
        static star => star.ShowShake());

    IEnumerator ShowStars(ArenaStar[] group, int from, int to, float interval, Action<ArenaStar> show)
    {
        // The group's length caps the range. With 10 daily stars, going from 8 to 11 lights the
        // two at indexes 8 and 9.
        for (var i = from; i < Math.Min(to, group.Length); i++)
        {
            show(group[i]);
            UISound.Play(SeId.Receipt);
            yield return Pause(interval);
        }
    }

    IEnumerator UpdateArenaPoint()
    {
        var added = resultParam.addedArenaPoints;
        // Fewer than 100 points roll for 0.1 seconds, more for 0.4. With the delay that is at most
        // about 0.7, which fits within StepTime.
        var starDuration = added < ManyPoints ? ShortRoll : LongRoll;
        yield return Pause(RollDelay);
        arenaPoint.Setup(starDuration, resultParam.currentArenaPoints + added);
        addedArenaPoint.Setup(starDuration, added);
        // Without added points the counters do not change, so no rolling is heard.
        rolling.Set(added > 0);
        yield return Pause(starDuration);
        rolling.Set(false);
    }

    IEnumerator UpdateDailyBonus()
    {
        // These waits do not look at skipped, so a touch cannot shorten the chest's entrance.
        yield return Wait.Seconds(BoxDelay);
        ShowBox();
        yield return Wait.Seconds(HaloDelay);
        treasureBoxHalo.Begin(HaloAnimName, loop: true);
    }

    void ShowBox()
    {
        treasureAnim.Owner.Active = true;
        treasureAnim.Replay();
    }

    /// <summary>A touch ends it.</summary>
    IEnumerator Pause(float seconds)
    {
        // If skipped is already set, it ends without waiting a single frame.
        for (var waited = 0f; waited < seconds && !skipped; waited += Time.Delta) yield return null;
    }
}
