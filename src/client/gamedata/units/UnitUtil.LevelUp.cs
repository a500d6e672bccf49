/*
 * Collects messages for what an outfit gains between two levels, in the order accessory places,
 * explanations, voices, by handing each opening level to Tell, which keeps those that were
 * crossed.
 */
namespace Tessary.Util;

public static partial class UnitUtil
{
    /// <summary>Tells what a level-up opens; null for nothing.</summary>
    public static List<string>? GetUnlockMessageByLevelUp(int unitDressId, int beforeLv, int afterLv)
    {
        var messages = new List<string>();
        var dress = MasterUtil.GetUnitDressMst(unitDressId);
        var name = dress.NAME_SHORTValue();

        var accessoryLevels = new PackedText(dress.ACCE_OPEN_INFOValue());
        for (var slot = 1; slot <= 2; slot++)
            Tell(accessoryLevels.Number(slot - 1), UiMsg.MSG_UI_UNIT_30900900, slot);
        foreach (var row in MasterUtil.GetUnitDressExplainMstList(unitDressId))
            Tell(row.EXPLAIN_OPEN_PARAM, UiMsg.MSG_UI_UNIT_30900901, row.CAPTIONValue());
        foreach (var row in MasterUtil.GetUnitDressVoiceMstList(unitDressId))
            Tell(row.LV, UiMsg.MSG_UI_UNIT_30900902, row.NAMEValue());
        return messages.Count > 0 ? messages : null;

        void Tell(int level, UiMsg message, object? what)
        {
            // The old level is excluded and the new one included, so going from 9 to 10 tells of
            // level 10 but not again of 9.
            if (beforeLv < level && level <= afterLv) messages.Add(Wording.Of(message, name, what));
        }
    }
}
