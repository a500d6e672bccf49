namespace Vantrel.UI;

/// <summary>Knows how large it would like to be, at once and on inactive objects too.</summary>
public interface IPreferredSize
{
    float PreferredWidth { get; }

    /// <summary>At the rectangle's present width.</summary>
    float PreferredHeight { get; }
}
