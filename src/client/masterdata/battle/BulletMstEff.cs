namespace Tessary.Battle.Data;

/// <summary>An effect that a hit plays.</summary>
public struct BulletMstEff
{
    public int EffDelay;
    public EffectMst? HitEffect;
    public int ColorTrigger;
}
