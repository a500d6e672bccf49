/*
 * Checks which files the archive store keeps, fetches anew or deletes between one opening and the
 * next. Offer puts an archive on the fake server and in the listing, and OpenStore or
 * OpenFilledStore then reads that listing against the cache folder. A test opens the store, alters
 * the listing or the files, and opens it again to see the difference. Cached files carry their
 * hash and length in their names, which is what the store goes by.
 */
using Tessary.Resources;
using Vantrel.Platform;

namespace Vantrel.Tests.Resources;

public class ArchiveCacheTests : ArchiveTest
{
    const string Manifest = $"00000000000000000000000000000000.0.0.0.{AssetBundleManager.ManifestHeaderBinFileName}";

    [Fact]
    public void WhatIsInTheCacheIsNotFetchedAgain()
    {
        Offer("ui", Archive("page"));
        Offer("map", Archive("land"));
        OpenFilledStore();
        Assert.True(Store.IsAllAssetBundleStoreToLocalStorage());
        Assert.True(Store.IsTargetFile(1) && !Store.IsTargetFile(0));
        // A copy is needed here, because the folder is read again further down.
        var files = CachedFiles.ToArray();
        Machine.Http.Sent.Clear();
        // Upper-case hash letters and another version number still mean the same file, so "ui"
        // must not be sent again.
        Listed["ui"] = Relist("ui", Listed["ui"].Hash.ToUpperInvariant());
        Offer("sea", Archive("waves"));
        OpenFilledStore();
        Assert.Equal([AssetBundleManager.ManifestName, "sea"], Machine.Http.Sent.Select(NameOf));
        Assert.Subset(CachedFiles.ToHashSet(), files.ToHashSet());
    }

    [Fact]
    public void AFileOfTheRightLengthWithWrongBytesIsFetchedAnew()
    {
        Offer("ui", Archive("page"));
        OpenFilledStore();
        var path = Directory.GetFiles(Folders.Persistent, "*.ui", SearchOption.AllDirectories).Single();
        var whole = File.ReadAllBytes(path);
        // Turning over the last byte keeps the length, so that a check of the length alone would
        // miss it.
        File.WriteAllBytes(path, [.. whole[..^1], (byte)~whole[^1]]);
        OpenFilledStore();
        Assert.Equal(whole, File.ReadAllBytes(path));
    }

    [Fact]
    public void ANewVersionTakesThePlaceOfTheOldOne()
    {
        Offer("ui", Archive("old"));
        Offer("gone", Archive("gone"));
        OpenFilledStore();
        Listed.Remove("gone");
        Offer("ui", Archive("new"));
        OpenStore();
        Assert.Equal(1, Store.CountDownload());
        Finish(Download());
        // The old "ui" and the archive no longer listed make two. The download itself leaves the
        // old version in place.
        Assert.Equal(2, Store.DeleteUnnessaryFiles().Count);
        Assert.Equal([Manifest, $"{Listed["ui"].Hash}.{Listed["ui"].Size}.0.0.ui"], CachedFiles);
    }

    [Fact]
    public void FilesThatAreNotWhatTheirNamesSayGo()
    {
        var good = Archive("page");
        // The number after the hash is the length. Opening the store removes the archive with a
        // changed byte and the one shorter than its name says. It keeps the file marked 1, though
        // its three bytes are no archive, and the names it cannot take apart.
        Put("a.{0}.0.0.good", good);
        Put("b.{0}.0.0.damaged", [.. good[..20], 99, .. good[21..]]);
        Put("c.{0}.0.0.short", good[..^1], good.Length);
        Put("d.{0}.1.0.scrambled", [1, 2, 3]);
        Put("e.x.0.0.ui", good);
        Put("left-over.tmp", good);
        Offer("ui", good);
        OpenStore();
        Assert.Equal(["a", "d", "e", "left-over"],
            CachedFiles.Where(static file => file != Manifest).Select(static file => file.Split('.')[0]));
        // None of the rest is the listed "ui", not even the two with its bytes under other names,
        // so the clean-up leaves the manifest alone.
        Store.DeleteUnnessaryFiles();
        Assert.Equal([Manifest], CachedFiles);
    }

    [Theory]
    [InlineData("../../preferences", "0f")]
    [InlineData("ui", "../../../0f")]
    [InlineData("..\\ui", "0f")]
    public void NamesFromTheServerStayInTheCache(string name, string hash)
    {
        Offer("map", Archive("land"));
        Served[name] = Archive("trap");
        Listed[name] = new(AssetBundleFileInfo.State.StoreLocalStorage, "Standard", 1, hash, (uint)Served[name].Length);
        OpenStore();
        Assert.Null(Store.GetFileDetail(name));
        Assert.Equal(["map"], Download()!.Parts.Select(static part => part.Name));
    }

    [Fact]
    public void ClearingTheCacheFetchesAllAnew()
    {
        Offer("ui", Archive("page"));
        OpenFilledStore();
        File.WriteAllText(Path.Combine(Folders.Persistent, "preferences.json"), "{}");
        // The method is given the whole persistent folder but must take away the cache and nothing
        // beside it.
        AssetBundleManager.ClearCache(Folders.Persistent);
        Assert.Empty(CachedFiles);
        Assert.True(File.Exists(Path.Combine(Folders.Persistent, "preferences.json")));
        OpenStore();
        Assert.Equal(1, Store.CountDownload());
    }

    /// <summary>
    /// Puts the length into the name at {0}. A length passed in lets the name claim another one
    /// than the file has.
    /// </summary>
    static void Put(string name, byte[] file, int? length = null)
    {
        var folder = Directory.CreateDirectory(Path.Combine(CacheFolder, "Standard")).FullName;
        File.WriteAllBytes(Path.Combine(folder, string.Format(name, length ?? file.Length)), file);
    }

    AssetBundleFileInfo Relist(string name, string hash) =>
        new(AssetBundleFileInfo.State.RegisterOnly, "Standard", 8, hash, Listed[name].Size);
}
