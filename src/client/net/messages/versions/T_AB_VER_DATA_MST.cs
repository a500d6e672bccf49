using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("32AlLrRq")]
public sealed class T_AB_VER_DATA_MST()
    : RecordTable<T_AB_VER_DATA_MST, ABVersionDataMst>(
    Column(P_GROUP_ID, (ref r) => ref r.GroupID),
    Column(P_VERSION, (ref r) => ref r.Version),
    Column(P_AB_NAME, (ref r) => ref r.Name),
    Column(P_HASH, (ref r) => ref r.Hash),
    Column(P_SIZE, (ref r) => ref r.Size),
    Column(P_LOCAL_ID, (ref r) => ref r.LocalID),
    Column(P_LOCAL_VER, (ref r) => ref r.LocalVer),
    Column(P_CIPHER_MODE, (ref r) => ref r.CipherMode),
    Column(P_CIPHER_SALT, (ref r) => ref r.CipherSalt),
    Column(P_CIPHER_IV, (ref r) => ref r.CipherIV),
    Column(P_COMPRESSION, (ref r) => ref r.Compression));

public sealed class ABVersionDataMstResponse : RowsResponse<T_AB_VER_DATA_MST, ABVersionDataMst>
{
    /// <summary>
    /// A later row about the same archive takes the place of the earlier one. The hash alone doesn't tell archives
    /// apart: two with the same content share it.
    /// </summary>
    public override void Receive()
    {
        var archives = new OrderedDictionary<(int, string, string), ABVersionDataMst>();
        foreach (var row in Rows)
            archives[(row.GroupID, row.Name, row.Hash)] = row;
        DataManager.Instance.ABVersionDataMst = [.. archives.Values];
    }
}
