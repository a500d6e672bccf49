/*
 * Lays out a row of dots, one per page, and lights the one for the current page. Init comes first,
 * since it gets the canvas group for fading and puts the authored dot at the head of
 * itemInstances; Setup then lays out the row, and ActivateIndex moves the light. With DelayHide
 * the row fades in on a page change, waits and fades out, in a coroutine that UpdateLogic steps
 * through msm.
 */
namespace Tessary.UI.Base;

/// <summary>A dot for each page; the current one is lit.</summary>
public class UIPageIndex : Component
{
    public enum ViewType
    {
        AlwaysShow = 0,
        /// <summary>Comes with a change of the page and goes after a while.</summary>
        DelayHide = 1,
    }

    const float fadeDuration = 0.5f, fadeOutDelay = 2;

    [Authored("the first dot")] UIPageIndexItem origIndexItem;
    [Authored("from dot to dot")] float itemSpan;
    [Authored] ViewType viewType;

    /// <summary>
    /// usingItemList holds the dots now in the row, itemInstances those made so far: a smaller
    /// count hides the surplus, and a larger one takes them up again before it copies more.
    /// </summary>
    readonly List<UIPageIndexItem> usingItemList = [], itemInstances = [];
    readonly MiniStateMachines msm = new();
    UIPageIndexItem? activeIndexItem;
    CanvasGroup? canvasGroup;
    Tween? tween;
    /// <summary>Seconds until it fades out.</summary>
    float waitTime;
    bool isInit;

    public void Init()
    {
        if (isInit) return;
        isInit = true;
        itemInstances.Add(origIndexItem);
        canvasGroup = Owner.GetOrAdd<CanvasGroup>();
    }

    /// <summary>As many dots, the first one lit.</summary>
    public void Setup(int count)
    {
        foreach (var item in usingItemList) item.Owner.Active = false;
        usingItemList.Clear();
        CreateIcon(count);
        SetActiveIndex(0);
        SetCanvasGroupAlpha(viewType == ViewType.DelayHide ? 0 : 1);
        waitTime = 0;
    }

    /// <summary>
    /// With a span of 20 and 4 dots the places are 0, 20, 40 and 60, and the row measures 60. It
    /// appends to usingItemList, so that has to be cleared first, as Setup does.
    /// </summary>
    public void CreateIcon(int count)
    {
        Owner.Rect.SetSize(0, itemSpan * (count - 1));
        for (var i = 0; i < count; i++)
        {
            if (i == itemInstances.Count) itemInstances.Add(SceneObject.Copy(origIndexItem, Transform));
            var item = itemInstances[i];
            item.Owner.Active = true;
            item.Transform.SetParent(Transform, keepWorld: false);
            item.Owner.Rect.AnchoredPosition = new Vector2(itemSpan * i, item.Owner.Rect.AnchoredPosition.Y);
            item.Transform.LocalScale = Vector3.One;
            item.SetOn(false);
            usingItemList.Add(item);
        }
    }

    /// <summary>None is lit for a page beyond the dots.</summary>
    public void SetActiveIndex(int index)
    {
        activeIndexItem.IfExists?.SetOn(false);
        activeIndexItem = index >= 0 && index < usingItemList.Count ? usingItemList[index] : null;
        activeIndexItem.IfExists?.SetOn(true);
    }

    /// <summary>The page has changed.</summary>
    public void ActivateIndex(int index)
    {
        SetActiveIndex(index);
        if (!isInit || viewType != ViewType.DelayHide) return;
        // Above zero the coroutine is in its wait, and a refill to 2 seconds prolongs it.
        // Otherwise it is fading or at rest, and has to start again from the fade-in.
        if (waitTime > 0) waitTime = fadeOutDelay;
        else msm.Run(nameof(ShowForAWhile), ShowForAWhile());
    }

    public void SetCanvasGroupAlpha(float alpha) => canvasGroup.IfExists?.Alpha = alpha;

    public float GetCanvasGroupAlpha() => canvasGroup != null ? canvasGroup.Alpha : 1;

    public void SetViewType(ViewType type) => viewType = type;

    public int GetUsingIconCount() => usingItemList.Count;

    public void UpdateLogic()
    {
        if (isInit) msm.Update();
    }

    protected override void OnUpdate() => UpdateLogic();

    IEnumerator ShowForAWhile()
    {
        yield return Fade(1);
        for (waitTime = fadeOutDelay; waitTime > 0; waitTime -= Time.Delta) yield return null;
        yield return Fade(0);
    }

    IEnumerator Fade(float alpha)
    {
        tween?.Kill();
        tween = canvasGroup!.FadeTo(alpha, fadeDuration);
        // The condition reads the field, so it looks at the newest tween, not the one it began
        // with.
        return Flows.Until(() => tween.IsOver);
    }
}
