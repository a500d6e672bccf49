namespace Tessary.AreaMap;

/// <summary>Something on the map's flat canvas that can be tapped: a dungeon, a facility, a spot's balloon.</summary>
public abstract class MapButton : Component
{
    const int DefaultIcon = 0;

    [Authored] UIProxyButton iconBt;

    /// <param name="dragTarget">Gets the drags that begin on it.</param>
    public void SetButtonCallback(Action callback, Component dragTarget)
    {
        iconBt.SetClickCallback(callback);
        iconBt.dragOwner = dragTarget;
    }

    public void EnableButton(bool enable) => iconBt.Enabled = enable;

    /// <summary>A place without a picture of its own gets the collection's first.</summary>
    public static void SetMapIcon(Image image, IconCollectionType collection, int iconId)
    {
        var show = image.Expect();
        UIPageManager.Instance.LoadIcon(collection, iconId, 0, (id, sprite, material, pivot) =>
        {
            if (sprite == null && iconId != DefaultIcon && image != null) SetMapIcon(image, collection, DefaultIcon);
            else show(id, sprite, material, pivot);
        });
    }
}
