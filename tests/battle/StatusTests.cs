namespace Vantrel.Tests;

public sealed class StatusTests : BattleTest
{
    const int Entrance = 180;

    [Fact]
    public void AMonsterThatIsHitInItsEntranceStaysHurt()
    {
        Spar([new(Ren)], Scarecrow);
        Rig.Step(Entrance);
        var (monster, full) = (Enemies[0], Enemies[0].Status.GetHp());
        monster.Appear(AppearType.Enemy, 0);
        Rig.Step(10);
        ProcessUtils.DoSimpleDamage(Battle, monster, 10, false, null);
        Rig.Step(Entrance);
        Assert.Equal((BattleUnit.UnitState.Idle, full - 10), (monster.nowState, monster.Status.GetHp()));
    }

    [Theory]
    [InlineData(BadStatusType.Silence, false, true)]
    [InlineData(BadStatusType.Curse, true, false)]
    [InlineData(BadStatusType.Seal, true, true)]
    public void ABadStatusDisablesForItsTime(BadStatusType type, bool skills, bool magic)
    {
        Spar([new(Ren)], Scarecrow);
        var status = Allies[0].Status;
        status.SetBadStatus(type, 60);
        Rig.Step(50);
        Assert.Equal((skills, magic), (status.IsDisabledSkill(), status.IsDisabledMagic()));
        Rig.Step(20);
        Assert.False(status.IsBadStatus(type) || status.IsDisabledSkill() || status.IsDisabledMagic());
    }

    [Fact]
    public void PoisonHurtsUntilItIsCured()
    {
        Spar([new(Ren)], Scarecrow);
        var (status, full) = (Allies[0].Status, Allies[0].Status.GetHp());
        status.SetBadStatus(BadStatusType.Poison, 6000);
        Rig.Until(() => status.GetHp() < full);
        status.RecoveryBadStatus(BadStatusType.Poison);
        var left = status.GetHp();
        Rig.Step(600);
        Assert.Equal(left, status.GetHp());
    }

    [Fact]
    public void ACloneIsAsStrongAsItsOriginal()
    {
        Spar([new(Ren)], Scarecrow);
        Rig.Step(Entrance);
        var (original, clone) = (Enemies[0], Battle.EnemyParty.CloneUnit(Enemies[0]));
        Rig.Step(Entrance);
        Assert.NotEqual(original.GetUniqueID(), clone.GetUniqueID());
        Assert.Equal(original.Status.GetHp(), clone.Status.GetHp());
        Assert.Equal(original.GetMaxStatus(StatusType.Atk, true), clone.GetMaxStatus(StatusType.Atk, true));
    }
}
