namespace Tessary.Resources;

/// <summary>Something that the archive store brings to an end, frame by frame. Routines can wait for it.</summary>
public abstract class AssetBundleLoadOperation : Operation, IDisposable
{
    protected bool disposed;

    /// <summary>False when the store needn't call again.</summary>
    public abstract bool Update();

    public virtual void Dispose() => disposed = true;
}
