/*
 * Decodes bullets, their levels and their hit shapes from master rows whose columns pack several
 * numbers into one text. PackedText splits an entry into its numbers, and columns with several
 * entries are first split at UtilityConst.Atmark. A level record points to the shared bullet from
 * GetBulletMst, so one bullet serves its levels. ParseBulletMst stores its own result, while the
 * getters store what the level and collision parsers return.
 */
namespace Tessary.Battle.Data;

public sealed partial class MstManager
{
    const int Always = 10000;

    BulletMst ParseBulletMst(int bulletId, bool silently)
    {
        var row = MasterUtil.GetBulletMst(bulletId, silently);
        var bullet = new BulletMst { BulletId = row.BULLET_ID };
        // A row with another id means that the bullet is unknown. The bare record is returned
        // before the store below, so a later request looks the id up again.
        if (row.BULLET_ID != bulletId && silently) return bullet;

        var param = new PackedText(row.PARAMValue());
        bullet.HitType = param.Number(0);
        bullet.KnockBackType = param.Number(1);
        bullet.KnockBack = new IntVector(param.Number(2), param.Number(3), 0);
        bullet.EnableKnockBackZ = param.Number(4) != 0;
        bullet.Collision = GetCollisionMst(Number(row.BULLET_COLLISIONValue()));
        bullet.PopDelay = new PackedText(row.HIT_DAMAGEValue()).Number(0);
        bullet.HitSe = new PackedText(row.HIT_SEValue()).Number(1);
        bullet.Effects = HitEffects(row.HIT_EFFECTValue());
        return bulletMstList[bulletId] = bullet;
    }

    /// <summary>
    /// Reads delay, effect id and colour trigger: 5:120:1 waits 5 and plays effect 120. An entry
    /// without a numeric delay is dropped, an empty id gives no effect, and null is returned when
    /// no entry is left.
    /// </summary>
    BulletMstEff[]? HitEffects(string? text)
    {
        var effects = new List<BulletMstEff>();
        foreach (var piece in text?.Split(UtilityConst.Atmark) ?? [])
        {
            var entry = new PackedText(piece);
            if (entry.TryNumber(0, out var delay))
                effects.Add(new BulletMstEff
                {
                    EffDelay = delay,
                    HitEffect = entry[1].Length > 0 ? GetEffectMst(entry.Number(1)) : null,
                    ColorTrigger = entry.Number(2),
                });
        }
        return effects.Count > 0 ? [.. effects] : null;
    }

    BulletLvMst ParseBulletLvMst(int bulletId, int lv)
    {
        var row = MasterUtil.GetBulletLvInfoMst(bulletId, lv);
        var param = new PackedText(row.BULLET_PARAMValue());
        // With 8 numbers the third one is the super armour while casting.
        var rest = param.Count >= 8 ? 3 : 2;
        // With 8 numbers rest is 3, so index 2 is the casting armour and Time is at 3. With 7 it
        // is 2, so CastSuperArmor repeats index 1 and Time is at 2.
        return new BulletLvMst
        {
            Lv = row.LV,
            Bullet = GetBulletMst(row.BULLET_ID),
            Guard = param.Number(0) == 1,
            SuperArmor = param.Number(1),
            CastSuperArmor = param.Number(rest - 1),
            Time = param.Number(rest),
            VitDamage = param.Number(rest + 1),
            Ether = param.Number(rest + 2),
            HitStop = param.Number(rest + 3),
            Vibration = GetVibrationMst(param.Number(rest + 4)),
            ProcessInfos = Processes(row.PROCESS_INFOValue()),
        };
    }

    static List<BulletLvMst.ProcessInfo> Processes(string? text)
    {
        var processes = new List<BulletLvMst.ProcessInfo>();
        foreach (var piece in text?.Split(UtilityConst.Atmark) ?? [])
        {
            var entry = new PackedText(piece);
            if (!entry.TryNumber(0, out var processId)) continue;
            // The first two pieces are id and probability; an entry with the id alone would give
            // -1 here, hence the lower bound.
            var parameters = new int[Math.Max(entry.Count - 2, 0)];
            // A piece that is no number is taken as a muzzle name and turned into one, so each
            // parameter keeps its place.
            for (var i = 0; i < parameters.Length; i++)
                parameters[i] = entry.TryNumber(i + 2, out var number) ? number
                    : BattleUtils.MuzzleNameToInt(entry[i + 2]);
            processes.Add(new BulletLvMst.ProcessInfo
            {
                ProcessID = processId,
                Probability = entry.Number(1, Always),
                Parameters = parameters,
            });
        }
        return processes;
    }

    static CollisionMst ParseCollisionMst(int id)
    {
        var row = MasterUtil.GetCollisionMst(id);
        return new CollisionMst
        {
            Shape = row.SHAPE,
            Param = new PackedText(row.PARAMValue()).Numbers(),
        };
    }
}
