/*
 * Builds view and projection matrices for row vectors, with the camera looking along +z.
 */
namespace Vantrel.Rendering;

/// <summary>Left-handed matrices for OpenGL's depth from −1 to 1.</summary>
public static class Projections
{
    public static Matrix4x4 View(Vector3 position, Quaternion rotation)
    {
        // The conjugate of a unit quaternion is its inverse, so this undoes the camera's turn.
        var view = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(rotation));
        view.Translation = Vector3.Transform(-position, Quaternion.Conjugate(rotation));
        return view;
    }

    /// <param name="fieldOfView">Vertical, in degrees.</param>
    public static Matrix4x4 Perspective(float fieldOfView, float aspect, float near, float far)
    {
        var scale = 1 / MathF.Tan(fieldOfView * Angles.ToRadians / 2);
        // The 1 puts the view depth into w for the division. With near 1 and far 3, z becomes 2z −
        // 3: depth 1 gives −1 / 1 = −1, depth 3 gives 3 / 3 = 1.
        return new Matrix4x4(
            scale / aspect, 0, 0, 0,
            0, scale, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
    }

    public static Matrix4x4 Orthographic(float halfHeight, float aspect, float near, float far) => new(
        1 / (halfHeight * aspect), 0, 0, 0,
        0, 1 / halfHeight, 0, 0,
        0, 0, 2 / (far - near), 0,
        0, 0, -(far + near) / (far - near), 1);
}
