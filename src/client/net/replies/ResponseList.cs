using System.Diagnostics.CodeAnalysis;

namespace Tessary.Connect;

/// <summary>Which response takes which table of a reply, and how: as the tables say of themselves.</summary>
public static partial class ResponseList
{
    /// <summary>A fresh response for a table; none when the client doesn't know the code.</summary>
    public static bool TryCreate(string code, [NotNullWhen(true)] out BaseResponse? response)
    {
        response = Create(code);
        return response is not null;
    }
}
