/*
 * Takes a snapshot of the player's party and compares two snapshots unit by unit. The caller first
 * fills UnitList with the units' ids, outfits and NPC marks; CollectInfo then looks up the rest in
 * the store and writes it into the same entries. CompareUnitSaveInfo takes one unit from each
 * snapshot and relies on Collect having turned learned and unfinished skills into one list.
 * CollectInfo appends to ImpureArks and Outfits without emptying them, so each snapshot needs its
 * own object.
 */
namespace Tessary.Data;

/// <summary>The player's quest party at one moment. Two of them tell what a quest changed.</summary>
public sealed class BattleSaveInfo
{
    /// <summary>
    /// CollectInfo reads unitID, unitDressID and isNpc and writes the others. As this is a struct,
    /// an entry must be changed by reference or put back into the list.
    /// </summary>
    public struct UnitSaveInfo
    {
        public int unitID;
        public int unitDressID;
        public int arkID;
        public int arkLv;
        public bool isNpc;
        public int lv;
        public int exp;
        public List<SkillSaveInfo>? skills;
        public List<SkillSaveInfo>? passiveSkills;
    }

    /// <param name="ap">The points gathered for the skill.</param>
    public record struct SkillSaveInfo(int skillID, int ap, bool mastered);

    public struct UnitDiff
    {
        public bool expUp;
        public bool levelUp;
        public List<SkillDiff> skillDiffs;
        public List<SkillDiff> passiveSkillDiffs;
    }

    public record struct SkillDiff(int skillID, bool apUp, bool learned, bool mastered);

    public UserTeamInfo UserTeamInfo;
    public readonly List<UnitSaveInfo> UnitList = [];

    /// <summary>All the player's arks that a duplicate could still make pure.</summary>
    public readonly List<int> ImpureArks = [];

    /// <summary>All that the player has.</summary>
    public readonly List<int> Outfits = [];

    /// <summary>Completes the units listed with what the player has of them now.</summary>
    public void CollectInfo()
    {
        var store = DataManager.Instance;
        UserTeamInfo = store.UserTeamInfo;
        foreach (var (arkId, ark) in store.UserItem.ArkInfoList)
            if (ark.Purity < MasterUtil.GetArkMst(arkId).MAX_PURITY) ImpureArks.Add(arkId);
        Outfits.AddRange(store.UserUnit.PublicInfo.UnitDressInfoList.Keys);
        var deck = store.UserUnit.GetDeckInfo(store.UserActualInfo.DeckNo, UIDeckData.DeckType.Quest);
        var units = DeckSlots.Read(deck.UnitInfo);
        var arks = DeckSlots.Read(deck.ArkInfo);
        // By reference, so that the values land in the list itself; UnitList must not grow or
        // shrink meanwhile.
        foreach (ref var unit in CollectionsMarshal.AsSpan(UnitList))
        {
            // A lambda can't capture a reference, hence the copy of the id.
            var unitId = unit.unitID;
            var place = units.FindIndex(entry => entry.Id == unitId);
            if (place >= 0)
            {
                // Unit and ark belong together by slot number, not by position in the text: with
                // units "0:12-1:15" and arks "1:7", unit 15 gets ark 7 and unit 12 gets 0.
                unit.arkID = arks.At(units[place].Slot);
                unit.arkLv = store.UserItem.ArkInfoList.GetValueOrDefault(unit.arkID).Lv;
            }
            // Comes after the ark, which an NPC in the deck gets too; its level, experience and
            // skills stay as the caller set them.
            if (unit.isNpc) continue;
            var dress = store.UserUnit.PublicInfo.UnitDressInfoList.GetValueOrDefault(unit.unitDressID);
            unit.lv = dress.Lv;
            unit.exp = dress.Exp;
            CollectSkills(ref unit, store.UserUnit);
        }
    }

    /// <summary>
    /// Tests for difference, not for growth. The level counts for expUp too, since experience may
    /// read the same after a level-up.
    /// </summary>
    public static UnitDiff CompareUnitSaveInfo(UnitSaveInfo before, UnitSaveInfo after) => new()
    {
        levelUp = before.lv != after.lv,
        expUp = before.lv != after.lv || before.exp != after.exp,
        skillDiffs = CompareSkillSaveInfo(before.skills, after.skills),
        passiveSkillDiffs = CompareSkillSaveInfo(before.passiveSkills, after.passiveSkills),
    };

    /// <summary>Tells of each skill that there is now what changed.</summary>
    public static List<SkillDiff> CompareSkillSaveInfo(List<SkillSaveInfo>? before, List<SkillSaveInfo>? after)
    {
        var diffs = new List<SkillDiff>();
        foreach (var skill in after ?? [])
        {
            var index = before?.FindIndex(old => old.skillID == skill.skillID) ?? -1;
            // A new skill is compared with itself, so it is reported as learned only, even when it
            // arrives already mastered.
            var known = index < 0 ? skill : before![index];
            diffs.Add(new(skill.skillID, known.ap != skill.ap, index < 0, skill.mastered && !known.mastered));
        }
        return diffs;
    }

    /// <summary>Lists what the unit has learned, mastered where no points are left, then what it is learning.</summary>
    static void CollectSkills(ref UnitSaveInfo unit, UserUnit own)
    {
        var unitId = unit.unitID;
        var learned = own.UnitLearningSkillInfoList.GetValueOrDefault(unitId);
        var magics = own.UnitSkillInfoList.Where(info => info.UnitID == unitId);
        var passives = own.UnitPassiveSkillInfoList.Where(info => info.UnitID == unitId);
        unit.skills = Collect(
            learned.SkillInfoList, SkillDataHolder.SwitchIndexToSkillId,
            magics.Select(info => (info.SkillID, info.Ap)));
        unit.passiveSkills = Collect(
            learned.PassiveSkillInfoList, PassiveSkillDataHolder.SwitchIndexToSkillId,
            passives.Select(info => (info.PassiveSkillID, info.Ap)));
    }

    /// <summary>
    /// Joins both sources: with 10 and 12 learned and points (10, 30) and (11, 5), the result is 10
    /// with 30 points, 12 mastered, then 11 with 5 points.
    /// </summary>
    static List<SkillSaveInfo> Collect(
        int[]? learned, Func<int, int> skillOf, IEnumerable<(int SkillId, int Ap)> learning)
    {
        var points = new OrderedDictionary<int, int>();
        // The first entry wins when a skill is listed twice.
        foreach (var (skillId, ap) in learning)
            points.TryAdd(skillId, ap);
        var skills = new List<SkillSaveInfo>();
        foreach (var index in learned ?? [])
        {
            var skillId = skillOf(index);
            // Arguments are evaluated from left to right, so the points are read before Remove
            // takes them out. Remove fails when there were none, which marks the skill as
            // mastered; what remains afterwards is not yet learned.
            if (skillId > 0) skills.Add(new(skillId, points.GetValueOrDefault(skillId), !points.Remove(skillId)));
        }
        foreach (var (skillId, ap) in points)
            skills.Add(new(skillId, ap, false));
        return skills;
    }
}
