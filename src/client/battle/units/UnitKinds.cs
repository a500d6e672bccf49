namespace Tessary.Battle.Constants;

public enum PartyType { Player = 1, Enemy = 2, Other = 3, Ally = 4 }

public enum DirectionType { Left, Right, Front, Back }

/// <summary>How a unit gets to where its skill reaches the target.</summary>
public enum AccessType { Alignment = 1, Move = 2, Move2 = 3, LineMatch = 4, Stay = 5, Warp = 6 }

/// <summary>Where a move leads: to a target, by an offset, to a place, or through several.</summary>
public enum MoveType { Type = 1, Free = 2, Script = 3, Path = 4 }

public enum AppearType { None = -1, Quick = 0, Fade = 1, Run = 2, Jump = 3, Enemy = 9, Summon = 10 }

/// <summary>Whether blows move a unit.</summary>
public enum ForcedMoveType
{
    FullSuperArmor,
    Normal,

    /// <summary>Only while it is broken.</summary>
    HalfSuperArmor,

    /// <summary>Only while it is broken, and it falls faster.</summary>
    RestrictedSuperArmor,
}
