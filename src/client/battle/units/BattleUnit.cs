using Ovrane.Timeline;
using Tessary.Common.Rindle;

namespace Tessary.Battle.Unit;

/// <summary>
/// One fighter on the field, or an extra body that a fighter carries (a sub-unit, which shares its status). It lives
/// on the scene object of its figure and belongs to one party. Places are in thousandths of a scene unit, times in
/// battle steps.
/// </summary>
public abstract partial class BattleUnit : Component, ITLUnit, ILuaUnit, ICameraUnit
{
    public const float Fps = 1f / 60;
    const int FirstUnitLayer = 13;
    const float Percent = 100f;

    /// <summary>Among the buttons of its skills.</summary>
    public const int SpecialButton = 3;

    public BattleManager manager;
    public IUnitHud Hud = QuietUnitHud.Instance;

    public bool IsNpc;
    public bool IsSupport;
    public bool IsFriend;

    /// <summary>The player may take control of it.</summary>
    public bool Operatable;

    /// <summary>It counts when its party asks whether all are dead.</summary>
    public bool IsMember;

    /// <summary>Its statuses are yet to settle.</summary>
    public bool Initializing;

    /// <summary>A guest who is new is there, whatever a save says.</summary>
    public bool NpcAdded;

    /// <summary>Its figure is there, and its script runs.</summary>
    public bool IsAwake;

    public int killCount;

    public BaseBattleParty Party { get; set; }
    public PartyType PartyType { get; set; }

    /// <summary>Its place in the formation.</summary>
    public int DeckIndex { get; set; }

    public BattleUnitStatus Status { get; set; }
    public BattleUnitRindle Rindle { get; private set; }
    RindlePlayer IDyingUnit.Figure => Rindle.Rindle;
    public Transform Trans { get; private set; }

    /// <summary>The player steers it.</summary>
    public bool IsOperationUnit { get; set; }

    public bool IsPlayers => PartyType == PartyType.Player;
    public string UnitName => Status.UnitName;

    // What has a state and rules of its own is an object.

    // What it does.
    public Mind Mind { get; }
    public UnitCommands Commands { get; }
    public Aiming Aim { get; }
    public Intent Intent { get; }
    public ReservedMagic ReservedMagic { get; }
    public CounterBlow Counter { get; }
    public SkillCosts Costs { get; }
    public Performance Performance { get; }
    public Rest Rest { get; }
    public FiredBullets Bullets { get; }

    // Where it is.
    public Presence Presence { get; }
    public Entrance Entrance { get; }
    public Movement Movement { get; }
    public ReplayedWalk ReplayedWalk { get; }
    public Elbowroom Elbowroom { get; }

    // What is done to it.
    public Blows Blows { get; }
    public HitCounts HitCounts { get; } = new();
    public Recoil Recoil { get; }
    public UnitBreak Break { get; }
    public Holds Holds { get; }
    public Death Death { get; }
    public Revival Revival { get; }

    // What its buffs do.
    public BuffEffects BuffEffects { get; }
    public FiredPassives FiredPassives { get; }
    public BulletWorks BulletWorks { get; } = new();

    // What is seen of it.
    public Visibility Visibility { get; }
    public UnitSize Size { get; }
    public SkillTint SkillTint { get; } = new();
    public Aura Aura { get; }
    public UnitEffects Effects { get; }
    public EffectTimelines EffectTimelines { get; }
    public StatusMarks StatusMarks { get; }

    public bool IsExist => !Presence.IsAway;

    /// <summary>It lives and is on the field: it can lead, be aimed at and keep its side in the fight.</summary>
    public bool Stands => Status.IsAlive && Presence.IsOnField;

    /// <summary>It comes with its party into a wave, and dashes with it to the next.</summary>
    public bool RunsIn => Stands && !Holds.IsHidden;

    private protected static BattleDataInfo BattleData => DataManager.Instance.BattleDataInfo;
    private protected static BattleInfo Statistics => BattleData.WaveBattleInfo;

    /// <summary>Its objects are asked in every step: getters that made them would cost a tenth of the speed.</summary>
    protected BattleUnit()
    {
        Mind = new(this);
        Commands = new(this);
        Aim = new(this);
        Intent = new(this);
        ReservedMagic = new(this);
        Counter = new(this);
        Costs = new(this);
        Performance = new(this);
        Rest = new(this);
        Bullets = new(this);
        Presence = new(this);
        Entrance = new(this);
        Movement = new(this);
        ReplayedWalk = new(this);
        Elbowroom = new(this);
        Blows = new(this);
        Recoil = new(this);
        Break = new(this);
        Holds = new(this);
        Death = CreateDeath();
        Revival = new(this);
        BuffEffects = new(this);
        FiredPassives = new(this);
        Visibility = new(this);
        Size = new(this);
        Aura = new(this);
        Effects = new(this);
        EffectTimelines = new(this);
        StatusMarks = new(this);
    }

    public void Init(BattleManager manager, BaseBattleParty party)
    {
        this.manager = manager;
        Party = party;
        PartyType = party.PartyType;
        Trans = Transform;
        Hud = manager.Hud.CreateUnitHud(this);
        mover = new UnitMover(this);
        BindStates();
    }

    public void SetMstData(int scale, ForcedMoveType forcedMove, int scaleType)
    {
        ScaleType = scaleType;
        UnitScale = scale / Percent;
        Size.Apply();
        ForcedMove = forcedMove;
        if (forcedMove == ForcedMoveType.RestrictedSuperArmor) mover.gravity = BattleConstants.RestrictedForcedGravity;
    }

    public void SetMstDataForClone(BattleUnit source)
    {
        UnitScale = source.UnitScale;
        Size.Apply();
        ForcedMove = source.ForcedMove;
        mover.gravity = source.mover.gravity;
    }

    public void SetUp(BattleUnitStatus status, RindlePlayer player, int deck)
    {
        Status = status;
        DeckIndex = deck;
        player.OnCollisionUpdate = UpdateCollision;
        Rindle = new BattleUnitRindle(player);
        SkillTint.Clear();
        Size.DropCurve();
        showFirst = true;
        Trans.LocalScale = Vector3.Zero;
        Visibility.ShowFigure(true);
    }

    public void InitAsMainUnit() => FiredPassives.Init();

    /// <summary>Once its figure is loaded.</summary>
    public void SetReady()
    {
        SetLayer(FirstUnitLayer);
        Rindle.ResetColor();
        Rindle.ApplyColor();
        Performance.NumSkillUsed = 0;
        BuffEffects.Targetability = BuffEffects.NormalTargetability;
    }

    /// <summary>Forgets what belongs to the phase that ends.</summary>
    public void Clear()
    {
        EndHolds();
        Presence.OnEndPhase();
        Bullets.LetGo();
        ReservedMagic.Drop();
        Aim.Forget();
        Performance.Forget();
        Intent.Skill.Clear();
        showFirst = true;
        HitCounts.EndCombo();
        StatusMarks.Clear();
        EffectTimelines.Clear();
        Effects.Clear();
        Aura.Hide();
    }

    /// <summary>Its status stays readable: bullets and buffs that it left behind still ask who it was.</summary>
    public void Destroy()
    {
        Clear();
        Rindle.Clear();
        Hud.DisposePlate();
        Hud = QuietUnitHud.Instance;
        Destroy(Owner);
    }

    /// <summary>Neither a break nor another's skill holds it any more.</summary>
    internal void EndHolds()
    {
        Break.Exit();
        Holds.EndPull();
    }

    public void ResetForReplay()
    {
        EndHolds();
        Status.ResetForReplay();
        Death.Forget();
        Revival.Forget();
        Visibility.Show(true, forGood: true);
        StopStates();
    }

    protected virtual Death CreateDeath() => new(this);

    public virtual void OnResurrected() { }

    public abstract bool IsBoss();

    /// <summary>It is set up and not yet destroyed.</summary>
    public bool IsValid() => Rindle is { IsCleared: false };

    public bool IsAlive() => Status.IsAlive;

    /// <summary>Its dying is over.</summary>
    public bool IsDead => Death.IsOver;

    /// <summary>Alive, or about to be resurrected.</summary>
    /// <param name="currentOnly">False counts the damage of this step that still waits in the log.</param>
    public bool IsAliveEx(bool currentOnly) =>
        (currentOnly ? Status.IsAlive : damageContext.GetHp() > 0) || Revival.IsComing;
}
