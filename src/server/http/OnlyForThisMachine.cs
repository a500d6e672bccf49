using Microsoft.AspNetCore.Http;

namespace Vantrel.Server.Http;

/// <summary>
/// Turns away who calls the server by another name: a web page whose own name leads to this machine could read its
/// answers.
/// </summary>
static class OnlyForThisMachine
{
    public static Task Answer(HttpContext context, RequestDelegate next)
    {
        if (context.Request.Host.Host is "127.0.0.1" or "localhost") return next(context);
        context.Response.StatusCode = StatusCodes.Status421MisdirectedRequest;
        return Task.CompletedTask;
    }
}
