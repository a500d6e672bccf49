/*
 * Combines scale, rotation and translation into a matrix and caches it beside the values it was
 * built from. Callers write the public fields freely; reading Matrix compares them with the _Last
 * fields and rebuilds on a difference. As this is a struct, a copy takes the cache along, and a
 * rebuild in the copy doesn't reach the source.
 */
namespace Zox.Graphics.Geometry;

/// <summary>A placement whose matrix is built again only after a change. Scale comes first, then rotation.</summary>
public struct ZoxTransform
{
    public Vector3 Scale;
    public Quaternion Rotate;
    public Vector3 Translate;

    Matrix4x4 _Matrix;
    Vector3 _LastScale;
    Quaternion _LastRotate;
    Vector3 _LastTranslate;

    /// <summary>Everything zero, the matrix too.</summary>
    public static ZoxTransform Zero => default;

    /// <summary>
    /// The _Last fields are set to match, so the first read returns the ready matrix;
    /// _LastTranslate is zero by default, as is Translate.
    /// </summary>
    public static ZoxTransform Identity { get; } = new()
    {
        Scale = Vector3.One,
        Rotate = Quaternion.Identity,
        _Matrix = Matrix4x4.Identity,
        _LastScale = Vector3.One,
        _LastRotate = Quaternion.Identity,
    };

    public Matrix4x4 Matrix
    {
        get
        {
            if (Scale != _LastScale || Rotate != _LastRotate || Translate != _LastTranslate)
            {
                _Matrix = CreateMatrix(Scale, Rotate, Translate);
                _LastScale = Scale;
                _LastRotate = Rotate;
                _LastTranslate = Translate;
            }
            return _Matrix;
        }
    }

    /// <summary>
    /// Vectors multiply from the left, so the leftmost factor acts first: with scale 2 and
    /// translation (5, 0, 0), the point (1, 0, 0) lands at 7, not 12.
    /// </summary>
    public static Matrix4x4 CreateMatrix(Vector3 scale, Quaternion rotate, Vector3 translate)
        => Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotate)
            * Matrix4x4.CreateTranslation(translate);

    public static Matrix4x4 CreateMatrix(Quaternion rotate, Vector3 translate = default)
        => CreateMatrix(Vector3.One, rotate, translate);

    public static ZoxTransform Lerp(ZoxTransform value1, ZoxTransform value2, float amount)
        => Blend(value1, value2, Quaternion.Lerp(value1.Rotate, value2.Rotate, amount), amount);

    /// <summary>
    /// Turns at an even rate, unlike Lerp: a quarter of the way from 0 to 90 degrees is 22.5 here,
    /// and about 21.6 there.
    /// </summary>
    public static ZoxTransform Slerp(ZoxTransform value1, ZoxTransform value2, float amount)
        => Blend(value1, value2, Quaternion.Slerp(value1.Rotate, value2.Rotate, amount), amount);

    /// <summary>
    /// Copying value2 brings its matrix together with the matching _Last fields, so the next read
    /// of Matrix still notices that the blended values differ.
    /// </summary>
    static ZoxTransform Blend(ZoxTransform value1, ZoxTransform value2, Quaternion rotate, float amount)
        => value2 with
        {
            Scale = Vector3.Lerp(value1.Scale, value2.Scale, amount),
            Rotate = rotate,
            Translate = Vector3.Lerp(value1.Translate, value2.Translate, amount),
        };
}
