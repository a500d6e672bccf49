/*
 * Answers a download of one archive, chosen by the version and name in the route. Send checks the
 * token, then the version, then asks IsOffered about the name, and only after that builds a path
 * from it. The content comes from memory if the archive is packed, otherwise from the world's
 * folder.
 */
using Microsoft.AspNetCore.Http;
using Tessary.Resources;

namespace Vantrel.Server.Http;

/// <summary>Hands out the world's archives. Only names on the list lead to a file.</summary>
static class ArchiveFile
{
    public static Task Send(HttpContext context, ServedWorld world, bool isMaster)
    {
        var (version, name) =
            ((string)context.Request.RouteValues["version"]!, (string)context.Request.RouteValues["archive"]!);
        if (context.Request.Headers["Token"] != world.Token) return End(context, StatusCodes.Status403Forbidden);
        if (version != $"{(isMaster ? world.MasterVersion : world.ResourceVersion)}"
            || !IsOffered(name, world, isMaster))
            return End(context, StatusCodes.Status404NotFound);
        // For a manifest that isn't among the archives Find gives null, the pattern fails, and the
        // file in the folder is sent.
        if (Array.Find(world.Archives, archive => archive.Name == name)?.Packed is { Value: var packed })
        {
            context.Response.ContentLength = packed.Length;
            return context.Response.Body.WriteAsync(packed).AsTask();
        }
        var path = Path.Combine(world.ArchiveFolder, name);
        context.Response.ContentLength = new FileInfo(path).Length;
        return context.Response.SendFileAsync(path);
    }

    /// <summary>
    /// The manifest belongs to the resources only. A master archive asked for as a resource is
    /// refused, even though its name is listed.
    /// </summary>
    static bool IsOffered(string name, ServedWorld world, bool isMaster) => name == AssetBundleManager.ManifestName
        ? !isMaster
        : Array.Exists(world.Archives, archive => archive.Name == name && archive.IsMaster == isMaster);

    static Task End(HttpContext context, int status)
    {
        context.Response.StatusCode = status;
        return Task.CompletedTask;
    }
}
