using Tessary.Battle.Log;
using static Tessary.Battle.Unit.UnitBuffBase;

namespace Tessary.Battle.Unit;

// The script that decides for it, and the start and end of its waves.
public abstract partial class BattleUnit
{
    /// <summary>An idle unit thinks in each step, a busy one in every fifth.</summary>
    const int BusyAiInterval = 5;

    /// <summary>The phase of a script that is ready for the wave.</summary>
    const int WavePhaseReady = 4;

    public BattleAILuaExecuter? luaExecuter;

    string scriptName = "";
    string? aiParam;
    int aiInterval = 1;

    public BattleAILuaExecuter? GetLuaExecuter() => luaExecuter;

    public void CreateAI()
    {
        if (luaExecuter != null) return;
        luaExecuter = Get<BattleAILuaExecuter>();
        if (luaExecuter == null)
        {
            ShowSceneObject(true);
            luaExecuter = Owner.Add<BattleAILuaExecuter>();
        }
        luaExecuter.ownUnit = this;
        luaExecuter.subUnitId = subUnitId;
        luaExecuter.manager = manager;
        luaExecuter.isArena = manager.IsArena;
        luaExecuter.luaUID = manager.GetNewLuaUID();
    }

    public void LoadAI(string scriptName, string? aiParam)
    {
        CreateAI();
        LuaGlobal.CreateInstance().ScriptMng.LoadScript(scriptName);
        (this.scriptName, this.aiParam) = (scriptName, aiParam);
    }

    public void LoadAIForClone(BattleUnit source)
    {
        if (source.luaExecuter == null) return;
        CreateAI();
        (scriptName, aiParam) = (source.scriptName, source.aiParam);
    }

    public void PrepareAI()
    {
        if (luaExecuter == null) return;
        LuaGlobal.CreateInstance().ScriptMng.Run(luaExecuter, scriptName);
        luaExecuter.setAiParam(aiParam);
        if (HideFlg) ShowSceneObject(false);
    }

    /// <summary>Steps its script on every so many calls.</summary>
    public void UpdateAI(int interval)
    {
        if (manager.IsPlayback || luaExecuter == null || IsHeld) return;
        if (IsOperationUnit && !manager.Steering.IsAutoBattle(true))
        {
            // The player sees whom his next blow would meet.
            if (Aim.GetOpponentTargetUnit() is not { Exists: true, Stands: true }) Aim.SetDefaultTarget();
            return;
        }
        if (++aiInterval < interval) return;
        aiInterval = 0;
        if (!SharesDisables || !Status.IsBadStatus(BadStatusType.Paralysis)) luaExecuter.UpdateScriptManually();
    }

    void ThinkWhileBusy()
    {
        if (!IsOperationUnit) UpdateAI(BusyAiInterval);
    }

    /// <summary>True when it has thought of something else to do.</summary>
    bool DecidesWhileBusy()
    {
        ThinkWhileBusy();
        return !IsOperationUnit && !manager.IsPlayback && manager.LogMng.IsContains(this, BtlLogType.ActionDecision);
    }

    public void UpdateAIForWaveStart()
    {
        if (luaExecuter != null && luaExecuter.wavePhase != WavePhaseReady) luaExecuter.UpdateScriptManually();
        foreach (var sub in SubUnits)
            sub.UpdateAIForWaveStart();
    }

    public void OnWaveStartForAI()
    {
        if (luaExecuter != null) luaExecuter.OnWaveStart();
        foreach (var sub in SubUnits)
            sub.OnWaveStartForAI();
    }

    public void ResetAI()
    {
        Aim.ChooseTarget(null);
        Aim.SetTargetUnit(null);
        foreach (var sub in SubUnits)
            sub.ResetAI();
    }

    public virtual void OnActionStart(bool isFirstWave, List<ProcessParam>? terrainProcs,
        TerrainEffectType terrainEffType)
    {
        Hud.ResetPlateHp();
        BulletWorks.OfWave.Clear();
        if (subUnitId != 0) return;
        ApplySpRecoverValue();
        Status.OnWaveStart(isFirstWave, terrainProcs, terrainEffType);
        ApplyTargetability();
        ResetAI();
        Aim.SetDefaultTarget();
    }

    public virtual void OnWaveEnd(bool isWin) => hiddenTargetMarkerByTimelines.Clear();

    /// <summary>Makes it look as its restored fields say.</summary>
    public void OnResumeContinue()
    {
        if (subUnitId != 0) return;
        Status.UnitTriggers.Clear();
        ApplyTargetability();
        ResetAI();
        ApplyScale();
        if (!HideFlg && Status.IsAlive && !Presence.IsLeaving)
        {
            shouldBeShowStatus = true;
            ShowShadow(true, true);
            PlayIdleMotion();
            ReserveNextState(UnitState.Idle);
            Rindle.SetDeathAlpha(1, 0);
            ApplyShow();
        }
        else if (IsDead)
        {
            Rindle.SetDeathAlpha(0, 0);
            ReserveNextState(UnitState.Dead);
        }
        else
        {
            ShowSceneObject(false);
        }
    }
}
