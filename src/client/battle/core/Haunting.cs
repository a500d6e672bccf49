namespace Tessary.Battle;

/// <summary>A spirit may haunt a phase. It comes out some time into the fight, and a touch catches it.</summary>
sealed class Haunting
{
    /// <summary>It comes out between so many steps into its wave.</summary>
    const int Earliest = 300, Latest = 600;

    /// <summary>It keeps to this share of the stage's width, so far to the back.</summary>
    const float Width = 0.4f, Depth = 0.95f;

    /// <summary>0 for none.</summary>
    readonly SpiritType type;

    readonly BtlSpirit? spirit;
    int left = BattleRandom.Looks.Range(Earliest, Latest);

    public Haunting(QuestPhaseInfo phase, BtlSpirit? spirit)
    {
        this.spirit = spirit;
        var met = phase.Wave?.Find(static entry => entry.EncountSpilitType != 0).EncountSpilitType ?? 0;
        type = Progress.TotalBattleInfo.IsCapturedSpirit((SpiritType)met) ? 0 : (SpiritType)met;
    }

    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    public void Step(bool isDecided)
    {
        if (type == 0 || spirit == null) return;
        if (left > 0 && !isDecided && --left == 0)
        {
            const float Side = Width * IntVector.Int2Float;
            var depth = float.Lerp(BattleConstants.LimitMinZ, BattleConstants.LimitMaxZ, Depth) * IntVector.Int2Float;
            spirit.Setup(type, BattleConstants.LimitMinX * Side, BattleConstants.LimitMaxX * Side, depth);
        }
        if (spirit.Owner.Active) spirit.UpdateMe();
    }

    /// <summary>One that hasn't come out yet still may, after a continue.</summary>
    public void Disappear()
    {
        if (spirit != null && spirit.Owner.Active) spirit.Disappear();
    }

    public void Hide() => spirit.IfExists?.Owner.Active = false;

    public void Catch() => Progress.WaveBattleInfo.AddCapturedSpirit(type);
}
