namespace Tessary.Battle.Common;

/// <summary>Where an operation reads or writes: on a copy inside the process (a work), or on the unit itself.</summary>
public enum ProcTargStat
{
    Invalid = 0,
    SubjWork = 1,
    TargWork = 2,
    BulletWork = 3,
    BuffSubjWork = 4,
    BuffTargWork = 5,
    SubjStat = 9,
    TargStat = 10,
    BulletSample = 11,
    BuffSample = 12,
    BuffTargSample = 13,
    Mask = 15,
    /// <summary>Added to a work: a copy of it, whose changes go nowhere.</summary>
    Local = 16,
}

/// <summary>How long what a process does lasts.</summary>
public enum ProcMethod
{
    Ever = 0,
    /// <summary>The process gives a buff; its operation is the buff's id.</summary>
    Buff = 1,
    /// <summary>Until the running process ends.</summary>
    Process = 2,
    /// <summary>Until its trigger fires again.</summary>
    Continuous = 3,
}

/// <summary>In the course of what a passive is asked.</summary>
public enum ProcPassiveSituation { Bullet = 0, CreateBullet = 1, Process = 2, Passive = 3, Etc = 4 }

/// <summary>The ways in which a script starts an operation.</summary>
public enum ProcControls { ProcControl = 0, BuffControl = 1, BulletControl = 2, ProcControlC = 3, Buff2Bullet = 4 }
