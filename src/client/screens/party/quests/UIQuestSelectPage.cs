using Tessary.Tutorial;

namespace Tessary.UI;

/// <summary>A dungeon: its picture, its quests to choose one from, and its shop.</summary>
public sealed partial class UIQuestSelectPage : QuestRoadPage<UIQuestSelectPage>
{
    /// <summary>What a list of quests was asked for.</summary>
    public enum ButtonTypes
    {
        Back = 0,
        /// <summary>A battle.</summary>
        List = 1,
        /// <summary>A story.</summary>
        Adv = 2,
        Detail = 3,
    }

    enum Tab { Quests = 0, Hard = 1, Shop = 2, Conquests = 3 }

    /// <param name="advId">Stories; null for none.</param>
    /// <param name="npcId">Non-player characters that may support the quest; null for none.</param>
    public delegate void SelectedCallback(ButtonTypes type, int questId, int[]? advId, int category, int[]? npcId);

    const int HardDifficulty = 1;

    [Authored("stands in until the place itself is filmed")] Image picture;
    [Authored] RawImage mapPicture;
    [Authored] SceneObject mapTitle;
    [Authored] Label mapName;
    [Authored("in the order of their enumeration")] UIProxyButton[] tabs = [];
    [Authored] UIItemGrid list;
    [Authored] SceneObject detailTemplate;

    SelectedCallback selected;
    List<UIQuestData> quests = [];
    int dungeonID;

    /// <param name="dungeonID">0 for quests of several dungeons.</param>
    /// <param name="callback">Called for each choice; the page stays open below what follows.</param>
    /// <param name="callbackBuy">Told a product and its price; null leaves the shop closed.</param>
    /// <param name="onPreviewMap">Asked to film the place for <see cref="RenderMap"/>.</param>
    /// <param name="isHard">Begins with the hard quests.</param>
    /// <param name="conquestCalls">Null leaves the conquests out.</param>
    public void EnterModalStandAlone(int dungeonID, IEnumerable<int> displayQuestIds, SelectedCallback callback,
        Action<int, int>? callbackBuy = null, Action? onPreviewMap = null, bool isHard = false,
        ConquestCalls? conquestCalls = null)
    {
        Init();
        this.dungeonID = dungeonID;
        selected = callback;
        buy = callbackBuy;
        quests = [.. displayQuestIds.Select(id => QuestDataHolder.GetQuest(id, detailTemplate, isHome: true))
            .OrderByDescending(static quest => (quest.dungeonSerialNum, quest.order))];
        ShowPlace();
        var hasHard = quests.Exists(static quest => quest.difficulty == HardDifficulty);
        tabs[(int)Tab.Hard].Owner.Active = hasHard;
        tabs[(int)Tab.Shop].Owner.Active = Products.Count > 0;
        ReadConquests(conquestCalls);
        tabs[(int)Tab.Conquests].Owner.Active = conquests.Length > 0;
        Open(Wording.Of(QuestMsg.Quests));
        ShowTab(isHard && hasHard ? Tab.Hard : Tab.Quests);
        AppManager.Instance.Analytics.CheckDungeonEvent(dungeonID);
        onPreviewMap?.Invoke();
    }

    /// <summary>Shows whatever texture it is given.</summary>
    public RawImage RenderMap() => mapPicture;

    /// <summary>Until the page shows again.</summary>
    public void HideNonMapTitle() => mapTitle.Active = false;

    public void Disable()
    {
        Show(false);
        list.Clear();
        shopList.Clear();
        mapPicture.Texture = null;
    }

    public override void Show(bool show)
    {
        base.Show(show);
        if (show) mapTitle.Active = true;
    }

    public override void HideByBackButton(PageContext context)
    {
        base.HideByBackButton(context);
        selected(ButtonTypes.Back, 0, null, 0, null);
    }

    protected override void OnInit()
    {
        base.OnInit();
        list.TouchEvent = TouchEvent;
        shopRows = new(shopList, static (row, product) => row.Show(product), AskToBuy);
        foreach (var (index, button) in tabs.Index()) button.SetClickCallback(() => ShowTab((Tab)index));
    }

    protected override void OnStoreChanged()
    {
        if (shopList.Owner.Active) shopRows.Refresh(Products);
        if (conquestList.Owner.Active) conquestRows!.Refresh(conquests);
        unitDots.Refresh();
    }

    protected override void OnLateUpdate() => mapPicture.Enabled = mapPicture.Texture != null;

    protected override void OnClickItem(object sender, TouchEventDelegator.ClickEvent e)
    {
        if (IsTransitionBusy() || e.type != EventType.Click) return;
        if (e.item.UserData is not UIQuestData quest) return;
        var isStory = quest.questType == QuestType.QuestTypeAdv;
        selected(isStory ? ButtonTypes.Adv : ButtonTypes.List, quest.id, isStory ? quest.adventureId : null,
            (int)quest.category, quest.NpcId);
    }

    void ShowPlace()
    {
        var shown = dungeonID != 0 || quests.Count == 0 ? dungeonID : MasterUtil.GetQuestMst(quests[0].id).DUNGEON_ID;
        var dungeon = MasterUtil.GetDungeonMst(shown);
        mapName.Text = dungeon.NAMEValue() ?? "";
        UIPageManager.Instance.LoadIcon(IconCollectionType.questTab, dungeon.SERIAL_NUM, 0, picture.Expect());
    }

    void ShowTab(Tab tab)
    {
        foreach (var (index, button) in tabs.Index()) button.SetIsOn(index == (int)tab);
        list.Owner.Active = tab is Tab.Quests or Tab.Hard;
        shopList.Owner.Active = tab == Tab.Shop;
        conquestList.Owner.Active = tab == Tab.Conquests;
        if (tab == Tab.Conquests) TutorialManager.Instance.TryStartTutorial(TutorialType.ConquerQuest);
        if (tab == Tab.Shop) shopRows.Show(Products);
        else if (tab == Tab.Conquests) conquestRows!.Show(conquests);
        else list.CreateItems([.. quests.Where(quest => quest.difficulty == HardDifficulty == (tab == Tab.Hard))]);
    }
}
