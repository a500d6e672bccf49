/*
 * Checks the ids of skills that ark lessons and ability pieces refer to, by handing each to
 * CellForm with the row word of either SkillMst or PassiveSkillMst. Which of the two applies
 * depends on the type written beside the id. Mistakes of arks come before those of pieces.
 */
using Tessary.Constants.Game;
using Tessary.Master;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>
/// What arks and boards teach must be there: with an ark that teaches nothing real, no quest could be brought to its
/// end.
/// </summary>
static class TeachingCheck
{
    static readonly WordAttribute skill = new RowAttribute<SkillMst>(), passive = new RowAttribute<PassiveSkillMst>();

    /// <summary>
    /// Lessons are parted by commas, their fields by colons; the third is the type and the fourth
    /// the id. An empty cell gives one lesson with a single field, which the pattern passes over.
    /// Any type but the passive one is looked up as a skill.
    /// </summary>
    public static IEnumerable<ContentException> Run(MasterTables master) =>
        (from ark in master["ARK_MST"]
         from lesson in ark["LEARNING_SKILL_INFO"].Split(',')
         where lesson.Split(':') is [_, _, var type, var id, ..]
            && CellForm.FaultOf(type == $"{(int)SkillType.SkillTypePassive}" ? passive : skill, id, master) is not null
         select ark.Mistake($"LEARNING_SKILL_INFO: no skill of that type is \"{lesson}\"")).Concat(
            from piece in master["UNIT_DRESS_ABILITY_PIECE_MST"]
            let word = WordOf((AbilityPieceType)piece.Number("ABILITY_PIECE_TYPE"))
            where word is not null
            let fault = CellForm.FaultOf(word, piece["PARAM"].Split(':')[0], master)
            where fault is not null
            select piece.Mistake($"PARAM: {fault}"));

    /// <summary>
    /// Null stands for pieces that teach no skill; their PARAM isn't looked at here.
    /// </summary>
    static WordAttribute? WordOf(AbilityPieceType type) => type switch
    {
        AbilityPieceType.AbilityPieceTypeSkillLearn or AbilityPieceType.AbilityPieceTypeSkillEnhance
            or AbilityPieceType.AbilityPieceTypeMagicLearn => skill,
        AbilityPieceType.AbilityPieceTypePersonalLearn or AbilityPieceType.AbilityPieceTypePersonalEnhance
            or AbilityPieceType.AbilityPieceTypePassiveSkillLearn => passive,
        _ => null,
    };
}
