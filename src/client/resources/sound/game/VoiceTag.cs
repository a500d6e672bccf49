namespace Tessary.Sound;

/// <summary>When a unit speaks. The master tables hold the names.</summary>
public enum VoiceTag
{
    atk1, atk2, atk3, damage_s, damage_l, magic_e, magic_p, magic_c_middle, magic_c_large, battle_start, battle_win,
    dead, skill1, skill2, skill3, sp_skill_start, sp_skill_launch, lose, deckedit, gacha, ability_enhance, dict,
    limitbreak1, limitbreak2, awake, lvup, dict_secret1, dict_secret2, dict_secret3,
    home1, home2, home3, home4, home5, title,
}
