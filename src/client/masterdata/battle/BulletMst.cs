namespace Tessary.Battle.Data;

/// <summary>A bullet as the battle reads it.</summary>
public sealed class BulletMst
{
    public int BulletId;
    public int HitType;
    public int KnockBackType;
    public IntVector KnockBack;
    public bool EnableKnockBackZ;
    public CollisionMst? Collision;
    public BulletMstEff[]? Effects;
    /// <summary>Left to the battle log, which keeps the effects here in its own form.</summary>
    public int[]? LoggedEffects;
    public int SeDelay;
    public int HitSe;
    /// <summary>Frames until the damage number appears.</summary>
    public int PopDelay;
}
