/*
 * Draws one row of the episode list and runs its accordion and its release. Setup binds the data,
 * sets the lock, reward and buttons, and for an open episode copies a template for each part;
 * StackParts places the copies and works out the open height. Pictures arrive later and cause a
 * new stacking, and until the last has come the accordion refuses to move. A click animates the
 * row's height, which UICollectionEpisodeList reads each frame to place the rows below.
 * EqisodeRelease plays the release and then calls back, so that the page can rebuild the list.
 */
using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>
/// One episode: locked, ready to be released for its reward, or open and unfolding to its words and pictures.
/// </summary>
public sealed class UICollectionEpisodeItem : UIItemRenderer
{
    public enum AccordionStat { Closed = 0, Opened = 1, Shrinking = 2, Expanding = 3 }

    /// <summary>A part of an episode: its text, the name of its picture, or the outfits that appear in it.</summary>
    public readonly record struct Explain(int type, string explainParam);

    /// <param name="EpisodeId">Its place among those of its ark or outfit.</param>
    public sealed record Parameter(int EpisodeId, string? EpisodeTitle, string? RewardItemStr, Explain[] Explains)
    {
        public bool IsOpened { get; init; }
        public bool IsLocked { get; init; }
        public string RequireUnlockStr { get; init; } = "";
    }

    [AuthoredRecord]
    public struct LockBonus
    {
        public UIRect Root;
        public SceneObject LockNode, ReleaseNode, ReleaseEffect, BonusNode;
        public Label RequireUnlockText, BonusQuantityText;
        public UIProxyButton ReleaseButton;
        public Image BonusIconImage;
    }

    public delegate void ClickAccordionCallback(UICollectionEpisodeItem item);

    public delegate void ClickOpenCallback(UICollectionEpisodeItem item);

    const int TextPart = 1, PicturePart = 2, RelationsPart = 3;
    const float DefaultAccordionAnimationTimespan = 0.5f, DefaultAccordionHeight = 230;
    const float ExplainSeparateSpace = 24, HeaderFooterSpace = 170;
    const float EpisodeOpenDelay = 1.3f, LockSlideTime = 0.2f;
    const int ReadOn = 32100204, Fold = 32100205, Released = 32100403;

    [Authored] Label episodeTitleText, accordionButtonText;
    [Authored] Image bookmarkImage;
    [Authored] UIProxyButton accordionButton, opencloseAreaButton;
    [Authored("closed, open")] ChangeSpriteImage accordionSign;
    [Authored] LockBonus LockBonusInfo;
    [Authored("copied for the parts")] Label partsbaseText;
    [Authored] Image partsbaseImage;
    [Authored] UICollectionEpisodeRelations partsbaseRelations;

    readonly List<UIRect> explainList = [];
    float accordionOpenedHeight;
    /// <summary>
    /// Pictures asked for and not yet here. While it is above 0 the open height is not final, so
    /// RequestAccordion refuses.
    /// </summary>
    int picturesAhead;
    AccordionStat accordionStat;

    public Parameter? MyParam => UserData as Parameter;

    public bool IsAccordionBusy => accordionStat is AccordionStat.Shrinking or AccordionStat.Expanding;

    public void Setup(UICollectionEpisodeList episodeList, Parameter inData,
        ClickAccordionCallback clickAccordionCallback, ClickOpenCallback clickOpenCallback)
    {
        UserData = inData;
        this.BindTexts();
        foreach (var button in (UIProxyButton[])[accordionButton, opencloseAreaButton])
        {
            button.Owner.Active = inData.IsOpened;
            button.SetClickCallback(() =>
            {
                // Only a closed row asks to open. The list is told even if the request is refused;
                // it then finds no busy row and lets go of this one at its next update.
                RequestAccordion(accordionStat == AccordionStat.Closed);
                clickAccordionCallback(this);
            });
        }
        LockBonusInfo.ReleaseButton.SetClickCallback(() => clickOpenCallback(this));
        SetDefaultShapePosition();
        ApplyIndicator(inData);

        // A row can be set up again, so the copies made for its earlier contents go first.
        foreach (var part in explainList) Destroy(part.Owner);
        explainList.Clear();
        picturesAhead = 0;
        foreach (var part in inData.IsOpened ? inData.Explains : [])
            ExtractExplainDetailParam(part, episodeList.ImageLoader!);
        StackParts();
    }

    public void SetDefaultShapePosition()
    {
        // Stopped first, or a running accordion would go on changing the height set next.
        Tweens.Kill(this);
        Height = DefaultAccordionHeight;
        SetAccordionButton(isRead: true);
    }

    /// <summary>Lets the lock slide away and shows the reward.</summary>
    /// <param name="dressId">Whose voice greets it; 0 for none.</param>
    public void EqisodeRelease(int dressId, Action finished)
    {
        var root = LockBonusInfo.Root;
        LockBonusInfo.ReleaseEffect.Active = true;
        if (dressId > 0) GameSound.PlayVoiceTag(dressId, VoiceTag.dict);
        // The slide starts after 1.3 seconds and takes 0.2, so what follows comes about 1.5
        // seconds after the call.
        root.MoveAnchoredXTo(Width, LockSlideTime).Delayed(EpisodeOpenDelay).OwnedBy(root).OnComplete(() =>
        {
            UISound.Play(SeId.Achieve);
            // The window must take the touch that ends the release.
            CommonUIManager.Instance.EnableBlocker(false);
            // Without a reward the release ends at once; otherwise finished is handed on to
            // ShowReward.
            if (string.IsNullOrEmpty(MyParam!.RewardItemStr)) finished();
            else ItemTexts.ShowReward(MyParam.RewardItemStr, Released, true, finished);
        });
    }

    void ApplyIndicator(Parameter episode)
    {
        // A copy of the struct, but its members are references, so the changes reach the scene.
        var info = LockBonusInfo;
        // The row may have released another episode before.
        info.Root.AnchoredPosition = info.Root.AnchoredPosition with { X = 0 };
        info.ReleaseEffect.Active = false;

        episodeTitleText.Text = episode.EpisodeTitle ?? "";
        bookmarkImage.Owner.Active = episode.IsOpened;
        info.Root.Owner.Active = !episode.IsOpened;
        info.RequireUnlockText.Text = episode.RequireUnlockStr;
        info.LockNode.Active = episode.IsLocked;
        info.ReleaseNode.Active = !episode.IsLocked;
        info.ReleaseButton.SetSelectable0(!episode.IsLocked);
        info.ReleaseButton.PlayUnSelectableSe = episode.IsLocked;

        var reward = new PurityGetItem(episode.RewardItemStr);
        // The reward shows only if type, id and count are all above 0; otherwise no icon is loaded
        // for the hidden node.
        info.BonusNode.Active = reward is { Type: > 0, ItemId: > 0, Count: > 0 };
        if (!info.BonusNode.Active) return;
        info.BonusQuantityText.Text = $"x{reward.Count}";
        UIPageManager.Instance.LoadIcon(reward.Type, reward.ItemId, info.BonusIconImage.Expect());
    }

    void ExtractExplainDetailParam(Explain part, UICollectionImageLoader pictures)
    {
        switch (part.type)
        {
            case TextPart:
                var text = Add(partsbaseText);
                text.Text = part.explainParam;
                // The text must be set before this, as its preferred height depends on it.
                text.Owner.Rect.SetSize(1, text.PreferredHeight);
                break;
            case PicturePart:
                LoadEpisodeImage(Add(partsbaseImage), part.explainParam, pictures);
                break;
            case RelationsPart:
                var outfits = CommonUtil.SplitParamString(part.explainParam, UtilityConst.Connma) ?? [];
                Add(partsbaseRelations).Setup(Array.ConvertAll(outfits, static id => UnitUtil.GetCharacterId(id, 0)));
                break;
        }

        // The order of the calls is the order on screen, since StackParts walks explainList from
        // the top.
        TPart Add<TPart>(TPart template) where TPart : Component
        {
            var copy = SceneObject.Copy(template, template.Transform.Parent);
            copy.Owner.Active = true;
            explainList.Add(copy.Owner.Rect);
            return copy;
        }
    }

    void LoadEpisodeImage(Image image, string spriteName, UICollectionImageLoader pictures)
    {
        image.Enabled = false;
        // Counted before the request, so that a picture delivered at once finds itself in the
        // count.
        picturesAhead++;
        pictures.Request(spriteName, (sprite, material) =>
        {
            // If Setup has removed the image meanwhile, the picture is dropped and the count left
            // alone, for Setup has already set it back to 0.
            if (image == null) return;
            picturesAhead--;
            image.ShowPicture(sprite, material);
            // A missing sprite takes no height; only the gap after it remains.
            image.Owner.Rect.SizeDelta = sprite != null ? sprite.Size : Vector2.Zero;
            StackParts();
        });
    }

    void StackParts()
    {
        // Counts downwards, hence the minus in the position. Parts of 100 and 200 stand at 0 and
        // -124, y ends at 348 and the open height is 518. With no parts, 170 is raised to 230, so
        // that a row does not open to less than its closed height.
        var y = 0f;
        foreach (var part in explainList)
        {
            part.AnchoredPosition = new Vector2(0, -y);
            y += part.Height + ExplainSeparateSpace;
        }
        accordionOpenedHeight = Math.Max(y + HeaderFooterSpace, DefaultAccordionHeight);
    }

    void RequestAccordion(bool isOpen)
    {
        if (IsAccordionBusy || picturesAhead > 0) return;
        // Set before the animation starts, so that the list sees the row as busy from its next
        // update and a second click is refused.
        accordionStat = isOpen ? AccordionStat.Expanding : AccordionStat.Shrinking;
        UISound.Play(isOpen ? SeId.Decision : SeId.Back);
        Tweens.To(() => Height, height => Height = height, isOpen ? accordionOpenedHeight : DefaultAccordionHeight,
                DefaultAccordionAnimationTimespan)
            .With(isOpen ? Ease.OutCubic : Ease.OutQuint).OwnedBy(this).OnComplete(() => SetAccordionButton(!isOpen));
    }

    /// <param name="isRead">The row is closed, and its button offers to read on.</param>
    void SetAccordionButton(bool isRead)
    {
        // A finished movement comes here too, and only then does the row accept another click.
        accordionStat = isRead ? AccordionStat.Closed : AccordionStat.Opened;
        accordionSign.SetImageSprite(isRead ? 0 : 1);
        accordionButtonText.Text = Wording.Of(isRead ? ReadOn : Fold);
    }
}

/// <summary>The faces of those who appear in an episode.</summary>
public sealed class UICollectionEpisodeRelations : Component
{
    const float IconStrideSize = 90;

    [Authored("copied for each face")] Image unitImageBase;

    /// <summary>An id below 1 leaves a gap.</summary>
    public void Setup(int[] characterIds)
    {
        // Ids 7, 0 and 9 give faces at 0 and 180, with a gap at 90. Faces of an earlier call are
        // not removed, so each copy is to be set up once.
        foreach (var (index, id) in characterIds.Index())
        {
            if (id < 1) continue;
            var face = SceneObject.Copy(unitImageBase, Transform);
            face.Owner.Active = true;
            face.Owner.Rect.AnchoredPosition = new Vector2(index * IconStrideSize, 0);
            face.ShowCharacter(id);
        }
    }
}
