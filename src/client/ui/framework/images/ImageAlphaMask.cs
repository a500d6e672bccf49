namespace Tessary.UI;

/// <summary>A picture and the mask that fades it, side by side in one texture; the material joins them.</summary>
public class ImageAlphaMask : Graphic
{
    [Authored] Sprite? mainSprite;
    [Authored("light where the picture shows")] Sprite? gradSprite;

    public override Texture? MainTexture => mainSprite != null ? mainSprite.Texture : null;

    protected override void BuildMesh(Mesh mesh)
    {
        if (mainSprite == null || gradSprite == null)
        {
            base.BuildMesh(mesh);
            return;
        }
        mesh.AddQuad(Owner.Rect.Rect, mainSprite.Uv, Color32.White);
        var mask = gradSprite.Uv;
        var corners = mesh.Vertices;
        corners[0].Uv1 = mask.Min;
        corners[1].Uv1 = new(mask.XMin, mask.YMax);
        corners[2].Uv1 = mask.Max;
        corners[3].Uv1 = new(mask.XMax, mask.YMin);
    }
}
