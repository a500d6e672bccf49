namespace Tessary.UI;

public partial class UISelectableAnimation
{
    public enum ActionType
    {
        /// <summary>Doesn't start.</summary>
        Disable = 0,
        OneShot = 1,
        Repeat = 2,
    }

    [AuthoredRecord]
    public abstract class AnimBase
    {
        public bool enable;

        /// <summary>From share of the time to share of the way; straight without keys.</summary>
        public Curve curve = new();

        /// <summary>The share of the way at a share of the time, from 0 to 1.</summary>
        public float ShareAt(float rate) => Math.Clamp(curve.Keys.Length > 0 ? curve.Evaluate(rate) : rate, 0, 1);
    }

    /// <summary>Relative ones add to what the object has at the start.</summary>
    [AuthoredRecord]
    public sealed class AnimRotate : AnimBase
    {
        public Vector3 rot;
        public bool relative;
    }

    [AuthoredRecord]
    public sealed class AnimScale : AnimBase
    {
        public Vector3 scale = Vector3.One;
        public bool relative;
    }

    [AuthoredRecord]
    public sealed class AnimTrans : AnimBase
    {
        public Vector3 trans;
        public bool relative;
    }

    [AuthoredRecord]
    public sealed class AnimColor : AnimBase
    {
        public Color color = Color.White;
    }

    [AuthoredRecord]
    public sealed class AnimTarget
    {
        public SceneObject? target;
        public AnimRotate animRot = new();
        public AnimScale animScale = new();
        public AnimTrans animTrans = new();
        public AnimColor animColor = new();
    }

    [AuthoredRecord]
    public sealed class Anime
    {
        public string name = "";
        public ActionType actType = ActionType.OneShot;
        /// <summary>In seconds.</summary>
        public float time;
        public List<AnimTarget> targets = [];
    }
}
