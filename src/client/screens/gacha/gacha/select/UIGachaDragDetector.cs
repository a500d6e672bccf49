namespace Tessary.UI.Gacha;

/// <summary>Follows a finger anywhere on the screen, over buttons too. All places are in pixels.</summary>
public sealed class UIGachaDragDetector : UIBase
{
    /// <summary>After this way a drag is known to be a level or an upright one.</summary>
    const float ScrollLockRangeThreashold = 10;

    /// <summary>In widths and heights of the screen a second.</summary>
    static readonly Vector2 SwipeVelocityThreshold = Vector2.One;

    public enum ScrollPhase { None = 0, Initiated = 1, Locked = 2, End = 3 }

    /// <summary>Told of drags from when they are locked; a tap is none.</summary>
    public delegate void ScrollCallback(UIGachaDragDetector detector, ScrollPhase phase);

    public delegate void SwipeCallback(UIGachaDragDetector detector, Vector2 swipeVector);

    ScrollCallback scrollCallback;
    SwipeCallback swipeCallback;
    InputAdapter? inputAdapter;
    ScrollPhase scrollPhase;
    Vector2 beginPosition, currentPosition;
    float beginTime;

    public bool IsDragging => scrollPhase != ScrollPhase.None;

    public bool IsScrollLockHorizontal { get; private set; }

    public Vector2 DistanceVector => currentPosition - beginPosition;

    /// <summary>The way of the last frame.</summary>
    public Vector2 LastStep { get; private set; }

    public void Init(ScrollCallback scrollCallback, SwipeCallback swipeCallback)
    {
        this.scrollCallback = scrollCallback;
        this.swipeCallback = swipeCallback;
        inputAdapter = CommonUIManager.Instance.InputAdapter;
    }

    public void SetActiveDetector(bool enable) => inputAdapter?.SetBlockingUI(!enable, InputBlockingFlags.GachaTop);

    protected override void OnUpdate()
    {
        if (inputAdapter is null) return;
        if (inputAdapter.IsBlockingUI() || !inputAdapter.IsDrag() || !inputAdapter.IsTouch()) OnEndDrag();
        else if (IsDragging) OnDrag(inputAdapter.GetTouchPoint());
        else OnBeginDrag(inputAdapter.GetTouchPoint());
    }

    protected override void OnDisabled() => scrollPhase = ScrollPhase.None;

    /// <summary>The adapter outlives the scene.</summary>
    protected override void OnDestroyed() => SetActiveDetector(true);

    void OnBeginDrag(Vector2 point)
    {
        scrollPhase = ScrollPhase.Initiated;
        beginTime = Time.Now;
        beginPosition = point;
        currentPosition = point;
    }

    void OnDrag(Vector2 point)
    {
        LastStep = point - currentPosition;
        currentPosition = point;
        var way = Vector2.Abs(DistanceVector);
        if (scrollPhase == ScrollPhase.Initiated && way.Length() > ScrollLockRangeThreashold)
        {
            scrollPhase = ScrollPhase.Locked;
            IsScrollLockHorizontal = way.X > way.Y;
        }
        if (scrollPhase == ScrollPhase.Locked) scrollCallback(this, scrollPhase);
    }

    void OnEndDrag()
    {
        var wasLocked = scrollPhase == ScrollPhase.Locked;
        scrollPhase = ScrollPhase.None;
        if (!wasLocked) return;
        var swipe = UICommonUtil.CalcSwipeVector(DistanceVector, Time.Now - beginTime, SwipeVelocityThreshold);
        if (swipe.X != 0) swipeCallback(this, swipe);
        else scrollCallback(this, ScrollPhase.End);
    }
}
