namespace Vantrel.UI;

/// <summary>Arranges its own object or its children by their preferred sizes.</summary>
public interface ILayoutHost
{
    /// <summary>A preferred size on this object or directly below may have changed.</summary>
    void ContentChanged();
}
