/*
 * Gathers everybody whom the current player can meet into one kind of row, the face: FaceOf makes
 * it from a real player's data, OfTheWorld from the world's table. Find and Who both search All,
 * and Tell sends the three friendship lists from Who. Nothing is kept between calls, so each pass
 * over All builds the faces anew and sees changes made just before. Callers therefore change
 * friendships first and call Tell afterwards.
 */
using System.Globalization;
using Ovrane.Localization;

namespace Vantrel.Server.Social;

/// <summary>The other players: those who play on this server, and those whom the world brings along.</summary>
sealed class People(Exchange exchange)
{
    /// <summary>
    /// The favourite mark belongs to the one who looks, not to the face: it is laid over each row
    /// from the current player's own friendship, if there is one.
    /// </summary>
    public IEnumerable<FreindLeadUnitInfo> All => exchange.Players.All
        .Where(player => player != exchange.Player).Select(FaceOf)
        .Concat(OfTheWorld())
        .Select(face => exchange.Player.Friendships.Has(face.FriendID)
            ? face with { IsFavorite = exchange.Player.Friendships[face.FriendID].IsFavorite }
            : face);

    /// <exception cref="Refusal">Nobody has that id.</exception>
    public FreindLeadUnitInfo Find(int friendId) =>
        All.FirstOrDefault(face => face.FriendID == friendId) is { FriendID: not 0 } face ? face : throw NotFound;

    /// <summary>Those with whom the player stands so.</summary>
    public IEnumerable<FreindLeadUnitInfo> Who(Friendship.States state)
    {
        // Has comes before the indexer, so strangers are passed over without their entry being
        // asked for. The query runs only when it is read, and goes by the states of that moment.
        var friendships = exchange.Player.Friendships;
        return All.Where(face => friendships.Has(face.FriendID) && friendships[face.FriendID].State == state);
    }

    /// <summary>Tells all lists in which the game keeps people.</summary>
    public void Tell()
    {
        // One change can move a person from one list to another, as agreeing does from WasAsked to
        // Friends, so all three are told together.
        exchange.Tell<T_FRIEND_LEAD_UNIT_INFO, FreindLeadUnitInfo>(Who(Friendship.States.Friends));
        Tell(Tessary.ConnectkeyConst.T_FRIEND_LEAD_UNIT_INFO_REQ, Who(Friendship.States.Asked));
        Tell(Tessary.ConnectkeyConst.T_FRIEND_LEAD_UNIT_INFO_RES, Who(Friendship.States.WasAsked));
    }

    /// <summary>
    /// The rows have the same form as the friends' own table; only the code they are sent under
    /// differs.
    /// </summary>
    public void Tell(string code, IEnumerable<FreindLeadUnitInfo> faces) =>
        exchange.Tell(code, T_FRIEND_LEAD_UNIT_INFO.Write(faces));

    /// <summary>
    /// Their outfits have the skills that they arrive with. Their dates go with the clock: the one who was seen last is
    /// here now.
    /// </summary>
    IEnumerable<FreindLeadUnitInfo> OfTheWorld()
    {
        var faces = exchange.World.Rows<T_FRIEND_LEAD_UNIT_INFO, FreindLeadUnitInfo>();
        // Max of no dates would throw, so an empty table gets a default date, which then no row
        // uses.
        var latest = faces.Select(Seen).DefaultIfEmpty().Max();
        // With rows seen on the 10th and the 8th, the first gets an offset of 0 seconds and the
        // second -172800, so the gaps between people stay as they are in the table.
        return faces.Select(face => face with
        {
            LastAccessDate = exchange.Time.After((int)(Seen(face) - latest).TotalSeconds).Text,
            AbilityPieceInfo = AbilityBoard.InitialFlags(exchange.Rules, face.UnitDressID),
        });

        // The table's dates must read the same whatever the system's culture is.
        static DateTime Seen(FreindLeadUnitInfo face) =>
            DateTime.Parse(face.LastAccessDate, CultureInfo.InvariantCulture);
    }

    static Refusal NotFound => new("プレイヤーが見つかりません。|Nobody has this ID.", ResponseMessage.MSG_CMD.CMD_RETURN);

    /// <summary>What others see of a player.</summary>
    public FreindLeadUnitInfo FaceOf(Player player)
    {
        var team = player.Team.Value;
        var choice = player.Choice.Value;
        // The lead unit names its outfit, and the outfit names its equipment, so a player needs a
        // valid lead unit before anybody can see them. The ark may be lacking: its level is then
        // 0.
        var dress = player.Dresses[player.Units[choice.LeadUnitID].UnitDressID];
        var equipment = player.Equipment[dress.UnitDressID];
        return new FreindLeadUnitInfo
        {
            HandleName = Bilingual.Escape(player.Account.Value.HandleName),
            FriendID = player.FriendId,
            TeamLv = team.Lv,
            LastAccessDate = player.LastAccess.Value.Date,
            IntroMsg = team.IntroMsg,
            UnitDressID = dress.UnitDressID,
            UnitDressLV = dress.Lv,
            LimitbreakLV = dress.LimitbreakLv,
            AwakeLV = dress.AwakeLv,
            AbilityPieceOpenInfo = dress.AbilityPieceOpenInfo,
            AbilityPieceInfo = dress.AbilityPieceInfo,
            ArkID = choice.LeadArkID,
            ArkLV = player.Arks.Has(choice.LeadArkID) ? player.Arks[choice.LeadArkID].Lv : 0,
            EquipInfo = equipment.EquipInfo,
            SkillInfo = equipment.MagicInfo,
            PassiveInfo = equipment.PassiveSkillInfo,
            ArenaLeagueID = player.Arena.Value.arena_league_id,
            Trohpy = player.Arena.Value.trophy,
            GiftInfo = $"{team.GiftID}",
            FriendCnt = player.Friendships.Count(static friendship => friendship.State == Friendship.States.Friends),
            FriendCntAdd = team.FriendCntAdd,
            ArchiveInfo = Archives.Describe(player),
        };
    }
}
