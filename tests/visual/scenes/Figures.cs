using Vantrel.Skeletal;

namespace Vantrel.Tests.Visual.Scenes;

/// <summary>A skeletal figure: its movements in the world, mirrored and tinted, and on a canvas.</summary>
sealed class Figures : VisualScene
{
    SkeletonData data = null!;

    public override void Build()
    {
        var camera = AddFlatCamera();
        camera.ClearColor = new Color(0.62f, 0.7f, 0.6f);
        data = SkeletonReader.Read(Drawings.ReadSample("hero.skeleton"), "hero.skeleton")
            .Link(Drawings.Load("hero.drawing"));
        for (var i = 0; i < 3; i++)
        {
            Show("idle_left", i * 0.5f, i * 2.4f - 2.2f, 3.6f);
            Show("move_left", i * 0.15f, i * 2.4f - 2.2f, 1);
            Show("atk", 0.12f + i * 0.12f, i * 2.4f - 2.2f, -1.6f);
        }
        Show("idle_left", 0, -2.2f, -4.6f).Figure.Skeleton!.FlipX = true;
        Show("idle_left", 0, 0.2f, -4.6f).Color = new Color(0.4f, 0.5f, 1, 0.6f);

        var canvas = new SceneObject("Canvas", rect: true).Add<Canvas>();
        canvas.Camera = camera;
        var graphic = new SceneObject("Figure", canvas.Owner, rect: true).Add<SkeletonGraphic>();
        graphic.Data = data;
        graphic.Figure.Play("atk", false);
        graphic.Figure.Tracks![0]!.Time = 0.3f;
        graphic.Figure.IsFrozen = true;
        graphic.Owner.Rect.AnchoredPosition = new Vector2(250, -460);
    }

    SkeletonRenderer Show(string animation, float time, float x, float y)
    {
        var view = new SceneObject(animation).Add<SkeletonRenderer>();
        view.Data = data;
        view.Figure.IsManual = true;
        view.Figure.Play(animation, true);
        view.Figure.Tracks![0]!.Time = time;
        view.Transform.Position = new Vector3(x, y, 0);
        return view;
    }
}
