/*
 * Builds the body, trunk and ears shared by upright plush pets. Make gives the rig first; a Plush
 * then wraps that Body, and Trunk and Ears hang their shapes on its bones by name, so an ear bone
 * renamed in Make must be renamed in Ears too. Both drawing methods work on the caller's
 * MeshBuilder, hand it back for chaining and leave IsRound false.
 */
namespace View;

/// <summary>Pets that walk on two short legs: a belly, four paws, and a head as large as all the rest.</summary>
sealed record Plush(Body Body, float Fat = 1)
{
    public Rig Rig => Body.Rig;
    public Vector3 Head { get; init; } = new(0.38f, 0.34f, 0.34f);
    /// <summary>
    /// Made anew at each read, so it follows a Head set through an initialiser.
    /// </summary>
    public Globe Skull => new(Rig, "Head", new(0, 0.24f, 0.02f), Head);

    /// <summary>A body with ears and a tail of two bones behind.</summary>
    public static Body Make(float legs = 0.42f, float trunk = 0.66f, float arms = 0.66f, float shoulders = 0.9f, float hips = 0.95f, float ears = 0.26f, float tail = 0.2f) =>
        Body.Biped(legs, trunk, arms, shoulders, hips, rig => rig
            .Bone("Eyes", "Head", new(0, 0.3f, 0)).Bone("Ear_Right", "Head", new(ears, 0.46f, 0)).Bone("Ear_Left", "Head", new(-ears, 0.46f, 0))
            .Bone("Tail_1", "Hip", new(0, 0, -0.22f)).Bone("Tail_2", "Tail_1", new(0, 0, -tail))) with
        {
            Step = 1, Chains = [new(Part.Tail, 0.06f, "Tail_1", "Tail_2"), new(Part.Ears, 0.03f, "Ear_Right"), new(Part.Ears, 0.03f, "Ear_Left") { IsLeft = true }],
        };

    /// <summary>All but the head. The belly is where the second colour shows.</summary>
    public MeshBuilder Trunk(MeshBuilder b, Color fur, Color belly, Color arms, Color legs, float glow = 0)
    {
        var high = Rig.PlaceOf("MiddleBack").Y - 0.04f;
        b.IsRound = true;
        // Colours an ellipse on the front only, as Z must be above 0. Fat moves its edge along
        // with the trunk rings: at 0.92 it reaches 0.19 * 0.92 = 0.175 sideways and 0.221 up and
        // down.
        b.Pattern = place => new Vector3(place.X / 0.19f, (place.Y - high) / 0.24f, 0).Length() < Fat && place.Z > 0 ? belly : null;
        b.Paint(fur, glow).Tube(Rig, 12,
            ("Hip", new(0, -0.17f, 0), 0.16f * Fat),
            ("Hip", new(0, -0.08f, 0.01f), 0.26f * Fat),
            ("LowerBack", new(0, -0.01f, 0.02f), 0.3f * Fat),
            ("MiddleBack", new(0, 0, 0.015f), 0.29f * Fat),
            ("UpperBack", new(0, 0, 0), 0.25f * Fat),
            ("UpperBack", new(0, 0.11f, 0), 0.17f * Fat));
        // Cleared before the limbs, or parts of them inside the ellipse would turn belly coloured.
        b.Pattern = null;
        b.Pair((way, side) =>
        {
            b.Paint(arms, glow).Tube(Rig, 6, ($"Arm_{side}_001", new(-0.08f * way, 0.01f, 0), 0.08f), ($"Arm_{side}_001", 0.1f), ($"Arm_{side}_002", 0.1f), ($"Hand_{side}_001", 0.085f));
            b.On(Rig, $"Hand_{side}_001", new(0, -0.03f, 0.01f)).Ball(default, new(0.105f), 7, 5);
            b.Paint(legs, glow).Tube(Rig, 6, ($"Leg_{side}_001", 0.11f), ($"Foot_{side}_001", new(0, 0.02f, 0), 0.1f));
            b.On(Rig, $"Foot_{side}_001", new(0.01f * way, -0.045f, 0.05f)).Ball(default, new(0.115f, 0.075f, 0.16f), 8, 4);
        });
        b.IsRound = false;
        return b;
    }

    /// <summary>Round ears, darker or rosy inside.</summary>
    public MeshBuilder Ears(MeshBuilder b, Color outside, Color inside, float size, float tilt = 14) => b.Pair((way, side) =>
    {
        b.IsRound = true;
        b.On(Rig, $"Ear_{side}", new(0, 0.02f, 0), new(-8, 10 * way, -tilt * way)).Paint(outside).Ball(default, new(size, size, size * 0.45f), 9, 5);
        b.IsRound = false;
        // Has no On of its own: it keeps the place and turn of the ear, and at 0.66 of the size
        // leaves a rim of the outside colour.
        b.Paint(inside).Dome(new(0, -0.01f, size * 0.3f), new(size * 0.66f, size * 0.66f, size * 0.26f), 8);
    });
}
