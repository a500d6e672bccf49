using Vantrel.Assets;
using Vantrel.Platform;

namespace Ovrane.Pelam;

public enum AdvStatus { None, Loading, Ready, Execute, Finish }

/// <summary>
/// What the story engine is to play, and what a row of stories has brought. It lasts for the whole run.
/// </summary>
public sealed class PelamParameter
{
    public AdvStatus Status { get; private set; }

    /// <summary>0 for none.</summary>
    public int QuestId { get; set; }
    public QuestCategory QuestCategory { get; set; } = QuestCategory.QuestCategoryStory;

    /// <summary>Of the stories that were seen; the server gets them after the last one.</summary>
    public List<string> CompSwitchs { get; } = [];

    public string AdvScenarioName { get; private set; } = "";
    public string AdvAssetBundleName { get; private set; } = "";

    /// <summary>The item that the story may show.</summary>
    public string AdvItemInfo { get; private set; } = "";

    public void ParamReset()
    {
        QuestId = 0;
        QuestCategory = QuestCategory.QuestCategoryStory;
        CompSwitchs.Clear();
    }

    public void Setup(string scenarioName, string abName, string itemInfo)
    {
        AdvScenarioName = scenarioName;
        AdvAssetBundleName = abName;
        AdvItemInfo = itemInfo;
        Status = AdvStatus.Loading;
    }

    public void SetReady() => Status = AdvStatus.Ready;
    public void SetExec() => Status = AdvStatus.Execute;
    public void Finish() => Status = AdvStatus.Finish;
    public void Reset() => Status = AdvStatus.None;
}

/// <summary>Holds the settings and the story that is read with their help.</summary>
public sealed class PelamDataAdministrator
{
    public PelamScenarioSettingController ScenarioSettingController { get; private set; }
    public PelamScenario Scenario { get; private set; }

    /// <returns>Both files are there and can be read.</returns>
    public bool Init(PelamHeadquarters headquarters)
    {
        // Commands look their numbers up as they are read.
        if (InitSetting(headquarters.ResourceManager) && InitScenario(headquarters)) return true;
        Log.Warn($"The story {headquarters.AdvParameter.AdvScenarioName} or its settings are missing.");
        return false;
    }

    public void Destroy() => Scenario?.ScenarioAccessor.Destroy();

    bool InitSetting(PelamResourceManager resources)
    {
        if (GetSettingFromJson(resources) is not { } setting) return false;
        ScenarioSettingController = new(setting);
        return true;
    }

    bool InitScenario(PelamHeadquarters headquarters)
    {
        var story = headquarters.AdvParameter;
        var file = headquarters.ResourceManager.GetResource<TextAsset>(story.AdvAssetBundleName, story.AdvScenarioName);
        if (file == null) return false;
        Scenario = new(new(headquarters, file.Bytes));
        return true;
    }

    static PelamMasterSetting? GetSettingFromJson(PelamResourceManager resources)
    {
        var file = resources.GetResource<TextAsset>(PelamConstants.Archive, PelamConstants.MasterFile);
        try
        {
            return file != null ? Json.Read<PelamMasterSetting>(file.Text) : null;
        }
        catch (System.Text.Json.JsonException fault)
        {
            Log.Warn($"{PelamConstants.MasterFile}: {fault.Message}");
            return null;
        }
    }
}

public sealed record PelamScenario(PelamScenarioAccessor ScenarioAccessor);
