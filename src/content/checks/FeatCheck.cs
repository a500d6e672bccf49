/*
 * Checks that each mission of three tables has a type that something counts towards, and a PARAM
 * that fits this type. Run casts MISSION_TYPE to the enum, splits PARAM at its commas and hands
 * both to FaultOf, which looks the type up in feats and returns the first fault, or null. A
 * mission thus gets one mistake at most, and a type needs its entry in feats before a mission can
 * use it.
 */
using Tessary.Constants.Game;
using Tessary.Master;
using Tessary.UI.Data;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Finds missions that nobody could ever finish.</summary>
static class FeatCheck
{
    static readonly string[] tables = ["MISSION_MST", "EVENT_MISSION_MST", "CHALLENGE_DETAIL_MST"];

    /// <summary>
    /// What the first number of PARAM says, and whether a second one says how often. Nothing counts towards the types
    /// that aren't here.
    /// </summary>
    static readonly Dictionary<Mission, (WordAttribute First, bool HasCount)> feats = new()
    {
        [Mission.MArchive] = (new NumberAttribute(1), true),
        [Mission.MSwitch] = (new RowAttribute<SwitchMst>(), false),
        [Mission.MQuest] = (new RowAttribute<QuestMst>(), true),
        [Mission.MItemImportant] = (new RowAttribute<ItemImportantMst>(), false),
        [Mission.MItemMaterial] = (new RowAttribute<ItemMaterialMst>(), true),
        [Mission.MItemUnitSoul] = (new RowAttribute<ItemUnitSoulMst>(), true),
        [Mission.MItemEquip] = (new RowAttribute<ItemEquipMst>(), false),
        [Mission.MBeast] = (new RowAttribute<BeastMst>(), false),
        [Mission.MPlayerRank] = (new NumberAttribute(1), false),
        [Mission.MArkSkill] = (new ChoiceAttribute<SkillType>(), true),
        [Mission.MBlueSpotEnhance] = (new NumberAttribute(1), false),
        [Mission.MRedSpotEnhance] = (new NumberAttribute(1), false),
        [Mission.MHardmodeQuest] = (new CodeAttribute(), false),
        [Mission.MArkEtherionMax] = (new NumberAttribute(1), false),
        [Mission.MGacha] = (new RowAttribute<GachaDetailMst>(), true),
        [Mission.MShop] = (new RowsAttribute<DungeonShopMst>(','), false),
        [Mission.MUnitLimitbreak] = (new RowsAttribute<UnitDressMst>(','), true),
        [Mission.MUnitAwakening] = (new RowsAttribute<UnitDressMst>(','), true),
        [Mission.MUnitLvUp] = (new RowsAttribute<UnitDressMst>(','), true),
    };

    public static IEnumerable<ContentException> Run(MasterTables master) =>
        from table in tables
        from mission in master[table]
        let fault = FaultOf((Mission)mission.Number("MISSION_TYPE"), mission["PARAM"].Split(','), master)
        where fault is not null
        select mission.Mistake(fault);

    static string? FaultOf(Mission type, string[] numbers, MasterTables master)
    {
        // The cast in Run accepts a number that the enum lacks. It ends here as well, and the
        // message then shows the bare number.
        if (!feats.TryGetValue(type, out var feat)) return $"MISSION_TYPE: nothing counts towards {type}";
        if (CellForm.FaultOf(feat.First, numbers[0], master) is { } fault) return $"PARAM: {fault}";
        // A well-formed number can still mean nothing for this type: it must be one that
        // UIProfileData.PlaceOf knows, or a QUEST_ID of LIMITED_EVENT_QUEST_MST, compared as text.
        if (type == Mission.MArchive && int.TryParse(numbers[0], out var id) && UIProfileData.PlaceOf(id) is null
            && !master["LIMITED_EVENT_QUEST_MST"].Any(quest => quest["QUEST_ID"] == numbers[0]))
            return $"PARAM: nothing is counted as {numbers[0]}, neither an event's quest nor a player's feats";
        // With HasCount, "12,3" passes, while "12", "12,0" and "12,x" don't; without it, a second
        // number isn't looked at.
        return feat.HasCount && !(int.TryParse(numbers.ElementAtOrDefault(1), out var count) && count > 0)
            ? "PARAM: it needs a second number that says how often"
            : null;
    }
}
