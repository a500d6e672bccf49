namespace Tessary.Battle.Unit;

// HP, MP and ether. MP and ether count in thousandths of a shown point.
public abstract partial class BattleUnit
{
    const int Point = 1000;

    /// <summary>100 % in the battle's ratios.</summary>
    const float Whole = 10000f;

    public virtual void AddHp(int val) => Status.AddHp(val);
    public virtual void DecHp(int val, bool saveLife) => Status.DecHp(val, saveLife);
    public virtual void AddMp(int val) => Status.AddMp(val);
    public virtual void DecMp(int val) => Status.DecMp(val);
    public virtual void DecEther(int val) => Status.DecEther(val);
    public virtual void OnUpdateMp() { }
    public virtual void OnCalculatedStatus() { }

    public virtual void AddEther(int val, int actionID)
    {
        ProcessWork.CheckEtherPower(this, out var add, out var mul, actionID);
        Status.AddEther((int)MathF.Round((1 + mul / Whole) * (val + add)));
    }

    public virtual void EditEther(int add, float mul, int actionID)
    {
        ProcessWork.CheckEtherPower(this, out var buffAdd, out var buffMul, actionID);
        Status.EditEther(add, mul, buffAdd, buffMul);
    }

    public bool IsEtherMax() => Status.IsMax(StatusType.Ether);
}
