using System.Globalization;
using Tessary.Constants;
using Tessary.Data;

namespace Tessary.Util;

public static partial class UnitUtil
{
    /// <summary>The first unit of the first deck stands on the home screen; 0 while there is none.</summary>
    public static int GetHomeUnitId()
    {
        if (DataManager.Instance.UserUnit.DeckInfoList is not [var deck, ..])
            return 0;
        var slot = deck.UnitInfo.Split(UtilityConst.Hyphen)[0].Split(UtilityConst.Colon);
        return slot.Length > 1 && int.TryParse(slot[1], CultureInfo.InvariantCulture, out var unitId) ? unitId : 0;
    }
}
