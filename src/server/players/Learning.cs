/*
 * Turns points earned with an ark into a unit's progress on skills. AddPoints picks the lessons
 * that the ark's level and purity allow and scales the points by Rates. The Learn overloads keep
 * the sum per unit and skill until it reaches the skill's need; Master then sets the learned flag
 * and offers the skill to the unit's outfits through Loadout.
 */
namespace Vantrel.Server.Players;

/// <summary>Units learn skills from the arks that they carry.</summary>
sealed class Learning(Player player, MasterRules rules)
{
    /// <summary>Brings the unit closer to all skills that the ark is good enough to teach.</summary>
    public void AddPoints(int unitId, int arkId, int points)
    {
        var (ark, texts) = rules.Get<ArkMst>(arkId);
        var own = player.Arks[arkId];
        var rates = Rates(own);
        var lessons = Numbers.Lists(ark.LEARNING_SKILL_INFOValue(texts), ',', ':')
            .Where(static lesson => lesson.Length >= 4).ToList();
        for (var i = 0; i < lessons.Count; i++)
        {
            if (lessons[i] is not [var level, var purity, var type, var skill, ..] || own.Lv < level
                || own.Purity < purity)
                continue;
            // The index also counts lessons skipped above, so rates stay matched by position. With
            // rates 2:3 and 10 points, the second lesson gains 30 and a third gains 10.
            var gain = points * (i < rates.Length ? rates[i] : 1);
            if (type == (int)SkillType.SkillTypePassive) Learn(player.PassiveSkills.All, unitId, skill, gain);
            else Learn(player.Skills.All, unitId, skill, gain);
        }
    }

    int[] Rates(ArkInfo own)
    {
        var steps = rules.All<ArkPurityMst>();
        var step = steps.FirstOrDefault(
            step => step.ARK_ID == own.ArkID && step.PURITY_LOW <= own.Purity && own.Purity <= step.PURITY_HIGH);
        return Numbers.List(step.LEARNING_AP_INFOValue(steps), ':');
    }

    void Learn(List<UnitSkillInfo> lessons, int unitId, int skillId, int gain)
    {
        var rule = rules.Get<SkillMst>(skillId).Row;
        ref var learned = ref player.LearnedSkills[unitId].SkillInfo;
        if (Flags.AreSet(learned, $"{rule.SWITCH_INDEX}")) return;
        // Without an entry, the earlier points count as 0. The old entry goes before the new sum
        // is added, so one row per unit and skill remains.
        var points = gain + lessons.Find(lesson => lesson.UnitID == unitId && lesson.SkillID == skillId).Ap;
        lessons.RemoveAll(lesson => lesson.UnitID == unitId && lesson.SkillID == skillId);
        // Reaching the need leaves no entry and drops any surplus; from then on the flag alone
        // records the skill.
        if (points >= rule.NEED_AP) Master(ref learned, rule.SWITCH_INDEX, unitId, skillId, isPassive: false);
        else lessons.Add(new UnitSkillInfo { UnitID = unitId, SkillID = skillId, Ap = points });
    }

    void Learn(List<UnitPassiveSkillInfo> lessons, int unitId, int skillId, int gain)
    {
        var rule = rules.Get<PassiveSkillMst>(skillId).Row;
        ref var learned = ref player.LearnedSkills[unitId].PassiveSkillInfo;
        if (Flags.AreSet(learned, $"{rule.SWITCH_INDEX}")) return;
        var points = gain + lessons.Find(lesson => lesson.UnitID == unitId && lesson.PassiveSkillID == skillId).Ap;
        lessons.RemoveAll(lesson => lesson.UnitID == unitId && lesson.PassiveSkillID == skillId);
        if (points >= rule.NEED_AP) Master(ref learned, rule.SWITCH_INDEX, unitId, skillId, isPassive: true);
        else lessons.Add(new UnitPassiveSkillInfo { UnitID = unitId, PassiveSkillID = skillId, Ap = points });
    }

    void Master(ref string learned, int flag, int unitId, int skillId, bool isPassive)
    {
        // This writes through the reference into the player's LearnedSkills. It must come before
        // Add, whose TryChoose refuses a skill that is neither learned nor granted by the board.
        Flags.Set(ref learned, $"{flag}");
        foreach (var dress in player.Dresses)
            if (rules.Get<UnitDressMst>(dress.UnitDressID).Row.UNIT_ID == unitId)
                new Loadout(player, rules, dress.UnitDressID).Add(skillId, isPassive);
    }
}
