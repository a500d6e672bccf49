/*
 * Runs the loading of units as one coroutine, LoadUnitSequence, whose steps build on each other:
 * timelines, skills, effects, scripts, then the finished units. StartLoadUnit runs it again for
 * units added later. Until it ends, initializedUnits stays false; loadEffectBusy covers effects
 * and sound, which may outlast it.
 */
namespace Tessary.Battle;

/// <summary>
/// The timelines, effects, scripts and figures that units need, and what a quest's script orders besides.
/// </summary>
public sealed partial class BattleManager
{
    bool requireSetupEffects, loadEffectBusy;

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
        // Parsing the skills can ask for more timelines, so loading repeats until Assets wants
        // none.
        foreach (var party in PartyList) party.ParseUnitSkills();
        while (Assets.BeShouldLoadTimeline()) yield return LoadTimelines();

        loadEffectBusy = true;
        if (Effects.LoadAssetStart())
        {
            for (var since = Time.Now; !Effects.IsAssetLoaded(Time.Now - since);) yield return null;
            Effects.StartCreate();
            StartRoutine(Effects.IsSetUp());
            // Makes LoadEffectSequence wait for the creation started above; when no effect assets
            // had to load, that wait is skipped.
            requireSetupEffects = true;
        }
        // Without loadComplete the effects finish alongside, and the units may be ready while
        // loadEffectBusy is still true.
        if (loadComplete) yield return LoadEffectSequence();
        else StartRoutine(LoadEffectSequence());
        var scripts = LuaGlobal.CreateInstance();
        yield return scripts.ScriptMng.CreateScript();

        RindleManager.Instance.PauseLoad(false);
        while (!IsCompCreateUnit()) yield return null;
        if (isFirst)
        {
            scripts.PrepareScript();
            // Values kept in Progress are put back only on the first load, after the script is
            // prepared.
            if (Progress.GlobalParam is { } kept) scripts.LoadAIGlobalParam(kept);
        }
        CompletedCreateUnit(init: isFirst, restart: false);
        // Set last, so whoever waits for it finds every party completed.
        initializedUnits = true;
    }

    public static IEnumerator LoadTimelines()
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
        // The name is the outfit's id followed by 2: outfit 1234 looks up "Skill_12342". An id of
        // 0 is returned without registering anything.
        var id = MasterUtil.GetResourceMstByAssetName($"Skill_{unitDressID}2").RESOURCE_ID;
        if (id != 0) Assets.RegisterEffectTimeline(id);
        return id;
    }
}
