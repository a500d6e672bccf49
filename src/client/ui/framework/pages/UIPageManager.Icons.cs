using System.Numerics;
using Tessary.Constants.Game;
using Vantrel.Rendering;

namespace Tessary.UI;

public sealed partial class UIPageManager
{
    /// <param name="sprite">Null, as the material, when there is no such icon.</param>
    public delegate void LoadIconCallback(int serialNo, Sprite? sprite, Material? material, Vector2 pivot);

    /// <summary>Loads the icon of an item, whatever its kind.</summary>
    public Action<CmnItemType, int, LoadIconCallback>? IconSource { get; set; }

    public void LoadIcon(CmnItemType itemType, int targetID, LoadIconCallback callback)
    {
        if (IconSource is { } source) source(itemType, targetID, callback);
        else callback(targetID, null, null, Vector2.Zero);
    }
}
