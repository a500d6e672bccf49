namespace Tessary.UI;

/// <summary>
/// Shows a page of text with small readings above some characters, "[ruby=かんじ]漢字[/ruby]". In vertical text the whole
/// block is turned, and most characters are turned back.
/// </summary>
public partial class UITextViewer : Component
{
    [Authored] Label bodyText;
    [Authored("holds the text and its readings; turned for vertical text")] UIRect rootRect;
    [Authored] bool isVertical;
    [Authored("copied for each reading")] Label rubyTemplate;
    [Authored("of a reading, to what it stands above")] float rubyTextWidthRatio = 1;
    [Authored] Vector2 horizontalRubyOffset = new(0, 35);
    [Authored] Vector2 verticalRubyOffset = new(-10, 30);
    [Authored] float rubyFontSize = 14;

    readonly List<SceneObject> rubyTextList = [];

    public void Init() => bodyText.Text = "";

    /// <param name="font">The template's without one, as the material.</param>
    public void Setup(string text, FontAsset? font = null, Material? fontMat = null)
    {
        foreach (var ruby in rubyTextList) Destroy(ruby);
        rubyTextList.Clear();
        SetFont(bodyText, font, fontMat);
        bodyText.Text = ParseRuby(text);
        rootRect.LocalRotation = Quaternion.Identity;
        // The readings go by where the characters of the unturned text lie.
        UpdateTextMesh(bodyText, false);
        foreach (var ruby in rubyInfos) PutRuby(ruby, font, fontMat);
        UpdateTextMesh(bodyText, isVertical);
        rootRect.LocalAngles = new Vector3(0, 0, isVertical ? -90 : 0);
    }

    /// <summary>Builds a text anew, turned for vertical lines if wanted.</summary>
    public void UpdateTextMesh(Label? label, bool isVerticalText)
    {
        if (label == null) return;
        label.Placed -= TurnCharacters;
        if (isVerticalText) label.Placed += TurnCharacters;
        label.RebuildNow();
    }

    /// <summary>A reading that would have to be broken is left out.</summary>
    public void PutRuby(RubyInfo rubyInfo, FontAsset? font, Material? fontMat)
    {
        var characters = bodyText.Characters;
        if (rubyInfo.Length < 1 || rubyInfo.StartIndex + rubyInfo.Length > characters.Length) return;
        ref readonly var first = ref characters[rubyInfo.StartIndex];
        ref readonly var last = ref characters[rubyInfo.StartIndex + rubyInfo.Length - 1];
        if (first.Line != last.Line) return;

        var ruby = rubyTemplate.Owner.Copy(rootRect);
        rubyTextList.Add(ruby);
        ruby.Active = true;
        var width = MathF.Abs(last.TopRight.X - first.TopLeft.X);
        var place = new Vector2(first.TopLeft.X + width / 2, first.Baseline);
        place += isVertical ? verticalRubyOffset : horizontalRubyOffset;
        ruby.Transform.Position = bodyText.Transform.ToWorld(new Vector3(place, 0));
        ruby.Rect.SetSize(0, width * rubyTextWidthRatio);
        var label = ruby.Get<Label>()!;
        SetFont(label, font, fontMat);
        label.Text = rubyInfo.Text;
        label.FontSize = rubyFontSize;
        label.Alignment = rubyInfo.Text.Length == 1 ? TextAlignment.BottomCenter : TextAlignment.BottomFlush;
        UpdateTextMesh(label, isVertical);
    }

    static void SetFont(Label label, FontAsset? font, Material? fontMat)
    {
        if (font != null) label.Font = font;
        if (fontMat != null) label.Material = fontMat;
    }

    static void TurnCharacters(TextGraphic text)
    {
        foreach (ref readonly var character in text.Characters)
        {
            if (!character.IsVisible) continue;
            var rule = FindRule(character.Character);
            // Given as it looks on the screen, after the block has been turned.
            var offset = new Vector2(-rule.OffsetPos.Y, rule.OffsetPos.X) * (text.FontSize / MeasuredSize);
            var center = new Vector2((character.BottomLeft.X + character.TopRight.X) / 2, character.Baseline);
            foreach (ref var vertex in text.Vertices.Slice(character.FirstVertex, 4))
            {
                var place = vertex.Position.AsVector2();
                if (!rule.IsDirectional) place = center + new Vector2(center.Y - place.Y, place.X - center.X);
                vertex.Position = new Vector3(place + offset, vertex.Position.Z);
            }
        }
    }
}
