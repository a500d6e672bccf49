/*
 * Lays one label over the characters startIndex to endIndex of another. Place sets the text and
 * starts a short countdown; OnUpdate lets one update pass, then reads the corners of the
 * characters and positions and sizes the reading. ListCharacters writes out the left and right
 * edges of the visible characters.
 */
using System.Text;

namespace Tessary.UI;

/// <summary>For developers: sets a small reading over some characters of a text.</summary>
public class TextRubyTest : Component
{
    const int Idle = -1;

    [Authored] public Label text = null!, rubyText = null!;
    [Authored] public PlainText infoText = null!;
    [Authored] public Button button = null!, rubyButton = null!;
    [Authored("the characters below the reading")] public int startIndex, endIndex;
    [Authored] public string textBody = "", rubyTextBody = "";
    [Authored("of the reading, to the width of the characters")] public float rubyTextWidthRatio = 0.8f;

    int isUpdateRuby = Idle;

    protected override void OnStart()
    {
        button.Clicked.Add(ListCharacters);
        rubyButton.Owner.Active = true;
        rubyButton.Clicked.Add(Place);
    }

    void Place()
    {
        // The upper bound is checked in OnUpdate, where the characters of the new text are
        // counted.
        if (startIndex < 0 || startIndex > endIndex) return;
        text.Text = textBody;
        isUpdateRuby = 0;
    }

    protected override void OnUpdate()
    {
        // Place sets 0: the first update sees 0, raises it to 1 and returns; the second sees 1 and
        // goes on. The characters are thus read an update after the text was set.
        if (isUpdateRuby == Idle || isUpdateRuby++ < 1) return;
        isUpdateRuby = Idle;
        var characters = text.Characters;
        if (endIndex >= characters.Length) return;
        var start = text.Transform.ToWorld(new Vector3(characters[startIndex].TopLeft, 0));
        var end = text.Transform.ToWorld(new Vector3(characters[endIndex].TopRight, 0));
        var width = MathF.Abs(start.X - end.X);
        var ruby = rubyText.Owner.Rect;
        rubyText.Text = rubyTextBody;
        rubyText.Alignment = rubyTextBody.Length == 1 ? TextAlignment.BottomCenter : TextAlignment.BottomFlush;
        // From the left corner to the middle: edges at 100 and 160 give a width of 60 and X = 130.
        ruby.Position = start with { X = start.X + width / 2 };
        // The width is in world units, so the text's scale is divided out: 60 at scale 2 and ratio
        // 0.8 gives 24.
        ruby.SizeDelta = ruby.SizeDelta with { X = width / text.Transform.WorldScale.X * rubyTextWidthRatio };
    }

    void ListCharacters()
    {
        var list = new StringBuilder();
        foreach (ref readonly var character in text.Characters)
            if (character.IsVisible) list.Append($"{character.TopLeft.X}, {character.TopRight.X}\r\n");
        infoText.Text = list.ToString();
    }
}
