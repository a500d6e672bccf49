namespace Tessary.UI.Common;

public abstract partial class UISingletonPageBase<T>
{
    /// <summary>A canvas that leaves the page in its next frame.</summary>
    readonly record struct MoveCanvasRequest(Canvas moveTarget, Canvas? baseTarget, Transform? location, bool show,
        int sortingOrderOffset, bool autoEnable, Action? endCallback);

    readonly Queue<MoveCanvasRequest> moveCanvasReq = new();

    /// <summary>
    /// Takes a list's canvas out of the page, to lie beside and above the page's own one from the next frame on, or
    /// puts it back at once.
    /// </summary>
    /// <param name="targetParent">Where it belongs inside the page; the page itself without one.</param>
    /// <param name="autoEnable">Also switches the canvas on and off.</param>
    protected void ShowScrollCanvas(
        Canvas? targetCanvas, Transform? targetParent, bool show, int sortingOrderOffset, bool autoEnable,
        Action? endCallback)
    {
        if (targetCanvas == null) return;
        var home = targetParent != null ? targetParent : Transform;
        if (show != IsAncestor(home, targetCanvas.Transform)) return;
        var baseCanvas = Owner.GetAbove<Canvas>();
        if (!show)
        {
            UICommonUtil.MoveCanvas(targetCanvas, home, baseCanvas, sortingOrderOffset);
            if (autoEnable) targetCanvas.Owner.Active = false;
            endCallback?.Invoke();
            return;
        }
        var location = baseCanvas != null ? baseCanvas.Transform.Parent : null;
        moveCanvasReq.Enqueue(
            new(targetCanvas, baseCanvas, location, show, sortingOrderOffset, autoEnable, endCallback));
        if (autoEnable) targetCanvas.Owner.Active = false;
        msm.GetSM("detouchCanvasRequest").Start(MoveRequestedCanvases);
    }

    void MoveRequestedCanvases(MiniStateMachine sm)
    {
        for (var count = moveCanvasReq.Count; count > 0; count--)
        {
            var request = moveCanvasReq.Dequeue();
            if (request.moveTarget == null) continue;
            UICommonUtil.MoveCanvas(request.moveTarget, request.location, request.baseTarget,
                request.sortingOrderOffset);
            if (request.autoEnable) request.moveTarget.Owner.Active = request.show;
            request.endCallback?.Invoke();
        }
        sm.Stop();
    }
}
