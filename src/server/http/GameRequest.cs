using Microsoft.AspNetCore.Http;

namespace Vantrel.Server.Http;

static class GameRequest
{
    const string ContentType = "application/x-msgpack";

    /// <summary>
    /// Only the game sends this content type: a web page that tries isn't let through by its browser.
    /// </summary>
    public static async Task Answer(HttpContext context, GameApi api)
    {
        if (context.Request.ContentType != ContentType || !api.Knows(context.Request.Path))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        using var body = new MemoryStream();
        await context.Request.Body.CopyToAsync(body);
        var reply = api.Answer(context.Request.Path!, body.ToArray());
        context.Response.ContentType = ContentType;
        context.Response.ContentLength = reply.Length;
        await context.Response.Body.WriteAsync(reply);
    }
}
