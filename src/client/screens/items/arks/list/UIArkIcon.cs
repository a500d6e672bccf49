/*
 * Draws one ark, or an empty place, as a button with a picture, level, soul cost, new mark and a
 * line for one value. Create comes first: it stores the record and resets these parts, and the
 * later calls that show a sorted value or a deck cost read that record back through ArkData. The
 * picture arrives through a callback, and a reused icon skips the load when it already has the
 * same one. An empty place may be null or a record flagged empty, and both are drawn alike.
 */
using Tessary.UI.EventDungeon;
using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>An ark wherever arks are listed or placed, or the empty place of one.</summary>
public class UIArkIcon : UIIconicButton
{
    const string NEW_ANIMATION_NAME = "cmn_new";
    const int NoArk = 31000203;
    const int BlueSoulMark = 6, RedSoulMark = 7;
    const float InfoGap = 2;

    [Authored("shown while it is the chosen one", Optional = true)] Image? iconGlow;
    [Authored("plain, and at the top level")] ChangeSpriteImage levelPlate;
    [Authored] UIBitmapNumber level;
    [Authored(Optional = true)] SceneObject? soulGroup;
    [Authored("blue, red", Optional = true)] ChangeSpriteImage? soulIcon;
    [Authored(Optional = true)] Label? soulValue;
    [Authored] Label inUsed;
    [Authored] UIRect newAnimNode, infoGroup, statusNode;
    [Authored("from HP to MND, then blue and red souls")] ChangeSpriteImage statIcon;
    [Authored] Label statValueText;
    [Authored("keeps its picture while it is empty")] public bool isEmptyIcon;
    [Authored(Optional = true)] UIEventBonusParam? bonusParam;

    SkeletonGraphic? newSkeletalAnime;
    /// <summary>
    /// The picture last asked for: -1 after a clear, 0 where there is none to load.
    /// </summary>
    int cachedIconId = -1;
    bool useNativeSize = true, isDefaultShowSoul;

    public UIArkData? ArkData => UserData as UIArkData;

    public bool IsEmpty => ArkData is null or { empty: true };

    public Image GetIconImage() => icon!;

    /// <param name="isDefaultShowSoul">
    /// The line of values shows the soul cost unless the list is sorted by another.
    /// </param>
    /// <param name="eventId">The event whose bonus it shows; below 1 for none.</param>
    public void Create(UIArkData? data, bool isDefaultShowSoul, int eventId)
    {
        UserData = data;
        this.isDefaultShowSoul = isDefaultShowSoul;
        var ark = IsEmpty ? null : data;
        SetName(ark is null ? Wording.Of(NoArk) : ark.nameShort);
        SetLevel(ark?.lv ?? 0);
        ShowLevel(ark is { lv: > 0 });
        ShowSoul(ark is { soulCost: > 0 });
        SetNew(ark is { isNew: true });
        if (ark is not null) SetSoulCost(ark.soulType, ark.soulCost);
        // An icon flagged isEmptyIcon keeps its present picture when it has no ark; others get id
        // 0, which clears the picture and loads nothing.
        if (ark is not null || !isEmptyIcon) SetIcon(ark?.serialNum ?? 0, ark?.iconBundleId ?? 0);
        if (bonusParam == null) return;
        if (ark is null || eventId < 1) bonusParam.SetActiveUI(false);
        else bonusParam.SetEventBonusParamByArk(eventId, ark.arkMstId);
    }

    public void SetLevel(int lv)
    {
        levelPlate.SetImageSprite(lv >= UIConst.ArkMaxLevel ? 1 : 0);
        level.SetNumber(lv);
    }

    public void ShowLevel(bool show) => levelPlate.Owner.Active = level.Owner.Active = show;

    public void ShowSoul(bool show) => soulGroup.IfExists?.Active = show;

    public void SetSoulCost(SoulType type, int cost)
    {
        soulIcon.IfExists?.SetImageSprite(type == SoulType.SoulTypeBlue ? 0 : 1);
        if (soulValue != null) soulValue.Text = $"{cost}";
    }

    public void SetNew(bool isNew)
    {
        newAnimNode.Owner.Active = isNew;
        // The animation is made when first needed and then kept, with only its node being
        // switched. If the resolvers aren't there yet, the field stays null and the next call for
        // a new ark tries again.
        if (isNew && newSkeletalAnime == null && CommonUIManager.Instance.GetLocalizeResolvers() is { } marks)
            newSkeletalAnime = marks.GetGraphicComponent<SkeletonGraphic>(NEW_ANIMATION_NAME, newAnimNode);
    }

    public void SetIcon(int iconId, int assetBundleId)
    {
        if (iconId == cachedIconId) return;
        ClearIcon();
        // Must follow ClearIcon, which puts -1 here; set earlier, the id would be lost and the
        // same picture loaded again on the next call.
        cachedIconId = iconId;
        if (iconId != 0)
            UIPageManager.Instance.LoadIcon(IconCollectionType.ark, iconId, assetBundleId, this.Expect(OnLoadedIcon));
    }

    public void ClearIcon()
    {
        this.ExpectNothing();
        cachedIconId = -1;
        icon!.ShowPicture(null, null);
    }

    public void ShowNameText(bool show) => ShowEmptyText(show);

    public void SetEmptyText(int uiMsgId) => SetName(Wording.Of(uiMsgId));

    public void SetUseNativeSize(bool use) => useNativeSize = use;

    public override void SetShowMode(int newMode)
    {
        if (newMode == showMode) return;
        showMode = newMode;
        ColorChange(newMode == 0 ? NormalColor : GrayedColor);
    }

    public void ApplyShapeNow() => ApplyState(true);

    public void InUsed(bool enable)
    {
        if (enable) this.BindTexts();
        inUsed.Owner.Active = enable;
    }

    /// <summary>Drops into its place.</summary>
    public void EditAnim()
    {
        // Finishes a running tween first, so that the scale read next is the resting one and
        // repeated calls don't drift. From a scale of 1 the steps are 1.2, 0.95 and 1.
        Tweens.Complete(icon!.Owner.Rect);
        var scale = icon.Transform.LocalScale.X;
        IconEditAnim(icon.Owner.Rect, icon, scale + 0.2f, scale - 0.05f, scale);
    }

    public void ShowInfo(bool show) => infoGroup.Owner.Active = show;

    /// <summary>Shows the value that a list is sorted by.</summary>
    public void ShowInfo(bool show, int factor)
    {
        // The list passes a position in UIArkSortDialog.Factors, so the enum has to keep the same
        // order as those factors.
        var key = (UIArkSortDialog.SortFactor)factor;
        if (ArkData is not { arkMstId: not 0 } ark || key == UIArkSortDialog.SortFactor.Level) ShowInfo(false);
        else if (key is >= UIArkSortDialog.SortFactor.HP and <= UIArkSortDialog.SortFactor.MND)
        {
            // One index serves both the status value and its sprite: INT is 7, less 3 for HP,
            // which gives 4. The soul marks 6 and 7 follow the six statuses.
            var status = key - UIArkSortDialog.SortFactor.HP;
            ShowValue(show, status, $"{ArkLevels.Status(ark, ark.lv)[status]}");
        }
        else ShowCost(show && (isDefaultShowSoul || key == UIArkSortDialog.SortFactor.Soul), ark, $"{ark.soulCost}");
    }

    public void ShowDeckInfo(bool show)
    {
        ShowLevel(show && !IsEmpty);
        // The level of an empty place is already hidden above; here its value line goes too.
        if (ArkData is not { arkMstId: not 0 } ark)
        {
            ShowInfo(false);
            return;
        }
        SetLevel(ark.lv);
        ShowCost(show, ark, Wording.Grouped(ark.soulCost));
    }

    protected override void ApplyShape(State state)
    {
        iconGlow.IfExists?.Owner.Active = hilited;
        base.ApplyShape(state);
    }

    void ShowCost(bool show, UIArkData ark, string cost) =>
        ShowValue(show, ark.soulType == SoulType.SoulTypeRed ? RedSoulMark : BlueSoulMark, cost);

    void ShowValue(bool show, int mark, string value)
    {
        ShowInfo(show);
        statIcon.SetImageSprite(mark);
        statValueText.Text = value;
        // The label is fitted to its new text before the layout, which places the mark and the
        // value side by side.
        statValueText.Owner.Rect.SetSize(0, statValueText.PreferredWidth);
        UILayoutUtil.LayoutHolizontal(UILayoutUtil.HolizontalAlign.MID_CENTER_L, statusNode.Owner, InfoGap);
    }

    void OnLoadedIcon(int id, Sprite? sprite, Material? material, Vector2 pivot)
    {
        // Without a sprite the icon stays cleared. The id isn't compared with cachedIconId, so
        // keeping a late picture off a reused icon rests on Expect and ExpectNothing.
        if (icon == null || sprite == null) return;
        icon.ShowPicture(sprite, material);
        if (!useNativeSize) return;
        icon.SetNativeSize();
        icon.Owner.Rect.Pivot = pivot;
    }
}
