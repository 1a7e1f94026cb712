namespace View;

/// <summary>What of a body a pose can speak of.</summary>
enum Part
{
    Place, Turn, Flip, Size,
    Hip, HipTurn, Spine, Head, Jaw,
    Right, RightAim, Left, LeftAim,
    Foot1, Foot2, Foot3, Foot4, Toe1, Toe2, Toe3, Toe4,
    Tail, Ears, Wings, Tongue, Lids,
}

/// <summary>
/// How a body stands, in the words of an animator. All angles are degrees and all lengths are steps away from rest. Feet
/// keep their place on the ground whatever the hips do. Each call gives a new pose, so a stance can be changed in a
/// single word.
/// </summary>
sealed class Pose
{
    public static readonly int PartCount = Enum.GetValues<Part>().Length;

    /// <summary>Upright, arms hanging, weapons forward.</summary>
    public static readonly Pose Rest = new Pose(new Vector3[PartCount])
        .Right(25, -72, 0.94f).Left(25, -72, 0.94f).AimRight(10, 10).AimLeft(10, 10);

    readonly Vector3[] m_parts;

    Pose(Vector3[] parts) => m_parts = parts;

    public static Pose Of(Vector3[] parts) => new(parts);

    public Vector3 this[Part part] => m_parts[(int)part];

    public Pose With(Part part, float x, float y = 0, float z = 0)
    {
        var parts = (Vector3[])m_parts.Clone();
        parts[(int)part] = new(x, y, z);
        return new(parts);
    }

    /// <summary>The same pose with some more of another, which tells only changes.</summary>
    public static Pose operator +(Pose pose, Pose change)
    {
        var parts = (Vector3[])pose.m_parts.Clone();
        for (var i = 0; i < parts.Length; i++) parts[i] += change.m_parts[i];
        return new(parts);
    }

    /// <summary>Nothing changed: begin with it to add something to any pose.</summary>
    public static readonly Pose Change = new(new Vector3[PartCount]);

    /// <summary>Moves the whole body.</summary>
    public Pose At(float x, float y, float z = 0) => With(Part.Place, x, y, z);
    /// <summary>Turns the whole body about its place on the ground: forward, right, on the side.</summary>
    public Pose Turned(float forward, float right = 0, float side = 0) => With(Part.Turn, forward, right, side);
    /// <summary>Turns the whole body about its middle, forward head over heels.</summary>
    public Pose Flip(float forward, float right = 0, float side = 0) => With(Part.Flip, forward, right, side);
    /// <summary>Above 0 flat and wide, below 0 tall and thin.</summary>
    public Pose Squash(float amount) => With(Part.Size, amount);

    public Pose Hips(float x, float y, float z = 0) => With(Part.Hip, x, y, z);
    public Pose HipTurn(float forward, float right = 0, float side = 0) => With(Part.HipTurn, forward, right, side);
    /// <summary>Bends the back: bow, twist to the right, lean to the side.</summary>
    public Pose Spine(float bow, float twist = 0, float lean = 0) => With(Part.Spine, bow, twist, lean);
    public Pose Look(float down, float right = 0, float tilt = 0) => With(Part.Head, down, right, tilt);
    public Pose Jaw(float open) => With(Part.Jaw, open);

    /// <summary>Where the right hand is, seen from its shoulder: outward from ahead, up from level (beyond 90, behind the head), and how far the arm stretches; beyond 1, its weapon has left the hand.</summary>
    public Pose Right(float outward, float up, float reach = 0.85f) => With(Part.Right, outward, up, reach);
    /// <summary>Where the weapon in the right hand points, seen from the chest.</summary>
    public Pose AimRight(float outward, float up, float roll = 0) => With(Part.RightAim, outward, up, roll);
    public Pose Left(float outward, float up, float reach = 0.85f) => With(Part.Left, outward, up, reach);
    public Pose AimLeft(float outward, float up, float roll = 0) => With(Part.LeftAim, outward, up, roll);
    /// <summary>The same told as a direction. Good for movements told moment by moment, as angles may jump between neighbours.</summary>
    public Pose RightAt(float outward, float up, float forward, float reach = 0.85f) => Right(Angles(outward, up, forward), reach);
    public Pose LeftAt(float outward, float up, float forward, float reach = 0.85f) => Left(Angles(outward, up, forward), reach);

    public Pose Hands(float outward, float up, float reach = 0.85f) => Right(outward, up, reach).Left(outward, up, reach);

    /// <summary>A foot of those on two legs: to its outer side, up, forward, and how far the toes point down.</summary>
    public Pose FootRight(float outward, float up, float forward, float toes = 0, float turn = 0) => Foot(0, outward, up, forward, toes, turn);
    public Pose FootLeft(float outward, float up, float forward, float toes = 0, float turn = 0) => Foot(1, outward, up, forward, toes, turn);
    public Pose Foot(int leg, float outward, float up, float forward, float toes = 0, float turn = 0) =>
        With(Part.Foot1 + leg, outward, up, forward).With(Part.Toe1 + leg, toes, turn);

    /// <summary>How far a tongue hangs out, in lengths of its own.</summary>
    public Pose Tongue(float length) => With(Part.Tongue, length);

    /// <summary>Closes the eyes: 1 is shut, below 0 is wide with surprise.</summary>
    public Pose Shut(float lids) => With(Part.Lids, lids);

    public Pose Tail(float up, float right = 0, float curl = 0) => With(Part.Tail, up, right, curl);
    public Pose Ears(float back, float outward = 0, float down = 0) => With(Part.Ears, back, outward, down);
    public Pose Wings(float forward, float sweep, float up) => With(Part.Wings, forward, sweep, up);

    Pose Right((float Outward, float Up) way, float reach) => Right(way.Outward, way.Up, reach);
    Pose Left((float Outward, float Up) way, float reach) => Left(way.Outward, way.Up, reach);

    static (float Outward, float Up) Angles(float x, float y, float z) =>
        (MathF.Atan2(x, z) * 180 / MathF.PI, MathF.Atan2(y, MathF.Sqrt(x * x + z * z)) * 180 / MathF.PI);

    /// <summary>The same pose seen in a mirror.</summary>
    public Pose Mirrored()
    {
        var parts = (Vector3[])m_parts.Clone();
        foreach (var part in (ReadOnlySpan<Part>)[Part.Turn, Part.Flip, Part.HipTurn, Part.Spine, Part.Head, Part.Tail])
            parts[(int)part] *= new Vector3(1, -1, -1);
        foreach (var part in (ReadOnlySpan<Part>)[Part.Place, Part.Hip]) parts[(int)part].X *= -1;
        foreach (var (a, b) in (ReadOnlySpan<(Part, Part)>)[(Part.Right, Part.Left), (Part.RightAim, Part.LeftAim), (Part.Foot1, Part.Foot2), (Part.Foot3, Part.Foot4), (Part.Toe1, Part.Toe2), (Part.Toe3, Part.Toe4)])
            (parts[(int)a], parts[(int)b]) = (parts[(int)b], parts[(int)a]);
        return new(parts);
    }
}
