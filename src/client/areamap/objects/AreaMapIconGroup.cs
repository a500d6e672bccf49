using System.Numerics;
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
public sealed class AreaMapIconGroup : Component
{
    const float Scale = 0.003f, DebrisScale = 0.1f, DebrisHeight = 0.1f;

    /// <summary>By <see cref="IconStatus"/>.</summary>
    static readonly string[] statusAnimations = ["cmn_new", "ot_dungeon_clear", "ot_complete"];

    [Authored] UIProxyButton iconBt;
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

    public bool IsMainStory { get; private set; }

    /// <summary>A special dungeon that the player has yet to tap.</summary>
    public bool IsHidden { get; private set; }

    public string PlaceName => placeName.Text;

    public AreaMapIcon amIcon => Owner.Parent!.Get<AreaMapIcon>()!;

    /// <param name="campaign">Its kind; 0 for none.</param>
    public void SetIconInfo(DungeonMst dungeon, DungeonProgress progress, int campaign, Transform effectRoot)
    {
        var texts = MasterUtil.GetDungeonMstAccessor();
        (Id, QuestIds, IsMainStory) = (dungeon.DUNGEON_ID, progress.QuestIds, progress.HasMainStory);
        Transform.LocalScale = new Vector3(Scale);
        placeName.Text = dungeon.NAMEValue(texts) ?? "";
        UIPageManager.Instance.LoadIcon(IconCollectionType.map, dungeon.SERIAL_NUM, 0, iconImage.Expect());
        labelImage.SetImageSprite(dungeon.DUNGEON_TYPE);
        campaingImage.SetImageSprite(campaign - 1);
        SetIconStatus(progress.Status);
        mainStoryMark.Active = IsMainStory;
        subImage.Active = progress.HasSideQuest;
        shopImage.Active = QuestShopDataHolder.GetShopItemList(MasterUtil.GetDungeonShopMstList(Id)).Count > 0;
        conquestImage.Active = MasterUtil.GetConquestMstList().Exists(conquest => conquest.DUNGEON_ID == Id)
            && CommonUtil.CheckFunctionAchived(FuncitonList.FunctionConquerQuest);
        dispValue = dungeon.SWITCH_DISPValue(texts);
        IsHidden = !DataManager.Instance.IsSwitchWithUpdateSwitch(dispValue);
        if (IsHidden) Hide(effectRoot);
    }

    /// <param name="dragTarget">Gets the drags that begin on the icon.</param>
    public void SetButtonCallback(Action<AreaMapIconGroup> callback, Component dragTarget)
    {
        iconBt.SetClickCallback(() => callback(this));
        iconBt.dragOwner = dragTarget;
    }

    public void EnableButton(bool enable) => iconBt.Enabled = enable;

    public void AlphaZero() => canvasGroup.Alpha = 0;

    public Tween FadeIn(float duration) => canvasGroup.FadeTo(1, duration);

    public void ShowMapName(bool show) => signs.Active = show;

    /// <summary>The story's mark makes way for a treasure.</summary>
    public void ShowTreasureGet(bool show) => mainStoryMark.Active = show && IsMainStory;

    /// <summary>The secret is out; the server learns it with the next request.</summary>
    public void SpecialEffectDestroy()
    {
        if (specialEffect != null) Destroy(specialEffect.Owner);
        IsHidden = false;
        DataManager.Instance.AddUpdateSwitch(dispValue);
    }

    void SetIconStatus(IconStatus status)
    {
        if (CommonUIManager.Instance.GetLocalizeResolvers() is not { } resolvers) return;
        var sign = resolvers.GetGraphicComponent<SkeletonGraphic>(statusAnimations[(int)status], statusRoot);
        if (sign == null) return;
        sign.Owner.SetLayer(Owner.Layer, recursive: true);
        sign.IgnoresGroupAlpha = false;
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
