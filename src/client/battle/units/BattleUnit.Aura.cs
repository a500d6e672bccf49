/*
 * Keeps a glow at the feet of a living unit and sends sparks up from it. StartAura arms it,
 * UpdateAura must then be called each step to play the glow and count down to the next spark, and
 * EndAura disarms it and stops the glow.
 */
using Tessary.Battle.Effect;

namespace Tessary.Battle.Unit;

// The glow that some units stand in, and the sparks that rise from it.
public abstract partial class BattleUnit
{
    public const int AuraEffectID = 100020, AuraParticleEffectID = 101400;

    const int auraParticleDelay = 30, auraParticleInterval = 15;
    const int AuraParticleFrames = 60;

    /// <summary>The sparks fill this share of its body, in a triangle of so many rows.</summary>
    const float AuraSpread = 0.7f;

    const int AuraRows = 8;

    public bool availableAura;
    public bool auraIdleOnly;
    public int auraBaseEffID;
    public int auraParticleEffID;

    /// <summary>Its colour.</summary>
    public int auraTrigger = 27;

    bool startedAura;
    int auraParticleTimer;
    SparkController? auraEffect;

    public void StartAura()
    {
        if (!availableAura || startedAura || !Status.IsAlive) return;
        startedAura = true;
        auraParticleTimer = auraParticleDelay;
    }

    public void EndAura()
    {
        startedAura = false;
        HideAura();
    }

    /// <summary>
    /// Leaves startedAura set, so after a glow has run out the next UpdateAura plays a new one.
    /// </summary>
    void HideAura()
    {
        if (auraEffect != null) auraEffect.KickStopTrigger();
        auraEffect = null;
    }

    public void UpdateAura()
    {
        if (!startedAura || !Owner.Active) return;
        if (auraEffect == null)
            auraEffect = Colored(PlayAttachEffect(AuraEffectID, BulletMuzzleAim.OwnerBottom, Vector3.Zero, 1),
                auraTrigger);
        else if (!auraEffect.IsPlayOrWillPlay()) HideAura();

        // The first spark comes on the 30th counted update after StartAura, later ones on every
        // 15th.
        if (--auraParticleTimer > 0) return;
        auraParticleTimer = auraParticleInterval;
        var row = BattleRandom.Looks.Range(0, AuraRows);
        // Row 0 is the tip, at 0.7 of the height. Row 4 lies at 0.35 of it, with columns from -2
        // to 2, so up to 0.175 of the radius to either side.
        var column = MathF.Round(BattleRandom.Looks.Range(0f, row) - row / 2f);
        var offset = new Vector3(Collision.Radius * column, Collision.Height * (AuraRows - row),
            0) * AuraSpread / AuraRows;
        var spark = Colored(
            PlayEffect(AuraParticleEffectID, GetMuzzlePosition(BulletMuzzleAim.OwnerBottom) + offset, 1), auraTrigger);
        if (spark != null) spark.SetTrigger(FadeTrigger, AuraParticleFrames);
    }
}
