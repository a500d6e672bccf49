/*
 * Requests a spirit event update; CreateOperation adds the event id as the body entry.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class SpiritEventUpdateRequest(int eventID)
    : UserRequest(AT_SPIRIT_EVENT_UPDATE, ATK_SPIRIT_EVENT_UPDATE, URL_SPIRIT_EVENT_UPDATE)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_SPIRIT_EVENT.ClassName(), T_OPE_SPIRIT_EVENT.GetJson(eventID));
}
