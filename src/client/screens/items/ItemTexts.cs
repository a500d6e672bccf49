namespace Tessary.UI;

/// <summary>The interface texts of belongings, arks and the collection.</summary>
static class ItemTexts
{
    /// <summary>Heads rewards and errors alike.</summary>
    public const int Notice = 30200312;

    /// <summary>Shows what the player was given.</summary>
    public static void ShowReward(string? reward, int title, bool isShort, Action? closed) =>
        CommonUIManager.Instance.GetItem().EnterModalGetItem(
            new CmnItemParam { ItemInfo = reward ?? "", IsShort = isShort, IsNotHolder = true },
            Wording.Of(title), closed, false);
}
