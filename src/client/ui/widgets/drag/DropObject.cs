/*
 * Keeps the sprite, material and DragParameter that a slot holds, and shows them in iconImage.
 * OnPointerEnter previews a dragged icon without storing it, and OnPointerExit brings the stored
 * look back. Only CopyDragObject, which OnDrop calls, and ClearDragObject change what is stored.
 */
namespace Tessary.UI;

/// <summary>A slot that takes the icon of a <see cref="DragObject"/>.</summary>
public sealed class DropObject : Component, IDrop, IPointerEnter, IPointerExit
{
    [Authored] Image iconImage;

    Sprite? nowSprite;
    Material? nowMaterial;

    public DragParameter DropParam { get; private set; }

    /// <summary>
    /// Needs both an Image and a DragObject on go; if either is missing, the slot stays as it was.
    /// </summary>
    public void CopyDragObject(SceneObject go)
    {
        if (go.Get<Image>() is not { } icon || go.Get<DragObject>() is not { } source) return;
        nowSprite = icon.Sprite;
        nowMaterial = icon.Material;
        DropParam = source.DragParam;
        ShowOwn();
    }

    public void ClearDragObject()
    {
        nowSprite = null;
        nowMaterial = null;
        DropParam = new DragParameter(DragParameter.None);
        ShowOwn();
    }

    public void OnPointerEnter(PointerEvent e)
    {
        if (IconOf(e) is { } icon) Show(icon.Sprite, icon.Material, DragObject.Dimmed);
    }

    public void OnPointerExit(PointerEvent e)
    {
        // Other drags changed nothing on entering, so there is nothing to undo.
        if (IconOf(e) != null) ShowOwn();
    }

    public void OnDrop(PointerEvent e)
    {
        if (e.Dragged != null) CopyDragObject(e.Dragged);
    }

    /// <summary>Lists can be dragged over a slot, too.</summary>
    static Image? IconOf(PointerEvent e) =>
        e.Dragged != null && e.Dragged.HasComponent<DragObject>() ? e.Dragged.Get<Image>() : null;

    /// <summary>
    /// A slot without a sprite is made transparent instead of white.
    /// </summary>
    void ShowOwn() => Show(nowSprite, nowMaterial, nowSprite != null ? Color.White : Color.Clear);

    void Show(Sprite? sprite, Material? material, Color color)
    {
        iconImage.Sprite = sprite;
        iconImage.Material = material;
        iconImage.Color = color;
    }
}
