/*
 * EventSystem casts arrow key offsets to this, so order matters.
 */
namespace Vantrel.UI;

public enum MoveDirection { Left, Up, Right, Down, None }
