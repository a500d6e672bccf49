namespace Tessary.Data;

/// <summary>How the last arena battle ended: 1 won, 2 lost, 0 once the result has been shown.</summary>
public class ArenaSaveInfo
{
    public int StateType { get; set; }

    public void Setup(int stateType) => StateType = stateType;
}
