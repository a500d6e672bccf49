/*
 * Maps the archive values of a user and brings received rows into the list in DataManager. The
 * table has two wire names, one of them with the suffix _UPDATE.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("zkkJAEJ0"), Wire("D2gYhapD", "_UPDATE")]
public sealed class T_USER_ARCHIVE_INFO()
    : RecordTable<T_USER_ARCHIVE_INFO, UserArchiveInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserID),
    Column(P_ARCHIVE_ID, (ref r) => ref r.ArchiveID),
    Column(P_ARCHIVE_VALUE, (ref r) => ref r.ArchiveValue));

public sealed class UserArchiveInfoResponse : ListResponse<T_USER_ARCHIVE_INFO, UserArchiveInfo>
{
    protected override List<UserArchiveInfo> Target => DataManager.Instance.UserArchiveInfoList;

    /// <summary>
    /// The archive id alone decides a match; user id and value are not compared.
    /// </summary>
    protected override bool IsSame(in UserArchiveInfo entry, in UserArchiveInfo row) =>
        entry.ArchiveID == row.ArchiveID;
}
