/*
 * Measures two small, frequent steps of a fight: a Lua script's call into the engine, and the
 * processing of a bullet's hit. Both use one sparring battle, and Battles.Measure repeats a batch
 * of each, whose mean is then divided by the batch's size.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;

namespace Vantrel.Bench;

public static class ProcessBenchmark
{
    const int Ren = 101001, Scarecrow = 4;
    const int CallsEach = 10_000, HitsEach = 20;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        var battle = Battles.Spar(rig, [new(Ren)], Scarecrow);
        var ren = battle.PlayerParty.UnitList[0];
        var scarecrow = battle.EnemyParty.UnitList[0];

        // With the loop that makes the calls: a unit by its id, and a number of its status back.
        ren.Mind.CreateScript();
        // The loop runs inside Lua, so starting the function is spread over 10,000 calls and
        // hardly weighs on the result.
        ren.Mind.Script!.RunScript($"function ask() for i = 1, {CallsEach} do UnitGetHp(ownUnit) end end");
        var script = ren.Mind.Script.GetScript();
        var (seconds, bytes) = Battles.Measure(() =>
        {
            script.PushGlobalFunction("ask");
            // A script that fails or stops early would look fast, so anything but a finished run
            // throws.
            if (script.Execute() != LuaNative.LuaScript.LUASTATE.END) throw new(script.GetErrorMessage());
        });
        // A run of 2 milliseconds gives 200 ns a call.
        yield return ("lua-callback", seconds / CallsEach * 1e9, "ns/call");
        yield return ("lua-callback-allocated", bytes / CallsEach, "bytes/call");

        // From the bullet's touch to the record in the log, against a unit that may guard.
        var stroke = new BulletCreateParam { skillMst = ren.Status.NormalAttack!.Mst, skillLv = 1, target = scarecrow };
        var bullet = BulletManager.Instance.MakePreview(new TLBulletClip(), ren, stroke)!;
        (seconds, bytes) = Battles.Measure(
            () =>
            {
                for (var i = 0; i < HitsEach; i++) ProcessUtils.DoBulletProcess(battle, bullet, scarecrow, null);
            },
            between: () =>
            {
                // Runs before each batch, outside its time and bytes, so that the log doesn't grow
                // from batch to batch.
                battle.LogMng.Clear();
                // Full again for each batch: to use this up, 20 hits would have to take over 107
                // million each.
                scarecrow.damageContext = new DamageContext { currentHp = int.MaxValue };
            });
        yield return ("damage-process", seconds / HitsEach * 1e6, "µs/hit");
        yield return ("damage-process-allocated", bytes / HitsEach, "bytes/hit");
    }
}
