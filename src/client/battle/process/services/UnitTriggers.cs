namespace Tessary.Battle.Common;

/// <summary>What has changed on a unit since the last look; buffs and scripts react to it.</summary>
public struct UnitTriggers
{
    const int AllSkills = 0xFF;

    public bool Hp;
    public bool Mp;
    /// <summary>A bit for each skill whose gauge changed.</summary>
    public int SpF;
    public bool Atk;
    public bool Def;
    public bool Mag;
    public bool Mdef;
    public bool Critical;
    public bool SuperArmor;
    /// <summary>A bit for each bad status that came, by its place in the table of keys.</summary>
    public int AddedBadStatusF;
    public bool EnterBreak;
    public LuaUnitStatus PrevUnitStatus;
    public LuaUnitStatus NewUnitStatus;
    public bool ForceChangeStatus;
    public int PrevCastLv;
    public int NewCastLv;
    public bool ChgCharTypes;

    public void Clear()
    {
        Hp = Mp = Atk = Def = Mag = Mdef = Critical = SuperArmor = false;
        EnterBreak = ForceChangeStatus = ChgCharTypes = false;
        SpF = AddedBadStatusF = 0;
        PrevUnitStatus = NewUnitStatus;
        PrevCastLv = NewCastLv;
    }

    /// <summary>At the first look everything is new.</summary>
    public void InitForFirstWave()
    {
        Hp = Mp = Atk = Def = Mag = Mdef = Critical = SuperArmor = true;
        SpF = AllSkills;
        PrevUnitStatus = NewUnitStatus = LuaUnitStatus.IDLE;
        ForceChangeStatus = false;
        PrevCastLv = NewCastLv = 1;
    }

    public void SetFlag(StatusType type)
    {
        Hp |= type == StatusType.Hp;
        Mp |= type == StatusType.Mp;
        Atk |= type == StatusType.Atk;
        Def |= type == StatusType.Def;
        Mag |= type == StatusType.Mag;
        Mdef |= type == StatusType.Mdef;
        Critical |= type == StatusType.Critical;
        SuperArmor |= type == StatusType.SuperArmor;
    }
}
