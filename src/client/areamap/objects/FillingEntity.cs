using Vantrel.Effects;

namespace Tessary.AreaMap;

/// <summary>A soul spot or a gold mine: once it is the player's, it fills by the server's clock.</summary>
public abstract class FillingEntity : TextureMesh
{
    public enum State { Closed = 0, Empty = 1, Charging = 2, Full = 3 }

    /// <summary>An amount each period of some seconds, from the last harvest on.</summary>
    public readonly record struct Filling(DateTime Since, int Amount, int Period, int Capacity)
    {
        public State StateAt(DateTime now)
        {
            var periods = Period > 0 ? (long)(now - Since).TotalSeconds / Period : 0;
            var held = Math.Min(periods * Amount, Capacity);
            return held < 1 ? State.Empty : held == Capacity ? State.Full : State.Charging;
        }
    }

    /// <summary>Tells the state by its triggers.</summary>
    protected EffectInstance? spot;

    Filling? filling;

    public State state { get; private set; }

    /// <summary>Back in view, its effect begins anew.</summary>
    public void Play() => ApplyShape();

    /// <param name="level">0 while it is closed.</param>
    protected void SetInfo(int level, Filling from)
    {
        filling = level > 0 ? from : null;
        ApplyState(forced: true);
    }

    protected void Kick(int trigger) => spot.IfExists?.KickTrigger(trigger);

    protected override void OnUpdate() => ApplyState(forced: false);

    void ApplyState(bool forced)
    {
        var now = filling?.StateAt(AppManager.Instance.TimeManager.GetNowDateTime().ToUniversalTime()) ?? State.Closed;
        if (now == state && !forced) return;
        state = now;
        ApplyShape();
    }
}
