namespace Tessary.Battle.Data;

/// <summary>How the camera shakes.</summary>
public sealed class VibrationMst
{
    public int VibrationId;
    public int Type;
    public float Width;
    /// <summary>In frames.</summary>
    public int Time;
    public float Speed;
}
