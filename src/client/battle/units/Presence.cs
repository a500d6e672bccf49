namespace Tessary.Battle.Unit;

/// <summary>
/// Whether a unit is there. Scripts and timelines take it off the field and call it back. A timeline may also hide it
/// or make it untouchable: that is over when it says so, or when the timeline is cut off. Whom one has carried off is
/// back when its owner brings him back, falls or leaves.
/// </summary>
public sealed class Presence(BattleUnit unit)
{
    /// <summary>Stands for a timeline that has come to its own end and left the unit so.</summary>
    const int Nobody = -1;

    /// <summary>The plays that do it; 0 for none.</summary>
    int hiddenBy, untouchableBy;

    /// <summary>It waits unseen until it is called, and nothing happens to it meanwhile.</summary>
    public bool IsAway { get; set; }

    /// <summary>It was told to leave and hasn't yet, whatever state came between.</summary>
    public bool IsLeaving { get; set; }

    /// <summary>Another unit's timeline has carried it off.</summary>
    public bool IsExiled { get; set; }

    /// <summary>The ids of those whom its own timelines have carried off.</summary>
    public List<int> Captives { get; } = [];

    public bool IsOnField => !IsAway && !IsLeaving;
    public bool IsTouchable => untouchableBy == 0;

    /// <summary>A timeline shows or hides it, not only for as long as it runs.</summary>
    public void ShowBy(int puid, bool show)
    {
        if (show) hiddenBy = 0;
        else if (unit.Visibility.IsForGood) hiddenBy = puid;
    }

    public void TouchBy(int puid, bool available) => untouchableBy = available ? 0 : puid;

    public void OnStopTimeline(int puid, bool isCutOff)
    {
        if (untouchableBy == puid) untouchableBy = isCutOff ? 0 : Nobody;
        if (hiddenBy != puid) return;
        hiddenBy = 0;
        if (isCutOff && !IsAway && !unit.IsDead) unit.Visibility.ComeIntoView();
    }

    public void Leave()
    {
        IsAway = false;
        IsLeaving = true;
    }

    public void Return() => IsAway = IsLeaving = IsExiled = false;

    /// <summary>Carried off, or brought back.</summary>
    public void SetExiled(bool isExiled, BattleUnit? captor)
    {
        IsExiled = isExiled;
        if (captor == null) return;
        var captives = captor.Presence.Captives;
        captives.Remove(unit.GetUniqueID());
        if (isExiled) captives.Add(unit.GetUniqueID());
    }

    public void ReturnIfFree()
    {
        if (!IsAway || !IsExiled) return;
        foreach (var captor in unit.manager.AllUnits)
            if (captor.Presence.Captives.Contains(unit.GetUniqueID()) && (captor == unit || captor.Stands)) return;
        ReturnFromExile();
    }

    public void ReturnFromExile() => unit.Entrance.Appear(AppearType.Fade, duration: 30);

    /// <summary>Whoever was carried off is back for the next wave.</summary>
    public void OnEndPhase()
    {
        hiddenBy = untouchableBy = 0;
        Captives.Clear();
        if (IsExiled) IsExiled = IsAway = false;
    }
}
