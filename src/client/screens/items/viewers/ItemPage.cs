namespace Tessary.UI;

/// <summary>
/// A page that an important item opens as. It has the whole screen, and tells once when it has finished.
/// </summary>
public abstract class ItemPage<T> : FadingPage<T> where T : ItemPage<T>
{
    Action? finishCallback;

    /// <summary>It goes at once.</summary>
    protected override void Leave()
    {
        if (!Owner.Active) return;
        var finished = finishCallback;
        finishCallback = null;
        Finish();
        Show(false);
        UIPageManager.Instance.RemovePage(this);
        finished?.Invoke();
    }

    protected void Open(Action? finishCallback, bool hasBackButton)
    {
        this.finishCallback = finishCallback;
        Open(new PageContext
        {
            showTitle = PageContext.ShowMode.Hide,
            showBackButton = hasBackButton ? PageContext.ShowMode.Show : PageContext.ShowMode.Hide,
            showHeader = PageContext.ShowMode.Hide, showFooter = PageContext.ShowMode.Hide,
            showHideGroup = PageContext.ShowMode.Hide,
        });
    }
}

/// <summary>A page to look at something. Left alone for a while, it shows how it is handled.</summary>
public abstract class ItemViewerPage<T> : ItemPage<T> where T : ItemViewerPage<T>
{
    const float ShowManualTime = 5, ManualFadeTime = 1;

    [Authored] CanvasGroup manual;
    [Authored] Label titleText;

    float noOperationTime;
    bool isShowManual;

    public virtual void ShowManual(bool isShow)
    {
        isShowManual = isShow;
        Tweens.Kill(manual);
        manual.FadeTo(isShow ? 1 : 0, ManualFadeTime).OwnedBy(manual);
    }

    public void OnOperate()
    {
        noOperationTime = 0;
        if (isShowManual) ShowManual(false);
    }

    protected void Open(string? itemName, Action? finishCallback)
    {
        Open(finishCallback, hasBackButton: true);
        Tweens.Kill(manual);
        titleText.Text = itemName ?? "";
        manual.Alpha = 0;
        isShowManual = false;
        noOperationTime = 0;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!isShowManual && (noOperationTime += Time.Delta) >= ShowManualTime) ShowManual(true);
    }
}
