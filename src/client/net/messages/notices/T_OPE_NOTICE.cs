using Tessary.Constants;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_NOTICE() : RecordTable<T_OPE_NOTICE, OpeNotice>(ConnectkeyConst.T_OPE_NOTICE,
    Column(P_NOTICE_ID_LIST, (ref r) => ref r.NoticeIdList),
    Column(P_NOTICE_CATEGORY, (ref r) => ref r.NoticeCategory))
{
    public static JsonKeyValue GetJsonNoticeIds(int[] ids) => Row(string.Join(UtilityConst.Connma, ids), null);
}
