namespace Ovrane.Localization;

/// <summary>Names for the objects of a template that differ between languages.</summary>
public class LocalizeResolvers : Component
{
    [AuthoredRecord]
    public struct Entry
    {
        public string name;

        /// <summary>A scene object or one of its components.</summary>
        public EngineObject? item;
    }

    [Authored("what screens look up by name")]
    Entry[] entries2D = [];

    public int Entries2DCount => entries2D.Length;

    public IEnumerable<Entry> GetEnumeratorEntries2D() => entries2D;

    public SceneObject? GetSceneObject(string name)
    {
        foreach (var entry in entries2D)
            if (entry.name == name) return entry.item as SceneObject;
        return null;
    }

    /// <summary>Copies the named object below the parent; null when it is missing or lacks the component.</summary>
    public T? GetGraphicComponent<T>(string name, Transform parent) where T : class
    {
        foreach (var entry in entries2D)
        {
            if (entry.name != name || entry.item == null) continue;
            var template = entry.item is Component component ? component.Owner : entry.item as SceneObject;
            return template == null ? null : Util.Instantiate(template, parent).Get<T>();
        }
        return null;
    }
}
