/*
 * Keeps a vertex array with its two buffers, in the flat or the full layout. Of gives a Mesh its
 * own copy and uploads only when the mesh's Version has moved on; GLDevice holds two more and
 * fills them itself with merged items. Draw then takes a range of indices. Names are never deleted
 * here but handed to the trash, because the finalizer has no OpenGL context.
 */
using Silk.NET.OpenGL;

namespace Vantrel.Rendering.OpenGL;

/// <summary>Vertices and indices on the card: of a mesh, or of the merged items of a frame.</summary>
sealed unsafe class GLMesh : IDeviceCopy
{
    readonly GL gl;
    readonly GLTrash trash;
    readonly uint array, vertices, indices, stride;
    /// <summary>
    /// Below the 0 a new Mesh starts with, so the first Of uploads even if Changed was never
    /// called.
    /// </summary>
    int version = -1;

    GLMesh(GL gl, GLTrash trash, int stride)
    {
        this.gl = gl;
        this.trash = trash;
        this.stride = (uint)stride;
        array = gl.GenVertexArray();
        vertices = gl.GenBuffer();
        indices = gl.GenBuffer();
        // Bound first, because it records the index buffer and the attributes set after it. The
        // vertex buffer must be bound too when Declare runs, as each attribute remembers it.
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        Declare(0, 3, nameof(Vertex.Position));
        Declare(1, 4, nameof(Vertex.Color), VertexAttribPointerType.UnsignedByte);
        Declare(2, 2, nameof(Vertex.Uv0));
    }

    /// <summary>For <see cref="FlatVertex"/>, whose fields lie like the first ones of <see cref="Vertex"/>.</summary>
    public static GLMesh Flat(GL gl, GLTrash trash) => new(gl, trash, sizeof(FlatVertex));

    public static GLMesh Full(GL gl, GLTrash trash)
    {
        var mesh = new GLMesh(gl, trash, sizeof(Vertex));
        // Relies on the constructor leaving the array and its vertex buffer bound.
        mesh.Declare(3, 2, nameof(Vertex.Uv1));
        mesh.Declare(4, 2, nameof(Vertex.Uv2));
        mesh.Declare(5, 2, nameof(Vertex.Uv3));
        mesh.Declare(6, 3, nameof(Vertex.Normal));
        mesh.Declare(7, 4, nameof(Vertex.Tangent));
        return mesh;
    }

    public static GLMesh Of(Mesh mesh, GL gl, GLTrash trash)
    {
        // A copy made with another trash belongs to another device, whose names mean nothing here.
        if (mesh.DeviceCopy is not GLMesh copy || !ReferenceEquals(copy.trash, trash))
            mesh.DeviceCopy = copy = Full(gl, trash);
        if (copy.version != mesh.Version)
        {
            copy.version = mesh.Version;
            copy.Fill<Vertex>(mesh.Vertices, mesh.Indices, BufferUsageARB.StaticDraw);
        }
        return copy;
    }

    public void Fill<T>(ReadOnlySpan<T> newVertices, ReadOnlySpan<int> newIndices, BufferUsageARB usage)
        where T : unmanaged
    {
        // Brings the index buffer along, so only the vertex buffer needs binding. BufferData
        // replaces the whole contents, whatever the size before.
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BufferData(BufferTargetARB.ArrayBuffer, newVertices, usage);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, newIndices, usage);
    }

    public void Draw(int first, int count)
    {
        gl.BindVertexArray(array);
        // With a bound index buffer the pointer is an offset in bytes: first index 6 starts at 24.
        gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt,
            (void*)(first * sizeof(int)));
    }

    void Declare(uint place, int size, string field, VertexAttribPointerType type = VertexAttribPointerType.Float)
    {
        // Measured on Vertex for both layouts; only the stride differs. In the flat one, just the
        // leading three fields may be declared.
        var offset = (int)System.Runtime.InteropServices.Marshal.OffsetOf<Vertex>(field);
        gl.EnableVertexAttribArray(place);
        // Bytes are scaled, so 255 arrives in the shader as 1.0; floats are taken as they are.
        gl.VertexAttribPointer(place, size, type, type == VertexAttribPointerType.UnsignedByte, stride, (void*)offset);
    }

    public void Dispose()
    {
        Release();
        // Otherwise the finalizer would hand in the same names a second time, when they may
        // already belong to something new.
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Runs on the garbage collector's thread, so it may only put names aside.
    /// </summary>
    ~GLMesh() => Release();

    void Release()
    {
        trash.Add(GLKind.VertexArray, array);
        trash.Add(GLKind.Buffer, vertices);
        trash.Add(GLKind.Buffer, indices);
    }
}
