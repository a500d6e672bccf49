using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserActualInfoResponse : RecordResponse<T_USER_ACTUAL_INFO, UserActualInfo>
{
    /// <summary>The deck of the team defence is no matter of this table.</summary>
    public override void Receive()
    {
        var store = DataManager.Instance;
        store.UserActualInfo = Row with { DeckNoTeamDef = store.UserActualInfo.DeckNoTeamDef };
        store.SavedUserActualInfo = Row with { DeckNoTeamDef = store.SavedUserActualInfo.DeckNoTeamDef };
    }
}
