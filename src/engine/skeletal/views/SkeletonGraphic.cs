/*
 * Draws a figure as part of a canvas. The figure holds skeleton, skin and animation, and the
 * properties here pass straight through to it; when it changes, it calls MarkVertices, and
 * BuildMesh then fills the mesh anew.
 */
using Vantrel.UI;

namespace Vantrel.Skeletal;

/// <summary>Shows a figure on a canvas, a hundred canvas units to one of the skeleton's.</summary>
public sealed class SkeletonGraphic : Graphic, IFigureView
{
    const float Unit = 100;

    Texture? texture;

    public SkeletonGraphic()
    {
        Figure = new Figure(this, MarkVertices);
        IgnoresGroupAlpha = true;
        RaycastTarget = false;
    }

    public Figure Figure { get; }

    [Authored("chosen at run time without one", Optional = true)]
    public SkeletonData? Data { get => Figure.Data; set => Figure.Data = value; }

    [Authored("empty for the default one", Optional = true)]
    public string Skin { get => Figure.Skin; set => Figure.Skin = value; }

    [Authored("whether the animation begins anew at its end")]
    public bool Loops { get => Figure.Loops; set => Figure.Loops = value; }

    [Authored("plays from the start", Optional = true)]
    public string Animation { get => Figure.Animation; set => Figure.Animation = value; }

    float IFigureView.UnitScale => Unit;

    public override Texture? MainTexture => texture;

    protected override void BuildMesh(Mesh mesh)
    {
        // Taken together with the vertices, since Fill leaves out sprites that lie on any other
        // texture.
        texture = Figure.Texture;
        Figure.Fill(mesh, Color, Unit);
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        // Data, skin and animation set before this are only stored; Build applies them.
        Figure.Build();
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        // Once the component is inactive, the figure's step returns false.
        Figure.Running.Add(Figure);
    }
}
