namespace Tessary.Battle.Unit;

/// <summary>The damage that a unit was dealt in this step, and that the log has yet to take from its HP.</summary>
public struct DamageContext
{
    /// <summary>At the start of the step.</summary>
    public int currentHp;
    /// <summary>Less what was healed.</summary>
    public int damageInFrame;
    public int vitDamageInFrame;
    public int gsDamageInFrame;
    public bool dieInFrame;

    public void Clear() => this = new() { currentHp = currentHp };

    public readonly int GetHp() => currentHp - damageInFrame;

    public void AddDamage(int value)
    {
        var total = (long)damageInFrame + value;
        dieInFrame |= total >= currentHp;
        damageInFrame = (int)Math.Min(total, currentHp);
    }

    public void AddHeal(int value) => damageInFrame -= value;
}

/// <summary>The hits that a unit takes in a row, by which their numbers are spread out.</summary>
public struct BulletHitInfo
{
    public int hitFrame;
    public int hitCount;
    public int hitDelay;

    public void Clear() => this = default;
}
