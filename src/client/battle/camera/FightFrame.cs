namespace Tessary.Battle;

/// <summary>
/// Lets the views of a fight lie still: they make room for whoever leaves the picture, keep it for a while, and follow
/// gently. Who steps aside for a moment doesn't count. All views share it, so that one goes on where another ends.
/// </summary>
sealed class FightFrame
{
    /// <summary>Seconds of a slot of the memory, and how many it has.</summary>
    const float SlotTime = 0.25f;
    const int Slots = 28;

    /// <summary>Whoever is back within so many slots hasn't been away.</summary>
    const int Moment = 4;

    /// <summary>How far from its best place the aim may rest, and how near it has to come to rest again.</summary>
    const float Leash = 0.3f, Arrival = 0.1f;

    /// <summary>From farther away the aim makes haste.</summary>
    const float LongestWay = 1.5f;

    /// <summary>In shares of the usual distance: what may be missing, and what may be left over.</summary>
    const float Shortage = 0.04f, Surplus = 0.12f;

    /// <summary>How quickly each goes where it is to be: most of the way takes two seconds by this.</summary>
    const float AimRate = 8, HasteRate = 30, BackRate = 3, ReturnRate = 1;

    /// <summary>Which part of the field was taken all through each slot.</summary>
    readonly Edges[] slots = new Edges[Slots];

    int current;
    float age = Slots * SlotTime;
    bool isWatched, isOnItsWay;

    /// <summary>No view of the fight has just been there to go on from.</summary>
    bool isNew = true;

    Vector3 restingAim;
    float restingDistance;
    Glide x, z, distance;

    /// <summary>So many times as far as usual the view stands back.</summary>
    public float Distance => distance.Place;

    /// <summary>In each camera update, whatever it shows.</summary>
    public void Pass(float seconds)
    {
        age += seconds;
        isNew = !isWatched;
        isWatched = false;
    }

    /// <param name="now">Where all stand now.</param>
    /// <returns>Where they may soon stand.</returns>
    public Edges FieldFor(in Edges now)
    {
        for (var due = Math.Min((int)(age / SlotTime), Slots); due > 0; due--)
        {
            current = (current + 1) % Slots;
            slots[current] = now;
        }
        age %= SlotTime;
        slots[current] = slots[current].Common(now);
        var all = LastingFrom(0);
        for (var start = 1; start <= Slots - Moment; start++) all = all.With(LastingFrom(start));
        return all;

        Edges LastingFrom(int start)
        {
            var lasting = SlotAt(start);
            for (var i = 1; i < Moment; i++) lasting = lasting.Common(SlotAt(start + i));
            return lasting;
        }

        // From the oldest on.
        Edges SlotAt(int index) => slots[(current + 1 + index) % Slots];
    }

    /// <returns>How far back the view is going to stand.</returns>
    public float DistanceFor(float needed)
    {
        if (isNew || needed > restingDistance + Shortage || needed < restingDistance - Surplus)
            restingDistance = needed;
        return restingDistance;
    }

    /// <param name="aim">The best place for it.</param>
    /// <param name="isSteered">The player walks the led unit, and the view keeps up with it.</param>
    /// <param name="seconds">Since the last time.</param>
    /// <returns>Where the aim is on its way there.</returns>
    public Vector3 Follow(Vector3 aim, bool isSteered, float seconds)
    {
        if (isNew)
        {
            restingAim = aim;
            x = new(aim.X);
            z = new(aim.Z);
            distance = new(restingDistance);
        }
        isWatched = true;
        var isLate = isSteered || Vector3.Distance(aim, new(x.Place, aim.Y, z.Place)) > LongestWay;
        var rate = isLate ? HasteRate : AimRate;
        isOnItsWay |= isSteered || Vector3.Distance(aim, restingAim) > Leash;
        if (isOnItsWay) restingAim = aim;
        x.Follow(restingAim.X, rate, seconds);
        z.Follow(restingAim.Z, rate, seconds);
        var backRate = isSteered ? AimRate : BackRate;
        distance.Follow(restingDistance, restingDistance > Distance ? backRate : ReturnRate, seconds);
        var place = new Vector3(x.Place, aim.Y, z.Place);
        isOnItsWay &= Vector3.Distance(aim, place) > Arrival;
        return place;
    }

    /// <summary>How far a fight reaches to the sides and to the front.</summary>
    public readonly record struct Edges(float Left, float Right, float Front)
    {
        public float Middle => (Left + Right) / 2;

        public Edges With(in Edges other) =>
            new(Math.Min(Left, other.Left), Math.Max(Right, other.Right), Math.Min(Front, other.Front));

        public Edges Common(in Edges other) =>
            new(Math.Max(Left, other.Left), Math.Min(Right, other.Right), Math.Max(Front, other.Front));
    }

    /// <summary>Leaves and arrives without a jolt, however many steps its time is cut into.</summary>
    struct Glide(float place)
    {
        float speed;

        public float Place { get; private set; } = place;

        public void Follow(float goal, float rate, float seconds)
        {
            var way = Place - goal;
            var push = speed + rate * way;
            var rest = MathF.Exp(-rate * seconds);
            Place = goal + (way + push * seconds) * rest;
            speed = (speed - rate * push * seconds) * rest;
        }
    }
}
