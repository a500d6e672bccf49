/*
 * Maps the player's chosen decks, background and leaders, both for sending through GetJson and for
 * storing what the server answers.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("D7ppnLau")]
public sealed class T_USER_ACTUAL_INFO()
    : RecordTable<T_USER_ACTUAL_INFO, UserActualInfo>(
    Column(P_USER_ID),
    Column(P_DECK_NO, (ref r) => ref r.DeckNo),
    Column(P_DECK_NO_ARENA_DEF, (ref r) => ref r.DeckNoArenaDef),
    Column(P_BATTLE_BG_ID, (ref r) => ref r.BattleBgID),
    Column(P_LEAD_UNIT_ID, (ref r) => ref r.LeadUnitID),
    Column(P_LEAD_ARK_ID, (ref r) => ref r.LeadArkID))
{
    /// <summary>
    /// The record has no field mapped to P_USER_ID, so the first cell comes from DataManager; the
    /// others follow the column order.
    /// </summary>
    public static JsonKeyValue GetJson(UserActualInfo info) => Row(
        DataManager.Instance.UserInfo.UserID, info.DeckNo, info.DeckNoArenaDef, info.BattleBgID, info.LeadUnitID,
        info.LeadArkID);
}

public sealed class UserActualInfoResponse : RecordResponse<T_USER_ACTUAL_INFO, UserActualInfo>
{
    /// <summary>The deck of the team defence is no matter of this table.</summary>
    public override void Receive()
    {
        var store = DataManager.Instance;
        // No column fills DeckNoTeamDef, so the stored value is carried over; without this the row
        // would overwrite it.
        store.Choice.Receive(() =>
            store.UserActualInfo = Row with { DeckNoTeamDef = store.UserActualInfo.DeckNoTeamDef });
    }
}
