/*
 * Fills a window with a quest's details and opens it as a modal. Open chooses the window, a fresh
 * copy for home quests or the quest's own otherwise, and passes it to EnterModal. Parts without
 * content are hidden and the frame shrinks to match, so a kept window has each part set again for
 * the next quest.
 */
namespace Tessary.UI;

/// <summary>All that is known of a quest: place, difficulty, best time, missions and what can be had there.</summary>
public sealed class UIQuestDetailDialog : UICommonWindow
{
    const float FullHeight = 930, MissionsHeight = 254, DropsHeight = 142;

    [Authored] UIRect frame;
    [Authored] Image picture;
    [Authored] Label mapName;
    [Authored] UIQuestDifficultLayout difficulty;
    [Authored] Label bestTime;
    [Authored] SceneObject missionsHead;
    [Authored] UIRewardRow[] missions = [];
    [Authored("over the first reward, once it is had")] SceneObject receivedMark;
    [Authored] UIRewardRow[] firstRewards = [];
    [Authored("with all drops, out of sight where nothing is to be found")] SceneObject[] dropsPart = [];
    [Authored] UIRewardRow[] drops = [];

    /// <summary>In the window that the quest's list has named.</summary>
    public static void Open(UIQuestData quest)
    {
        // A quest without a window has no details to show, and nothing opens.
        if (quest.detail == null) return;
        var window = quest.isHome
            ? quest.detail.Copy(CommonUIManager.Instance.GetLayer(LayerTypes.High))
            : quest.detail;
        if (window.Get<UIQuestDetailDialog>() is { } dialog) dialog.EnterModal(quest, quest.isHome);
    }

    /// <param name="isHome">It is a copy, which goes when it closes; otherwise it is kept for the next quest.</param>
    public void EnterModal(UIQuestData questData, bool isHome)
    {
        Get<UIMsgTextBinder>()!.Reset();
        UIPageManager.Instance.LoadIcon(IconCollectionType.questTab, questData.dungeonSerialNum, 0, picture.Expect());
        mapName.Text = questData.mapName ?? "";
        difficulty.CreateItems(questData);
        // Seconds become minutes and seconds: 125 gives 02:05, and 3700 gives 61:40, as hours are
        // not split off. Zero or less means no time yet.
        bestTime.Text = questData.bestTime > 0 ? $"{questData.bestTime / 60:D2}:{questData.bestTime % 60:D2}" : "--:--";
        missionsHead.Active = questData.mission?.Any(static mission => mission.name is not null) ?? false;
        var hasDrops = !string.IsNullOrEmpty(questData.dropItemInfo);
        foreach (var part in dropsPart) part.Active = hasDrops;
        // Each hidden part takes its height off the frame: 930 with both, 676 without missions,
        // 788 without drops, 534 without either.
        frame.SetSize(1, FullHeight - (missionsHead.Active ? 0 : MissionsHeight) - (hasDrops ? 0 : DropsHeight));
        foreach (var (index, row) in missions.Index())
        {
            // A missing or short mission list yields a default whose name is null, and that hides
            // the row.
            var mission = questData.mission?.ElementAtOrDefault(index) ?? default;
            row.Owner.Active = mission.name is not null;
            if (mission.name is not null) row.Show(ItemUtil.getItemParam(mission.info), mission.name, mission.clear);
        }
        receivedMark.Active = questData.clear;
        Fill(firstRewards, questData.firstReward);
        Fill(drops, questData.dropItemInfo);
        StartModal(questData.name, LayerTypes.High, true);
        shouldBeDestroy = isHome;
    }

    /// <summary>
    /// Rows beyond the items are hidden, and items beyond the rows are left out. With four rows and
    /// two items, the first two rows show; a list that yields null hides them all.
    /// </summary>
    static void Fill(UIRewardRow[] slots, string? itemList)
    {
        var items = ItemUtil.GetItemParams(itemList) ?? [];
        foreach (var (index, slot) in slots.Index())
        {
            slot.Owner.Active = index < items.Length;
            if (index < items.Length) slot.Show(items[index]);
        }
    }
}
