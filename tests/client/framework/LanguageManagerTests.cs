/*
 * Checks how LanguageManager loads templates by name from the current language and falls back to
 * the default one. Requests are collected into a group load, and their callbacks run in later
 * frames, so the tests ask first, step several frames and then compare the answers. A fake loader
 * stands in for the archives and notes the contents of each load. The manager is a shared
 * instance, so it is destroyed after each test.
 */
using Ovrane.Localization;
using Tessary.Resources;

namespace Vantrel.Tests.Framework;

public class LanguageManagerTests : GameTest
{
    /// <summary>Loads take one frame; the archives hold what the test puts in.</summary>
    sealed class Groups : ILoadGroups, ILoadedGroup
    {
        public readonly Dictionary<(string, string), SceneObject> Archived = [];
        public readonly List<string> Loads = [];
        readonly HashSet<(string, string)> listed = [];
        int startFrame;

        public bool Add(string groupName, string assetBundleName, string assetName, Type assetType)
            => listed.Add((assetBundleName, assetName));

        public ILoadedGroup LoadGroupAsync(string groupName)
        {
            // Noted at the start of the load, because RemoveGroup empties the list afterwards.
            Loads.Add(string.Join(' ', listed.Select(static asset => $"{asset.Item1}/{asset.Item2}")));
            startFrame = Time.Frame;
            // The same object serves as loader and as loaded group, so it can follow just one load
            // at a time.
            return this;
        }

        public bool RemoveGroup(string groupName)
        {
            listed.Clear();
            return true;
        }

        public bool IsDone => Time.Frame > startFrame;

        /// <summary>
        /// An asset must be both listed and archived. After RemoveGroup the answer is null, so
        /// assets have to be fetched before it.
        /// </summary>
        public T? GetAsset<T>(string assetBundleName, string assetName) where T : class
            => listed.Contains((assetBundleName, assetName))
                ? Archived.GetValueOrDefault((assetBundleName, assetName)) as T
                : null;

        public void Dispose()
        {
        }
    }

    readonly Groups groups = new();
    readonly LanguageManager manager;
    readonly List<string> answers = [];

    public LanguageManagerTests()
    {
        manager = LanguageManager.CreateInstance(new SceneObject("application"), groups);
        // Japanese is the default and English the current language; the default archive alone
        // holds a Badge.
        manager.Setup(Language.ja, Language.en, [Language.ja, Language.en]);
        foreach (var (archive, name) in new[] { ("lang_en", "Title"), ("lang_ja", "Title"), ("lang_ja", "Badge") })
            groups.Archived[(archive, name)] = new SceneObject($"{archive}/{name}", live: false);
    }

    public override void Dispose()
    {
        LanguageManager.Destroy();
        base.Dispose();
    }

    void Load(string name) => manager.LoadTemplate(name, template => answers.Add(template?.Name ?? "none"));

    [Fact]
    public void WhatALanguageLacksComesFromTheDefaultOne()
    {
        Load("Title");
        Load("Badge");
        Load("Nothing");
        Step(6);
        // The answers need not come in the order of the requests: in the second load, the missing
        // one is answered before Badge.
        Assert.Equal(["lang_en/Title", "none", "lang_ja/Badge"], answers);
        Assert.Equal(["lang_en/Title lang_en/Badge lang_en/Nothing", "lang_ja/Badge lang_ja/Nothing"], groups.Loads);
    }

    [Fact]
    public void ACallbackMayAskForMore()
    {
        manager.LoadTemplate("Title", template =>
        {
            answers.Add(template!.Name);
            Load("Badge");
        });
        // This frame starts the load of Title in English, before the language changes.
        Step();
        // A running load keeps its language.
        manager.ChangeCurrent(Language.ja);
        Step(6);
        Assert.Equal(["lang_en/Title", "lang_ja/Badge"], answers);
    }

    [Fact]
    public void UnusedLanguagesAreLeftOut()
    {
        Assert.Equal(["lang_fr", "lang_it", "lang_ge", "lang_sp"], manager.GetExcludeLanguageNames()!);
        Assert.Equal("lang_en", manager.GetCurrentBundleName());
    }
}
