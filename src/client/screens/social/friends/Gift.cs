using Tessary.Master;

namespace Tessary.UI.Friend;

/// <summary>What a row of the gift table holds. One whose content can't be read has no type and a count of 0.</summary>
readonly record struct Gift(string Name, CmnItemType? Type = null, int ItemId = 0, int Count = 0)
{
    /// <summary>Friend points that the sender earns with each gift.</summary>
    public static int PointsForSending => MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_FRIEND_POINT_GIFT) ?? 0;

    public static int MostPoints =>
        MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_FRIEND_POINT_POSSESSION_LIMIT) ?? int.MaxValue;

    public static Gift Of(GiftMst row)
    {
        var name = row.NAMEValue() ?? "";
        var info = new PackedText(row.GIFT_INFOValue());
        return info.TryNumber(0, out var type) && info.TryNumber(1, out var id) && info.TryNumber(2, out var count)
            ? new(name, (CmnItemType)type, id, count)
            : new(name);
    }

    public static Gift? Find(int giftId)
    {
        foreach (var row in MasterUtil.GetGiftMstAccessor())
            if (row.GIFT_ID == giftId) return Of(row);
        return null;
    }

    public static Gift? Find(string? giftId) =>
        int.TryParse(giftId, CultureInfo.InvariantCulture, out var id) ? Find(id) : null;

    /// <summary>Without a gift the picture is blank.</summary>
    public static void ShowIcon(Gift? gift, Image icon)
    {
        var arrived = icon.Expect();
        if (gift is { Type: { } type, ItemId: var id }) UIPageManager.Instance.LoadIcon(type, id, arrived);
    }

    public void Show(Image icon, Label name, Label count)
    {
        ShowIcon(this, icon);
        name.Text = Name;
        count.Text = Wording.Of(FriendMsg.GiftCount, Count);
    }
}
