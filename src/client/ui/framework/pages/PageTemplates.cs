/*
 * Lists, for each scene, the class names of the pages that can open there, and turns such a name
 * into that of its template through NameOf. The names are plain strings that the compiler doesn't
 * check, so renaming a page class means changing each list that holds it, and NameOf where it has
 * a case of its own. A page that several scenes open stands in each of their lists.
 */
namespace Tessary.UI;

/// <summary>The pages that each scene can open, by their class.</summary>
static class PageTemplates
{
    /// <summary>
    /// NameOf turns "UIDeckAssemblePage" into "DeckAssemblePage", while "QuestDeparturePage" has no
    /// prefix to lose and stays as it is.
    /// </summary>
    public static readonly string[] cacheHomeTemplateList =
    [
        "UIDeckAssemblePage", "UIUnitConfirmPage", "UIUnitSelectPage", "UIUnitDressConbinedSelectPage", "UIUnitDetail",
        "UIUnitExpUpPage", "UIUnitLimitbreakPerformance", "UIUnitAwakenPerformance", "UIUnitSkillCostLimitPage",
        "UIUnitAbilityBoard", "UIUnitSkillPage", "UIUnitEquipmentPage", "UIFirstGetPage", "UIUnitStorySelectUnitPage",
        "UIUnitStorySelectQuestPage", "UIArkSelectPage", "UIArkDetail", "UIGachaSelectPage", "UIGachaResultPage",
        "UISummonPage", "UIItemDetailDialog", "UIBelongingsSelectPage", "UIItem3DViewer", "UIItemImageViewer",
        "UIItemQuizPage", "UIItemBookViewer", "UIItemUnlockPage", "UIItemMusicCasePage", "UIMessageSelectPage",
        "UICollectionUnitDressDetail", "UICollectionArkDetail", "UIFriendPage", "UIDiamondPage", "UIEventDungeonPage",
        "UISupportUnitSelectPage", "QuestDeparturePage", "UILimitedEventTopPage", "UILimitedEventRankingPage",
        "UINewsListPage", "UIHomeMenuDialog",
        "UIHomeMenuOtherPage", "UIHomeMenuHelpPage", "UIHomeMenuExternalLinkPage", "UIShopPage", "UIShopExchangePage",
        "UIProfilePage", "UIArenaBattleLog",
    ];

    /// <summary>
    /// Each of these pages is in the home's list too, so a change to one of them affects both
    /// scenes.
    /// </summary>
    public static readonly string[] cacheAreaMapTemplateList =
    [
        "UISupportUnitSelectPage", "QuestDeparturePage", "UIEventDungeonPage", "UIUnitSelectPage", "UIUnitDetail",
        "UIUnitSkillPage", "UIUnitEquipmentPage", "UIArkSelectPage", "UIArkDetail", "UISummonPage",
        "UIUnitConfirmPage", "UIDiamondPage", "UILimitedEventTopPage", "UIShopExchangePage", "UIItemDetailDialog",
    ];

    public static readonly string[] cacheGachaTemplateList =
    [
        "UIUnitDetail", "UIArkDetail", "UIGachaResultPage", "UIFirstGetPage", "UIItemDetailDialog",
    ];

    public static readonly string[] cacheBattleResultTemplateList =
    [
        "UIProfilePage", "UIFirstGetPage", "UIUnitDetail", "UIArkDetail", "UIItemDetailDialog",
    ];

    /// <summary>
    /// NameOf leaves this name whole, prefix included.
    /// </summary>
    public static readonly string[] cacheBattleTemplateList = ["UIDiamondPage"];

    /// <summary>
    /// The first four pages are in no other list; UIArenaBattleLog can also be opened from home.
    /// </summary>
    public static readonly string[] cacheArenaTemplateList =
    [
        "UIArenaDeckAssemble", "UIArenaMatching", "UIArenaRanking", "UIArenaRecord", "UIArenaBattleLog",
        "UIUnitConfirmPage", "UIUnitSelectPage", "UIUnitDetail", "UIUnitSkillPage", "UIUnitEquipmentPage",
        "UIArkSelectPage", "UIArkDetail", "UISummonPage", "UIDiamondPage", "UIShopExchangePage", "UIItemDetailDialog",
    ];

    /// <summary>The template is named like its page, without "UI", but for a few.</summary>
    public static string NameOf(string page) => page switch
    {
        "UIDiamondPage" => page,
        "UILimitedEventTopPage" => "LimitedEventPage",
        "UIHomeMenuExternalLinkPage" => "HomeMenuExternalLink",
        _ => page.StartsWith("UI", StringComparison.Ordinal) ? page[2..] : page,
    };
}
