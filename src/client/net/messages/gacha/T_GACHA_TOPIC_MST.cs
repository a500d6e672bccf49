/*
 * Declares the codes of the gacha topic table, without a row type.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("xz3jYPII")]
public sealed class T_GACHA_TOPIC_MST()
    : WireTable<T_GACHA_TOPIC_MST>(P_GACHA_ID, P_DISPORDER, P_GACHA_INFO, P_MESSAGE_ID, P_EXPLAIN);
