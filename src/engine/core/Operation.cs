namespace Vantrel;

/// <summary>Something that ends in a later frame, polled or waited for by routines.</summary>
public class Operation
{
    public virtual bool IsDone { get; protected set; }

    /// <summary>0 to 1.</summary>
    public virtual float Progress => IsDone ? 1 : 0;
}
