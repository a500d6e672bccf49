namespace Tessary.Data;

public struct UnitParameter
{
    public int Hp;
    public int Mp;
    public int Atk;
    public int Def;
    public int Matk;
    public int Mdef;
    public int Vit;

    public bool initialized { get; private set; }

    public void InitEmpty() => this = new() { initialized = true };
}
