namespace Vantrel.Rendering;

/// <summary>Changes a camera's whole picture. Part of a <see cref="PostProfile"/>.</summary>
public abstract class PostEffect : DataAsset
{
    [Authored]
    public bool Enabled { get; set; } = true;

    /// <summary>Inactive ones cost nothing.</summary>
    public virtual bool IsActive => Enabled;

    public abstract void Render(RenderTexture source, RenderTexture destination);
}
