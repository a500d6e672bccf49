/*
 * Changes a player's state by numbered commands, if the world allows it. Answer passes the number
 * to Run, which looks the command up in a shared table. Most commands walk a table of the rules
 * with Each or top up possessions with Fill, and the longer ones have methods of their own.
 */
using Vantrel.Server.Quests;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;
using static Tessary.Constants.Game.CmnItemType;
using static Tessary.Data.ResponseMessage;

namespace Vantrel.Server.Handlers;

/// <summary>The developers' commands. Only a server that was started for them carries any out.</summary>
sealed class DebugAction() : RequestHandler(URL_DEBUG_ACTION)
{
    /// <summary>
    /// Amounts shared between commands: Diamonds also serves for friend and arena points, and
    /// Boundless both as a count that MAX_POSSESSION cuts down and as experience.
    /// </summary>
    const int Some = 99, Diamonds = 1000, Plenty = 100_000, Boundless = 999_999_999;

    /// <summary>
    /// The table is shared by all requests, so a command keeps no state and works only on the
    /// exchange it gets. With this index syntax, a number entered twice silently replaces the
    /// earlier command.
    /// </summary>
    static readonly Dictionary<int, Action<Exchange>> commands = new()
    {
        [1] = static e => e.Goods.Grant(CmnItemTypeDia, (int)PayType.PayTypePay, Diamonds),
        [2] = static e => e.Goods.Grant(CmnItemTypeDia, (int)PayType.PayTypeFree, Diamonds),
        [3] = static e => e.Player.PaidDiamonds.Value.Pay = e.Player.FreeDiamonds.Value.Free =
            e.Player.FreeDiamonds.Value.Give = 0,
        [20] = static e => Fill<ArkMst>(e, CmnItemTypeArk, row => (row.ARK_ID, e.Player.Arks.Has(row.ARK_ID) ? 0 : 1)),
        [21] = static e => Fill<ItemEquipMst>(e, CmnItemTypeItemEquip,
            row => (row.ITEM_EQUIP_ID, 1 - e.Player.Equips[row.ITEM_EQUIP_ID].Possession)),
        [22] = static e => FillMaterials(e, Some),
        [65] = static e => FillMaterials(e, Boundless),
        [23] = static e => Fill<ItemImportantMst>(e, CmnItemTypeItemImportant,
            row => (row.ITEM_IMPORTANT_ID, 1 - e.Player.Importants[row.ITEM_IMPORTANT_ID].Possession)),
        [26] = static e => Fill<ItemUnitSoulMst>(e, CmnItemTypeItemUnitSoul,
            row => (row.ITEM_UNIT_SOUL_ID, row.MAX_POSSESSION - e.Player.UnitSouls[row.ITEM_UNIT_SOUL_ID].Possession)),
        [24] = static e => Fill<BeastMst>(e, CmnItemTypeBeast, row => (row.BEAST_ID, 1)),
        [25] = static e => Run(e, 27, 53, 54, 55),
        [27] = static e => Fill<UnitDressMst>(e, CmnItemTypeUnitDress,
            row => (row.UNIT_DRESS_ID, row.LIST_DISP == 0 || e.Player.Dresses.Has(row.UNIT_DRESS_ID) ? 0 : 1)),
        [30] = static e => e.Player.Souls.Value.Blue = e.Player.Souls.Value.Red = Plenty,
        [31] = static e => e.Player.Souls.Value.Blue = e.Player.Souls.Value.Red = 0,
        [32] = static e => e.Goods.Grant(CmnItemTypeZel, 0, Plenty),
        [33] = static e => e.Player.Team.Value.zel = 0,
        [36] = static e => e.Player.Team.Value.zel = e.Rules.Define(Tessary.DefineMstConst.DEFINE_ZEL_POSSESSION_LIMIT),
        [34] = static e => e.Goods.Grant(CmnItemTypeFriendPoint, 0, Diamonds),
        [35] = static e => e.Player.Team.Value.FriendPoint = 0,
        [37] = static e => e.Player.Team.Value.FriendPoint =
            e.Rules.Define(Tessary.DefineMstConst.DEFINE_FRIEND_POINT_POSSESSION_LIMIT),
        [40] = static e => Each<QuestMst>(e, (quest, _) => QuestClear.Record(e, quest)),
        [41] = ForgetQuests,
        [42] = static e => Lessons.Pass(e.Player, e.Rules, e.Time),
        [50] = static e => Teach<SkillMst>(e, static skill => skill.SWITCH_INDEX, isPassive: false),
        [51] = static e => Teach<PassiveSkillMst>(e, static skill => skill.SWITCH_INDEX, isPassive: true),
        [52] = static e => Each<UnitDressAbilityPieceMst>(e, (piece, texts) => OpenPiece(e, piece, texts)),
        [53] = static e => Each<UnitDressLimitbreakMst>(e, (step, _) =>
        {
            // Each row overwrites the one before: steps 1, 2 and 3 leave the dress at 3. Dresses
            // not owned are passed over.
            if (e.Player.Dresses.Has(step.UNIT_DRESS_ID))
                e.Player.Dresses[step.UNIT_DRESS_ID].LimitbreakLv = step.LIMITBREAK_LV;
        }),
        [54] = static e => Each<UnitDressAwakeMst>(e, (step, _) =>
        {
            // Climbs the same way as the limit break above.
            if (e.Player.Dresses.Has(step.UNIT_DRESS_ID)) e.Player.Dresses[step.UNIT_DRESS_ID].AwakeLv = step.AWAKE_LV;
        }),
        [55] = static e => e.Player.Dresses.ToList()
            .ForEach(dress => new Growth(e.Player, e.Rules).AddExperience(dress.UnitDressID, Boundless)),
        [56] = static e => Each<ArkMst>(e, (ark, _) =>
        {
            // Sets the purity directly, without the material that ArkTune asks for.
            if (e.Player.Arks.Has(ark.ARK_ID)) e.Player.Arks[ark.ARK_ID].Purity = ark.MAX_PURITY;
        }),
        [57] = static e => Each<ArkLvMst>(e, (level, _) =>
        {
            // Ends at the ark's last level; only Lv is set, with no souls paid.
            if (e.Player.Arks.Has(level.ARK_ID)) e.Player.Arks[level.ARK_ID].Lv = level.LV;
        }),
        [66] = AlmostLearn,
        [70] = static e => Each<FunctionMst>(e, (feature, texts) => e.Progress.TurnOn(feature.SWITCH_NEEDValue(texts))),
        [80] = static e => e.Goods.Grant(CmnItemTypeArenaPoint, 0, Diamonds),
        [81] = static e => e.Player.Arena.Value.arena_point = 0,
        [82] = static e => e.Goods.Grant(CmnItemTypeArenaPoint, 0, Boundless - e.Player.Arena.Value.arena_point),
        [999] = static e =>
        {
            // The exception carries the news to the client along with CMD_TITLE, and ends the
            // command.
            e.Players.PutAside(e.Player);
            throw new Refusal("プレイヤーを削除しました。|The player is deleted.", MSG_CMD.CMD_TITLE);
        },
    };

    public override void Answer(Exchange exchange)
    {
        // Checked before the lookup, so elsewhere known and unknown numbers get the same refusal.
        if (!exchange.World.AllowsDebugCommands) throw Refusal.NotNow;
        Run(exchange, exchange.Number(P_DEBUG_ID));
    }

    /// <summary>
    /// Runs the commands in the order given. Command 25 depends on it: 27 grants the dresses first,
    /// as 53, 54 and 55 only work on owned ones.
    /// </summary>
    static void Run(Exchange exchange, params int[] ids)
    {
        // An unknown number is refused when its turn comes, after those before it have run.
        foreach (var id in ids) (commands.GetValueOrDefault(id) ?? throw Refusal.Unknown)(exchange);
    }

    /// <summary>In the order of the keys, so that the highest step of a ladder comes last.</summary>
    static void Each<T>(Exchange exchange, Action<T, Ovrane.BinarySheet.IAccessHelper> act) where T : unmanaged
    {
        // The table goes along with each row because the row's text columns are read through it.
        var table = exchange.Rules.All<T>();
        foreach (var row in table) act(row, table);
    }

    /// <summary>
    /// Grants what a player lacks. The function gives an id and the missing amount for each row,
    /// and 0 or less grants nothing, so possessions never shrink here.
    /// </summary>
    static void Fill<T>(Exchange exchange, CmnItemType kind, Func<T, (int Id, int Missing)> lack) where T : unmanaged
    {
        foreach (var (id, missing) in exchange.Rules.All<T>().Select(lack))
            if (missing > 0) exchange.Goods.Grant(kind, id, missing);
    }

    /// <summary>
    /// Tops up to the count or MAX_POSSESSION, whichever is less: for 99 with a limit of 50 and 20
    /// owned, it grants 30.
    /// </summary>
    static void FillMaterials(Exchange exchange, int count) => Fill<ItemMaterialMst>(exchange, CmnItemTypeItemMaterial,
        row => (row.ITEM_MATERIAL_ID,
            Math.Min(count, row.MAX_POSSESSION) - exchange.Player.Materials[row.ITEM_MATERIAL_ID].Possession));

    /// <summary>
    /// Clears the quest records and turns off the completion switches, except the initial quest's,
    /// which stays on though its record goes too.
    /// </summary>
    static void ForgetQuests(Exchange exchange)
    {
        var prologue = exchange.Rules.Define(Tessary.DefineMstConst.DEFINE_INITIAL_QUEST_ID);
        exchange.Player.Quests.Clear();
        Each<QuestMst>(exchange, (quest, texts) =>
        {
            if (quest.QUEST_ID != prologue) exchange.Progress.TurnOff(quest.SWITCH_COMPValue(texts));
        });
    }

    /// <summary>Skills without a flag can't be learned.</summary>
    static void Teach<T>(Exchange exchange, Func<T, int> flagOf, bool isPassive) where T : unmanaged
    {
        // Joins the flags into one list for Flags.Set; rows with 0 or less have none and drop out.
        var flags = string.Join(',', exchange.Rules.All<T>().Select(flagOf).Where(static flag => flag > 0));
        foreach (var unit in exchange.Player.Units.ToList())
        {
            // The refs reach into the player's own record, and the conditional one picks the
            // passive or the active field for Flags.Set to write to.
            ref var learned = ref exchange.Player.LearnedSkills[unit.UnitID];
            Flags.Set(ref isPassive ? ref learned.PassiveSkillInfo : ref learned.SkillInfo, flags);
        }
        // Drops the progress of skills still being learned, for the chosen kind only.
        if (isPassive) exchange.Player.PassiveSkills.All.Clear();
        else exchange.Player.Skills.All.Clear();
    }

    /// <summary>
    /// Opens and completes one piece, but only on an owned dress whose limit break reaches the
    /// piece's level: a piece of level 3 is passed over at level 2. Running 53 before 52 therefore
    /// opens more.
    /// </summary>
    static void OpenPiece(Exchange exchange, UnitDressAbilityPieceMst piece, Ovrane.BinarySheet.IAccessHelper texts)
    {
        if (!exchange.Player.Dresses.Has(piece.UNIT_DRESS_ID)) return;
        ref var dress = ref exchange.Player.Dresses[piece.UNIT_DRESS_ID];
        if (dress.LimitbreakLv < piece.LIMITBREAK_LV) return;
        // Open and completed pieces are flagged in separate fields, each with its own index
        // column.
        Flags.Set(ref dress.AbilityPieceOpenInfo, piece.OPEN_SWITCH_INDEXValue(texts));
        Flags.Set(ref dress.AbilityPieceInfo, piece.SWITCH_INDEXValue(texts));
        exchange.Progress.TurnOn(piece.SWITCH_COMPValue(texts));
    }

    /// <summary>All that is being learned lacks one point.</summary>
    static void AlmostLearn(Exchange exchange)
    {
        var magics = exchange.Player.Skills.All;
        var passives = exchange.Player.PassiveSkills.All;
        // The changed copy has to be written back by index. A skill that needs 50 is set to 49;
        // skills not in the list aren't added.
        for (var i = 0; i < magics.Count; i++)
            magics[i] = magics[i] with { Ap = exchange.Rules.Get<SkillMst>(magics[i].SkillID).Row.NEED_AP - 1 };
        for (var i = 0; i < passives.Count; i++)
            passives[i] = passives[i] with
            {
                Ap = exchange.Rules.Get<PassiveSkillMst>(passives[i].PassiveSkillID).Row.NEED_AP - 1,
            };
    }
}
