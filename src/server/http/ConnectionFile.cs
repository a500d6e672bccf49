/*
 * Answers with a list of two servers, one with full settings derived from the given address and
 * one with just a name, written as JSON and passed through EnvConst.EncodeData.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Microsoft.AspNetCore.Http;
using Tessary.Constants;

namespace Vantrel.Server.Http;

/// <summary>Tells the game where everything is. It is the first thing that the game asks for.</summary>
static class ConnectionFile
{
    const string ServerName = "Local";

    /// <summary>
    /// The serializer passes over fields unless told otherwise. Values left at null or zero are
    /// omitted, which keeps the second server's entry short.
    /// </summary>
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    public static Task Send(HttpContext context, string address)
    {
        // Without the cut, an address that ends in a slash would give two slashes before
        // "agreement.html". ResourceURI keeps the address as it was given.
        var host = address.TrimEnd('/');
        var settings = new ConstConfig.Body
        {
            Name = ConstConfig.DefaultName,
            AppURI = host,
            ResourceURI = address,
            NoticeURI = host,
            InquiryURI = host + "/inquiry.html?id={0}",
            AgreementURI = host + "/agreement.html",
            WebApiTimeout = 10,
            WebApiTimeoutInterval = 1,
            DownloadConnectionTimeout = 10,
            DownloadTimeout = 600,
        };
        var document = new { Servers = new[] { settings, new ConstConfig.Body { Name = ServerName } } };
        return context.Response.WriteAsync(EnvConst.EncodeData(JsonSerializer.Serialize(document, options)));
    }
}
