/*
 * Keeps which of the background patterns is chosen; it is None until ChangeBg stores another one.
 */
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>The pattern behind the menu screens.</summary>
public class TiledBg : RawImage
{
    public enum BgTypes
    {
        None = -1,
        Default = 0,
        Detail = 1,
        Other = 2,
        Gacha = 3,
    }

    BgTypes bgType = BgTypes.None;

    public void ChangeBg(BgTypes bgType, bool immediate) => this.bgType = bgType;
}
