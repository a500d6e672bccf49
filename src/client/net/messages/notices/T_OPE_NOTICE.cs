using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_NOTICE() : RecordTable<T_OPE_NOTICE, OpeNotice>(ConnectkeyConst.T_OPE_NOTICE,
    Column(P_NOTICE_ID_LIST, (ref r) => ref r.NoticeIdList),
    Column(P_NOTICE_CATEGORY, (ref r) => ref r.NoticeCategory))
{
    public static JsonKeyValue GetJsonNoticeIds(int[] ids) => Row(string.Join(UtilityConst.Connma, ids), null);
}

public sealed class OpeNoticeResponse : ListResponse<T_OPE_NOTICE, OpeNotice>
{
    protected override List<OpeNotice> Target => DataManager.Instance.OpeNoticeList;
}

public sealed class NoticeReadUpdateRequest(int[] ids)
    : UserRequest(AT_NOTICE_READ_UPDATE, ATK_NOTICE_READ_UPDATE, URL_NOTICE_READ_UPDATE,
        T_OPE_NOTICE.GetJsonNoticeIds(ids))
{
    public NoticeReadUpdateRequest(int id) : this([id]) { }
}
