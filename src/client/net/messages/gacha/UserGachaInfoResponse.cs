using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserGachaInfoResponse : ListResponse<T_USER_GACHA_INFO, UserGachaInfo>
{
    protected override List<UserGachaInfo> Target => DataManager.Instance.UserGachaInfoList;

    protected override bool IsSame(in UserGachaInfo entry, in UserGachaInfo row) =>
        entry.GachaDetailId == row.GachaDetailId;

    /// <summary>Even a full table may repeat a draw: its last row counts.</summary>
    public override void Receive()
    {
        if (IsReceiveDefault()) Target.Clear();
        MergeRows();
    }
}
