using Ovrane.Timeline;
using Tessary.Battle.Bullet;
using static Tessary.Battle.Constants.BattleConstants;

namespace Tessary.Battle.Effect;

public enum EffectType { Spark = 1, Skeletal = 2, BgEffect = 4 }

/// <summary>A request for an effect, at a place or on a unit.</summary>
public struct UnitEffParam
{
    public int effectId;
    public ITLUnit? unit;
    public Vector3 pos, scale;
    public DirectionType dir;

    /// <summary>Where it faces; zero lets the direction decide.</summary>
    public Vector3 vec;

    /// <summary>Keeps its size on the screen; the scale's x is then the factor, y the power of the distance.</summary>
    public bool fixedScale;

    /// <summary>One of the hit effects, of which only a few show at once.</summary>
    public bool limited;
    public BulletMuzzleAim muzzle;
    public Vector3 offset;

    /// <summary>Frames for which it follows the unit; 0 for all.</summary>
    public int attachFrame;
}

/// <summary>Keeps a battle's effects in pools by their ids, hands them out and steps those that play.</summary>
public sealed class EffectManager : SingletonComponentFast<EffectManager>
{
    sealed class EffectStack
    {
        public readonly List<BaseEffectController> freeList = [], allList = [];
    }

    const int BadStatusPool = 4, SkillPool = 4;

    readonly List<BaseEffectController> lateUpdateList = [], LimitedEffects = [];
    readonly Dictionary<int, EffectStack> freeEffects = [];
    BgEffectManager bgEff;
    SparkManager spark;
    SkeletalEffectManager skeletal;
    bool createBusy;

    public List<BaseEffectController> ActiveEffects { get; } = new(200);
    public Transform Trans => Transform;

    /// <summary>What every battle needs, and how many of each are made ahead.</summary>
    static (int id, int numPool)[] CommonEffectIDs =>
    [
        (NormalHitEffectID, 10), (DashEffectID, 8), (ResurrectForContinueEffectID, 4), (DefeatedEffectID, 4),
        (NormalBreakEffectID, 4), (MonsterAppearEffectID, 4), (MonsterDeadEffectID, 15), (NpcAppearEffectID, 1),
        (CoinDropEffectID, 4), (TreasureDropEffectID, 3), (SummonDropEffectID, 1),
        (BlueSoulDropEffectID, 2), (RedSoulDropEffectID, 2), (UnitSoulDropEffectID, 1),
        (UnitAuraEffectID, 4), (UnitAuraParticleEffectID, 20),
        (SandSmokeEffectID1, 1), (SandSmokeEffectID2, 1), (SandSmokeEffectID3, 1), (SandSmokeEffectID4, 1),
        (SandSmokeEffectID5, 1), (SandSmokeEffectID6, 1), (SandSmokeEffectID7, 1),
        (SpiritEffectID, 1), (BreakBGEffectID, 1), (HealEffectID, 4),
    ];

    public void Init()
    {
        bgEff = new(this);
        spark = new(this);
        skeletal = new(this);
    }

    public void Dispose()
    {
        bgEff?.Dispose();
        spark?.Dispose();
        skeletal?.Dispose();
        freeEffects.Clear();
        ActiveEffects.Clear();
        lateUpdateList.Clear();
        LimitedEffects.Clear();
    }

    public void LoadCommonEffect()
    {
        foreach (var (id, numPool) in CommonEffectIDs) LoadEntry(MstManager.Instance.GetEffectMst(id), numPool);
        foreach (var status in BadStatusEffInfos)
            spark.LoadEntry(MstManager.Instance.GetEffectMst(status.effectID), BadStatusPool);
    }

    /// <summary>True when the effect is new to this battle.</summary>
    public bool LoadEntry(EffectMst? row, int numPool = SkillPool) =>
        row != null && ManagerOf(row)?.LoadEntry(row, numPool) == true;

    /// <summary>False when there is nothing to load.</summary>
    public bool LoadAssetStart() => spark.LoadStart() | bgEff.LoadStart();

    public bool IsAssetLoaded() => spark.IsLoadComplete() && bgEff.IsLoadComplete();

    public void StartCreate()
    {
        createBusy = true;
        spark.StartCreate();
        bgEff.StartCreate();
    }

    /// <summary>Makes the loaded effects, a batch a frame.</summary>
    public IEnumerator IsSetUp()
    {
        while (!spark.IsSetUp() || !skeletal.IsSetUp() || !bgEff.IsSetUp()) yield return null;
        createBusy = false;
    }

    public bool IsCreateBusy() => createBusy;

    /// <summary>None for an effect that wasn't loaded. The pool grows when all of that id are busy.</summary>
    public BaseEffectController? GetEffect(int effectID)
    {
        var effect = freeEffects.TryGetValue(effectID, out var pool) ? Take(pool) : null;
        if (effect == null)
        {
            effect = ManagerOf(MstManager.Instance.GetEffectMst(effectID))?.Clone(effectID);
            if (effect == null) return null;
            AddFreeEffect(effect, addFree: false);
        }
        AddActive(effect);
        if (!lateUpdateList.Contains(effect)) lateUpdateList.Add(effect);
        return effect;
    }

    public void AddActive(BaseEffectController effect)
    {
        if (!ActiveEffects.Contains(effect)) ActiveEffects.Add(effect);
    }

    public void AddFreeEffect(BaseEffectController effect, bool addFree)
    {
        if (!freeEffects.TryGetValue(effect.EffectID, out var pool))
            freeEffects[effect.EffectID] = pool = new EffectStack();
        if (addFree) pool.freeList.Add(effect);
        pool.allList.Add(effect);
    }

    public void ReturnFree(BaseEffectController effect)
    {
        ActiveEffects.Remove(effect);
        LimitedEffects.Remove(effect);
        lateUpdateList.Remove(effect);
        if (freeEffects.TryGetValue(effect.EffectID, out var pool) && !pool.freeList.Contains(effect))
            pool.freeList.Add(effect);
    }

    /// <summary>How many play.</summary>
    public int GetCount(out int numFrees)
    {
        numFrees = 0;
        foreach (var pool in freeEffects.Values) numFrees += pool.freeList.Count;
        return ActiveEffects.Count;
    }

    public BaseEffectController? GetBulletByBUID(int buid)
    {
        for (var i = ActiveEffects.Count - 1; i >= 0; i--)
            if (ActiveEffects[i].buid == buid) return ActiveEffects[i];
        return null;
    }

    public BaseEffectController? FindBulletController(int puid, int localId)
    {
        foreach (var effect in ActiveEffects)
            if (effect.tlPuid == puid && effect.localId == localId) return effect;
        return null;
    }

    public void SetBlock(int puid, bool hideEffect)
    {
        foreach (var effect in ActiveEffects) effect.SetBlockGUID(puid, hideEffect);
    }

    public void ResetBlock(int puid)
    {
        foreach (var effect in ActiveEffects) effect.ResetBlockGUID(puid);
    }

    public void DisableByGUID(int puid) =>
        Backwards(ActiveEffects, puid, static (effect, puid) => effect.DisableByGUID(puid));

    /// <param name="forScript">Those that scripts have started; otherwise all the others.</param>
    public void HideByScript(bool hide, bool forScript)
    {
        foreach (var effect in ActiveEffects)
            if (effect.IsOfScript == forScript) effect.HideByScript(hide);
    }

    /// <param name="force">Those that a script has hidden, too.</param>
    public void RemoveByScript(bool forScript, bool force) =>
        Backwards(ActiveEffects, (forScript, force), static (effect, which) =>
        {
            if (effect.IsOfScript == which.forScript && (which.force || !effect.IsHiddenByScript()))
                effect.KickStopTrigger();
        });

    /// <summary>One step of the battle. An effect takes two at first.</summary>
    public void UpdateMe()
    {
        Backwards(ActiveEffects, 0, static (effect, _) => effect.UpdateMe());
        Backwards(lateUpdateList, 0, static (effect, _) => effect.UpdateMe());
        lateUpdateList.Clear();
        bgEff.UpdateMe();
    }

    /// <summary>Once a frame, after its steps.</summary>
    public void UpdateSpark() => spark.CommandUpdate();

    public void Pause(PauseFlag flag)
    {
        foreach (var effect in ActiveEffects) effect.Pause(flag);
    }

    public void Resume(PauseFlag flag)
    {
        foreach (var effect in ActiveEffects) effect.Resume(flag);
    }

    public void HitStop() => Pause(PauseFlag.Hit);
    public void ResumeHitStop() => Resume(PauseFlag.Hit);
    public void Stop() => Backwards(ActiveEffects, 0, static (effect, _) => effect.Stop());

    public BaseEffectController? PlayEffect(in UnitEffParam param)
    {
        var effect = Prepare(param);
        effect.IfExists?.PlayEffect(param);
        return effect;
    }

    public BaseEffectController? PlayAttachEffect(in UnitEffParam param)
    {
        var effect = Prepare(param);
        if (effect != null)
            effect.PlayAttachEffect(param.unit!, param.scale, param.muzzle, param.offset, param.attachFrame);
        return effect;
    }

    public static Camera? GetMainCamera() =>
        BulletManager.IsValid && BulletManager.Instance.Battle is { Exists: true } battle
            ? battle.CameraMng.GetMainCamera()
            : null;

    CommonEffectManager? ManagerOf(EffectMst row) => (EffectType)row.EffectType switch
    {
        EffectType.Spark => spark,
        EffectType.BgEffect => bgEff,
        _ => null,
    };

    static BaseEffectController? Take(EffectStack pool)
    {
        var free = pool.freeList;
        if (free.Count > 0)
        {
            var top = free[^1];
            free.RemoveAt(free.Count - 1);
            return top;
        }
        foreach (var effect in pool.allList)
        {
            if (effect is not SparkController ended || !ended.CanReuse()) continue;
            // Asking has sent it back to the pool.
            free.Remove(effect);
            return effect;
        }
        return null;
    }

    BaseEffectController? Prepare(in UnitEffParam param)
    {
        if (param.limited && LimitedEffects.Count > 0 && LimitedEffects.Count >= GetHitEffectLimits())
        {
            var oldest = LimitedEffects[0];
            LimitedEffects.RemoveAt(0);
            oldest.KickStopTrigger();
        }
        var effect = GetEffect(param.effectId);
        if (effect == null) return null;
        effect.Clear();
        if (param.limited) LimitedEffects.Add(effect);
        effect.FaceMainCamera();
        return effect;
    }

    /// <summary>Effects leave the list when they end, and may take others with them.</summary>
    static void Backwards<T>(List<BaseEffectController> effects, T argument, Action<BaseEffectController, T> call)
    {
        for (var i = effects.Count - 1; i >= 0; i = Math.Min(i, effects.Count) - 1) call(effects[i], argument);
    }
}
