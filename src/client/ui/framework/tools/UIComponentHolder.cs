namespace Tessary.UI.Common;

/// <summary>Parts of a template that code reaches by their place in a list.</summary>
public class UIComponentHolder : Component
{
    [Authored] public Component[] components = [];

    /// <summary>None beyond the list, or where the part has no such component.</summary>
    public T? GetHolderComponent<T>(int index) where T : class =>
        index < components.Length && components[index] is { Exists: true } part ? part.Get<T>() : null;
}
