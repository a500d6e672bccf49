using Vantrel.Rendering;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>Catches touches without being seen.</summary>
public class UITouchArea : Graphic
{
    protected override void BuildMesh(Mesh mesh) { }
}
