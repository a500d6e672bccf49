using System.Globalization;
using Tessary.Data;
using Tessary.Util;
using Vantrel;

namespace Tessary.UI;

/// <summary>The interface texts of belongings, arks and the collection.</summary>
static class ItemTexts
{
    /// <summary>Heads rewards and errors alike.</summary>
    public const int Notice = 30200312;

    public static string Get(int message) => UiMsgUtil.GetUiMsg(message);

    public static string Get(int message, params ReadOnlySpan<object?> values) =>
        string.Format(CultureInfo.InvariantCulture, UiMsgUtil.GetUiMsg(message) ?? "", values);

    public static string Grouped(int number) => number.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>Writes the texts that the templates of a screen and of its parts name.</summary>
    public static void Bind(Component screen)
    {
        foreach (var binder in screen.Owner.GetAllBelow<UIMsgTextBinder>(includeInactive: true)) binder.Reset();
    }

    /// <summary>Shows what the player was given; the header follows when the window closes.</summary>
    public static void ShowReward(string? reward, int title, bool isShort, Action? closed) =>
        CommonUIManager.Instance.GetItem().EnterModalGetItem(
            new CmnItemParam { ItemInfo = reward ?? "", IsShort = isShort, IsNotHolder = isShort }, Get(title), () =>
            {
                if (CommonUIManager.Instance.HeaderRenderer is { Exists: true } header) header.UpdateAll();
                closed?.Invoke();
            }, false);
}
