/*
 * Drags a copy of this object's icon: OnBeginDrag builds it and dims the original, OnDrag moves
 * it, and OnEndDrag or OnDisabled removes it and turns the original white. draggingObject is null
 * while no drag runs, so Drop may be called at any time. DragParam isn't used here; a DropObject
 * reads it from the component.
 */
namespace Tessary.UI;

/// <summary>An icon to drag onto a <see cref="DropObject"/>. A copy follows the finger.</summary>
public sealed class DragObject : Component, IBeginDrag, IDrag, IEndDrag
{
    public static readonly Color Dimmed = new(0.6f, 0.6f, 0.6f, 0.6f);

    SceneObject? canvasTrans;
    SceneObject? draggingObject;

    [Authored] public DragParameter DragParam { get; set; }

    public void OnBeginDrag(PointerEvent e)
    {
        if (Get<Image>() is not { } icon) return;
        // Clears a copy whose drag never got its end event. This also turns the icon white, so the
        // color copied below isn't Dimmed.
        Drop();
        draggingObject = new SceneObject("Dragging Object", canvasTrans, rect: true) { Layer = Owner.Layer };
        draggingObject.Rect.SizeDelta = Owner.Rect.Size;
        // The slots have to feel the finger through it.
        draggingObject.Add<CanvasGroup>().BlocksRaycasts = false;
        var copy = draggingObject.Add<Image>();
        copy.Sprite = icon.Sprite;
        copy.Type = icon.Type;
        copy.Color = icon.Color;
        copy.Material = icon.Material;
        // Only after the color has been copied, or the copy would be dimmed, too.
        icon.Color = Dimmed;
        Follow(e);
    }

    public void OnDrag(PointerEvent e) => Follow(e);

    public void OnEndDrag(PointerEvent e) => Drop();

    void Follow(PointerEvent e) =>
        draggingObject.IfExists?.Transform.LocalPosition = new Vector3(GameConst.ScreenToWorldPosition(e.Position), 0);

    void Drop()
    {
        // Without a drag the icon keeps its color, whatever that is.
        if (draggingObject == null) return;
        if (Get<Image>() is { } icon) icon.Color = Color.White;
        Destroy(draggingObject);
        draggingObject = null;
    }

    /// <summary>
    /// Three levels above Owner: its parent, then panel, then panel's parent. Null if the parent or
    /// panel is missing.
    /// </summary>
    protected override void OnCreated() => canvasTrans = Owner.Parent is { Parent: { } panel } ? panel.Parent : null;

    protected override void OnDisabled() => Drop();
}
