using static Vantrel.Tests.Visual.Page;

namespace Vantrel.Tests.Visual.Scenes;

/// <summary>
/// Images of every type over one bordered sprite, raw images, and a group that fades its part of the page.
/// </summary>
sealed class Images : VisualScene
{
    Canvas page = null!;
    readonly Texture chart = Samples.Chart(64);
    readonly Sprite frame = new(Samples.Chart(64), new Rect(0, 0, 64, 64)) { Border = new Vector4(16, 8, 16, 24) };

    public override void Build()
    {
        AddFlatCamera();
        page = Open();
        Show("simple", 0, ImageType.Simple);
        Show("sliced", 1, ImageType.Sliced);
        Show("tiled", 2, ImageType.Tiled);
        Show("aspect", 3, ImageType.Simple).PreserveAspect = true;
        foreach (var origin in Enum.GetValues<FillOrigin>())
        {
            var image = Show($"{origin} 0.7", 4 + (int)origin, ImageType.Filled);
            image.FillOrigin = origin;
            image.FillAmount = 0.7f;
        }
        Show("no sprite", 8, ImageType.Simple).Sprite = null;
        Show("native", 9, ImageType.Simple).SetNativeSize();
        Show("red", 10, ImageType.Sliced).Color = Color.Red;
        Show("small", 11, ImageType.Sliced).Owner.Rect.SizeDelta = new Vector2(20, 100);

        Put<RawImage>(Cell("raw", 12), 0, 0, 150, 110).Texture = chart;
        var part = Put<RawImage>(Cell("raw part", 13), 0, 0, 150, 110);
        part.Texture = chart;
        part.UvRect = new Rect(0.25f, 0.25f, 0.5f, 0.5f);
        var tilted = Show("turned", 14, ImageType.Sliced);
        tilted.Transform.LocalAngles = new Vector3(0, 0, 20);
        tilted.Transform.LocalScale = new Vector3(0.8f, 0.6f, 1);

        var button = Show("palette", 16, ImageType.Sliced);
        button.Material = new Material(Shader.Get("UI/Palette Tint"));
        button.Color = new Color(7.5f / 16, 0.5f, 0.5f);

        var group = Put<CanvasGroup>(Cell("group", 15), 0, 0, 150, 110);
        group.Alpha = 0.4f;
        Put<Image>(group, -20, 0, 90, 90).Sprite = frame;
        Put<Image>(group, 30, 20, 60, 60).Color = Color.Yellow;
        Write(group, "淡い", 0, -30, 150, 40);
    }

    Image Show(string name, int place, ImageType type)
    {
        var image = Put<Image>(Cell(name, place), 0, 0, 150, 110);
        image.Sprite = frame;
        image.Type = type;
        return image;
    }

    Component Cell(string name, int place)
    {
        var cell = Put<CanvasGroup>(page, place % 4 * 176 - 264, 500 - place / 4 * 170, 170, 160);
        Write(cell, name, 0, -75, 170, 24, 18).Alignment = TextAlignment.MiddleCenter;
        return cell;
    }
}
