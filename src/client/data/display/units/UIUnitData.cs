using Tessary.Master;

namespace Tessary.UI.Data;

/// <summary>
/// A unit as screens show it: one of the player's by its unit id, a non-player character by its own, or a support by
/// the id of the friend or character.
/// </summary>
public class UIUnitData : UIData
{
    const int DecksOfType = 10;

    /// <summary>What skills, and in the next one what magics, the outfit it wears can carry.</summary>
    public int skillCost;
    public int magicCost;
    public int nowDressID;
    /// <summary>One bit for each deck that it stands in.</summary>
    public uint inPartyFlag;
    public bool hasAnyLearnedSkill;
    public List<UnitDressInfo> dressInfo = [];
    /// <summary>Its id where statuses are worked out with passive skills; 0 for none.</summary>
    public int unitUid;
    public List<UnitLearningSkillData> learningSkills = [];
    public List<int>? equippedMagics;
    public List<int>? equippedAutoSkills;
    /// <summary>The next three are there for sorting.</summary>
    public int NumReinforcedAbilities;
    public int NumLearnedMagics;
    public int NumLearnedPassives;
    public bool isNpc;
    public bool isSupport;
    public bool isFriend;
    /// <summary>Null for units of others, whose cap isn't known.</summary>
    public int? SkillCostCap => isNpc || isSupport ? null : skillCost;

    public UnitMst unitMst;
    public UnitDressMst unitDressMst;
    /// <summary>What it costs to raise <see cref="skillCost"/>.</summary>
    public SkillCostInfo skillCostInfo;

    /// <summary>The outfit that it wears; a blank record when that is unknown.</summary>
    public UnitDressInfo GetNowDressInfo() => GetDressInfo(nowDressID);

    /// <summary>A blank record for an outfit that it lacks.</summary>
    public UnitDressInfo GetDressInfo(int unitDressId)
    {
        foreach (var dress in dressInfo)
            if (dress.UnitDressID == unitDressId) return dress;
        return default;
    }

    /// <summary>Takes the place of the record of the same outfit.</summary>
    public void SetDressInfo(UnitDressInfo newDress)
    {
        var index = dressInfo.FindIndex(dress => dress.UnitDressID == newDress.UnitDressID);
        if (index >= 0) dressInfo[index] = newDress;
    }

    /// <summary>−1 for none.</summary>
    public int FindLearningSkillIndex(SkillType type, int skillId) =>
        learningSkills.FindIndex(skill => skill.type == type && skill.skillId == skillId);

    public bool IsEquippedMagic(int skillId) => equippedMagics?.Contains(skillId) ?? false;

    public bool IsEquippedAutoSkill(int skillId) => equippedAutoSkills?.Contains(skillId) ?? false;

    public void SetUnitPartyFlag(UIDeckData.DeckType deckType, int deckNo) => inPartyFlag |= PartyBit(deckType, deckNo);

    public void ClrUnitPartyFlag(UIDeckData.DeckType deckType, int deckNo) =>
        inPartyFlag &= ~PartyBit(deckType, deckNo);

    public bool GetUnitPartyFlag(UIDeckData.DeckType deckType, int deckNo) =>
        (inPartyFlag & PartyBit(deckType, deckNo)) != 0;

    public void CalcLearnedSkills()
    {
        NumLearnedMagics = NumLearnedPassives = 0;
        foreach (var skill in learningSkills)
        {
            if (skill.mastered && skill.IsMagic()) NumLearnedMagics++;
            else if (skill.mastered && skill.IsPassive()) NumLearnedPassives++;
        }
    }

    public int CalcReinforcedAbilities() => NumReinforcedAbilities = 0;

    public void Clear()
    {
        if (empty) return;
        empty = true;
        inPartyFlag = 0;
    }

    static uint PartyBit(UIDeckData.DeckType deckType, int deckNo) =>
        1u << (deckNo + ((int)deckType - 1) * DecksOfType);
}
