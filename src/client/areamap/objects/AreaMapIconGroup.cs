using System.Numerics;
using Tessary.AreaMap;
using Tessary.Constants.Game;
using Tessary.Data;
using Tessary.Master;
using Tessary.UI;
using Tessary.UI.Base;
using Tessary.UI.Data;
using Tessary.Util;
using Vantrel;
using Vantrel.Animation;
using Vantrel.Effects;
using Vantrel.Skeletal;
using Vantrel.UI;
using static Tessary.Scene.DungeonProgress;

namespace Tessary.Scene;

/// <summary>A dungeon as the map shows it: picture, name, and marks for what waits there.</summary>
public sealed class AreaMapIconGroup : MapButton
{
    const float Scale = 0.003f, DebrisScale = 0.1f, DebrisHeight = 0.1f;

    const string SKELETAL_NEW_ANIMATION_NAME = "cmn_new", SKELETAL_CLEAR_ANIMATION_NAME = "ot_dungeon_clear";
    const string SKELETAL_COMP_ANIMATION_NAME = "ot_complete";

    [Authored] Image iconImage;
    [Authored("by the dungeon's type")] ChangeSpriteImage labelImage;
    [Authored] Label placeName;
    [Authored("name, type and status; gone in the far view")] SceneObject signs;
    [Authored] UIRect statusRoot;
    [Authored("the story goes on here")] SceneObject mainStoryMark;
    [Authored("by the campaign's kind, from 1")] ChangeSpriteImage campaingImage;
    [Authored] SceneObject subImage, shopImage, conquestImage;
    [Authored] CanvasGroup canvasGroup;

    EffectInstance? specialEffect;
    string? dispValue;

    public new int Id { get; private set; }

    public int[] QuestIds { get; private set; } = [];

    public bool isMainStory { get; private set; }

    /// <summary>A special dungeon that the player has yet to tap.</summary>
    public bool IsHidden { get; private set; }

    public string PlaceName => placeName.Text;

    public AreaMapIcon amIcon => Owner.Parent!.Get<AreaMapIcon>()!;

    /// <param name="campaign">Its kind; 0 for none.</param>
    public void SetIconInfo(DungeonMst dungeon, DungeonProgress progress, int campaign, Transform effectRoot)
    {
        var texts = MasterUtil.GetDungeonMstAccessor();
        (Id, QuestIds, isMainStory) = (dungeon.DUNGEON_ID, progress.QuestIds, progress.HasMainStory);
        Transform.LocalScale = new Vector3(Scale);
        placeName.Text = dungeon.NAMEValue(texts) ?? "";
        SetMapIcon(iconImage, IconCollectionType.map, dungeon.SERIAL_NUM);
        labelImage.SetImageSprite(dungeon.DUNGEON_TYPE);
        SetIconStatus(progress.Status);
        SetAppend(progress, campaign);
        dispValue = dungeon.SWITCH_DISPValue(texts);
        IsHidden = !DataManager.Instance.IsSwitchWithUpdateSwitch(dispValue);
        if (IsHidden) Hide(effectRoot);
    }

    public void AlphaZero() => canvasGroup.Alpha = 0;

    public Tween FadeIn(float duration) => canvasGroup.FadeTo(1, duration);

    public void ShowMapName(bool show) => signs.Active = show;

    /// <summary>The story's mark makes way for a treasure.</summary>
    public void ShowTreasureGet(bool show) => mainStoryMark.Active = show && isMainStory;

    /// <summary>The secret is out; the server learns it with the next request.</summary>
    public void SpecialEffectDestroy()
    {
        if (specialEffect != null) Destroy(specialEffect.Owner);
        IsHidden = false;
        DataManager.Instance.AddUpdateSwitch(dispValue);
    }

    /// <summary>The small marks around the picture.</summary>
    void SetAppend(DungeonProgress progress, int campaign)
    {
        campaingImage.SetImageSprite(campaign - 1);
        mainStoryMark.Active = isMainStory;
        subImage.Active = progress.HasSideQuest;
        shopImage.Active = QuestShopDataHolder.GetShopItemList(MasterUtil.GetDungeonShopMstList(Id)).Count > 0;
        conquestImage.Active = MasterUtil.GetConquestMstList().Exists(conquest => conquest.DUNGEON_ID == Id)
            && CommonUtil.CheckFunctionAchived(FuncitonList.FunctionConquerQuest);
    }

    void SetIconStatus(IconStatus status)
    {
        if (CommonUIManager.Instance.GetLocalizeResolvers() is not { } resolvers) return;
        var statusAnim = resolvers.GetGraphicComponent<SkeletonGraphic>(status switch
        {
            IconStatus.New => SKELETAL_NEW_ANIMATION_NAME,
            IconStatus.Clear => SKELETAL_CLEAR_ANIMATION_NAME,
            _ => SKELETAL_COMP_ANIMATION_NAME,
        }, statusRoot);
        if (statusAnim == null) return;
        statusAnim.Owner.SetLayer(Owner.Layer, recursive: true);
        statusAnim.IgnoresGroupAlpha = false;
    }

    /// <summary>Only a glitter tells that something is there.</summary>
    void Hide(Transform effectRoot)
    {
        AlphaZero();
        var common = CommonUIManager.Instance;
        if (common.GetCommonEffect(CommonEffectType.Debris) is not { } debris) return;
        specialEffect = common.CreateEffect(debris, effectRoot, null, new(DebrisScale), Layers.NameOf(Owner.Layer));
        if (specialEffect == null) return;
        specialEffect.Transform.Position = Transform.Position with { Y = DebrisHeight };
        specialEffect.Transform.EulerAngles = new Vector3(90, 0, 0);
        specialEffect.Play();
    }
}
