/*
 * Times one step of the party's skill timelines, then one step of many circling bullets, both in
 * the same sparring battle, and gives the bytes allocated beside each time. The two parts share
 * the battle and the one BulletManager, so the timelines are stopped and the bullets cleared
 * before the second part starts. Run is an iterator: the work goes on as the caller asks for the
 * next result, and the rig is disposed when the enumeration ends.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;

namespace Vantrel.Bench;

public static class TimelineBenchmark
{
    const int Ren = 101001, Hina = 102001, Gou = 103001, Mio = 104001;
    const int NumRuns = 20, NumBullets = 200;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        var battle = Battles.Spar(rig, [new(Ren), new(Hina), new(Gou), new(Mio)], 1, 2, 3, 4, 5);
        var party = battle.PlayerParty.UnitList;
        var foes = battle.EnemyParty.UnitList;
        var bullets = BulletManager.Instance;

        // The party's own skills, each begun anew when it is over, with all the motions, bullets and effects they
        // start.
        var skills = party.SelectMany(unit => unit.Status.SkillList.Select(skill => (
            Param: new TimelineProcessor.SetupParam
            {
                owner = unit, target = foes[0], skillId = skill.SkillID, skillLv = 1,
            },
            Clips: AssetManager.Instance.GetSkillTimeline(skill.SkillID, true)!.GetChildById((int)TimeLineId.Main)!)))
                .ToArray();
        var runs = Enumerable.Range(0, NumRuns).Select(_ => new TimelineProcessor(battle.TimelineHost)).ToArray();
        var (seconds, bytes) = Battles.Measure(
            () =>
            {
                // Run i keeps to skill i modulo the number of skills: with 12 skills, run 13 plays
                // skill 1 again.
                for (var i = 0; i < runs.Length; i++)
                    if (runs[i].UpdateMe())
                        runs[i].Setup(skills[i % skills.Length].Param, skills[i % skills.Length].Clips, 0, null);
            },
            between: () =>
            {
                bullets.Stop();
                battle.LogMng.Clear();
                // The skills go on hitting, so everybody is healed to keep the owners and the
                // target in the fight.
                foreach (var unit in battle.AllUnits) unit.Status.AddHp(short.MaxValue);
                rig.Step();
            });
        yield return ("timeline-step", seconds * 1e6, "µs");
        yield return ("timeline-step-allocated", bytes, "bytes");

        // They circle above everybody's head, so that each is tested against all opponents in every step.
        foreach (var run in runs) run.Stop(true);
        bullets.Stop();
        var circling = new TLBulletClip
        {
            bflg = TLBulletClip.BFlag.hasCollision,
            len = int.MaxValue,
            actionType = BulletActionType.Rotation,
            muzzle = new() { type = (int)BulletMuzzle.TargetTop, ofs = new Vector3(0, 2, 0) },
            speed = TLFloatCurveHelper.CreateFromValue(0, 2),
        };
        circling.Initialize();
        for (var i = 0; i < NumBullets; i++)
        {
            // Halving i lets even numbers reach all of the party: 0, 2, 4, 6 give 0, 1, 2, 3 of
            // four, where i itself would give 0 and 2 alone.
            var (owner, target) = i % 2 == 0 ? (party[i / 2 % party.Count], foes[0]) : (foes[i % foes.Count], party[0]);
            bullets.PlayBulletEvent(circling, owner,
                new() { subUnit = owner, target = target, skillMst = owner.Status.NormalAttack!.Mst, skillLv = 1 });
        }
        (seconds, bytes) = Battles.Measure(bullets.UpdateMe);
        // Fewer bullets would make the step look cheaper than it is, so such a measurement is
        // thrown away before it is yielded.
        if (bullets.GetCount(out _) != NumBullets) throw new InvalidOperationException("Bullets have ended.");
        yield return ("bullets-step", seconds * 1e6, "µs");
        yield return ("bullets-step-allocated", bytes, "bytes");
    }
}
