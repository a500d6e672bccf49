namespace Tessary.Battle.UI;

/// <summary>An icon of a row: it appears, slides and disappears, each as soon as its picture is there.</summary>
public class BtlIconBase : CustomComponent
{
    public enum Category
    {
        Invalid = -1,
        BadStatus = 0,
        Buff = 1,
        Debuff = 2,
    }

    /// <param name="group">−1 for bad statuses.</param>
    /// <param name="infoID">The buff or the bad status.</param>
    /// <param name="sortFactor">Counts the icons of a container as they came.</param>
    public readonly record struct Identifier(Category category, int group, int infoID, int iconID = 0, int bundleID = 0,
        int sortFactor = 0)
    {
        public const int BadStatusGroup = -1;

        /// <summary>Both mean the same icon.</summary>
        public bool Equal(in Identifier other) =>
            category == other.category && group == other.group && infoID == other.infoID;

        public static int Compare(in Identifier a, in Identifier b) =>
            a.category != b.category ? a.category - b.category : a.sortFactor - b.sortFactor;
    }

    /// <summary>Seconds of every slide.</summary>
    const float MoveDuration = 0.3f;

    [Authored] public Image icon;
    [Authored("shows and hides it", Optional = true)] protected ClipPlayer? anim;

    public Identifier ids;
    protected bool shown, shouldBeDestroy, shouldBeDisappear, shouldBeAppear, loaded;
    bool appearIsFirst, appearIsQuick, moving;
    Vector2 reservePos, startPos, goalPos;

    /// <summary>Where the next slide begins, if not where the icon is.</summary>
    Vector2? setPos;

    float reserveDelay, moveElapsed;

    public bool used { get; protected set; }

    /// <summary>Its row has let go of it, and it is on its way out.</summary>
    public bool IsLeaving => shouldBeDestroy;

    UIRect trans => Owner.Rect;

    public void SetUse() => used = true;

    public virtual void Dispose()
    {
        used = false;
        Destroy(Owner);
    }

    public void SetSize(float width, float height) => trans.SizeDelta = new Vector2(width, height);

    public bool IsShown() => shown;

    public float GetAnchoredPosX() => trans.AnchoredPosition.X;

    public void HideImage() => icon.Enabled = false;

    public void Appear(bool isFirst, bool quick, bool forceShow)
    {
        if (shown && !isFirst && !forceShow) return;
        SetUse();
        Owner.Active = true;
        if (!loaded)
        {
            shouldBeAppear = true;
            appearIsFirst = isFirst;
            appearIsQuick = quick;
            return;
        }
        shouldBeAppear = false;
        appearIsFirst = false;
        appearIsQuick = false;
        ShowImage();
        OnShow(isFirst, quick);
        shown = Owner.Active && !(shouldBeDestroy && !shouldBeDisappear);
    }

    /// <summary>Shows itself once more, to be seen going.</summary>
    public void AppearAndDisappear(bool remove)
    {
        shouldBeDestroy = remove;
        shouldBeDisappear = true;
        Appear(false, false, true);
    }

    public void Disappear(bool destroy, bool quick)
    {
        shouldBeDestroy = destroy;
        shouldBeAppear = false;
        if (shown) OnDisappear(destroy, quick);
        else OnFinishDisappear();
        shown = false;
    }

    /// <summary>Whatever shows it calls this at its end.</summary>
    public void OnFinishAppear()
    {
        if (!shouldBeDisappear) return;
        shouldBeDisappear = false;
        Disappear(shouldBeDestroy, false);
    }

    /// <summary>Whatever hides it calls this at its end.</summary>
    public virtual void OnFinishDisappear()
    {
        shown = false;
        Owner.Active = !shouldBeDestroy && shouldBeAppear;
        if (shouldBeDestroy) Dispose();
    }

    protected virtual void OnShow(bool isFirst, bool quick) { }

    protected virtual void OnDisappear(bool destroy, bool quick) => OnFinishDisappear();

    public void AppearAndTween(float x, float y, float duration, float delay)
    {
        if (shouldBeDestroy) return;
        shouldBeAppear = true;
        SetPosition(x, y, duration, delay);
    }

    /// <summary>The same from another place.</summary>
    public void AppearAndTweenEx(float x, float y, float duration, float delay, float rx, float ry)
    {
        setPos = new Vector2(rx, ry);
        AppearAndTween(x, y, duration, delay);
    }

    /// <param name="duration">Only says whether it slides or jumps.</param>
    public void SetPosition(float x, float y, float duration, float delay)
    {
        Owner.Active = true;
        var goal = new Vector2(x, y);
        reserveDelay = 0;
        if (duration <= 0)
        {
            trans.AnchoredPosition = goal;
            setPos = null;
            moving = false;
            ShowImage();
        }
        else if (delay > 0)
        {
            reservePos = goal;
            reserveDelay = delay;
        }
        else StartMove(goal);
    }

    void StartMove(Vector2 goal)
    {
        startPos = setPos ?? trans.AnchoredPosition;
        goalPos = goal;
        moveElapsed = 0;
        moving = true;
        setPos = null;
        ShowImage();
    }

    void ShowImage() => icon.Enabled = loaded && icon.Sprite != null;

    /// <summary>Forgets all that it was about to do.</summary>
    protected void ClearState()
    {
        shown = false;
        shouldBeDestroy = false;
        shouldBeDisappear = false;
        shouldBeAppear = false;
        moving = false;
        reserveDelay = 0;
    }

    protected override void OnUpdate()
    {
        if (!loaded) return;
        if (reserveDelay > 0)
        {
            reserveDelay -= Time.Delta;
            if (reserveDelay > 0) return;
            StartMove(reservePos);
        }
        else if (moving)
        {
            moveElapsed += Time.Delta;
            moving = moveElapsed < MoveDuration;
            trans.AnchoredPosition = Vector2.Lerp(startPos, goalPos, Math.Min(moveElapsed / MoveDuration, 1));
        }
        if (!shouldBeAppear) return;
        shouldBeAppear = false;
        Appear(appearIsFirst, appearIsQuick, false);
    }
}
