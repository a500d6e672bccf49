/*
 * Turns the entries of a quest's wave into monsters. CreateUnit takes one of three ways: the
 * tables alone for debugging, the saved party after a defeat, or the wave as it was sent. They
 * meet in Create, which builds the status, sets the unit up, loads its skills and AI, prepares its
 * sub-units and puts it on the party's lists. From there it waits in LoadingUnits until
 * CompletedCreateUnit wakes it. Passives are written in two formats, so whoever calls Create
 * decodes them first.
 */
using Tessary.Battle.Log;


namespace Tessary.Battle.Unit;

/// <summary>Monsters are made of the numbers that the server sent for the quest, and the looks of the tables.</summary>
public sealed partial class EnemyParty
{
    const int DieTypeNormal = 0, DieTypeBoss = 1;

    static BattleDataInfo Quest => DataManager.Instance.BattleDataInfo;

    /// <param name="isDebug">The numbers come from the tables, too.</param>
    public void CreateUnit(QuestPhaseInfo phaseInfo, bool isDebug)
    {
        var wave = phaseInfo.Wave ?? [];
        // Must come before the loops: CreateMonster only ever switches this on, so one entry that
        // asks for it is enough for the whole wave.
        if (!isDebug) manager.CameraMng.EnableUnitSkillCamera = false;
        // Resuming needs a save with at least two parties, of which the second is the monsters'.
        // With fewer the wave is made anew from its entries.
        if (isDebug)
            foreach (var info in wave) DebugCreateUnit(info);
        else if (manager.SavePoints.IsResumingDefeat && BattleSave.Instance?.pty is [_, var saved, ..])
            CreateMonsterForResume(wave, saved);
        else
            foreach (var info in wave) CreateMonster(info, 0);
    }

    /// <summary>
    /// Goes by the save and not by the wave: a monster that was not saved is not made, and the
    /// order of the save decides the order in UnitList. A saved unit whose DeckIndex matches no
    /// MonsterIndex is passed over.
    /// </summary>
    void CreateMonsterForResume(List<WaveBattleInfo> wave, BattlePartySave saved)
    {
        foreach (var unit in saved.unts)
            if (wave.FindIndex(info => info.MonsterIndex == unit.DeckIndex) is >= 0 and var index)
                CreateMonster(wave[index], unit.UniqueID);
    }

    /// <param name="uniqueID">0 for a new one.</param>
    public void CreateMonster(WaveBattleInfo info, int uniqueID)
    {
        if (info.UseUnitSkillCamera != 0) manager.CameraMng.EnableUnitSkillCamera = true;
        // An unknown monster is left out and the wave goes on. Indices come from UnitList.Count,
        // so the next monster takes the place in the list and no hole is left.
        if (!Quest.MonsterMstContainer.TryGetValue(info.MonsterID, out var monster))
        {
            Vantrel.Log.Warn($"The server has told nothing of monster {info.MonsterID}.");
            return;
        }
        Quest.WaveBattleInfo.AddEncountMonsterId(info.MonsterID);
        Create(monster, info, DecodePassiveSkillString(monster.PassiveSkillInfo), uniqueID);
    }

    /// <summary>A monster from the tables alone.</summary>
    public EnemyUnit DebugCreateUnit(WaveBattleInfo info)
    {
        var texts = MasterUtil.GetMonsterMstAccessor();
        var row = MasterUtil.GetMonsterMst(texts, info.MonsterID);
        var monster = MonsterMst.Of(row, texts);
        // Create reads these three from the wave entry and not from the monster, so the table's
        // values are written into it beforehand.
        info.CameraZoomRate = row.SCALE;
        info.ForcedMove = row.FORCED_MOVE;
        info.DeadPattern = info.EnemyType == (int)EnemyType.Boss ? DieTypeBoss : DieTypeNormal;
        var unit = Create(monster, info, DecodePassiveSkillString2(monster.PassiveSkillInfo), 0);
        foreach (var sub in unit.SubUnits) sub.subUnitDieBehaviour = BattleUnit.HidesWithMainUnit;
        return unit;
    }

    /// <summary>As the server sends them, every number names a passive.</summary>
    public static int[] DecodePassiveSkillString(string? passiveStr) =>
        [.. Entries(passiveStr).SelectMany(entry => entry.Numbers()).Where(id => id != 0)];

    /// <summary>In the table each has a slot before it.</summary>
    public static int[] DecodePassiveSkillString2(string? passiveStr) =>
        [.. Entries(passiveStr).Select(entry => entry.Number(1)).Where(id => id != 0)];

    /// <summary>
    /// Cuts at the hyphens and leaves the numbers within an entry to PackedText. "3:41-4:0" gives
    /// two entries: DecodePassiveSkillString makes 3, 41 and 4 of them, DecodePassiveSkillString2
    /// only 41, as it looks at the second number and drops zeros. The wrong decoder would therefore
    /// take slots for passives.
    /// </summary>
    static IEnumerable<PackedText> Entries(string? text) =>
        (text ?? "").Split(UtilityConst.Hyphen).Select(entry => new PackedText(entry));

    /// <summary>
    /// The order matters: UnitList.Count serves as the new unit's index until Add is called at the
    /// end, and the skills are registered under the status's unique ID, which must be settled by
    /// then. The move curve and the AI come from the table row, even when the other numbers were
    /// sent by the server.
    /// </summary>
    EnemyUnit Create(in MonsterMst monster, in WaveBattleInfo info, int[] passiveIds, int uniqueID)
    {
        var row = MasterUtil.GetMonsterMst(MasterUtil.GetMonsterMstAccessor(), info.MonsterID);
        var looks = MasterUtil.GetMonsterDictMst(monster.MonsterDictID);
        var unit = CommonCreateUnit<EnemyUnit>(looks.CHARACTER_ID, out var player);
        unit.IsMember = true;
        unit.diePattern = info.DeadPattern;
        unit.Movement.moveCurveID = row.MOVE_CURVE_TYPE;
        unit.SetEnemyParam((EnemyType)info.EnemyType, info.CameraZoomRate, info.ForbiddenHpDisp == 1);
        if (info.DispAura == 1) SetAuraParam(unit, GetAuraText(looks.CHARACTER_ID), false, true);

        // A monster from a save brings its own ID; anything below 1 asks for a new one.
        if (uniqueID < 1) uniqueID = manager.GetNewUnitUniqueID(PartyType, UnitList.Count);
        var status = CreateStatus(unit, monster, info.SuperArmor, passiveIds, uniqueID);
        SetupFromMonsterDict(status, UnitList.Count, looks);
        unit.Init(manager, this);
        unit.SetMstData(monster.Scale, (ForcedMoveType)info.ForcedMove, monster.ScaleType);
        unit.SetUp(status, player, info.MonsterIndex);
        SetSkillSlot(status, monster.SkillSlotInfo);
        unit.Entrance.SetType(BattleUtils.EntryPatternToAppearType(info.EntryPattern));
        SetupPlate(unit);

        var aiParam = MasterUtil.GetAiMst(row.AI_ID).PARAMETERSValue();
        LoadAI(unit, monster.AIResourceID, aiParam);
        // Sub-units are given the main unit's AI and scale here, before the monster's own
        // description of them is parsed.
        var behaviour = new SubUnitBehaviour
        {
            aiResourceID = monster.AIResourceID, aiParam = aiParam, unitScale = monster.Scale,
        };
        behaviour.ParseParam(monster.SubUnitBehavior);
        unit.InitAsMainUnit();
        LoadSubUnits(unit, looks.CHARACTER_SUB_INFOValue(), behaviour);
        Add(unit);
        return unit;
    }

    /// <summary>
    /// The slot has to equal the place that the unit will get in UnitList, since the party keeps
    /// each member at its status's index.
    /// </summary>
    static void SetupFromMonsterDict(BattleUnitStatus status, int slot, in Master.MonsterDictMst looks)
    {
        status.Index = slot;
        status.CharacterID = looks.CHARACTER_ID;
        status.SwitchID = looks.SWITCH_ID;
        status.Gender = (UnitSex)looks.SEX;
    }

    /// <param name="skillSlotStr">"slot:skill", joined by "-".</param>
    void SetSkillSlot(BattleUnitStatus status, string? skillSlotStr)
    {
        // AddSkill refuses a slot that is taken and a skill of 0. Of "1:20-1:30", slot 1 keeps
        // skill 20 once that one has been added.
        foreach (var entry in Entries(skillSlotStr)) AddSkill(status, entry.Number(0), entry.Number(1), 1);
    }

    static BattleUnitStatus CreateStatus(
        EnemyUnit unit, in MonsterMst monster, int superArmor, int[] passiveIds, int uniqueID)
    {
        var status = new BattleUnitStatus(unit, uniqueID)
        {
            Owner = OwnerType.Enemy,
            UnitID = monster.ID,
            UnitName = monster.Name,
            UnitDressName = monster.Name,
            UnitDressID = monster.InheritUnitDressID,
            Level = monster.Lv,
            AwakeLevel = 1,
            BreakTime = monster.BreakTime,
            EtherDropResist = monster.EtherDropResist,
        };
        status.SetCharType((CharacterType)monster.CharacterType);
        // The values before any passive works on them. Mp is sent in whole points and kept in
        // units of MpUnit, hence the product.
        var naked = new StatusParam
        {
            Hp = monster.Hp, Mp = monster.Mp * BattleUnitStatus.MpUnit, Atk = monster.Atk, Def = monster.Def,
            Matk = monster.MAtk, Mdef = monster.MDef, Vit = monster.Vit, Spd = monster.Spd, Critical = monster.Critical,
            SuperArmor = superArmor,
        };
        // Both decoders write into naked, so they have to run before SetNakedStatus is given it.
        UnitUtil.DecodeResistElemString(ref naked.ResistElem, monster.ElementRegist);
        UnitUtil.DecodeResistStatusString(ref naked.ResistStat, monster.StatusRegist);
        var passives = new List<ProcessParam>();
        UnitUtil.GetMonsterEquippedAutoSkillsPassives(passives, passiveIds);
        status.SetNakedStatus(naked, passives, null, null);
        return status;
    }
}
