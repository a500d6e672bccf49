/*
 * Requests a music event update; CreateOperation adds the event id as the body entry.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class MusicEventUpdateRequest(int eventID)
    : UserRequest(AT_MUSIC_EVENT_UPDATE, ATK_MUSIC_EVENT_UPDATE, URL_MUSIC_EVENT_UPDATE)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_MUSIC_EVENT.ClassName(), T_OPE_MUSIC_EVENT.GetJson(eventID));
}
