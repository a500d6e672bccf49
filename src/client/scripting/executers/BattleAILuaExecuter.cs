using LuaNative;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>
/// Runs one unit's script: "start" once, "onNewWave" at each wave's start, for which the battle waits, and "update"
/// whenever the unit may think. What the script decides goes to the log, like the player's commands.
/// </summary>
public sealed partial class BattleAILuaExecuter : BattleAIBaseLuaExecuter
{
    public const string OnNewWaveFuncName = "onNewWave";

    /// <summary>Both the script and the wave have started: whatever ends next has greeted the wave.</summary>
    const int Greeting = 2;
    const int Fighting = 4;
    /// <summary>The battle waits no longer than so many steps for a script that keeps yielding.</summary>
    const int MostStepsHeld = 300;

    public static readonly LuaScript.FunctionBind[] AIFunctions = LuaBinder.Of<BattleAILuaExecuter>();

    /// <summary>Its number among the scripts that the battle waits for.</summary>
    public int luaUID;

    bool userOperating, isMove, isIdle;
    bool holdsBattle;
    int stepsHeld, allStepsHeld;

    public int wavePhase { get; private set; }

    /// <summary>The battle's time; while that stands still for the script, its own steps.</summary>
    protected override float Now =>
        ((Battle != null ? Battle.BattleElapsedFrame : 0) + allStepsHeld) * BattleConstants.Fps;

    bool HasEnded => !isRunning || State == STATE.FINISHED;

    public override void Init()
    {
        base.Init();
        SetOwnUnit();
        SetValue("subUnitId", subUnitId);
        UpdateFuncName = OnNewWaveFuncName;
    }

    public void SetOwnUnit()
    {
        if (ownUnit != null) SetValue("ownUnit", ownUnit.GetUniqueID());
    }

    public void setAiParam(string? aiParam)
    {
        if (!string.IsNullOrEmpty(aiParam)) SetValue("AiParams", AiParams.Parse(aiParam));
    }

    public void UpdateScriptManually()
    {
        if (holdsBattle)
        {
            stepsHeld++;
            allStepsHeld++;
        }
        if (isRunning) UpdateScript();
        if (holdsBattle && (HasEnded || stepsHeld >= MostStepsHeld)) ExitNewWave();
    }

    public override void UpdateScript()
    {
        if (ownUnit != null)
        {
            Tell("userOperating", ref userOperating, ownUnit.IsOperationUnit);
            Tell("isMove", ref isMove, ownUnit.IsUnitState(UnitState.Access));
            Tell("isIdle", ref isIdle, ownUnit.IsUnitState(UnitState.Idle));
        }
        base.UpdateScript();
    }

    public void OnWaveStart()
    {
        wavePhase = Math.Min(wavePhase + 1, Greeting);
        UpdateFuncName = OnNewWaveFuncName;
        stepsHeld = 0;
        if (HasEnded) ExitNewWave();
        else Hold(true);
    }

    public void ExitNewWave()
    {
        wavePhase = Fighting;
        UpdateFuncName = "update";
        Hold(false);
    }

    protected override void InitFunctionTable(List<LuaScript.FunctionBind> list) => list.AddRange(AIFunctions);

    protected override STATE OnEmptyCoroutine(STATE otherStat)
    {
        if (otherStat == STATE.FINISHED && wavePhase == Fighting) return otherStat;
        if (otherStat == STATE.FINISHED) ExitNewWave();
        else if (wavePhase < Greeting) wavePhase++;
        return STATE.BEGIN_UPDATE;
    }

    protected override bool OnFinishScript(bool isExited, bool nextFinished)
    {
        if (wavePhase == Fighting) return !nextFinished;
        if (wavePhase == Greeting) ExitNewWave();
        else wavePhase++;
        return true;
    }

    protected override void OnDestroyed()
    {
        Hold(false);
        base.OnDestroyed();
    }

    void Hold(bool hold)
    {
        holdsBattle = hold;
        Battle.IfExists?.Preparation.Hold(luaUID, hold);
    }

    void Tell(string name, ref bool told, bool value)
    {
        if (told == value) return;
        told = value;
        SetValue(name, value);
    }
}
