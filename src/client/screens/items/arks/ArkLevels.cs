using Tessary.Master;

namespace Tessary.UI;

/// <summary>What an ark gives and costs at a level.</summary>
static class ArkLevels
{
    public const int StatusCount = 6;

    /// <summary>From HP to MND.</summary>
    public static int[] Status(UIArkData ark, int level) => Status(MasterUtil.GetArkLvMst(ark.arkMstId, level));

    public static int[] Status(ArkLvMst row) => [row.HP, row.MP, row.ATK, row.DEF, row.MATK, row.MDEF];

    public static int[] Status(UnitParameter values) =>
        [values.Hp, values.Mp, values.Atk, values.Def, values.Matk, values.Mdef];

    public static int[] Status(StatusParam values) =>
        [values.Hp, values.Mp, values.Atk, values.Def, values.Matk, values.Mdef];

    /// <summary>The souls that lead from this level to the next.</summary>
    public static (int Blue, int Red) UpgradeCost(UIArkData ark, int level) =>
        ArkUtil.GetLevelUpRequirementSouls(MasterUtil.GetArkLvMstAccessor(),
            MasterUtil.GetArkLvMst(ark.arkMstId, level))
            is [var blue, var red, ..] ? (blue, red) : (0, 0);

    /// <summary>The souls that it takes to bring the ark on a quest: one colour or none.</summary>
    public static (int Blue, int Red) QuestCost(UIArkData ark)
    {
        ArkUtil.TryGetQuestSoulCost(ark.arkMstId, ark.lv, out var type, out var cost);
        return (SoulType)type == SoulType.SoulTypeRed ? (0, cost) : (cost, 0);
    }

    public static ArkUtil.LearnSkillInfo[] Skills(UIArkData ark) =>
        ArkUtil.GetArkSkillInfo(MasterUtil.GetArkMst(ark.arkMstId)) ?? [];

    public static float PurityRate(UIArkData ark, int purity) => ark.maxPurity < 1 ? 0 : (float)purity / ark.maxPurity;
}
