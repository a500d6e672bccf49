/*
 * Requests an update of one collector event, whose id travels as a string.
 */
namespace Tessary.Connect;

[ServerAction("MONS_COLLECTOR_EVENT_UPDATE", "B48UFu95", "muhkeIK5ywQKgc3M", "WnogR4JoeLhlzIbF", Error = "1303")]
public sealed class MonsCollectorEventUpdate(string monsCollectorEventID)
    : UserRequest(T_OPE_MONS_COLLECTOR.GetEventJson(monsCollectorEventID))
{
    /// <summary>
    /// The invariant culture keeps the id's text independent of the device's locale.
    /// </summary>
    public MonsCollectorEventUpdate(int monsCollectorEventID)
        : this(monsCollectorEventID.ToString(CultureInfo.InvariantCulture)) { }
}
