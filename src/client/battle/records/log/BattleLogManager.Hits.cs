/*
 * Turns the outcome of a hit, a heal or a revival into a BattleLog and queues it through Post; the
 * unit itself isn't touched here, except for the promise of a revival. Damage, sudden death and
 * simple damage share PostDamage, which places the contact point, stops at a miss, then fills in
 * amount, looks and, for a bullet, the impact. The order matters: SetHitDir reads the position set
 * before it. Damage records also draw on the shared random seed and on the spare arrays that
 * Recycle gives back.
 */
using Tessary.Battle.Bullet;

namespace Tessary.Battle.Log;

/// <summary>How a unit comes back to life.</summary>
/// <param name="count">With a countdown.</param>
public record struct ResurrectParam(int fadeStart, int fadeEnd, bool count, int buffUID);

/// <summary>The records of damage and healing, with all that the unit needs to feel the hit.</summary>
public sealed partial class BattleLogManager
{
    enum KnockBackType
    {
        AttackerFacing = 1,
        AwayFromAttacker = 2,
        BulletFacing = 3,
        AwayFromBullet = 4,
    }

    const int MinResurrectFade = 30;
    const int GuardHitStopLevels = 2;
    /// <summary>
    /// Turns EtherDropResist into a share: 25000 withholds a quarter, 100000 or more withholds all.
    /// </summary>
    const float EtherResistUnit = 0.00001f;

    /// <param name="weaponIndex">1 for the hit of a second weapon.</param>
    /// <param name="isNoDamage">The hit is felt, but shows no number.</param>
    public void CreateDamageLog(
        BattleUnit? attacker, BattleUnit unit, BulletController? bullet, in ProcessResult result, int weaponIndex,
        bool isNoDamage) => PostDamage(BtlLogType.Damage, attacker, unit, bullet, result, weaponIndex, isNoDamage);

    public void CreateSuddenDeathLog(
        BattleUnit? attacker, BattleUnit unit, BulletController? bullet, ProcessResult result)
    {
        // PostDamage leaves a missed record without an amount, so the flag has to go before the
        // call; that is why the result isn't an in parameter.
        result.Flags.Flg &= ~LogFlag.Miss;
        PostDamage(BtlLogType.SuddenDeath, attacker, unit, bullet, result, 0, false);
    }

    /// <summary>Damage that nobody deals, such as poison's.</summary>
    public void CreateSimpleDamage(BattleUnit unit, in ProcessResult result) =>
        PostDamage(BtlLogType.SimpleDamage, null, unit, null, result, 0, false);

    public void CreateAdditionalDamage(BattleUnit? attacker, BattleUnit unit, in ProcessResult result)
    {
        // Post would drop the record in a replay anyway, but by then a seed would be drawn and a
        // spare array lost.
        if (IsPlayback) return;
        var log = About(BtlLogType.Damage, unit, delay: result.Delay);
        log.InitForDamage(MakeRand(), result.ActionID, spareInts.TryPop(out var spare) ? spare : null);
        log.Value = result.Value;
        log.HitCount = result.HitCount;
        log.HitStop = 1;
        log.flag = result.Flags.Flg;
        log.VitDamage = result.VitDamage;
        log.GSDamage = result.GSDamage;
        SetLooks(ref log, null, result);
        Post(log, attacker);
    }

    public void CreateMpDamageLog(
        BattleUnit? attacker, BattleUnit unit, BulletController? bullet, in ProcessResult result, bool hasEffect)
    {
        var log = About(BtlLogType.MpDamage, unit, delay: result.Delay);
        log.InitForDamage(0, result.ActionID);
        SetContactPos(ref log, unit, bullet);
        if (!Missed(ref log, result))
        {
            SetAmount(ref log, result, ProcessUtils.ClampForMP(result.Value));
            if (bullet == null) SetHitDir(ref log, unit);
            else SetBullet(ref log, bullet);
            if (hasEffect && bullet != null)
            {
                SetLooks(ref log, bullet, result);
                // Weakness takes 2 levels for a value below 2, and 1 for a value under a tenth of
                // Atk: with Atk 500, 49 loses a level and 50 none. The level can fall below zero,
                // as a merely critical hit of 1 gives 1 - 2 = -1.
                log.HitStopLevel = SetReaction(ref log, attacker, unit, bullet, result) - Weakness(result);
            }
        }
        Post(log, attacker);
    }

    public void CreateHealLog(ILuaUnit unit, BulletController? bullet, in ProcessResult result, ILuaUnit? subjUnit)
    {
        // Once the battle is decided, healing must not raise the losers.
        var isWon = Battle != null && Battle.IsBattleState(BattleManager.BattleStateType.Win);
        // Applies only while resurrection is forbidden: after a win the player's side alone can
        // still be healed, in any other state only the others. Without a BattleManager the battle
        // counts as not won.
        if (manager.IsForbidResurrect() && isWon != (unit.GetPartyType() == PartyType.Player)) return;
        var log = Heal(BtlLogType.Heal, unit, result);
        if (!Missed(ref log, result))
        {
            SetAmount(ref log, result, result.Value);
            log.flag = result.Flags.Flg;
            if (bullet != null) log.HitDir = bullet.Dir;
            SetLooks(ref log, bullet, result);
        }
        Post(log, subjUnit);
    }

    public void CreateMpHealLog(ILuaUnit unit, BulletController? bullet, in ProcessResult result)
    {
        var log = Heal(BtlLogType.MpHeal, unit, result);
        if (!Missed(ref log, result))
        {
            if (result.NoBullet) bullet = null;
            log.Value = ProcessUtils.ClampForMP(result.Value);
            if (bullet != null) log.HitDir = bullet.Dir;
            SetLooks(ref log, bullet, result);
        }
        Post(log);
    }

    public void CreateResurrectLog(BattleUnit unit, in ProcessResult result)
    {
        // Must come before the promise below, since no record would follow to keep it.
        if (IsPlayback || manager.IsForbidResurrect()) return;
        // Without such an option all is zero: no countdown, no buff, and the shortest fade.
        var how = result.option as ResurrectParam? ?? default;
        unit.Revival.IsPromised = true;
        // With no delay it goes straight to the queue of due records, and the flag keeps
        // RemoveLogForUnit from dropping it with the unit's others.
        var log = Heal(BtlLogType.Resurrect, unit, result) with { Delay = 0, flag = LogFlag.Protected };
        log.Value = result.Value;
        log.HitDir = unit.Direction;
        log.BuffUID = how.buffUID;
        log.Interval = how.fadeStart;
        // A fade from 10 to 20 lasts 30, one from 10 to 60 lasts 50.
        log.FadeTime = Math.Max(how.fadeEnd - how.fadeStart, MinResurrectFade);
        log.SetFlag(LogFlag.CountDown, how.count);
        log.SetEffect(result.HitEffectId, result.ColorTrig);
        Post(log);
    }

    /// <param name="knockBack">Along the ground and upwards.</param>
    public static IntVector CalcKnockbackVelocity(
        BattleUnit? attacker, BattleUnit target, BulletController bullet, Vector2 knockBack)
    {
        var velocity = new IntVector((int)knockBack.X, (int)knockBack.Y, 0);
        var type = (KnockBackType)bullet.BulletMst!.KnockBackType;
        // An attacker type without an attacker falls through to the second arm and takes the
        // bullet's position and direction instead.
        var (source, dir) = type switch
        {
            KnockBackType.AttackerFacing or KnockBackType.AwayFromAttacker when attacker != null =>
                (attacker.GetGroundPosition(), attacker.Direction),
            >= KnockBackType.AttackerFacing and <= KnockBackType.AwayFromBullet =>
                (bullet.GetGroundPosition(), bullet.Dir),
            _ => (IntVector.zero, DirectionType.Right),
        };
        var away = target.GetGroundPosition() - source;
        if (bullet.BulletMst!.EnableKnockBackZ)
        {
            // The push follows the line from source to target on the ground, whatever the type.
            // With a strength of 100 and an offset of 30 and 40, the distance is 50, the scale 2
            // and the push 60 and 80.
            var distance = new Vector2(away.x, away.z).Length();
            // A distance of 0 throws nothing here, as this is float division; the next line then
            // keeps the plain velocity.
            var scale = velocity.x / distance;
            return distance > 0 ? new((int)(scale * away.x), velocity.y, (int)(scale * away.z)) : velocity;
        }
        var isAway = type is KnockBackType.AwayFromAttacker or KnockBackType.AwayFromBullet;
        // Positive x is right. An away type looks at which side the target stands on, so a target
        // at 100 hit from 300 turns 40 into -40; the others follow the way the source faces.
        if (isAway ? away.x < 0 : dir == DirectionType.Left) velocity.x = -velocity.x;
        return velocity;
    }

    void PostDamage(
        BtlLogType type, BattleUnit? attacker, BattleUnit unit, BulletController? bullet, in ProcessResult result,
        int weaponIndex, bool isNoDamage)
    {
        if (IsPlayback) return;
        var log = About(type, unit, delay: result.Delay);
        log.InitForDamage(MakeRand(), result.ActionID, spareInts.TryPop(out var spare) ? spare : null);
        SetContactPos(ref log, unit, bullet);
        if (!Missed(ref log, result))
        {
            SetAmount(ref log, result, result.Value);
            log.Doubled = weaponIndex == 1;
            log.WeakType = result.WeakType;
            // Overwrites the flags, so it must stand before SetImpact, which adds its own.
            log.flag = result.Flags.Flg | (isNoDamage ? LogFlag.NoDamagePop : LogFlag.None);
            SetLooks(ref log, bullet, result);
            if (bullet != null) SetImpact(ref log, attacker, unit, bullet, result, isNoDamage);
        }
        Post(log, attacker);
    }

    BattleLog Heal(BtlLogType type, ILuaUnit unit, in ProcessResult result)
    {
        var log = About(type, unit, delay: result.Delay);
        log.InitForHeal(result.ActionID);
        return log;
    }

    /// <summary>
    /// Copies the miss flag alone and tells the caller to stop there, so a missed record is still
    /// posted but gets no amount.
    /// </summary>
    static bool Missed(ref BattleLog log, in ProcessResult result)
    {
        log.flag |= result.Flags.Flg & LogFlag.Miss;
        return log.GetFlag(LogFlag.Miss);
    }

    static void SetAmount(ref BattleLog log, in ProcessResult result, int value)
    {
        log.Value = value;
        log.HitCount = (ushort)result.HitCount;
        // The record itself waits for Delay first, so the rest is counted from there: PopDelay 25
        // with Delay 10 leaves 15.
        log.PopDelay = result.PopDelay - result.Delay;
    }

    /// <summary>Effects and sound are the bullet's, if there is one.</summary>
    static void SetLooks(ref BattleLog log, BulletController? bullet, in ProcessResult result)
    {
        if (bullet == null) log.SetEffect(result.HitEffectId, result.ColorTrig);
        else log.SetEffects(bullet.BulletMst!);
        log.Se = bullet == null ? result.Se : bullet.BulletMst!.HitSe;
    }

    static void SetContactPos(ref BattleLog log, BattleUnit target, BulletController? bullet) => log.Position = new(
        bullet != null
            ? bullet.ContactPos
            : target.GetMuzzlePosition(BulletMuzzleAim.OwnerCenter, BillboardLinkage.Unlinked));

    static void SetHitDir(ref BattleLog log, BattleUnit unit) =>
        log.SetFlag(LogFlag.IsRight, log.Position.ToVector3().X >= unit.Trans.Position.X);

    static void SetBullet(ref BattleLog log, BulletController bullet)
    {
        log.SetFlag(LogFlag.ResetBlockGravity, bullet.ResetBlockGravity);
        log.skillGuid = bullet.tlPuid;
        log.Vibration = bullet.BulletLvMst!.Vibration?.VibrationId ?? -1;
    }

    static void SetImpact(
        ref BattleLog log, BattleUnit? attacker, BattleUnit unit, BulletController bullet, in ProcessResult result,
        bool isNoDamage)
    {
        SetBullet(ref log, bullet);
        SetHitDir(ref log, unit);
        log.HitStop = (ushort)bullet.BulletLvMst!.HitStop;
        log.HitStopLevel = SetReaction(ref log, attacker, unit, bullet, result);
        // A guarded hit gains levels and loses none for weakness, and it counts as direct even
        // when super armour kept SetReaction from saying so.
        if (log.GetFlag(LogFlag.Guarded))
        {
            log.flag |= LogFlag.DirectHit;
            log.HitStopLevel += GuardHitStopLevels;
        }
        else if (!isNoDamage) log.HitStopLevel -= Weakness(result);
        // A hit without a number yields no ether, VitDamage or GSDamage either.
        if (isNoDamage) return;
        var etherShare = Math.Clamp(1 - unit.Status.EtherDropResist * EtherResistUnit, 0, 1);
        // Rounded up, so a small share still gives 1: a resistance of 25000 leaves 0.75, and 10
        // ether become 8.
        if (attacker != null && !attacker.IsNpc) log.Ether = (int)MathF.Ceiling(etherShare * bullet.BulletLvMst!.Ether);
        log.VitDamage = result.VitDamage;
        log.GSDamage = result.GSDamage;
    }

    /// <summary>The unit reels and is knocked back, unless its super armour holds.</summary>
    /// <returns>How much longer than usual the hit stops the battle, in levels.</returns>
    static int SetReaction(
        ref BattleLog log, BattleUnit? attacker, BattleUnit unit, BulletController bullet, in ProcessResult result)
    {
        var flags = result.Flags.Flg;
        if (!flags.HasFlag(LogFlag.SuperArmor))
        {
            log.DamageTime = (ushort)bullet.BulletLvMst!.Time;
            log.flag |= LogFlag.DirectHit;
            // AntiKB spares the unit the knock back alone; it still reels for DamageTime.
            if (!flags.HasFlag(LogFlag.AntiKB))
                log.KnockBack = CalcKnockbackVelocity(attacker, unit, bullet, result.Flags.KnockBack);
        }
        var isLaunch = log.KnockBack is { x: 0, y: > 0, z: 0 };
        // One level each, so 0 to 3: a critical launch outside a break gives 2.
        return int.PopCount(Bits.Pack(flags.HasFlag(LogFlag.Critical), isLaunch, flags.HasFlag(LogFlag.InBreak)));
    }

    /// <summary>The levels of hit stop that a feeble hit loses.</summary>
    static int Weakness(in ProcessResult result) =>
        result.Value < 2 ? 2 : result.Value * 10L < result.Flags.Atk ? 1 : 0;
}
