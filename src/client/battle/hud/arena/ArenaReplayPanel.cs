/*
 * Presents a battle replay: fills both parties' panels, glides a marker to the watched unit and
 * drives three control buttons. Setup has to run first, because it stores the manager, joins the
 * two authored lists into the array that scaling, marker search and UpdateMe walk, and hooks the
 * buttons to the manager's replay controls. SetupPlayerUIForReplay then gives the panels their
 * units. ShowWatchingMarker merely records where the marker starts and which transform it follows;
 * OnLateUpdate does the moving. A button press flips the button's own state and then reports the
 * new state to its callback.
 */
namespace Tessary.Battle.UI;

/// <summary>
/// In place of the commands while a replay runs: both parties, a mark on the watched unit, and the controls.
/// </summary>
public sealed class ArenaReplayPanel : Component
{
    const string ReplayPanelShowAnim = "main_replay_show", ReplayPanelSlideAnim = "main_replay_slideIn",
        ReplayPanelHideAnim = "main_replay_hide", ReplayCtrlShowAnim = "main_replay_ctlShow",
        ReplayCtrlHideAnim = "main_replay_ctlHide";

    /// <summary>
    /// Seconds of unscaled time that a glide takes. Once markerTransTime has reached it, the marker
    /// sits on its panel.
    /// </summary>
    const float MarkerTransTime = 0.25f;

    [Authored("the defenders, by their places")] List<BattleUiUnit> blueUnitList = [];
    [Authored("the attackers")] List<BattleUiUnit> redUnitList = [];
    [Authored] public ArenaControlPanel arenaControlPanel;
    [Authored] UIRect watchingMarker;
    [Authored] ClipPlayer anim;

    BattleManager Manager;
    /// <summary>
    /// Empty until Setup, so a call to UpdateMe before that does nothing.
    /// </summary>
    BattleUiUnit[] panels = [];
    Transform? watchingUnitTrans;
    Vector3 markerStartPos;
    float markerTransTime;

    public void Setup(BattleManager manager)
    {
        Manager = manager;
        panels = [.. blueUnitList, .. redUnitList];
        arenaControlPanel.Setup(manager);
        ShowArenaControl(false);
        anim[ReplayCtrlShowAnim].Layer = anim[ReplayCtrlHideAnim].Layer = 1;
        anim[ReplayPanelSlideAnim].Layer = anim[ReplayPanelShowAnim].Layer = anim[ReplayPanelHideAnim].Layer = 2;
    }

    public void SetupPlayerUIForReplay()
    {
        // A panel's place in its list is the DeckIndex it looks for: the panel at place 2 takes
        // the existing unit whose DeckIndex is 2. Where none matches, Find returns null and
        // SetUnitData is still called with it, so the panel hears that its place is vacant.
        foreach (var party in Manager.PartyList)
            foreach (var (i, panel) in (party == Manager.PlayerParty ? redUnitList : blueUnitList).Index())
                panel.SetUnitData((BattleUIManager)Manager.Hud,
                    party.UnitList.Find(unit => unit.DeckIndex == i && unit.IsExist));
    }

    /// <summary>
    /// Hands out the list itself. Adding to it would not reach the array that Setup copied from
    /// both lists.
    /// </summary>
    public List<BattleUiUnit> GetUnitUIList(BattleUnit unit) =>
        unit.GetPartyType() == PartyType.Player ? redUnitList : blueUnitList;

    public void ApplyUnitSelectable(BattleUnit? operationUnit)
    {
        // Without the null test, a null operationUnit would match every panel whose unit is null.
        // Passing null therefore takes the emphasis off all panels.
        foreach (var panel in panels) panel.UpdateScale(operationUnit != null && panel.unit == operationUnit, false);
    }

    public void ShowWatchingMarker(BattleUnit? unit)
    {
        ApplyUnitSelectable(unit);
        // A unit that has no panel leaves the marker where it was, shown or hidden, although the
        // panels' scales have already been updated.
        if (unit == null) HideWatchingMarker();
        else if (Array.FindLast(panels, panel => panel.unit == unit) is { } watched)
        {
            watchingUnitTrans = watched.Transform;
            markerStartPos = watchingMarker.Position;
            // A visible marker starts at 0 and glides from its present place. A hidden one starts
            // with its time used up, so the next late update puts it straight onto the panel
            // instead of sweeping in from an old position.
            markerTransTime = watchingMarker.Owner.Active ? 0 : MarkerTransTime;
            watchingMarker.Owner.Active = true;
        }
    }

    public void HideWatchingMarker() => watchingMarker.Owner.Active = false;

    public void SlideInPanel() => anim.Replay(ReplayPanelSlideAnim);

    public void ShowPanel() => anim.Replay(ReplayPanelShowAnim);

    public void HidePanel() => anim.Replay(ReplayPanelHideAnim);

    public void ShowControlPanel()
    {
        // The controls are made active before their clip is replayed; HideControlPanel plays its
        // clip without switching them off again.
        ShowArenaControl(true);
        anim.Replay(ReplayCtrlShowAnim);
    }

    public void HideControlPanel() => anim.Replay(ReplayCtrlHideAnim);

    public void EnableArenaControl(bool enabled) => arenaControlPanel.EnableUI(enabled);

    public void ShowArenaControl(bool show) => arenaControlPanel.Show(show);

    public void UpdateMe()
    {
        foreach (var panel in panels) panel.UpdateMe();
    }

    /// <summary>The mark glides to its panel, and stays with it when that moves.</summary>
    protected override void OnLateUpdate()
    {
        if (watchingMarker.Owner.Active && watchingUnitTrans != null) ApplyMarkerPos(watchingUnitTrans.Position);
    }

    void ApplyMarkerPos(Vector3 panelPos)
    {
        // The time keeps growing after the glide, and Min holds the share at 1, which is what
        // keeps the marker on a moving panel. Halfway, at 0.125 s, the out-cubic curve gives 1 -
        // 0.5³ = 0.875 of the way.
        var share = Easing.OutCubic(0, 1, Math.Min((markerTransTime += Time.UnscaledDelta) / MarkerTransTime, 1));
        var place = Vector3.Lerp(markerStartPos, panelPos, share);
        // The limit is on the squared distance, so moves of up to 0.0001 are not written.
        if (Vector3.DistanceSquared(place, watchingMarker.Position) > 1e-8f) watchingMarker.Position = place;
    }
}

/// <summary>Double speed, pause and stop, which are also known as 0, 1 and 2.</summary>
public sealed class ArenaControlPanel : Component
{
    [Authored] CanvasGroup canvasGroup;
    [Authored] ArenaButton fastButton, pauseButton, stopButton;

    public void Setup(BattleManager mng)
    {
        // The handlers are read from ReplayControls here, so that object must exist by now. Each
        // button's Setup also turns it off.
        fastButton.Setup(mng.ReplayControls.OnTouchFast);
        pauseButton.Setup(mng.ReplayControls.OnTouchPause);
        stopButton.Setup(mng.ReplayControls.OnTouchStop);
    }

    public void Show(bool show) => Owner.Active = show;

    public void EnableUI(bool enabled) => canvasGroup.Interactable = enabled;

    /// <summary>Without telling the battle.</summary>
    public void PushControlButton(int index, bool isOn)
    {
        if (ButtonAt(index) is { } button) button.SetIsOn(isOn);
    }

    public void EnableControlButton(int index, bool enabled)
    {
        if (ButtonAt(index) is { } button) button.selectable = enabled;
    }

    /// <summary>
    /// An unknown index gives null, which both callers ignore.
    /// </summary>
    ArenaButton? ButtonAt(int index) => index switch { 0 => fastButton, 1 => pauseButton, 2 => stopButton, _ => null };
}

/// <summary>Stays lit until it is pressed again.</summary>
public sealed class ArenaButton : UIButtonBase
{
    [Authored] Button button;
    [Authored("over its colours while it is on; grey leaves them")] Color activeColor;

    Action<bool>? callback;

    public bool isOn { get; private set; }

    public void Setup(Action<bool> callback)
    {
        this.callback = callback;
        SetIsOn(false);
    }

    public void SetIsOn(bool isOn)
    {
        this.isOn = isOn;
        ApplyColorChange(isOn ? activeColor : HalfNormalColor);
        // Inactive images are included, so that one shown later already has the right look.
        foreach (var image in Owner.GetAllBelow<BattleImage>(includeInactive: true))
        {
            image.intensity = isOn ? 1.5f : 1;
            image.halfTransparency = isOn ? 0.5f : 0;
        }
    }

    protected override void OnCreated() => button.Clicked.Add(OnClick);

    protected override void ApplySelectable(bool isSelectable) => button.Interactable = isSelectable;

    protected override void OnClick()
    {
        // The state flips before the callback runs, so the callback receives the new value.
        SetIsOn(!isOn);
        callback?.Invoke(isOn);
    }
}
