namespace Tessary.Battle.Log;

/// <summary>
/// One event of a battle, on its way from the rules to the units and the display, and into the arena's record.
/// </summary>
public partial struct BattleLog
{
    /// <summary>The step in which it was made.</summary>
    public int Frame;
    public BtlLogType Type;
    /// <summary>Steps that it waits in the queue.</summary>
    public int Delay;
    /// <summary>Whom it is about, see <see cref="EncodeUnit"/>; 0 for nobody.</summary>
    public ushort _TargUnit;
    /// <summary>The attacker, giver or target.</summary>
    public ushort _RelatedUnit;
    public string? str;
    public int[]? intv;
    /// <summary>The effects of a hit, or the parameters of a buff.</summary>
    public int[]? effs;
    public LogFlag flag;

    readonly int Length => intv?.Length ?? 0;

    public static ushort EncodeUnit(int uid, int subUnitId, DirectionType dir) =>
        (ushort)(uid * 16 + subUnitId * 2 + (dir == DirectionType.Left ? 0 : 1));

    public static void DecodeUnit(int code, out int uid, out int subUnitId, out DirectionType dir)
    {
        uid = code >> 4 & 0xFFF;
        subUnitId = code >> 1 & 7;
        dir = (DirectionType)(code & 1);
    }

    /// <summary>The code names that unit or one of its sub-units.</summary>
    public static bool IsUnit(ushort code, int uniqueID) => code >> 4 == uniqueID;

    public readonly void GetTargUnit(out int uid, out int subUnitId, out DirectionType dir) =>
        DecodeUnit(_TargUnit, out uid, out subUnitId, out dir);

    public readonly void GetRelatedUnit(out int uid, out int subUnitId, out DirectionType dir) =>
        DecodeUnit(_RelatedUnit, out uid, out subUnitId, out dir);

    public void InitIntV(int len) => intv = new int[len];

    public readonly int GetInt(int index) => SafeGetInt(index, 0);

    public readonly int SafeGetInt(int index, int otherwise) => (uint)index < Length ? intv![index] : otherwise;

    public readonly void SetInt(int index, int value)
    {
        if ((uint)index < Length) intv![index] = value;
    }

    public readonly bool GetFlag(LogFlag f) => (flag & f) != 0;

    public void SetFlag(LogFlag f, bool on) => flag = on ? flag | f : flag & ~f;

    /// <summary>All hits of a bullet share its numbers.</summary>
    public void SetEffects(BulletMst bullet) => effs = bullet.LoggedEffects ??= bullet.Effects
        ?.SelectMany(static effect => new[] { effect.EffDelay, effect.HitEffect?.EffectId ?? 0, effect.ColorTrigger })
        .ToArray();

    public void SetEffect(int effId, int colorTrig)
    {
        if (effId != 0) effs = [0, effId, colorTrig];
    }
}
