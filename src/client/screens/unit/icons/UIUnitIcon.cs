/*
 * Draws a button for one unit or an empty place, with the marks its template has. Create stores
 * the unit in UserData and hides the optional marks, but leaves portrait, level and stars to
 * ApplyShape, which reads UserData when the state is applied. Level and sort value share a place:
 * ShowInfo decides between them, and ApplyShape looks at whether statusNode is active to keep that
 * choice. cachedIconId spares a new load when the same portrait is asked for again.
 */
using System.Diagnostics.CodeAnalysis;
using Tessary.UI.Calc;
using Tessary.UI.EventDungeon;

namespace Tessary.UI.Unit;

/// <summary>A unit in the outfit that it wears. A template has those of the marks that it needs.</summary>
public class UIUnitIcon : UIIconicButton
{
    public enum ShapeType { Standard = 0, Large = 1, Deck = 2 }

    /// <summary>
    /// LayoutTitleValue calculates with these numbers, so Left, Center and Right must stay
    /// consecutive in this order.
    /// </summary>
    public enum AlignType { None = 0, Left = 1, Center = 2, Right = 3 }

    public enum StarType { LimitBreak = 0, LimitBreakRed = 1 }

    [Authored] ShapeType shapeType;
    [Authored] AlignType levelAlignType;
    [Authored("in the unit's colour", Optional = true)] Image? panelImage;
    [Authored(Optional = true)] UIRect? levelNode, statusNode;
    [Authored(Optional = true)] Image? levelTitle;
    [Authored(Optional = true)] UIBitmapNumber? levelValue;
    [Authored("in place of the highest level, on large icons", Optional = true)] Image? levelMaxImage;
    [Authored(Optional = true)] UIStarRow? Stars;
    [Authored("on a plate, which is shown with it", Optional = true)] Label? inUsed;
    [Authored(Optional = true)] ChangeSpriteImage? statIcon;
    [Authored(Optional = true)] Label? statValueText;
    [Authored] bool useNativeSize;
    [Authored(Optional = true)] UIEventBonusParam? bonusParam;
    [Authored("the face of another outfit", Optional = true)] Image? otherDress;
    [Authored("while it is highlighted", Optional = true)] Image? selectedFrame;

    bool hideNormalGroup;
    int cachedIconId = -1;

    public UIUnitData? UnitData => UserData as UIUnitData;

    [MemberNotNullWhen(false, nameof(UnitData))]
    public bool IsEmpty => UnitData is null or { empty: true };

    /// <summary>The caller applies the state when it has set the rest.</summary>
    /// <param name="hideNormalGroup">Without a unit it shows nothing at all.</param>
    /// <param name="eventId">The limited event whose bonus it shows; 0 for none.</param>
    public void Create(UIUnitData? data, bool hideNormalGroup, bool useLongPress, int eventId)
    {
        UserData = data;
        this.hideNormalGroup = hideNormalGroup;
        Owner.Name = IsEmpty ? "empty" : UnitData.name;
        ShowLevel(false);
        // The factor is of no account when hiding. statusNode must be off here, or ApplyShape
        // would go on hiding the level of a reused icon.
        ShowInfo(false, UIUnitSortDialog.SortFactor.ID);
        ShowStars(false);
        ShowOtherDress(false);
        SetUseLongPress(useLongPress);
        if (bonusParam == null) return;
        if (eventId > 0 && !IsEmpty) bonusParam.SetEventBonusParamByUnit(eventId, UnitData.nowDressID);
        else bonusParam.SetActiveUI(false);
    }

    public void ApplyShapeNow() => ApplyState(true);

    public void ShowLevel(bool show)
    {
        var dress = UnitData?.GetNowDressInfo() ?? default;
        // Only large icons swap the number for the image. IsEmpty is tested first, so no highest
        // level is looked up for a default outfit with id 0.
        var isMax = shapeType == ShapeType.Large && !IsEmpty && dress.Lv >= UnitUtil.GetMaximumLv(dress.UnitDressID);
        levelNode.SetShown(show);
        levelTitle.SetShown(!isMax);
        levelValue.SetShown(!isMax);
        levelMaxImage.SetShown(isMax);
    }

    /// <summary>The value that the list is sorted by takes the place of the level.</summary>
    public void ShowInfo(bool show, UIUnitSortDialog.SortFactor factor)
    {
        // HP gives 0, and the factors after it index both the sprites of statIcon and the array of
        // values. A negative index means a factor without such a value, for which the level is
        // shown.
        var index = factor - UIUnitSortDialog.SortFactor.HP;
        statusNode.SetShown(show && !IsEmpty && index >= 0);
        if (!show || IsEmpty || statIcon == null || statValueText == null) return;
        ShowLevel(index < 0);
        if (index < 0) return;
        statIcon.SetImageSprite(index);
        statValueText.ShowNumber(
            UIUnitDressStatusCalculator.StatusParamToInts(UnitData.GetNowDressInfo().Param)[index]);
    }

    public void ShowStars(bool show) => Stars.SetShown(show);
    public void ShowOtherDress(bool show) => otherDress.SetShown(show);
    public void ShowNameText(bool show) => ShowEmptyText(show);
    public void SetUseNativeSize(bool use) => useNativeSize = use;
    public Image? GetIconImage() => icon;

    public void InUsed(bool enable, bool isConquest)
    {
        if (inUsed == null) return;
        // The plate is the label's parent, so switching it takes the label along.
        inUsed.Transform.Parent!.Owner.Active = enable;
        if (enable) inUsed.Text = Wording.Of(isConquest ? UnitMsg.OnConquest : UnitMsg.InParty);
    }

    public void SetLevelValue(int level)
    {
        if (levelValue == null) return;
        levelValue.SetNumber(level);
        // The new number must be laid out before its width is measured below.
        levelValue.ValidateText();
        if (levelTitle != null) LayoutTitleValue(levelAlignType, levelTitle.Owner.Rect, levelValue.Owner.Rect);
    }

    /// <summary>Sets the two side by side; they begin at, lie around or end at 0.</summary>
    public static void LayoutTitleValue(AlignType align, UIRect title, UIRect value)
    {
        if (align == AlignType.None) return;
        // Widths of 40 and 60 give a left edge of 0, -50 or -100 for Left, Center and Right. For
        // Center the title then lies at -30 and the value at 20; these are their middles, so both
        // need a centred pivot.
        var left = -(title.Width + value.Width) * (align - AlignType.Left) / 2;
        title.AnchoredPosition = title.AnchoredPosition with { X = left + title.Width / 2 };
        value.AnchoredPosition = value.AnchoredPosition with { X = left + title.Width + value.Width / 2 };
    }

    public void SetStars(int starCount, int maxCount, StarType type) =>
        Stars.IfExists?.Set(starCount, maxCount, type == StarType.LimitBreakRed ? UIStarRow.LitRed : UIStarRow.Lit);

    /// <param name="loadCompleteAction">Told whether there is another outfit to show.</param>
    public void SetOtherDress(List<UnitDressInfo> dressInfos, int nowDressId, Action<bool> loadCompleteAction)
    {
        // The first outfit other than the worn one is taken. Find gives a default when there is
        // none, so an id of 0 stands for no other outfit.
        var other = dressInfos.Count > 1 ? dressInfos.Find(dress => dress.UnitDressID != nowDressId) : default;
        var isAny = otherDress != null && other.UnitDressID != 0;
        if (isAny) otherDress!.ShowPortrait(other.UnitDressID);
        loadCompleteAction(isAny);
    }

    public void LoadIcon(int unitDressID)
    {
        var character = MasterUtil.GetCharacterMst(UnitUtil.GetCharacterId(unitDressID, 0));
        LoadIcon(character.SERIAL_NUM, character.LIST_ICON_AB_ID);
    }

    public void LoadIcon(int serialNo, int bundleId)
    {
        if (icon == null || serialNo == cachedIconId) return;
        // Must come before the id is stored, as ClearIcon sets it to -1; the other way round the
        // same portrait would load at each call.
        ClearIcon();
        cachedIconId = serialNo;
        var collection = shapeType == ShapeType.Standard ? IconCollectionType.unit : IconCollectionType.unitTab;
        UIPageManager.Instance.LoadIcon(collection, serialNo, bundleId, icon.Expect((_, sprite, material, _) =>
        {
            icon.ShowPicture(sprite, material);
            // Read when the picture arrives, so SetUseNativeSize still counts while it loads.
            if (useNativeSize && sprite != null) icon.SetNativeSize();
        }));
    }

    public void ClearIcon()
    {
        if (icon == null) return;
        // A portrait still loading is no longer wanted, or it would appear on the emptied icon.
        icon.ExpectNothing();
        cachedIconId = -1;
        icon.Enabled = false;
        icon.Sprite = null;
    }

    public override void SetShowMode(int newMode)
    {
        if (newMode == showMode) return;
        showMode = newMode;
        ColorChange(newMode == 0 ? NormalColor : GrayedColor);
    }

    public void EditAnim()
    {
        if (icon != null) IconEditAnim(icon.Owner.Rect, icon);
    }

    protected override void ApplyShape(State state)
    {
        base.ApplyShape(state);
        selectedFrame.SetShown(hilited);
        if (GetNormalGroup()) normalGroup.SetShown(!IsEmpty || !hideNormalGroup);
        // An empty icon works with a default outfit, whose limit break level of 0 hides the stars.
        var dress = IsEmpty ? default : UnitData.GetNowDressInfo();
        panelImage.IfExists?.Color = UnitUtil.GetUnitImageColor(dress.ImageColorType);
        SetName(IsEmpty && !hideNormalGroup ? Wording.Of(UnitMsg.Remove) : null);
        ShowStars(dress.LimitbreakLv > 0);
        // The level gives way while the sort value is shown, so applying the state again doesn't
        // bring up both.
        ShowLevel(!IsEmpty && (statusNode == null || !statusNode.Owner.Active));
        if (IsEmpty)
        {
            ClearIcon();
            return;
        }
        LoadIcon(dress.SerialNum, dress.IconBundleId);
        icon.IfExists?.Color = UnitLooks.Tint(selectable);
        SetLevelValue(dress.Lv);
        // Level 1 is the state without a lit star, hence one less on both sides: level 3 of at
        // most 5 lights two of four stars.
        SetStars(dress.LimitbreakLv - 1, dress.MaxLimitbreakLv - 1,
            dress.MaxLimitbreakLv >= UnitUtil.MaximumLimitbreakLv ? StarType.LimitBreakRed : StarType.LimitBreak);
        SetOtherDress(UnitData.dressInfo, UnitData.nowDressID, ShowOtherDress);
    }
}
