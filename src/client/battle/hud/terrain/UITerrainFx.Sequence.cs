/*
 * Runs the announcement as a state machine over phase. ShowEffect enters Wait and plays the main
 * clip; the public Event methods and the callbacks of the item figures then set the phase, and
 * OnUpdate acts on it and moves on. The main clip and the terrain's figures are paused while an
 * item is held up and released when its figure ends. Finally waits for terrainFx.IsFinished, after
 * which OnFinished leaves only the panel. Phase None means that nothing runs, which is what
 * IsFinished reports.
 */
using static Tessary.Battle.UI.UITerrainFxResist;

namespace Tessary.Battle.UI;

public partial class UITerrainFx
{
    /// <summary>Those that end in "Done" follow the one before when its item's figure has ended.</summary>
    enum Phase
    {
        None,
        Wait,
        ShowResist,
        /// <summary>
        /// InvalidDone must directly follow this value, and ReductionDone must follow
        /// ShowReduction, because OnFinishResistAnim advances with phase++.
        /// </summary>
        ShowInvalid,
        InvalidDone,
        ShowReduction,
        ReductionDone,
        ShowReductionAfter,
        ShowEffect,
        ShowEffectWait,
        EffectDone,
        Finally,
    }

    const string MainAnimName = "terrain_main_show", HideAnimName = "terrain_main_hide";
    const string DissolveAnimName = "terrain_main_dissolve";
    const float DissolveSeconds = 0.67f;

    Phase phase;
    int idxText;
    /// <summary>
    /// Each is raised at most once per run: the dissolve has started, the terrain has been told to
    /// hide, the pause event has come, and the hide event has come.
    /// </summary>
    bool disparsed, eventHide, receivePauseMain, receiveEventHide;

    public bool IsFinished() => phase == Phase.None;

    public void ShowEffect()
    {
        disparsed = eventHide = receivePauseMain = receiveEventHide = false;
        effGroup.Alpha = 0;
        idxText = 0;
        phase = Phase.Wait;
        Owner.Active = true;
        ShowParts(announcement: true, panel: true);
        anim.Replay(MainAnimName);
    }

    /// <summary>The panel as it stays, without the announcement.</summary>
    public void ShowFinally()
    {
        // Skips the sequence altogether, so IsFinished is true at once and OnUpdate has nothing to
        // do.
        phase = Phase.None;
        Owner.Active = true;
        ShowParts(announcement: false, panel: !hasInvalid);
        terrainFx.ShowFinally(panelGroup);
    }

    public void Skip()
    {
        if (phase is Phase.ShowInvalid or Phase.ShowReduction) resistSkeletal!.Skip();
        else if (phase == Phase.ShowEffectWait) effSkeletal!.Skip();
        else if (phase == Phase.Finally) terrainFx.SkipToFinish();
        // Tested afresh because Skip can end the figure, whose callback moves the phase to
        // InvalidDone. The dissolve is wanted in either case.
        if (phase is Phase.ShowInvalid or Phase.InvalidDone) StartDisparse();
    }

    public void EventMainSkeletal()
    {
        terrainFx.Show();
        // Only jumps forward: with a skip time of 1, a clip at 0.3 goes to 1 and one at 1.2 stays
        // where it is.
        if (!hasSummary && noSummarySkipTime > anim[MainAnimName].Time) anim[MainAnimName].Time = noSummarySkipTime;
    }

    public void EventPauseMainSkeletal()
    {
        // Noted even without a summary, because EventHide relies on it.
        receivePauseMain = true;
        if (!hasSummary) return;
        terrainFx.Pause(true);
        // In ShowReductionAfter the item's figure has already ended, so the clip has nothing to
        // wait for.
        if (hasReduction && phase != Phase.ShowReductionAfter) PauseMainClip(true);
    }

    public void EventShowInvalid() => phase = Phase.ShowResist;

    public void EventShowEffect() => phase = Phase.ShowEffect;

    public void EventHideStart()
    {
        if (!eventHide) terrainFx.OnHideStart(panelGroup);
        eventHide = true;
    }

    public void EventFinishAnimMain()
    {
        // An item figure still running keeps its phase; its own end has to advance it.
        if (phase is not (Phase.ShowInvalid or Phase.ShowReduction)) phase = Phase.Finally;
    }

    public void EventHide()
    {
        if (receivePauseMain || forceStartHide) anim.Play(HideAnimName);
        // Remembered so that ReductionDone can repeat the hiding after the item's figure has
        // ended.
        receiveEventHide = true;
    }

    protected override void OnUpdate()
    {
        switch (phase)
        {
            case Phase.ShowResist when hasInvalid || hasReduction:
                // A cancelled terrain does not play on; the dissolve clip takes over from the main
                // one.
                if (hasInvalid) anim.Stop();
                resistSkeletal!.Show();
                phase = hasInvalid ? Phase.ShowInvalid : Phase.ShowReduction;
                break;
            case Phase.ShowResist:
                // With no item to show, the figures may run on at once. Under a time limit they
                // stay paused until the effect step.
                if (!hasLimitTime) terrainFx.Pause(false);
                phase = Phase.Wait;
                break;
            case Phase.InvalidDone:
                phase = Phase.None;
                Owner.Active = false;
                break;
            case Phase.ReductionDone:
                if (!hasEffect) terrainFx.Pause(false);
                PauseMainClip(false);
                phase = Phase.ShowReductionAfter;
                if (receiveEventHide) EventHide();
                break;
            case Phase.ShowEffect when hasEffect:
                PauseMainClip(false);
                terrainFx.PauseMain(false);
                effSkeletal!.Show();
                phase = Phase.ShowEffectWait;
                break;
            case Phase.ShowEffect or Phase.EffectDone:
                // Reached both when there are no effect items and when their figure has ended, so
                // whatever was paused is released here.
                terrainFx.Pause(false);
                PauseMainClip(false);
                phase = Phase.Finally;
                break;
            case Phase.Finally when terrainFx.IsFinished:
                OnFinished();
                break;
        }
    }

    void OnFinishResistAnim(AnimEvent heard)
    {
        if (heard == AnimEvent.Disparse) StartDisparse();
        else if (heard == AnimEvent.Finish && phase is Phase.ShowInvalid or Phase.ShowReduction) phase++;
    }

    void OnFinishEffectAnim(AnimEvent heard)
    {
        if (heard == AnimEvent.Finish) phase = Phase.EffectDone;
        // The counter moves only on a popup. With two params, the first two popups use indexes 0
        // and 1 and a third is ignored.
        if (heard != AnimEvent.Popup || idxText++ >= effParams.Length) return;
        popupTime.Setup(terrainFx.SetEffectParam(effParams[idxText - 1]));
        popupTime.Show();
        PauseMainClip(true);
        terrainFx.Pause(true);
    }

    void StartDisparse()
    {
        // Both the figure's own event and a skip lead here, so the dissolve must be kept from
        // starting twice.
        if (!hasInvalid || disparsed) return;
        disparsed = true;
        summaryText.Color = summaryInvalidColor;
        anim.Replay(DissolveAnimName);
        terrainFx.FadeSkeletal(DissolveSeconds);
    }

    void OnFinished()
    {
        phase = Phase.None;
        // The clock would be hidden with the announcement if the main clip was cut short.
        EventHideStart();
        EventHide();
        ShowParts(announcement: false, panel: !hasInvalid);
    }

    void PauseMainClip(bool pause) => anim[MainAnimName].Speed = pause ? 0 : 1;

    void ShowParts(bool announcement, bool panel)
    {
        effGroup.SetShown(announcement);
        panelGroup.SetShown(panel);
        resistSkeletal.SetShown(false);
        effSkeletal.SetShown(false);
    }
}
