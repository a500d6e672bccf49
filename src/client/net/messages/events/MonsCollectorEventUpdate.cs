using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class MonsCollectorEventUpdate(string monsCollectorEventID)
    : UserRequest(AT_MONS_COLLECTOR_EVENT_UPDATE, ATK_MONS_COLLECTOR_EVENT_UPDATE, URL_MONS_COLLECTOR_EVENT_UPDATE)
{
    public MonsCollectorEventUpdate(int monsCollectorEventID)
        : this(monsCollectorEventID.ToString(CultureInfo.InvariantCulture)) { }

    protected override void CreateOperation() =>
        AddBody(T_OPE_MONS_COLLECTOR.ClassName(), T_OPE_MONS_COLLECTOR.GetEventJson(monsCollectorEventID));
}
