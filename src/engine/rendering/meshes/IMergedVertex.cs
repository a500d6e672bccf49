/*
 * Lets generic code build its vertex layout from a full Vertex.
 */
namespace Vantrel.Rendering;

public interface IMergedVertex<T> where T : unmanaged, IMergedVertex<T>
{
    static abstract T From(in Vertex vertex, Vector3 position, Color32 color);
}
