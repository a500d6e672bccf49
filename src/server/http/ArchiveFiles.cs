/*
 * Serves the world's archives from handles and bytes that are taken once, at construction. That
 * step reads the manifest and opens each archive that isn't packed, and throws if the manifest is
 * empty or a file's length differs from the list. Send checks token, version and name, then passes
 * the manifest, the packed bytes or an open handle to the overload that writes it. Requests share
 * the handles, so Dispose has to wait until the downloads are over.
 */
using Microsoft.AspNetCore.Http;
using Microsoft.Win32.SafeHandles;
using Tessary.Resources;

namespace Vantrel.Server.Http;

/// <summary>
/// Hands out the world's archives. Only names on the list lead to a file, and each stays what the list says while the
/// server runs: the files are held open, so that a new build of the world doesn't reach into a download.
/// </summary>
sealed class ArchiveFiles(ServedWorld world) : IDisposable
{
    const int BlockSize = 1 << 16;

    readonly byte[] manifest = ReadManifest(Path.Combine(world.ArchiveFolder, AssetBundleManager.ManifestName));

    /// <summary>
    /// Keyed by name, so two unpacked archives of the same name would make the construction fail.
    /// </summary>
    readonly Dictionary<string, SafeFileHandle> files = world.Archives.Where(static archive => !archive.IsPacked)
        .ToDictionary(static archive => archive.Name, archive => Open(world, archive));

    public Task Send(HttpContext context, bool isMaster)
    {
        var version = (string)context.Request.RouteValues["version"]!;
        var name = (string)context.Request.RouteValues["archive"]!;
        if (context.Request.Headers["Token"] != world.Token) return End(context, StatusCodes.Status403Forbidden);
        if (version != $"{(isMaster ? world.MasterVersion : world.ResourceVersion)}")
            return End(context, StatusCodes.Status404NotFound);
        // Answered before the list is searched, since the manifest needn't be on it.
        if (name == AssetBundleManager.ManifestName && !isMaster) return Send(context, manifest);
        if (Array.Find(world.Archives, archive => archive.Name == name && archive.IsMaster == isMaster)
            is not { } archive)
            return End(context, StatusCodes.Status404NotFound);
        // The lookup relies on each archive without packed bytes having been opened at
        // construction.
        return archive.Packed is { Value: var packed } ? Send(context, packed) : Send(context, files[name]);
    }

    public void Dispose()
    {
        foreach (var file in files.Values) file.Dispose();
    }

    /// <exception cref="InvalidDataException">The game couldn't read it.</exception>
    static byte[] ReadManifest(string path)
    {
        var manifest = File.ReadAllBytes(path);
        return new AssetBundleSingleManifest(manifest).GetAllAssetBundles().Length > 0
            ? manifest
            : throw new InvalidDataException($"{path} lists no archive.");
    }

    /// <exception cref="InvalidDataException">The file is cut off.</exception>
    static SafeFileHandle Open(ServedWorld world, ServedArchive archive)
    {
        // Sharing Delete lets a build delete or rename the file while it is held; the handle goes
        // on reading the old content. Write isn't shared, so that the content doesn't change under
        // a download where the platform enforces it.
        var file = File.OpenHandle(Path.Combine(world.ArchiveFolder, archive.Name),
            share: FileShare.Read | FileShare.Delete);
        if (RandomAccess.GetLength(file) == archive.Size) return file;
        // The caller gets no handle when this throws, so it is closed here.
        file.Dispose();
        throw new InvalidDataException($"The archive {archive.Name} is damaged.");
    }

    static Task Send(HttpContext context, byte[] content)
    {
        context.Response.ContentLength = content.Length;
        return context.Response.Body.WriteAsync(content).AsTask();
    }

    static async Task Send(HttpContext context, SafeFileHandle file)
    {
        context.Response.ContentLength = RandomAccess.GetLength(file);
        var block = new byte[BlockSize];
        // Each read names its own offset, so parallel downloads can use one handle without moving
        // each other's position. An archive of 150000 bytes goes out as 65536, 65536 and 18928
        // when the reads are full; a read of 0 ends the loop.
        for (long at = 0; await RandomAccess.ReadAsync(file, block, at) is > 0 and var count; at += count)
            await context.Response.Body.WriteAsync(block.AsMemory(0, count), context.RequestAborted);
    }

    static Task End(HttpContext context, int status)
    {
        context.Response.StatusCode = status;
        return Task.CompletedTask;
    }
}
