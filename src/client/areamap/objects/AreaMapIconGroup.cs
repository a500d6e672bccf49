/*
 * Fills a dungeon's icon from its master row and the player's progress, and keeps the state that
 * decides what a tap on it does. SetIconInfo does the whole setup and has to run before
 * ShowTreasureGet and SpecialEffectDestroy, which read the story flag and the display switch it
 * stores. A dungeon whose display switch is off turns transparent, with a glitter in its place,
 * until SpecialEffectDestroy records the switch and FadeIn brings the picture back.
 */
using Tessary.AreaMap;
using Tessary.Master;
using Vantrel.Effects;
using Vantrel.Skeletal;
using static Tessary.Scene.DungeonProgress;

namespace Tessary.Scene;

/// <summary>A dungeon as the map shows it: picture, name, and marks for what waits there.</summary>
public sealed class AreaMapIconGroup : MapButton
{
    const float Scale = 0.003f, DebrisScale = 0.1f, DebrisHeight = 0.1f, MarkHeight = 80;

    const string SKELETAL_NEW_ANIMATION_NAME = "cmn_new", SKELETAL_CLEAR_ANIMATION_NAME = "ot_dungeon_clear";
    const string SKELETAL_COMP_ANIMATION_NAME = "ot_complete";

    [Authored] Image iconImage;
    [Authored("by the dungeon's type")] ChangeSpriteImage labelImage;
    [Authored] Label placeName;
    [Authored("name, type, campaign and status; gone in the far view")] SceneObject signs;
    [Authored] UIRect statusRoot;
    [Authored("the story goes on here")] SceneObject mainStoryMark;
    [Authored("reaches up to that mark")] UIRect touchArea;
    [Authored("by the campaign's kind, from 1")] ChangeSpriteImage campaingImage;
    [Authored] SceneObject subImage, shopImage, conquestImage;
    [Authored] CanvasGroup canvasGroup;

    /// <summary>
    /// Stays null unless the dungeon was hidden and the glitter could be created.
    /// </summary>
    EffectInstance? specialEffect;
    /// <summary>
    /// Kept from the master row so that SpecialEffectDestroy can record the same switch that hid
    /// the dungeon.
    /// </summary>
    string? dispValue;

    /// <summary>
    /// The dungeon's id, which hides the inherited Id. The scene looks icons up by it.
    /// </summary>
    public new int Id { get; private set; }

    public int[] QuestIds { get; private set; } = [];

    public bool isMainStory { get; private set; }

    /// <summary>A special dungeon that the player has yet to tap.</summary>
    public bool IsHidden { get; private set; }

    /// <summary>The first of the story's quests; see <see cref="SetIsDungeonAllClear"/>.</summary>
    public QuestMst FirstQuest { get; private set; }

    /// <summary>The stories that the first quest tells.</summary>
    public int[] AdventureId { get; private set; } = [];

    public string PlaceName => placeName.Text;

    /// <summary>
    /// The scene places this object directly under the anchor that carries the AreaMapIcon. Under
    /// any other parent the lookup fails.
    /// </summary>
    public AreaMapIcon amIcon => Owner.Parent!.Get<AreaMapIcon>()!;

    /// <param name="campaign">Its kind; 0 for none.</param>
    public void SetIconInfo(DungeonMst dungeon, DungeonProgress progress, int campaign, Transform effectRoot)
    {
        // The id and the story flag have to be set before SetAppend, which uses them to choose the
        // marks.
        SetQuestData(dungeon.DUNGEON_ID, progress.QuestIds);
        isMainStory = progress.HasMainStory;
        Transform.LocalScale = new Vector3(Scale);
        SetMapName(dungeon.NAMEValue() ?? "");
        SetMapIcon(iconImage, IconCollectionType.map, dungeon.SERIAL_NUM);
        labelImage.SetImageSprite(dungeon.DUNGEON_TYPE);
        SetIconStatus(progress.Status);
        SetAppend(progress, campaign);
        dispValue = dungeon.SWITCH_DISPValue();
        // Asks with the update switches included, so that a secret revealed through
        // AddUpdateSwitch isn't hidden again when the icon is rebuilt.
        IsHidden = !DataManager.Instance.IsSwitchWithUpdateSwitch(dispValue);
        if (IsHidden) Hide(effectRoot);
    }

    public void SetMapName(string name) => placeName.Text = name;

    public void SetQuestData(int id, int[] questIds)
    {
        Id = id;
        QuestIds = questIds;
    }

    /// <summary>Among these quests, the story begins with one that is only told, and has not been yet.</summary>
    public bool SetIsDungeonAllClear(int[]? ids)
    {
        // Without a list, FirstQuest and AdventureId keep their former values.
        if (ids is null) return false;
        // The lowest DISPORDER wins. The sort is stable, so of two equal ones the quest named
        // earlier in the ids is taken.
        FirstQuest = ids.Select(static id => MasterUtil.GetQuestMst(id))
            .Where(static quest => quest.QUEST_CATEGORY == (int)QuestCategory.QuestCategoryStory)
            .OrderBy(static quest => quest.DISPORDER).FirstOrDefault();
        // FirstQuest is already replaced at this point, but AdventureId isn't, so read AdventureId
        // only after a true result.
        if (FirstQuest.QUEST_TYPE != (int)QuestType.QuestTypeAdv
            || DataManager.Instance.IsSwitch(FirstQuest.SWITCH_COMPValue(), true))
            return false;
        // A text such as "12:15" gives the ids 12 and 15, and no list at all becomes an empty
        // array.
        AdventureId = CommonUtil.SplitParamString(FirstQuest.ADVENTURE_INFOValue(), ':') ?? [];
        return true;
    }

    /// <summary>
    /// Changes only the transparency. The object stays active, so a hidden dungeon can still take
    /// the tap that reveals it.
    /// </summary>
    public void AlphaZero() => canvasGroup.Alpha = 0;

    /// <summary>
    /// Returns the tween so that the caller can time it, as ShowDungen does with a delay.
    /// </summary>
    public Tween FadeIn(float duration) => canvasGroup.FadeTo(1, duration);

    public void ShowMapName(bool show) => signs.Active = show;

    /// <summary>The story's mark makes way for a treasure.</summary>
    public void ShowTreasureGet(bool show) => mainStoryMark.Active = show && isMainStory;

    /// <summary>The secret is out; the server learns it with the next request.</summary>
    public void SpecialEffectDestroy()
    {
        // The glitter lies under the effect root and not under this icon, so it has to be
        // destroyed by name here.
        if (specialEffect != null) Destroy(specialEffect.Owner);
        // From here on a tap leads to the quest list instead of revealing the dungeon again.
        IsHidden = false;
        DataManager.Instance.AddUpdateSwitch(dispValue);
    }

    /// <summary>The small marks around the picture.</summary>
    void SetAppend(DungeonProgress progress, int campaign)
    {
        // Kinds count from 1 but images from 0, so kind 3 picks image 2, and no campaign passes
        // -1.
        campaingImage.SetImageSprite(campaign - 1);
        mainStoryMark.Active = isMainStory;
        // Raises the top edge by 80 so that the story's mark can be tapped too, and sets it back
        // to 0 without the mark.
        touchArea.OffsetMax = new Vector2(0, isMainStory ? MarkHeight : 0);
        subImage.Active = progress.HasSideQuest;
        shopImage.Active = QuestShopDataHolder.GetProducts(Id).Count > 0;
        // Needs both a conquest for this dungeon and the function already unlocked for the player.
        conquestImage.Active = MasterUtil.GetConquestMstList().Exists(conquest => conquest.DUNGEON_ID == Id)
            && CommonUtil.CheckFunctionAchived(FuncitonList.FunctionConquerQuest);
    }

    void SetIconStatus(IconStatus status)
    {
        if (CommonUIManager.Instance.GetLocalizeResolvers() is not { } resolvers) return;
        // Every status but New and Clear falls to the completion animation, so a new status would
        // show it too until it gets its own case.
        var statusAnim = resolvers.GetGraphicComponent<SkeletonGraphic>(status switch
        {
            IconStatus.New => SKELETAL_NEW_ANIMATION_NAME,
            IconStatus.Clear => SKELETAL_CLEAR_ANIMATION_NAME,
            _ => SKELETAL_COMP_ANIMATION_NAME,
        }, statusRoot);
        if (statusAnim == null) return;
        // The animation comes from a shared resolver, so it and its children are moved to the
        // layer of this icon.
        statusAnim.Owner.SetLayer(Owner.Layer, recursive: true);
        // Makes the animation follow the canvas group. Otherwise it would stay visible when
        // AlphaZero hides the rest.
        statusAnim.IgnoresGroupAlpha = false;
    }

    /// <summary>Only a glitter tells that something is there.</summary>
    void Hide(Transform effectRoot)
    {
        // Comes first, so that the dungeon is hidden even if no glitter can be made and the method
        // returns early.
        AlphaZero();
        var common = CommonUIManager.Instance;
        if (common.GetCommonEffect(CommonEffectType.Debris) is not { } debris) return;
        specialEffect = common.CreateEffect(debris, effectRoot, null, new(DebrisScale), Layers.NameOf(Owner.Layer));
        if (specialEffect == null) return;
        // Takes over the icon's X and Z but a fixed height, then is turned by 90 degrees to lie
        // flat on the map.
        specialEffect.Transform.Position = Transform.Position with { Y = DebrisHeight };
        specialEffect.Transform.EulerAngles = new Vector3(90, 0, 0);
        specialEffect.Play();
    }
}
