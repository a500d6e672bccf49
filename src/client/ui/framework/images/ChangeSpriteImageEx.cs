namespace Tessary.UI;

/// <summary>
/// Hands drags on to something else, such as the list that it lies in; nothing near it is pressed meanwhile.
/// </summary>
public class ChangeSpriteImageEx : ChangeSpriteImage, IBeginDrag, IDrag, IEndDrag
{
    [Authored("gets the drags", Optional = true)] public Component? DragTarget;

    CanvasGroup? group;

    public void OnBeginDrag(PointerEvent e)
    {
        if (DragTarget == null) return;
        if (Owner.GetAbove<CanvasGroup>() is { Interactable: true } near)
        {
            group = near;
            near.Interactable = false;
        }
        Messages.Send(DragTarget.Owner, nameof(OnBeginDrag), e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (DragTarget != null) Messages.Send(DragTarget.Owner, nameof(OnDrag), e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        FreeGroup();
        if (DragTarget != null) Messages.Send(DragTarget.Owner, nameof(OnEndDrag), e);
    }

    /// <summary>Switched off under the finger, it gets no end of the drag.</summary>
    protected override void OnDisabled() => FreeGroup();

    void FreeGroup()
    {
        group.IfExists?.Interactable = true;
        group = null;
    }
}
