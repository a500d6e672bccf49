/*
 * Saves a battle and loads it back, and checks which result code a damaged or outdated file or
 * record gets. Progress and BattleSave.Instance are shared static state: the constructor sets up
 * the first and Dispose destroys both, so each test starts afresh. Saving goes from Progress
 * through dat into the file. Loading takes two steps, LoadFromFile to fill the instance and
 * dat.Load to carry its values into Progress.
 */
using LuaNative;
using Ovrane;
using Tessary.Battle.Log;
using Vantrel.Platform;

namespace Vantrel.Tests;

/// <summary>The resume file and the arena's record, whole and damaged.</summary>
public sealed class BattleFileTests : GameTest
{
    public BattleFileTests() => DataManager.Instance.Initialize();

    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    static string SavePath => Path.Combine(Folders.Persistent, BattleSave.BattleSaveFileName);

    public override void Dispose()
    {
        BattleSave.DestroyInstance();
        DataManager.Destroy();
        base.Dispose();
    }

    [Fact]
    public void BootyStatisticsAndScriptValuesComeBack()
    {
        Progress.PhaseNo = 3;
        Progress.TotalRedSoul = 4;
        Progress.MaxDamages[1] = 99;
        Progress.TotalBattleInfo.AddKnockDownMonsterId(6, 2);
        Progress.TotalBattleInfo.CollectHeal(101, 40);
        Progress.WaveBattleInfo.AddDropTreasureInfo(new() { ItemType = 41, ItemID = 7, Amount = 3, Rarity = 1 });
        var inner = new Table { { 2, DynValue.NewNumber(0.5f) }, { "name", DynValue.NewString("ポツン") } };
        Progress.GlobalParam = new() { { "rung", DynValue.NewBoolean(true) }, { "inner", DynValue.NewTable(inner) } };
        Save();
        var written = Json.Write(BattleSave.Instance!.dat);

        // Clearing first makes sure that what is read later can only come from the file.
        Progress.Clear();
        Assert.Equal(BattleSave.Result.Ok, BattleSave.LoadFromFile());
        // LoadFromFile alone leaves Progress empty, so the red souls are still 0 here, though the
        // instance already knows phase 3.
        Assert.Equal((0, 3), (Progress.TotalRedSoul, BattleSave.Instance!.QuestPhase));
        Assert.True(BattleSave.Instance.dat.Load());
        Assert.Equal((4, 40), (Progress.TotalRedSoul, Progress.TotalBattleInfo.UnitMaxHeals[101]));
        Assert.Equal(0.5f, Progress.GlobalParam!["inner"].Table![2].Number);
        // Saving the restored state and comparing the JSON also covers values without an assertion
        // of their own, such as the treasure.
        Save();
        Assert.Equal(written, Json.Write(BattleSave.Instance.dat));
    }

    [Fact]
    public void ADamagedResumeFileIsRefused()
    {
        Assert.Equal(BattleSave.Result.None, BattleSave.LoadFromFile());
        Save();
        var whole = File.ReadAllBytes(SavePath);
        // The cases are an empty file, its first three bytes, one byte missing at the end, and one
        // inverted byte at full length. None is the answer only when there is no file, as above.
        foreach (var damaged in (byte[][])[[], whole[..3], whole[..^1], [(byte)~whole[0], .. whole[1..]]])
        {
            File.WriteAllBytes(SavePath, damaged);
            Assert.Equal(BattleSave.Result.DataError, BattleSave.LoadFromFile());
        }
    }

    [Theory]
    [InlineData("""{"v":4097}""", BattleSave.Result.Ok)]
    [InlineData("""{"v":8192}""", BattleSave.Result.VersionError)]
    [InlineData("""{"v":4096,"dat":{"inf1":[1,2,3]}}""", BattleSave.Result.DataError)]
    [InlineData("""{"v":4096,"dat":{"inf1":[1,2,3,4,5,6],"inf2":[1,2,3,4,5,6,7,8]}}""", BattleSave.Result.DataError)]
    [InlineData("""{"v":4096,"pty":[{"unts":[{"bas":[1,2,3,4],"loc":[0,0,0,0],"upar":[1]}]}]}""",
        BattleSave.Result.DataError)]
    [InlineData("""{"v":4096,"pty":[null]}""", BattleSave.Result.DataError)]
    public void WhatIsInItIsChecked(string json, BattleSave.Result result)
    {
        // SaveToFile writes an intact file, so a refusal here can only come from the contents.
        Json.Read<BattleSave>(json).SaveToFile();
        Assert.Equal(result, BattleSave.LoadFromFile());
    }

    /// <summary>
    /// The data version is judged before the code version: 8192 gives DataVersionError although
    /// codeVer is missing too. Waves that cannot be read give DataError even without versions.
    /// </summary>
    [Theory]
    [InlineData("""{"dataVer":{"v":4097},"codeVer":{"v":4096},"waves":[{"log":[{"t":221}]}]}""", BtlLogData.Result.Ok)]
    [InlineData("""{"dataVer":{"v":8192},"waves":[{"log":[{"t":221}]}]}""", BtlLogData.Result.DataVersionError)]
    [InlineData("""{"dataVer":{"v":4096},"waves":[{"log":[{"t":221}]}]}""", BtlLogData.Result.CodeVersionError)]
    [InlineData("""{"dataVer":{"v":4096},"codeVer":{"v":4096},"waves":[{}]}""", BtlLogData.Result.DataError)]
    [InlineData("""{"waves":[{"log":[{"u":-1}]}]}""", BtlLogData.Result.DataError)]
    [InlineData("""{"waves":"none"}""", BtlLogData.Result.DataError)]
    [InlineData("", BtlLogData.Result.DataError)]
    public void ADownloadedRecordIsChecked(string json, BtlLogData.Result result)
    {
        var image = BattleLogUtil.CompressText(json);
        // The CRC covers the added zero byte as well, so both arguments must be built from the
        // same bytes.
        var upload = BattleLogUtil.ConvertToUploadData([.. image, 0], CRC32.Compute([.. image, (byte)0]));
        var data = BattleLogUtil.ConvertFromUploadData(upload, out var crc)!;
        Assert.Equal(result, new BattleLogRecorder().LoadInMemory(data, crc));
        Assert.Equal(BtlLogData.Result.DataError, new BattleLogRecorder().LoadInMemory(data, crc + 1));
    }

    /// <summary>
    /// The second text is well-formed Base64, so it is refused for what it holds. Null gives null
    /// and does not throw.
    /// </summary>
    [Theory]
    [InlineData("not Base64!")]
    [InlineData("AAAAAA==")]
    [InlineData(null)]
    public void ATextWithoutARecordGivesNone(string? text) =>
        Assert.Null(BattleLogUtil.ConvertFromUploadData(text, out _));

    /// <summary>
    /// CreateInstance comes first because SaveQuest is called on the instance that it leaves
    /// behind.
    /// </summary>
    static void Save()
    {
        BattleSave.CreateInstance().dat.Save();
        BattleSave.Instance!.SaveQuest(BattleSave.Status.QuestNext, false);
    }
}
