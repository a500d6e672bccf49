namespace Vantrel.Tests.Visual.Scenes;

/// <summary>Every shader of the sample world once, on the vertices and values that it is meant for.</summary>
sealed class Shaders : VisualScene
{
    readonly Texture ball = Samples.Ball(), chart = Samples.Chart(), slope = Samples.Slope();
    readonly HashSet<string> shown = [];
    int count;

    public override void Build()
    {
        AddFlatCamera();
        Show("Rindle/Additive", ball, color: new Color(1, 0.5f, 0.2f));
        Show("Rindle/Alpha Blended", ball, color: new Color(1, 0.5f, 0.2f));
        Show("UI/Wipe", chart, ("_Range", 0.5f), ("_Color", new Vector4(0.8f, 0.2f, 0.2f, 1)))
            .Set(Id("_MaskTex"), slope);
        Show("UI/Palette Tint", slope, color: new Color32(70, 130, 130));
        Show("UI/Palette Tint", slope, color: new Color32(140, 130, 130));
        Show("UI/Palette Tint", slope, color: new Color32(40, 130, 130));
        Show("UI/Palette Digits", slope, color: new Color(6.5f / 8, 0.5f, 0.5f));
        Show("UI/Side Colors", ball);
        Show("UI/Battle Image", ball, new Rect(1.5f, 0, 0, 0));
        Show("UI/Battle Image", ball, new Rect(1, 0.9f, 0, 0), ("_ClipUV", new Vector4(1, 1, 0, 0)),
            ("_OfsUV", new Vector4(0.5f)));
        Show("UI/Alpha Mask", chart).Set(Id("_MaskTex"), ball);
        Show("UI/Gradient Mask", chart);
        Show("UI/Burning Gauge", chart, ("_UVScale", new Vector4(3))).Set(Id("_ShapeTex"), ball);
        Show("UI/Glow", ball, color: new Color(1, 0.9f, 0.3f));
        Show("UI/Effect", chart, ("_ScrlDir", new Vector4(1, 0, 0, 0))).Set(Id("_ScrlTex"), ball);
        Show("UI/Noise", chart, ("_Amount", 0.3f));
        var border = new Rect(-4, 0, 5, 1);
        Show("UI/Tiled Background", chart, border).TextureScale = new Vector2(3);
        Show("UI/Tiled Background Fade", ball, border, ("_FadeRect", new Vector4(0.4f, 0.4f, 0.6f, 0.6f)),
            ("_FadeAlpha", 0.6f));
        Graphics.AmbientLight = new Color(0.1f, 0.1f, 0.5f);
        Show("Stage/Solid", chart, ("_AmbientRatio", 0.6f));
        Show("Stage/Clear", ball, ("_AmbientRatio", 0.6f));
        Show("Stage/Fader", chart, ("_TintColor", new Vector4(0, 0, 0, 0.5f)));
        Show("Map/Atlas Quad", chart);
        Show("Map/Blur", chart, ("_BlurLevel", 1f), ("_BlurScale", 1.3f));
        Show("Battle/Encounter", chart, ("_Rot2", new Vector4(1.3f, -0.5f, 0.5f, 1.3f)),
            ("_Scale", new Vector4(0.6f, 0.4f, 0, 0)));
        Show("Battle/Encounter Rays", ball, ("_Scale", new Vector4(0.3f, 0.8f, 0, 0)), ("_TintColor", new Vector4(1)));
        Show("Battle/Break Picture", chart, ("_Param", new Vector4(0, 0.6f, 0, 3)));
        Show("Battle/Break Shard", chart, ("_FParam", new Vector4(0.3f, 0.3f, 0.5f, 0.5f)), ("_MonoLevel", 0.7f));
        Show("Battle/Break Banner", ball, ("_Threshold", new Vector4(5, 2.5f, 5, 1)),
            ("_RimColor", new Vector4(0.8f, 0.1f, 0.1f, 1)));
        Show("Battle/Death", ball, ("_Progress", 0.5f));
        Show("Battle/Wave Tube", chart, ("_Param", new Vector4(1, 1.6f, 6, 1)));
        Show("Story/Figure", ball, ("_Color", new Vector4(0.5f, 0.5f, 0.5f, 1)));
        ShowFading();
        ShowOthers();
    }

    /// <summary>Those without a cell of their own above must at least compile.</summary>
    void ShowOthers()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "data/shaders");
        foreach (var file in Directory.GetFiles(folder, "*.glsl", SearchOption.AllDirectories).Order())
        {
            var name = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            if (!shown.Contains(name) && !name.StartsWith("Hidden")) Show(name, chart);
        }
    }

    /// <summary>Two overlapping parts, the second one nearer: no part shows through the other.</summary>
    void ShowFading()
    {
        var mesh = new Mesh();
        AddPart(mesh, new Rect(-0.6f, -0.6f, 0.9f, 0.9f), Color.White);
        AddPart(mesh, new Rect(-0.3f, -0.3f, 0.9f, 0.9f), new Color(1, 0.7f, 0.3f));
        foreach (ref var vertex in mesh.Vertices[4..]) vertex.Position.Z = -0.01f;
        Place(mesh, "Story/Figure Fade", ball).Set(Id("_Color"), new Vector4(1, 1, 1, 0.6f));
    }

    Material Show(string shader, Texture texture, params (string, object)[] values) =>
        Show(shader, texture, Rect.Unit, Color.White, values);

    Material Show(string shader, Texture texture, Rect uv1, params (string, object)[] values) =>
        Show(shader, texture, uv1, Color.White, values);

    Material Show(string shader, Texture texture, Color color) => Show(shader, texture, Rect.Unit, color);

    /// <param name="uv1">From the bottom left to the top right corner.</param>
    Material Show(string shader, Texture texture, Rect uv1, Color color, params (string Name, object Value)[] values)
    {
        var mesh = new Mesh();
        AddPart(mesh, new Rect(-0.65f, -0.65f, 1.3f, 1.3f), color);
        foreach (ref var vertex in mesh.Vertices) vertex.Uv1 = uv1.Min + vertex.Uv0 * uv1.Size;
        var material = Place(mesh, shader, texture);
        foreach (var (name, value) in values)
            if (value is float number) material.Set(Id(name), number);
            else material.Set(Id(name), (Vector4)value);
        return material;
    }

    static void AddPart(Mesh mesh, Rect place, Color32 color)
    {
        var first = mesh.VertexCount;
        mesh.AddQuad(place, Rect.Unit, color);
        foreach (ref var vertex in mesh.Vertices[first..])
        {
            vertex.Uv1 = vertex.Uv0;
            vertex.Uv2 = vertex.Uv0;
            vertex.Normal = new Vector3(1, 0, 0);
        }
    }

    Material Place(Mesh mesh, string shader, Texture texture)
    {
        var thing = new SceneObject(shader);
        thing.Transform.Position = new Vector3(count % 5 * 1.4f - 2.8f, 5.4f - count / 5 * 1.6f, 0);
        count++;
        shown.Add(shader);
        thing.Add<MeshFilter>().Mesh = mesh;
        var material = new Material(Shader.Get(shader)) { MainTexture = texture };
        thing.Add<MeshRenderer>().SharedMaterial = material;
        return material;
    }

    static int Id(string name) => ShaderProperty.Id(name);
}
