using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_DECK() : RecordTable<T_OPE_DECK, DeckInfo>(ConnectkeyConst.T_OPE_DECK,
    Column(P_DECK_TYPE, (ref r) => ref r.DeckType),
    Column(P_DECK_NO, (ref r) => ref r.DeckNo),
    Column(P_NAME, (ref r) => ref r.Name),
    Column(P_UNIT_INFO, (ref r) => ref r.UnitInfo),
    Column(P_ARK_INFO, (ref r) => ref r.ArkInfo),
    Column(P_BEAST_ID, (ref r) => ref r.BeastID))
{
    /// <summary>The flags have room for no more.</summary>
    const int MaxDecks = 30;

    /// <summary>The player's decks whose positions are flagged.</summary>
    public static JsonKeyValue GetJson(int deckEditFlags) =>
        Write(DataManager.Instance.UserUnit.DeckInfoList.Take(MaxDecks)
            .Where((_, i) => (deckEditFlags & (1 << i)) != 0));
}
