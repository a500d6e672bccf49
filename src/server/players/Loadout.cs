namespace Vantrel.Server.Players;

/// <summary>The magic and the passives that an outfit takes along. They come as ids and are kept as flags.</summary>
sealed class Loadout(Player player, MasterRules rules, int dressId)
{
    /// <returns>False, and all stays as it was, when something isn't learned or there is no room for it.</returns>
    public bool TryChoose(IEnumerable<int> magics, IEnumerable<int> passives)
    {
        var dress = rules.Get<UnitDressMst>(dressId).Row;
        var board = new AbilityBoard(player, rules, dressId);
        var learned = player.LearnedSkills[dress.UNIT_ID];
        var room = dress.SKILL_COST + player.Dresses[dressId].CostGrowthSkill;

        var magicFlags = Take<SkillMst>(magics, learned.SkillInfo,
            AbilityPieceType.AbilityPieceTypeMagicLearn, static row => (row.SWITCH_INDEX, row.COST));
        var passiveFlags = Take<PassiveSkillMst>(passives, learned.PassiveSkillInfo,
            AbilityPieceType.AbilityPieceTypePassiveSkillLearn, static row => (row.SWITCH_INDEX, row.COST));
        if (room < 0 || magicFlags is null || passiveFlags is null) return false;
        ref var equipment = ref player.Equipment[dressId];
        equipment.MagicInfo = magicFlags;
        equipment.PassiveSkillInfo = passiveFlags;
        return true;

        // What the board grants takes no room.
        string? Take<T>(IEnumerable<int> ids, string mastered, AbilityPieceType granting,
            Func<T, (int Flag, int Cost)> read) where T : unmanaged
        {
            var flags = "";
            foreach (var id in ids.Distinct())
            {
                var (flag, cost) = read(rules.Get<T>(id).Row);
                if (!board.Grants(granting).Contains(id))
                {
                    if (!Flags.AreSet(mastered, $"{flag}")) return null;
                    room -= cost;
                }
                Flags.Set(ref flags, $"{flag}");
            }
            return flags;
        }
    }

    /// <summary>What was just learned comes along if there is room.</summary>
    public void Add(int skillId, bool isPassive)
    {
        var equipment = player.Equipment[dressId];
        var magics = Chosen<SkillMst>(equipment.MagicInfo, static row => (row.SKILL_ID, row.SWITCH_INDEX));
        var passives = Chosen<PassiveSkillMst>(
            equipment.PassiveSkillInfo, static row => (row.PASSIVE_SKILL_ID, row.SWITCH_INDEX));
        (isPassive ? passives : magics).Add(skillId);
        TryChoose(magics, passives);
    }

    List<int> Chosen<T>(string flags, Func<T, (int Id, int Flag)> read) where T : unmanaged =>
        [.. rules.All<T>().Select(read).Where(skill => skill.Flag > 0 && Flags.AreSet(flags, $"{skill.Flag}"))
            .Select(static skill => skill.Id)];
}
