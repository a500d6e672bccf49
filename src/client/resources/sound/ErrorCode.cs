namespace Ovrane.Sound;

/// <summary>Why a sound was refused at once.</summary>
public enum ErrorCode
{
    Success,
    NoRequestID,
    NoVacancy,
    /// <summary>It loops, and the caller didn't allow that.</summary>
    LoopSound,
}
