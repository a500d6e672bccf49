/*
 * Tells the server which notices were read; the ids are turned into the body when CreateOperation
 * runs.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class NoticeReadUpdateRequest(int[] ids)
    : UserRequest(AT_NOTICE_READ_UPDATE, ATK_NOTICE_READ_UPDATE, URL_NOTICE_READ_UPDATE)
{
    public NoticeReadUpdateRequest(int id) : this([id]) { }

    protected override void CreateOperation() => AddBody(T_OPE_NOTICE.ClassName(), T_OPE_NOTICE.GetJsonNoticeIds(ids));
}
