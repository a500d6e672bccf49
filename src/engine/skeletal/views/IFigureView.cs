namespace Vantrel.Skeletal;

/// <summary>A component that shows a figure.</summary>
public interface IFigureView
{
    Figure Figure { get; }

    /// <summary>How many units of the object one of the skeleton's takes.</summary>
    float UnitScale { get; }

    Transform Transform { get; }
}
