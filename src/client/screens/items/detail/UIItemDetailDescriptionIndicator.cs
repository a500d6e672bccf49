/*
 * Shows an item's long text and, on a second tab, up to three story quests that drop it. Setup
 * comes first and resets the tabs; RequestResearchGatherPlaceList then starts a routine that
 * searches the quest table over several frames and fills the list. While isResearchGatherPlaceBusy
 * is set, the second tab cannot be opened. A click on a quest travels from its pane to
 * OnGotoQuest, which tells the caller, closes the window and moves to the area map.
 */
using Tessary.Master;

namespace Tessary.UI;

/// <summary>An item's long text and, on a second tab, the quests that drop it.</summary>
public sealed class UIItemDetailDescriptionIndicator : UIItemDetailIndicatorBase
{
    public delegate void GotoQuestCallback(int questId);

    const int MaxGatherPlaceInfo = 3;
    const int QuestsPerFrame = 51;
    const int StoryCategory = 1, HardDifficulty = 1;
    const string UnknownQuest = "????";
    static readonly Vector2 PlainSize = new(590, 330), TabbedSize = new(590, 400);

    [Authored] UIRect TabsAreaTrans, DescriptionAreaTrans, ScrollAreaTrans;
    [Authored] UIToggleGroup TabGroup;
    [Authored] Label descriptionText;
    [Authored] UIItemDetailGatherPlaceList gatherPlaceList;

    UIItemDetailDialog? baseWindow;
    GotoQuestCallback? gotoQuestCallback;
    bool isResearchGatherPlaceBusy;

    public void Setup(UIItemDetailDialog? baseWindow, string description, bool isTabMode,
        GotoQuestCallback? gotoQuestCallback)
    {
        this.baseWindow = baseWindow;
        this.gotoQuestCallback = gotoQuestCallback;
        descriptionText.Text = description;
        BodySize = isTabMode ? TabbedSize : PlainSize;
        TabsAreaTrans.Owner.Active = isTabMode;
        TabGroup.Setup(0, (index, _) => OnClickTab(index));
        // Must be cleared before OnClickTab, which would otherwise only reselect the first tab and
        // leave both areas as they were. It also means that a search has to be requested after
        // Setup.
        isResearchGatherPlaceBusy = false;
        OnClickTab(0);
    }

    public void RequestResearchGatherPlaceList(CmnItemType itemType, int itemId)
    {
        isResearchGatherPlaceBusy = true;
        StartRoutine(Research(itemType, itemId));
    }

    void OnClickTab(int index)
    {
        if (isResearchGatherPlaceBusy) TabGroup.SetSelectIndex(0);
        else
        {
            DescriptionAreaTrans.Owner.Active = index == 0;
            ScrollAreaTrans.Owner.Active = index == 1;
        }
    }

    /// <summary>The latest quests that the player has cleared come first, then those still ahead.</summary>
    IEnumerator Research(CmnItemType itemType, int itemId)
    {
        List<QuestMst> reached = [], ahead = [];
        var count = 0;
        foreach (var quest in MasterUtil.GetQuestMstList())
        {
            // Waits for the next frame at every 51st quest, so that a long table does not hold up
            // one frame; 120 quests take two such pauses.
            if (++count % QuestsPerFrame == 0) yield return null;
            if (quest.QUEST_CATEGORY != StoryCategory || !Drops(quest.DROP_ITEM_INFOValue())) continue;
            (DataManager.Instance.IsSwitch(quest.SWITCH_COMPValue(), true) ? reached : ahead).Add(quest);
        }
        yield return null;
        // Reached quests run from the highest STORY_NO down, and the others keep the order of the
        // table. With reached stories 4 and 9 and two quests ahead, the list shows 9, 4 and the
        // first one ahead.
        var targetGatherPlaceInfo = reached.OrderByDescending(static quest => quest.STORY_NO)
            .Select(quest => PlaceOf(quest, true))
            .Concat(ahead.Select(quest => PlaceOf(quest, false)));
        gatherPlaceList.Setup([.. targetGatherPlaceInfo.Take(MaxGatherPlaceInfo)], OnGotoQuest);
        isResearchGatherPlaceBusy = false;

        // Each piece of the list holds the item type in field 0 and the id in field 1; a piece
        // where either is no number is passed over. A null list counts as empty text.
        bool Drops(string? list) => (list ?? "").Split(UtilityConst.Connma).Any(piece =>
        {
            var entry = new PackedText(piece);
            return entry.TryNumber(0, out var type) && entry.TryNumber(1, out var id) && type == (int)itemType
                && id == itemId;
        });

        // A quest still ahead shows its dungeon and difficulty, but ???? for its name, and its
        // button is off.
        UIItemDetailGatherPlacePane.Parameter PlaceOf(QuestMst quest, bool isReached) => new(
            quest.QUEST_ID, isReached ? quest.NAMEValue() : UnknownQuest,
            MasterUtil.GetDungeonMst(quest.DUNGEON_ID).NAMEValue(), quest.DIFFICULTY,
            isReached);
    }

    void OnGotoQuest(int questId)
    {
        // An id of 0 leads nowhere, and the window stays open.
        if (questId == 0) return;
        gotoQuestCallback?.Invoke(questId);
        baseWindow.IfExists?.CloseGotoQuest();
        var isHard = MasterUtil.GetQuestMst(questId).DIFFICULTY == HardDifficulty;
        AppManager.Instance.SceneController.GetCurrentScene()!.ScenePush(SceneTypes.AreaMap,
            new AreaMapSceneParameters(AreaMapSceneParameters.DispTypes.Quest, questId, isHard));
    }
}

public sealed class UIItemDetailGatherPlaceList : UIItemGrid
{
    public void Setup(List<UIItemDetailGatherPlacePane.Parameter> paramList,
        UIItemDetailDescriptionIndicator.GotoQuestCallback? gotoQuestCallback)
    {
        Init();
        CreateItems([.. paramList], (renderer, _, data) =>
        {
            ((UIItemDetailGatherPlacePane)renderer)
                .Setup((UIItemDetailGatherPlacePane.Parameter)data!, gotoQuestCallback);
            renderer.Activate(true);
        });
        ScrollRect.EnableDrag(false);
    }
}

/// <summary>A quest that drops an item.</summary>
public sealed class UIItemDetailGatherPlacePane : UIItemRenderer
{
    /// <param name="IsEnable">Whether the player may go there.</param>
    public sealed record Parameter(int QuestID, string? QuestName, string? MapName, int Difficulty, bool IsEnable);

    [Authored] UIProxyButton moveButton;
    [Authored] Label questText, mapText;
    [Authored] ChangeSpriteImage diffucultyImage;

    public Parameter? Param => UserData as Parameter;

    public void Setup(Parameter param, UIItemDetailDescriptionIndicator.GotoQuestCallback? gotoQuestCallback)
    {
        UserData = param;
        questText.Text = param.QuestName ?? "";
        mapText.Text = param.MapName ?? "";
        // A difficulty of 0 or less asks for image -1.
        diffucultyImage.SetImageSprite(param.Difficulty > 0 ? param.Difficulty : -1);
        moveButton.SetClickCallback(() => gotoQuestCallback?.Invoke(param.QuestID));
        moveButton.SetSelectable(param.IsEnable, true);
    }
}
