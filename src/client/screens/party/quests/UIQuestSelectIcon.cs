/*
 * Fills a picture card from a quest, either as a list's item through SetData or directly through
 * Create. Its detail button opens UIQuestDetailDialog for that quest, and is hidden if the quest
 * has no window for it.
 */
namespace Tessary.UI;

/// <summary>A quest of a list, as a picture card.</summary>
public sealed class UIQuestSelectIcon : UIItemRenderer
{
    /// <summary>Each quest of a place shows another part of its picture.</summary>
    static readonly float[] crops = [-150, 150, 0];

    [Authored] Image picture;
    [Authored] Label nameText;
    [Authored] Label explain;
    [Authored] UIQuestDifficultLayout difficulty;
    [Authored("new, clear, complete")] ChangeSpriteImage statusMark;
    [Authored("a star for each mission")] ChangeSpriteImage[] missions = [];
    [Authored] UIProxyButton detailButton;

    public override void SetData(int index, object? data)
    {
        UserData = data;
        if (data is UIQuestData quest) Create(quest);
    }

    public void Create(UIQuestData quest)
    {
        // Set here too, since Create can be called without SetData and the page's click handler
        // reads the quest from UserData.
        UserData = quest;
        nameText.Text = quest.name ?? "";
        explain.Text = quest.caption ?? "";
        UIPageManager.Instance.LoadIcon(IconCollectionType.questTab, quest.dungeonSerialNum, 0, picture.Expect());
        // The remainder keeps the sign of its left side, so Abs keeps the index in range: orders 4
        // and -4 both give 1, an offset of 150.
        picture.Owner.Rect.AnchoredPosition = new(crops[Math.Abs(quest.order) % crops.Length], 0);
        difficulty.CreateItems(quest);
        // The status number is the sprite's index, so the sprites must follow the enumeration's
        // order.
        statusMark.SetImageSprite((int)quest.status);
        foreach (var (index, star) in missions.Index())
        {
            var mission = quest.mission?.ElementAtOrDefault(index) ?? default;
            star.Owner.Active = mission.name is not null;
            star.SetImageSprite(mission.clear ? 1 : 0);
        }
        detailButton.Owner.Active = quest.detail != null;
        detailButton.SetClickCallback(() => UIQuestDetailDialog.Open(quest));
    }
}
