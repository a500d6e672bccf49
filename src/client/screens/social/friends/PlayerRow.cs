using Tessary.UI.Unit;
using static Tessary.UI.Friend.UIFriendListItem;

namespace Tessary.UI.Friend;

/// <summary>What the rows of friends and of gifts show alike: whose row it is.</summary>
public abstract class PlayerRow : UIItemRenderer
{
    [AuthoredRecord]
    public sealed class UnitIconIndicator
    {
        [Authored] public Image UnitIconImage = null!;
        [Authored] public SceneObject LockMarkNode = null!;
        [Authored] public UIBitmapNumber LevelValue = null!;
        [Authored(Optional = true)] public SceneObject? NewMarkNode;
    }

    [Authored] UnitIconIndicator UnitIcon;
    [Authored] Label RankText;
    [Authored] PlainText NameText;
    [Authored("the whole row")] UIProxyButton PanelButton;

    int drawCharId;

    /// <summary>The picture is blank until it has come, and for character 0.</summary>
    public static void LoadUnitIcon(Image image, int charId)
    {
        if (charId == 0) image.Expect();
        else image.ShowCharacter(charId);
    }

    public void ApplyUnitIcon(int charId)
    {
        if (charId == drawCharId) return;
        drawCharId = charId;
        LoadUnitIcon(UnitIcon.UnitIconImage, charId);
    }

    protected void ShowPlayer(Parameter player, ClickedCallback? clickedCallback)
    {
        UserData = player;
        ApplyUnitIcon(UnitUtil.GetCharacterId(player.UnitDressId, 0));
        UnitIcon.LevelValue.SetNumber(player.UnitDressLv);
        UnitIcon.LockMarkNode.Active = player.IsLocked;
        UnitIcon.NewMarkNode.IfExists?.Active = player.IsNew;
        RankText.Text = Wording.Plain(player.Rank);
        NameText.Text = player.Name;
        Bind(PanelButton, clickedCallback);
    }

    protected void Bind(UIProxyButton button, ClickedCallback? callback, bool isShown = true)
    {
        button.Owner.Active = isShown;
        button.SetClickCallback(() => callback?.Invoke((Parameter)UserData!));
    }
}

static class PlayerLists
{
    const int MostOnBadge = 99;

    /// <summary>
    /// New rows, in the order that <paramref name="arrange"/> gives them. Where the list stays, another player has
    /// moved under the finger, so rows let the rest of a double tap pass.
    /// </summary>
    public static void Refill(this UIItemGrid grid, IEnumerable<Parameter> rows, bool isScrollInit,
        Action? arrange = null)
    {
        grid.Init();
        var content = grid.ScrollRect.Content!;
        var place = content.AnchoredPosition;
        grid.CreateItems([.. rows]);
        arrange?.Invoke();
        if (!isScrollInit) content.AnchoredPosition = place;
        grid.LayoutItems();
        if (!isScrollInit) RestTaps(content.Owner.Get<CanvasGroup>()!);
    }

    static void RestTaps(CanvasGroup rows)
    {
        Tweens.Kill(rows);
        rows.BlocksRaycasts = false;
        Tweens.After(UIProxyButton.MultiClickInterval, () => rows.BlocksRaycasts = true).OwnedBy(rows);
    }

    /// <summary>Shows or hides the plate that a text or number lies on.</summary>
    public static void ShowHolder(this Component text, bool show) => text.Transform.Parent!.Owner.Active = show;

    public static void ShowAsBadge(this Label text, int count)
    {
        text.Text = Wording.Plain(Math.Min(count, MostOnBadge));
        text.ShowHolder(count > 0);
    }
}
