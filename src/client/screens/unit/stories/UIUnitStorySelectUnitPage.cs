/*
 * Lists the outfits that have at least one open episode and leads from a chosen outfit to its
 * episode page. The door calls EnterModal, which opens the page through the base class and then
 * fills the list with a UnitParam per outfit, built from the outfit's ability pieces and their
 * quests. Each list item draws its UnitParam and keeps it as UserData, which OnSelectItem reads
 * back to know what was chosen. The status of the UnitParam decides whether the item shows
 * bookmarks, a mark or both.
 */
using Vantrel.Skeletal;

namespace Tessary.UI.Unit;

/// <summary>Base of the two pages of the units' episodes.</summary>
public abstract class UnitStoryPage<T> : UnitListPage<T> where T : UnitStoryPage<T>
{
    [Authored] protected UIItemGrid list;

    protected UIQuestSelectPage.SelectedCallback? itemSeledtCallback;
    Action? finishCallback;

    /// <summary>
    /// The back button ends here too, so either way of leaving hands finishCallback to Close.
    /// </summary>
    public void EndModal() => Close(finishCallback);

    public override void HideByBackButton(PageContext context) => EndModal();

    /// <summary>
    /// Stores the callbacks before the page opens, as EndModal and the subclass read them later.
    /// The list is only wired to the touch handler here; EnterModal fills it afterwards.
    /// </summary>
    protected void Open(UIQuestSelectPage.SelectedCallback? itemSeledtCallback, Action? finishCallback)
    {
        Init();
        this.itemSeledtCallback = itemSeledtCallback;
        this.finishCallback = finishCallback;
        list.TouchEvent = TouchEvent;
        Open(new PageContext
        {
            showTitle = PageContext.ShowMode.Show,
            title = Wording.Of(SkillMsg.UnitStories),
            showBackButton = PageContext.ShowMode.Show,
            showHeader = PageContext.ShowMode.Show,
            showFooter = PageContext.ShowMode.Hide,
            showHideGroup = PageContext.ShowMode.Hide,
        });
    }
}

/// <summary>The outfits that have an episode to tell.</summary>
public sealed class UIUnitStorySelectUnitPage : UnitStoryPage<UIUnitStorySelectUnitPage>
{
    /// <summary>
    /// The numbers count: UnitStoryMark takes the value minus one as its index into the animation
    /// names, so a new status needs a matching name there.
    /// </summary>
    public enum UnitParamStatus { None = 0, New = 1, Clear = 2, Complete = 3 }

    /// <summary>An episode.</summary>
    /// <param name="IsActive">Its piece of the board is.</param>
    public sealed record UnitStoryParam(int UnitDressId, bool IsActive, UIQuestData QuestData);

    /// <param name="unitStoryParams">Also the locked ones.</param>
    public sealed record UnitParam(int UnitDressId, UIUnitData UnitData, List<UnitStoryParam> unitStoryParams)
    {
        public int NumActive => unitStoryParams.Count(static story => story.IsActive);

        /// <summary>
        /// The first match wins, and the two TrueForAll tests include locked episodes. With 3
        /// episodes, 2 active and 1 cleared, 1 &lt; 2 gives New; once both active ones are cleared,
        /// the locked third still prevents Clear, so the result is None. An empty list would count
        /// as Complete, but GetUnitParam returns null for it.
        /// </summary>
        public UnitParamStatus Status =>
            unitStoryParams.TrueForAll(static story => story.QuestData.isMissionComplete) ? UnitParamStatus.Complete
            : unitStoryParams.TrueForAll(static story => story.QuestData.clear) ? UnitParamStatus.Clear
            : unitStoryParams.Count(static story => story.QuestData.clear) < NumActive ? UnitParamStatus.New
            : UnitParamStatus.None;
    }

    /// <summary>Null while none of its episodes is open.</summary>
    public static UnitParam? GetUnitParam(UIUnitData unitData, UnitDressInfo dressInfo)
    {
        // Only pieces of the story type become episodes. IsActive is read from the board at this
        // moment and kept, so a later change on the board needs a new UnitParam.
        var param = new UnitParam(dressInfo.UnitDressID, unitData,
        [
            .. from piece in MasterUtil.GetUnitDressAbilityPieceMstList(dressInfo.UnitDressID)
               where piece.ABILITY_PIECE_TYPE == (int)AbilityPieceType.AbilityPieceTypeUnitStory
               select new UnitStoryParam(dressInfo.UnitDressID,
                   UIUnitAbilityBoard.AreSet(dressInfo.AbilityPieceInfo, piece.SWITCH_INDEXValue()),
                   QuestDataHolder.GetQuest(new PackedText(piece.PARAMValue()).Number(0), isHome: true)),
        ]);
        return param.NumActive > 0 ? param : null;
    }

    /// <summary>The episodes of all listed outfits, and how many of those have a new one.</summary>
    public static (int Episodes, int New) GetStoryNum()
    {
        // The two numbers count different things: the first is episodes, locked ones included, the
        // second is outfits, however many new episodes each has.
        var all = GetUnitParams();
        return (all.Sum(static unit => unit.unitStoryParams.Count),
            all.Count(static unit => unit.Status == UnitParamStatus.New));
    }

    /// <param name="unitDressId">Unless it is 0, that outfit's episodes open at once.</param>
    public void EnterModal(UIQuestSelectPage.SelectedCallback? itemSeledtCallback, Action? finishCallback,
        int unitDressId)
    {
        Open(itemSeledtCallback, finishCallback);
        SetupList();
        // The list is set up first even when an outfit is given, so it is there to return to from
        // the episodes.
        if (unitDressId != 0) OpenEpisodes(unitDressId);
    }

    /// <summary>The board may have opened another episode meanwhile.</summary>
    public override void ResumeByBackButton(PageContext context)
    {
        base.ResumeByBackButton(context);
        SetupList();
    }

    protected override void OnSelectItem(UIButtonBase item, bool isLongPress)
    {
        if (item.UserData is UnitParam unit) OpenEpisodes(unit.UnitDressId);
    }

    static List<UnitParam> GetUnitParams()
    {
        // OfType drops the nulls that GetUnitParam returns for outfits without an open episode.
        return [.. UnitDataHolder.All
            .SelectMany(static unit => unit.dressInfo.Select(dress => GetUnitParam(unit, dress))).OfType<UnitParam>()];
    }

    void SetupList() => list.CreateItems([.. GetUnitParams()]);

    void OpenEpisodes(int unitDressId)
    {
        if (UIUnitStorySelectQuestPage.CreateInstance() is { } page) page.Setup(unitDressId, itemSeledtCallback, null);
    }
}

/// <summary>An outfit with its mark, or with a bookmark for each open episode.</summary>
public sealed class UIUnitStoryUnitListItem : UIItemRenderer
{
    static readonly Color unreadColor = new(0.5f, 0.5f, 0.5f);

    [Authored] UnitStoryFace face;
    [Authored] UnitStoryMark mark;
    [Authored] SceneObject bookmarkRoot;
    [Authored] Image[] bookmarkObjs = [];

    public override void SetData(int index, object? data)
    {
        // OnSelectItem finds the chosen outfit through this value; without it a touch would do
        // nothing.
        UserData = data;
        var unit = (UIUnitStorySelectUnitPage.UnitParam)data!;
        var isNew = unit.Status == UIUnitStorySelectUnitPage.UnitParamStatus.New;
        face.Show(unit.UnitDressId);
        mark.Show(unit.Status);
        // Clear and Complete are told by the mark alone; New shows both mark and bookmarks, and
        // None only bookmarks.
        bookmarkRoot.Active = isNew || unit.Status == UIUnitStorySelectUnitPage.UnitParamStatus.None;
        ApplyBookmarks(unit.NumActive, !isNew);
    }

    void ApplyBookmarks(int num, bool isClearAll)
    {
        foreach (var (i, bookmark) in bookmarkObjs.Index())
        {
            // Bookmarks past the number of active episodes are hidden, and no more can show than
            // the array holds. With 2 active and status New, the first is grey, the second white
            // and the rest hidden.
            bookmark.Owner.Active = i < num;
            bookmark.Color = i > 0 || isClearAll ? Color.White : unreadColor;
        }
    }
}

/// <summary>An outfit's picture and name.</summary>
public sealed class UnitStoryFace : Component
{
    [Authored] Image icon, nameIcon;
    [Authored] Label dressName;

    public void Show(int unitDressId)
    {
        icon.ShowPortrait(unitDressId, IconCollectionType.unitTab);
        nameIcon.ShowPortrait(unitDressId, IconCollectionType.unitdressNameText);
        dressName.Text = UnitLooks.DressName(unitDressId);
    }
}

/// <summary>Holds the sign for new, cleared or complete.</summary>
public sealed class UnitStoryMark : Component
{
    SkeletonGraphic? shown;

    public void Show(UIUnitStorySelectUnitPage.UnitParamStatus status)
    {
        // The graphic of an earlier call goes first, or two marks would lie on top of each other.
        if (shown != null) Destroy(shown.Owner);
        // None has no animation and would give index -1, so it must not get past this test. New
        // reads index 0, Complete index 2.
        if (status != UIUnitStorySelectUnitPage.UnitParamStatus.None
            && CommonUIManager.Instance.GetLocalizeResolvers() is { } marks)
            shown = marks.GetGraphicComponent<SkeletonGraphic>(UIQuestData.STATUS_ANIMATION_NAME[(int)status - 1],
                Transform);
    }
}

sealed class UnitStoryUnitDoor() : PageDoor<UIUnitStorySelectUnitPage>(UIPageManager.Page.UnitStoryUnitList)
{
    /// <summary>
    /// A choice ends in ShowSupport, and the call's parameter is the outfit to open at once, with 0
    /// for just the list.
    /// </summary>
    protected override void Enter(UIUnitStorySelectUnitPage page, PageCall call) =>
        page.EnterModal(UIPageManager.Instance.ShowSupport, call.Closed, call.Param);

    protected override void Leave(UIUnitStorySelectUnitPage page) => page.EndModal();
}
