using Ovrane.Localization;
using Tessary.Master;
using Vantrel.Assets;

namespace Tessary;

/// <summary>The texts that ship with the program, for the time before master data is there.</summary>
public sealed class UiBuiltInMsgManager
{
    const string SheetPath = "Common/Mst/UI_BUILT_IN_MSG_MST.bin";

    TextAsset? mstAsset;
    Accessor<UiBuiltInMsgMst>? accessor;

    public void Init()
    {
        mstAsset = BuiltIn.Get<TextAsset>(SheetPath);
        if (mstAsset != null) accessor = new Accessor<UiBuiltInMsgMst>(mstAsset.Bytes);
        else Log.Error($"The program has no texts: {SheetPath} is missing.");
    }

    /// <summary>In the player's language; null for a text that does not exist.</summary>
    public string? GetUiMsg(int id)
    {
        if (accessor is null || accessor.FindInt32(id, out var row) < 0) return null;
        return LanguageManager.Instance.CurrentLang == Language.en
            ? row.SECONDARYValue(accessor)
            : row.PRIMARYValue(accessor);
    }

    public string? GetUiMsg(UiBuiltInMsg msg) => GetUiMsg((int)msg);

    public void Destroy()
    {
        accessor = null;
        EngineObject.Destroy(mstAsset);
        mstAsset = null;
    }
}
