namespace Tessary.Battle.Data;

/// <summary>What a bullet does at one level of its skill.</summary>
public sealed class BulletLvMst
{
    public struct ProcessInfo
    {
        public int ProcessID;
        /// <summary>In 1/10000.</summary>
        public int Probability;
        public int[] Parameters;
        /// <summary>Left to the reader, who keeps the record here.</summary>
        public ProcessMst? ProcessMst;

        public void InitParam(int num) => Parameters = new int[num];
    }

    public int Lv;
    public BulletMst Bullet;
    public bool Guard;
    public int SuperArmor;
    public int CastSuperArmor;
    public int Time;
    public int VitDamage;
    public int Ether;
    public int HitStop;
    public VibrationMst? Vibration;
    public List<ProcessInfo> ProcessInfos;
}
