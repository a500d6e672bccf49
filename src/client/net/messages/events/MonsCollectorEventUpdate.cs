using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class MonsCollectorEventUpdate(string monsCollectorEventID)
    : UserRequest(AT_MONS_COLLECTOR_EVENT_UPDATE, ATK_MONS_COLLECTOR_EVENT_UPDATE, URL_MONS_COLLECTOR_EVENT_UPDATE,
        T_OPE_MONS_COLLECTOR.GetEventJson(monsCollectorEventID))
{
    public MonsCollectorEventUpdate(int monsCollectorEventID)
        : this(monsCollectorEventID.ToString(CultureInfo.InvariantCulture)) { }
}
