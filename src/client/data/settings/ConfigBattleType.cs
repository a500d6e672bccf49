/*
 * Numbers the keys under which BattleSetting stores its values; they appear in its text, so
 * renumbering one would misread saved settings.
 */
namespace Tessary.Data;

public enum ConfigBattleType
{
    AutoNormalAttack = 2,
    UseSpecialByAI = 3,
    SelectMagicEnemyToAll = 8,
    SelectMagicEnemy = 9,
    SelectMagicPlayerToAll = 10,
    SelectMagicPlayer = 11,
    ShowCutIn = 16,
    ShowSummonMovie = 17,
    CameraVibration = 20,
    MoveControl = 21,
    AutoControl = 22,
}

/// <summary>
/// The numbers follow the order of the CameraVibration row's choices, whose place is what gets
/// stored.
/// </summary>
public enum CameraVibrationType { Strong = 0, Weak = 1, Off = 2 }
