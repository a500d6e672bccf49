/*
 * Fills one card of the carousel from a draw's data: messages, dates, friend points, posters and
 * the draw buttons. Init comes first, as it stores the carousel, creates the buttons and applies
 * the data. Later refreshes go through ApplyButtons and then ApplyData, because the first stores
 * the GachaData that the second and the click handlers read. The carousel is told to switch its
 * detector off while a web dialog is open.
 */
using Ovrane.Localization;

namespace Tessary.UI.Gacha;

/// <summary>One draw's card: its advert, what there is to know, and a button for each way to draw.</summary>
public sealed class UIGachaBodyBase : UIBase
{
    const int MaxButtonNum = 3, TicketButtons = 2;
    const float AdvertiseStride = 640;

    [AuthoredRecord]
    public struct ButtonAnchor
    {
        /// <summary>
        /// Entry n − 1 of the array serves n buttons, so it needs at least n nodes.
        /// </summary>
        public UIRect[] Nodes;
    }

    [AuthoredRecord]
    public struct FriendGachaInfo
    {
        public SceneObject RootNode;
        public Label FriendPointText;
    }

    [Authored] CanvasGroup[] FadeGroups = [];
    [Authored("for three buttons, and for fewer")] SceneObject[] GachaDecideButtonTemplates = [];
    [Authored] UIRect AdvertiseNode;
    [Authored("the places of one, two and three buttons")] ButtonAnchor[] ButtonAnchorArray = [];
    [Authored] UIProxyButton DetailButton, ProbabilityButton;
    [Authored] SceneObject AttentionNode;
    [Authored] Label AttentionText;
    [Authored("shown for tickets")] UIProxyButton TicketDetailButton;
    [Authored("shown for friend points")] FriendGachaInfo FriendGachaInfoPane;

    readonly MessageRound attentionMessageList = new();
    readonly List<UIGachaAdvertiseBase> advertises = [];
    UIGachaCarousel baseCarousel;
    UIGachaDecideButton[] decideButtons = [];

    public UIGachaData GachaData { get; private set; }

    public void Init(UIGachaCarousel baseCarousel, UIGachaData gachaData)
    {
        this.baseCarousel = baseCarousel;
        DetailButton.SetClickCallback(OnClickDetailButton);
        ProbabilityButton.SetClickCallback(OnClickProbabilityButton);
        // GachaData is read at the click, so the dialog gets what ApplyButtons stored last.
        TicketDetailButton.SetClickCallback(() => baseCarousel.GetBasePage()
            .LaunchTicketSelectDialog(UIGachaTicketSelectDialog.Mode.Possession, GachaData));
        // Has to precede ApplyButtons, which goes through the buttons made here. Their number is
        // fixed from now on, even if later data lists more or fewer ways to draw.
        CreateButtons(gachaData);
        this.BindTexts();
        ApplyButtons(gachaData);
        ApplyData();
    }

    public void ApplyButtons(UIGachaData gachaData)
    {
        GachaData = gachaData;
        gachaData.CheckOnSchedule();
        for (var i = 0; i < decideButtons.Length; i++) decideButtons[i].Setup(gachaData, i);
    }

    public void ApplyData()
    {
        var gacha = GachaData;
        // Starting from an empty list keeps a repeated call from showing the messages twice.
        attentionMessageList.Reset(AttentionText);
        // The period comes first in the round, and only if both its ends are known.
        if (gacha is { IsDispInDate: true, StartDate: not 0, EndDate: not 0 })
            attentionMessageList.Add(Wording.Of(GachaMsg.Period, LocalDate(gacha.StartDate), LocalDate(gacha.EndDate)));
        foreach (var message in gacha.AttentionMessage?.Split("<br>") ?? []) attentionMessageList.Add(message);
        AttentionNode.Active = !attentionMessageList.IsEmpty;

        var isFriend = FriendGachaInfoPane.RootNode.Active = gacha.gachaType == GachaType.GachaTypeFriend;
        // Without a defined limit the points are shown as they are; with a limit of 1000, 1500
        // points are shown as 1000.
        var limit = MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_FRIEND_POINT_POSSESSION_LIMIT) ?? int.MaxValue;
        FriendGachaInfoPane.FriendPointText.Text =
            Wording.Grouped(Math.Min(DataManager.Instance.UserTeamInfo.FriendPoint, limit));
        TicketDetailButton.Owner.Active = gacha.gachaType == GachaType.GachaTypeTicket;
        DetailButton.Owner.Active = !string.IsNullOrEmpty(gacha.DetailURL);
        // A draw for friend points doesn't offer the rates, even if it has a page for them.
        ProbabilityButton.Owner.Active = !isFriend && !string.IsNullOrEmpty(gacha.ProbabilityURL);

        static string LocalDate(long seconds) => Wording.Date(GachaMsg.DatePattern, UIConst.ConvertDateTime(seconds));
    }

    /// <summary>A card that can't be seen is switched off.</summary>
    public void SetFadeAlpha(float alpha)
    {
        Show(alpha > 0);
        foreach (var group in FadeGroups) group.Alpha = alpha;
    }

    public void SetActiveSelectableObjects(bool enable)
    {
        DetailButton.Allow(enable);
        ProbabilityButton.Allow(enable);
        TicketDetailButton.Allow(enable);
        foreach (var button in decideButtons) button.SetEnableBlock(!enable);
    }

    public void SetDecideButtonCallback(UIGachaDecideButton.ClickCallback callback)
    {
        // Reaches only buttons that exist, so it has to be called after Init.
        foreach (var button in decideButtons) button.SetButtonCallback(callback);
    }

    /// <summary>They stand in a row, the first one in the middle. Entries that are no adverts are left out.</summary>
    public void SetAdvertises(IEnumerable<LocalizeResolvers.Entry> entries)
    {
        // The copies are added to those already there, and the whole row is then placed anew.
        foreach (var template in entries.Select(static entry => entry.item).OfType<SceneObject>())
            if (template.Get<UIGachaAdvertiseBase>() is { } advert)
                advertises.Add(SceneObject.Copy(advert, AdvertiseNode));
        ApplyAdvertisePosition();
    }

    public void OnAppearance()
    {
        // The last sibling is drawn over the others, so the card in the middle covers its
        // neighbours.
        Transform.SetAsLastSibling();
        // Only the first poster stands in the middle, so only its films are started.
        if (advertises is [var shown, ..]) shown.OnAppearance();
    }

    public void OnDisappearance()
    {
        foreach (var advert in advertises) advert.OnDisappearance();
    }

    protected override void OnUpdate() => attentionMessageList.Update();

    void ApplyAdvertisePosition()
    {
        // With three posters the row runs over 1920, and they stand at 0, 640 and −640: the third,
        // at 1280, is beyond one stride and wraps round. Those a full stride away have a rate of 0
        // and are hidden, which leaves the first.
        var row = new CarouselResult(0, AdvertiseStride, advertises.Count);
        for (var i = 0; i < advertises.Count; i++)
        {
            advertises[i].Owner.Rect.AnchoredPosition = new Vector2(row.PositionOf(i), 0);
            advertises[i].Show(row.InteriorRateOf(i) > 0);
        }
    }

    void CreateButtons(UIGachaData gacha)
    {
        // A draw without details gets no buttons, and further details beyond the third get none
        // either.
        var count = Math.Min(gacha.detailList?.Count ?? 0, MaxButtonNum);
        // A ticket draw with any details has two buttons, even if it lists one or three.
        if (count > 0 && gacha.gachaType == GachaType.GachaTypeTicket) count = TicketButtons;
        // Three buttons use the first template, one or two the second.
        var template = GachaDecideButtonTemplates[count < MaxButtonNum ? 1 : 0];
        decideButtons = new UIGachaDecideButton[count];
        for (var i = 0; i < count; i++)
            decideButtons[i] = template.Copy(ButtonAnchorArray[count - 1].Nodes[i]).Get<UIGachaDecideButton>()!;
    }

    void OnClickDetailButton() => OpenPage(GachaMsg.Detail, GachaData.DetailURL);

    void OnClickProbabilityButton() => OpenPage(GachaMsg.Rates, GachaData.ProbabilityURL);

    void OpenPage(int title, string url)
    {
        if (baseCarousel.GetBasePage().IsAnyBusy()) return;
        var dialog = CommonUIManager.Instance.GetWebViewDialog();
        // Set before the dialog opens, so that closing it turns the detector back on; otherwise
        // the carousel would stay without it.
        dialog.SetCloseHideCallback(() => baseCarousel.SetActiveDetector(true));
        dialog.EnterModal(Wording.Of(title), url, false, 0, GachaData.PathFull);
        baseCarousel.SetActiveDetector(false);
    }
}
