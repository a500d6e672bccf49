using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Vantrel.Rendering.OpenGL;

enum GLKind { Texture, Buffer, VertexArray, Framebuffer, Renderbuffer }

/// <summary>Finalizers run on their own thread; what they give up is deleted here, at the start of a frame.</summary>
sealed class GLTrash(GL gl)
{
    readonly ConcurrentQueue<(GLKind Kind, uint Name)> waiting = new();

    public void Add(GLKind kind, uint name)
    {
        if (name != 0) waiting.Enqueue((kind, name));
    }

    public void Empty()
    {
        while (waiting.TryDequeue(out var item))
            switch (item.Kind)
            {
                case GLKind.Texture: gl.DeleteTexture(item.Name); break;
                case GLKind.Buffer: gl.DeleteBuffer(item.Name); break;
                case GLKind.VertexArray: gl.DeleteVertexArray(item.Name); break;
                case GLKind.Framebuffer: gl.DeleteFramebuffer(item.Name); break;
                case GLKind.Renderbuffer: gl.DeleteRenderbuffer(item.Name); break;
            }
    }
}
