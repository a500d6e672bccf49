/*
 * Lists the magics of one unit next to the party's summon button, and lets the player pass from
 * unit to unit while it is open. Initialize stores the manager and wires the buttons, so it has to
 * run before Show. Show raises selecting and goes through ChangeUnit, which rebuilds the list for
 * the new owner and brings back its scroll place; Hide stores that place, drops selecting and
 * plays the clip that ends in OnFinishHide. Places are kept by unit id in scrollPosInfos, so they
 * outlast each opening.
 */
using Ovrane.Localization;
using Tessary.Master;

namespace Tessary.Battle.UI;

/// <summary>
/// The magics of one unit, and the party's summon. A touch on another unit's panel turns it to that one.
/// </summary>
public sealed partial class BtlMagicMenuPanel : UIItemGrid
{
    const string ShowAnimName = "MagicSelectShow", HideAnimName = "MagicSelectHide", SelectorName = "magicSelector";
    const int NoMagicMessage = 60035005;
    const float FocusTime = 0.3f;

    /// <summary>Of the summon's pulse, in seconds.</summary>
    const float BlinkDuration = 2.4f, BlinkStart = 0.6f;

    /// <summary>
    /// What is kept for each unit: its list's place for the whole battle, its opponent while the menu is open.
    /// </summary>
    sealed class UnitScrollPosInfo
    {
        /// <summary>
        /// A unit without a stored place starts at 1, one end of the range from 0 to 1 that
        /// RememberScrollPos clamps to.
        /// </summary>
        public float pos = 1;
        /// <summary>
        /// Show overwrites this for every unit of the player's party from its current aim, so
        /// nothing carries over from an earlier opening.
        /// </summary>
        public BattleUnit? lastTarget;
    }

    [Authored] CanvasGroup canvasGroup;
    [Authored] UIProxyButton summonButton, okButton, closeButton;
    [Authored] Image summonIcon, summonOffImage;
    [Authored] BattleImage summonOnImage;
    [Authored] UIButtonBase summonGroup;
    [Authored] BtlButton targetButton, unitButton;
    [Authored("its hiding clip calls OnFinishHide")] ClipPlayer anim;
    [Authored("in place of an empty list")] Label guide;
    [Authored] UIMsgTextBinder uiMsg;
    [Authored("for a template with a way back", Optional = true)] UIRect? selectWindow;

    readonly Dictionary<int, UnitScrollPosInfo> scrollPosInfos = [];
    BattleManager Manager;
    BtlUnitSelect unitSelect;
    /// <summary>
    /// Null until OnLoaded has run; ShowSelector does nothing till then.
    /// </summary>
    BtlMagicSelector? selector;
    BattleUnit owner;
    BattleSkill? summonSkill;
    Action? closeCallBack;
    /// <summary>
    /// While selecting is false, ChangeUnit, Hide and the close and back handlers return at once,
    /// so a touch during the hiding clip has no effect through them.
    /// </summary>
    bool selecting, isFullAuto, selectorBlink;
    float selectorBlinkElapsed;

    /// <summary>
    /// Looked up through owner at each read, so whatever belongs to the old unit must be stored
    /// before owner changes.
    /// </summary>
    UnitScrollPosInfo Remembered => InfoOf(owner);

    public void Initialize(BattleManager mng)
    {
        Manager = mng;
        closeButton.SetClickCallback(OnClickClose);
        summonButton.SetClickCallback(OnClickSummon);
        okButton.SetClickCallback(OnClickOk);
        foreach (var step in (BtlButton[])[targetButton, unitButton]) step.button.Clicked.Add(OnClickTarget);
        TouchEvent = new(this);
        TouchEvent.Handler += OnClickItem;
        uiMsg.Reset();
    }

    public void OnLoaded(LocalizeResolvers resolvers)
    {
        selector = resolvers.GetGraphicComponent<BtlMagicSelector>(SelectorName, Transform);
        ShowSelector(null);
    }

    public void SetBeastID(int beastID)
    {
        // The icon stays black until OnLoadedSummonIcon turns it white. An unknown beast, an id of
        // 0 or a load without a sprite therefore leaves it dark.
        summonIcon.Color = Color.Black;
        if (MasterUtil.GetBeastMst(beastID) is not { BEAST_ID: not 0 } beast) return;
        UIPageManager.Instance.LoadIcon(IconCollectionType.beast, beast.SERIAL_NUM, beast.ICON_AB_ID,
            summonIcon.Expect(OnLoadedSummonIcon));
    }

    /// <summary><paramref name="callback"/> is asked to close the menu.</summary>
    public void Show(BattleUnit unit, Action callback, BtlUnitSelect unitSelect)
    {
        closeCallBack = callback;
        this.unitSelect = unitSelect;
        isFullAuto = Manager.Steering.IsFullAutoNow;
        // selecting has to be true before ChangeUnit below, which would otherwise return without
        // filling the list.
        Owner.Active = selecting = canvasGroup.Interactable = true;
        selectWindow.SetShown(false);
        Init();
        foreach (var each in Manager.PlayerParty.UnitList) InfoOf(each).lastTarget = each.Aim.GetOpponentTargetUnit();
        // Nothing is remembered here: Hide has already stored the place of the last unit, and at
        // the first opening there is none.
        ChangeUnit(unit, fromUpper: false);
        anim.Replay(ShowAnimName);
    }

    /// <summary><paramref name="fromUpper"/>: from another unit's list, whose place is kept.</summary>
    public void ChangeUnit(BattleUnit unit, bool fromUpper)
    {
        if (!selecting) return;
        if (fromUpper)
        {
            // Both calls write to the entry of the unit being left, so they come before owner is
            // replaced.
            RememberScrollPos();
            RememberTarget();
        }
        owner = unit;
        UnselectMagic();
        SetList();
        // Set after SetList, so that the place applies to the new unit's rows and not to those of
        // the unit before.
        ScrollRect.VerticalPosition = Remembered.pos;
    }

    public void Hide()
    {
        if (!selecting) return;
        selecting = canvasGroup.Interactable = false;
        // Hide can't leave this to the next Show, which may set another owner without storing the
        // old one's place.
        RememberScrollPos();
        CloseUnitSelect();
        guide.SetShown(false);
        anim.Replay(HideAnimName);
    }

    /// <summary>
    /// Hide leaves the object active so that its clip can be seen; only the clip's end switches it
    /// off.
    /// </summary>
    public void OnFinishHide() => Owner.Active = false;

    public void OnClickClose()
    {
        if (!selecting) return;
        Manager.CameraMng.ResetCamera();
        closeCallBack?.Invoke();
    }

    public void OnClickBack()
    {
        if (!selecting) return;
        Manager.Spotlight.DimOffUnits();
        ShowSelectWindow();
        SelectedIndex = -1;
    }

    public void ShowSelectWindow() => selectWindow.SetShown(true);

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        renderer.TouchEvent = TouchEvent;
        ((BtlMagicMenuItemRenderer)renderer).owner = owner;
        base.SetupRenderer(renderer, itemIndex, data);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!selectorBlink) return;
        // The light runs from 0.5 to 1.5: a pulse of 0 gives 0.5 and one of 0.5 gives 1.1, while
        // from about 0.83 upwards the cap holds it at 1.5.
        var pulse = 1 - HudUtil.Pulse(selectorBlinkElapsed += Time.Delta, BlinkDuration);
        summonOnImage.intensity = 0.5f + Math.Min(1.2f * pulse, 1);
    }

    /// <summary>
    /// Makes the entry at the first request, so callers never get null and a new unit has the
    /// default place.
    /// </summary>
    UnitScrollPosInfo InfoOf(BattleUnit unit) =>
        scrollPosInfos.TryGetValue(unit.GetUniqueID(), out var info)
            ? info
            : scrollPosInfos[unit.GetUniqueID()] = new();

    void OnLoadedSummonIcon(int id, Sprite? sprite, Material? material, Vector2 pivot)
    {
        if (sprite == null) return;
        summonIcon.Sprite = sprite;
        summonIcon.Material = material;
        summonIcon.Color = Color.White;
    }

    /// <summary>
    /// The clamp keeps a position read outside the range from being brought back later.
    /// </summary>
    void RememberScrollPos() => Remembered.pos = Math.Clamp(ScrollRect.VerticalPosition, 0, 1);

    void SetList()
    {
        List<BattleSkill> magics =
            [.. owner.Status.MagicList.Concat(owner.Status.PrecastList).Where(static magic => !magic.Hidden)];
        foreach (var magic in magics)
        {
            // The sort fields are written onto the skills themselves, and must be filled before
            // the ordering below reads them.
            magic.SortGroup = (int)BtlMagicMenuItemRenderer.GetSortGroup(magic);
            magic.SortOrder = magic.SkillID;
        }
        // Group decides first, then cost, then skill id. Within one group, costs of 20, 10 and 20
        // with ids 5, 9 and 3 come out as ids 9, 3, 5.
        CreateItems([.. magics.OrderBy(static magic => (magic.SortGroup, magic.Cost, magic.SortOrder))]);
        LayoutItems();
        guide.Owner.Active = magics.Count == 0;
        guide.Text = Wording.Of(NoMagicMessage);
    }

    void SetupSummonButton()
    {
        summonSkill = Manager.PlayerParty.SummonSkill;
        // Ready takes a skill that exists and is not disabled, and full summon points. A party
        // with a skill but too few points still sees the button, greyed and without the pulse.
        var isReady = summonSkill is { IsDisabled: false } && Manager.PlayerParty.SummonPoint.IsMax;
        summonButton.SetShown(summonSkill is not null);
        summonButton.SetSelectable(isReady, false);
        summonOnImage.Owner.Active = isReady;
        summonOffImage.Owner.Active = !isReady;
        summonGroup.grayedOut = !isReady;
        selectorBlink = isReady;
        // Every call restarts the pulse at 0.6 of its 2.4 seconds, a quarter of the way in.
        selectorBlinkElapsed = BlinkStart;
    }

    void FocusOwner()
    {
        Manager.Spotlight.SetTargetUnits(forMagic: false, noBlink: false, TargetCond.Alives, owner);
        Manager.CameraMng.ChangeMainToSelectCamera(FocusTime, Vector2.Zero);
        Manager.Hud.HideTargetMarker(owner);
    }

    /// <summary>Over the row, or nowhere.</summary>
    void ShowSelector(Transform? rendererTrans)
    {
        if (selector == null) return;
        // Under the list's content the frame scrolls along with its row; without a row it returns
        // to the panel. The parent changes first, so the world position set next is the final one.
        selector.Transform.SetParent(rendererTrans != null ? ScrollRect.Content : Transform);
        if (rendererTrans != null)
            selector.Transform.Position = rendererTrans.ToWorld(new(rendererTrans.Owner.Rect.Rect.Center, 0));
        selector.Show(rendererTrans != null);
    }
}

/// <summary>The frame around the chosen magic.</summary>
public sealed class BtlMagicSelector : Component
{
    [Authored] ClipPlayer anim;

    public bool IsShown => Owner.Active;

    public void Show(bool show)
    {
        Owner.Active = show;
        // The clip starts over at each call, also when the frame only moves from one row to
        // another.
        if (show) anim.Replay();
    }
}
