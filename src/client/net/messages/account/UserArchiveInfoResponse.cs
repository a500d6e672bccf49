/*
 * Ties received archive rows to the list in DataManager, where entries are matched by archive id.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserArchiveInfoResponse : ListResponse<T_USER_ARCHIVE_INFO, UserArchiveInfo>
{
    protected override List<UserArchiveInfo> Target => DataManager.Instance.UserArchiveInfoList;

    /// <summary>
    /// User id and value play no part in the match.
    /// </summary>
    protected override bool IsSame(in UserArchiveInfo entry, in UserArchiveInfo row) =>
        entry.ArchiveID == row.ArchiveID;
}
