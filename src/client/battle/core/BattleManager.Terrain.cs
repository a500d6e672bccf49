using Ovrane.Localization;
using Tessary.Master;

namespace Tessary.Battle;

/// <summary>
/// What the ground of a phase does to the party, and the time limit, which is shown as a terrain of its own.
/// </summary>
public sealed partial class BattleManager
{
    /// <summary>Has no row.</summary>
    const int TerrainEffectTimeLimit = 12345;

    ITerrainDisplay? terrainEffect;
    public List<ProcessParam>? terrainProcs;
    public TerrainEffectType nowTerrainEffectType;

    /// <summary>The coming wave announces its terrain.</summary>
    bool showTerrainEffect;

    /// <summary>In seconds; 0 for none. Under water a phase has one of its own, unless the quest has.</summary>
    int TimeLimit => rules.TimeLimit > 0 ? rules.TimeLimit
        : nowTerrainEffectType == TerrainEffectType.Water ? (int)BattleConstants.GetUnderWaterLimitTime() : 0;

    public TerrainEffectType GetTerrainType(out int terrainId)
    {
        terrainId = saveParam.CurrentTerrainEffID;
        return nowTerrainEffectType;
    }

    public int GetBgTerrainType() => BgMng.ActiveBg?.TerrainType ?? 0;

    public void LoadTerrainEffect(int terrainEffectID) => StartRoutine(LoadTerrain(terrainEffectID));

    public void LoadTerrainEffectForScript(int terrainEffectID) => StartRoutine(LoadTerrainSequence(terrainEffectID));

    IEnumerator LoadEnvironments()
    {
        yield return LoadCameraSequence();
        yield return LoadTerrain(phase!.TerrainEffectID);
        foreach (var party in PartyList) party.SetUnitMoveCurve();
    }

    IEnumerator LoadTerrainSequence(int terrainEffectID)
    {
        yield return LoadTerrain(terrainEffectID);
        if (!waveStarted) yield break;
        foreach (var unit in PlayerParty.UnitList) unit.SetTerrainProcs(terrainProcs, nowTerrainEffectType);
        // There is no time for an announcement.
        showTerrainEffect = false;
        SetupTerrainEffect();
        for (var waited = 0f; IsLoadingTerrain(waited); waited += Time.Delta) yield return null;
        ShowTimeLimit();
    }

    IEnumerator LoadTerrain(int id)
    {
        if (id == 0 && rules.TimeLimit > 0) id = TerrainEffectTimeLimit;
        var isNew = id != saveParam.CurrentTerrainEffID;
        showTerrainEffect = isNew && id > 0;
        if (!isNew && !resumeMode) yield break;
        (saveParam.CurrentTerrainEffID, isChangedTerrainEffect, terrainProcs) = (id, isNew, null);
        PlayerParty.ClearTerrainItem();
        var (type, template) = (TerrainEffectType.None, (string?)null);
        if (id == TerrainEffectTimeLimit)
            (type, template) = (TerrainEffectType.LimitTime, BattleConstants.TerrainLimitTimeAssetName);
        else if (id > 0 && MasterUtil.GetTerrainEffectMst(id) is var row && row.TERRAIN_ID == id)
        {
            type = (TerrainEffectType)row.TERRAIN_TYPE;
            if (row.RESOURCE_ID != 0) MasterUtil.GetResourceFile(row.RESOURCE_ID, out template, out _);
            PlayerParty.CheckTerrainResistItem(row);
            terrainProcs = ReadTerrainProcs(row);
            if (Assets.CheckProcess(terrainProcs)) yield return LoadTimelines();
        }
        // The limit has its clock in a terrain that shows nothing, too.
        if (string.IsNullOrEmpty(template) && rules.TimeLimit > 0) template = BattleConstants.TerrainLimitTimeAssetName;
        if (type != nowTerrainEffectType) yield return LoadTerrainEffect(type, template);
    }

    List<ProcessParam>? ReadTerrainProcs(TerrainEffectMst row)
    {
        if (IsTerrainInvalid) return null;
        var texts = MasterUtil.GetTerrainEffectMstAccessor();
        var text = PlayerParty.HasTerrainReductionItem ? row.PROCESS_REDUCEValue(texts) : row.PROCESSValue(texts);
        if (string.IsNullOrEmpty(text)) return null;
        List<ProcessParam> processes = [];
        UnitUtil.GetProcessParam(text, processes, PassiveAffiliation.Terrain, row.TERRAIN_TYPE, 0, false);
        return processes;
    }

    bool IsTerrainInvalid => PlayerParty.HasTerrainInvalidateItem;

    /// <summary>A terrain without a display works all the same.</summary>
    IEnumerator LoadTerrainEffect(TerrainEffectType type, string? template)
    {
        nowTerrainEffectType = type;
        DropPhaseLimit();
        Hud.SetTimerUI(timerUI = null);
        terrainEffect = Hud.CreateTerrainEffect(null);
        if (string.IsNullOrEmpty(template)) yield break;
        var isAnswered = false;
        LanguageManager.Instance.LoadTemplate(template, loaded =>
        {
            isAnswered = true;
            if (this != null) OnLoadedTerrainEffect(loaded);
        });
        while (!isAnswered) yield return null;
    }

    void OnLoadedTerrainEffect(SceneObject? template) => terrainEffect = Hud.CreateTerrainEffect(template);

    void SetupTerrainEffect()
    {
        terrainEffect?.SetSummaryText(GetTerrainSummaryInfo());
        if (saveParam.CurrentTerrainEffID == TerrainEffectTimeLimit) return;
        var localized = Hud.battleLocal;
        var mark = localized == null
            ? null
            : localized.GetSceneObject(IsTerrainInvalid ? "terrainInvalid" : "terrainGuard");
        terrainEffect?.Setup(PlayerParty, mark);
    }

    /// <summary>The messages follow the order of the types.</summary>
    string GetTerrainSummaryInfo() => nowTerrainEffectType is >= TerrainEffectType.Cold and <= TerrainEffectType.Curse
        ? UiMsgUtil.GetUiMsg(UiMsg.MSG_BTL_TERRAINEFF_COLD + (nowTerrainEffectType - TerrainEffectType.Cold))
        : "";

    void SetupTimerUI()
    {
        if (showTerrainEffect || (resumeMode && saveParam.CurrentTerrainEffID > 0)) ShowTimeLimit();
        else SetTimeLimit();
    }

    /// <summary>One that counts already goes on.</summary>
    /// <returns>There is one, and the seconds that items have just granted.</returns>
    (bool, int) SetTimeLimit()
    {
        if (TimeLimit == 0 || IsTerrainInvalid) return default;
        var begins = battleTimer.LimitTime <= 0;
        var extra = begins || showTerrainEffect ? PlayerParty.TerrainEffectParams.Sum() : 0;
        battleTimer.LimitTime = extra + (begins ? GetPlayTime() + TimeLimit : battleTimer.LimitTime);
        return (true, extra);
    }

    /// <summary>The quest's own stays, unless the story has forgiven that it was over.</summary>
    void DropPhaseLimit()
    {
        if (rules.TimeLimit == 0 || battleTimer.IsTimeUp) battleTimer.LimitTime = 0;
    }

    /// <summary>The limit counts whether or not there is a timer to show it.</summary>
    void ShowTimeLimit()
    {
        var (isLimited, extra) = SetTimeLimit();
        timerUI = isLimited ? terrainEffect?.Timer : null;
        terrainEffect?.UseTimer(timerUI is not null);
        // The announcement adds the seconds that items grant, one after another.
        timerUI?.Setup(battleTimer.RemainTime - (showTerrainEffect ? extra : 0), TimeLimit, true);
        Hud.SetTimerUI(timerUI);
        Hud.SetupPassiveLine(timerUI is not null);
        if (!showTerrainEffect) terrainEffect?.ShowFinally();
    }
}
