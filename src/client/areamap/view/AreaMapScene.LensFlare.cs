/*
 * Drives the flare's opacity as a product of two factors: filterLevel, which follows the camera's
 * pose, and lensflareAlpha, which UpdateLensflare moves by the time passed. A new level reaches
 * the material with the next SetLensflareAlpha. Without a filterRoot there is nothing to drive.
 */
namespace Tessary.Scene;

/// <summary>
/// Light over the close view. It swings with the scrolling, and fades while the dark area is in sight.
/// </summary>
public sealed partial class AreaMapScene
{
    const int DarkAreaId = 104;
    const float FlareFadeTime = 1, FlareSwing = 20, FlareDegreesPerUnit = 0.5f;

    [Authored("the lens flare's meshes", Optional = true)] Transform? filterRoot;

    Material? filterMaterial;
    float filterLevel = 1, lensflareAlpha = 1;

    void SetupLensFlare()
    {
        if (filterRoot == null) return;
        foreach (var mesh in filterRoot.Owner.GetAllBelow<MeshRenderer>())
        {
            mesh.SortingLayerName = "Cover";
            if (filterMaterial == null) filterMaterial = mesh.Material;
        }
    }

    void SetLensflareLevel(float level)
    {
        filterLevel = level;
        // While the pose glides to the far view the root stays on, until the level is exactly 0.
        filterRoot.IfExists?.Owner.Active = level != 0;
    }

    void UpdateLensflare()
    {
        if (filterRoot == null) return;
        // At x = 10 the swing is -5°; from 40 units off the middle it stays at 20° either way.
        var swing = Math.Clamp(-FlareDegreesPerUnit * mapView.Transform.Position.X, -FlareSwing, FlareSwing);
        filterRoot.LocalAngles = new Vector3(swing - 90, -90, 90);
        var step = (IsDarkAreaInSight() ? -Time.Delta : Time.Delta) / FlareFadeTime;
        SetLensflareAlpha(Math.Clamp(lensflareAlpha + step, 0, 1));
    }

    void SetLensflareAlpha(float alpha)
    {
        lensflareAlpha = alpha;
        if (filterMaterial != null) filterMaterial.Color = Color.White with { A = alpha * filterLevel };
    }

    /// <summary>
    /// Relies on the frustum of the last culling pass. The area's Y is the world's Z, and its box
    /// lies flat at height 0.
    /// </summary>
    bool IsDarkAreaInSight() => areaMapData.areaInfos.Find(static area => area.AreaId == DarkAreaId) is { Box: var box }
        && mapFlustomPlanes.Sees(Bounds.Between(new(box.XMin, 0, box.YMin), new(box.XMax, 0, box.YMax)));
}
