/*
 * Shows an otherwise empty page on the page stack. Setup keeps a callback, adds the page with its
 * choice of bars, shows it and starts the fade in. Finish, which the back button also reaches,
 * calls the callback, takes the page off the stack and starts the fade out, at whose end OnFaded
 * hides it.
 */
namespace Tessary.UI.Sample;

/// <summary>A page with nothing but the back button, which fades in and out.</summary>
public class UISamplePage : UISingletonPageBase<UISamplePage>
{
    [Authored] CanvasGroup[] CanvasGroups = [];

    Action? finishCallback;

    public void Setup(Action? finishCallback)
    {
        Init();
        this.finishCallback = finishCallback;
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Show,
            showHeader = PageContext.ShowMode.Hide,
            showFooter = PageContext.ShowMode.Hide,
            showHideGroup = PageContext.ShowMode.Hide,
        });
        UIPageManager.Instance.ApplyCurrentContext();
        Show(true);
        StartTransitionFade(false);
    }

    public void Finish()
    {
        Callbacks.CallOnce(ref finishCallback);
        UIPageManager.Instance.RemovePage(this);
        StartTransitionFade(true);
    }

    public override void HideByBackButton(PageContext context) => Finish();

    protected override void OnInit()
    {
        base.OnInit();
        SetupTransitionFade(CanvasGroups, OnFaded);
        // The groups begin transparent, so the first fade in starts from nothing.
        foreach (var group in CanvasGroups) group.Alpha = 0;
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
    }

    void OnFaded(UITransition.Status status)
    {
        // Hidden only here, because hiding in Finish would cut the fade out short.
        if (status == UITransition.Status.WipeOut) Show(false);
    }
}
