/*
 * Fills one page with text samples, from plain sizes at the top down to a longer story at the
 * bottom. Build opens the page, which Decorate then relies on, and places each block by fixed
 * coordinates measured from the middle of the page. Decorate gives its label a material of its
 * own, so that outline and shadow settings stay with that sample.
 */
using static Vantrel.Tests.Visual.Page;

namespace Vantrel.Tests.Visual.Scenes;

/// <summary>Sizes, tags, alignments, gradients, and the outline and shadow of font materials.</summary>
sealed class Texts : VisualScene
{
    Canvas page = null!;

    const string Story = "魔獣が「東の塔」へ向かっている。\nQuest Lv.99 — 12,345 ゼル…… ちょっと待って！";

    /// <summary>Letters are drawn while the frames go on.</summary>
    public override int Frames => 60;

    public override void Build()
    {
        AddFlatCamera();
        page = Open();
        // The upper edge of the next line, not its middle: size 14 is centred at 603, then y drops
        // by 19.6 to 590.4 for size 18.
        var y = 610f;
        foreach (var size in new[] { 14, 18, 22, 28, 40, 64 })
        {
            // At size 64 the ten wide characters alone take about 640 of the 700 units; without
            // wrapping, the line runs over its box instead of breaking into a second one.
            Write(page, $"{size} 鬱陶しい魔獣の襲撃！ HP 12,345 Quest", 10, y - size / 2, 700, size, size).Wrap = false;
            y -= size * 1.4f;
        }
        Write(page,
            "<color=#ffcc00>黄色</color>と<color=red>赤</color>、<size=+14>大</size><size=60%>小</size>、<b>太字</b>と<i>Italic 斜体</i>、" +
            "<color=#66ccffaa>半分<size=150%>透明</size></color>。<line-height=60%><br>詰めた行", 0, 250, 700, 140);

        Decorate(0, "縁取り Outline", 0.07f, new Color(0.1f, 0.1f, 0.5f), default, 0);
        Decorate(1, "影付き Shadow", 0, default, new Vector2(0.05f, -0.06f), 0);
        Decorate(2, "両方と光 Both", 0.06f, new Color(0.5f, 0, 0), new Vector2(0.04f, -0.05f), 0.06f);
        // The label's own colour is changed here, on top of the material, to show how the outline
        // behaves when the text is half transparent.
        Decorate(3, "半透明 Half", 0.07f, Color.Black, default, 0).Color = Color.White.WithAlpha(0.5f);
        Write(page, "【★★☆】♪ ＡＢＣ １００％ → ●①②Ⅳ 寶箱", 0, 2, 700, 40, 26);
        var golden = Write(page, "GRADIENT 金色の文字", 0, -55, 700, 60, 48);
        golden.Gradient = new ColorGradient
        {
            BottomLeft = new Color(1, 0.5f, 0), BottomRight = new Color(1, 0.2f, 0), TopRight = Color.Yellow,
        };

        foreach (var (place, alignment) in Enum.GetValues<TextAlignment>().Index())
        {
            // Four columns, 176 apart for boxes 170 wide. Three rows end at -512, above the
            // story's top at -530, so there is room for twelve alignments; a thirteenth would
            // overlap the story.
            var back = Put<Image>(page, place % 4 * 176 - 264, -190 - place / 4 * 130, 170, 124);
            back.Color = new Color(0.2f, 0.25f, 0.35f);
            Write(back, "右も左も\nflush", 0, 0, 170, 124, 22).Alignment = alignment;
        }
        Write(page, Story, 0, -585, 420, 110, 24);
    }

    Label Decorate(int place, string text, float outline, Color color, Vector2 shadow, float softness)
    {
        var material = new Material(Shader.Get("Text"));
        material.Set(ShaderProperty.Id("_OutlineWidth"), outline);
        material.Set(ShaderProperty.Id("_OutlineColor"), color);
        material.Set(ShaderProperty.Id("_ShadowOffset"), new Vector4(shadow, 0, 0));
        material.Set(ShaderProperty.Id("_ShadowSoftness"), softness);
        material.Set(ShaderProperty.Id("_ShadowColor"), new Color(0, 0, 0, 0.8f));
        // Places 0 and 1 share the upper row at 145, 2 and 3 the lower one at 65.
        var back = Put<Image>(page, place % 2 * 355 - 178, 145 - place / 2 * 80, 350, 74);
        back.Color = new Color(0.4f, 0.6f, 0.5f);
        var label = Write(back, text, 0, 0, 350, 74, 44);
        label.Material = material;
        label.Alignment = TextAlignment.MiddleCenter;
        return label;
    }
}
