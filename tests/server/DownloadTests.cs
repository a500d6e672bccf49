/*
 * Checks what the server hands out over HTTP and what it refuses to start with. Downloads use the
 * versions and the token that a BootRequest leaves in Store, so that request comes first. Tests
 * that damage or rebuild a world work on a temporary copy from CopyWorld, which holds the files
 * named in parts, and leave the shared test world untouched.
 */
using Tessary.Resources;
using Vantrel.Server;

namespace Vantrel.Tests;

public class DownloadTests : ServerTest
{
    /// <summary>
    /// Serves two tests at once: CopyWorld copies these files, and the damage test spoils them one
    /// after the other. A new entry therefore must also be a file whose damage the server notices.
    /// </summary>
    static readonly string[] parts =
    [
        "archives.json", "server.tables", "archives/mst", "archives/samples",
        $"archives/{AssetBundleManager.ManifestName}",
    ];

    [Fact]
    public void ArchivesGoOnlyToThoseWhoHaveTheTokenAndOnlyByTheirNames()
    {
        Send(new BootRequest());
        var versions = Store.UnifiedVersionInfo;
        var masters = $"{Server.Address}Master{versions.MstVersion}/Android/";
        var archives = $"{Server.Address}Standard{versions.RscVersion}/Android/";

        Assert.NotEmpty(Get(masters + "mst", token: versions.Token));
        Assert.NotEmpty(Get(archives + AssetBundleManager.ManifestName, token: versions.Token));
        Get(masters + "mst", status: 403);
        Get(masters + "mst", status: 403, token: "guess");
        // With the right token, the name alone decides. The first belongs to the master archives
        // and not to these; the others hold an encoded slash or backslash, which keeps the dots
        // within one part of the address, or are empty.
        string[] names = ["mst", "..%2Farchives.json", "%2E%2E%2Fserver.tables", "..%5Carchives.json", ""];
        foreach (var name in names)
            Get(archives + name, status: 404, token: versions.Token);
    }

    /// <summary>A copy that was broken off.</summary>
    [Fact]
    public void ADamagedWorldIsNotServed()
    {
        var world = CopyWorld();
        foreach (var part in parts)
        {
            var path = Path.Combine(world.FullName, part);
            var whole = File.ReadAllBytes(path);
            // Three kinds of damage: nothing left, the first half, and the full length in zeros. A
            // file of 10 bytes is tried with 0, 5 and 10 bytes.
            foreach (var damaged in (byte[][])[[], whole[..(whole.Length / 2)], new byte[whole.Length]])
            {
                // What is as long as it should be is found out by those who download it.
                if (part == "archives/samples" && damaged.Length == whole.Length) continue;
                File.WriteAllBytes(path, damaged);
                Assert.Throws<InvalidDataException>(() => new GameServer(world.FullName, world.FullName));
            }
            // Puts the file back before the next one is damaged, so each failure comes from one
            // part alone.
            File.WriteAllBytes(path, whole);
        }
        world.Delete(recursive: true);
    }

    [Fact]
    public void ABuildWhileTheServerRunsDoesNotChangeWhatItSends()
    {
        var world = CopyWorld();
        RestartServer(world: world.FullName);
        Send(new BootRequest());
        string[] sent = ["samples", AssetBundleManager.ManifestName];
        var before = Array.ConvertAll(sent, Download);

        // A build puts new archives in place of the old ones, and writes over the manifest.
        File.WriteAllText(PathOf("new"), "of another world");
        // Replace puts another file under the old name, while WriteAllText below changes the
        // existing file itself. The server must send the old bytes in both cases.
        File.Replace(PathOf("new"), PathOf("samples"), null);
        File.WriteAllText(PathOf(AssetBundleManager.ManifestName), "of another world");
        Assert.Equal(before, Array.ConvertAll(sent, Download));
        world.Delete(recursive: true);

        string PathOf(string name) => Path.Combine(world.FullName, "archives", name);

        // No new BootRequest is sent between the two rounds, so both ask for the same version at
        // the same address.
        byte[] Download(string name) => Get(
            $"{Server.Address}Standard{Store.UnifiedVersionInfo.RscVersion}/Android/{name}",
            token: Store.UnifiedVersionInfo.Token);
    }

    /// <summary>
    /// The archives folder is made first, since File.Copy creates none. The caller deletes the
    /// copy.
    /// </summary>
    static DirectoryInfo CopyWorld()
    {
        var world = Directory.CreateTempSubdirectory("world");
        world.CreateSubdirectory("archives");
        foreach (var part in parts) File.Copy(Path.Combine(TestWorld.Folder, part), Path.Combine(world.FullName, part));
        return world;
    }

    /// <summary>
    /// Pages are sent without a token. The encoded steps upwards would lead to the world's tables
    /// and to a player's file, and must end in 404.
    /// </summary>
    [Theory]
    [InlineData("agreement.html", 200), InlineData("notice/welcome.html", 200), InlineData("notice/cookies.png", 200)]
    [InlineData("notice/..%2F..%2Fserver.tables", 404), InlineData("battles/..%2F1001.player", 404)]
    public void PagesStayInTheirFolder(string path, int status) => Get(Server.Address + path, status);
}
