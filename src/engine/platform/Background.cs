namespace Vantrel.Platform;

/// <summary>Work beside the frame. Results are taken up by the main thread, in a later frame.</summary>
public static class Background
{
    /// <summary>Does the work inside the call, so that tests always run in the same order.</summary>
    public static bool Inline { get; set; }

    public static Task<T> Run<T>(Func<T> work)
    {
        if (!Inline) return Task.Run(work);
        try
        {
            return Task.FromResult(work());
        }
        catch (Exception fault)
        {
            return Task.FromException<T>(fault);
        }
    }
}
