/*
 * Collects the skills and effects that a script names and loads them in two routines, whose
 * progress shows in IsEffectLoading. Skills wait in a list until LoadStartSkill, while effects go
 * straight to EffectManager. LoadSkills ends by starting LoadEffects, so whoever orders skills
 * gets the pending effects fetched as well.
 */
using Tessary.Battle.Effect;

namespace Tessary.Battle;

/// <summary>The skills and effects that a quest's script orders, for units that bring neither along.</summary>
public sealed class ScriptOrders(BattleManager battle)
{
    readonly List<BattleSkill> skills = [];
    bool loadsSkills, loadsEffects;

    public bool IsEffectLoading => loadsSkills || loadsEffects;

    /// <summary><see cref="LoadStartSkill"/> fetches all that are ordered.</summary>
    public void LoadSkill(int skillId)
    {
        var row = MstManager.Instance.GetSkillMst(skillId);
        if (!AssetManager.Instance.LoadRegistTimeLine(row)) return;
        var skill = new BattleSkill(row, 1, 0);
        // With uid 0 the key comes from the skill's own id, and Find gives null for such a skill.
        battle.SkillIds.Register(0, skill, 0);
        skills.Add(skill);
    }

    public void LoadStartSkill()
    {
        if (skills.Count == 0) return;
        loadsSkills = true;
        battle.StartRoutine(LoadSkills());
    }

    /// <summary><see cref="LoadStartEffect"/> fetches all that are ordered.</summary>
    public static void LoadEffect(int effId)
    {
        var row = MstManager.Instance.GetEffectMst(effId);
        // A row that bears another id than the one asked for is not loaded.
        if (row.EffectId == effId) EffectManager.Instance.LoadEntry(row);
    }

    public void LoadStartEffect() => battle.StartRoutine(LoadEffects());

    IEnumerator LoadSkills()
    {
        yield return BattleLoading.LoadTimelines();
        foreach (var skill in skills) AssetManager.Instance.AnalysisTimeLine(skill);
        skills.Clear();
        // Started while loadsSkills is still set, so that IsEffectLoading does not report the end
        // before the effects have had their start.
        LoadStartEffect();
        loadsSkills = false;
    }

    IEnumerator LoadEffects()
    {
        loadsEffects = true;
        var effects = EffectManager.Instance;
        if (effects.LoadAssetStart())
        {
            while (!effects.IsAssetLoaded()) yield return null;
            effects.StartCreate();
            yield return effects.IsSetUp();
        }
        else yield return null;
        loadsEffects = false;
    }
}
