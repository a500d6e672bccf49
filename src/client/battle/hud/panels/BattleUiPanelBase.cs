/*
 * Gives battle panels a common life: Init hands over the managers, Show and Hide switch the moving
 * root on and off, and slides and zooms animate it. Touches are switched separately through the
 * canvas group: Show leaves them as they are, and the end of SlideIn or ZoomIn turns them on
 * through hooks that a panel can override. Init has to run before anything that reads the
 * managers.
 */
namespace Tessary.Battle.UI;

/// <summary>A panel of the battle that takes touches or doesn't, and can slide or zoom into view.</summary>
public class BattleUiPanelBase : CustomComponent
{
    const float SlideSeconds = 0.3f, ZoomSeconds = 0.1f;

    [Authored("what moves")] Transform root;
    [Authored("says whether it takes touches")] CanvasGroup canvas;

    Action? closeCallBack;

    protected BattleUIManager UIMng { get; private set; }
    protected BattleManager Manager { get; private set; }

    public virtual void Init(BattleManager mng, BattleUIManager uiMng)
    {
        Manager = mng;
        UIMng = uiMng;
    }

    public virtual void UpdateMe() { }

    public virtual void Show(BattleUnit? unit, Action? callback)
    {
        root.Owner.Active = true;
        closeCallBack = callback;
    }

    /// <summary>
    /// Closes the panel to touches too, but doesn't run the close callback; that takes a call of
    /// CallCloseCallBack.
    /// </summary>
    public virtual void Hide() => root.Owner.Active = canvas.Interactable = false;

    public void CallCloseCallBack() => closeCallBack?.Invoke();

    public void EnablePanel(bool enabled) => canvas.Interactable = enabled;

    public bool IsEnabled() => canvas.Interactable;

    public void SlideIn() => Slide(Screen.ReferenceWidth, 0, CompSlideIn);

    public void SlideOut()
    {
        EnablePanel(false);
        Slide(0, Screen.ReferenceWidth, CompSlideOut);
    }

    public void ZoomIn()
    {
        // Zeroes x and y and keeps z: a scale of (1, 1, 1) becomes (0, 0, 1), and the zoom grows
        // from there.
        root.LocalScale *= Vector3.UnitZ;
        root.ScaleTo(1, ZoomSeconds).With(Ease.InCubic).OnComplete(CompZoomIn);
    }

    public void ZoomOut() => root.ScaleTo(0, ZoomSeconds).With(Ease.InCubic).OnComplete(CompZoomOut);

    protected virtual void CompSlideIn() => EnablePanel(true);

    protected virtual void CompSlideOut() => EnablePanel(true);

    protected virtual void CompZoomIn() => EnablePanel(true);

    protected virtual void CompZoomOut() { }

    void Slide(float from, float to, Action done)
    {
        root.LocalPosition = root.LocalPosition with { X = from };
        root.MoveXTo(to, SlideSeconds).With(Ease.InCubic).OnComplete(done);
    }
}
