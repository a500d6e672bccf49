/*
 * Gathers what a quest has brought into one shape, so that the result's pages needn't ask whether
 * it was a battle or a story. OfBattle takes the server's result and pairs each unit's state now
 * with the one saved before the quest; OfStory builds a result from the quest's master data and
 * pairs each deck unit with itself. Rewards and MasteredSkills are worked out anew from Result and
 * Party whenever they are enumerated. Both makers need Store.BattleSaveInfo to hold the state from
 * before the quest still.
 */
using SkillSaveInfo = Tessary.Data.BattleSaveInfo.SkillSaveInfo;
using UnitSaveInfo = Tessary.Data.BattleSaveInfo.UnitSaveInfo;

namespace Tessary.UI;

/// <summary>What the result's pages tell, be it of a battle or of a story.</summary>
public sealed class QuestOutcome
{
    public QuestResult Result { get; private init; }
    public bool IsStory { get; private init; }
    /// <summary>The player's own units that were there.</summary>
    public List<(UnitSaveInfo Before, UnitSaveInfo After)> Party { get; private init; } = [];

    /// <summary>The outfit that has joined; 0 for none.</summary>
    public int Newcomer => new PackedText(Result.RewardFirstUnitDressValue).Number(0);

    /// <summary>The arks that a duplicate has made pure.</summary>
    public List<int> PureArks { get; private init; } = [];

    static DataManager Store => DataManager.Instance;

    /// <summary>Null when the server has told no result.</summary>
    public static QuestOutcome? OfBattle()
    {
        // Matches a list with at least one entry and takes the first; a null or empty list gives
        // null.
        if (Store.QuestResultList is not [var result, ..]) return null;
        var before = Store.BattleSaveInfo.UnitList;
        var after = Store.CreateBattleSaveInfo();
        // A unit that the saved list lacks gets index -1 and is paired with itself, so it shows no
        // gain and no mastered skill.
        return new()
        {
            Result = result,
            PureArks = PurifiedUntil(after),
            Party = after.UnitList.ConvertAll(unit =>
                (before.FindIndex(old => old.unitID == unit.unitID) is >= 0 and var at ? before[at] : unit, unit)),
        };
    }

    /// <summary>A story brings its first reward and nothing else; the party only stands by.</summary>
    public static QuestOutcome OfStory()
    {
        var quest = MasterUtil.GetQuestMst(new PackedText(Store.OpeQuest.QuestId).Number(0));
        var reward = quest.FIRST_REWARDValue() ?? "";
        var joining = new PackedText(quest.JOIN_UNIT_DRESS_INFOValue());
        // The first number says whether somebody joins, the second who: 1 and 50 give 50, while 0
        // and 50 give 0.
        var newcomer = joining.Number(0) != 0 ? joining.Number(1) : 0;
        // An outfit that the player had already is replaced by its substitute item, which joins
        // the first-clear rewards. The 0 keeps it out of the result as a newcomer.
        if (Store.BattleSaveInfo.Outfits.Contains(newcomer))
        {
            var substitute = MasterUtil.GetUnitDressMst(newcomer).DUPLICATE_GET_ITEMValue();
            reward = $"{reward},{substitute}";
            newcomer = 0;
        }
        var party = new BattleSaveInfo();
        foreach (var unit in Store.DeckToPartyInfo(Store.UserActualInfo.DeckNo, out _, out _, UIDeckData.DeckType.Quest)
            .Values)
            party.UnitList.Add(new() { unitID = unit.UnitID, unitDressID = unit.UnitDressID });
        // Needs the units in the list, and must come before PurifiedUntil reads this party's
        // ImpureArks.
        party.CollectInfo();
        return new()
        {
            IsStory = true,
            Result = new()
            {
                QuestId = quest.QUEST_ID,
                RewardFirstclearValue = reward,
                RewardFirstUnitDressValue = newcomer != 0 ? $"{newcomer}" : "",
            },
            PureArks = PurifiedUntil(party),
            Party = party.UnitList.ConvertAll(static unit => (unit, unit)),
        };
    }

    /// <summary>Each with the text that tells what it was for; 0 for what was found, which comes first.</summary>
    public IEnumerable<(ItemParam Item, int Reason)> Rewards()
    {
        var found = Items(Result.DropItemValue).Concat(Items(Result.DropUnitSoulValue));
        // Drops of the same type and typical ID become one row: amounts of 3 and 5 give a single
        // 8. First-clear and mission rewards are not merged.
        foreach (var kind in found.GroupBy(static item => (item.type, ItemUtil.GetTypicalId(item))))
            yield return (kind.First() with { amount = kind.Sum(static item => item.amount) }, 0);
        foreach (var item in Items(Result.RewardFirstclearValue)) yield return (item, QuestMsg.FirstClear);
        var missions = MasterUtil.GetQuestMissionMstAccessor();
        foreach (var number in CommonUtil.SplitParamString(Result.MissionClear, ',') ?? [])
        {
            // A mission number without master data is passed over, and the others are still told.
            if (!MasterUtil.GetMstByCompositID(missions, Result.QuestId, number, out var mission)) continue;
            foreach (var item in Items(mission.REWARDValue(missions))) yield return (item, QuestMsg.Mission);
        }
    }

    /// <summary>Magics and passives that somebody has mastered on this quest.</summary>
    public IEnumerable<UISkillData> MasteredSkills() => Party
        .SelectMany(static unit => Mastered(unit.Before.skills, unit.After.skills)
        .Select(static id => SkillDataHolder.GetData(id, false))
            .Concat(Mastered(unit.Before.passiveSkills, unit.After.passiveSkills)
            .Select(static id => PassiveSkillDataHolder.GetData(id, false))))
        .OfType<UISkillData>().Distinct();

    /// <summary>
    /// Impure before and not any more: with 3 and 5 before and 5 after, the result is 3.
    /// </summary>
    static List<int> PurifiedUntil(BattleSaveInfo after) =>
        [.. Store.BattleSaveInfo.ImpureArks.Except(after.ImpureArks)];

    /// <summary>
    /// Entries that are equal before and after drop out, so this relies on SkillSaveInfo comparing
    /// by content. What remains is new or changed, and of that the mastered ones count. A missing
    /// list counts as empty.
    /// </summary>
    static IEnumerable<int> Mastered(List<SkillSaveInfo>? before, List<SkillSaveInfo>? after) =>
        (after ?? []).Except(before ?? []).Where(static skill => skill.mastered).Select(static skill => skill.skillID);

    static ItemParam[] Items(string? list) => ItemUtil.GetItemParams(list) ?? [];
}
