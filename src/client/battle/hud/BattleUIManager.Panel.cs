/*
 * Hands the battle's news about units, the summon gauge and the boss to the main panel, and drops
 * it while HasPanel is false. Allow works without the panel as well: it stores the access and sets
 * up the tray, the full-screen touch and the canvas. SlideInUI, ShowUI and HideUI share showUI, so
 * the entrance plays once for each time the panel has been hidden.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tessary.Battle.UI;

// What the battle tells the main panel. It begins to speak before the panel is there.
public sealed partial class BattleUIManager
{
    /// <summary>
    /// Null until the first Allow, and IsEnable is false until then.
    /// </summary>
    HudAccess? access;
    bool showUI, isSetUp;

    /// <summary>Or else all that is tapped waits, or is lost.</summary>
    public bool IsEnable => access is { Touches: not (HudTouches.None or HudTouches.Skip or HudTouches.Later) };

    [MemberNotNullWhen(true, nameof(MainPanel))]
    public bool HasPanel => isSetUp && MainPanel != null;

    /// <summary>
    /// Most news of a break goes only to a gauge that is on screen.
    /// </summary>
    [MemberNotNullWhen(true, nameof(MainPanel))]
    bool ShowsBoss => HasPanel && MainPanel.bossUI.Owner.Active;

    public void Allow(HudAccess access)
    {
        // The same access again changes nothing, so it may be set repeatedly.
        if (access == this.access) return;
        this.access = access;
        tray.Active = access.HasTray;
        touchFullscreen.SetShown(access.Touches == HudTouches.Skip);
        // Later stays interactable though IsEnable is false, so that taps still arrive and can
        // wait.
        baseCanvasGroup.Interactable = access.Touches is not (HudTouches.None or HudTouches.Skip);
        if (HasPanel) MainPanel.Allow(access);
    }

    public void ShowPanel(bool show) => baseCanvasGroup.SetShown(show);

    public void OnTouchFullscreen() => manager.IfExists?.OnTouchFullscreen();

    public void SlideInUI()
    {
        if (!HasPanel) return;
        MainPanel.SetShown(true);
        // A panel that is already in is made visible, but doesn't slide again.
        if (showUI) return;
        showUI = true;
        MainPanel.SlideInPanel();
        MainPanel.UpdateUnitUI(manager.OperationUnit);
    }

    public void ShowUI()
    {
        if (!HasPanel) return;
        // Setting showUI here keeps a later SlideInUI from animating a panel that already stands
        // in place.
        showUI = MainPanel.Owner.Active = true;
        MainPanel.ShowPanel();
        MainPanel.UpdateUnitUI(manager.OperationUnit);
    }

    public void CancelAppear() => ShowUI();

    public void HideUI(bool isReplay = false)
    {
        showUI = false;
        // In a replay only the replay's panel is hidden and the main one stays. showUI is cleared
        // in both cases, so the next SlideInUI plays.
        if (!isReplay) MainPanel.SetShown(false);
        else Replay.IfExists?.HidePanel();
    }

    public void ShowAutoButton(bool show, bool animated)
    {
        // In the playback of an arena battle the button is hidden even if show is true.
        if (HasPanel) MainPanel.ShowAutoButton(show && !(manager.IsArena && manager.IsPlayback), animated);
    }

    public void SetupPlayerUI()
    {
        if (HasPanel) MainPanel.SetupPlayerUI();
    }

    public void UpdateUnitUI(BattleUnit? operationUnit)
    {
        if (HasPanel) MainPanel.UpdateUnitUI(operationUnit);
    }

    public void ApplyUnitSelectable(BattleUnit? operationUnit)
    {
        if (HasPanel) MainPanel.ApplyUnitSelectable(operationUnit);
    }

    public void ResetAttackButton()
    {
        if (HasPanel) MainPanel.attackBtn.Reset();
    }

    public void UpdateSummonGauge(bool isFirst)
    {
        if (HasPanel) MainPanel.UpdateSummonGauge(isFirst);
    }

    public void PlayContinue(BattleUnit? unit)
    {
        if (HasPanel) MainPanel.PlayContinue(unit);
    }

    public void HideContinue()
    {
        if (HasPanel) MainPanel.HideContinue();
    }

    // The boss

    public void SetBossUnit(BattleUnit? unit)
    {
        if (HasPanel) MainPanel.bossUI.SetEnemyData(unit);
    }

    public void ShowBossGauge(bool show)
    {
        if (HasPanel) MainPanel.ShowBossGauge(show);
    }

    public void SlideInBossGauge()
    {
        if (HasPanel) MainPanel.SlideInBossGauge();
    }

    public void SlideOutBossGauge()
    {
        if (HasPanel) MainPanel.SlideOutBossGauge();
    }

    public void EnterBossBreak()
    {
        if (ShowsBoss) MainPanel.bossUI.EnterBreak();
    }

    public void StartBossBreak(int duration)
    {
        if (ShowsBoss) MainPanel.bossUI.StartBreak(duration);
    }

    public void PauseBossBreak(bool pause)
    {
        if (ShowsBoss) MainPanel.bossUI.PauseBreak(pause);
    }

    public void TimeStopBossBreak(bool pause)
    {
        if (ShowsBoss) MainPanel.bossUI.TimeStopBreak(pause);
    }

    public void ClearBossBreak()
    {
        if (ShowsBoss) MainPanel.bossUI.ClearBreak();
    }

    public void EndBossBreak()
    {
        // Asks for the panel alone, not for a visible gauge, so a break can still be ended after
        // the gauge has been hidden.
        if (HasPanel) MainPanel.bossUI.EndBreak();
    }
}
