namespace Tessary.UI.Friend;

/// <summary>The friend page's tabs.</summary>
public enum FriendCategory { List = 0, Application = 1, Search = 2, Gift = 3 }

/// <summary>The gift list's tabs; the last one keeps the tab that is open.</summary>
public enum GiftType { Receive = 0, Send = 1, NoUpdate = 2 }

/// <summary>A friend, somebody who asks to be one, or somebody whom a search has found.</summary>
public sealed class UIFriendListItem : PlayerRow
{
    public delegate void ClickedCallback(Parameter param);

    /// <summary>A row of the friend list or the gift list.</summary>
    public sealed class Parameter
    {
        public int FriendId, UnitDressId, UnitDressLv, ArkId, ArkLv, Rank, FriendPoint;
        public string Name = "", IntroMsg = "";
        /// <summary>The last access; for a gift that waits, the day on which it was sent.</summary>
        public string PlayTime = "";
        public bool IsFriend, IsLocked, IsNew;
        public int ArenaRank, LeagueID, Trohpy, FriendCnt, FriendCapacity;
        /// <summary>The id of the gift that the player offers.</summary>
        public string GiftInfo = "";
        public FriendCategory TabCategory;
        public GiftType GiftType;
        public long GiftSendID;
        public FreindLeadUnitInfo LeadUnitInfo;
    }

    [Authored("first sprite for friends, second for others")] ChangeSpriteImage PanelBg, NameLabelBg;
    [Authored] UIRect AreaRankRect;
    [Authored] Label ArenaRankText, PlaytimeText, FriendTitleText, FriendCntText;
    [Authored] PlainText CommentText;
    [Authored("the gift that a friend offers")] Image itemIcon;
    [Authored] UIProxyButton SendBtn, AgreeBtn, RejectBtn;

    public void Setup(Parameter inData, ClickedCallback? clickedCallback, ClickedCallback? sendCallback,
        ClickedCallback? agreeCallback, ClickedCallback? rejectCallback)
    {
        ShowPlayer(inData, clickedCallback);
        AreaRankRect.Owner.Active = inData.ArenaRank != 0;
        ArenaRankText.Text = Wording.Plain(inData.ArenaRank);
        CommentText.Text = FriendMsg.Comment(inData.IntroMsg);
        PlaytimeText.Text = FriendMsg.LastAccess(inData.PlayTime);
        PlaytimeText.Owner.Active = PlaytimeText.Text != "";
        PanelBg.SetImageSprite(inData.IsFriend ? 0 : 1);
        NameLabelBg.SetImageSprite(inData.IsFriend ? 0 : 1);

        var isList = inData.TabCategory == FriendCategory.List;
        var isApplication = inData.TabCategory == FriendCategory.Application;
        itemIcon.ShowHolder(isList);
        if (isList) Gift.ShowIcon(Gift.Find(inData.GiftInfo), itemIcon);
        FriendTitleText.ShowHolder(isApplication);
        if (isApplication)
            FriendCntText.Text = Wording.Of(FriendMsg.FriendsOfLimit, inData.FriendCnt, inData.FriendCapacity);
        Bind(SendBtn, sendCallback,
            sendCallback is not null && inData.TabCategory == FriendCategory.Search
            && UIFriendList.IsStranger(inData.FriendId));
        Bind(AgreeBtn, agreeCallback, isApplication);
        Bind(RejectBtn, rejectCallback, isApplication);
    }
}
