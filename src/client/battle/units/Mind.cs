using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

/// <summary>The script that decides for a unit, and when it is asked.</summary>
public sealed class Mind(BattleUnit unit)
{
    /// <summary>An idle unit thinks in each step, a busy one in every fifth.</summary>
    const int BusyInterval = 5;

    /// <summary>The phase of a script that is ready for the wave.</summary>
    const int WavePhaseReady = 4;

    string scriptName = "";
    string? parameter;

    /// <summary>Steps since its last thought.</summary>
    int waited = 1;

    /// <summary>Null for a unit that does nothing by itself.</summary>
    public BattleAILuaExecuter? Script { get; set; }

    public void CreateScript()
    {
        if (Script != null) return;
        Script = unit.Get<BattleAILuaExecuter>();
        if (Script == null)
        {
            unit.Visibility.ShowFigure(true);
            Script = unit.Owner.Add<BattleAILuaExecuter>();
        }
        Script.ownUnit = unit;
        Script.subUnitId = unit.subUnitId;
        Script.manager = unit.manager;
        Script.isArena = unit.manager.IsArena;
        Script.luaUID = unit.manager.GetNewLuaUID();
    }

    /// <param name="parameter">For the script to read.</param>
    public void Load(string scriptName, string? parameter)
    {
        CreateScript();
        LuaGlobal.CreateInstance().ScriptMng.LoadScript(scriptName);
        this.scriptName = scriptName;
        this.parameter = parameter;
    }

    /// <summary>A clone thinks as its model does.</summary>
    public void Copy(Mind model)
    {
        if (model.Script == null) return;
        CreateScript();
        scriptName = model.scriptName;
        parameter = model.parameter;
    }

    /// <summary>Once all scripts are loaded.</summary>
    public void Prepare()
    {
        if (Script == null) return;
        LuaGlobal.CreateInstance().ScriptMng.Run(Script, scriptName);
        Script.setAiParam(parameter);
        if (unit.HideFlg) unit.Visibility.ShowFigure(false);
    }

    public void ThinkWhileIdle() => Think(1);

    public void ThinkWhileBusy()
    {
        if (!unit.IsOperationUnit) Think(BusyInterval);
    }

    /// <returns>It has thought of something else to do.</returns>
    public bool DecidesWhileBusy()
    {
        ThinkWhileBusy();
        return !unit.IsOperationUnit && !unit.manager.IsPlayback
            && unit.manager.LogMng.IsContains(unit, BtlLogType.ActionDecision);
    }

    void Think(int interval)
    {
        if (unit.manager.IsPlayback || Script == null || unit.Holds.IsPulled) return;
        if (unit.IsOperationUnit && !unit.manager.Steering.IsAutoBattle(true))
        {
            // The player sees whom his next blow would meet.
            if (unit.Aim.GetOpponentTargetUnit() is not { Exists: true, Stands: true }) unit.Aim.SetDefaultTarget();
            return;
        }
        if (++waited < interval) return;
        waited = 0;
        if (!unit.SharesDisables || !unit.Status.IsBadStatus(BadStatusType.Paralysis)) Script.UpdateScriptManually();
    }

    /// <summary>It has just begun something.</summary>
    public void Rest() => waited = 0;

    /// <summary>Its next thought comes a step sooner.</summary>
    public void Hurry() => waited++;

    /// <summary>A script that waits goes on counting.</summary>
    public void StepTimer() => Script.IfExists?.UpdateTimer();

    public void Tell(string name, BattleUnit? target) =>
        Script.IfExists?.SetValue(name, target != null ? target.GetUniqueID() : 0);

    public void BeginWave()
    {
        Script.IfExists?.OnWaveStart();
        foreach (var sub in unit.SubUnits) sub.Mind.BeginWave();
    }

    /// <summary>Until it is ready for the wave.</summary>
    public void PrepareForWave()
    {
        if (Script != null && Script.wavePhase != WavePhaseReady) Script.UpdateScriptManually();
        foreach (var sub in unit.SubUnits) sub.Mind.PrepareForWave();
    }
}
