/*
 * Names the destinations that UIPageManager hands to Doors and ShowPage and keeps in activePage. A
 * stack entry keeps one too, which becomes activePage when that entry closes above another; with
 * the stack empty, activePage falls back to Home.
 */
namespace Tessary.UI;

public sealed partial class UIPageManager
{
    /// <summary>The pages that footer, menu and banners lead to.</summary>
    public enum Page
    {
        Home = 0,
        Deck = 1,
        Unit = 2,
        Ark = 3,
        Gacha = 4,
        Menu = 5,
        Belongings = 6,
        Messages = 7,
        Diamond = 8,
        EventDungeon = 9,
        News = 10,
        Friend = 11,
        MenuOther = 12,
        ModelViewer = 13,
        ImageViewer = 14,
        Quiz = 15,
        BookViewer = 16,
        ItemUnlock = 17,
        MusicCase = 18,
        Help = 19,
        Shop = 20,
        ExternalLink = 21,
        Profile = 22,
        UnitStoryUnitList = 23,
        UnitStoryQuestList = 24,
        ArenaBattleLog = 25,
        Other = 26,
    }
}
