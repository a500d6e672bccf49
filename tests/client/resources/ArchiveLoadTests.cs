/*
 * Follows archives from loading to closing, with the archives they need, and checks what a load
 * gives when something is missing or broken. The tests offer archives together with the names of
 * those they depend on, fill the store and load through AssetBundleManager. Disposing a load gives
 * up its hold, and OpenArchives shows which files are still held. The last tests cover scrambled
 * archives and the choice between variants of one name.
 */
using Tessary.Resources;

namespace Vantrel.Tests.Resources;

public class ArchiveLoadTests : ArchiveTest
{
    [Fact]
    public void AnArchiveStaysOpenWithAllItNeedsUntilItsLastUserIsGone()
    {
        Offer("ui", Archive("page", "button"), "common", "font");
        Offer("common", Archive("frame"), "font");
        Offer("font", Archive("letters"));
        OpenFilledStore();
        var page = Load("ui", "page");
        var button = Load("ui", "button");
        var frame = Load("common", "frame");
        Assert.Equal("page", page.GetAsset<TextAsset>()!.Text);
        Assert.Equal(["common", "font", "ui"], OpenArchives);

        // Disposing one load twice counts once. Otherwise the second call would take away the hold
        // that "button" has on "ui".
        page.Dispose();
        page.Dispose();
        Assert.Equal(["common", "font", "ui"], OpenArchives);
        button.Dispose();
        // "ui" closes with its last user, but the frame's load still needs "common" and, through
        // it, "font".
        Assert.Equal(["common", "font"], OpenArchives);
        frame.Dispose();
        Assert.Empty(OpenArchives);
        // An asset that was already read outlives the closing of its archive.
        Assert.Equal("page", page.GetAsset<TextAsset>()!.Text);
    }

    [Fact]
    public void AnArchiveReleasedWhileItOpensIsClosed()
    {
        Offer("ui", Archive("page"), "font");
        Offer("font", Archive("letters"));
        OpenFilledStore();
        var load = AssetBundleManager.LoadAssetAsync("ui", "page", null);
        // Released before the first step, while the archive is still opening. The load must finish
        // with nothing and leave no archive open, and a fresh load must work afterwards.
        load.Dispose();
        Finish(load);
        Assert.Null(load.GetAsset<TextAsset>());
        Assert.Empty(OpenArchives);
        Assert.Equal("page", Load("ui", "page").GetAsset<TextAsset>()!.Text);
    }

    [Theory]
    [InlineData("ui", "nothing")]
    [InlineData("unlisted", "page")]
    [InlineData("broken", "page")]
    [InlineData("lost", "page")]
    public void WhatCannotBeLoadedEndsWithNothing(string archive, string asset)
    {
        Offer("ui", Archive("page"));
        Offer("broken", [.. Archive("page")[..^1], 0]);
        Offer("lost", Archive("page"));
        OpenFilledStore();
        // The files are spoilt after the store has been filled, so the trouble first shows when
        // they are opened.
        File.WriteAllText(Store.GetFileDetail("broken")!.FullPath, "no archive");
        File.Delete(Store.GetFileDetail("lost")!.FullPath);
        Assert.Null(Load(archive, asset).GetAsset<TextAsset>());
        var scene = AssetBundleManager.LoadLevelAsync(archive, asset, isAdditive: true);
        Finish(scene);
        // The asset load and the scene load leave one error between them, not one each.
        Assert.Single(Errors);
        Errors.Clear();
    }

    [Fact]
    public void ANeededArchiveThatIsBrokenHoldsNothingUp()
    {
        // One needed archive is not listed and the other loses its file, yet the page itself must
        // load.
        Offer("ui", Archive("page"), "font", "unlisted");
        Offer("font", Archive("letters"));
        OpenFilledStore();
        File.Delete(Store.GetFileDetail("font")!.FullPath);
        Assert.Equal("page", Load("ui", "page").GetAsset<TextAsset>()!.Text);
    }

    [Fact]
    public void WithoutAStoreLoadsEndAtOnce()
    {
        // No store was opened here, so a load is done when it is returned, with no step needed.
        // The same goes for twenty assets asked for together.
        Assert.True(AssetBundleManager.LoadAssetAsync("ui", "page", null).IsDone);
        var nodes = Enumerable.Range(0, 20)
            .Select(static i => new AssetBundleManager.AssetContainerNode("ui", $"{i}", typeof(TextAsset)));
        Assert.True(AssetBundleManager.LoadAssetContainerAsync([.. nodes]).IsDone);
    }

    [Fact]
    public void ScrambledArchivesAreReadThroughTheirKey()
    {
        var key = "0123456789abcdef"u8.ToArray();
        var file = Archive("secret");
        // The key is repeated along the file and combined by XOR, which undoes itself when applied
        // again. Length and hash in the listing belong to the scrambled bytes.
        for (var i = 0; i < file.Length; i++) file[i] ^= key[i % key.Length];
        Offer("vault", file);
        var plain = Listed["vault"];
        // The salt holds the key as hex digits. An empty one or one that is not hex gives no
        // asset.
        foreach (var (salt, expected) in new[] { (Convert.ToHexString(key), "secret"), ("", null), ("xyz", null) })
        {
            Listed["vault"] = new(plain.StateValue, plain.Directory, 7, plain.Hash, plain.Size, null, cipherMode: 1,
                cipherSalt: salt);
            OpenFilledStore();
            Assert.Equal(expected, Load("vault", "secret").GetAsset<TextAsset>() is { } asset ? asset.Text : null);
        }
    }

    [Fact]
    public void TheActiveVariantOfANameIsOpened()
    {
        foreach (var name in new[] { "ui.sd", "ui.hd", "map" }) Offer(name, Archive(name));
        OpenFilledStore();
        // With no variant active, the plain name falls to "ui.sd". Once "hd" is active, even a
        // request for "ui.sd" leads to "ui.hd", until that archive is excluded.
        Assert.Equal("ui.sd", Store.RemapVariantName("ui"));
        Store.ActiveVariants = ["hd"];
        Assert.Equal("ui.hd", Store.RemapVariantName("ui.sd"));
        Assert.Equal("map", Store.RemapVariantName("map"));
        Store.ExcludeBundles = ["ui.hd"];
        Assert.Equal("ui.sd", Store.RemapVariantName("ui"));
    }

    /// <summary>
    /// Steps until the load is done and hands it back still holding its archives; the caller has to
    /// dispose it to let them go.
    /// </summary>
    static AssetBundleLoadAssetOperation Load(string archive, string asset)
    {
        var load = AssetBundleManager.LoadAssetAsync(archive, asset, typeof(TextAsset));
        Finish(load);
        return load;
    }
}
