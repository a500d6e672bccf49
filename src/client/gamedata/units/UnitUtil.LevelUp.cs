namespace Tessary.Util;

public static partial class UnitUtil
{
    /// <summary>Tells what a level-up opens; null for nothing.</summary>
    public static List<string>? GetUnlockMessageByLevelUp(int unitDressId, int beforeLv, int afterLv)
    {
        var messages = new List<string>();
        var dress = MasterUtil.GetUnitDressMst(unitDressId);
        var texts = MasterUtil.GetUnitDressMstAccessor();
        var name = dress.NAME_SHORTValue(texts);

        var accessoryLevels = new PackedText(dress.ACCE_OPEN_INFOValue(texts));
        for (var slot = 1; slot <= 2; slot++)
            Tell(accessoryLevels.Number(slot - 1), UiMsg.MSG_UI_UNIT_30900900, slot);
        var explanations = MasterUtil.GetUnitDressExplainMstAccessor();
        foreach (var row in MasterUtil.GetUnitDressExplainMstList(unitDressId))
            Tell(row.EXPLAIN_OPEN_PARAM, UiMsg.MSG_UI_UNIT_30900901, row.CAPTIONValue(explanations));
        var voices = MasterUtil.GetUnitDressVoiceMstAccessor();
        foreach (var row in MasterUtil.GetUnitDressVoiceMstList(unitDressId))
            Tell(row.LV, UiMsg.MSG_UI_UNIT_30900902, row.NAMEValue(voices));
        return messages.Count > 0 ? messages : null;

        void Tell(int level, UiMsg message, object? what)
        {
            if (beforeLv < level && level <= afterLv)
                messages.Add(string.Format(UiMsgUtil.GetUiMsg(message), name, what));
        }
    }
}
