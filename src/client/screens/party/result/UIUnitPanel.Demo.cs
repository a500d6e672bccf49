/*
 * Plays a unit's gains through named jobs in msm, which OnUpdate drives. StartDemo runs the
 * experience and, if there is any to show, the AP side by side, while a third job watches both and
 * sets IsFinished when neither is active. The level-up pop and the learned banner have jobs of
 * their own, for which IsFinished doesn't wait. Skip jumps to the final values and stops both
 * gauges' jobs.
 */
namespace Tessary.UI.Unit;

/// <summary>Plays what the unit has gained: the gauges fill, levels pop up, a mastered magic is announced.</summary>
public sealed partial class UIUnitPanel
{
    /// <summary>
    /// The least seconds for a gauge, so that a small gain can still be seen, and the rest on a
    /// full gauge after a level up.
    /// </summary>
    const float ExpMinDuration = 0.4f, ApMinDuration = 0.4f, LevelRest = 0.4f;
    const float LevelUpPopStartY = -20, LevelUpPopEndY = 37, PopTime = 0.5f, PopRest = 0.7f, BannerTime = 1;
    const string ExpJob = "exp", ApJob = "ap", LevelUpJob = "levelUp";

    readonly MiniStateMachines msm = new();
    float duration;

    public bool IsFinished { get; private set; }

    /// <param name="duration">Seconds for a whole level.</param>
    public void StartDemo(float duration)
    {
        this.duration = duration;
        msm.Run(ExpJob, FillExp());
        if (animAP) msm.GetSM(ApJob).Start(StepAp);
        // Started after the two jobs that it watches: with neither of them active it would report
        // the end at once.
        msm.GetSM("demo").Start(sm =>
        {
            IsFinished = !msm.IsActiveSM(ExpJob) && !msm.IsActiveSM(ApJob);
            if (IsFinished) sm.Stop();
        });
    }

    public void Skip()
    {
        // Several missing levels are raised in one go with one pop at most, and none while an
        // earlier one is still showing.
        if (curLevel != After.lv) RaiseLevel(After.lv, !Before.isNpc && !msm.IsActiveSM(LevelUpJob));
        curExp = After.exp;
        SetupExp(curExp, Requirement);
        // FinishAp has cleared animAP if the AP was already done, so the mastered skill isn't
        // announced twice.
        if (animAP) FinishAp();
        // The jobs would otherwise go on writing their values over the final ones. The watching
        // job then finds both inactive.
        msm.StopSM(ApJob);
        msm.StopSM(ExpJob);
    }

    protected override void OnUpdate()
    {
        msm.Update();
        // Matches only when there is a status and its update has something to give; otherwise the
        // values stay.
        if (status?.Update() is var (values, gains)) SetupParam(values, gains);
    }

    protected override void OnDestroyed()
    {
        msm.Dispose();
        status?.Dispose();
    }

    /// <summary>Level by level.</summary>
    IEnumerator FillExp()
    {
        while (true)
        {
            var isLast = curLevel >= After.lv;
            var from = curExp;
            // Up to the end of this level, or up to the final experience on the last one.
            var gain = (isLast ? After.exp : Requirement) - from;
            // With 1.2 seconds for a level, a share of 0.5 takes 0.6, while 0.25 would take 0.3
            // and is raised to 0.4.
            yield return msm.GetSM(ExpJob).Over(Math.Max(duration * Share(gain, Requirement), ExpMinDuration),
                share => SetupExp(from + share * gain, Requirement));
            curExp = from + gain;
            if (isLast) yield break;
            // Raises curLevel, which brings the loop nearer to its end; the gauge stays full for
            // the rest and is then emptied for the new level.
            RaiseLevel(curLevel + 1, true);
            yield return Wait.Seconds(LevelRest);
            curExp = 0;
            SetupExp(curExp, Requirement);
        }
    }

    void RaiseLevel(int level, bool pops)
    {
        curLevel = level;
        SetLevel(level, true);
        if (pops)
        {
            UISound.Play(SeId.Receipt);
            msm.GetSM(LevelUpJob).Start(StepLevelUp);
        }
        CompareStatus();
    }

    /// <summary>
    /// Rises for 0.5 seconds from -20 to 37, stays there for 0.7 more and is then hidden.
    /// </summary>
    void StepLevelUp(MiniStateMachine sm)
    {
        var height = Easing.OutCubic(LevelUpPopStartY, LevelUpPopEndY, sm.GetProgress(PopTime));
        LevelUp.AnchoredPosition = LevelUp.AnchoredPosition with { Y = height };
        LevelUp.Owner.Active = sm.elapsed < PopTime + PopRest;
        if (!LevelUp.Owner.Active) sm.Stop();
    }

    void StepAp(MiniStateMachine sm)
    {
        // Without a maxAP nothing is divided, and the shortest duration holds.
        var wholeGauges = maxAP > 0 ? (afterAP - currentAP) / maxAP : 0;
        var apDuration = Math.Max(duration * wholeGauges, ApMinDuration);
        var progress = sm.GetProgress(apDuration);
        ShowGainedAp(float.Lerp(currentAP, afterAP, progress));
        if (progress < 1) return;
        sm.Stop();
        FinishAp();
    }

    void ShowGainedAp(float ap)
    {
        SetAp(ap);
        // The gain is written once a whole point is reached: from 10, a value of 12.7 shows 2.
        if ((int)ap != currentAP)
        {
            GotAp.Text = $"{(int)ap - currentAP}";
            GotAp.Color = UIConst.UpColor;
        }
    }

    void FinishAp()
    {
        // Marks the AP as done, which keeps a later Skip from coming here again.
        animAP = false;
        ShowGainedAp(afterAP);
        if (skillMastered) ShowSkillMastered();
    }

    void ShowSkillMastered()
    {
        ApValue.Owner.Active = false;
        Mastered.Active = LearnGroup.Active = Star.Owner.Active = true;
        SkillIcon.Owner.Active = false;
        LearnedText.Text = Wording.Of(QuestMsg.Learned, SkillName.Text);
        // The banner goes after BannerTime, while the mark and the star stay.
        msm.GetSM("skillMastered").Start(sm =>
        {
            LearnGroup.Active = sm.elapsed < BannerTime;
            if (!LearnGroup.Active) sm.Stop();
        });
    }
}
