namespace Vantrel.UI;

public enum CanvasSpace
{
    /// <summary>Fills the view of its camera.</summary>
    Screen,
    /// <summary>Stands in the world like any other object; every camera that sees its layer draws it.</summary>
    World,
}
