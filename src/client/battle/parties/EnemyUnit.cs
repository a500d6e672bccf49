namespace Tessary.Battle.Unit;

public enum EnemyType
{
    Normal = 1,
    Boss = 2,
}

/// <summary>A monster.</summary>
public sealed class EnemyUnit : BattleUnit
{
    EnemyType enemyType;

    /// <summary>Which death effect takes it.</summary>
    public int diePattern { get; set; } = 1;

    public bool IsHiddenHpValue { get; private set; }

    /// <param name="rate">How far back it wants the camera, in percent; 0 for as usual.</param>
    public void SetEnemyParam(EnemyType type, int rate, bool isHiddenHpValue)
    {
        enemyType = type;
        IsHiddenHpValue = isHiddenHpValue;
        CameraZoomRate = rate != 0 ? rate : BattleCameraManager.BaseCameraRate;
    }

    public EnemyType GetEnemyType() => enemyType;

    public override bool IsBoss() => enemyType == EnemyType.Boss;

    protected override Death CreateDeath() => new MonsterDeath(this);
}
