namespace Tessary.Battle.Unit;

/// <summary>How the further bodies of a unit behave.</summary>
public struct SubUnitBehaviour
{
    public bool independentAI;
    public bool independentState;
    public int dieBehaviour;
    public int aiResourceID;
    public string? aiParam;
    public int unitScale;

    /// <param name="param">Own states, manner of dying and own AI, as in "1:2:1".</param>
    public void ParseParam(string? param)
    {
        var parts = new PackedText(param);
        if (parts.TryNumber(0, out var state)) independentState = state != 0;
        if (parts.TryNumber(1, out var die)) dieBehaviour = die;
        if (parts.TryNumber(2, out var ai)) independentAI = ai != 0;
        // Without an AI nobody would choose its states.
        independentState &= independentAI;
    }
}
