/*
 * Stores the player's arena standing in DataManager, without requiring a row.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserArenaInfoResponse : RecordResponse<T_USER_ARENA_INFO, UserArenaInfo>
{
    protected override bool NeedsRow => false;

    public override void Receive() => DataManager.Instance.UserArenaInfo = Row;
}
