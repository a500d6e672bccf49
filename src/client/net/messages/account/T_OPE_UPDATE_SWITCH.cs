/*
 * Packs the reached switches into a single cell, which UpdateSwitchInfoRequest sends as its body.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("hq1HssF1")]
public sealed class T_OPE_UPDATE_SWITCH()
    : WireTable<T_OPE_UPDATE_SWITCH>(P_OPEN_SWITCH_INFO)
{
    /// <summary>
    /// An empty sequence still makes a row, with an empty cell; a null one throws in string.Join.
    /// </summary>
    public static JsonKeyValue GetJson(IEnumerable<string> switches) => Row(string.Join(UtilityConst.Connma, switches));
}

/// <summary>Tells the server which switches the player has reached.</summary>
[ServerAction("UPDATE_SWITCH_INFO", "0Qyqm9SN", "heuFcj2F1dN1COOA", "Mt7dnHTaePesz5cY", Error = "1201")]
public sealed class UpdateSwitchInfoRequest(IEnumerable<string> switches)
    : UserRequest(T_OPE_UPDATE_SWITCH.GetJson(switches));
