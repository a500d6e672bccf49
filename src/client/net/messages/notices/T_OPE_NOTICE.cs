/*
 * Serves both directions: received rows go to DataManager's OpeNoticeList, and the read request
 * sends a row of the same table.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("I4ZTYE6u")]
public sealed class T_OPE_NOTICE() : RecordTable<T_OPE_NOTICE, OpeNotice>(
    Column(P_NOTICE_ID_LIST, (ref r) => ref r.NoticeIdList),
    Column(P_NOTICE_CATEGORY, (ref r) => ref r.NoticeCategory))
{
    /// <summary>
    /// Ids 3 and 7 become one text, joined by Connma; an empty array gives an empty text. The
    /// category is passed as null.
    /// </summary>
    public static JsonKeyValue GetJsonNoticeIds(int[] ids) => Row(string.Join(UtilityConst.Connma, ids), null);
}

public sealed class OpeNoticeResponse : ListResponse<T_OPE_NOTICE, OpeNotice>
{
    protected override List<OpeNotice> Target => DataManager.Instance.OpeNoticeList;
}

[ServerAction("NOTICE_READ_UPDATE", "dDWA4TU8", "UphnVgbpTk4TDzDR", "Zxe7qkdxoiTAwlsZ", Error = "0907")]
public sealed class NoticeReadUpdateRequest(int[] ids) : UserRequest(T_OPE_NOTICE.GetJsonNoticeIds(ids))
{
    public NoticeReadUpdateRequest(int id) : this([id]) { }
}
