/*
 * Plays and keeps track of what a unit shows besides its figure. Hits arrive as integer triples
 * and are played at once or queued until UpdateHitEffectEntry has counted down their delay.
 * AddBadStatusEffect attaches an endless effect for a status, and UpdateAttachedEffect tells it to
 * fade and drops it from the list when it has ended. Buff timelines are listed by timeline and
 * target until their processor reports an end. The two update methods count calls, so delays hold
 * only if each is called once per step.
 */
using Ovrane.Timeline;
using Tessary.Battle.Effect;
using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

// What it shows besides its figure: hits, drops, dust, the marks of bad statuses, and the timelines of buffs.
public abstract partial class BattleUnit
{
    /// <summary>
    /// Delay is the number of updates still to wait. This is a value type: a changed copy has to be
    /// written back to the list.
    /// </summary>
    record struct HitEffectEntry(int Delay, int EffId, int ColorTrig, Vector3 ContactPos, DirectionType Dir,
        float Scale,
        bool IsHeal);

    /// <summary>
    /// TimelineID and TargID together tell whether a timeline already runs; TargID is 0 when there
    /// is no target.
    /// </summary>
    readonly record struct EffTimelineInfo(int TimelineID, int TargID, TimelineProcessor Processor);

    /// <summary>The effect of a bad status, and the steps until it is told to fade; 0 for never.</summary>
    record struct AttachedEffInfo(int Uid, BadStatusType Type, BaseEffectController Effect, int FadeDelay);

    const int FadeTrigger = 7;
    const int Endless = int.MaxValue;

    /// <summary>The steps that a hit's effect goes along with the unit.</summary>
    const int HitAttachFrames = 10;

    const int PlainDropColor = 20, RareDropColor = 21;

    readonly List<HitEffectEntry> hitEffectEntries = [];
    /// <summary>
    /// AddBadStatusEffect adds an entry only when its type is not listed yet, so it never doubles a
    /// status.
    /// </summary>
    readonly List<AttachedEffInfo> AttachedEffInfos = [];
    readonly List<EffTimelineInfo> AttachedTimelines = [];
    /// <summary>
    /// The last id given out. It is raised before use, so ids start at 1 and never clash with the
    /// results 0 and −1.
    /// </summary>
    int NewAttachEffID;
    /// <summary>
    /// Made at the first timeline and kept, so that later ones need no new delegate.
    /// </summary>
    TimelineCallback? onEffTimelineEvent;

    /// <summary>Null when the effect is missing, or is no spark.</summary>
    static SparkController? Play(in UnitEffParam param) => EffectManager.Instance.PlayEffect(param) as SparkController;

    /// <summary>
    /// Uses the scale as given; unlike PlayOnce, it does not multiply by the effect's own base
    /// scale.
    /// </summary>
    SparkController? PlayEffect(int effectId, Vector3 place, float scale, Vector3 heading = default) => Play(
        new UnitEffParam
        {
            effectId = effectId, unit = this, pos = place, scale = new(scale), dir = Direction, vec = heading,
        });

    /// <summary>
    /// With attachFrame 0 the effect is not limited and stays until it is told to stop; a positive
    /// value limits how long it is attached. The caller has to apply BaseScale itself if it is
    /// wanted.
    /// </summary>
    BaseEffectController? PlayAttachEffect(int effectId, BulletMuzzleAim muzzle, Vector3 offset, float scale,
        int attachFrame = 0) => EffectManager.Instance.PlayAttachEffect(new UnitEffParam
        {
            effectId = effectId,
            unit = this,
            muzzle = muzzle,
            offset = offset,
            scale = new(scale),
            activeTime = Endless,
            attachFrame = attachFrame,
            limited = attachFrame > 0,
        });

    /// <summary>
    /// An effect without a master row counts as scale 1, so the product is left unchanged.
    /// </summary>
    static float BaseScale(int effectId) => MstManager.Instance.GetEffectMst(effectId)?.Scale ?? 1;

    /// <summary>
    /// Accepts null and effects that are no spark; both give null, so a caller that needs the
    /// effect itself must keep its own reference.
    /// </summary>
    static SparkController? Colored(BaseEffectController? effect, int colorTrig)
    {
        var spark = effect as SparkController;
        if (spark != null) spark.SetColorTrigger(colorTrig);
        return spark;
    }

    /// <summary>
    /// The muzzle is turned into a point now, so the effect is given a place and not the muzzle.
    /// </summary>
    public SparkController? PlayHitEffect(int effectId, BulletMuzzleAim muzzle, DirectionType dir, int colorTrig,
        float scale, bool fixedScale) =>
            PlayHitEffect(effectId, GetMuzzlePosition(muzzle), dir, colorTrig, scale, fixedScale);

    public SparkController? PlayHitEffect(int effectId, Vector3 place, DirectionType dir, int colorTrig, float scale,
        bool fixedScale) => PlayOnce(colorTrig,
        new UnitEffParam
        {
            effectId = effectId, pos = place, dir = dir, scale = new(scale), fixedScale = fixedScale, limited = true,
        });

    public SparkController? PlayEffectFixedScale(int effectId, BulletMuzzleAim muzzle, DirectionType dir, int colorTrig,
        Vector3 scale) => PlayOnce(colorTrig,
        new UnitEffParam
        {
            effectId = effectId, pos = GetMuzzlePosition(muzzle), dir = dir, scale = scale, fixedScale = true,
        });

    SparkController? PlayOnce(int colorTrig, UnitEffParam param)
    {
        param.unit = this;
        // A requested scale of 1.5 on an effect with base scale 2 is played at 3.
        param.scale *= BaseScale(param.effectId);
        var spark = Colored(Play(param), colorTrig);
        // Nobody here keeps the spark, so it has to dispose of itself when it ends.
        if (spark != null) spark.AutoDispose = true;
        return spark;
    }

    /// <summary>
    /// The world position becomes an offset from the unit, since an attached effect is placed
    /// relative to its owner.
    /// </summary>
    public SparkController? PlayHitEffectWithAttachTime(int effectId, Vector3 place, int attachFrames, int colorTrig,
        float scale) => Colored(PlayAttachEffect(effectId, BulletMuzzleAim.OwnerPos, place - Trans.Position,
        BaseScale(effectId) * scale, attachFrames), colorTrig);

    /// <param name="effs">Triples of delay, effect and colour.</param>
    void PushHitEffects(ReadOnlySpan<int> effs, Vector3 contactPos, DirectionType dir, float scale, bool isHeal)
    {
        // Takes three numbers at a time; a remainder of one or two is ignored, so seven numbers
        // make two effects.
        for (; effs is [var delay, var effId, var colorTrig, .. var rest]; effs = rest)
        {
            var entry = new HitEffectEntry(delay, effId, colorTrig, contactPos, dir, scale, isHeal);
            if (delay == 0) PlayHitEffect(entry);
            else hitEffectEntries.Add(entry);
        }
    }

    void PlayHitEffect(in HitEffectEntry hit)
    {
        // A heal is shown at the target's centre at scale 1, whatever contact point and scale were
        // passed in.
        if (hit.IsHeal) PlayHitEffect(hit.EffId, BulletMuzzleAim.TargCenter, hit.Dir, hit.ColorTrig, 1, false);
        else PlayHitEffectWithAttachTime(hit.EffId, hit.ContactPos, HitAttachFrames, hit.ColorTrig, hit.Scale);
    }

    void UpdateHitEffectEntry()
    {
        for (var i = 0; i < hitEffectEntries.Count; i++)
        {
            var entry = hitEffectEntries[i];
            // A delay of 3 plays on the third update; a delay of 1 plays on the next.
            if (--entry.Delay > 0)
            {
                hitEffectEntries[i] = entry;
                continue;
            }
            // Stepping back makes the loop look at the entry that moves into this place; otherwise
            // it would miss one countdown.
            hitEffectEntries.RemoveAt(i--);
            PlayHitEffect(entry);
        }
    }

    public void DrawItemDrop(DropItemRarity rarity)
    {
        const int TreasureSe = 100190;
        // Any other rarity gives neither sound nor effect.
        if (rarity is not (DropItemRarity.Rare or DropItemRarity.Normal)) return;
        BattleUtils.PlaySe(TreasureSe);
        PlayEffectFixedScale(BattleConstants.TreasureDropEffectID, BulletMuzzleAim.OwnerBottom, DirectionType.Back,
            rarity == DropItemRarity.Rare ? RareDropColor : PlainDropColor, BattleConstants.DropItemScale);
    }

    /// <summary>
    /// The amount only decides whether there is a drop; it does not change how the drop looks.
    /// </summary>
    public void DrawZelDrop(int amount)
    {
        const int CoinSe = 100180;
        if (amount <= 0) return;
        BattleUtils.PlaySe(CoinSe);
        PlayDrop(BattleConstants.CoinDropEffectID, BulletMuzzleAim.OwnerBottom, PlainDropColor);
    }

    public void DrawSoulDrop(int blueSoul, int redSoul)
    {
        // Only one colour is shown: when both souls drop, red wins.
        if (redSoul > 0) PlayDrop(BattleConstants.RedSoulDropEffectID, BulletMuzzleAim.OwnerBottom);
        else if (blueSoul > 0) PlayDrop(BattleConstants.BlueSoulDropEffectID, BulletMuzzleAim.OwnerBottom);
    }

    public void DrawUnitSoulDrop(int amount)
    {
        if (amount > 0) PlayDrop(BattleConstants.UnitSoulDropEffectID, BulletMuzzleAim.OwnerCenter);
    }

    void PlayDrop(int effectId, BulletMuzzleAim muzzle, int colorTrig = 0) =>
        PlayHitEffect(effectId, muzzle, Direction, colorTrig, 1, false);

    /// <param name="start">The larger puff of setting off.</param>
    void PlaySandSmoke(bool start)
    {
        const int DustFrames = 30;
        var dust = PlayEffect(BattleConstants.DashEffectID, GetGroundPosition().ToVector3(), start ? 1.5f : 1,
            mover.moveVec.ToVector3());
        // The stop trigger gets a delay of 30, so each puff ends without being tracked here.
        if (dust != null) dust.SetTrigger(SparkController.StopTrigger, DustFrames);
    }

    /// <summary>Shows a bad status, or shows it anew when its effect's id is given.</summary>
    /// <returns>That id; −1 for a status without an effect, 0 when it can't be played.</returns>
    public int AddBadStatusEffect(BadStatusType type, int uid, int colorTrig)
    {
        // The first row of the type decides; the loop never goes on to a second one.
        foreach (var row in BattleConstants.BadStatusEffInfos)
        {
            if (row.type != type) continue;
            // A colour of 0 means the table's own.
            if (colorTrig == 0) colorTrig = row.trig;
            if (FindAttachedEffect(type) is >= 0 and var index)
            {
                var shown = AttachedEffInfos[index];
                // Only a caller that knows the current id restarts the effect. Any other, such as
                // one passing 0, just gets the id back and leaves the effect as it is.
                if (shown.Uid == uid) Refresh(shown.Effect as SparkController, colorTrig, row.frames, row.behind);
                return shown.Uid;
            }
            return AttachEffect(row, colorTrig);
        }
        return -1;
    }

    int AttachEffect(in BattleConstants.BadStatusEffInfo row, int colorTrig)
    {
        const float Scale = 1.2f;
        var effect = PlayAttachEffect(row.effectID, row.muzzle, Vector3.Zero, Scale);
        // Returns before anything is listed or an id is used up, so a later call can try again.
        if (effect == null) return 0;
        var spark = Colored(effect, colorTrig);
        if (spark != null) spark.SetLoop(row.loop);
        effect.BehindUnit = row.behind;
        // The row's frames become the countdown to the fade; 0 leaves the effect on until it is
        // removed.
        AttachedEffInfos.Add(new AttachedEffInfo(++NewAttachEffID, row.type, effect, row.frames));
        return NewAttachEffID;
    }

    static void Refresh(SparkController? spark, int colorTrig, int frames, bool behind)
    {
        if (spark == null) return;
        // A running effect only gets its colour trigger again; one that has ended is replayed and
        // needs its colour and depth set anew.
        if (spark.IsPlayOrWillPlay())
        {
            spark.KickTrigger(colorTrig);
            return;
        }
        spark.ReplayAttachEffect(frames, 0);
        spark.SetColorTrigger(colorTrig);
        spark.BehindUnit = behind;
    }

    /// <summary>
    /// Gives −1 when the type is not listed, which callers test with a pattern before they use the
    /// index.
    /// </summary>
    int FindAttachedEffect(BadStatusType type)
    {
        var index = AttachedEffInfos.Count - 1;
        while (index >= 0 && AttachedEffInfos[index].Type != type) index--;
        return index;
    }

    public void RemoveAttachedEffect(BadStatusType type)
    {
        if (FindAttachedEffect(type) is >= 0 and var index) RemoveAttachedEffectAt(index);
    }

    /// <summary>
    /// Takes from the end, so no entries have to move up.
    /// </summary>
    public void RemoveAllAttachedEffects()
    {
        while (AttachedEffInfos.Count > 0) RemoveAttachedEffectAt(AttachedEffInfos.Count - 1);
    }

    void RemoveAttachedEffectAt(int index)
    {
        var effect = AttachedEffInfos[index].Effect;
        // The effect is asked to stop, not cut off; from here on it is no longer tracked.
        if (effect != null) effect.KickStopTrigger();
        AttachedEffInfos.RemoveAt(index);
    }

    void UpdateAttachedEffect()
    {
        // Runs backwards, so a removal moves only entries that have already been handled.
        for (var i = AttachedEffInfos.Count - 1; i >= 0; i--)
        {
            var info = AttachedEffInfos[i];
            if (!info.Effect.IsPlayOrWillPlay())
            {
                RemoveAttachedEffectAt(i);
                continue;
            }
            if (info.FadeDelay == 0) continue;
            // Fires once, on the step from 1 to 0. The entry stays listed after that, until the
            // effect has finished playing.
            if (--info.FadeDelay == 0 && info.Effect is SparkController spark) spark.KickTrigger(FadeTrigger);
            AttachedEffInfos[i] = info;
        }
    }

    public void ProcLogEffTimeline(in BattleLog log, BattleUnit? target)
    {
        // Each triple is a timeline, its segment and a puid, and all of them play on the same
        // target; an incomplete triple at the end is ignored.
        for (ReadOnlySpan<int> ints = log.intv; ints is [var id, var segment, var puid, .. var rest]; ints = rest)
            PlayEffTimeline(id, (TimeLineId)segment, target, puid);
    }

    /// <summary>One that already runs for the same target starts again.</summary>
    public bool PlayEffTimeline(int timelineID, TimeLineId segment, BattleUnit? target, int puid = 0)
    {
        const int EffectFuncNo = 2;
        var targID = target != null ? target.GetUniqueID() : 0;
        foreach (var running in AttachedTimelines)
        {
            if (running.TimelineID != timelineID || running.TargID != targID) continue;
            // Unlisted before Stop, so that a Stop event finds nothing left to remove. The list
            // changes during its own enumeration, which is why the loop must break right after.
            AttachedTimelines.Remove(running);
            running.Processor.Stop(false);
            break;
        }
        // By now the earlier run has been stopped, so false means that this timeline no longer
        // plays for the target.
        if (AssetManager.Instance.GetEffectTimeline(timelineID)?.GetChildById((int)segment) is not { } clip)
            return false;

        var processor = manager.CreateNewTimeline(0, puid);
        // Listed before Setup, so that an end reported during Setup already finds its entry.
        AttachedTimelines.Add(new EffTimelineInfo(timelineID, targID, processor));
        processor.Setup(new TimelineProcessor.SetupParam
        {
            owner = this, target = target, funcNo = EffectFuncNo, direct = true,
        },
            clip, 0, onEffTimelineEvent ??= OnEffTimelineCallback);
        return true;
    }

    /// <summary>One that is stopped from outside goes, too: its processor will soon play something else.</summary>
    void OnEffTimelineCallback(TimelineProcessor processor, TimelineEvent ev, int option)
    {
        // Other events leave the entry in place, since the timeline is still running.
        if (ev is not (TimelineEvent.Finish or TimelineEvent.MotionEnd or TimelineEvent.Stop)) return;
        for (var i = AttachedTimelines.Count - 1; i >= 0; i--)
            if (AttachedTimelines[i].Processor == processor) AttachedTimelines.RemoveAt(i);
    }
}
