namespace Tessary.Connect;

public static class RequestJobs
{
    /// <summary>Registers the jobs that run beside the home screens; may be called again.</summary>
    public static void CreateInstances()
    {
        UnitDressChangeRequestJob.CreateInstance();
        UnitSkillEditRequestJob.CreateInstance();
        UnitEquipmentEditRequestJob.CreateInstance();
        UpdateSwitchInfoRequestJob.CreateInstance();
    }
}
