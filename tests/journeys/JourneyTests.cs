/*
 * Plays one account from sign-up to a restart in a single long test, whose chapters run in a fixed
 * order and each end at home. What a chapter earns is spent by later ones, so moving one can leave
 * another without money, units or cleared quests. Chapters tap through Go and Attend, which deal
 * with lessons and stories on the way, and then wait for Store to show the effect. Warnings logged
 * meanwhile are gathered and must be none at the end.
 */
using Tessary.UI.Shop;

namespace Vantrel.Tests;

/// <summary>
/// The whole game by taps alone: every battle is fought, and everything is paid with what was earned on the way.
/// JOURNEY_SEED in the environment gives it other dice.
/// </summary>
public sealed partial class JourneyTests : PlayedGame
{
    const string Ren = "レン・アカツキ", Hina = "ヒナ・トモシビ", Gou = "ゴウ・カナトコ", Mio = "ミオ・シラナミ";
    const string Delivery = "はじめての配達", Umbrellas = "雨傘たちの行列", Late = "町じゅうが遅刻", Clock = "大時計ゴロンボン";

    readonly List<string> warnings = [];

    /// <summary>
    /// Without JOURNEY_SEED the seed is 1; a value that isn't a whole number throws here. The log
    /// is followed only once the base constructor is done, so what is logged during it isn't
    /// gathered.
    /// </summary>
    public JourneyTests()
        : base(lessons: true, seed: int.Parse(Environment.GetEnvironmentVariable("JOURNEY_SEED") ?? "1"),
            download: true) =>
        Log.Written += NoteWarning;

    public override void Dispose()
    {
        // The log outlives this test; without this it would go on adding lines to the list and
        // keep the instance alive.
        Log.Written -= NoteWarning;
        base.Dispose();
    }

    [Fact]
    public void FromSignUpToTheGreatClockAndAllIsThereAtTheNextStart()
    {
        BeginAtThePost();
        TakeThePresent();
        MakeTheFirstDelivery();
        SearchTheHills();
        MeetMio();
        RaiseAnArk();
        DrawAParcel();
        BuyProvisions();
        ClimbTheTower();
        LetRenOutgrowHimself();
        WorkAnEvent();
        FightInTheArena();
        CollectAMission();
        ExchangeGifts();
        SetAnOption();
        ComeBack();
        // A missing asset is a warning.
        Assert.Empty(warnings);
    }

    /// <summary>Sign-up, the prologue, and the lessons with their first draw.</summary>
    void BeginAtThePost()
    {
        play.Register();
        // The prologue's battle; the HP it returns matters only to the arena's chapter.
        Fight();
        GoHome();
        Assert.Equal(3, Units.UnitInfoList.Count);
    }

    void TakeThePresent()
    {
        var zel = Store.TotalZel;
        Go("presents", "入局祝い", "受け取る");
        Attend(() => Store.TotalZel > zel);
        GoHome();
    }

    /// <summary>It opens the board, and brings a knife and something to eat.</summary>
    void MakeTheFirstDelivery()
    {
        // No easier quest exists yet, so it serves as its own practice.
        Clear(Delivery, practice: Delivery);
        // The log-in bonus has waited for it.
        Attend(static () => Store.UserLoginBonusInfoList.Count > 0, "OK");
        Visit(Ren);
        Equip("weapon", "配達員のペーパーナイフ");
        OpenPiece(LifePiece);
        Feed(Ren);
        GoHome();
    }

    void SearchTheHills()
    {
        var cookies = Cookies;
        TouchOnMap("treasurePoint1");
        Attend(() => Cookies > cookies, "OK");
        TouchOnMap("soulSpot1");
        Attend(static () => Store.FindSoulSpot(1, out _), "OK");
        TouchOnMap("goldMine1");
        Attend(static () => Store.FindGoldMine(1, out _), "OK");
        // Read after the mine was opened, so that only its yield of the hour added below ends the
        // last wait.
        var zel = Store.TotalZel;
        Machine.Clock.Now += TimeSpan.FromHours(1);
        TouchOnMap("goldMine1");
        Attend(() => Store.TotalZel > zel);
        GoHome();
    }

    void MeetMio()
    {
        Clear(Umbrellas, practice: Delivery);
        Go("footer_bt_02_off", "DeckUnitGroup_3", Mio);
        GoHome();
        // The three units from the beginning and Mio.
        Assert.Equal(4, DeckSlots.Read(QuestDeck.UnitInfo).Count());
        Visit(Hina);
        Equip("weapon", "ランタンの杖");
        Visit(Mio);
        Equip("weapon", "速達の弓");
        GoHome();
    }

    void RaiseAnArk()
    {
        Go("アーク", "春いちばん", "footer/upgrade", "window/decide");
        // Taps the celebration away until the ark's page can be used again and the window is gone.
        Attend(() => play.CanTap("tools/library") && !play.Sees("window/decide"), "screen");
        Assert.Contains(Store.UserItem.ArkInfoList.Values, static ark => ark.Lv == 2);
        GoHome();
    }

    void DrawAParcel()
    {
        var crystals = Store.TotalDia;
        Go("footer_bt_05_off", "left/GachaDecideButtonL(Clone)/bt_gacha", "はい");
        Attend(() => Store.TotalDia < crystals);
        GoHome();
    }

    void BuyProvisions()
    {
        var cookies = Cookies;
        Go("footer_bt_06_off", "shop");
        // Turns the shop's pages until the button can be touched; TryAt gives null until then.
        Attend(static () => Aim.TryAt(BuyCookies(), out _) != null, "products/right");
        Go(BuyCookies);
        Go("購入する", "OK");
        Assert.True(Cookies > cookies);
        GoHome();

        // Looks through inactive panels too, since the product may be on a page not yet shown. The
        // pattern takes a product whose reward is the cookie and nothing else; if there is none,
        // First throws.
        static SceneObject BuyCookies() => UIShopPage.Instance!.Owner.GetAllBelow<UIShopProductItem>(true)
            .First(static panel => panel.GetData() is { rewardItemData: [{ id: Cookie }] }).Owner.FindBelow("buy")!;
    }

    void ClimbTheTower()
    {
        // Each quest is practised for on the one cleared before it, so this needs MeetMio, and the
        // clock needs this.
        Clear(Late, practice: Umbrellas);
        Visit(Gou);
        Equip("weapon", "消印ハンマー");
        GoHome();
        Clear(Clock, practice: Late);
    }

    /// <summary>With the stamps, souls and money of the four quests.</summary>
    void LetRenOutgrowHimself()
    {
        Visit(Ren);
        Go("detail/limit", "window/decide");
        // Store can reach the new level while the celebration still covers the page, so both are
        // waited for before the next step.
        Attend(static () => Courier.LimitbreakLv == 2 && play.CanTap("tools/view"), TapTheMiddle);
        Go("detail/awaken", "window/decide", "OK");
        Attend(static () => Courier.AwakeLv == 2 && play.CanTap("tools/view"), TapTheMiddle);
        GoHome();
    }

    void WorkAnEvent()
    {
        Go("events");
        ScrollTo("banner-901/face");
        Go("banner-901/face", "けさの仕分け");
        SetOut(Alone);
        GoHome();
        Assert.True(IsCleared("けさの仕分け"));
    }

    void FightInTheArena()
    {
        Go("arena", "search", "しょうぶ！");
        // Everybody's HP in the battle's last step. The playback below has to end with the same
        // numbers in the same order, which shows that the record repeats the fight.
        var fought = Fight();
        Attend(static () => play.CanTap("search"), "つぎへ", "OK");

        Go("log", "attacks", "再生");
        Assert.Equal(fought, Fight());
        GoHome();
    }

    void CollectAMission()
    {
        var crystals = Store.TotalDia;
        Go("missions");
        // The rows share the button's name, so it is looked for upwards from the text of this
        // mission, which was earned by the first delivery.
        GoBeside($"「{Delivery}」をクリア", "receive");
        Attend(() => Store.TotalDia > crystals);
        GoHome();
    }

    /// <summary>Friends answer a gift with one of their own.</summary>
    void ExchangeGifts()
    {
        Go("toFriends", "giftsTab", "sendTab", "sendAll");
        GoHome();
        // Taken after sending, so that whatever is new afterwards came from receiving.
        var before = Possessions.List();
        Go("toFriends", "giftsTab", "receiveTab", "receive");
        GoHome();
        Assert.NotEmpty(Possessions.List().Except(before));
    }

    void SetAnOption()
    {
        var before = Store.BattleSetting.GetString();
        Go("メニュー", "options", "Battle/rows/row0/toggle");
        GoHome();
        Assert.NotEqual(before, Store.BattleSetting.GetString());
    }

    void ComeBack()
    {
        // Taken just before the restart. Whatever should survive one has to be listed in
        // Everything, or its loss goes unnoticed here.
        var had = Everything();
        StartAnew();
        LeaveTitle();
        Attend(() => IsIn(SceneTypes.Home));
        GoHome();
        var has = Everything();
        if (!had.SetEquals(has))
            Assert.Fail($"Lost: {string.Join(", ", had.Except(has))}\nNew: {string.Join(", ", has.Except(had))}");

        // State as lines of text, compared as sets: order doesn't matter, and equal lines, such as
        // two mails with the same title and type, count once. A changed value appears under both
        // Lost and New.
        static HashSet<string> Everything() =>
        [
            .. Possessions.List(),
            Store.UserInfo.HandleName, Store.BattleSetting.GetString(),
            $"rank {Store.UserTeamInfo.Lv}", $"{Store.UserArenaInfo.trophy} trophies",
            $"party {QuestDeck.UnitInfo} with {QuestDeck.ArkInfo}",
            $"{MissionDataHolder.GetClearCount()} missions to collect",
            .. Store.FriendLeadUnitInfoList.Keys.Select(static id => $"friend {id}"),
            .. Store.UserMailInfoList.Select(static mail => $"{mail.Title} {mail.ReceiveType}"),
            .. Store.UserSwitchTypeInfoList.Select(static row => $"switches {row.Key} {row.Value.SwitchInfo}"),
        ];
    }

    void NoteWarning(LogLevel level, string text)
    {
        if (level != LogLevel.Info) warnings.Add(text);
    }
}
