/*
 * Plays the one-off effects of a unit: blows and heals, dropped loot and running dust. ShowHits
 * shows a hit at once or queues it in coming, and Step, run once per step, counts the queue down
 * and shows what is due. Heals and most drops go through PlayAt to PlayOnce, which scales, colours
 * and hands the spark over to dispose of itself. Blows are attached instead, so that they follow
 * the unit for a moment. Clear drops the queue but leaves effects already playing.
 */
using Tessary.Battle.Effect;

namespace Tessary.Battle.Unit;

/// <summary>The effects that a unit plays at its own place: hits, drops and dust.</summary>
public sealed class UnitEffects(BattleUnit unit)
{
    /// <summary>A hit's effect, and the steps until it is played.</summary>
    record struct Hit(int Delay, int EffectId, int ColorTrig, Vector3 Place, DirectionType Dir, float Scale,
        bool IsHeal);

    /// <summary>Lets a spark that loops fade out.</summary>
    public const int FadeTrigger = 7;

    /// <summary>The steps that a hit's effect goes along with the unit.</summary>
    const int HitAttachFrames = 10;

    const int PlainDropColor = 20, RareDropColor = 21;

    /// <summary>
    /// Holds only hits whose delay isn't 0, in the order they came.
    /// </summary>
    readonly List<Hit> coming = [];

    /// <returns>Null when the effect is missing, or is no spark.</returns>
    public SparkController? Play(int effectId, Vector3 place, float scale, Vector3 heading = default) => Play(new()
    {
        effectId = effectId, unit = unit, pos = place, scale = new(scale), dir = unit.Direction, vec = heading,
    });

    /// <summary>It goes along with the unit, for ever or for so many steps.</summary>
    public BaseEffectController? Attach(int effectId, BulletMuzzleAim muzzle, Vector3 offset, float scale,
        int frames = 0) => EffectManager.Instance.PlayAttachEffect(new()
        {
            effectId = effectId,
            unit = unit,
            muzzle = muzzle,
            offset = offset,
            scale = new(scale),
            attachFrame = frames,
            limited = frames > 0,
        });

    /// <summary>
    /// Null for a missing effect and for one that isn't a spark, so callers can chain on the
    /// result; an effect of another kind stays as it was, uncoloured.
    /// </summary>
    public static SparkController? Colored(BaseEffectController? effect, int colorTrig)
    {
        var spark = effect as SparkController;
        spark.IfExists?.SetColorTrigger(colorTrig);
        return spark;
    }

    /// <param name="effs">Triples of delay, effect and colour.</param>
    public void ShowHits(ReadOnlySpan<int> effs, Vector3 place, DirectionType dir, float scale, bool isHeal)
    {
        // Takes three numbers per round and ends when fewer are left, so an incomplete triple is
        // ignored. With 0, 501, 2, 6, 502, 3 effect 501 shows now in colour 2, and 502 on the
        // sixth Step in colour 3.
        for (; effs is [var delay, var effectId, var colorTrig, .. var rest]; effs = rest)
        {
            var hit = new Hit(delay, effectId, colorTrig, place, dir, scale, isHeal);
            if (delay == 0) Show(hit);
            else coming.Add(hit);
        }
    }

    public void Step()
    {
        // Forwards, so that hits due in the same step show in the order they came; the i-- below
        // makes up for the entry taken out.
        for (var i = 0; i < coming.Count; i++)
        {
            var hit = coming[i];
            // A delay of 3 goes to 2, 1 and 0, and shows on the third Step. The hit is a copy, so
            // a lowered delay must be stored again.
            if (--hit.Delay > 0)
            {
                coming[i] = hit;
                continue;
            }
            coming.RemoveAt(i--);
            Show(hit);
        }
    }

    /// <summary>No hit that is still to be shown is.</summary>
    public void Clear() => coming.Clear();

    public void DrawItemDrop(DropItemRarity rarity)
    {
        const int TreasureSe = 100190;
        // Any other rarity gives neither sound nor effect.
        if (rarity is not (DropItemRarity.Rare or DropItemRarity.Normal)) return;
        BattleUtils.PlaySe(TreasureSe);
        // Calls PlayOnce directly, because PlayAt would fix the scale at one and has no
        // fixedScale.
        PlayOnce(rarity == DropItemRarity.Rare ? RareDropColor : PlainDropColor, new()
        {
            effectId = BattleConstants.TreasureDropEffectID,
            pos = unit.GetMuzzlePosition(BulletMuzzleAim.OwnerBottom),
            dir = DirectionType.Back,
            scale = BattleConstants.DropItemScale,
            fixedScale = true,
        });
    }

    public void DrawZelDrop(int amount)
    {
        const int CoinSe = 100180;
        // The amount decides only whether coins show, not how many.
        if (amount <= 0) return;
        BattleUtils.PlaySe(CoinSe);
        PlayAt(BulletMuzzleAim.OwnerBottom, BattleConstants.CoinDropEffectID, PlainDropColor, unit.Direction);
    }

    public void DrawSoulDrop(int blueSoul, int redSoul)
    {
        // Red comes first: with both kinds dropped, only the red effect is played.
        if (redSoul > 0) PlayAt(BulletMuzzleAim.OwnerBottom, BattleConstants.RedSoulDropEffectID, 0, unit.Direction);
        else if (blueSoul > 0)
            PlayAt(BulletMuzzleAim.OwnerBottom, BattleConstants.BlueSoulDropEffectID, 0, unit.Direction);
    }

    public void DrawUnitSoulDrop(int amount)
    {
        if (amount > 0) PlayAt(BulletMuzzleAim.OwnerCenter, BattleConstants.UnitSoulDropEffectID, 0, unit.Direction);
    }

    /// <param name="start">The larger puff of setting off.</param>
    public void PlaySandSmoke(bool start)
    {
        const int DustFrames = 30;
        // Doesn't pass through PlayOnce, so the effect's own base scale isn't applied and the stop
        // trigger is set here instead.
        var dust = Play(BattleConstants.DashEffectID, unit.GetGroundPosition().ToVector3(), start ? 1.5f : 1,
            unit.mover.moveVec.ToVector3());
        dust.IfExists?.SetTrigger(SparkController.StopTrigger, DustFrames);
    }

    void Show(in Hit hit)
    {
        // A heal appears at the unit's centre as it is when shown, and its Place and Scale go
        // unused.
        if (hit.IsHeal)
        {
            PlayAt(BulletMuzzleAim.TargCenter, hit.EffectId, hit.ColorTrig, hit.Dir);
            return;
        }
        // The offset is taken when the hit is shown, not when it was queued. If the unit has moved
        // since, the spark still begins from the place of the blow and then goes along with the
        // unit.
        var spark = Colored(Attach(hit.EffectId, BulletMuzzleAim.OwnerPos, hit.Place - unit.Trans.Position,
            BaseScale(hit.EffectId) * hit.Scale, HitAttachFrames), hit.ColorTrig);
        // It hides nobody's face.
        spark.IfExists?.BehindUnit = true;
    }

    void PlayAt(BulletMuzzleAim muzzle, int effectId, int colorTrig, DirectionType dir) => PlayOnce(colorTrig, new()
    {
        effectId = effectId, pos = unit.GetMuzzlePosition(muzzle), dir = dir, scale = Vector3.One, limited = true,
    });

    void PlayOnce(int colorTrig, UnitEffParam param)
    {
        param.unit = unit;
        // Multiplies what the caller set, so a base scale of 2 doubles it.
        param.scale *= BaseScale(param.effectId);
        var spark = Colored(Play(param), colorTrig);
        // No caller gets this spark back, so it has to dispose of itself.
        spark.IfExists?.AutoDispose = true;
    }

    /// <summary>
    /// An effect without master data counts as 1, which leaves the caller's scale unchanged.
    /// </summary>
    static float BaseScale(int effectId) => MstManager.Instance.GetEffectMst(effectId)?.Scale ?? 1;

    static SparkController? Play(in UnitEffParam param) => EffectManager.Instance.PlayEffect(param) as SparkController;
}
