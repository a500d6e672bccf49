/*
 * Directs received notice operation rows to DataManager's OpeNoticeList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeNoticeResponse : ListResponse<T_OPE_NOTICE, OpeNotice>
{
    protected override List<OpeNotice> Target => DataManager.Instance.OpeNoticeList;
}
