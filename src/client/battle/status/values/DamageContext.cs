namespace Tessary.Battle.Unit;

/// <summary>The damage that a unit was dealt, and that the log has yet to take from its HP.</summary>
public struct DamageContext
{
    public int currentHp;
    /// <summary>Less what was healed.</summary>
    public int damageInFrame;
    public int vitDamageInFrame;
    public int gsDamageInFrame;
    public bool dieInFrame;

    public readonly int GetHp() => currentHp - damageInFrame;

    public void AddDamage(int value)
    {
        var total = (long)damageInFrame + value;
        dieInFrame |= total >= currentHp;
        damageInFrame = (int)Math.Min(total, currentHp);
    }

    /// <summary>A heal fills no more than is missing, and comes too late for who has fallen.</summary>
    public void AddHeal(int value, int maxHp)
    {
        if (!dieInFrame) damageInFrame = (int)Math.Max((long)damageInFrame - value, Math.Min(currentHp - maxHp, 0));
    }
}
