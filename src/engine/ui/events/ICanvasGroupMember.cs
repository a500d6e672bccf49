namespace Vantrel.UI;

/// <summary>
/// Hears when a <see cref="CanvasGroup"/> on its object or above changes. Moving below another group is told by the
/// parent change.
/// </summary>
public interface ICanvasGroupMember
{
    void OnCanvasGroupChanged();
}
