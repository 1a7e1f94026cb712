namespace View;

/// <summary>An arm or a leg of three bones. Poses say where its end goes, and its joint bends towards the pole.</summary>
sealed record Limb(string Upper, string Lower, string End, Vector3 Pole, string? Socket = null)
{
    /// <summary>Which foot of a pose it follows; by default, its own.</summary>
    public int Foot { get; init; } = -1;
    /// <summary>Front legs follow the chest when the back bends.</summary>
    public bool IsOnChest { get; init; }
}

/// <summary>Bones in a row that swing after one another: a tail, an ear, a wing. Each takes the whole turn of its part.</summary>
sealed record Chain(Part Part, float Lag, params string[] Bones)
{
    /// <summary>Seen in a mirror: the left one of a pair.</summary>
    public bool IsLeft { get; init; }

    public Quaternion Turn(Vector3 angles) => Rotations.Euler(IsLeft ? angles * new Vector3(1, -1, -1) : angles);
}

/// <summary>A kind of body: its bones, and which of them are arms, legs and tails, so that one pose fits all who have such limbs.</summary>
sealed record Body(Rig Rig)
{
    public string[] Spine { get; init; } = [];
    public Limb? ArmRight { get; init; }
    public Limb? ArmLeft { get; init; }
    /// <summary>Right before left, front before back.</summary>
    public Limb[] Legs { get; init; } = [];
    public Chain[] Chains { get; init; } = [];
    /// <summary>How long its steps are beside those that poses tell.</summary>
    public float Step { get; init; } = 1;

    /// <summary>
    /// Somebody on two legs. Sizes are those of the hero at 1. Weapons stand upright in "WeaponPrimary" and "WeaponOffhand":
    /// the grip at the origin, the point up, the edge forward.
    /// </summary>
    public static Body Biped(float legs = 1, float trunk = 1, float arms = 1, float shoulders = 1, float hips = 1, Action<Rig>? more = null)
    {
        var rig = new Rig()
            .Bone("Root", null, default)
            .Bone("Hip", "Root", new(0, 0.11f + 0.45f * legs, 0))
            .Bone("LowerBack", "Hip", new(0, 0.06f * trunk, 0))
            .Bone("MiddleBack", "LowerBack", new(0, 0.13f * trunk, 0))
            .Bone("UpperBack", "MiddleBack", new(0, 0.13f * trunk, 0))
            .Bone("Head", "UpperBack", new(0, 0.18f * trunk, 0));
        foreach (var (side, way) in new[] { ("Right", 1), ("Left", -1) })
            rig.Bone($"Arm_{side}_001", "UpperBack", new(0.3f * shoulders * way, 0.06f * trunk, 0))
                .Bone($"Arm_{side}_002", $"Arm_{side}_001", new(0.05f * arms * way, -0.2f * arms, 0))
                .Bone($"Hand_{side}_001", $"Arm_{side}_002", new(0.03f * arms * way, -0.19f * arms, 0))
                .Bone(way > 0 ? "WeaponPrimary" : "WeaponOffhand", $"Hand_{side}_001", new(0, -0.07f, 0.02f))
                .Bone($"Leg_{side}_001", "Hip", new(0.14f * hips * way, -0.02f, 0))
                .Bone($"Leg_{side}_002", $"Leg_{side}_001", new(0, -0.22f * legs, 0))
                .Bone($"Foot_{side}_001", $"Leg_{side}_002", new(0, -0.21f * legs, 0));
        more?.Invoke(rig);
        return new(rig)
        {
            Step = legs,
            Spine = ["LowerBack", "MiddleBack", "UpperBack"],
            ArmRight = new("Arm_Right_001", "Arm_Right_002", "Hand_Right_001", default, "WeaponPrimary"),
            ArmLeft = new("Arm_Left_001", "Arm_Left_002", "Hand_Left_001", default, "WeaponOffhand"),
            Legs = [new("Leg_Right_001", "Leg_Right_002", "Foot_Right_001", Vector3.UnitZ), new("Leg_Left_001", "Leg_Left_002", "Foot_Left_001", Vector3.UnitZ)],
        };
    }

    /// <summary>
    /// Somebody on four legs: hips behind, a back that bends in the middle, a head on a short neck, ears, and a tail of three
    /// bones. Front feet are the first two of a pose.
    /// </summary>
    public static Body OnFours(float high, float wide, float longer, Vector3 head, float tail = 0.2f, Action<Rig>? more = null)
    {
        var rig = new Rig()
            .Bone("Root", null, default)
            .Bone("Hip", "Root", new(0, high, -0.4f * longer))
            .Bone("Chest", "Hip", new(0, 0, 0.45f * longer))
            .Bone("Head", "Chest", new Vector3(0, 0, 0.3f * longer) + head)
            .Bone("Tail_1", "Hip", new(0, 0.06f, -0.2f * longer)).Bone("Tail_2", "Tail_1", new(0, 0, -tail)).Bone("Tail_3", "Tail_2", new(0, 0, -tail));
        var legs = new List<Limb>();
        foreach (var (end, root, z, bend) in new[] { ("Front", "Chest", 0.28f * longer, -0.03f), ("Back", "Hip", 0, 0.05f) })
            foreach (var (side, way) in new[] { ("Right", 1), ("Left", -1) })
            {
                var name = $"{end}_{side}";
                rig.Bone(name, root, new(wide * way, -0.02f, z)).Bone(name + "_Knee", name, new(0, -0.46f * high, bend)).Bone(name + "_Foot", name + "_Knee", new(0, -0.46f * high, -bend));
                legs.Add(new(name, name + "_Knee", name + "_Foot", new(0, 0, bend)) { IsOnChest = root == "Chest" });
            }
        more?.Invoke(rig);
        return new(rig) { Spine = ["Chest"], Legs = [.. legs], Step = 1, Chains = [new(Part.Tail, 0.06f, "Tail_1", "Tail_2", "Tail_3")] };
    }
}
