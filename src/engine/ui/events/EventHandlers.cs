namespace Vantrel.UI;

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

public interface IDeselect
{
    void OnDeselect();
}

/// <summary>Once a frame while the finger moves. The nearest one above the press becomes the drag target.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent e);
}

/// <summary>A finger went down on this object or something below it and may begin to drag.</summary>
public interface IDragReady
{
    void OnDragReady(PointerEvent e);
}

/// <summary>Something dragged was let go over this object.</summary>
public interface IDrop
{
    void OnDrop(PointerEvent e);
}

/// <summary>Follows every begin, also when the drag is broken off.</summary>
public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

/// <summary>An arrow key was pressed while this object was selected.</summary>
public interface IMove
{
    void OnMove(MoveDirection direction);
}

/// <summary>The finger lifted over the object it pressed, without a drag in between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>A pressed finger came over this object or something below it. Never on mere hovering.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

/// <summary>
/// Follows every enter: when the finger leaves or lifts, when the object is switched off or destroyed, and when the
/// event system is switched off. So it also reaches disabled components.
/// </summary>
public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>Goes to what got the down, wherever the finger is.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>This object has the keyboard now.</summary>
public interface ISelect
{
    void OnSelect();
}

public interface IWheel
{
    void OnWheel(PointerEvent e);
}
