/*
 * Builds the setup of a trial battle from the master tables, for a quest, a developer's battle or
 * an arena match. Prepare clears the shared battle data and then calls one of the three SetUp
 * methods, which fill in that data and the setup. WithParty then puts in the trial's party or
 * completes the player's own. A quest's random choices come from one seeded generator, so the
 * order of the draws is part of the result.
 */
using Tessary.Master;
using MonsterMst = Tessary.Data.MonsterMst;

namespace Tessary.Battle;

/// <summary>An outfit with all that its ability board teaches from the start.</summary>
/// <param name="Magic">The ids of the magics that it has equipped.</param>
/// <param name="Equipment">As in "1:1001-2:2001".</param>
/// <param name="Pieces">The numbers of further pieces of its board that it has opened.</param>
/// <param name="Passives">The ids of the passive skills that it has equipped.</param>
public readonly record struct TrialUnit(int Dress, int Level = 1, int Ark = 0, int ArkLevel = 1, int[]? Magic = null,
    string Equipment = "", int[]? Pieces = null, int[]? Passives = null);

// What the server would have sent.
public sealed partial class TrialBattle
{
    /// <summary>
    /// Drop rates count in parts of RateUnit: 2500 is a chance of one in four.
    /// </summary>
    const int RivalID = 1, RateUnit = 10000, PartySize = 4;

    BattleSetupInfo SetUpQuest()
    {
        var quest = Store.BattleDataInfo;
        // Shared by the group choice and the treasure rolls of all waves. An extra draw anywhere
        // changes what follows for the same Seed.
        var dice = new Random(Seed);
        var phases = MasterUtil.GetQuestPhaseMstList(Quest)
            .FindAll(phase => phase.PHASE_TYPE == (int)QuestPhaseType.Battle);
        for (var wave = 0; wave < (Waves?.Length ?? phases.Count); wave++)
        {
            // Further waves reuse the last battle phase: five waves on three phases take rows 0,
            // 1, 2, 2, 2. The quest needs at least one battle phase for this.
            var row = phases[Math.Min(wave, phases.Count - 1)];
            quest.SetQuestPhaseMst(new()
            {
                PhaseNo = wave + 1, PhaseType = row.PHASE_TYPE, BattleBgID = row.BATTLE_BG_ID, SoundId = row.SOUND_ID,
                TerrainEffectID = Terrains?[Math.Min(wave, Terrains.Length - 1)] ?? row.TERRAIN_EFFECT_ID,
                BossAppearCamera = row.BOSS_APPEAR_CAMERA,
                BossDeadCamera = row.BOSS_DEAD_CAMERA, WaveStartAnimType = row.WAVESTART_ANIM_TYPE,
            }, false);
            // Select also passes each monster's position in the wave, from which Pick makes an
            // index that starts at 1.
            foreach (var enemy in Waves is null ? RollGroup(row, dice) : Waves[wave].Select(Pick))
                AddEnemy(enemy, wave + 1, dice);
        }
        quest.PhaseNo = 1;
        Store.SetNpcInfo(Quest, quest.NpcList);
        return WithParty(Store.CreateBattleSetupInfo());
    }

    BattleSetupInfo SetUpDebug(DebugBattleInfo info)
    {
        var phases = new Dictionary<int, QuestPhaseInfo>();
        foreach (var wave in info.Waves)
        {
            // Phases are numbered from 1, and the dictionary grows by one per wave.
            var phaseNo = phases.Count + 1;
            var type = (int)QuestPhaseType.Battle;
            Store.BattleDataInfo.SetQuestPhaseMst(
                new() { PhaseNo = phaseNo, PhaseType = type, StageName = wave.StageName, SoundId = wave.BgmID }, false);
            var enemies = wave.EnemyUnitIds.Select(Pick).Select(enemy => WaveBattleInfo.Of(enemy, phaseNo, default));
            // The spread runs the lazy query here, so the wave is stored as a finished list.
            phases[phaseNo] = new() { PhaseType = type, Wave = [.. enemies] };
        }
        Store.BattleDataInfo.PhaseNo = 1;
        var setup = new BattleSetupInfo();
        setup.InitForDebugBattle([], phases, Beast, 1);
        return WithParty(setup);
    }

    BattleSetupInfo? SetUpArena()
    {
        Store.InitArenaStage();
        Store.BattleDataInfo.PhaseNo = 1;
        // A recording brings its own sides, so neither Party nor Rivals is applied.
        if (Replay is var (bytes, crc)) return Store.CreateArenaWatchSetupInfo(bytes, crc, out _);
        var setup = WithParty(Store.CreateArenaBattleSetupInfo());
        setup.IsDebugView = Debug is not null;
        // Rivals can't be null here: Prepare comes this way only with rivals or a replay, and the
        // replay has returned above.
        setup.UserInfo.Add(new() { UserID = RivalID, HandleName = "Rival", UserUnit = MakeUnits(Rivals!) });
        return setup;
    }

    BattleSetupInfo WithParty(BattleSetupInfo setup)
    {
        // A given party replaces the first user's units and beast as it stands. Units that the
        // quest requires are added only to the player's own deck.
        if (Party is not null)
            setup.UserInfo[0] = setup.UserInfo[0] with { UserUnit = MakeUnits(Party), BeastID = Beast };
        else AddRequired(setup.UserInfo[0].UserUnit);
        return setup;
    }

    /// <summary>Whom the quest asks for takes the place of somebody else.</summary>
    void AddRequired(PublicUserUnit party)
    {
        var required =
            UnitUtil.ParseForceJoinInfo(MasterUtil.GetQuestMst(Quest).REQUIRE_UNIT_DRESS_INFOValue());
        foreach (var (_, dress) in required)
        {
            // A required outfit that is already in the party stays as the player has raised it.
            if (party.UnitInfoList.Values.Any(unit => unit.UnitDressID == dress)) continue;
            // Takes the first place that is empty or held by neither an NPC nor a required unit.
            // With outfits 1, 2, 3, 4 in the party and 2 and 9 required, 9 replaces 1 in place 0.
            // First throws if there is no such place.
            var slot = Enumerable.Range(0, PartySize).First(place =>
                !party.UnitInfoList.TryGetValue(place, out var unit)
                || !unit.IsNpc && required.TrueForAll(entry => entry.UnitDressID != unit.UnitDressID));
            var units = MakeUnits([new(dress)]);
            // MakeUnits has put the single unit in slot 0, so its index has to be changed to match
            // the new key.
            party.UnitInfoList[slot] = units.UnitInfoList[0] with { UnitIndex = slot };
            party.UnitDressInfoList[dress] = units.UnitDressInfoList[dress];
            party.UnitDressEquipInfoList[dress] = units.UnitDressEquipInfoList[dress];
        }
    }

    static Ovrane.BinarySheet.Accessor<BattleGroupMst> Groups =>
        MasterManager.Instance.Current.GetAccessor<BattleGroupMst>(MasterConst.BattleGroupMstCrc32)!;

    static IEnumerable<BattleGroupMst> RollGroup(Master.QuestPhaseMst phase, Random dice)
    {
        var ids = CommonUtil.SplitSwitchString(phase.BATTLE_GROUP_INFOValue())!;
        // Drawn when the method is called, although the returned query is lazy, so the group's
        // draw comes before those for its enemies' treasure.
        var id = ids[dice.Next(ids.Length)];
        return Groups.Where(enemy => enemy.BATTLE_GROUP_ID == id);
    }

    /// <summary>As it turns up in some quest, so that a boss is one.</summary>
    static BattleGroupMst Pick(int monsterId, int place) => Groups.FirstOrDefault(
        enemy => enemy.MONSTER_ID == monsterId, new() { MONSTER_ID = monsterId, ENEMY_TYPE = (int)EnemyType.Normal })
        with { MONSTER_INDEX = place + 1 };

    static void AddEnemy(BattleGroupMst enemy, int phaseNo, Random dice)
    {
        var monsters = MasterUtil.GetMonsterMstAccessor();
        var row = MasterUtil.GetMonsterMst(monsters, enemy.MONSTER_ID);
        Store.BattleDataInfo.SetMonsterMst(MonsterMst.Of(row, monsters));
        // The three rolls run in the order written, one draw each.
        Store.BattleDataInfo.SetWaveBattleInfo(WaveBattleInfo.Of(enemy, phaseNo, row) with
        {
            DropTreasureInfo = Roll(enemy.ITEM_DROP_RATE, enemy.NORMAL_ITEM_DROP_INFO),
            StealTreasureInfo = Roll(RateUnit, enemy.NORMAL_ITEM_DROP_INFO),
            UnitSoulInfo = Roll(enemy.UNIT_SOUL_DROP_RATE, enemy.UNIT_SOUL_DROP_INFO),
        });

        // Returns an untouched treasure, not null, when the roll misses or the text has fewer than
        // three parts. The draw comes first, so it is used up in either case. With a rate of
        // RateUnit the roll can't miss, as Next stays below it.
        DropTreasureInfo Roll(int rate, uint text)
        {
            var treasure = new DropTreasureInfo();
            if (dice.Next(RateUnit) < rate && new PackedText(Groups.GetString(text)) is { Count: >= 3 } item)
                treasure.Set(item.Number(0), item.Number(1), item.Number(2, 1), (int)DropItemRarity.Normal);
            return treasure;
        }
    }

    /// <summary>
    /// Units are keyed by slot, but outfit and equipment by outfit id. If two units wear the same
    /// outfit, the later one's level and equipment stand for both.
    /// </summary>
    static PublicUserUnit MakeUnits(TrialUnit[] party)
    {
        var units = new PublicUserUnit();
        foreach (var (slot, unit) in party.Index())
        {
            units.UnitInfoList[slot] = new()
            {
                UnitID = MasterUtil.GetUnitDressMst(unit.Dress).UNIT_ID, UnitDressID = unit.Dress, Level = unit.Level,
                ArkID = unit.Ark, ArkLv = unit.ArkLevel, Visible = true, UnitIndex = slot,
            };
            units.UnitDressInfoList[unit.Dress] = new()
            {
                UnitDressID = unit.Dress, Lv = unit.Level, LimitbreakLv = 1, AwakeLv = 1,
                AbilityPieceInfo = OpenPieces(unit),
            };
            units.UnitDressEquipInfoList[unit.Dress] = new()
            {
                UnitDressID = unit.Dress, EquipInfo = unit.Equipment,
                PassiveSkillInfo = UnitDataHolder.EquippedAutoSkillsToString([.. unit.Passives ?? []]) ?? "",
                MagicInfo = UnitDataHolder.EquippedMagicsToString([.. unit.Magic ?? []]) ?? "",
            };
        }
        return units;
    }

    /// <summary>
    /// Gathers the switch flags of the pieces that are open from the start or listed in Pieces, and
    /// packs them into one string. A piece without flags adds nothing.
    /// </summary>
    static string OpenPieces(TrialUnit unit) => CommonUtil.FlagEncryptor(
    [
        .. from piece in MasterUtil.GetUnitDressAbilityPieceMstList(unit.Dress)
           where piece.INITIAL_OPEN == 1 || unit.Pieces?.Contains(piece.PIECE_NO) == true
           let flags = piece.SWITCH_INDEXValue()
           from flag in CommonUtil.SplitSwitchString(flags) ?? []
           select flag,
    ]) ?? "";
}
