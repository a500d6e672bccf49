namespace Zox.Graphics.Collision;

/// <summary>What a test against a triangle leaves out.</summary>
public enum ZoxColSpecialOrder
{
    None = 0,
    WithoutEdge = 1,
    WithoutFace = 2,
}
