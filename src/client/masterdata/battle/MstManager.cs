namespace Tessary.Battle.Data;

/// <summary>
/// The battle's master records by id. Each is decoded on its first request and then shared until the next
/// <see cref="Init"/>, so that nothing is parsed while bullets fly. For an id that the tables lack, the record says 0.
/// </summary>
public sealed partial class MstManager : Singleton<MstManager>
{
    /// <summary>A condition that always holds, whatever the tables say.</summary>
    const int BuiltInCondition = 100;

    Dictionary<int, SkillMst> skillMstList;
    Dictionary<int, BulletMst> bulletMstList;
    Dictionary<int, Dictionary<int, BulletLvMst>> bulletLvMstList;
    Dictionary<int, CollisionMst> collisionMstList;
    Dictionary<int, EffectMst> effectMstList;
    Dictionary<int, ProcessMst> processMstList;
    Dictionary<int, ProcessCondMst> processCondMstList;
    Dictionary<int, BuffMst> buffMstList;
    Dictionary<int, string> motionMstList;
    Dictionary<int, VibrationMst> vibrationMstList;

    static MstManager() => Master.MasterManager.Changed += static () => InstanceOrNull?.Init();

    public MstManager() => Init();

    /// <summary>Forgets all records: before each battle, and whenever the master load changes.</summary>
    public void Init()
    {
        skillMstList = [];
        bulletMstList = [];
        bulletLvMstList = [];
        collisionMstList = [];
        effectMstList = [];
        processMstList = [];
        processCondMstList = new()
        {
            [BuiltInCondition] = new() { CondId = BuiltInCondition, Trigger = (int)ProcTrigger.Status },
        };
        buffMstList = [];
        motionMstList = [];
        vibrationMstList = [];
    }

    public SkillMst GetSkillMst(int skillId) =>
        skillMstList.TryGetValue(skillId, out var skill) ? skill : skillMstList[skillId] = ParseSkillMst(skillId);

    /// <summary>Keeps a skill that was put together elsewhere, unless its id is known already.</summary>
    public void RegisterSkillMst(SkillMst skill) => skillMstList.TryAdd(skill.SkillId, skill);

    /// <param name="silently">The id may be unknown: the answer is not kept then.</param>
    public BulletMst GetBulletMst(int bulletId, bool silently = false) =>
        bulletMstList.TryGetValue(bulletId, out var bullet) ? bullet : ParseBulletMst(bulletId, silently);

    public BulletLvMst GetBulletLvMst(int bulletId, int lv)
    {
        if (!bulletLvMstList.TryGetValue(bulletId, out var levels)) bulletLvMstList[bulletId] = levels = [];
        return levels.TryGetValue(lv, out var level) ? level : levels[lv] = ParseBulletLvMst(bulletId, lv);
    }

    public CollisionMst GetCollisionMst(int id) =>
        collisionMstList.TryGetValue(id, out var collision) ? collision : collisionMstList[id] = ParseCollisionMst(id);

    public EffectMst GetEffectMst(int id) =>
        effectMstList.TryGetValue(id, out var effect) ? effect : effectMstList[id] = ParseEffectMst(id);

    public ProcessMst GetProcessMst(int id) =>
        processMstList.TryGetValue(id, out var process) ? process : processMstList[id] = ParseProcessMst(id);

    public ProcessCondMst GetProcessCondMst(int id) =>
        processCondMstList.TryGetValue(id, out var condition) ? condition
            : processCondMstList[id] = ParseProcessCondMst(id);

    public BuffMst GetBuffMst(int id) =>
        buffMstList.TryGetValue(id, out var buff) ? buff : buffMstList[id] = ParseBuffMst(id);

    /// <summary>Null below 1.</summary>
    public VibrationMst? GetVibrationMst(int vibrationId) =>
        vibrationMstList.TryGetValue(vibrationId, out var vibration) ? vibration : ParseVibrationMst(vibrationId);

    /// <summary>A motion's name; empty for an unknown id.</summary>
    public string GetMotionMst(int motionId) =>
        motionMstList.TryGetValue(motionId, out var name) ? name : ParseMotionMst(motionId);
}
