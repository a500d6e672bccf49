using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Chooses the skills that outfits take along. They come as ids and are kept as flags.</summary>
sealed class UnitSkillEdit() : RequestHandler(URL_UNIT_SKILL_EDIT)
{
    public override void Answer(Exchange exchange)
    {
        var (player, rules) = (exchange.Player, exchange.Rules);
        foreach (var change in exchange.AskAll<T_OPE_UNIT, OpeUnit>())
        {
            var dressId = Numbers.Parse(change.UnitDressId);
            if (!player.Dresses.Has(dressId)) throw Refusal.Unknown;
            var (dress, board) = (rules.Get<UnitDressMst>(dressId).Row, new AbilityBoard(player, rules, dressId));
            var (learned, room) =
                (player.LearnedSkills[dress.UNIT_ID], dress.SKILL_COST + player.Dresses[dressId].CostGrowthSkill);

            var magics = Take<SkillMst>(change.EquipMagicInfo, learned.SkillInfo,
                AbilityPieceType.AbilityPieceTypeMagicLearn, static row => (row.SWITCH_INDEX, row.COST));
            var passives = Take<PassiveSkillMst>(change.EquipPassiveSkillInfo, learned.PassiveSkillInfo,
                AbilityPieceType.AbilityPieceTypePassiveSkillLearn, static row => (row.SWITCH_INDEX, row.COST));
            if (room < 0) throw Refusal.NotNow;
            ref var equipment = ref player.Equipment[dressId];
            (equipment.MagicInfo, equipment.PassiveSkillInfo) = (magics, passives);

            // What the board grants takes no room.
            string Take<T>(string ids, string mastered, AbilityPieceType granting, Func<T, (int Flag, int Cost)> read)
                where T : unmanaged
            {
                var flags = "";
                foreach (var id in Numbers.List(ids, ',').Distinct())
                {
                    var (flag, cost) = read(rules.Get<T>(id).Row);
                    if (!board.Grants(granting).Contains(id))
                        room -= Flags.AreSet(mastered, $"{flag}") ? cost : throw Refusal.NotNow;
                    Flags.Set(ref flags, $"{flag}");
                }
                return flags;
            }
        }
    }
}
