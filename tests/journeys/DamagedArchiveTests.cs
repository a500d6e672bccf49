/*
 * Deletes the downloaded asset bundles or overwrites them with zeros while the game runs, then
 * follows the message back to the title and through a new download. Damage returns the paths it
 * touched, so a test can check that they exist again.
 */
using Tessary.Resources;

namespace Vantrel.Tests;

/// <summary>Somebody cleans up the disk, or it fails, while the game runs.</summary>
public class DamagedArchiveTests : PlayedGame
{
    [Theory, InlineData(true), InlineData(false)]
    public void WhatIsGoneOrDamagedIsToldAndDownloadedAgain(bool isGone)
    {
        SignUp();
        CloseLoginBonus();
        var files = Damage(isGone);
        Tap("quest");
        DownloadAgain();
        Until(() => IsIn(SceneTypes.Home));
        OpenMap();
        Assert.All(files, static file => Assert.True(File.Exists(file)));
    }

    [Fact]
    public void AFightGoesOnToItsEnd()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達");
        AwaitFight();
        Damage(isGone: true);
        // Long enough for a message to turn up in the middle of the fight; it has to wait until
        // the battle is decided.
        play.Step(600);
        Assert.False(play.CanTap("OK"));
        DecideWave(isWin: true);
        Skip(() => play.CanTap("OK"));
        DownloadAgain();
        See("中断したバトルがあります。\n再開しますか？");
    }

    static string[] Damage(bool isGone)
    {
        var files = Directory.GetFiles(Path.Combine(ArchiveSetup.GetAssetBundleCachePath(), "Android"), "*",
            SearchOption.AllDirectories);
        foreach (var file in files)
        {
            // Taken before the file goes, so that the zeros fill the same length and the size
            // gives nothing away.
            var length = new FileInfo(file).Length;
            File.Delete(file);
            if (!isGone) File.WriteAllBytes(file, new byte[length]);
        }
        return files;
    }

    void DownloadAgain()
    {
        See("ゲームのデータが読み込めません。タイトルに戻り、もう一度ダウンロードします。");
        Tap("OK");
        LeaveTitle();
        Tap("はい");
        Errors.Clear();
    }
}
