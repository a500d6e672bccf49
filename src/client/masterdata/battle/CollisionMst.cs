namespace Tessary.Battle.Data;

/// <summary>A bullet's hit shape.</summary>
public sealed class CollisionMst
{
    public int Id;
    public int Shape;
    public int[] Param;
}
