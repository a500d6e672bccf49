/*
 * Reads which outfit each unit wears and keeps it in a dictionary by unit id.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("OlS2Q6Wp"), Wire("Zvd4VhHh", "_UPDATE")]
public sealed class T_USER_UNIT_INFO() : RecordTable<T_USER_UNIT_INFO, UnitInfo>(
    Column(P_USER_ID),
    Column(P_UNIT_ID, (ref r) => ref r.UnitID),
    Column(P_UNIT_DRESS_ID, (ref r) => ref r.UnitDressID));

public sealed class UserUnitInfoResponse : MapResponse<T_USER_UNIT_INFO, UnitInfo>
{
    protected override Dictionary<int, UnitInfo> Target => DataManager.Instance.UserUnit.PublicInfo.UnitInfoList;

    protected override int Key(in UnitInfo row) => row.UnitID;

    /// <summary>
    /// The base step is passed to Outfits.Receive, so the dictionary changes under its control and
    /// not directly.
    /// </summary>
    public override void Receive() => DataManager.Instance.Outfits.Receive(base.Receive);
}
