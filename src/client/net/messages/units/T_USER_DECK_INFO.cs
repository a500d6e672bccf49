/*
 * Reads the user's decks and replaces the held ones with them, then reports the home unit.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("mmBz2Edz")]
public sealed class T_USER_DECK_INFO() : RecordTable<T_USER_DECK_INFO, DeckInfo>(
    Column(P_DECK_TYPE, (ref r) => ref r.DeckType),
    Column(P_DECK_NO, (ref r) => ref r.DeckNo),
    Column(P_NAME, (ref r) => ref r.Name),
    Column(P_UNIT_INFO, (ref r) => ref r.UnitInfo),
    Column(P_ARK_INFO, (ref r) => ref r.ArkInfo),
    Column(P_BEAST_ID, (ref r) => ref r.BeastID));

public sealed class UserDeckInfoResponse : RowsResponse<T_USER_DECK_INFO, DeckInfo>
{
    public override void Receive()
    {
        var units = DataManager.Instance.UserUnit;
        DataManager.Instance.Decks.Receive(() =>
        {
            // Clearing first makes this a full replacement, so a deck missing from the rows is
            // dropped.
            units.DeckInfoList.Clear();
            units.DeckInfoList.AddRange(Rows);
        });
        // The id Analytics holds goes in as the old value and the one looked up now, after the
        // decks step, as the new.
        ReportChange(AdSdk.UserProfileList.UserHomeCharaName, Analytics.HomeUnitId, UnitUtil.GetHomeUnitId());
    }
}
