/*
 * Reads what the master tables pack into texts and ranges about arks: the skills they teach, soul
 * costs, purity steps and picture offsets, and formats purity for display. Rows come from
 * MasterUtil, and packed texts are taken apart by PackedText or CommonUtil.SplitParamString.
 * Nothing here is changed after start, so the methods can be called in any order once the master
 * tables are loaded. Methods named TryGet report a missing or malformed entry by returning false.
 */
using Tessary.Master;
using ArkMst = Tessary.Master.ArkMst;

namespace Tessary.Util;

/// <summary>What the master tables tell of arks.</summary>
public static class ArkUtil
{
    /// <summary>Where an ark's picture stands.</summary>
    public enum ArkSSType
    {
        Home = 0,
        Detail = 1,
        Viewer = 2,
        Dictionary = 3,
    }

    /// <summary>A skill that an ark teaches, and what it takes.</summary>
    public record struct LearnSkillInfo(
        int SkillID, string? SkillName, int SkillType, int SkillRole, int ArkLevel, int ArkPurity, int NeedAP)
    {
        public readonly string DebugString() =>
            $"Skill ID:{SkillID}/ Name:{SkillName}/ Type:{SkillType}/ Role:{SkillRole}/ "
            + $"ArkLevel:{ArkLevel}, ArkPurity:{ArkPurity}/ NeedAP:{NeedAP}";
    }

    /// <summary>
    /// Holds these three rarities only; indexing with another one throws, so use TryGetValue where
    /// others can occur.
    /// </summary>
    public static readonly IReadOnlyDictionary<Rare, int> RarityToImageIndex =
        new Dictionary<Rare, int> { [Rare.RareR] = 0, [Rare.RareSR] = 1, [Rare.RareSSR] = 2 };

    public static readonly IReadOnlyDictionary<SoulType, int> SoulTypeToIndex =
        new Dictionary<SoulType, int> { [SoulType.SoulTypeBlue] = 0, [SoulType.SoulTypeRed] = 1 };

    /// <summary>Null for an ark that teaches nothing.</summary>
    public static LearnSkillInfo[]? GetArkSkillInfo(ArkMst arkMstData)
    {
        // The row holds only a reference to its text, which the accessor of the same table
        // resolves.
        var text = MasterUtil.GetArkMstAccessor()?.GetString(arkMstData.LEARNING_SKILL_INFO);
        if (string.IsNullOrEmpty(text)) return null;
        var skills = new List<LearnSkillInfo>();
        foreach (var piece in text.Split(UtilityConst.Connma))
        {
            var entry = new PackedText(piece);
            // A piece is level, purity, skill type and skill id, so "5:20:1:3001" is skill 3001 of
            // type 1 at level 5 and purity 20. Shorter pieces are skipped, and if all are, the
            // result is an empty array and not null.
            if (entry.Count >= 4)
                skills.Add(ReadSkill(entry.Number(0), entry.Number(1), entry.Number(2), entry.Number(3)));
        }
        return [.. skills];
    }

    /// <summary>The souls of each colour; null without an accessor.</summary>
    public static int[]? GetLevelUpRequirementSouls(Accessor<ArkLvMst>? arkLvMstAccessor, ArkLvMst arkLvMstData) =>
        CommonUtil.SplitParamString(arkLvMstAccessor?.GetString(arkLvMstData.SOUL_INFO), UtilityConst.Colon);

    public static int[]? GetGainAPsFromArkPurityMst(ArkPurityMst arkPurityMst) => CommonUtil.SplitParamString(
        arkPurityMst.LEARNING_AP_INFOValue(), UtilityConst.Colon);

    public static bool TryGetQuestSoulCost(int arkId, int arkLv, out int outSoulType, out int outSoulValue) =>
        TryGetQuestSoulCost(MasterUtil.GetArkLvMst(arkId, arkLv), out outSoulType, out outSoulValue);

    /// <summary>The souls that a quest costs with this ark.</summary>
    public static bool TryGetQuestSoulCost(ArkLvMst mstData, out int outSoulType, out int outSoulValue)
    {
        // Exactly two numbers, the soul type and then the amount; any other count is refused.
        var cost = new PackedText(mstData.QUEST_SOUL_COSTValue());
        // Set ahead because the condition below can end before the second number is read.
        outSoulValue = 0;
        if (cost.Count == 2 && cost.TryNumber(0, out outSoulType) && cost.TryNumber(1, out outSoulValue)) return true;
        // The type may have been read already when the amount fails, so it is cleared again.
        outSoulType = 0;
        return false;
    }

    /// <param name="purityLV">Counts the steps of purity; 0 when the ark has none there.</param>
    public static bool TryGetArkPurityMst(out ArkPurityMst arkPurityMst, out int purityLV, int arkId, int purity)
    {
        var steps = MasterUtil.GetArkPurityMstList(arkId);
        // Both ends belong to the range, and the first matching row wins. Without a match Find
        // gives an empty row, whose ARK_ID and DISPORDER of 0 make the result false and the step
        // 0.
        arkPurityMst = steps.Find(row => row.PURITY_LOW <= purity && purity <= row.PURITY_HIGH);
        purityLV = arkPurityMst.DISPORDER;
        return arkPurityMst.ARK_ID != 0;
    }

    /// <summary>
    /// Each place has its own offset column; Home has none and passes 0 as the text reference.
    /// </summary>
    public static Vector3 GetArkSSOffset(ArkSSType ssType, int arkId)
    {
        var ark = MasterUtil.GetArkMst(arkId);
        return PictureOffset.Read(MasterUtil.GetArkMstAccessor().GetString(ssType switch
        {
            ArkSSType.Detail => ark.ARK_SS_DETAIL_OFFSET,
            ArkSSType.Viewer => ark.ARK_SS_VIEW_OFFSET,
            ArkSSType.Dictionary => ark.ARK_SS_DICT_OFFSET,
            _ => 0,
        }));
    }

    /// <param name="purity">1 for a pure ark, which shows no tenths.</param>
    public static string GetArkPurityIndicatorString(float purity, bool conteinsPercent)
    {
        // Only what is pure reads as 100.
        var perMille = Math.Min((int)MathF.Round(purity * 1000), 999);
        // 0.456 becomes 456 and shows 45.6 with a smaller last digit; 0.9996 rounds to 1000, is
        // held at 999 and shows 99.9.
        var text = purity < 1
            ? string.Create(CultureInfo.InvariantCulture, $"{perMille / 10}.<size=-3>{perMille % 10}</size>")
            : "100";
        return conteinsPercent ? text + "<size=-3>%</size>" : text;
    }

    /// <summary>
    /// The parameters follow the order in the packed text, while LearnSkillInfo starts with the id.
    /// Nearly all are int, so the compiler won't notice a swap.
    /// </summary>
    static LearnSkillInfo ReadSkill(int arkLevel, int arkPurity, int skillType, int skillId)
    {
        // Passive skills lie in a table of their own, so the type must be known before the id can
        // be looked up. Their role is given as 0.
        if (skillType == (int)SkillType.SkillTypePassive)
        {
            var passive = MasterUtil.GetPassiveSkillMst(skillId);
            var name = passive.NAMEValue();
            return new(skillId, name, skillType, 0, arkLevel, arkPurity, passive.NEED_AP);
        }
        var skill = MasterUtil.GetSkillMst(skillId);
        return new(
            skillId, skill.NAMEValue(), skillType, skill.SKILL_ROLE,
            arkLevel, arkPurity, skill.NEED_AP);
    }
}
