namespace Vantrel.Server.Protocol;

/// <summary>
/// Carries out one kind of request. What it changes of the player goes into the reply by itself; a
/// <see cref="Refusal"/> undoes it.
/// </summary>
/// <param name="path">One of <see cref="Tessary.ActionkeyConst"/>.</param>
public abstract class RequestHandler(string path)
{
    public string Path { get; } = path;

    public abstract void Answer(Exchange exchange);

    public static Dictionary<string, RequestHandler> FindAll() => typeof(RequestHandler).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(RequestHandler)) && !type.IsAbstract)
        .Select(static type => (RequestHandler)Activator.CreateInstance(type, nonPublic: true)!)
        .ToDictionary(static handler => handler.Path);
}
