/*
 * Describes a menu line and draws it. An entry without Open becomes a heading; any other becomes a
 * button with a fetched picture or a symbol.
 */
namespace Tessary.UI.Home;

/// <summary>A line in one of the menu's lists.</summary>
/// <param name="Open">Null for a heading.</param>
public sealed record HomeMenuEntry(string Text, Action? Open = null)
{
    /// <summary>
    /// Page when not set, as that is the enum's zero value.
    /// </summary>
    public HomeMenuSymbol Symbol { get; init; }

    /// <summary>Fetches a picture that takes the symbol's place.</summary>
    public Action<IconManager.LoadIconCallback>? LoadPicture { get; init; }
}

/// <summary>
/// The order is fixed by the sprites: SetData passes the member's number as the sprite index, such
/// as 2 for Presents.
/// </summary>
public enum HomeMenuSymbol { Page, Help, Presents, Account, Title, Diamond, Nothing }

/// <summary>Shows a <see cref="HomeMenuEntry"/>.</summary>
public sealed class UIHomeMenuRow : UIItemRenderer
{
    [Authored] UIProxyButton button;
    [Authored] Label text;
    [Authored] Image picture;
    [Authored("a sprite for each HomeMenuSymbol", Optional = true)] ChangeSpriteImage? symbol;
    [Authored("shows in the button's place", Optional = true)] SceneObject? heading;
    [Authored(Optional = true)] Label? headingText;

    public override void SetData(int index, object? data)
    {
        UserData = data;
        var entry = (HomeMenuEntry)data!;
        // Button and heading are both set each time, so a row that gets another entry drops its
        // former shape.
        button.Owner.Active = entry.Open is not null;
        heading.IfExists?.Active = entry.Open is null;
        if (entry.Open is null)
        {
            headingText.IfExists?.Text = entry.Text;
            return;
        }
        text.Text = entry.Text;
        button.SetClickCallback(entry.Open);
        picture.Owner.Active = entry.LoadPicture is not null;
        entry.LoadPicture?.Invoke(picture.Expect());
        // -1 matches no symbol, so a picture doesn't share its place with one.
        symbol.IfExists?.SetImageSprite(entry.LoadPicture is null ? (int)entry.Symbol : -1);
    }
}
