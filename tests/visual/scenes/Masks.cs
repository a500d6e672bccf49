using static Vantrel.Tests.Visual.Page;

namespace Vantrel.Tests.Visual.Scenes;

/// <summary>
/// Masks that cut a scrolled list, each other and a turned picture; a canvas that leans in the world.
/// </summary>
sealed class Masks : VisualScene
{
    const int SignLayer = 9;
    Canvas page = null!;

    public override int Frames => 20;

    public override void Build()
    {
        AddFlatCamera().Mask = ~(1 << SignLayer);
        page = Open();
        var list = Mask(-180, 320, 320, 560);
        var content = Put<CanvasGroup>(list, 0, 37, 320, 560);
        for (var i = 0; i < 12; i++)
        {
            var row = Put<Image>(content, 0, 300 - i * 80, 300, 74);
            row.Color = new Color(0.25f, 0.35f + i * 0.03f, 0.5f);
            var name = Write(row, $"行 {i + 1} のクエスト", 20, 0, 240, 70, 24);
            name.Alignment = TextAlignment.MiddleLeft;
        }

        var outer = Mask(180, 420, 320, 320);
        var inner = Mask(80, 60, 260, 200, outer);
        Put<RawImage>(inner, 0, 0, 600, 600).Texture = Samples.Chart();

        var turned = Mask(180, 100, 220, 160);
        turned.Transform.LocalAngles = new Vector3(0, 0, 30);
        Put<RawImage>(turned, 0, 0, 400, 400).Texture = Samples.Chart();

        AddSign();
    }

    RectMask Mask(float x, float y, float width, float height, Component? parent = null)
    {
        var back = Put<Image>(parent ?? page, x, y, width, height);
        back.Color = new Color(0, 0, 0, 0.4f);
        return back.Owner.Add<RectMask>();
    }

    static void AddSign()
    {
        var camera = new SceneObject("Stage camera").Add<Camera>();
        camera.Depth = 1;
        camera.Mask = 1 << SignLayer;
        camera.ClearMode = ClearMode.Depth;
        camera.Viewport = new Rect(0, 0, 1, 0.45f);
        var sign = new SceneObject("Sign", rect: true) { Layer = SignLayer }.Add<Canvas>();
        sign.Space = CanvasSpace.World;
        sign.Camera = camera;
        sign.Owner.Rect.SizeDelta = new Vector2(600, 300);
        sign.Transform.LocalScale = new Vector3(0.01f);
        sign.Transform.Position = new Vector3(0, 0, 6);
        sign.Transform.EulerAngles = new Vector3(0, 50, 0);
        Put<Image>(sign, 0, 0, 600, 300).Color = new Color(0.5f, 0.2f, 0.1f);
        Write(sign, "魔獣に注意！\n<size=50%>Beware of monsters", 0, 0, 580, 280, 90).Alignment = TextAlignment.MiddleCenter;
        var mask = Put<RectMask>(sign, 200, -110, 150, 60);
        Put<RawImage>(mask, 30, 30, 150, 150).Texture = Samples.Ball();
    }
}
