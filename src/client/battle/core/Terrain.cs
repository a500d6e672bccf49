using Ovrane.Localization;
using Tessary.Master;

namespace Tessary.Battle;

/// <summary>
/// What the ground of a phase does to the party, and the time limit, which is shown as a terrain of its own.
/// </summary>
public sealed class Terrain(BattleManager battle)
{
    /// <summary>Has no row.</summary>
    const int TimeLimitId = 12345;

    ITimerDisplay? timer;

    public TerrainEffectType Type { get; private set; }

    /// <summary>What it does to each unit of the party; null for nothing.</summary>
    public List<ProcessParam>? Procs { get; private set; }

    public ITerrainDisplay? Display { get; private set; }

    /// <summary>The coming wave announces it.</summary>
    public bool IsAnnounced { get; private set; }

    /// <summary>In seconds; 0 for none. Under water a phase has one of its own, unless the quest has.</summary>
    public int TimeLimit => QuestLimit > 0 ? QuestLimit
        : Type == TerrainEffectType.Water ? (int)BattleConstants.GetUnderWaterLimitTime() : 0;

    public TerrainItems Items { get; private set; } = TerrainItems.None;

    /// <summary>An item makes it harmless.</summary>
    public bool IsInvalid => Items.Cancelling is not null;

    int QuestLimit => battle.Rules.TimeLimit;
    int Id => battle.saveParam.CurrentTerrainEffID;

    public IEnumerator Load(int id)
    {
        if (id == 0 && QuestLimit > 0) id = TimeLimitId;
        var isNew = id != Id;
        IsAnnounced = isNew && id > 0;
        if (!isNew && !battle.SavePoints.IsResuming) yield break;
        (battle.saveParam.CurrentTerrainEffID, battle.Changes.Terrain, Procs) = (id, isNew, null);
        Items = TerrainItems.None;
        var (type, template) = (TerrainEffectType.None, (string?)null);
        if (id == TimeLimitId)
            (type, template) = (TerrainEffectType.LimitTime, BattleConstants.TerrainLimitTimeAssetName);
        else if (id > 0 && MasterUtil.GetTerrainEffectMst(id) is var row && row.TERRAIN_ID == id)
        {
            type = (TerrainEffectType)row.TERRAIN_TYPE;
            if (row.RESOURCE_ID != 0) MasterUtil.GetResourceFile(row.RESOURCE_ID, out template, out _);
            Items = TerrainItems.Against(row);
            Procs = ReadProcs(row);
            if (AssetManager.Instance.CheckProcess(Procs)) yield return BattleLoading.LoadTimelines();
        }
        // The limit has its clock in a terrain that shows nothing, too.
        if (string.IsNullOrEmpty(template) && QuestLimit > 0) template = BattleConstants.TerrainLimitTimeAssetName;
        if (type != Type) yield return LoadDisplay(type, template);
    }

    /// <summary>For a script, in the middle of a wave. There is no time for an announcement.</summary>
    public void ChangeTo(int id) => battle.StartRoutine(Change(id));

    IEnumerator Change(int id)
    {
        yield return Load(id);
        if (!battle.waveStarted) yield break;
        foreach (var unit in battle.PlayerParty.UnitList) unit.SetTerrainProcs(Procs, Type);
        IsAnnounced = false;
        SetUpDisplay();
        for (var waited = 0f; IsLoading(waited); waited += Time.Delta) yield return null;
        ShowTimeLimit();
    }

    /// <param name="waited">Seconds.</param>
    public bool IsLoading(float waited) =>
        Display?.IsLoaded() == false && !BattleManager.IsOverdue(waited, "the terrain's display");

    public void SetUpDisplay()
    {
        Display?.SetSummaryText(GetSummary());
        if (Id == TimeLimitId) return;
        var localized = battle.Hud.battleLocal;
        var mark = localized == null ? null : localized.GetSceneObject(IsInvalid ? "terrainInvalid" : "terrainGuard");
        Display?.Setup(Items, mark);
    }

    public void BeginTimeLimit()
    {
        if (IsAnnounced || (battle.SavePoints.IsResuming && Id > 0)) ShowTimeLimit();
        else SetTimeLimit();
    }

    /// <summary>The quest's own stays, unless the story has forgiven that it was over.</summary>
    public void DropTimeLimit()
    {
        if (QuestLimit == 0 || battle.battleTimer.IsTimeUp) battle.battleTimer.LimitTime = 0;
    }

    public void ShowTime() => timer?.SetTime(battle.battleTimer.RemainTime);

    /// <summary>The timer shows the very time that was left.</summary>
    public void ShowFinalTime() => timer?.Setup(battle.battleTimer.RemainTime, TimeLimit, true);

    List<ProcessParam>? ReadProcs(TerrainEffectMst row)
    {
        if (IsInvalid) return null;
        var text = Items.Softening is not null ? row.PROCESS_REDUCEValue() : row.PROCESSValue();
        if (string.IsNullOrEmpty(text)) return null;
        List<ProcessParam> processes = [];
        UnitUtil.GetProcessParam(text, processes, PassiveAffiliation.Terrain, row.TERRAIN_TYPE, 0, false);
        return processes;
    }

    /// <summary>A terrain without a display works all the same.</summary>
    IEnumerator LoadDisplay(TerrainEffectType type, string? template)
    {
        Type = type;
        DropTimeLimit();
        timer = null;
        battle.Hud.SetTimerUI(null);
        Display = battle.Hud.CreateTerrainEffect(null);
        if (string.IsNullOrEmpty(template)) yield break;
        var isAnswered = false;
        LanguageManager.Instance.LoadTemplate(template, loaded =>
        {
            isAnswered = true;
            if (battle != null) Display = battle.Hud.CreateTerrainEffect(loaded);
        });
        while (!isAnswered) yield return null;
    }

    /// <summary>The messages follow the order of the types.</summary>
    string GetSummary() => Type is >= TerrainEffectType.Cold and <= TerrainEffectType.Curse
        ? Wording.Of(UiMsg.MSG_BTL_TERRAINEFF_COLD + (Type - TerrainEffectType.Cold))
        : "";

    /// <summary>One that counts already goes on.</summary>
    /// <returns>There is one, and the seconds that items have just granted.</returns>
    (bool, int) SetTimeLimit()
    {
        if (TimeLimit == 0 || IsInvalid) return default;
        var clock = battle.battleTimer;
        var begins = clock.LimitTime <= 0;
        var extra = begins || IsAnnounced ? Items.Seconds.Sum() : 0;
        clock.LimitTime = extra + (begins ? clock.TotalElapsedTime + TimeLimit : clock.LimitTime);
        return (true, extra);
    }

    /// <summary>The limit counts whether or not there is a timer to show it.</summary>
    void ShowTimeLimit()
    {
        var (isLimited, extra) = SetTimeLimit();
        timer = isLimited ? Display?.Timer : null;
        Display?.UseTimer(timer is not null);
        // The announcement adds the seconds that items grant, one after another.
        timer?.Setup(battle.battleTimer.RemainTime - (IsAnnounced ? extra : 0), TimeLimit, true);
        battle.Hud.SetTimerUI(timer);
        battle.Hud.SetupPassiveLine(timer is not null);
        if (!IsAnnounced) Display?.ShowFinally();
    }
}
