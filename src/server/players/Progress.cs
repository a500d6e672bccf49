using Tessary.Util;

namespace Vantrel.Server.Players;

/// <summary>A player's switches and team level. Lists hold switch ids, "12,40".</summary>
public sealed class Progress(Player player, MasterRules rules)
{
    /// <summary>Whether all switches of the list are on; those of an empty one are.</summary>
    public bool IsOn(string? switches)
    {
        foreach (var id in Numbers.List(switches, ','))
            if (id != 0 && !(rules.TryGet<SwitchMst>(id, out var rule) && IsOn(rule))) return false;
        return true;
    }

    /// <exception cref="Refusal">A switch is off.</exception>
    public void Need(string? switches)
    {
        if (!IsOn(switches)) throw Refusal.NotNow;
    }

    /// <summary>Turns switches on that are off. Some of them make the team more experienced.</summary>
    public void TurnOn(string? switches)
    {
        foreach (var id in Numbers.List(switches, ','))
        {
            if (!rules.TryGet<SwitchMst>(id, out var rule) || IsOn(rule)) continue;
            ref var flags = ref player.Switches[rule.SWITCH_TYPE].SwitchInfo;
            flags = CommonUtil.WriteDecrypter(flags, rule.SWITCH_INDEX);
            AddExperience(rule.TEAM_EXP);
        }
    }

    public void TurnOff(string? switches)
    {
        foreach (var id in Numbers.List(switches, ','))
        {
            if (!rules.TryGet<SwitchMst>(id, out var off)) continue;
            var others = rules.All<SwitchMst>()
                .Where(rule => rule.SWITCH_TYPE == off.SWITCH_TYPE && rule.SWITCH_INDEX != off.SWITCH_INDEX
                    && IsOn(rule));
            player.Switches[off.SWITCH_TYPE].SwitchInfo =
                others.Aggregate("", static (flags, rule) => CommonUtil.WriteDecrypter(flags, rule.SWITCH_INDEX));
        }
    }

    public void AddExperience(int experience)
    {
        player.Team.Value.Exp += experience;
        while (rules.TryGet<TeamLvMst>(player.Team.Value.Lv, out var level) && level.EXP > 0
            && player.Team.Value.Exp >= level.EXP
            && rules.TryGet<TeamLvMst>(level.LV + 1, out var next))
        {
            player.Team.Value.Exp -= level.EXP;
            player.Team.Value.Lv = next.LV;
            TurnOn($"{next.SWITCH_ID}");
        }
    }

    bool IsOn(in SwitchMst rule) =>
        player.Switches.Has(rule.SWITCH_TYPE)
            && CommonUtil.CheckDecryptor(player.Switches[rule.SWITCH_TYPE].SwitchInfo, rule.SWITCH_INDEX);
}
