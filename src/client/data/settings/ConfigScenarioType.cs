/*
 * Numbers the keys that ScenarioSetting stores and writes into its text.
 */
namespace Tessary.Data;

public enum ConfigScenarioType
{
    StorySkip = 0,
    StorySkipNotShow = 1,
}
