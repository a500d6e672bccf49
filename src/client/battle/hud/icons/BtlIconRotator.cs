using static Tessary.Battle.UI.BtlIconBase;

namespace Tessary.Battle.UI;

/// <summary>A row that shows a few icons at a time and turns through the rest.</summary>
public partial class BtlIconRotator : Component
{
    public enum Order
    {
        /// <summary>A window moves over the list.</summary>
        leftToRight = 0,

        /// <summary>New icons come in at the left, and the list itself turns.</summary>
        rightToLeft = 1,
    }

    public enum Alignment { left = 0, center = 1 }

    enum Phase { Idle, Add, Remove, Rotate }

    /// <summary>Seconds after which a row that has become empty switches itself off.</summary>
    const float EmptyCheckDelay = 1;

    [Authored("for icons that the row makes itself", Optional = true)] protected SceneObject? iconTemplate;
    [Authored("holds the icons")] public UIRect iconGroup;
    [Authored("from one icon to the next")] public int iconWidth = 52;
    [Authored] public int iconOfsX, iconOfsY = -24;
    [Authored("shown at once")] public int maxColumns = 3;
    [Authored] public Order order;
    [Authored] public Alignment alignment;
    [Authored("bad statuses first, then buffs, then debuffs")] public bool sort;
    [Authored("0 lets icons jump")] float slideTime = 0.2f;
    [Authored("seconds from a new icon to the first turn")] float addTime = 1.5f;
    [Authored("seconds between turns")] float rotateTime = 2;
    [Authored("seconds until a gap closes")] float removeDelayTime = 0.6f;

    readonly List<BtlIconBase> icons = [];
    Phase phase;
    float waitTime, checkInterval;
    bool checkToAllRemove;

    /// <summary>Which icon stands in the first slot.</summary>
    int dispIdx;

    public IReadOnlyList<BtlIconBase> Icons => icons;

    int NumVisible => Math.Min(icons.Count, maxColumns);

    float startX => iconOfsX - iconWidth * (maxColumns / 2);

    public bool isRightToLeft() => order == Order.rightToLeft;

    public void Setup() => Owner.Active = icons.Count > 0 || checkToAllRemove;

    /// <summary>Lets go of all icons without touching them.</summary>
    public void Clear()
    {
        icons.Clear();
        phase = Phase.Idle;
        dispIdx = 0;
    }

    public BtlIconBase? FindIcon(in Identifier ids) => IndexOf(ids) is >= 0 and var index ? icons[index] : null;

    public BtlIconBase? AddIcon(in Identifier ids)
    {
        var inst = FindIcon(ids);
        if (inst == null) inst = CreateIcon(ids);
        if (inst != null) AddIcon(inst);
        return inst;
    }

    /// <summary>An icon that is in the row already comes into view.</summary>
    public void AddIcon(BtlIconBase inst)
    {
        phase = Phase.Add;
        waitTime = addTime;
        checkToAllRemove = false;
        Owner.Active = true;
        if (isRightToLeft()) AddIconRightToLeft(inst, icons.IndexOf(inst));
        else AddIconLeftToRight(inst, icons.IndexOf(inst));
        inst.Appear(true, false, false);
    }

    /// <returns>The row had it.</returns>
    public bool RemoveIcon(in Identifier ids, bool immediately)
    {
        var index = IndexOf(ids);
        if (index < 0) return false;
        phase = Phase.Remove;
        waitTime = removeDelayTime + slideTime;
        checkToAllRemove = true;
        checkInterval = EmptyCheckDelay;
        if (isRightToLeft()) RemoveIconRightToLeft(index, immediately);
        else RemoveIconLeftToRight(index, immediately);
        return true;
    }

    protected virtual BtlIconBase? CreateIcon(in Identifier ids)
    {
        if (iconTemplate == null) return null;
        var icon = iconTemplate.Copy(iconGroup).Get<BattleBuffIcon>()!;
        icon.Setup(ids);
        icon.SetSize(iconWidth, iconWidth);
        return icon;
    }

    int IndexOf(in Identifier ids)
    {
        for (var i = 0; i < icons.Count; i++)
            if (icons[i].ids.Equal(ids)) return i;
        return -1;
    }

    protected override void OnUpdate()
    {
        if (phase == Phase.Idle)
        {
            if (!checkToAllRemove || (checkInterval -= Time.Delta) > 0) return;
            checkToAllRemove = false;
            if (icons.Count == 0) Owner.Active = false;
            return;
        }
        if ((waitTime -= Time.Delta) > 0) return;

        var turns = icons.Count > maxColumns;
        if (turns && isRightToLeft()) RotateRightToLeft();
        else if (turns && phase != Phase.Remove) RotateLeftToRight();
        CloseUp();
        phase = turns ? Phase.Rotate : Phase.Idle;
        waitTime = rotateTime;
    }

    /// <summary>Brings each icon of the window into its slot, whatever came and went since.</summary>
    void CloseUp()
    {
        for (var slot = 0; slot < NumVisible; slot++)
        {
            TweenIcon(InSlot(slot), slot);
            InSlot(slot).Appear(false, false, false);
        }
    }

    public float CalcX(float index) => alignment == Alignment.left
        ? startX + iconWidth * index
        : (index - (NumVisible - 1) / 2f) * iconWidth + iconOfsX;

    public int PosToIndex(float x) => (int)MathF.Round((x - CalcX(0)) / iconWidth);

    void InitIconPosition(BtlIconBase icon, int index) =>
        icon.Owner.Rect.AnchoredPosition = new Vector2(CalcX(index), iconOfsY);

    void SetIconPosition(BtlIconBase icon, int index) => icon.SetPosition(CalcX(index), iconOfsY, 0, 0);

    void TweenIcon(BtlIconBase icon, float index) => icon.SetPosition(CalcX(index), iconOfsY, slideTime, 0);

    void AppearAndTweenIcon(BtlIconBase icon, int index, bool delay) =>
        icon.AppearAndTween(CalcX(index), iconOfsY, slideTime, delay ? removeDelayTime : 0);

    /// <summary>Slides an icon out of the window; one that was only about to appear no longer does.</summary>
    void PushOut(BtlIconBase icon, float index)
    {
        if (icon.IsShown()) TweenIcon(icon, index);
        icon.Disappear(false, false);
    }
}
