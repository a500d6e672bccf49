/*
 * Sends the recorded battle whose id is in the route, or a 404 when there is none; Guid.Parse
 * throws on anything but a Guid, so the route has to let only those through.
 */
using Microsoft.AspNetCore.Http;
using Vantrel.Server.Arena;

namespace Vantrel.Server.Http;

/// <summary>Hands out recorded battles.</summary>
static class BattleFile
{
    public static Task Send(HttpContext context, BattleLogs battles)
    {
        if (battles.Find(Guid.Parse((string)context.Request.RouteValues["id"]!)) is { } path)
            return context.Response.SendFileAsync(path);
        context.Response.StatusCode = StatusCodes.Status404NotFound;
        return Task.CompletedTask;
    }
}
