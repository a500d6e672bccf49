namespace Tessary.Connect;

/// <summary>Feeds materials to an ark.</summary>
[ServerAction("ARK_TUNE", "0MQBg5AZ", "zKbrq5r43dEqGaGb", "rcJN0h4097sxOFSz", Error = "1102")]
public sealed class ArkTuneRequest(int arkID, int matTypeID, List<ItemParam> items)
    : UserRequest(T_OPE_ARK.GetJsonArkTune(arkID, matTypeID, ItemTexts.Materials(items)));
