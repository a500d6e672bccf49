namespace Tessary.Data;

/// <summary>A monster of the quest that the player is on.</summary>
public struct MonsterMst
{
    public int ID;
    public string Name;
    public int Lv;
    public int CharacterType;
    public int Hp;
    public int Mp;
    public int Atk;
    public int Def;
    public int MAtk;
    public int MDef;
    public int Vit;
    public int Spd;
    public int Critical;
    public string ElementRegist;
    public string StatusRegist;
    public int ScaleType;
    public int Scale;
    public int EtherDropResist;
    public int BreakTime;
    public int UnitExp;
    public string SubUnitBehavior;
    public int RewardAp;
    public int RewardZel;
    public int RewardBlueSoul;
    public int RewardRedSoul;
    public string? ItemDropInfo;
    public int MonsterDictID;
    public int InheritUnitDressID;
    public int AIResourceID;
    public string SkillSlotInfo;
    public string PassiveSkillInfo;
}
