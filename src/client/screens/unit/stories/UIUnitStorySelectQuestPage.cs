/*
 * Lists the story episodes of one outfit and starts the chosen one. Setup looks up the unit, opens
 * the page and builds the list; OnSelectItem sends a locked episode to the ability board and hands
 * a story or battle to the callback. If the board reports a change, the list is built again, so
 * newly opened episodes appear. UIUnitStoryQuestListItem draws an episode, and UnitStoryQuestDoor
 * ties the page to the page manager.
 */
using static Tessary.UI.Unit.UIUnitStorySelectUnitPage;

namespace Tessary.UI.Unit;

/// <summary>An outfit's episodes up to the first locked one, which leads to its board.</summary>
public sealed class UIUnitStorySelectQuestPage : UnitStoryPage<UIUnitStorySelectQuestPage>
{
    const int Category = (int)QuestCategory.QuestCategoryUnit;

    [Authored] UnitStoryFace face;

    /// <summary>
    /// Null when no unit is found for the outfit; the list is then empty and the board doesn't
    /// open.
    /// </summary>
    UIUnitData? unitData;
    int unitDressId;

    public void Setup(int unitDressId, UIQuestSelectPage.SelectedCallback? itemSeledtCallback, Action? finishCallback)
    {
        this.unitDressId = unitDressId;
        // Must come before SetupList, which takes the episodes from this unit.
        UnitDataHolder.TryGetUnitDataByDressID(out unitData, unitDressId, false);
        Open(itemSeledtCallback, finishCallback);
        face.Show(unitDressId);
        SetupList();
    }

    protected override void OnSelectItem(UIButtonBase item, bool isLongPress)
    {
        if (item.UserData is not UnitStoryParam { QuestData: var quest } story) return;
        // The lock is tested before the quest type, so a locked episode can't be started. A long
        // press acts like a click.
        if (!story.IsActive) ShowAbilityBoardPage();
        else if (quest.questType == QuestType.QuestTypeAdv) OnSelectAdv(quest.adventureId, quest.id);
        else if (quest.questType == QuestType.QuestTypeBattle) OnSelectQuest(quest.id);
    }

    /// <summary>
    /// A story hands over its adventure ids, where a battle passes null.
    /// </summary>
    void OnSelectAdv(int[]? advIds, int questId) =>
        itemSeledtCallback?.Invoke(UIQuestSelectPage.ButtonTypes.Adv, questId, advIds, Category, null);

    void OnSelectQuest(int questId) =>
        itemSeledtCallback?.Invoke(UIQuestSelectPage.ButtonTypes.List, questId, null, Category, null);

    void SetupList()
    {
        var stories = (unitData is null
            ? null
            : GetUnitParam(unitData, unitData.GetDressInfo(unitDressId)))?.unitStoryParams ?? [];
        // Takes the leading open episodes and one more. Open, open, locked, locked gives three;
        // four open ones give four, as Take stops at the end. An open episode behind a locked one
        // stays hidden.
        list.CreateItems([.. stories.Take(stories.TakeWhile(static story => story.IsActive).Count() + 1)]);
    }

    void ShowAbilityBoardPage()
    {
        // While the board itself isn't available yet, the dialog with its condition opens instead.
        if (!CommonUtil.CheckFunctionAchived(FuncitonList.FunctionAbilityBoard))
            FunctionManager.OpenConditionDialog(FuncitonList.FunctionAbilityBoard);
        else if (unitData is not null && UIUnitAbilityBoard.CreateInstance() is { } board)
        {
            board.EnterModal(unitData, unitDressId, (_, updated) =>
            {
                // Skipped without a change, so the list stays as it is.
                if (updated) SetupList();
            }, false);
        }
    }
}

/// <summary>An episode: a story to read, or a battle with its stars, missions and best time.</summary>
public sealed class UIUnitStoryQuestListItem : UIItemRenderer
{
    const string NoTime = "--:--";

    [Authored] Image icon;
    [Authored] Label titleText, storyText, bestTimeText;
    [Authored] SceneObject bestTimeRoot, bestTimeTrophy, levelRoot, missionRoot, storyIconRoot, coverObjRoot;
    [Authored] SceneObject[] levelStars = [];
    [Authored("second sprite when it is done")] ChangeSpriteImage[] missionIcon = [];
    [Authored] ChangeSpriteImage campaingImage;
    [Authored] UnitStoryMark mark;
    [Authored] UIProxyButton infoButton;
    [Authored] SceneObject detailTemplate;

    public override void Create() => this.BindTexts();

    public override void SetData(int index, object? data)
    {
        UserData = data;
        var (dressId, isActive, quest) = (UnitStoryParam)data!;
        // Whatever isn't a story is drawn as a battle, with stars, missions and time.
        var isBattle = quest.questType != QuestType.QuestTypeAdv;
        icon.ShowPortrait(dressId, IconCollectionType.unitTab);
        titleText.Text = quest.name;
        storyText.Text = quest.caption ?? "";
        storyIconRoot.Active = !isBattle;
        coverObjRoot.Active = !isActive;
        bestTimeRoot.Active = levelRoot.Active = isBattle;
        infoButton.Owner.Active = missionRoot.Active = isBattle && isActive;
        // The closure holds this row's quest, so it has to be set anew whenever the item gets
        // other data.
        infoButton.SetClickCallback(() => OnInfoButton(quest));

        SetBestTime(quest.bestTime);
        // A difficulty of 2 lights the stars at 0 and 1.
        foreach (var (i, star) in levelStars.Index()) star.Active = i < quest.difficultyLv;
        // The mission list may be null or shorter than the icons; what is missing shows as not
        // done.
        foreach (var (i, mission) in missionIcon.Index())
            mission.SetImageSprite(quest.mission?.ElementAtOrDefault(i).clear == true ? 1 : 0);
        campaingImage.SetShown(isBattle && quest.campaign != 0);
        // Campaigns count from 1 and sprites from 0, so campaign 1 takes sprite 0. Without the
        // test, 0 would ask for sprite -1.
        if (quest.campaign != 0) campaingImage.SetImageSprite(quest.campaign - 1);
        // The order decides: a locked episode has no mark even if cleared, and complete missions
        // win over a plain clear.
        mark.Show(!isActive ? UnitParamStatus.None
            : quest.isMissionComplete ? UnitParamStatus.Complete
            : quest.clear ? UnitParamStatus.Clear : UnitParamStatus.New);
    }

    /// <summary>
    /// Splits by 60: 125 becomes 02:05, and 6000 becomes 100:00, since D2 is a minimum width. Zero
    /// or less means no time, and no trophy.
    /// </summary>
    void SetBestTime(int time)
    {
        bestTimeTrophy.Active = time > 0;
        bestTimeText.Text = time > 0 ? $"{time / 60:D2}:{time % 60:D2}" : NoTime;
    }

    /// <summary>
    /// Makes a new copy of the dialog for each press.
    /// </summary>
    void OnInfoButton(UIQuestData quest) => detailTemplate.Copy().Get<UIQuestDetailDialog>()!.EnterModal(quest, true);
}

/// <summary>
/// Opens the page with the call's parameter as the outfit id and the page manager's ShowSupport as
/// the callback for a chosen episode.
/// </summary>
sealed class UnitStoryQuestDoor() : PageDoor<UIUnitStorySelectQuestPage>(UIPageManager.Page.UnitStoryQuestList)
{
    protected override void Enter(UIUnitStorySelectQuestPage page, PageCall call) =>
        page.Setup(call.Param, UIPageManager.Instance.ShowSupport, call.Closed);

    protected override void Leave(UIUnitStorySelectQuestPage page) => page.EndModal();
}
