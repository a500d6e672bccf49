namespace Tessary.Data;

/// <summary>One monster of one wave.</summary>
public struct WaveBattleInfo
{
    public int PhaseNo;
    public int PhaseType;
    public int AdventureID;
    public int BattleGroupID;
    public int BattleFormationID;
    public int MonsterIndex;
    public int MonsterID;
    public int EnemyType;
    public int EntryPattern;
    public int DeadPattern;
    public int SuperArmor;
    public int ForcedMove;
    public DropTreasureInfo DropTreasureInfo;
    public DropTreasureInfo StealTreasureInfo;
    public DropTreasureInfo UnitSoulInfo;
    public int CameraZoomRate;
    public int UseUnitSkillCamera;
    public bool PreviewHidden;
    public int DispAura;
    public int EncountSpilitType;
    public int ForbiddenHpDisp;

    /// <summary>A member of a battle group, with nothing to drop yet.</summary>
    public static WaveBattleInfo Of(in Master.BattleGroupMst enemy, int phaseNo, in Master.MonsterMst monster) => new()
    {
        PhaseNo = phaseNo,
        PhaseType = (int)Constants.Game.QuestPhaseType.Battle,
        BattleGroupID = enemy.BATTLE_GROUP_ID,
        MonsterIndex = enemy.MONSTER_INDEX,
        MonsterID = enemy.MONSTER_ID,
        EnemyType = enemy.ENEMY_TYPE,
        EntryPattern = enemy.ENTRY_PATTERN,
        DeadPattern = enemy.DEAD_PATTERN,
        SuperArmor = enemy.SUPER_ARMOR_VAL,
        ForcedMove = monster.FORCED_MOVE,
        CameraZoomRate = enemy.CAMERA_ZOOM_RATE,
        UseUnitSkillCamera = enemy.UNIT_SKILL_CAMERA,
        DispAura = enemy.DISP_AURA,
        ForbiddenHpDisp = enemy.FORBIDDEN_HP_DISP,
    };
}

/// <summary>Something that a monster leaves behind; of type 0 when it leaves nothing.</summary>
public struct DropTreasureInfo
{
    public int ItemType;
    public int ItemID;
    public int Amount;
    public int Rarity;

    public void Set(int type, int id, int amount, int rarity)
    {
        ItemType = type;
        ItemID = id;
        Amount = amount;
        Rarity = rarity;
    }

    public void Empty() => ItemType = ItemID = Amount = 0;
}
