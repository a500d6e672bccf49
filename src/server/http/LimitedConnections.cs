/*
 * Wraps Kestrel's socket transport so that a listener stops accepting while too many connections
 * are open. Each Listener has a semaphore: AcceptAsync takes a place before it accepts, and the
 * closing of that connection gives the place back. The limit therefore counts per bound endpoint,
 * not for all of them together.
 */
using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Options;

namespace Vantrel.Server.Http;

/// <summary>Keeps open connections from using up the files that the process may have. The next one waits.</summary>
public sealed class LimitedConnections(IOptions<SocketTransportOptions> options, ILoggerFactory logs)
    : IConnectionListenerFactory
{
    public const int Most = 200;

    readonly SocketTransportFactory sockets = new(options, logs);

    public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancelled = default) =>
        new Listener(await sockets.BindAsync(endpoint, cancelled));

    sealed class Listener(IConnectionListener socket) : IConnectionListener
    {
        readonly SemaphoreSlim places = new(Most);

        public EndPoint EndPoint => socket.EndPoint;

        public async ValueTask<ConnectionContext?> AcceptAsync(CancellationToken cancelled = default)
        {
            // The wait comes before the accept: with 200 connections open, the next one stays in
            // the system's queue and isn't accepted until another closes.
            await places.WaitAsync(cancelled);
            var connection = await socket.AcceptAsync(cancelled);
            connection?.ConnectionClosed.Register(() => places.Release());
            return connection;
        }

        /// <summary>Whoever waits for a place learns that there will be none.</summary>
        public async ValueTask UnbindAsync(CancellationToken cancelled = default)
        {
            // The socket goes first, so that a waiter woken by the release finds it unbound and
            // gets null instead of a new connection.
            await socket.UnbindAsync(cancelled);
            places.Release();
        }

        public ValueTask DisposeAsync() => socket.DisposeAsync();
    }
}
