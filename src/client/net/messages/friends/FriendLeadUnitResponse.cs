namespace Tessary.Connect;

/// <summary>Other players by friend id. When one comes twice, the first row counts.</summary>
public abstract class FriendLeadUnitResponse : RowsResponse<T_FRIEND_LEAD_UNIT_INFO, FreindLeadUnitInfo>
{
    protected abstract Dictionary<int, FreindLeadUnitInfo> Target { get; }

    public override void Receive()
    {
        if (IsReceiveDefault()) Target.Clear();
        foreach (ref readonly var row in Rows.AsSpan())
        {
            if (IsReceiveDelete()) Target.Remove(row.FriendID);
            else Target.TryAdd(row.FriendID, row);
        }
    }
}
