using Vantrel.Rendering;

namespace Vantrel.UI;

/// <summary>Changes the mesh of the graphic on the same object each time it has been built.</summary>
public interface IVertexModifier
{
    void Modify(Mesh mesh);
}
