using Tessary.Constants.Game;
using Vantrel;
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
        (QuestId, QuestCategory) = (0, QuestCategory.QuestCategoryStory);
        CompSwitchs.Clear();
    }

    public void Setup(string scenarioName, string abName, string itemInfo) =>
        (AdvScenarioName, AdvAssetBundleName, AdvItemInfo, Status) =
            (scenarioName, abName, itemInfo, AdvStatus.Loading);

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
        var (resources, story) = (headquarters.ResourceManager, headquarters.AdvParameter);
        var setting = GetSettingFromJson(resources);
        var scenario = resources.GetResource<TextAsset>(story.AdvAssetBundleName, story.AdvScenarioName);
        if (setting is null || scenario == null)
        {
            Log.Warn($"The story {story.AdvScenarioName} can't be told: it or its settings are missing.");
            return false;
        }
        ScenarioSettingController = new(setting);
        Scenario = new(new(headquarters, scenario.Bytes));
        return true;
    }

    public void Destroy() => Scenario?.ScenarioAccessor.Destroy();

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
