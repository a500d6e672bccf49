/*
 * Passes what arena battles and their replays need to the main panel, its replay panel and the
 * drag control. Calls meant for a panel do nothing while it is missing. The drag control answers
 * through a callback that steers the replay or resets the camera. The screen for watchers is
 * loaded on request and copied under the UI layer, so its readiness has to be polled.
 */
namespace Tessary.Battle.UI;

// What only the arena's battles and their replays have.
public sealed partial class BattleUIManager
{
    const string ArenaWatchResultAssetName = "ArenaWatchingResult";

    [Authored] BtlDragControl dragControl;

    /// <summary>
    /// Keeps a second request from making another copy, and tells a finished load from one that was
    /// never asked for.
    /// </summary>
    bool isWatchResultAsked;

    public IArenaWatchResult? arenaWatchResult { get; private set; }

    ArenaReplayPanel? Replay => HasPanel ? MainPanel.replayPanel : null;

    public bool ShowArenaUI(bool forResume) => HasPanel && MainPanel.ShowArenaUI(forResume);

    public void SkipArenaStart()
    {
        if (HasPanel) MainPanel.SkipArenaStart();
    }

    public void RewindArenaUI()
    {
        if (HasPanel) MainPanel.RewindArenaUI();
    }

    public void OnTimeUp()
    {
        if (HasPanel && MainPanel.ArenaHeaderUI != null) MainPanel.ArenaHeaderUI.UpdateLogic();
    }

    public void ShowControlPanel() => Replay.IfExists?.ShowControlPanel();

    public void HideControlPanel() => Replay.IfExists?.HideControlPanel();

    public void PushControlButton(int index, bool isOn) =>
        Replay.IfExists?.arenaControlPanel.PushControlButton(index, isOn);

    public void EnableControlButton(int index, bool enabled) =>
        Replay.IfExists?.arenaControlPanel.EnableControlButton(index, enabled);

    public void EnableArenaControl(bool enabled) => Replay.IfExists?.EnableArenaControl(enabled);

    public void ShowArenaControl(bool show) => Replay.IfExists?.ShowArenaControl(show);

    public void ShowWatchingMarker(BattleUnit unit) => Replay.IfExists?.ShowWatchingMarker(unit);

    public void HideWatchingMarker() => Replay.IfExists?.HideWatchingMarker();

    public void EnableDragControl(bool enabled)
    {
        dragControl.Owner.Active = enabled;
        if (enabled) dragControl.Setup(OnDragControl);
        else dragControl.EndControl();
    }

    public void StartDragControl() => dragControl.StartControl();

    public bool EndDragControl() => dragControl.EndControl();

    public bool IsEnabledDragMode() => dragControl.IsEnabled();

    public IArenaWinLose? CreateArenaWinLoseUI(SceneObject template) => template.Copy(uiLayer).Get<IArenaWinLose>();

    public void LoadArenaWatchResult()
    {
        if (isWatchResultAsked) return;
        isWatchResultAsked = true;
        LoadTemplate(ArenaWatchResultAssetName, template =>
        {
            var screen = template.Copy(uiLayer);
            arenaWatchResult = screen.Get<IArenaWatchResult>();
            // The copy stays hidden until somebody shows the result.
            arenaWatchResult?.Hide(false);
        });
    }

    /// <summary>
    /// Without the first check it would be true before anything was asked for. True doesn't promise
    /// a screen: arenaWatchResult is null if the copy has no such component.
    /// </summary>
    public bool IsLoadedArenaWatchResult() => isWatchResultAsked && !IsLoadingTemplates;

    /// <summary>
    /// Leaving the drag gives the camera back; any other call is a drag that the replay handles.
    /// </summary>
    void OnDragControl(bool exit)
    {
        if (exit) manager.CameraMng.ResetFreeCamera(true);
        else manager.Replay.OnDragControl();
    }
}
