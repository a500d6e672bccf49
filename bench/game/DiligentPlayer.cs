/*
 * Plays the game day by day through its requests, against a server of its own in the same process,
 * to find what a player can never reach. The constructor brings up the machine, the server and a
 * signed-up player; after that each LiveOneDay moves the clock, fights, takes rewards and spends
 * them. All requests go through TryAsk, which steps the engine until the answer is there. What
 * succeeded is kept by name in one set, and Missed compares the rules with that set and with the
 * player's store.
 */
using Vantrel.Platform;
using Vantrel.Server;
using Vantrel.Server.Rules;
using Vantrel.Tests;
using GachaDetailMst = Tessary.Master.GachaDetailMst;

namespace Vantrel.Bench;

/// <summary>
/// Plays by requests alone, without a screen: wins whatever is open, twice a day, and spends all of it again.
/// </summary>
sealed class DiligentPlayer : IDisposable
{
    const int RoundsADay = 2, AttacksADay = 8, DaysToABoard = 10, DaysToAReport = 30;
    const int Won = 2, Stars = 3;

    static readonly int[] food = [400030, 400020, 400010], friends = [200000001, 200000002, 200000003];

    readonly FakeMachine machine = new();
    readonly TestHost host = new();
    readonly string players = Directory.CreateTempSubdirectory("players").FullName;
    readonly ServedWorld world;
    readonly GameServer server;
    /// <summary>
    /// Names of quests, goals and goods that succeeded at least once. Try fills it; Draw and Missed
    /// read it, so a name must be built the same way everywhere.
    /// </summary>
    readonly HashSet<string> done = [];
    int day;

    /// <summary>
    /// The order matters: the server must run before its address is used, the configuration must be
    /// applied before the connection is made, and the name must be set before the user is created.
    /// A refused friend request is let pass, while a refusal of the others ends the run.
    /// </summary>
    public DiligentPlayer(string folder)
    {
        Engine.Start();
        machine.Http.Answer = FakeHttp.Fetch;
        ConnectHost.Current = host;
        EnvConst.ConstConfigKey = "0123456789abcdef0123456789ABCDEF";
        world = new ServedWorld(folder, machine.Clock);
        server = new GameServer(folder, players, clock: machine.Clock, dice: new(1));
        EnvConst.ResourceHost = server.Address;
        using var config = new HttpRequest(EnvConst.GetConfUrl());
        config.Send();
        while (!config.IsDone) Step();
        host.ConstConfig = new ConstConfig(EnvConst.DecodeData(System.Text.Encoding.ASCII.GetString(config.Data)));
        host.ConstConfig.Apply(host.ConstConfig.DefaultServerName);
        Reconnect();
        Ask(new BootRequest(), new InitializeRequest());
        Store.UserInfo.HandleName = "ヒカリ";
        Ask(new CreateUserRequest(), new GetUserInfoRequest(), new ArenaInitializeRequest());
        foreach (var friend in friends) TryAsk(new FriendSendRequest(friend));
    }

    static DataManager Store => DataManager.Instance;

    MasterRules Rules => world.Rules;

    /// <summary>
    /// The connection goes before the server it talks to, and the server before the folder it was
    /// given for its players.
    /// </summary>
    public void Dispose()
    {
        ConnectManager.Destroy();
        server.Dispose();
        Directory.Delete(players, recursive: true);
        machine.Dispose();
    }

    /// <summary>
    /// Requests sent by Ask must succeed or the run ends with an exception; those sent by TryAsk
    /// may be refused, as a closed dungeon or an unaffordable good is no error here.
    /// </summary>
    public void LiveOneDay()
    {
        machine.Clock.Advance(86400);
        Ask(new BootRequest(), new InitializeRequest(), new GetUserInfoRequest(), new CycleHomeUpdate(),
            new UpdateLoginBonus(), new MailReceiveRequest(MailReceiveRequest.UserMailOpeWayReceiveMulti, null),
            new CycleEventDungeonUpdate(), new CycleShopUpdate(), new FriendGiftSendRequest([.. friends]));
        foreach (var dungeon in Rules.All<DungeonMst>())
            if (dungeon.USE_KEY == 1) TryAsk(new EventDungeonOpen(dungeon.DUNGEON_ID));
        // Quests are fought again even when won before. The second round also gets those that the
        // first one opened.
        for (var round = 0; round < RoundsADay; round++)
            foreach (var quest in Quests()) Try($"quest {quest.QUEST_ID}", () => Clear(quest));
        // Ends early at the first refused matching, so a start is not asked for without an
        // opponent.
        for (var i = 0; i < AttacksADay && TryAsk(new ArenaMatchingRequest()); i++)
            Ask(new ArenaBattleStartRequest(), new ArenaBattleEndRequest(Won, Stars, 0, null));
        // Rewards come first, as they pay for the rest, and Draw must follow Buy because it looks
        // at what is still unbought.
        Reap();
        Buy();
        Draw();
        Grow();
        // The day is counted after Grow, which therefore sees 0 on the first day, while the report
        // comes at the end of the 30th.
        if (++day % DaysToAReport == 0)
            Console.Error.WriteLine($"day {day}: rank {Store.UserTeamInfo.Lv}, {Store.TotalZel} zel,"
                + $" {Store.UserArenaInfo.trophy} trophies, {Missed().Count()} never reached");
    }

    /// <summary>Ranks, leagues, quests, goals, goods and pieces of boards that the player never got.</summary>
    public IEnumerable<string> Missed()
    {
        // The sequence is lazy and reads the store and the set when it is enumerated, so a caller
        // who wants a snapshot must copy it. Except also drops repeated names, so two rows with
        // the same name count once.
        return Rules.All<TeamLvMst>().Where(static rank => rank.LV > Store.UserTeamInfo.Lv)
            .Select(static rank => $"rank {rank.LV}")
            .Concat(Rules.All<ArenaLeagueMst>()
                .Where(static league => league.LOW_TROPHY > Store.UserArenaInfo.trophy)
                .Select(static league => $"league {league.ARENA_LEAGUE_ID}"))
            .Concat(Quests().Select(static quest => $"quest {quest.QUEST_ID}").Except(done))
            .Concat(Goals().Concat(Goods()).Select(static one => one.Name).Except(done))
            .Concat(Rules.All<UnitDressAbilityPieceMst>()
                .Where(piece => !HasLearned(piece))
                .Select(static piece => $"piece {piece.UNIT_DRESS_ID}:{piece.PIECE_NO}"));
    }

    /// <summary>Those that lie on the map, under the events or in a unit's board.</summary>
    IEnumerable<QuestMst> Quests() => Rules.All<QuestMst>().Where(quest =>
        quest.QUEST_CATEGORY == (int)QuestCategory.QuestCategoryUnit
        || Rules.Get<DungeonMst>(quest.DUNGEON_ID).Row.AREA_ID != 0);

    /// <summary>
    /// A quest that QuestAdv settles needs no battle and is done at once. Otherwise the battle is
    /// started, its totals are filled in as if all enemies had been beaten, and the end is
    /// reported. False means that the server refused the start or the end.
    /// </summary>
    bool Clear(QuestMst quest)
    {
        if (TryAsk(new QuestAdv(quest.QUEST_ID, quest.QUEST_CATEGORY))) return true;
        var battle = Store.BattleDataInfo;
        // Cleared before the start, or the totals of the last quest would be added to this one's.
        battle.Clear();
        QuestRequest.QuestID = quest.QUEST_ID;
        if (!TryAsk(new QuestRequest.StoryStart())) return false;
        // Nobody fights here, so the drops, souls, kills and money that a battle would gather are
        // added up enemy by enemy.
        foreach (var enemy in battle.WaveBattleInfoList)
        {
            battle.TotalBattleInfo.AddDropTreasureInfo(enemy.DropTreasureInfo);
            battle.TotalBattleInfo.AddUnitSoulInfo(enemy.UnitSoulInfo);
            battle.TotalBattleInfo.AddKnockDownMonsterId(enemy.MonsterID, 1);
            var row = battle.MonsterMstContainer[enemy.MonsterID];
            battle.TotalGotZel += row.RewardZel;
            battle.TotalBlueSoul += row.RewardBlueSoul;
            battle.TotalRedSoul += row.RewardRedSoul;
        }
        return TryAsk(new QuestRequest.StoryEnd());
    }

    /// <summary>
    /// Pairs each reward with the request that claims it. Nothing is sent here: Reap sends the
    /// requests, while Missed uses the names alone. The word before the number keeps equal ids of
    /// different tables apart.
    /// </summary>
    IEnumerable<(string Name, BaseRequest Request)> Goals()
    {
        foreach (var mission in Rules.All<MissionMst>())
            yield return ($"mission {mission.MISSION_ID}", new MissionReward(mission.MISSION_ID, false));
        foreach (var mission in Rules.All<EventMissionMst>())
            yield return ($"event mission {mission.EVENT_MISSION_ID}",
                new MissionReward(mission.EVENT_MISSION_ID, true));
        foreach (var step in Rules.All<ChallengeDetailMst>())
            yield return ($"step {step.CHALLENGE_DETAIL_ID}", new ChallengeReward(step.CHALLENGE_DETAIL_ID, false));
        foreach (var challenge in Rules.All<ChallengeMst>())
            yield return ($"challenge {challenge.CHALLENGE_ID}", new ChallengeReward(challenge.CHALLENGE_ID, true));
        foreach (var reward in Rules.All<LimitedEventCumurativeRewardMst>())
            yield return ($"event reward {reward.EVENT_REWARD_ID}",
                new LimitedEventReceiveRewardRequest(reward.EVENT_ID, reward.EVENT_REWARD_ID));
    }

    /// <summary>
    /// Works like Goals, for what the shops sell. Draw splits the names at the space and looks for
    /// "campaign" and "friend" as the first word, so these must not be changed here alone.
    /// </summary>
    IEnumerable<(string Name, BaseRequest Request)> Goods()
    {
        foreach (var row in Rules.All<RedCrystalShopMst>())
            yield return ($"crystal shop {row.RED_CRYSTAL_SHOP_ID}", new RedCrystalShopBuy(row.RED_CRYSTAL_SHOP_ID,
                Schedule<T_RED_CRYSTAL_SHOP_SCHEDULE_MST>(row.RED_CRYSTAL_SHOP_GROUP_ID), 1));
        foreach (var row in Rules.All<ArenaPointShopMst>())
            yield return ($"arena shop {row.ARENA_POINT_SHOP_ID}", new ArenaPointShopBuy(row.ARENA_POINT_SHOP_ID,
                Schedule<T_ARENA_POINT_SHOP_SCHEDULE_MST>(row.ARENA_POINT_SHOP_GROUP_ID), 1));
        foreach (var row in Rules.All<FriendPointShopMst>())
            yield return ($"friend shop {row.FRIEND_POINT_SHOP_ID}", new FriendPointShopBuy(row.FRIEND_POINT_SHOP_ID,
                Schedule<T_FRIEND_POINT_SHOP_SCHEDULE_MST>(row.FRIEND_POINT_SHOP_GROUP_ID), 1));
        foreach (var row in Rules.All<EventShopMst>())
            yield return ($"event shop {row.EVENT_SHOP_ID}", new EventShopBuy(row.EVENT_SHOP_ID,
                Schedule<T_EVENT_SHOP_SCHEDULE_MST>(row.EVENT_SHOP_GROUP_ID), 1));
        foreach (var row in Rules.All<CampaignShopMst>())
            yield return ($"campaign {row.CAMPAIGN_SHOP_ID}", new CampaignShopBuy(row.CAMPAIGN_SHOP_ID,
                Schedule<T_CAMPAIGN_SHOP_SCHEDULE_MST>(row.CAMPAIGN_SHOP_GROUP_ID), 1));
        foreach (var row in Rules.All<DungeonShopMst>())
            yield return ($"dungeon shop {row.DUNGEON_SHOP_ID}", new DungeonShopBuyRequest(row.DUNGEON_SHOP_ID));
    }

    /// <summary>0 while the shop is closed.</summary>
    int Schedule<TSchedule>(int group) where TSchedule : RecordTable<TSchedule, ShopScheduleMst>, new() =>
        Array.Find(world.Rows<TSchedule, ShopScheduleMst>(), schedule => schedule.ShopGroupId == group).ShopScheduleId;

    void Reap()
    {
        // A goal not yet reached is refused and stays out of the set, so it is asked for again on
        // the next day.
        foreach (var (name, goal) in Goals()) Try(name, () => TryAsk(goal), isOnce: true);
    }

    void Buy()
    {
        foreach (var (name, product) in Goods()) Try(name, () => TryAsk(product), isOnce: true);
    }

    /// <summary>For tickets at once, for crystals and points once all that they buy was bought.</summary>
    void Draw()
    {
        // "friend shop 3" gives "friend" and counts until it is bought; goods of the other shops
        // do not hold the draws back.
        var isSaving = Goods().Any(one => one.Name.Split(' ')[0] is "campaign" or "friend" && !done.Contains(one.Name));
        // The colon ends the number, so that a type 4 would match "4:" but not "41:". A draw
        // without a cost text does not match and waits while the player is saving.
        var ticket = $"{(int)CmnItemType.CmnItemTypeItemImportant}:";
        var draws = Rules.All<GachaDetailMst>();
        foreach (var draw in draws)
            if (!isSaving || draw.COST_BASE_INFOValue(draws)?.StartsWith(ticket) == true)
                TryAsk(new GachaExeRequest(draw.GACHA_DETAIL_ID, 1, ""));
    }

    /// <summary>
    /// Tries every improvement on every outfit and leaves it to the server to refuse what the
    /// player cannot pay.
    /// </summary>
    void Grow()
    {
        foreach (var outfit in Rules.All<UnitDressMst>())
        {
            var id = outfit.UNIT_DRESS_ID;
            if (!Store.UserUnit.PublicInfo.UnitDressInfoList.ContainsKey(id))
            {
                TryAsk(new UnitDressLiberationRequest(id));
                // An outfit got just now is fed from the next day on, as the rest of the loop is
                // skipped.
                continue;
            }
            foreach (var meal in food)
                if (Store.UserItem.ItemMaterialInfoList.GetValueOrDefault(meal).Possession is > 0 and var count)
                    TryAsk(new UnitTuneRequest(id, [new()
                    {
                        // At most 10 of a kind go to one outfit a day: of 37, the first takes 10
                        // and, if the server agrees, leaves 27.
                        type = CmnItemType.CmnItemTypeItemMaterial, itemID = meal, amount = Math.Min(count, 10),
                    }]));
            TryAsk(new UnitDressLimitbreakRequest(id));
            TryAsk(new UnitDressAwakeRequest(id));
            // Boards have many pieces, and each costs a request, so they are tried on the 1st,
            // 11th and 21st day and so on.
            if (day % DaysToABoard == 0) Learn(id);
        }
    }

    /// <summary>A locked piece is had the second time: the first unlocks it.</summary>
    void Learn(int outfit)
    {
        // One pass asks for a piece once, so a piece that was just unlocked is had in the next
        // pass, ten days later.
        foreach (var piece in Rules.All<UnitDressAbilityPieceMst>())
            if (piece.UNIT_DRESS_ID == outfit && !HasLearned(piece))
                TryAsk(new UnitDressAbilityPieceOpenRequest(outfit, piece.PIECE_NO));
    }

    /// <summary>
    /// Looks up the piece's switch index in the master table and tests it in the flags stored for
    /// its outfit. A piece without an index makes int.Parse throw.
    /// </summary>
    bool HasLearned(UnitDressAbilityPieceMst piece)
    {
        var index = piece.SWITCH_INDEXValue(Rules.All<UnitDressAbilityPieceMst>());
        var flags = Store.UserUnit.PublicInfo.UnitDressInfoList.GetValueOrDefault(piece.UNIT_DRESS_ID).AbilityPieceInfo;
        return CommonUtil.CheckDecryptor(flags, int.Parse(index!));
    }

    void Try(string name, Func<bool> act, bool isOnce = false)
    {
        // The set is asked before act runs, so a thing wanted once is not requested again. A
        // failure leaves no mark and may be retried.
        if ((!isOnce || !done.Contains(name)) && act()) done.Add(name);
    }

    void Ask(params BaseRequest[] requests)
    {
        foreach (var request in requests)
            if (!TryAsk(request))
                throw new InvalidOperationException($"{request.GetType().Name}: {ResponseMessage.Instance.Message}");
    }

    /// <returns>False when the server refused it.</returns>
    bool TryAsk(BaseRequest request)
    {
        // Old calls are dropped, or a reboot caused by an earlier request would end this one at
        // once.
        host.Calls.Clear();
        var call = ServerCall.SendAlone(request);
        // Waits for the answer or for the game's wish to leave for another scene, after which the
        // call might not finish.
        while (!call.IsDone && !HasLeft())
        {
            if (host.Pressed is { } close)
            {
                // Emptied before close runs, so that a dialog opened by close is kept for the next
                // turn.
                host.Pressed = null;
                close();
            }
            Step();
        }
        // The connection is made anew for the next request; the result is still that of this call.
        if (HasLeft()) Reconnect();
        return call.Succeeded;

        bool HasLeft() => host.Calls.Exists(static call => call == "reboot" || call.StartsWith("scene"));
    }

    void Reconnect()
    {
        ConnectManager.Destroy();
        // A step between the two lets the engine deal with the old manager before a new one comes.
        Step();
        ConnectManager.Create();
        Step();
    }

    void Step()
    {
        // No time passes in a step, so the clock stands still within a day and moves by
        // LiveOneDay.
        machine.Advance(0);
        Engine.Step(0);
    }
}
