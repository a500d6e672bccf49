/*
 * Runs the choice of one unit, or of a whole group, from a list. Setup and SetupForMagic store the
 * callbacks and go through Open, which fills units and selects the first unit to show. SelectUnit
 * then fills the panels, moves spotlight and camera, and has Draw hide everything and play a clip,
 * whose calls to the Show members bring the parts back one by one. Initialize must come before all
 * of these, and Hide ends the choice. currentIndex and units say who is in question; disableDecide
 * holds back a tap until the clip reaches OnFinishShow.
 */
namespace Tessary.Battle.UI;

/// <summary>
/// The choice of a unit: a target, the one to operate, or whom a magic is for. The camera goes from one to the next,
/// and panels tell of each.
/// </summary>
public sealed partial class BtlUnitSelect : Component
{
    const string ShowAnimName1st = "SelUnitShowFirst", ShowAnimNameLeft = "SelUnitShowLeft",
        ShowAnimNameRight = "SelUnitShowRight";
    const int NormalHeaderPosY = 597, BossHeaderPosY = 488, ArenaHeaderPosY = 450;
    const float FocusTime = 0.3f, FocusAllTime = 0.5f, BaseAspect = 9 / 16f;

    static readonly Vector2 CameraScreenOfsAll = new(0, -0.15f), BaseCameraScreenOfs = new(-0.4f, -0.02f);

    /// <summary><paramref name="skipMode"/>: by a command's button instead of a tap.</summary>
    public delegate void SelectCallback(BattleUnit? unit, bool skipMode);

    [Authored] Canvas TargetCanvas;
    [Authored] UIRect backDrop;
    [Authored("for enemies, then for the own side")] ChangeSpriteImage titleImage;
    [Authored] BtlUnitSelPanel namePanel, typePanel, resistPanel;
    [Authored] BtlUnitSelStatusPanel statPanel;
    [Authored] BtlSeeker seekerA, seekerB;
    [Authored] BtlUnitLine unitLine, typeLine, resistLine, statLine;
    [Authored] BtlScreenArrow leftArrow, rightArrow;
    [Authored("its clips call the Show and Hide members")] ClipPlayer animation;
    [Authored] BtlToast toast;

    readonly List<BattleUnit> units = [];
    BattleManager manager;

    /// <summary>The field above the commands.</summary>
    UIProxyButton button;

    SelectCallback? selectCallback;
    Action<bool>? changeCallback;
    TargetCond targCond;
    /// <summary>
    /// Worked out once in Initialize. A screen aspect of 0.75 gives an X of -0.4 * 0.5625 / 0.75 =
    /// -0.3; up to 9/16 it stays at -0.4.
    /// </summary>
    Vector2 CameraScreenOfs;
    int currentIndex;
    /// <summary>
    /// With toAll the whole list is chosen as one, so there are no steps, arrows or clip.
    /// isFirstShow is true from Open until the first ShowArrow.
    /// </summary>
    bool forEnemy, forMagic, toAll, isFirstShow, disableDecide;

    BtlUnitSelPanel[] Panels => [namePanel, typePanel, resistPanel, statPanel];

    BtlUnitLine[] Lines => [unitLine, typeLine, resistLine, statLine];

    BattleUIManager Hud => (BattleUIManager)manager.Hud;

    bool HasOthers => units.Count > 1 && !toAll;

    public void Initialize(BattleManager manager, Camera camera, UIProxyButton touchTarget,
        UIProxyButton touchTargetWithoutUnits)
    {
        // Stored first, because Hide at the end of this method reaches the timer through
        // manager.Hud.
        this.manager = manager;
        TargetCanvas.Camera = camera;
        button = touchTargetWithoutUnits;
        foreach (var area in (UIProxyButton[])[touchTarget, touchTargetWithoutUnits])
        {
            // Both areas share one drag owner and one callback, so a touch is handled alike on
            // either.
            area.Owner.Active = false;
            area.dragOwner = this;
            area.callback = ProxyButtonCallback;
        }
        // As far beside the panels on a wide screen, where that is a smaller share.
        CameraScreenOfs = BaseCameraScreenOfs with
        {
            X = BaseCameraScreenOfs.X * Math.Min(BaseAspect / Screen.Aspect, 1),
        };
        this.BindTexts();
        Hide();
    }

    /// <returns>False when there is nobody to choose.</returns>
    public bool Setup(IEnumerable<BattleUnit> list, BattleUnit? unit, bool forEnemy, bool forAlives, bool forDeads,
        bool checkOperatable, SelectCallback selectCallback, Action<bool>? changeCallback)
    {
        this.selectCallback = selectCallback;
        this.changeCallback = changeCallback;
        this.forEnemy = forEnemy;
        targCond = TargetCond.Alives;
        forMagic = false;
        toAll = false;
        // The arena's height wins over the boss gauge's. HasPanel is asked before MainPanel is
        // touched.
        titleImage.Owner.Rect.SetY(manager.IsArena ? ArenaHeaderPosY
            : Hud.HasPanel && Hud.MainPanel.IsShownBossGauge() ? BossHeaderPosY
            : NormalHeaderPosY);
        // A unit must be on the field, and forAlives or forDeads must admit its state.
        // checkOperatable counts for the own side only; enemies pass regardless.
        return Open(list.Where(each => each.Presence.IsOnField && (each.IsAlive() ? forAlives : forDeads)
            && (!checkOperatable || forEnemy || each.Operatable)), unit);
    }

    /// <returns>False when there is nobody to choose.</returns>
    public bool SetupForMagic(IEnumerable<BattleUnit> list, BattleUnit? unit, bool forEnemy, TargetCond targCond,
        bool toAll, SelectCallback selectCallback, Action<bool>? changeCallback)
    {
        this.selectCallback = selectCallback;
        this.changeCallback = changeCallback;
        this.forEnemy = forEnemy;
        this.targCond = targCond;
        forMagic = true;
        this.toAll = toAll;
        // The list is taken as it is, without Setup's filter, so the caller has to leave out
        // whoever may not be chosen.
        return Open(list, unit);
    }

    /// <param name="place">On the screen, in a canvas's units: each canvas stands before a camera of its own.</param>
    public void SetTimerUI(Transform clock, Vector3 place)
    {
        // The parent comes first, since the local position is measured from it.
        clock.SetParent(TargetCanvas.Transform);
        clock.LocalPosition = place;
        clock.SetAsFirstSibling();
    }

    /// <summary>
    /// Null when the list is empty, so callbacks have to accept a null unit.
    /// </summary>
    public BattleUnit? GetCurrentUnit() => currentIndex < units.Count ? units[currentIndex] : null;

    /// <returns>False when there is no other.</returns>
    public bool SelectNext() => Step(isRight: true);

    public void SelectCurrent()
    {
        // Goes straight to the callback, without waiting for disableDecide as a tap does.
        if (Owner.Active) selectCallback?.Invoke(GetCurrentUnit(), true);
    }

    public void Show()
    {
        // Plays the opening again for the current unit; panels, spotlight and camera keep what
        // SelectUnit gave them.
        if (Owner.Active) Draw(ShowAnimName1st);
    }

    public void Hide()
    {
        CloseToast();
        // Undoes the restore: false of Open.
        Hud.SetTimerTrans(restore: true);
        Owner.Active = TargetCanvas.Owner.Active = button.Owner.Active = IsDragging = false;
    }

    public void ShowBackDrop(float duration) => backDrop.SetShown(true);
    public void ShowSeekerA() => seekerA.SetShown(true);
    public void ShowSeekerB() => seekerB.SetShown(true);
    public void HideSeekerA() => seekerA.SetShown(false);
    public void HideSeekerB() => seekerB.SetShown(false);
    public void ShowNamePanel(float duration) => namePanel.Show(duration);
    public void ShowTypePanel(float duration) => typePanel.Show(duration);
    public void ShowResistPanel(float duration) => resistPanel.Show(duration);
    public void ShowStatPanel(float duration) => statPanel.Show(duration);
    public void ShowUnitLine(float duration) => unitLine.Show(duration);
    public void ShowTypeLine(float duration) => typeLine.Show(duration);
    public void ShowResistLine(float duration) => resistLine.Show(duration);
    public void ShowStatLine(float duration) => statLine.Show(duration);

    public void ShowArrow()
    {
        // Arrows come up once for each opening. Later clips may call this again without restarting
        // their animation, as the arrows stay shown while stepping.
        if (isFirstShow && !toAll) ShowArrows(true);
        isFirstShow = false;
    }

    public void OnFinishShow()
    {
        // Lifts the block that SelectUnit sets for a single unit, and opens the field above the
        // commands to touches.
        button.Owner.Active = true;
        disableDecide = false;
    }

    /// <summary>The seekers stay on the unit while the camera comes to it.</summary>
    protected override void OnLateUpdate()
    {
        // Without a unit, or with one that no longer exists, the seekers keep their last place.
        if (GetCurrentUnit() is not { Exists: true } unit) return;
        var point = unit.GetMuzzlePosition(BulletMuzzleAim.OwnerCenter);
        // The unit's centre is projected through the main camera to the screen, then into this
        // rect, and from there at depth 0 back to the world, because this canvas has a camera of
        // its own.
        var place = UIBase.ScreenPosToLocal(Owner.Rect,
            manager.CameraMng.GetMainCamera().WorldToScreen(point).AsVector2());
        seekerA.Transform.Position = seekerB.Transform.Position = Transform.ToWorld(new(place, 0));
    }

    bool Open(IEnumerable<BattleUnit> list, BattleUnit? unit)
    {
        units.Clear();
        // Enemies are ordered by x, then z, so that stepping right goes up in x; the own side
        // keeps the caller's order.
        units.AddRange(forEnemy ? list.OrderBy(static each => (each.GetPosition().x, each.GetPosition().z)) : list);
        // Leaves before anything is switched on or the timer is moved.
        if (units.Count == 0) return false;
        TargetCanvas.Owner.Active = Owner.Active = isFirstShow = true;
        Hud.SetTimerTrans(restore: false);
        var side = forEnemy ? 0 : 1;
        titleImage.SetImageSprite(side);
        titleImage.SetShown(!forMagic);
        seekerA.SetColor(side);
        seekerB.SetColor(side);
        foreach (var line in Lines) line.SetImageSprite(side);
        ShowArrows(false);
        // IndexOf gives -1 for a null or absent unit, which Max turns into the first one.
        SelectUnit(Math.Max(units.IndexOf(unit!), 0), ShowAnimName1st);
        return true;
    }

    bool Step(bool isRight)
    {
        if (!HasOthers || !Owner.Active) return false;
        // The list is a ring. With three units, left from 0 gives (0 + 2) % 3 = 2, and right from
        // 2 gives 3 % 3 = 0.
        SelectUnit((currentIndex + (isRight ? 1 : units.Count - 1)) % units.Count,
            isRight ? ShowAnimNameRight : ShowAnimNameLeft);
        // Only when choosing whom to operate does the rest of the HUD follow the step.
        if (!forEnemy && !forMagic) Hud.UpdateUnitUI(units[currentIndex]);
        return true;
    }

    void SelectUnit(int newIndex, string clip)
    {
        currentIndex = newIndex;
        var unit = units[newIndex];
        foreach (var panel in Panels) panel.Setup(unit, forEnemy);
        // An open toast explains the icons of the unit before.
        CloseToast();
        manager.Spotlight.SetTargetUnits(forMagic, noBlink: false, targCond, toAll ? units : [unit]);
        manager.CameraMng.ChangeMainToSelectCamera(toAll ? FocusAllTime : FocusTime,
            toAll ? CameraScreenOfsAll : CameraScreenOfs);
        // No clip runs for a whole group, so nothing would call OnFinishShow and deciding must be
        // possible at once.
        disableDecide = !toAll;
        // A group gets the field and the backdrop immediately, and the first single unit gets them
        // from its clip. A step leaves both as they are.
        if (toAll || clip == ShowAnimName1st) button.Owner.Active = backDrop.Owner.Active = toAll;
        Draw(toAll ? null : clip);
    }

    /// <summary>Clears all away for a clip to bring it back.</summary>
    void Draw(string? clip)
    {
        HideSeekerA();
        HideSeekerB();
        foreach (var panel in Panels) panel.SetShown(false);
        foreach (var line in Lines) line.Hide();
        // Stopped even when no clip follows, so that a running one can't bring back what was just
        // hidden.
        animation.Stop();
        if (clip is not null) animation.Replay(clip);
    }

    void ShowArrows(bool show)
    {
        leftArrow.Show(show);
        rightArrow.Show(show);
    }
}
