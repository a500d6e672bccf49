using Microsoft.Extensions.Hosting;

namespace Vantrel.Server.Http;

/// <summary>Leaves the end of the process to the program.</summary>
sealed class GameLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancelled) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancelled) => Task.CompletedTask;
}
