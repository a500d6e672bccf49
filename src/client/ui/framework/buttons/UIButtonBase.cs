/*
 * Routes a tap from the object's UIProxyButton or, failing that, its Button to the page's channel.
 * Setting TouchEvent hooks the widget up once; a click then runs OnClick, which passes the widget
 * itself to the channel held at that moment. OnUpdate lets clip colours through by way of
 * UpdateGlow.
 */
namespace Tessary.UI.Base;

/// <summary>
/// Base of all widgets that react to taps. What a proxy button or an engine button on the same object reports goes to
/// the channel of the page.
/// </summary>
public partial class UIButtonBase : UIBase
{
    TouchEventDelegator? _touchEvent;
    bool addedCallback;

    /// <summary>Where clicks go.</summary>
    public virtual TouchEventDelegator? TouchEvent
    {
        get => _touchEvent;
        set
        {
            _touchEvent = value;
            // The hook outlives the channel: a later channel is used without hooking again, and
            // after null the base OnClick does nothing.
            if (value is null || addedCallback) return;
            addedCallback = true;
            SetButtonCallback(OnClick);
        }
    }

    protected virtual void SetButtonCallback(Action callback)
    {
        if (Get<UIProxyButton>() is { } proxy) proxy.callback = OnClickProxyButton;
        else if (Get<Button>() is { } button) button.Clicked.Add(callback);
    }

    protected virtual bool OnClickProxyButton(EventType e, UIProxyButton bn, PointerEvent? eventData)
    {
        // False for Down matters, since true would refuse the press.
        if (e != EventType.Click) return false;
        OnClick();
        return true;
    }

    protected virtual void OnClick() => _touchEvent?.OnClick(this);

    protected virtual void OnLongPress() => _touchEvent?.OnLongPress(this);

    protected virtual void OnUp() => _touchEvent?.OnUp(this);

    public static void AddButtonCallback(Button button, Action action)
    {
        if (button is FlipButton flip) flip.Setup(_ => action(), null);
        else button.Clicked.Add(action);
    }

    public static void AddButtonCallback(Toggle toggle, Action action) => toggle.ValueChanged.Add(_ => action());

    protected override void OnStart()
    {
        // Equal values keep UpdateGlow from repainting over the state's tint until a clip changes
        // animColor.
        animColor = cachedColor = HalfNormalColor;
        BuildColorChangeInfos(force: false);
    }

    protected override void OnUpdate() => UpdateGlow();

    protected override void OnDestroyed()
    {
        if (_touchEvent is { } channel && ReferenceEquals(channel.Owner, this)) channel.Dispose();
        _touchEvent = null;
    }
}
