using Ovrane.Localization;

namespace Tessary.Util;

/// <summary>The interface texts in the player's language.</summary>
public static partial class UiMsgUtil
{
    public static string GetUiMsg(UiMsg msg) => GetUiMsg((int)msg);

    /// <summary>Empty for a text that does not exist.</summary>
    public static string GetUiMsg(int id)
    {
        var row = MasterUtil.GetUiMsgMst(id);
        var isEnglish = LanguageManager.Instance.CurrentLang == Language.en;
        var text = isEnglish ? row.SECONDARYValue() : row.PRIMARYValue();
        if (row.UI_MSG_ID != id) Log.Once($"There is no interface text {id}.");
        return text ?? "";
    }
}
