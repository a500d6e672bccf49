namespace Tessary.Battle.Unit;

/// <summary>
/// Whether a unit is there. Scripts and timelines take it off the field and call it back. A timeline may also hide it
/// or make it untouchable: that is over when it says so, or when the timeline is cut off.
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

    public bool IsOnField => !IsAway && !IsLeaving;
    public bool IsTouchable => untouchableBy == 0;

    /// <summary>A timeline shows or hides it, not only for as long as it runs.</summary>
    public void ShowBy(int puid, bool show)
    {
        if (show) hiddenBy = 0;
        else if (unit.showFlag.HasFlag(BattleUnit.ShowFlag.Default)) hiddenBy = puid;
    }

    public void TouchBy(int puid, bool available) => untouchableBy = available ? 0 : puid;

    public void OnStopTimeline(int puid, bool isCutOff)
    {
        if (untouchableBy == puid) untouchableBy = isCutOff ? 0 : Nobody;
        if (hiddenBy != puid) return;
        hiddenBy = 0;
        if (isCutOff && !IsAway && !unit.IsDead) unit.ComeIntoView();
    }

    /// <summary>Whoever was carried off is back for the next wave.</summary>
    public void OnEndPhase()
    {
        hiddenBy = untouchableBy = 0;
        if (IsExiled) IsExiled = IsAway = false;
    }
}
