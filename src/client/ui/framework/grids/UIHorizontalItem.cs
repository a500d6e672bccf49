namespace Tessary.UI.Base;

/// <summary>A row of copies of one item.</summary>
public class UIHorizontalItem : Component
{
    [Authored(Optional = true)] SceneObject? item;

    readonly List<SceneObject> createList = [];

    /// <summary>In place of those made before.</summary>
    public void CreateItems(int count)
    {
        foreach (var made in createList) Destroy(made);
        createList.Clear();
        for (var i = 0; i < count; i++)
            if (CreateItem() is { } made) createList.Add(made);
    }

    /// <summary>One more, which stays with the caller.</summary>
    public SceneObject? CreateItem()
    {
        if (item == null) return null;
        var copy = item.Copy(Transform);
        copy.Active = true;
        return copy;
    }
}
