/*
 * Builds the bat figures: one rig, one set of clips and a mesh that differs by colour, with a
 * crown and cloak added for the boss. Bat picks the dye for an asset, Make ties body, mesh and
 * moves together, and Rule sets up the states that play the clips of Write on the finished figure.
 * Winged, Wings and Wing belong together, as they give the bones, the chains and the skin of a
 * pair of wings and must agree on bone names and on the length of the first bone. Robe and Crown
 * are ornaments that work on a builder handed to them.
 */
namespace View;

/// <summary>Bats that have eaten too well: round, furry, on wings that hardly carry them.</summary>
static class Bats
{
    static readonly Body s_body = new(Winged(new Rig()
        .Bone("Root", null, default).Bone("Hip", "Root", new(0, 1.02f, 0)).Bone("Jaw", "Hip", new(0, -0.08f, 0.2f))
        .Bone("Ear_Right", "Hip", new(0.2f, 0.3f, 0.06f)).Bone("Ear_Left", "Hip", new(-0.2f, 0.3f, 0.06f))
        .Bone("Feet", "Hip", new(0, -0.36f, -0.04f)), "Hip", new(0.32f, 0.12f, -0.06f), 0.42f))
    {
        Chains = [.. Wings, new(Part.Ears, 0, "Ear_Right"), new(Part.Ears, 0, "Ear_Left") { IsLeft = true }, new(Part.Tail, 0, "Feet")],
    };

    /// <summary>
    /// Has to stay below s_body: static fields are set in the order they are written, and this one
    /// takes the body as it is at that moment.
    /// </summary>
    static readonly Moves s_moves = new(s_body, Write);

    /// <summary>Wings of two bones on either side of a rig.</summary>
    public static Rig Winged(Rig rig, string bone, Vector3 shoulder, float span)
    {
        // Bone adds to the rig in place, so its result can be dropped and the same rig returned.
        // The factor way flips x for the left side: with shoulder x 0.32 and span 0.42, the second
        // joints lie at 0.74 and -0.74. The first bone must exist before the second names it as
        // its parent.
        foreach (var (side, way) in new[] { ("Right", 1), ("Left", -1) })
            rig.Bone($"Wing_{side}_1", bone, shoulder * new Vector3(way, 1, 1)).Bone($"Wing_{side}_2", $"Wing_{side}_1", new(span * way, 0, 0));
        return rig;
    }

    public static Chain[] Wings => [new(Part.Wings, 0.05f, "Wing_Right_1", "Wing_Right_2"), new(Part.Wings, 0.05f, "Wing_Left_1", "Wing_Left_2") { IsLeft = true }];

    /// <summary>
    /// Null tells the caller that the asset is not a bat. A new bat needs an arm here, or it falls
    /// through to null.
    /// </summary>
    [FigureFamily]
    static Figure? Bat(CharacterAsset asset) => asset switch
    {
        CharacterAsset.Bat => Make(asset, Dye.Of("7a5a8c", "e8a8b4", "4a3260", "c86a80", "ffe27a")),
        CharacterAsset.BatBoss => Make(asset, Dye.Of("a83a4a", "f5b088", "5a1c34", "f2b632", "ffe27a")),
        CharacterAsset.BatFire or CharacterAsset.BatFrost or CharacterAsset.BatVoid => Make(asset, Dye.For(asset, Dye.Fire)),
        _ => null,
    };

    static Figure Make(CharacterAsset asset, Dye dye) => new(s_body, b => Carve(b, asset, dye), s_moves)
    {
        Shadow = 0.9f, Muzzle = ("Jaw", new(0, 0, 0.25f)), Finish = (figure, _) => Rule(figure),
    };

    static MeshBuilder Carve(MeshBuilder b, CharacterAsset asset, Dye dye)
    {
        var rig = s_body.Rig;
        b.On(rig, "Hip").IsRound = true;
        b.Paint(dye.Skin, dye.Glow).Ball(default, new(0.4f, 0.4f, 0.37f), 11, 8);
        b.Paint(dye.Light).Ball(new(0, -0.11f, 0.1f), new(0.29f, 0.27f, 0.3f), 9, 6);
        b.IsRound = false;
        // Fur stands up between the ears.
        b.Paint(dye.Skin.Shade(0.14f), dye.Glow).Spike(new(0, 0.34f, 0.05f), new(0.04f, 0.52f, 0.1f), 0.09f, 4).Spike(new(0.07f, 0.34f, 0), new(0.14f, 0.46f, 0.02f), 0.07f, 4)
            .Spike(new(-0.07f, 0.34f, 0), new(-0.11f, 0.47f, 0.02f), 0.07f, 4);
        var isPlain = dye.Element == ElementType.NONE;
        b.Eye(new(0.155f, 0.11f, 0.3f), 0.13f, isPlain ? Color.Hex("d8702a") : dye.Dark, isPlain ? null : dye.Eye, 1.15f, glow: isPlain ? 0 : 0.8f)
            .Eye(new(-0.155f, 0.11f, 0.3f), 0.13f, isPlain ? Color.Hex("d8702a") : dye.Dark, isPlain ? null : dye.Eye, 1.15f, glow: isPlain ? 0 : 0.8f);
        b.Paint(dye.Dark).Ball(new(0, 0.02f, 0.39f), new(0.06f, 0.045f, 0.04f), 6, 3);
        // Runs once for each side, with way 1 for Right and -1 for Left. To mirror a part, the x
        // offset and the turns about y and z take the factor way, while the turn about x stays as
        // it is.
        b.Pair((way, side) =>
        {
            // Lids hang low: it is always a little cross.
            b.On(rig, "Hip", new(0.16f * way, 0.245f, 0.31f), new(-20, 20 * way, 14 * way)).Paint(dye.Skin.Shade(-0.2f), dye.Glow).Box(default, new(0.22f, 0.07f, 0.09f), 0.9f, 0.02f);
            b.On(rig, $"Ear_{side}", default, new(-4, 16 * way, -24 * way)).Paint(dye.Skin, dye.Glow).Plate(0.09f, 0.05f, new(-0.13f, -0.04f), new(-0.12f, 0.2f), new(0, 0.42f), new(0.11f, 0.2f), new(0.13f, -0.04f));
            b.At(rig.PlaceOf($"Ear_{side}") + new Vector3(0, 0, 0.03f), new(-4, 16 * way, -24 * way)).Paint(dye.Light).Plate(0.07f, 0.03f, new(-0.08f, 0), new(-0.07f, 0.18f), new(0, 0.33f), new(0.07f, 0.18f), new(0.08f, 0));
            b.On(rig, "Feet", new(0.1f * way, 0, 0)).Paint(dye.Dark).Bar(default, new(0, -0.1f, 0.02f), 0.045f, 0.03f, 5).Spike(new(0, -0.08f, 0), new(0.05f, -0.14f, 0.08f), 0.03f, 4).Spike(new(0, -0.08f, 0), new(-0.05f, -0.14f, 0.08f), 0.03f, 4);
            Wing(b, rig, way, side, 0.42f, 0.5f, 0.5f, dye.Trim, dye.Dark, dye.Glow);
        });
        // On is needed here: Wing clears Bend when it is done but leaves Place set to its own
        // shoulder, mirrored on the left side, and a shape added without a new place would land
        // there.
        b.On(rig, "Jaw").Paint(Color.Hex("4a1030")).Ball(new(0, -0.02f, 0.13f), new(0.11f, 0.05f, 0.06f), 7, 4);
        b.Paint(Color.White, 0.25f).Spike(new(0.07f, 0.02f, 0.17f), new(0.06f, -0.11f, 0.19f), 0.03f, 4).Spike(new(-0.07f, 0.02f, 0.17f), new(-0.06f, -0.11f, 0.19f), 0.03f, 4);
        if (asset == CharacterAsset.BatBoss)
        {
            Crown(b.On(rig, "Hip", new(0, 0.28f, 0), new(-8, 0, 4)), 0.29f);
            // The cloak hangs on a collar of fur.
            b.On(rig, "Hip", new(0, -0.02f, -0.02f), new(-24, 0, 0)).Paint(Color.Hex("fff8ea")).Lathe(9, (0.4f, -0.1f), (0.47f, -0.02f), (0.4f, 0.06f));
            b.On(rig, "Hip", new(0, 0, -0.36f), new(-52, 0, 0))
                .Paint(Color.Hex("c8324a")).Plate(0.06f, 0.03f, new(-0.28f, 0.06f), new(0.28f, 0.06f), new(0.5f, -0.62f), new(0.2f, -0.54f), new(0, -0.66f), new(-0.2f, -0.54f), new(-0.5f, -0.62f));
        }
        return dye.Grow(b.On(rig, "Hip", new(0, 0.3f, -0.16f), new(-34, 0, 0)), 0.34f);
    }

    /// <summary>A king's cloak: fur around the shoulders, and red that spreads out behind, so that it shows from above.</summary>
    public static void Robe(MeshBuilder b, Rig rig, float wide)
    {
        // IsOpen stays on the builder until it is changed, so it is set for the collar alone and
        // put back before the cloak. The rig needs a bone called UpperBack, which the bat's own
        // has not; the bat boss gets its cloak in Carve.
        b.IsOpen = true;
        b.On(rig, "UpperBack", new(0, 0.12f, -0.08f), new(-12, 0, 0)).Paint(Color.Hex("fff8ea")).Lathe(8, (wide * 0.86f, -0.08f), (wide, 0.02f), (wide * 0.74f, 0.12f));
        b.IsOpen = false;
        b.On(rig, "UpperBack", new(0, 0.08f, -wide * 0.7f), new(-62, 0, 0))
            .Paint(Color.Hex("c8324a")).Plate(0.08f, 0, new(-wide * 0.7f, 0.08f), new(wide * 0.7f, 0.08f), new(wide * 1.25f, -0.95f), new(wide * 0.5f, -0.86f), new(0, -1), new(-wide * 0.5f, -0.86f), new(-wide * 1.25f, -0.95f));
    }

    /// <summary>A crown of gold with a red stone, for whoever rules the rest.</summary>
    public static MeshBuilder Crown(MeshBuilder b, float size)
    {
        b.IsOpen = true;
        b.Paint(Color.Hex("f7b731"), 0.15f).Lathe(8, (size, 0), (size * 1.12f, size * 0.5f));
        b.IsOpen = false;
        for (var i = 0; i < 5; i++)
        {
            // The quarter turn added to the angle puts the first of the five points at cos 0 and
            // sin 1, straight ahead on z, right above the stone. The caller places the builder
            // first, and the sizes below scale with size.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + MathF.PI / 2);
            var rim = new Vector3(cos, 0, sin) * size;
            b.Paint(Color.Hex("f7b731"), 0.15f).Spike(rim * 0.98f + new Vector3(0, size * 0.4f, 0), rim * 1.3f + new Vector3(0, size * 1.15f, 0), size * 0.34f, 4);
        }
        return b.Paint(Color.Hex("e2463f"), 0.4f).Ball(new(0, size * 0.26f, size * 1.04f), new Vector3(0.2f, 0.22f, 0.12f) * size, 5, 3);
    }

    /// <summary>Skin between long fingers, from a shoulder through one joint to the tip.</summary>
    public static MeshBuilder Wing(MeshBuilder b, Rig rig, int way, string side, float near, float far, float deep, Color skin, Color bone, float glow = 0)
    {
        var (first, second) = (rig[$"Wing_{side}_1"], rig[$"Wing_{side}_2"]);
        var shoulder = rig.PlaceOf(first);
        // Shares each point between the two bones by its distance from the shoulder, over a band
        // 0.1 wide around the joint. With near 0.42 the second bone has no hold at 0.37, half at
        // 0.42 and full at 0.47. So near must match the span given to Winged, or the skin folds
        // beside the joint.
        b.Bend = point => (first, second, Math.Clamp((MathF.Abs(point.X - shoulder.X) - near) / 0.1f + 0.5f, 0, 1));
        // The wing is drawn for the right side from its shoulder at zero, then mirrored, then
        // moved. The other way round, the shoulder's own x would be mirrored too.
        b.Place = Matrix4x4.CreateScale(way, 1, 1) * Matrix4x4.CreateTranslation(shoulder);
        var span = near + far;
        // Here x runs from shoulder to tip and y from the front edge back. The depth shrinks from
        // deep at the shoulder to 0.38 of it at the tip, and the sine cuts three bays of up to 30
        // percent between the fingers: at x 0.5 with deep 0.5 it is 0.5 * 0.845 * 0.7, about 0.3.
        // The bars below use the same Front, which keeps them on the edge.
        b.Paint(skin, glow).Sheet(6, 2, 0.03f, (x, y) => new(x * span, 0.06f * MathF.Sin(x * 3) - 0.05f * y, Front(x) - deep * (1 - 0.62f * x * x) * (1 - 0.3f * MathF.Abs(MathF.Sin(x * 3 * MathF.PI))) * y));
        b.Paint(bone).Bar(default, new(near, 0.08f, Front(near / span)), 0.05f, 0.04f, 5).Bar(new(near, 0.08f, Front(near / span)), new(span, 0.03f, Front(1)), 0.04f, 0.012f, 5);
        b.Spike(new(near, 0.06f, Front(near / span)), new(near + 0.02f, 0.1f, Front(near / span) + 0.16f), 0.035f, 4);
        b.Bend = null;
        return b;

        static float Front(float x) => 0.2f * MathF.Sin(x * 2.6f);
    }

    /// <summary>The wings drive the rest: each beat lifts the belly, and the feet dangle after.</summary>
    static void Write(Moves m)
    {
        m.Loop("Fly", 0.42f, t => Flap(t));
        // Starts on Flap(0) and ends on Flap(1), which is the same point of the beat, so Fly can
        // take over without a jump.
        m.Once("Attack", 0.55f,
            (0, Flap(0)),
            (0.3f, Flap(0).At(0, 0.16f, -0.2f).HipTurn(-34).Jaw(10).Wings(10, -20, 50)),
            (0.44f, Flap(0.5f).At(0, -0.16f, 0.4f).HipTurn(26).Jaw(34).Wings(-10, 30, -34)),
            (0.58f, Flap(0.5f).At(0, -0.1f, 0.3f).HipTurn(14).Jaw(0).Wings(-10, 20, -20)),
            (1, Flap(1)));
        m.Loop("Dash", 0.24f, t => Flap(t).At(0, -0.1f).HipTurn(40, 0, 0).Wings(0, 40, 14 + 16 * Gait.Cos(t)).Jaw(24).Tail(50).Ears(-40));
        m.Once("Execute", 0.4f, (0, Flap(0)), (0.35f, Flap(0).At(0, 0.2f).HipTurn(-20).Wings(0, -10, 60)), (0.55f, Flap(0.5f).At(0, -0.1f, 0.2f).HipTurn(20).Wings(0, 20, -50).Jaw(30)), (1, Flap(1)));
        m.Once("Flinch", 0.3f, (0, Flap(0)), (0.3f, Flap(0).At(0, 0.06f, -0.2f).HipTurn(-30, 0, 22).Wings(0, 30, 40).Jaw(26).Ears(30)), (1, Flap(1)));
    }

    /// <summary>
    /// The wings go by the cosine and the body by the sine, so the body follows a quarter beat
    /// behind, less the small lead of 0.05. The wing angle falls from 40 at t 0 to -28 at t 0.5,
    /// and the belly is highest at about 0.2, in the middle of the downstroke.
    /// </summary>
    static Pose Flap(float t) =>
        Pose.Rest.At(0, 0.09f * Gait.Sin(t + 0.05f)).HipTurn(-5 + 5 * Gait.Sin(t)).Squash(0.03f * Gait.Cos(t + 0.1f))
            .Wings(6 * Gait.Sin(t), 8 * Gait.Sin(t), 6 + 34 * Gait.Cos(t)).Tail(16 * Gait.Sin(t)).Ears(8 * Gait.Sin(t));

    static void Rule(SceneObject figure)
    {
        // Both must be there when this runs, as the null checks are waived. The states below bear
        // the names of the clips in Write, and player looks clips up by those names, so rename
        // them together.
        var (player, armature) = (figure.Get<ClipPlayer>()!, figure.Transform.FindDeep("Armature")!);
        var machine = figure.Add<StateMachine>();
        machine.Add("Fly").On("attackRanged", "Attack", 0.05f).On("DashActivated", "Dash").On("ExecutionMidpoint", "Execute", 0.05f).On("Flinch", "Flinch", 0.05f).OnFrame = m =>
        {
            // A standing bat still beats at 0.8 of full speed. The lean reaches its limit of 14
            // degrees at a VelocityY of about 4.7 and 18 degrees at a VelocityX of 4.5. No other
            // state here sets the lean, so it stays as Fly left it until Fly runs again.
            player["Fly"]!.Speed = Math.Clamp(m.GetFloat("animationspeed"), 0.8f, 2);
            armature.LocalRotation = Rotations.Euler(Math.Clamp(m.GetFloat("VelocityY") * 3, -14, 14), 0, Math.Clamp(m.GetFloat("VelocityX") * -4, -18, 18));
        };
        machine.Add("Attack").On("Flinch", "Flinch", 0.05f).AtEnd("Fly").OnFrame = m => player["Attack"]!.Speed = Math.Clamp(m.GetFloat("attackspeed") * 0.55f, 0.8f, 3);
        // Dash is a loop and has no end to wait for, so the clock ends it: past 1.2, which is five
        // rounds of 0.24. That needs a Time that counts on over the rounds.
        machine.Add("Dash").On("ExecutionMidpoint", "Execute", 0.05f).On("Flinch", "Flinch", 0.05f).To("Fly", m => player["Dash"]!.Time > 1.2f);
        machine.Add("Execute").AtEnd("Fly");
        machine.Add("Flinch").AtEnd("Fly");
    }
}
