/*
 * Names four exclusive stages of loading, with failure apart from success.
 */
namespace Ovrane.Localization;

public enum LangLoadState
{
    Idle = 0,
    Loading = 1,
    Loaded = 2,
    Error = 3,
}
