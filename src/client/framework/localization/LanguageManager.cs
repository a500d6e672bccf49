using Tessary.Resources;

namespace Ovrane.Localization;

/// <summary>
/// Knows the languages and loads templates whose art differs between them. A template that the current language's
/// archive lacks comes from the default language's.
/// </summary>
public class LanguageManager : Component
{
    const string CurrentGroup = "lang";
    const string LanguageAssetBundleName = "lang_{0}";

    /// <summary>C stands for the current language, D for the default one.</summary>
    enum Phase
    {
        EntryC,
        LoadingC,
        EntryD,
        LoadingD,
    }

    record struct Entry(Phase Phase, string AssetName, Action<SceneObject?> Callback);

    readonly List<Entry> entries = [];
    ILoadGroups loadGroups;
    ILoadedGroup? operation;
    string archive = "";
    static LanguageManager? instance;

    Phase curPhase;

    /// <exception cref="InvalidOperationException">Before the start-up and after the tear-down.</exception>
    public static LanguageManager Instance =>
        instance != null ? instance : throw new InvalidOperationException("There is no language manager.");

    /// <summary>False without a manager, too.</summary>
    public static bool IsEnglish => instance != null && instance.CurrentLang == Language.en;

    public Language DefaultLang { get; set; } = Language.ja;

    /// <summary>A change counts for templates and texts asked for after it.</summary>
    public Language CurrentLang { get; set; } = Language.ja;

    public Language[] SupportedLanguages { get; private set; } = [];

    /// <param name="application">Holds the manager for the whole run.</param>
    public static LanguageManager CreateInstance(SceneObject application, ILoadGroups loadGroups)
    {
        if (instance == null) instance = application.GetOrAdd<LanguageManager>();
        instance.loadGroups = loadGroups;
        return instance;
    }

    public static void Destroy()
    {
        Destroy(instance);
        instance = null;
    }

    public void Setup(Language defaultLang, Language currentLang, Language[] supportedLanguages)
    {
        DefaultLang = defaultLang;
        CurrentLang = currentLang;
        SupportedLanguages = supportedLanguages;
    }

    public void ChangeCurrent(Language currentLang) => CurrentLang = currentLang;

    public string GetDefaultBundleName() => BundleName(DefaultLang);

    public string GetCurrentBundleName() => BundleName(CurrentLang);

    /// <summary>The archives of all languages that aren't in use; null when there are none.</summary>
    public string[]? GetExcludeLanguageNames()
    {
        var names = new List<string>();
        foreach (var language in Enum.GetValues<Language>())
            if (language != DefaultLang && language != CurrentLang) names.Add(BundleName(language));
        return names.Count > 0 ? names.ToArray() : null;
    }

    /// <summary>Calls back once, in a later frame; with null when the template is missing.</summary>
    public void LoadTemplate(string assetName, Action<SceneObject?> callback)
        => entries.Add(new Entry(Phase.EntryC, assetName, callback));

    public bool IsLoadComplete() => operation == null || operation.IsDone;

    protected override void OnLateUpdate()
    {
        if (entries.Count == 0) return;
        if (curPhase is Phase.EntryC or Phase.EntryD) Request();
        else if (IsLoadComplete()) Deliver();
    }

    /// <summary>Loads everything that waits for the archive of this phase, as one group.</summary>
    void Request()
    {
        archive = curPhase == Phase.EntryC ? GetCurrentBundleName() : GetDefaultBundleName();
        var isAny = false;
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (entry.Phase != curPhase) continue;
            loadGroups.Add(CurrentGroup, archive, entry.AssetName, typeof(SceneObject));
            entries[i] = entry with { Phase = curPhase + 1 };
            isAny = true;
        }
        if (isAny)
        {
            operation = loadGroups.LoadGroupAsync(CurrentGroup);
            curPhase++;
        }
        else
        {
            curPhase = Phase.EntryC;
        }
    }

    /// <summary>Hands out what was loaded, the latest request first; what is missing may get a second try.</summary>
    void Deliver()
    {
        var isLastTry = curPhase == Phase.LoadingD || archive == GetDefaultBundleName();
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            var entry = entries[i];
            if (entry.Phase != curPhase) continue;
            var template = operation?.GetAsset<SceneObject>(archive, entry.AssetName);
            if (template == null && !isLastTry)
            {
                entries[i] = entry with { Phase = Phase.EntryD };
                continue;
            }
            // Callbacks may ask for more.
            entries.RemoveAt(i);
            entry.Callback(template);
        }
        Unload();
        curPhase = isLastTry || entries.Count == 0 ? Phase.EntryC : Phase.EntryD;
    }

    void Unload()
    {
        loadGroups.RemoveGroup(CurrentGroup);
        operation?.Dispose();
        operation = null;
    }

    static string BundleName(Language language) => string.Format(LanguageAssetBundleName, language);
}

/// <summary>The names are part of archive names.</summary>
public enum Language
{
    ja = 1,
    en = 2,
    fr = 3,
    it = 4,

    /// <summary>German.</summary>
    ge = 5,

    /// <summary>Spanish.</summary>
    sp = 6,
}
