using Tessary.Data;
using Tessary.Util;

namespace Tessary.Connect;

/// <summary>Sets the decks, and the copy against which later edits are told.</summary>
public sealed class UserDeckInfoResponse : RowsResponse<T_USER_DECK_INFO, DeckInfo>
{
    public override void Receive()
    {
        var units = DataManager.Instance.UserUnit;
        units.DeckInfoList.Clear();
        units.DeckInfoList.AddRange(Rows);
        units.SavedDeckInfoList.Clear();
        units.SavedDeckInfoList.AddRange(Rows);
        ReportChange(AdSdk.UserProfileList.UserHomeCharaName, Analytics.HomeUnitId, UnitUtil.GetHomeUnitId());
    }
}
