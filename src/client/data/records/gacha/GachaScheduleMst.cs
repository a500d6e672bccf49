/*
 * Puts a gacha on offer between two dates, with its message and page addresses; GachaId links it
 * to GachaMst.
 */
namespace Tessary.Connect;

public struct GachaScheduleMst
{
    public int GachaScheduleId;
    public string Name;
    public int GachaId;
    public int Disporder;
    public string Url;
    public string UrlRate;
    public string Message;
    public bool DispInDate;
    public bool PathFull;
    public long Startdate;
    public long Enddate;
}
