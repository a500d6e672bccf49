/*
 * Carries out a running preset. AnimWork.Start records the start and end values of each target in
 * a WorkElem; Step turns the elapsed time into a rate from 0 to 1 and has each element blend
 * between the two. When Step returns false, the owner's update calls End and drops the work from
 * its running list. The AnimWork objects are reused, so Start has to reset what an earlier run
 * left.
 */
namespace Tessary.UI;

public partial class UISelectableAnimation
{
    /// <summary>Turn, size, place and colour of an object.</summary>
    struct RSTC
    {
        public Vector3 rot, scale, trans;
        public Color color;
    }

    /// <summary>An object on its way from where it was to where the preset leads it.</summary>
    readonly struct WorkElem
    {
        readonly AnimTarget animT;
        readonly UIRect? rectt;
        /// <summary>Shows the colour; a group shows its alpha alone.</summary>
        readonly Component? colored;
        /// <summary>
        /// Fixed at construction, so each round of a repeating preset begins at the same place and
        /// relative ends don't pile up.
        /// </summary>
        readonly RSTC src, dst;

        public WorkElem(AnimTarget animT)
        {
            this.animT = animT;
            if (animT.target == null) return;
            var target = animT.target;
            if (target.Transform is UIRect rect)
            {
                rectt = rect;
                src.rot = rect.LocalAngles;
                src.scale = rect.LocalScale;
                src.trans = rect.LocalPosition;
                dst.rot = animT.animRot.rot + (animT.animRot.relative ? src.rot : Vector3.Zero);
                // A scale of 0.5 on a start of 1 leads to 1.5 when relative, and to 0.5 when not.
                dst.scale = animT.animScale.scale + (animT.animScale.relative ? src.scale : Vector3.Zero);
                dst.trans = animT.animTrans.trans + (animT.animTrans.relative ? src.trans : Vector3.Zero);
            }
            colored = FindColored(target);
            src.color = ColorOf(colored);
            dst.color = animT.animColor.color;
        }

        public void Apply(float rate)
        {
            // Asked at each step, since the target may be destroyed while the preset runs.
            if (animT.target == null) return;
            if (rectt != null)
            {
                var turn = animT.animRot;
                var size = animT.animScale;
                var place = animT.animTrans;
                // Blends each angle as a plain number: from 350 to 10 it passes through 180, not
                // through 0.
                if (turn.enable) rectt.LocalAngles = Vector3.Lerp(src.rot, dst.rot, turn.ShareAt(rate));
                if (size.enable) rectt.LocalScale = Vector3.Lerp(src.scale, dst.scale, size.ShareAt(rate));
                if (place.enable) rectt.LocalPosition = Vector3.Lerp(src.trans, dst.trans, place.ShareAt(rate));
            }
            if (animT.animColor.enable) SetColor(Color.Lerp(src.color, dst.color, animT.animColor.ShareAt(rate)));
        }

        /// <summary>
        /// The first match wins: an object with both an Image and a CanvasGroup has its Image
        /// coloured, and the group's alpha stays as it is.
        /// </summary>
        static Component? FindColored(SceneObject target)
        {
            if (target.Get<Image>() is { } image) return image;
            if (target.Get<SpriteRenderer>() is { } sprite) return sprite;
            if (target.Get<PlainText>() is { } text) return text;
            if (target.Get<CanvasGroup>() is { } group) return group;
            return target.Get<Label>();
        }

        static Color ColorOf(Component? colored) => colored switch
        {
            Graphic graphic => graphic.Color,
            SpriteRenderer sprite => sprite.Color,
            CanvasGroup group => Color.White with { A = group.Alpha },
            _ => Color.White,
        };

        void SetColor(Color color)
        {
            // A kind that isn't listed, or null, is left alone; ColorOf reads white for it.
            switch (colored)
            {
                case Graphic graphic: graphic.Color = color; break;
                case SpriteRenderer sprite: sprite.Color = color; break;
                case CanvasGroup group: group.Alpha = color.A; break;
            }
        }
    }

    /// <summary>A preset that runs, or a free place for one.</summary>
    sealed class AnimWork
    {
        readonly List<WorkElem> elements = [];
        Anime? anime;
        Action? cbEndAction;
        float elapsedTime;

        public uint id;
        public bool isWork, stopReq;

        public void Start(uint id, Anime anime, Action? endCallback)
        {
            this.id = id;
            this.anime = anime;
            cbEndAction = endCallback;
            elapsedTime = 0;
            isWork = true;
            stopReq = false;
            // A preset restarted while it runs hasn't been through End, so its old elements are
            // still here.
            elements.Clear();
            foreach (var target in anime.targets) elements.Add(new WorkElem(target));
        }

        /// <summary>False at the end.</summary>
        public bool Step(float deltaTime)
        {
            var time = anime!.time;
            var repeats = anime.actType == ActionType.Repeat;
            elapsedTime += deltaTime;
            // Keeps the remainder, so a 2 second round that reaches 2.1 goes on at 0.1. A time of
            // 0 is kept out of the division, which would give NaN.
            if (repeats) elapsedTime = time > 0 ? elapsedTime % time : 0;
            // Without a duration the rate is 1 at once: a one-shot preset jumps to its end and
            // finishes in a single step.
            var rate = time > 0 ? Math.Min(elapsedTime / time, 1) : 1;
            foreach (var element in elements) element.Apply(rate);
            // A repeating preset ends only through stopReq, even when its rate is 1.
            return !stopReq && (repeats || rate < 1);
        }

        /// <summary>Free only after the callback: a preset can't start itself over from its own.</summary>
        public void End()
        {
            Callbacks.CallOnce(ref cbEndAction);
            isWork = false;
            elements.Clear();
        }
    }
}
