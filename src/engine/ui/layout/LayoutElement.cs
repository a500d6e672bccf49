/*
 * Holds the minimum sizes and the opt-out that a LayoutGroup on the parent reads while collecting
 * and measuring its children.
 */
namespace Vantrel.UI;

/// <summary>Has a say in how the layout group above treats this object.</summary>
public sealed class LayoutElement : Component
{
    float minWidth, minHeight;
    bool isIgnored;

    [Authored("0 for none")]
    public float MinWidth { get => minWidth; set => Change(ref minWidth, value); }

    [Authored("0 for none")]
    public float MinHeight { get => minHeight; set => Change(ref minHeight, value); }

    [Authored("keeps its place, and the group leaves no room for it")]
    public bool IsIgnored { get => isIgnored; set => Change(ref isIgnored, value); }

    void Change<T>(ref T field, T value)
    {
        field = value;
        // Before creation, or without a parent, the value is only stored.
        if (IsCreated) Transform.Parent?.TellChildrenChanged();
    }
}
