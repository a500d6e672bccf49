/*
 * Lifts an object out of its canvas into one drawn by a separate camera, plays the animation there
 * and puts the object back. DoAnimate remembers the home place and moves the object;
 * EventAnimFinished restores it and then tells the listener. The home canvas is looked up in
 * OnStart, so before that DoAnimate plays the animation without moving anything.
 */
namespace Tessary.UI;

/// <summary>
/// Moves to a canvas with depth for as long as its animation plays, and back. The clip calls the events.
/// </summary>
public class PerspAnimGroup : UIBase
{
    [Authored] Camera PerspCamera;
    [Authored] Canvas PerspCanvas;
    [Authored] UIAnimation animation;

    public Action? halfPointCallback, finishCallback;

    Canvas? cachedCanvas;
    /// <summary>
    /// Set only while the object is away from home; null makes RestoreCanvas just hide the canvas
    /// and camera.
    /// </summary>
    Transform? cachedParent;
    int cachedIndex;
    Vector3 cachedPosition;

    public void DoAnimate()
    {
        // When played again before the return, the object must not move twice, or the depth canvas
        // would be remembered as its home.
        if (cachedCanvas != null && !Transform.IsChildOf(PerspCanvas.Transform)) MoveToPerspCanvas(cachedCanvas);
        ShowPersp(true);
        animation.PlayDelayed(0, 0);
    }

    public void RestoreCanvas()
    {
        if (cachedParent != null)
        {
            Transform.SetParent(cachedParent);
            // The index counts among the children of the home parent, so it is set after the
            // object is back there.
            Transform.SiblingIndex = cachedIndex;
            Transform.LocalPosition = cachedPosition;
            if (cachedCanvas != null) Owner.SetLayer(cachedCanvas.Owner.Layer, recursive: true);
            cachedParent = null;
        }
        ShowPersp(false);
    }

    public void EventAnimHalfPoint() => halfPointCallback?.Invoke();

    public void EventAnimFinished()
    {
        RestoreCanvas();
        finishCallback?.Invoke();
        animation.Stop();
    }

    void MoveToPerspCanvas(Canvas home)
    {
        cachedParent = Transform.Parent;
        cachedIndex = Transform.SiblingIndex;
        cachedPosition = Transform.LocalPosition;
        PerspCanvas.Transform.SetParent(home.Transform.Parent);
        // One above the home canvas, so that the moved object is drawn over what it left.
        PerspCanvas.SortingOrder = home.SortingOrder + 1;
        PerspCanvas.Camera = PerspCamera;
        PerspCanvas.Owner.Active = false;
        Transform.SetParent(PerspCanvas.Transform);
        Transform.LocalPosition = Vector3.Zero;
        Owner.SetLayer(PerspCanvas.Owner.Layer, recursive: true);
    }

    void ShowPersp(bool show)
    {
        PerspCanvas.IfExists?.Owner.Active = show;
        PerspCamera.IfExists?.Owner.Active = show;
    }

    protected override void OnStart()
    {
        base.OnStart();
        cachedCanvas = Owner.GetAbove<Canvas>();
        ShowPersp(false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ShowPersp(false);
    }
}
