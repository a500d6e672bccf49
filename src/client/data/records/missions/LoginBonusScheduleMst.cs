/*
 * Offers a login bonus between two numeric dates, linked by LoginBonusId.
 */
namespace Tessary.Connect;

public struct LoginBonusScheduleMst
{
    public int LoginBonusScheduleId;
    public string Name;
    public int LoginBonusId;
    public string IconPath;
    public int Disporder;
    public long Startdate;
    public long Enddate;
}
