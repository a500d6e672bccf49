/*
 * Reads the number of units in a deck from a master define, giving 0 when its text is no number.
 */
using System.Globalization;
using Tessary.Util;

namespace Tessary.UI.Data;

public partial class UIDeckData
{
    /// <summary>Units in a deck.</summary>
    public static int GetMaxUnitNum()
    {
        var text = MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_UNIT_DECK_MAX_UNIT_CNT);
        return int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }
}
