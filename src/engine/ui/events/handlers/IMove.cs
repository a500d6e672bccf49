namespace Vantrel.UI;

/// <summary>An arrow key was pressed while this object was selected.</summary>
public interface IMove
{
    void OnMove(MoveDirection direction);
}
