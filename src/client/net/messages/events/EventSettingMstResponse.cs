/*
 * Makes DataManager's event setting list the destination for the response's rows.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class EventSettingMstResponse : ListResponse<T_EVENT_SETTING_MST, EventSettingMst>
{
    protected override List<EventSettingMst> Target => DataManager.Instance.EventSettingMstList;
}
