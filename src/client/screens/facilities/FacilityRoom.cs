using Tessary.Master;

namespace Tessary.UI.Facilities;

/// <summary>
/// One kind of facility: it knows what is collected there, and puts what the player has brought on show.
/// </summary>
public abstract class FacilityRoom : Component
{
    public abstract FacilityType Kind { get; }

    protected AreaFacilityMst Facility { get; private set; }

    /// <summary>Whose figure plays that part.</summary>
    public static int CharacterOf(int advCharacterId) =>
        MasterUtil.GetAdvCharacterMst(advCharacterId).CHARACTER_ID;

    public virtual void Open(AreaFacilityMst facility) => Facility = facility;

    /// <summary>Brings the room up to date, and lists its entries.</summary>
    public abstract List<FacilityEntry> Survey();

    protected static bool IsOn(string? switches, bool ifNone = false) =>
        DataManager.Instance.IsSwitch(switches, ifNone);
}

/// <summary>Something to collect, and how far the player is with it.</summary>
public sealed record FacilityEntry(string? Name, string? Note, int Count, int Goal)
{
    public (IconCollectionType Kind, int Number) Icon { get; init; }
    /// <summary>An item; null for none, as the next one.</summary>
    public string? Reward { get; init; }
    public Func<BaseRequest>? Claim { get; init; }
    public bool IsReceived { get; init; }

    public bool IsReached => Count >= Goal;
    public bool CanReceive => IsReached && !IsReceived && Claim is not null;
}

static class FacilityMsg
{
    public const int Thanks = 39120001, Wanted = 39120003, Boxes = 39120004, Joined = 39120005, NotJoined = 39120006;
    public const int AtHome = 39120007, Unknown = 39120008;
}
