/*
 * Takes the rows of the _REQ code into FriendLeadUnitInfoReqList, after blanking some of their
 * fields while parsing.
 */
namespace Tessary.Connect;

[Wire("P5XavBnw", "_REQ")]
public sealed class FriendLeadUnitInfoReqResponce : FriendLeadUnitResponse
{
    protected override Dictionary<int, FreindLeadUnitInfo> Target => DataManager.Instance.FriendLeadUnitInfoReqList;

    /// <summary>Of players who were only asked, less is kept.</summary>
    public override void ParseResponse(JsonKeyValue table)
    {
        // Must come first: it fills the Rows that the loop edits.
        base.ParseResponse(table);
        // By ref, so the writes change the rows in place.
        foreach (ref var row in Rows.AsSpan())
        {
            row.LimitbreakLV = row.AwakeLV = row.FriendCnt = row.FriendCntAdd = 0;
            row.IsFavorite = false;
            row.ArchiveInfo = "";
        }
    }
}
