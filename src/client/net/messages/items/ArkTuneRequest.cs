using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Feeds materials to an ark.</summary>
public sealed class ArkTuneRequest(int arkID, int matTypeID, List<ItemParam> items)
    : UserRequest(AT_ARK_TUNE, ATK_ARK_TUNE, URL_ARK_TUNE,
        T_OPE_ARK.GetJsonArkTune(arkID, matTypeID, ItemTexts.Materials(items)));
