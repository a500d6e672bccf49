/*
 * Names the ids that CheckFunctionAchived casts to int and looks up in the function master, so
 * each number must stay equal to its row's id, whatever the order here.
 */
namespace Tessary.Constants.Game;

/// <summary>The features that open during the game, by their <see cref="Master.FunctionMst"/> id.</summary>
public enum FuncitonList
{
    FunctionArena = 1,
    FunctionDictProfile = 2,
    FunctionDictVoice = 3,
    FunctionVirtualpad = 4,
    FunctionEvent = 6,
    FunctionSoultank = 7,
    FunctionAbilityBoard = 8,
    FunctionAutoDrive = 9,
    FunctionEquip = 10,
    FunctionArkUpgrade = 11,
    FunctionUnitLimitbreak = 12,
    FunctionUnitAwaken = 13,
    FunctionSummon = 14,
    FunctionConquerQuest = 15,
    FunctionDeckExt1 = 1020,
    FunctionDeckExt2 = 1021,
    FunctionDeckExt3 = 1022,
    FunctionDeckExt4 = 1023,
}
