using System.Globalization;
using System.Numerics;
using Vantrel.Skeletal;
using Vantrel.Templates;

namespace Vantrel.Content.Figures;

/// <summary>
/// Lets hair, scarves and tails swing after the movements of a figure. A bone says "loose=0.5": 0 is stiff, 1 trails
/// far behind. What hangs to another side than down adds the angle, "loose=0.5,90".
/// </summary>
sealed class LooseBones
{
    /// <summary>The word of motions that go round.</summary>
    public const string Looping = "loops";

    const float Step = 1 / 120f;
    const int LastRound = 2;
    /// <summary>Seconds between the keys that are written.</summary>
    const float KeyGap = 1 / 15f;
    /// <summary>How far it turns with what holds it; the rest of it hangs.</summary>
    const float Hold = 0.65f;
    /// <summary>Degrees a second² for each unit a second² that what holds it moves.</summary>
    const float Drag = 90;

    const float MaxPush = 50000, MaxSwing = 70;

    readonly List<(string Name, float Softness, float Side)> bones = [];

    /// <summary>Takes the words out, which the game doesn't know.</summary>
    public LooseBones(List<TemplateNode> skeleton)
    {
        foreach (var section in skeleton.Where(static node => node.Name == "bones")) Collect(section.Children);
    }

    public bool Any => bones.Count > 0;

    public void Write(List<TemplateNode> skeleton, SkeletonData data)
    {
        foreach (var motion in skeleton.Where(static node => node.Name == "animation"))
        {
            var animation = data.FindAnimation(SkeletonMerge.NameOf(motion))!;
            var loops = motion.Words.RemoveAll(static word => word.Name == Looping) > 0;
            if (animation.Duration > 0) Swing(motion, animation, data, loops);
        }
    }

    void Collect(List<TemplateNode> level)
    {
        foreach (var bone in level)
        {
            if (bone.Words.Find(static word => word.Name == "loose") is { Name: not null } loose)
            {
                var numbers = TextValue.Numbers(loose.Value, 1, 2);
                if (numbers[0] > 0)
                    bones.Add((bone.Name, Math.Min(numbers[0], 1), numbers.Length > 1 ? numbers[1] : 0));
                bone.Words.Remove(loose);
            }
            Collect(bone.Children);
        }
    }

    void Swing(TemplateNode motion, SkeletonAnimation animation, SkeletonData data, bool loops)
    {
        var skeleton = Skeleton.Of(data);
        var rest = bones.ConvertAll(bone => AngleOf(skeleton.FindBone(bone.Name)!.ToSkeleton));
        var keys = Math.Max(2, (int)MathF.Round(animation.Duration / KeyGap) + 1);
        var steps = (int)MathF.Ceiling(animation.Duration / Step);
        var swings = bones.ConvertAll(_ => new float[keys]);
        var states = new Pendulum[bones.Count];
        // The swing of a loop needs some rounds to settle into itself.
        for (var round = loops ? 0 : LastRound; round <= LastRound; round++)
            for (var step = 0; step <= steps; step++)
            {
                skeleton.Pose(animation, step * animation.Duration / steps);
                var key = step * (keys - 1) / (float)steps;
                var above = 0f;
                for (var i = 0; i < bones.Count; i++)
                {
                    var place = skeleton.FindBone(bones[i].Name)!.ToSkeleton;
                    var held = WrapAngle(AngleOf(place) - rest[i]);
                    var swing = states[i].Advance(place.Translation, held, bones[i].Softness, rest[i] + bones[i].Side);
                    // A strand below another one takes over what that one has turned already.
                    var own = IsBelow(skeleton, i) ? swing - above * 0.5f : swing;
                    above = swing;
                    if (round == LastRound && key - MathF.Floor(key) < (keys - 1) / (float)steps)
                        swings[i][(int)key] = own;
                }
            }
        for (var i = 0; i < bones.Count; i++) Write(motion, bones[i].Name, swings[i], animation.Duration, loops);
    }

    bool IsBelow(Skeleton skeleton, int index) =>
        index > 0 && skeleton.FindBone(bones[index].Name)!.Data.Parent == skeleton.Data.FindBone(bones[index - 1].Name);

    static void Write(TemplateNode motion, string bone, float[] swing, float duration, bool loops)
    {
        // Loops meet their own beginning; all others come to rest, as the next motion begins there.
        var miss = loops ? swing[^1] - swing[0] : 0;
        var track = motion.Children.Find(node => node.Name == bone);
        if (track is null)
        {
            track = new TemplateNode(motion.File, motion.Line, bone);
            motion.Children.Add(track);
        }
        if (track.Children.Find(static node => node.Name == "rotate") is { } keyed)
            throw keyed.Mistake($"{bone} is loose: it turns by itself");
        var line = new TemplateNode(motion.File, motion.Line, "rotate");
        line.Words.Add(new TemplateWord("smooth", "", motion.File, motion.Line));
        for (var i = 0; i < swing.Length; i++)
        {
            var share = i / (float)(swing.Length - 1);
            var left = (1 - share) * duration;
            var value = loops ? swing[i] - miss * share : swing[i] * Math.Clamp(left / 0.15f, 0, 1);
            line.Words.Add(
                new TemplateWord(Text(share * duration), Text(MathF.Round(value, 1)), motion.File, motion.Line));
        }
        track.Children.Add(line);
    }

    static string Text(float value) => value.ToString("0.###", CultureInfo.InvariantCulture);

    static float AngleOf(Matrix3x2 place) => MathF.Atan2(place.M12, place.M11) / Angles.ToRadians;

    static float WrapAngle(float degrees) => degrees - 360 * MathF.Round(degrees / 360);

    struct Pendulum
    {
        Vector2 pivot, speed;
        float angle, turning;
        bool hasBegun;

        /// <returns>How far it swings away from where the motion itself puts it.</returns>
        public float Advance(Vector2 newPivot, float held, float softness, float hang)
        {
            if (!hasBegun)
            {
                pivot = newPivot;
                angle = held * Hold;
                hasBegun = true;
            }
            var newSpeed = (newPivot - pivot) / Step;
            var push = (newSpeed - speed) / Step;
            pivot = newPivot;
            speed = newSpeed;
            var stiffness = MathF.Pow(float.Lerp(32, 9, softness), 2);
            var damping = float.Lerp(18, 5, softness);
            // It hangs along its own −y; what moves the pivot sideways of that turns it the other way.
            var (sin, cos) = MathF.SinCos((hang + angle) * Angles.ToRadians);
            var sideways = Math.Clamp(Vector2.Dot(push, new Vector2(cos, sin)) * Drag * softness, -MaxPush, MaxPush);
            turning += (stiffness * (held * Hold - angle) - damping * turning - sideways) * Step;
            angle = Math.Clamp(angle + turning * Step, held - MaxSwing, held + MaxSwing);
            return angle - held;
        }
    }
}
