/*
 * Shapes and animates a floating one-eyed pet in three variants. Find picks the variant and gives
 * Make a carving function: Carve forms the common body, and Noble or Bonnet adds headwear to the
 * builder that Carve returns. The variants share the skeleton in s_body and the movements in
 * s_moves, so a changed bone name or offset reaches the carving and the animation alike. Write
 * fills the movements, and each pose in them starts from Drift.
 */
namespace View;

/// <summary>A drop of the void with one eye, many teeth, and the manners of a host.</summary>
static class Voidling
{
    /// <summary>
    /// Offsets are relative to the parent bone. Head sits exactly on Eyes because the white is
    /// carved on Eyes and the iris on Head, so a turn of Head rolls the iris while the white stays.
    /// </summary>
    static readonly Body s_body = new(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.98f, 0)).Bone("Eyes", "Hip", new(0, 0.12f, 0.17f)).Bone("Head", "Eyes", default).Bone("Jaw", "Hip", new(0, -0.16f, 0.1f)).Bone("Crown", "Hip", new(0, 0.4f, 0))
        .Bone("Hem_1", "Hip", new(0, -0.14f, 0)).Bone("Hem_2", "Hem_1", new(0, -0.16f, 0)).Bone("Arm_Right", "Hip", new(0.34f, -0.06f, 0.08f)).Bone("Arm_Left", "Hip", new(-0.34f, -0.06f, 0.08f)))
    {
        // Files the hem under Tail, the crown under Ears and the arms under Wings, the same words
        // the poses in Write use.
        Chains = [new(Part.Tail, 0.09f, "Hem_1", "Hem_2"), new(Part.Ears, 0.05f, "Crown"), new(Part.Wings, 0.03f, "Arm_Right"), new(Part.Wings, 0.03f, "Arm_Left") { IsLeft = true }],
    };
    /// <summary>
    /// Must stay below s_body: static fields are set in the order they are written, and this one
    /// reads s_body.
    /// </summary>
    static readonly Moves s_moves = new(s_body, Write);

    /// <summary>
    /// An asset outside these three gives null.
    /// </summary>
    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetVoidling => Make(b => Carve(b, "7e3fe0", "b48af5")),
        CharacterAsset.PetSirVoidling => Make(b => Noble(Carve(b, "6a38c8", "b48af5"))),
        CharacterAsset.PetPuerileVoidling => Make(b => Bonnet(Carve(b, "f583bc", "e04a98"))),
        _ => null,
    };

    static Figure Make(Func<MeshBuilder, MeshBuilder> carve) => new(s_body, carve, s_moves) { Scale = 1.08f, Shadow = 0.9f, Muzzle = ("Eyes", new(0, 0, 0.3f)) };

    static MeshBuilder Carve(MeshBuilder b, string coat, string iris)
    {
        var rig = s_body.Rig;
        var body = Color.Hex(coat);
        // The roundness is a state of the builder, so it is switched off again before the parts
        // that should not have it.
        b.IsRound = true;
        // Rings run from the hem upwards, each tied to a bone, so the skin bends with the hem. In
        // rest the lowest lies at 0.98 - 0.14 - 0.16 - 0.06 = 0.62 and the highest at 1.39.
        b.Paint(body, 0.12f).Tube(rig, 12,
            ("Hem_2", new(0, -0.06f, 0), 0.4f),
            ("Hem_1", new(0, 0, 0), 0.37f),
            ("Hip", new(0, 0, 0), 0.36f),
            ("Hip", new(0, 0.2f, 0), 0.31f),
            ("Hip", new(0, 0.34f, 0), 0.2f),
            ("Hip", new(0, 0.41f, 0), 0.07f));
        b.IsRound = false;
        b.On(rig, "Hip", new(0, 0.4f, 0)).Ball(default, new(0.085f, 0.04f, 0.085f), 7, 4);
        // The hem never quite touches the ground.
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            // Tips drop by 0.2, 0.24 or 0.28 in turn, so the lowest rests at 0.68 - 0.04 - 0.28 =
            // 0.36. Nine is odd, so the last and the first spike, both even, share a tone.
            b.On(rig, "Hem_2", new(0, -0.04f, 0)).Paint(i % 2 == 0 ? body : body.Shade(-0.16f), 0.12f)
                .Spike(new(sin * 0.28f, 0, cos * 0.28f), new(sin * 0.42f, -0.2f - i % 3 * 0.04f, cos * 0.42f), 0.15f, 5);
        }
        b.On(rig, "Eyes", new(0, 0, 0.1f), new(-14, 0, 0)).Paint(Color.White, 0.5f).Dome(default, new(0.235f, 0.23f, 0.15f), 14);
        // The rest of the eye rolls.
        b.On(rig, "Head", new(0, 0.05f, 0.205f), new(-14, 0, 0)).Paint(Color.Hex(iris), 0.6f).Dome(default, new(0.145f, 0.145f, 0.065f), 11)
            .Paint(Globe.Ink).Dome(new(0, 0, 0.025f), new(0.085f, 0.095f, 0.06f), 9).Paint(Color.White, 1).Dome(new(0.05f, 0.055f, 0.055f), new(0.042f, 0.044f, 0.03f), 6);
        // The closing white paint is for the teeth in the loop below.
        b.On(rig, "Jaw", new(0, 0.01f, 0.26f), new(0, 0, 0)).Paint(Color.Hex("2a0f48")).Dome(new(0, 0, -0.04f), new(0.17f, 0.065f, 0.075f), 9).Paint(Color.White, 0.4f);
        // The i * i terms curve the row: the middle tooth hangs to -0.08 and the outer two to
        // -0.06, set 0.02 further back.
        for (var i = -1; i <= 1; i++) b.Spike(new(0.095f * i, 0.05f, 0.03f - 0.02f * i * i), new(0.1f * i, -0.08f + 0.02f * i * i, 0.06f - 0.02f * i * i), 0.058f, 4);
        // The side completes the bone name, and way mirrors the x offsets.
        return b.Pair((way, side) => b.On(rig, $"Arm_{side}").Paint(body.Shade(0.08f), 0.12f).Bar(new(-0.06f * way, 0, 0), new(0.1f * way, -0.02f, 0.03f), 0.09f, 0.07f, 6).Ball(new(0.12f * way, -0.02f, 0.035f), new(0.08f), 7, 4));
    }

    static MeshBuilder Noble(MeshBuilder b) => Bats.Crown(b.On(s_body.Rig, "Crown", new(0, -0.03f, 0), new(-6, 0, 10)), 0.2f);

    static MeshBuilder Bonnet(MeshBuilder b)
    {
        b.On(s_body.Rig, "Crown", new(0, -0.08f, -0.03f), new(-12, 0, 0)).Paint(Color.White, 0.1f).Lathe(12, (0.25f, -0.08f), (0.3f, -0.03f), (0.24f, 0.03f))
            .Paint(Color.Hex("4fb858")).Lathe(11, (0.24f, 0), (0.23f, 0.1f), (0.14f, 0.2f), (0, 0.23f));
        // Still in the place set for the cap, whose top is at 0.23, so the ball at 0.25 sinks into
        // it.
        b.Paint(Color.White).Ball(new(0, 0.25f, 0), new(0.06f), 7, 4);
        return b.On(s_body.Rig, "Jaw", new(0, -0.1f, 0.29f)).Paint(Color.Hex("e63a3a")).Spike(new(0, 0, 0), new(0.14f, 0.05f, -0.02f), 0.06f, 4)
            .Spike(new(0, 0, 0), new(-0.14f, 0.05f, -0.02f), 0.06f, 4).Ball(default, new(0.045f), 6, 4);
    }

    /// <summary>
    /// The factors of t in the loops are whole numbers, so the end of a loop meets its start.
    /// </summary>
    static void Write(Moves m)
    {
        // Rounding the sine to -1, 0 or 1 makes the gaze jump between -26, 0 and 26 degrees
        // instead of gliding.
        m.Loop("Idle", 3, t => Drift(2 * t).Look(8 * Gait.Sin(2 * t), 26 * MathF.Round(Gait.Sin(t + 0.1f))) + Pose.Change.HipTurn(0, 10 * Gait.Sin(t)));
        m.Loop("Run", 0.7f, t => Drift(t).Look(-14) + Pose.Change.HipTurn(18, 0, 5 * Gait.Sin(t)).Tail(22).Wings(0, 30, 0));
        // The added height runs from 0 to 0.36, so the hop only ever lifts him.
        m.Loop("Cheer", 1.4f, t => Drift(2 * t).Look(0, 14 * Gait.Sin(2 * t)) + Pose.Change.At(0, 0.18f + 0.18f * Gait.Sin(t)).Flip(0, 360 * t).HipTurn(-8, 0, 16 * Gait.Sin(2 * t)).Wings(0, 0, 60 + 20 * Gait.Sin(4 * t)).Jaw(-16).Ears(0, 0, 20 * Gait.Sin(2 * t)));
        // The whole of him is aim.
        m.Loop("Beam", 0.36f, t => Drift(0).Look(-4).HipTurn(6, 0, 2 * Gait.Sin(2 * t)).Squash(0.06f + 0.03f * Gait.Sin(t)).Shut(-0.25f).Jaw(-14).Wings(0, 40, 10).Tail(30 + 6 * Gait.Sin(2 * t)));
        m.Once("Attack", 0.5f,
            (0, Drift(0)),
            (0.3f, Drift(0).At(0, 0.12f, -0.16f).HipTurn(-26).Squash(-0.12f).Shut(0.6f).Jaw(10).Wings(0, 30, 50).Tail(-10)),
            (0.47f, Drift(0).At(0, -0.16f, 0.36f).HipTurn(34).Squash(0.1f).Jaw(-30).Shut(-0.2f).Wings(0, -40, 10).Tail(40)),
            (0.58f, Drift(0).At(0, -0.12f, 0.3f).HipTurn(24).Jaw(14)),
            (1, Drift(0)));
        // Swells until there is more of him than of anybody else.
        m.Once("Attack2", 0.6f,
            (0, Drift(0)),
            (0.32f, Drift(0).At(0, -0.2f).Squash(0.34f).Shut(0.8f).Tail(0)),
            (0.47f, Drift(0).At(0, 0.16f, 0.14f).Squash(-0.32f).Shut(-0.25f).Jaw(-26).Wings(0, 0, 80)),
            (0.6f, Drift(0).At(0, 0, 0.1f).Squash(0.18f).Jaw(-10)),
            (0.78f, Drift(0).Squash(-0.06f)),
            (1, Drift(0)));
        // The turn stays at 360 in the later keys; going back to 0 would unwind the spin.
        m.Once("Intro", 1,
            (0, Drift(0).At(0, -0.17f).Squash(0.86f).Shut(0.9f)),
            (0.24f, Drift(0).At(0, -0.17f).Squash(0.78f).Shut(0.9f)),
            (0.46f, Drift(0).At(0, 0.24f).Squash(-0.3f).Flip(0, 200).Shut(0.9f)),
            (0.62f, Drift(0).Flip(0, 360).Squash(0.14f).Shut(0.9f)),
            (0.74f, Drift(0).Flip(0, 360).Shut(-0.2f).Look(0, 30)),
            (0.86f, Drift(0).Flip(0, 360).Look(0, -30).Jaw(-20)),
            (1, Drift(0).Flip(0, 360)));
        // Ends flattened instead of returning to Drift(0) as the attacks do.
        m.Hold("Death", 1,
            (0, Drift(0)),
            (0.24f, Drift(0).At(0, 0.16f).Squash(-0.16f).Shut(-0.25f).Jaw(-30)),
            (0.5f, Drift(0).At(0, -0.5f).Squash(0.3f).Look(-30)),
            (0.7f, Drift(0).At(0, -0.3f).Squash(0.62f).Shut(0.6f).Look(-30)),
            (1, Drift(0).At(0, -0.17f).Squash(0.8f).Shut(0.9f).Look(-30)));
    }

    /// <summary>
    /// Height follows the sine and squash the cosine, a quarter turn apart. Drift(0) is therefore
    /// not the bare rest pose: it has a squash of 0.035 and the arms at 14 degrees.
    /// </summary>
    static Pose Drift(float t) =>
        Pose.Rest.At(0, 0.07f * Gait.Sin(t)).Squash(0.035f * Gait.Cos(t)).Tail(7 * Gait.Sin(t), 0, 7 * Gait.Cos(t)).Wings(0, 10 * Gait.Sin(t), 14 * Gait.Cos(t)).Ears(5 * Gait.Sin(t));
}
