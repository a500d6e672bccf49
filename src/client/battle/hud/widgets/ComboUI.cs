/*
 * Shows two counters beside a word, both built on ComboNumber. ComboUI is redrawn with each new
 * count; its UpdateMe counts battle steps and stops it when no hit follows in time, while OnUpdate
 * moves the number by frame time for the slide and the shake. ChainUI has no step count: it stays
 * until its clip reports its end or Hide is called.
 */
namespace Tessary.Battle.UI;

/// <summary>Counts the hits on the operated unit's target while they keep coming.</summary>
public class ComboUI : CustomComponent
{
    const string TenCountAnimName = "combo_ten";
    const int TenCountLayer = 2, AlwaysTenCount = 100;
    const float SlideSeconds = 0.1f;

    static readonly Shake hitShake = new(0.15f, new Vector2(8, 32)), tenShake = new(0.2f, new Vector2(12, 48));

    [Authored("shown while it counts")] SceneObject root;
    [Authored("the word behind the number")] UIRect hits;
    [Authored] ComboNumber number;
    [Authored] CanvasGroup numberCanvasGroup;
    [Authored] ClipPlayer anim;
    [Authored("where the number would end without digits")] int numberOfsX = -88;
    [Authored("of a digit")] int numberWidth = 40;
    [Authored("where the word would stand without digits")] Vector2 hitsOfs = new(-84, 90);
    [Authored] float numberScale = 0.6f;

    public BattleUnit? TargetUnit;

    /// <summary>Steps since the last hit.</summary>
    int count;

    Vector2 numberPos;
    Shake shake;
    float slideLeft;

    public bool IsShown => root.Active;

    public void OnLoaded() => anim[TenCountAnimName].Layer = TenCountLayer;

    public void Draw(int num)
    {
        // Has to be read before the root is switched on, since it decides between the entrance and
        // the shake.
        var isNew = !root.Active;
        root.Active = true;
        number.Setup(num);
        var shift = number.numUsed * numberWidth;
        hits.SetX(hitsOfs.X + shift);
        // Keeps the number's right end at numberOfsX + shift however wide its digits are. With two
        // digits, shift is 80 and that end is at -8; a width of 80 at scale 0.6 then puts the
        // centre at -8 - 24 = -32.
        numberPos = new Vector2(numberOfsX + shift - numberScale * number.width / 2, 0);
        count = 0;
        slideLeft = 0;
        shake = default;
        if (isNew) anim.Replay();

        // 10, 20 and so on up to 90 play the clip of the tens, and from 100 on every count does.
        if (num >= AlwaysTenCount || num % 10 == 0) anim.Replay(TenCountAnimName);
        else
        {
            // Set outright, so that a plain count does not depend on the scale and alpha that were
            // there before.
            number.Transform.LocalScale = new Vector3(numberScale, numberScale, 1);
            numberCanvasGroup.Alpha = 1;
            if (isNew) slideLeft = SlideSeconds;
            else shake = hitShake;
        }
        // Places the number at once, as OnUpdate does nothing when neither a slide nor a shake
        // runs.
        PlaceNumber(Vector2.Zero);
    }

    /// <summary>Once a battle step. A target in the air keeps the combo alive.</summary>
    public void UpdateMe()
    {
        // The next line makes this 1 again in the same step, so the wait begins anew once the
        // target is down.
        if (TargetUnit != null && TargetUnit.IsLaunch) count = 0;
        if (++count >= BattleConstants.ComboFrames) Stop();
    }

    public void Stop() => root.Active = false;

    /// <summary>Clips call it.</summary>
    public void AnimShakeEvent() => shake = tenShake;

    protected override void OnUpdate()
    {
        if (slideLeft <= 0 && !shake.IsRunning) return;
        slideLeft = Math.Max(slideLeft - Time.Delta, 0);
        PlaceNumber(shake.Step(Time.Delta));
    }

    void PlaceNumber(Vector2 offset)
    {
        // A new number starts its full scaled width to the left. With 0.05 of the 0.1 seconds left
        // it is half that width away, and at 0 only the shake remains.
        offset.X -= numberScale * number.width * slideLeft / SlideSeconds;
        number.Owner.Rect.AnchoredPosition = numberPos + offset;
    }
}

/// <summary>Counts the skills of a chain.</summary>
public class ChainUI : Component
{
    const string FirstAnimName = "chain_first", SecondAnimName = "chain_second";
    const int MaxCount = 99;

    [Authored] ComboNumber number;
    [Authored("the word behind the number")] UIRect chain;
    [Authored("its clips call EventAnimationEnd")] ClipPlayer anim;
    [Authored("of a digit")] int numberWidth = 40;
    [Authored("where the word would stand without digits")] Vector2 chainOfs = new(-84, 90);

    public bool IsEnabled { get; private set; }

    /// <summary>
    /// Clearing IsEnabled as well makes the next Draw begin with the first clip again.
    /// </summary>
    public virtual void Init() => Owner.Active = IsEnabled = false;

    public void Draw(int num)
    {
        // 0 shows as 1 and 150 as 99, so there are never more than two digits.
        number.Setup(Math.Clamp(num, 1, MaxCount));
        chain.SetX(chainOfs.X + number.numUsed * numberWidth);
        Draw(Transform.Position);
    }

    public virtual void Draw(Vector3 position)
    {
        Owner.Active = true;
        Transform.Position = position;
        // Reads IsEnabled before it is set below: the first draw of a chain plays the first clip,
        // later ones the second.
        anim.Replay(IsEnabled ? SecondAnimName : FirstAnimName);
        IsEnabled = true;
    }

    public virtual void Hide() => EventAnimationEnd();

    public virtual void EventAnimationEnd()
    {
        // A call that comes when the chain is already hidden does nothing.
        if (IsEnabled) Init();
    }
}
