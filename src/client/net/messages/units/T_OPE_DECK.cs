/*
 * Defines the deck table that DeckEditRequest writes, with the same columns and DeckInfo fields as
 * T_USER_DECK_INFO has for received decks.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("0rhUqdRh")]
public sealed class T_OPE_DECK() : RecordTable<T_OPE_DECK, DeckInfo>(
    Column(P_DECK_TYPE, (ref r) => ref r.DeckType),
    Column(P_DECK_NO, (ref r) => ref r.DeckNo),
    Column(P_NAME, (ref r) => ref r.Name),
    Column(P_UNIT_INFO, (ref r) => ref r.UnitInfo),
    Column(P_ARK_INFO, (ref r) => ref r.ArkInfo),
    Column(P_BEAST_ID, (ref r) => ref r.BeastID));
