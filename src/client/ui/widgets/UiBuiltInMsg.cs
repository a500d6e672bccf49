/*
 * Numbers the built-in texts explicitly, so adding or reordering members leaves the numbers of the
 * others unchanged.
 */
namespace Tessary.Constants.Game;

/// <summary>Texts that exist before any download.</summary>
public enum UiBuiltInMsg
{
    MSG_BUILTIN_CMN_10000003 = 10000003,
    MSG_BUILTIN_ERROR_001 = 20000000,
    MSG_BUILTIN_ERROR_002 = 20000001,
    MSG_BUILTIN_ERROR_003 = 20000002,
    MSG_BUILTIN_ERROR_004 = 20000003,
    MSG_BUILTIN_ERROR_005 = 20000004,
}
