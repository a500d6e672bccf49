using Tessary.Battle.Effect;
using static Tessary.Battle.Constants.BattleConstants;

namespace Tessary.Battle.Unit;

/// <summary>The glow that some units stand in, and the sparks that rise from it.</summary>
public sealed class Aura(BattleUnit unit)
{
    const int FirstSpark = 30, SparkInterval = 15, SparkFrames = 60;

    /// <summary>The sparks fill this share of its body, in a triangle of so many rows.</summary>
    const float Spread = 0.7f;
    const int Rows = 8;

    public bool IsAvailable;
    public bool IdleOnly;

    /// <summary>What its unit's figure brings for it; 0 for nothing.</summary>
    public int BaseEffectID, ParticleEffectID;

    /// <summary>Of its colour.</summary>
    public int Trigger = 27;

    bool isOn;
    int untilSpark;
    SparkController? glow;

    public void Start()
    {
        if (!IsAvailable || isOn || !unit.Status.IsAlive) return;
        isOn = true;
        untilSpark = FirstSpark;
    }

    public void End()
    {
        isOn = false;
        Hide();
    }

    /// <summary>Until its next step.</summary>
    public void Hide()
    {
        glow.IfExists?.KickStopTrigger();
        glow = null;
    }

    public void Step()
    {
        if (!isOn || !unit.Owner.Active) return;
        if (glow == null)
            glow = UnitEffects.Colored(
                unit.Effects.Attach(UnitAuraEffectID, BulletMuzzleAim.OwnerBottom, Vector3.Zero, 1), Trigger);
        else if (!glow.IsPlayOrWillPlay()) Hide();
        if (--untilSpark > 0) return;
        untilSpark = SparkInterval;
        var row = BattleRandom.Looks.Range(0, Rows);
        var column = MathF.Round(BattleRandom.Looks.Range(0f, row) - row / 2f);
        var body = unit.Collision;
        var offset = new Vector3(body.Radius * column, body.Height * (Rows - row), 0) * Spread / Rows;
        var spark = unit.Effects.Play(UnitAuraParticleEffectID,
            unit.GetMuzzlePosition(BulletMuzzleAim.OwnerBottom) + offset, 1);
        if (spark == null) return;
        spark.SetColorTrigger(Trigger);
        spark.SetTrigger(UnitEffects.FadeTrigger, SparkFrames);
    }
}
