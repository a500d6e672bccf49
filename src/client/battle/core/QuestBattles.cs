/*
 * Wraps the quest's singletons behind IBattles, so that a battle needn't know who keeps the save,
 * the missions, the scripts or the encounter effect. Begin clears what an earlier quest left and
 * sets up missions and script globals; LoadScript then adds the quest's script, which UpdateScript
 * and TellScript drive. End takes it all down. The calls on the script pass silently when there is
 * none.
 */
using Tessary.Battle.Log;
using Tessary.Lua;

namespace Tessary.Battle;

/// <summary>What outlasts the single battles of a quest: the saved battle, assets, missions and scripts.</summary>
public sealed class QuestBattles : IBattles
{
    public bool IsScriptRunning => Script != null && Script.IsRunning();

    static QuestLuaExecuter? Script => QuestLuaExecuter.Instance;

    public BattleSave.Result LoadSave(out SavedBattle save)
    {
        var result = BattleSave.LoadFromFile();
        // The save is filled only for Ok with a loaded instance; otherwise it is default, and the
        // caller must go by the result.
        save = result == BattleSave.Result.Ok && BattleSave.Instance is { } loaded
            ? new(loaded.status, loaded.QuestID, loaded.MagicNumber, loaded.GetStartTime())
            : default;
        return result;
    }

    public void DiscardSave() => BattleSave.DestroyInstance();

    public void ExpireSave() => BattleSave.Instance?.Expire();

    public void Save(BattleSave.Status status, bool stampsStart)
    {
        // Nothing of an earlier run belongs in a new one.
        if (stampsStart) DiscardSave();
        BattleSave.CreateInstance().SaveQuest(status, stampsStart);
    }

    public int Restore()
    {
        // Phase 0 also stands for having nothing to restore.
        if (BattleSave.Instance is not { } save) return 0;
        save.dat.Load();
        return save.QuestPhase;
    }

    public IEnumerator FinishArena()
    {
        var log = BattleLogRecorder.LoadFromFile(out var crc);
        // Nothing is sent if Kept makes no report of the log and its checksum.
        if (ArenaReport.Kept(log, crc) is { } report) yield return report.Send();
    }

    public void Begin(int questId)
    {
        End();
        QuestMissionManager.Instance.Init(questId);
        LuaGlobal.CreateInstance().Init(null, false);
    }

    public void End()
    {
        AssetManager.InstanceOrNull?.Dispose();
        AssetManager.Destroy();
        QuestMissionManager.Destroy();
        EngineObject.Destroy(Script);
        LuaGlobal.Instance.IfExists?.Dispose();
    }

    public void EvaluateMissions() => QuestMissionManager.Instance.Evaluate(isFinally: true);

    public IEnumerator LoadScript(string assetName)
    {
        var globals = LuaGlobal.CreateInstance();
        var script = QuestLuaExecuter.CreateInstance();
        script.LoadScript(assetName);
        yield return globals.ScriptMng.CreateScript();
        // The globals get ready before the quest's script, and both only after the script manager
        // has finished creating.
        globals.PrepareScript();
        script.PrepareScript();
    }

    public void UpdateScript() => Script.IfExists?.UpdateMe();

    public void TellScript(int phaseNo, int phaseType) => Script.IfExists?.OnNewPhase(phaseNo, phaseType);

    public IEnumerator LoadEncounter()
    {
        // Loaded once; KeepAlive then carries it across scenes.
        if (EncountEffect.Instance != null) yield break;
        yield return EncountEffect.LoadEncountEffect(static effect =>
        {
            if (effect != null) Scenes.KeepAlive(effect.Owner);
        });
    }

    public void PlayEncounter(IReadOnlyList<Camera> cameras, Canvas over, Action covered)
    {
        // Without the effect the callback still runs, at once, so whoever waits for the cover goes
        // on.
        if (EncountEffect.Instance == null) covered();
        else EncountEffect.Instance.Setup(cameras, over.Transform, covered);
    }

    public void HideEncounter() => EncountEffect.Instance.IfExists?.Hide(false);

    public void ShowBackground(Vantrel.Scene scene, bool show)
    {
        if (show) BgUtils.ShowBg(scene);
        else BgUtils.HideBg(scene);
    }
}
