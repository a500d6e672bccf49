using Ovrane.Timeline;

namespace Tessary.Battle.Unit;

/// <summary>How far a unit has come in a curve of numbers.</summary>
public struct FloatCurveEvaluator
{
    public TLFloatCurve? Curve;
    public int MaxFrame;
    public int CurFrame;
    public float LastValue;
    public bool Enabled;
    /// <summary>The timeline that started it.</summary>
    public int guid;

    public void Setup(TLFloatCurve? curve, int maxFrame, int guid)
    {
        Curve = curve;
        this.guid = guid;
        if (curve is null) return;
        Enabled = true;
        MaxFrame = maxFrame;
        CurFrame = 0;
    }

    /// <returns>The curve has run out.</returns>
    public bool AddFrame()
    {
        Enabled = CurFrame++ <= MaxFrame;
        return !Enabled;
    }
}

/// <summary>How far a unit has come in a curve of sizes or colours.</summary>
public struct VectorCurveEvaluator
{
    public TLVectorCurve? Curve;
    public int MaxFrame;
    public int CurFrame;
    public Vector3 LastValue;
    public bool Enabled;
    /// <summary>The timeline that started it.</summary>
    public int guid;

    public void Setup(TLVectorCurve? curve, int maxFrame, int guid)
    {
        Curve = curve;
        this.guid = guid;
        if (curve is null) return;
        Enabled = true;
        MaxFrame = maxFrame;
        CurFrame = 0;
    }

    /// <returns>The curve has run out.</returns>
    public bool AddFrame()
    {
        Enabled = CurFrame++ <= MaxFrame;
        return !Enabled;
    }
}

/// <summary>How far a unit has come on a way that a timeline moves it.</summary>
public struct MoveCurve
{
    public TLVectorCurve? Curve;
    public int MaxFrame;
    public int CurFrame;
    public Vector3 LastOfs;
    public bool Enabled;
    public bool NoChangeDir;
    public bool LookAtTargFinally;

    public void Start(int skipFrame)
    {
        Enabled = true;
        CurFrame = skipFrame;
        LastOfs = Vector3.Zero;
    }

    /// <returns>The curve has run out.</returns>
    public bool AddFrame()
    {
        Enabled = CurFrame++ <= MaxFrame;
        return !Enabled;
    }
}
