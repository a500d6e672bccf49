/*
 * Directs received notice rows to DataManager's NoticeMstList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class NoticeMstResponse : ListResponse<T_NOTICE_MST, NoticeMst>
{
    protected override List<NoticeMst> Target => DataManager.Instance.NoticeMstList;
}
