/*
 * Lists the quests below a dungeon's banner and turns a chosen one into a call of the page's
 * callback. UIEventQuestList.Setup sorts the quests and gives each row, a UIEventQuestItem, its
 * quest and the chosen delegate; the row fills itself and has UIOrbCost draw the price. Choose
 * then translates a quest into the arguments of a SelectedCallback, and UILimitedEventTopPage uses
 * it for its own rows too.
 */
using Tessary.Battle.UI;

namespace Tessary.UI.EventDungeon;

/// <summary>The quests below an open banner.</summary>
public sealed class UIEventQuestList : UIItemGrid
{
    public void Setup(UIQuestData[] quests, Action<UIQuestData> chosen)
    {
        Init();
        CreateItems([.. quests.OrderByDescending(static quest => quest.category).ThenBy(static quest => quest.order)],
            (renderer, _, data) =>
            {
                renderer.Activate(true);
                ((UIEventQuestItem)renderer).Create((UIQuestData)data!, chosen);
            });
    }

    /// <summary>
    /// A battle goes out without an adventure id, an adventure with its own. Other quest types, or
    /// a null callback, do nothing.
    /// </summary>
    public static void Choose(UIQuestData quest, UIQuestSelectPage.SelectedCallback? callback)
    {
        if (quest.questType == QuestType.QuestTypeBattle)
            callback?.Invoke(UIQuestSelectPage.ButtonTypes.List, quest.id, null, (int)quest.category, quest.NpcId);
        else if (quest.questType == QuestType.QuestTypeAdv)
            callback?.Invoke(UIQuestSelectPage.ButtonTypes.Adv, quest.id, quest.adventureId, (int)quest.category,
                quest.NpcId);
    }
}

/// <summary>
/// A quest of an event dungeon: how hard it is, what it costs, and how far the player has come in it.
/// </summary>
public sealed class UIEventQuestItem : UIItemRenderer
{
    [Authored] UIProxyButton btn, detailButton;
    [Authored] Label titleText, bestTime;
    [Authored] ChangeSpriteImage diffImage, campaignImage;
    [Authored] EventStatusMark statusMark;
    [Authored] SceneObject continueObj;
    [Authored] UIOrbCost orbs;
    [Authored] SceneObject[] missionIcon = [];

    public void Create(UIQuestData data, Action<UIQuestData> chosen)
    {
        UserData = data;
        this.BindTexts();
        titleText.SetFitted(data.name ?? "");
        // The time is in seconds: 125 passes 2 and 5 to the wording, while 0 shows dashes.
        bestTime.Text =
            data.bestTime == 0 ? "--:--" : Wording.Of(EventMsg.BestTime, data.bestTime / 60, data.bestTime % 60);
        diffImage.SetImageSprite(UIQuestData.GetEventDiffcultIndex(data.difficultyLv));
        continueObj.Active = data.continueNotPossible;
        statusMark.Show(data.status);
        foreach (var (i, icon) in missionIcon.Index()) icon.Active = data.mission?.ElementAtOrDefault(i).clear ?? false;
        orbs.Show(data);
        // Campaigns count from 1 and sprites from 0, so campaign 1 takes sprite 0, and no campaign
        // (0) passes -1.
        campaignImage.SetImageSprite(data.campaign - 1);
        btn.SetClickCallback(() => chosen(data));
        detailButton.SetClickCallback(() => UIQuestDetailDialog.Open(data));
    }

    /// <summary>The buttons have their own callbacks.</summary>
    protected override void OnStart() { }
}

/// <summary>An orb for each that a quest takes.</summary>
public sealed class UIOrbCost : Component
{
    [Authored("by the type of orb")] ChangeSpriteImage[] orbs = [];

    public void Show(UIQuestData quest)
    {
        foreach (var (i, orb) in orbs.Index())
        {
            // A cost of 3 shows the orbs at 0, 1 and 2. A cost above the length of the array shows
            // just the orbs there are.
            orb.Owner.Active = i < quest.UseOrbNum;
            orb.SetImageSprite((int)quest.OrbType);
        }
    }
}
