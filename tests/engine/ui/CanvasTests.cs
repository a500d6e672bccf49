/*
 * Puts graphics on a canvas and checks what the camera's draw list holds: how many calls, in which
 * order, with which clip, tint and mesh. A test builds its scene with Put or Picture, changes a
 * property and calls Draw, which runs a frame and refills Drawn. What is read from Drawn between
 * two calls of Draw still belongs to the earlier frame. Mesh versions count rebuilds, so tests
 * note them before a change and compare afterwards. Expected places are pixels of a 720 x 1280
 * screen, with canvas positions counted from its middle at (360, 640).
 */
namespace Vantrel.Tests;

public class CanvasTests : CanvasTest
{
    /// <summary>
    /// One texture shared by the pictures, as graphics with different textures couldn't merge into
    /// one call. Plain images don't use it and so need a call of their own.
    /// </summary>
    static readonly Texture sheet = new(4, 4) { Name = "sheet" };

    static RawImage Picture(Component parent, float x, float y, float size = 100)
    {
        var image = Put<RawImage>("picture", parent, x, y, size, size);
        image.Texture = sheet;
        return image;
    }

    [Fact]
    public void FillsTheScreenAtOneUnitAPixel()
    {
        // The middle lies at (360 + 10, 640 + 20), and half of 100 goes off each side: 320 to 420
        // across, 610 to 710 up. The corners run bottom left, top left, top right, bottom right.
        Put<Image>("box", Canvas, 10, 20);
        Assert.Equal(1, Draw());
        Assert.Equal([new(320, 610), new(320, 710), new(420, 710), new(420, 610)], Places(0));

        // The width decides the scale: 1440 / 720 makes two pixels a unit, so the height becomes
        // 3200 / 2 = 1600 units.
        Screen.SetResolution(1440, 3200);
        Step();
        Assert.Equal(new Vector2(720, 1600), Canvas.Owner.Rect.Size);
    }

    [Fact]
    public void WhatASolidPictureCoversIsNotDrawn()
    {
        Put<Image>("below", Canvas);
        Picture(Canvas, 0, 0);
        var wall = Put<Image>("wall", Canvas, 0, 0, 720, 1280);
        wall.Material = new Material(Shader.Plain);
        wall.IsSolid = true;
        Picture(Canvas, 0, 0);
        var group = wall.Owner.Add<CanvasGroup>();
        // Tuples are evaluated from left to right, so Draw fills the list before First is read.
        // Four calls stay in the list, but drawing starts at index 2, the wall, which hides the
        // two calls before it.
        Assert.Equal((4, 2), (Draw(), Drawn.First));

        // A group on the wall itself makes it see-through, so what lies below has to be drawn
        // again.
        group.Alpha = 0.5f;
        Assert.Equal((4, 0), (Draw(), Drawn.First));
        group.Alpha = 1;
        // At 700 of 720 units a strip of 10 stays open at either side, enough to show what is
        // below.
        wall.Owner.Rect.SizeDelta = new Vector2(700, 1280);
        Assert.Equal((4, 0), (Draw(), Drawn.First));
        wall.Owner.Rect.SizeDelta = new Vector2(800, 1280);
        Assert.Equal((4, 2), (Draw(), Drawn.First));
        wall.Color = Color.White.WithAlpha(0.9f);
        Assert.Equal((4, 0), (Draw(), Drawn.First));
    }

    [Fact]
    public void NeighboursMergeUnlessSomethingLiesBetween()
    {
        // Rows are 100 apart and 90 high, and each picture of 80 stays inside its own row. No back
        // touches a picture of another row, so the backs can go in one call and the pictures in a
        // second.
        for (var row = 0; row < 5; row++)
        {
            Put<Image>("back", Canvas, 0, row * 100, 600, 90);
            Picture(Canvas, -200, row * 100, 80);
            Picture(Canvas, 200, row * 100, 80);
        }
        Assert.Equal(2, Draw());
        // It lies on the right picture of row 0. Joining the backs would put it under that
        // picture, so it needs a third call.
        Put<Image>("cover", Canvas, 200, 0, 50, 50);
        Assert.Equal(3, Draw());
        var tinted = Put<Image>("own material", Canvas, 0, -300);
        tinted.Material = new Material(Shader.Plain);
        Assert.Equal(4, Draw());
        // Seen from the side, what stands off the plane may lie over anything.
        Put<Image>("near", Canvas, -300, -600).Transform.LocalPosition += new Vector3(0, 0, -5);
        Assert.Equal(5, Draw());
    }

    [Fact]
    public void StillPagesKeepTheirMeshes()
    {
        var image = Put<Image>("a", Canvas);
        // Both images share material and texture, so they end up in one batch, Drawn[0], beside
        // the mesh each image keeps for itself.
        Put<Image>("b", Canvas, 200);
        Draw();
        var mesh = image.Mesh.Version;
        var batch = Drawn[0].Mesh.Version;
        Draw();
        Canvas.Owner.Parent?.SetLayer(0, false);
        Assert.Equal((mesh, batch), (image.Mesh.Version, Drawn[0].Mesh.Version));

        // Moving leaves the image's own mesh alone, as its vertices are relative to the image. The
        // batch holds them in place and is rebuilt once.
        image.Owner.Rect.AnchoredPosition += Vector2.One;
        Draw();
        Assert.Equal((mesh, batch + 1), (image.Mesh.Version, Drawn[0].Mesh.Version));
        Assert.Equal(new Vector2(311, 591), Places(0)[0]);

        // Two changes before one frame cost a single rebuild of the image's mesh, and one of the
        // batch.
        image.Color = Color.Red;
        image.Color = Color.Blue;
        Draw();
        Assert.Equal((mesh + 1, batch + 2), (image.Mesh.Version, Drawn[0].Mesh.Version));

        EngineObject.Destroy(image);
        Draw();
        Assert.Equal(4, Drawn[0].Mesh.VertexCount);
    }

    [Fact]
    public void ScrollingMovesTheBatchAndDrawsOnlyWhatShows()
    {
        var mask = Put<RectMask>("mask", Canvas, 0, 0, 400, 300);
        var content = new SceneObject("content", mask.Owner, rect: true).Rect;
        // Put wants a component as parent, which a bare Marker on the content provides. ToList
        // creates the rows now, not when they are first read.
        var rows = Enumerable.Range(0, 50)
            .Select(i => Put<Image>("row", content.Owner.Add<Marker>(), 0, i * -100, 300, 100)).ToList();
        Draw();
        var version = Drawn[0].Mesh.Version;
        Assert.Equal(new Rect(-200, -150, 400, 300), Drawn[0].Clip!.Rect);
        // The mask shows -150 to 150. Row 0 fills -50 to 50 and row 1 -150 to -50, while row 2
        // only touches the edge. Two quads of six indices are left.
        Assert.Equal(2 * 6, Drawn[0].IndexCount);

        content.AnchoredPosition = new Vector2(0, 1000);
        Draw();
        Assert.Equal(version, Drawn[0].Mesh.Version);
        // Row i now lies at 1000 - 100 * i, so rows 9, 10 and 11 show. The batch is the same as
        // before; only the range of indices drawn from it moves.
        Assert.Equal((9 * 6, 3 * 6), (Drawn[0].FirstIndex, Drawn[0].IndexCount));
        Assert.Equal(640 - 50, Places(0)[10 * 4].Y, 2);

        content.AnchoredPosition = new Vector2(0, 9000);
        Assert.Equal(0, Draw());
        // Content at 9000 and row at -9000 cancel out, which brings row 0 alone back into the
        // mask.
        rows[0].Owner.Rect.AnchoredPosition = new Vector2(0, -9000);
        Assert.Equal(1, Draw());
    }

    [Fact]
    public void MasksInMasksLeaveTheirCommonPart()
    {
        var outer = Put<RectMask>("outer", Canvas, 0, 0, 200, 200);
        var inner = Put<RectMask>("inner", outer, 100, 50, 100, 400);
        Put<Image>("image", inner, 0, 0, 1000, 1000);
        Draw();
        // The clip is in the inner mask's own coordinates. On the canvas the common part is 50 to
        // 100 across and -100 to 100 up; less the inner middle (100, 50) that gives -50 to 0 and
        // -150 to 50.
        Assert.Equal(new Rect(-50, -150, 50, 200), Drawn[0].Clip!.Rect);
        // Contains asks only for the mask's own rectangle: this point is 249 up on the canvas, far
        // outside the outer mask.
        Assert.True(inner.Contains(inner.Transform.ToWorld(new Vector3(-49, 199, 0))));
        Assert.False(inner.Contains(inner.Transform.ToWorld(new Vector3(-51, 0, 0))));
        inner.Enabled = false;
        Draw();
        Assert.Equal(new Rect(-100, -100, 200, 200), Drawn[0].Clip!.Rect);
    }

    [Fact]
    public void GroupsFadeWithoutNewMeshes()
    {
        var page = Put<CanvasGroup>("page", Canvas);
        var part = Put<CanvasGroup>("part", page);
        var nested = Put<Canvas>("nested", part);
        Put<Image>("image", nested);
        var figure = Put<Image>("figure", part, 300);
        figure.IgnoresGroupAlpha = true;
        page.Alpha = part.Alpha = 0.5f;
        Assert.Equal(2, Draw());
        // Alphas multiply down the tree, through the nested canvas too: 0.5 * 0.5 * 255 rounds to
        // 64. They go into the tint of the call, which is why the mesh version stays.
        Assert.Equal([64, 255], [Drawn[0].Tint.A, Drawn[1].Tint.A]);
        var version = Drawn[0].Mesh.Version;

        part.IgnoreParentGroups = true;
        Draw();
        Assert.Equal((128, version), (Drawn[0].Tint.A, Drawn[0].Mesh.Version));
        // At zero the image's call drops out, while the figure, which ignores groups, is still
        // drawn. The image stays listed in its canvas.
        part.Alpha = 0;
        Assert.Equal(1, Draw());
        Assert.Single(nested.Graphics);
    }

    [Fact]
    public void CanvasesLieWhereTheirPlaceOrOrderPutsThem()
    {
        Put<Image>("below", Canvas);
        var inner = Put<Canvas>("inner", Canvas);
        Put<Image>("within", inner).Material = new Material(Shader.Plain) { Name = "within" };
        Put<Image>("above", Canvas);
        // Draw runs once, as the argument of Range, before any name is read.
        string[] Names() => Enumerable.Range(0, Draw()).Select(i => Drawn[i].Material.Name).ToArray();
        Assert.Equal(["Plain", "within", "Plain"], Names());

        inner.OverrideSorting = true;
        inner.SortingOrder = 5;
        // The inner canvas moves to the end, yet below and above remain two calls, split at the
        // place where it sits in the tree.
        Assert.Equal(["Plain", "Plain", "within"], Names());
        inner.OverrideSorting = false;
        Assert.Equal(["Plain", "within", "Plain"], Names());

        // Out of the page and behind it, then back.
        inner.Transform.SetParent(null, keepWorld: true);
        // Without a parent the canvas is a root and needs a camera of its own. Now that nothing
        // splits the page, its two images merge.
        inner.Camera = Camera;
        inner.SortingOrder = -1;
        Assert.Equal(["within", "Plain"], Names());
        Assert.Same(inner, inner.Root);
        inner.Transform.SetParent(Canvas.Transform);
        // SetParent puts it behind its new siblings, so it is drawn last. The order of -1 doesn't
        // count for a nested canvas without OverrideSorting.
        Assert.Equal(["Plain", "within"], Names());
        inner.Enabled = false;
        Assert.Equal(["Plain"], Names());
    }

    [Fact]
    public void EqualOrdersFollowTheTreeWhateverWasShownLast()
    {
        Put<Image>("first", Canvas).Material = new Material(Shader.Plain) { Name = "first" };
        var second = Put<Canvas>("second", null);
        second.Camera = Camera;
        Put<Image>("second", second).Material = new Material(Shader.Plain) { Name = "second" };
        // Switching off and on makes this canvas the one shown last, which must not move it behind
        // the second.
        Canvas.Owner.Active = false;
        Canvas.Owner.Active = true;
        Draw();
        Assert.Equal("first", Drawn[0].Material.Name);
        Canvas.Transform.SetAsLastSibling();
        Draw();
        Assert.Equal("second", Drawn[0].Material.Name);
    }

    [Fact]
    public void WorldCanvasesStandInTheWorld()
    {
        Camera.Orthographic = false;
        var sign = Put<Canvas>("sign", null);
        sign.Space = CanvasSpace.World;
        sign.Transform.LocalScale = new Vector3(0.01f);
        sign.Transform.Position = new Vector3(0, 0, 10);
        var images = Enumerable.Range(0, 3).Select(i => Put<Image>($"{i}", sign)).ToArray();
        Draw();
        // The sign stands at depth 10 in front of the camera, and its scale of 0.01 doesn't affect
        // that distance.
        Assert.Equal(10, Drawn[0].Distance, 3);
        Assert.Equal(images, sign.Graphics);
        images[2].Transform.SetAsFirstSibling();
        // The order follows the siblings at once, without a frame in between.
        Assert.Equal([images[2], images[0], images[1]], sign.Graphics);
    }

    [Fact]
    public void OneFaultyGraphicDoesntTakeTheOthersAlong()
    {
        Put<Faulty>("faulty", Canvas);
        Put<Image>("sound", Canvas);
        Assert.Equal(1, Draw());
        Assert.Contains("canvas/faulty", Assert.Single(Errors));
        Errors.Clear();
    }

    sealed class Faulty : Graphic
    {
        /// <summary>
        /// Throws when the texture is asked for, so the failure happens while the canvas gathers
        /// its graphics, not in the test.
        /// </summary>
        public override Texture? MainTexture => throw new InvalidOperationException();
    }

    sealed class Marker : Component;
}
