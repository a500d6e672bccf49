using Vantrel.Platform;

namespace Vantrel.Assets;

/// <summary>
/// Assets are held weakly, so a collection frees them; their finalizers hand back what the devices hold.
/// </summary>
sealed class UnusedRelease : Operation
{
    readonly Task<bool> work = Background.Run(static () =>
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return true;
    });

    public override bool IsDone => work.IsCompleted;
}
