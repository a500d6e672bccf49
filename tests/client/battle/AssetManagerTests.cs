/*
 * Checks how AssetManager numbers timelines and picks enemy formations, and that BulletCollection
 * does not list a clip twice. The nested Shelf is both loader and loaded group and is done at
 * once, so no test has to wait for loading. Whatever a test puts into its Assets beforehand is
 * what the manager can find.
 */
using Ovrane.Timeline;
using Tessary.Battle.Data;
using Tessary.Resources;
using SkillMst = Tessary.Battle.Data.SkillMst;

namespace Vantrel.Tests;

public class AssetManagerTests : GameTest
{
    readonly Shelf shelf = new();

    static SkillMst Skill(int id, string main, string? standby = null) =>
        new() { SkillId = id, Main = new() { AssetName = main }, Standby = new() { AssetName = standby } };

    [Fact]
    public void AReplayGivesTimelinesTheirRecordedNumbersInWhateverOrderTheyCome()
    {
        var spell = Skill(7, "spell", "cast");
        var stroke = Skill(8, "stroke");
        var live = new AssetManager { Rgm = shelf };
        Assert.Equal([true, true, false], new[] { spell, stroke, spell }.Select(live.LoadRegistTimeLine));
        var last = live.RetrieveBattleLog(out var records);
        // The repeated load of spell adds no record. Each expected RUID is 16 times the record's
        // place plus its Type: 16 + 2, 32 + 0, 48 + 0.
        Assert.Equal([(7, 2, 18), (7, 0, 32), (8, 0, 48)], records.Select(r => (r.LocalID, r.Type, r.RUID)));

        var replay = new AssetManager { Rgm = shelf };
        replay.SetPlayback(last, records);
        foreach (var skill in (SkillMst[])[stroke, Skill(9, "new"), spell]) replay.LoadRegistTimeLine(skill);
        // Of the three skills only 9 is missing from the recording, so the counter moves on by one
        // and the recorded list stays as it was.
        Assert.Equal(last + 1, replay.RetrieveBattleLog(out var after));
        Assert.Equal(records, after);
    }

    [Theory]
    [InlineData("ring", 2)]
    [InlineData("lost", 1)]
    public void EnemiesWithoutTheirFormationTakeTheUsualOne(string wanted, float x)
    {
        shelf.Assets[AssetManager.DefaultEnemyFormationName] = new FormationData { PositionList = [Vector3.UnitX] };
        shelf.Assets["ring"] = new FormationData { PositionList = [2 * Vector3.UnitX] };
        var assets = new AssetManager { Rgm = shelf };
        assets.LoadDefaultFormation();
        assets.AddFormation("character", wanted, FormationType.Enemy, isNow: true);
        Assert.True(assets.LoadStartFormation());
        assets.LoadFormation();
        // Nothing on the shelf is called lost, so the default's X of 1 is used, while ring gives
        // its own 2. Each list holds one position, and index 1, past its end, gives zero.
        Assert.Equal((x, 0), (assets.GetEnemyFormationPosition(0).X, assets.GetEnemyFormationPosition(1).X));
        Assert.False(assets.LoadStartFormation());
    }

    [Fact]
    public void AClipIsListedOnceHoweverManyHaveItsSkill()
    {
        var bullets = new BulletCollection();
        var clip = new TLBulletClip();
        bullets.AddBullet(clip, 4);
        bullets.AddBullet(clip, 4);
        Assert.Single(bullets.bulletList);
    }

    sealed class Shelf : ILoadGroups, ILoadedGroup
    {
        public Dictionary<string, object> Assets { get; } = [];

        public bool IsDone => true;

        public bool Add(string groupName, string assetBundleName, string assetName, Type assetType) => true;

        public ILoadedGroup LoadGroupAsync(string groupName) => this;

        public bool RemoveGroup(string groupName) => true;

        /// <summary>
        /// A missing name and an asset of another type both give null.
        /// </summary>
        public T? GetAsset<T>(string assetBundleName, string assetName) where T : class =>
            Assets.GetValueOrDefault(assetName) as T;

        public void Dispose() { }
    }
}
