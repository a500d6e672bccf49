using Tessary.Data;

namespace Tessary.Connect;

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
