namespace Tessary.UI.Data;

/// <summary>Whether a mission's condition is met; both counts are 0 for one that isn't counted.</summary>
public delegate bool MissionCheck(int missionType, string param, ref int progressCount, ref int maxProgressCount);
