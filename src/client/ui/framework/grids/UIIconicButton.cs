/*
 * Turns an item's state into its look: ApplyShape plays a named clip where there is a UIAnimation,
 * else it sets the glow and leaves the rest to the base class. SetData prepares the icon once and
 * then calls OnInit, the hook for subclasses. Input comes through a UIProxyButton on the same
 * object, and the methods here do without it if there is none. IconEditAnim is separate from the
 * states and plays when the slot gets new content.
 */
namespace Tessary.UI.Base;

/// <summary>Base of all icons: their states play clips, or colour and glow where there are none.</summary>
public class UIIconicButton : UIItemRenderer
{
    const float editStartSize = 1.3f;
    const float editAlpha = 0.5f;
    const float editInterval = 0.3f;
    const float editInScale = 0.95f;
    const float editInDuration = 0.1f;
    const float editFixDuration = 0.25f;

    static readonly Color editColor = Color.White with { A = editAlpha };

    public static readonly Color NormalColor = new(0.5f, 0.5f, 0.5f);
    public static readonly Color GrayedColor = new(0.25f, 0.25f, 0.25f);

    [Authored("the picture", Optional = true)] protected Image? icon;
    [Authored("shown in the normal look; found by name without one", Optional = true)] protected UIRect? normalGroup;
    [Authored("the name, or that nothing is there", Optional = true)] protected Label? emptyText;
    [Authored("the own object's without one", Optional = true)] public UIAnimation? animation;

    protected int showMode;
    bool checkedAnimation, initialized;
    Vector3 baseScale = Vector3.One;

    /// <summary>Prepares the icon the first time; subclasses show the data.</summary>
    public override void SetData(int index, object? data)
    {
        // Only the first call gets past this, so baseScale stays as it was then, however often the
        // icon is given new data.
        if (initialized) return;
        initialized = true;
        baseScale = Transform.LocalScale;
        OnInit();
    }

    protected virtual void OnInit() { }

    public virtual void SetShowMode(int newMode) { }

    /// <summary>
    /// Looks for "Scale/NormalGroup", or for "NormalGroup" directly below when there is no "Scale".
    /// A group assigned or found before is kept; a failed search is repeated at the next call.
    /// </summary>
    protected bool GetNormalGroup()
    {
        if (normalGroup != null) return true;
        var scaled = Transform.Find("Scale");
        normalGroup = (scaled != null ? scaled : Transform).Find("NormalGroup") as UIRect;
        return normalGroup != null;
    }

    public void SetUseLongPress(bool use)
    {
        if (Get<UIProxyButton>() is { } proxy) proxy.UseLongPress = use;
    }

    /// <summary>Back to the look at rest, before the icon is used anew.</summary>
    public void Reset(bool hideGlow)
    {
        if (Transform.Find("Scale") is { } scaled) scaled.LocalScale = baseScale;
        if (Get<UIProxyButton>() is { } proxy) proxy.ResetState();
        if (FindAnimation() is { } player) player.Stop();
        if (hideGlow) ShowGlow(false);
    }

    protected void SetName(string? name)
    {
        // A null or empty name hides the label and leaves its old text in place, unseen.
        ShowEmptyText(!string.IsNullOrEmpty(name));
        if (emptyText != null && !string.IsNullOrEmpty(name)) emptyText.Text = name;
    }

    protected void ShowEmptyText(bool show) => emptyText.IfExists?.Owner.Active = show;

    /// <summary>An icon that isn't selectable lets fingers through to what holds it.</summary>
    public override void ApplyState(bool forceUpdate)
    {
        if (Get<UIProxyButton>() is { } proxy) proxy.Enabled = selectable;
        base.ApplyState(forceUpdate);
    }

    protected override void ApplySelectable(bool isSelectable)
    {
        ApplyState(false);
        if (Get<UIProxyButton>() is { } proxy) proxy.SetSelectable(isSelectable, false);
    }

    protected override void ApplyShape(State state)
    {
        // With clips, neither the glow nor the base class's shape is applied, so the clips alone
        // must show the state. Any state but Hilited and GrayedOut plays "Default".
        if (FindAnimation() is { } player)
        {
            player.PlayDelayed(
                state switch { State.Hilited => "Highlighted", State.GrayedOut => "Disabled", _ => "Default" }, 0);
            return;
        }
        if (glowImage != null) ApplyHilite();
        base.ApplyShape(state);
    }

    protected virtual void ApplyHilite()
    {
        if (Get<Animator>() is { } animator) animator.SetSwitch("hilited", hilited);
        SetGlow(hilited ? 1 : 0);
    }

    /// <summary>
    /// Searches once and remembers even that nothing was found, so a UIAnimation added after the
    /// first call isn't noticed.
    /// </summary>
    UIAnimation? FindAnimation()
    {
        if (checkedAnimation) return animation;
        checkedAnimation = true;
        if (animation == null) animation = Get<UIAnimation>();
        return animation;
    }

    protected override bool OnClickProxyButton(EventType e, UIProxyButton bn, PointerEvent? eventData)
    {
        // A long press is reported here in addition to the base class's handling, not instead of
        // it.
        if (e == EventType.LongPress) OnLongPress();
        return base.OnClickProxyButton(e, bn, eventData);
    }

    protected virtual void IconEditAnim(UIRect rect, Image icon) =>
        IconEditAnim(rect, icon, editStartSize, editInScale, 1);

    /// <summary>Something has been put into the slot: large and pale at first, then it settles.</summary>
    protected virtual void IconEditAnim(UIRect rect, Image icon, float startSize, float InSize, float fixedSize)
    {
        // Ends a run still going on this rect, so that two don't pull at its scale together.
        Tweens.Complete(rect);
        rect.LocalScale = new Vector3(startSize);
        icon.Color = editColor;
        // With the default sizes it rests at 1.3 for 0.3 seconds, shrinks to 0.95 in 0.1 while the
        // icon goes from half to full opacity, and grows to 1 in 0.25: 0.65 seconds in all.
        new Sequence().OwnedBy(rect)
            .AppendPause(editInterval)
            .Append(rect.ScaleTo(InSize, editInDuration).With(Ease.InQuart))
            .Join(icon.FadeTo(1, editInDuration))
            .Append(rect.ScaleTo(fixedSize, editFixDuration).With(Ease.OutQuart));
    }

    protected override void OnCreated() => FindAnimation();
}
