namespace Tessary.Connect;

/// <summary>
/// What the server knows a request by. Handlers, tests and logs find it in <see cref="ActionkeyConst"/>, which is made
/// from these lines.
/// </summary>
/// <param name="name">What follows AT_, ATK_ and URL_ there.</param>
/// <param name="path">8 letters and digits.</param>
/// <param name="id">16 letters and digits, as the <paramref name="key"/>.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ServerActionAttribute(string name, string path, string id, string key) : Attribute
{
    public string Name => name;

    public string Url => $"/{path}.php";

    public string Id => id;

    /// <summary>What the request sends along.</summary>
    public string Key => RepeatsId ? id : key;

    /// <summary>The request sends its id in place of its key.</summary>
    public bool RepeatsId { get; init; }

    /// <summary>By which dialogs name the request when it fails.</summary>
    public string Error { get; init; } = "9999";
}
