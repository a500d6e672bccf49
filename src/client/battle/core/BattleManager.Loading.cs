namespace Tessary.Battle;

/// <summary>
/// The timelines, effects, scripts and figures that units need, and what a quest's script orders besides.
/// </summary>
public sealed partial class BattleManager
{
    readonly List<BattleSkill> loadingSkills = [];
    bool requireSetupEffects, loadEffectBusy, isSkillLoading, isEffLoading;

    /// <summary>For units that a script has added.</summary>
    public void StartLoadUnit()
    {
        initializedUnits = false;
        Owner.Active = true;
        StartRoutine(LoadUnitSequence(isFirst: false, loadComplete: true));
    }

    /// <param name="loadComplete">Waits for effects and sounds, too.</param>
    IEnumerator LoadUnitSequence(bool isFirst, bool loadComplete)
    {
        yield return LoadTimelines();
        foreach (var party in PartyList) party.ParseUnitSkills();
        while (Assets.BeShouldLoadTimeline()) yield return LoadTimelines();

        loadEffectBusy = true;
        if (Effects.LoadAssetStart())
        {
            for (var since = Time.Now; !Effects.IsAssetLoaded(Time.Now - since);) yield return null;
            Effects.StartCreate();
            StartRoutine(Effects.IsSetUp());
            requireSetupEffects = true;
        }
        if (loadComplete) yield return LoadEffectSequence();
        else StartRoutine(LoadEffectSequence());
        var scripts = LuaGlobal.CreateInstance();
        yield return scripts.ScriptMng.CreateScript();

        RindleManager.Instance.PauseLoad(false);
        while (!IsCompCreateUnit()) yield return null;
        if (isFirst)
        {
            scripts.PrepareScript();
            if (Progress.GlobalParam is { } kept) scripts.LoadAIGlobalParam(kept);
        }
        CompletedCreateUnit(init: isFirst, restart: false);
        initializedUnits = true;
    }

    static IEnumerator LoadTimelines()
    {
        Assets.LoadStart(AssetManager.LoadTimeLineKey);
        while (!Assets.IsLoadComplete()) yield return null;
        Assets.CreateSkillTimeLineAsset();
    }

    IEnumerator LoadEffectSequence()
    {
        while (requireSetupEffects && Effects.IsCreateBusy()) yield return null;
        requireSetupEffects = false;
        while (!GameSound.IsReady) yield return null;
        loadEffectBusy = false;
    }

    bool IsCompCreateUnit() =>
        PartyList.TrueForAll(static party => party.IsCompCreateUnit()) && Assets.IsLoadComplete();

    void CompletedCreateUnit(bool init, bool restart)
    {
        foreach (var party in PartyList)
        {
            party.CompletedCreateUnit(init, restart);
            party.shouldBeLoadUnit = false;
        }
    }

    /// <returns>The id of the timeline that the outfit plays when it has won; 0 for none.</returns>
    public int LoadWinTimeline(int unitDressID)
    {
        var id = MasterUtil.GetResourceMstByAssetName($"Skill_{unitDressID}2").RESOURCE_ID;
        if (id != 0) Assets.RegisterEffectTimeline(id);
        return id;
    }

    /// <summary>Orders a skill that no unit has; <see cref="LoadStartSkill"/> fetches all that are ordered.</summary>
    public void LoadSkill(int skillId)
    {
        var row = MstManager.Instance.GetSkillMst(skillId);
        if (!Assets.LoadRegistTimeLine(row)) return;
        var skill = new BattleSkill(row, 1, 0);
        SkillIds.Register(0, skill, 0);
        loadingSkills.Add(skill);
    }

    public void LoadStartSkill()
    {
        if (loadingSkills.Count == 0) return;
        isSkillLoading = true;
        StartRoutine(LoadSkillCoroutine());
    }

    /// <summary>Orders an effect; <see cref="LoadStartEffect"/> fetches all that are ordered.</summary>
    public void LoadEffect(int effId)
    {
        var row = MstManager.Instance.GetEffectMst(effId);
        if (row.EffectId == effId) Effects.LoadEntry(row);
    }

    public void LoadStartEffect() => StartRoutine(LoadEffectCoroutine());

    public bool IsEffectLoading() => isSkillLoading || isEffLoading;

    IEnumerator LoadSkillCoroutine()
    {
        yield return LoadTimelines();
        foreach (var skill in loadingSkills) Assets.AnalysisTimeLine(skill);
        loadingSkills.Clear();
        LoadStartEffect();
        isSkillLoading = false;
    }

    IEnumerator LoadEffectCoroutine()
    {
        isEffLoading = true;
        if (Effects.LoadAssetStart())
        {
            while (!Effects.IsAssetLoaded(0)) yield return null;
            Effects.StartCreate();
            yield return Effects.IsSetUp();
        }
        else yield return null;
        isEffLoading = false;
    }
}
