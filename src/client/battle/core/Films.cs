using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.BattleManager;

namespace Tessary.Battle;

/// <summary>Summons and other skills that begin with a film have the battle for themselves.</summary>
public sealed class Films(BattleManager battle)
{
    SkillFilm? film;

    public bool IsWaiting => film is not null;

    /// <summary>One sees nothing of the battle.</summary>
    public bool IsCovering => film is { IsCovering: true };

    public void Order(BattleUnit unit, BattleUnit? target, in ActiveSkill skill)
    {
        if (battle.IsBattleJudged() || !battle.waveStarted) return;
        film = new(battle, skill, unit, target);
        battle.ReserveNextState(StateType.Summon);
    }

    public void Forget() => film = null;

    /// <summary>From the order of a skill's film until that is over; then the skill's timeline begins.</summary>
    public void Summon(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                film!.Begin();
                break;
            case Signal.Execute when !battle.ReplayControls.IsPaused:
                if (film is { IsRunning: true } shown && shown.Step())
                {
                    End(shown);
                    battle.ResetFlg(StateFlg.Paused);
                    battle.ReserveNextState(StateType.Main, forceChange: true);
                    shown.StartSkill();
                }
                if (film is not { IsRunning: true }) battle.Fight();
                else
                {
                    battle.Hud.UpdateMe();
                    Effect.EffectManager.Instance.UpdateMe();
                }
                break;
            case Signal.Exit when film is { IsRunning: true } cutShort:
                End(cutShort);
                battle.SkillTurns.EnableAllAction();
                break;
        }
    }

    void End(SkillFilm shown)
    {
        film = null;
        shown.End();
    }
}
