namespace Tessary.Sound;

/// <summary>Occasions for which a unit has several lines, of which one is drawn.</summary>
public enum VoiceGroupTag
{
    atk, damage_s, damage_l, magic_e, magic_p, magic_c_middle, magic_c_large, battle_start, battle_win, dead,
    skill1, skill2, skill3, sp_skill_start, sp_skill_launch, lose, deckedit, gacha, ability_enhance, dict,
    limitbreak1, limitbreak2, awake, lvup, dict_secret1, dict_secret2, dict_secret3, home, title,
}
