/*
 * Builds the walking fish, from bones to mesh to movement. Fishy answers for assets whose name
 * starts with "Fishy", reads size and kind from that name, and picks one of two bodies that share
 * the clips from Write. Carve then builds the mesh on that body's rig, with Skull, Jaw and Fins
 * adding to the same MeshBuilder. The builder carries its place, paint, IsOpen, IsRound and
 * Pattern from one call to the next, so the order of calls matters and a flag that is set has to
 * be cleared again.
 */
using static View.Stances;

namespace View;

/// <summary>Fish that learnt to walk before they learnt manners: a mouth on two legs. The big ones swallow a hero whole.</summary>
static class Fishies
{
    /// <summary>
    /// Only s_own goes through Dye.For, which may colour it by asset. The shark takes its own dye
    /// as it is.
    /// </summary>
    static readonly Dye s_own = Dye.Of("2fb8a4", "f7e6b4", "1f7f86", "f58a3c", "fff2b0"), s_shark = Dye.Of("47bff4", "f4f6ff", "2a7fc4", "2f8fd8", "ffffff");
    static readonly Color s_mouth = Color.Hex("a92643"), s_throat = Color.Hex("4a1030");

    /// <summary>
    /// Both sets run the same Write and differ in proportions alone, so a clip changed there
    /// changes for small and big fish alike.
    /// </summary>
    static readonly Moves s_small = new(Finned(0.62f, 0.5f, 0.95f, 1.05f, 0.95f), Write), s_big = new(Finned(0.6f, 0.78f, 1.3f, 1.5f, 1.25f), Write);

    /// <summary>
    /// Adds a jaw, a fin and a two-part tail to the biped. The names in Chains must match these
    /// bones, and setting Chains here replaces whatever Body.Biped put there. The head fin goes
    /// under Part.Ears, which is how the Ears call in Waddle reaches it.
    /// </summary>
    static Body Finned(float legs, float trunk, float arms, float shoulders, float hips) => Body.Biped(legs, trunk, arms, shoulders, hips, rig => rig
        .Bone("Jaw", "Head", new(0, 0.1f, -0.24f)).Bone("Fin", "Head", new(0, 0.53f, -0.14f)).Bone("Tail_1", "Hip", new(0, 0.06f, -0.24f)).Bone("Tail_2", "Tail_1", new(0, 0, -0.26f))) with
    {
        Chains = [new(Part.Tail, 0.06f, "Tail_1", "Tail_2"), new(Part.Ears, 0.04f, "Fin")],
    };

    /// <summary>
    /// Returns null for an asset of another family. The name decides everything else, so renaming
    /// an asset can change its size, teeth or crown.
    /// </summary>
    [FigureFamily]
    static Figure? Fishy(CharacterAsset asset)
    {
        var name = asset.ToString();
        if (!name.StartsWith("Fishy")) return null;
        var isShark = name.Contains("Shark");
        // A shark is big even without "Elite" in its name. "Boss" has no say in size: it only
        // brings the crown, the robe and the golden teeth.
        var isBig = isShark || name.Contains("Elite");
        var dye = isShark ? s_shark : Dye.For(asset, s_own);
        // The mesh must be carved on the rig of the very body these moves animate, which is why
        // moves.Body.Rig is handed to Carve below.
        var moves = isBig ? s_big : s_small;
        return new(moves.Body, b => Carve(b, moves.Body.Rig, name, dye, isBig, isShark), moves)
        {
            Scale = isBig ? 1.08f : 0.95f, Shadow = isBig ? 1.6f : 1.1f, Muzzle = ("Head", new(0, 0.12f, 0.5f)),
            Finish = isBig ? null : (_, skeleton) => Figures.Hold(skeleton, "WeaponPrimary", Tools.Trident(dye)),
        };
    }

    /// <summary>
    /// Works from trunk to head to limbs, and ends in one of two ways: a boss gets robe and crown,
    /// others get the mark of their dye.
    /// </summary>
    static MeshBuilder Carve(MeshBuilder b, Rig rig, string name, Dye dye, bool isBig, bool isShark)
    {
        var isPlain = dye.Element == ElementType.NONE;
        // The measure that trunk, skull, jaw and teeth are multiplied by, so that they still fit
        // each other when it changes.
        var wide = isBig ? 0.5f : 0.37f;
        // Rings from the hip upwards. With wide at 0.5 the radii are 0.31, 0.44, 0.47, 0.36 and
        // 0.34, and the upper two slide back by 0.135 and 0.15.
        b.Paint(dye.Skin, dye.Glow).Tube(rig, 10,
            ("Hip", new(0, -0.14f, 0), wide * 0.62f),
            ("Hip", new(0, 0.02f, 0), wide * 0.88f),
            ("UpperBack", new(0, -0.06f, -0.03f), wide * 0.94f),
            ("UpperBack", new(0, 0.07f, -wide * 0.27f), wide * 0.72f),
            ("UpperBack", new(0, 0.4f, -wide * 0.3f), wide * 0.68f));
        b.On(rig, "LowerBack", new(0, -0.04f, wide * 0.4f)).Paint(dye.Light, dye.Glow).Ball(default, new(wide * 0.72f, isBig ? 0.26f : 0.2f, wide * 0.55f), 9, 5);
        Skull(b, rig, dye, wide, isBig, isShark, name.Contains("Boss"));
        Jaw(b, rig, dye, wide, isBig);

        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            // Small ones stare, big ones glare.
            var place = isBig ? new Vector3(wide * 0.42f * way, 0.42f, wide * 0.82f) : new(wide * 0.6f * way, 0.48f, wide * 0.54f);
            // The shark is tested before the plain dye, so its eye colour is clear whatever its
            // element. A plain fish passes no second colour and no glow.
            b.On(rig, "Head").Eye(place, isShark ? 0.125f : isBig ? 0.105f : 0.15f, isShark ? Color.Clear : isPlain ? Color.Hex("e8a03c") : dye.Dark, isPlain ? null : dye.Eye, 1.05f, isBig ? 22 : 28, isPlain ? 0 : 0.8f);
            // Brows sit 0.13 or 0.15 above the eye. Their turn and tilt are multiplied by way, so
            // the two sides mirror each other.
            if (isBig)
                b.On(rig, "Head", place + new Vector3(0.01f * way, isShark ? 0.15f : 0.13f, 0), new(-20, 22 * way, 24 * way))
                    .Paint(dye.Dark.Shade(-0.25f), dye.Glow).Box(default, new(0.25f, 0.075f, 0.11f), 0.85f, 0.02f);
        }
        Fins(b, rig, dye, wide, isBig, isShark);
        // Sideways offsets are multiplied by way, and side goes into the bone names, so one body
        // of code makes both halves.
        b.Pair((way, side) =>
        {
            var thick = isBig ? 0.16f : 0.1f;
            b.Paint(dye.Skin, dye.Glow).Tube(rig, 7,
                ($"Arm_{side}_001", new(-0.08f * way, 0.02f, 0), thick),
                ($"Arm_{side}_001", thick * 1.05f),
                ($"Arm_{side}_002", thick * 0.76f),
                ($"Arm_{side}_002", new(0.02f * way, -0.12f, 0), thick * 0.95f),
                ($"Hand_{side}_001", thick * 0.78f));
            b.Paint(dye.Light, dye.Glow).Fist(rig, side, isBig ? 0.21f : 0.135f);
            // Thins towards the foot: 0.192, 0.144 and 0.112 for a big fish, 0.12, 0.09 and 0.07
            // for a small one.
            b.Paint(dye.Skin.Shade(-0.06f), dye.Glow).Tube(rig, 6, ($"Leg_{side}_001", thick * 1.2f), ($"Leg_{side}_002", thick * 0.9f), ($"Foot_{side}_001", thick * 0.7f));
            b.On(rig, $"Foot_{side}_001", new(0, -0.07f, 0)).Paint(dye.Trim, dye.Glow).Box(new(0, 0, 0.1f), new(isBig ? 0.36f : 0.28f, 0.08f, 0.42f), 0.86f, 0.025f);
        });
        // A boss never gets here, so it carries no mark where its crown goes.
        if (!name.Contains("Boss")) return dye.Mark(b, rig, new(0, isBig ? 0.56f : 0.55f, 0.02f), isBig ? 0.6f : 0.46f);
        Bats.Robe(b, rig, 0.56f);
        return Bats.Crown(b.On(rig, "Head", new(0, 0.57f, -0.04f), new(-4, 0, 5)), 0.32f);
    }

    /// <summary>A dome with a red roof of a mouth below, darker on its back. The shark's runs up into a point, like a drop.</summary>
    static void Skull(MeshBuilder b, Rig rig, Dye dye, float wide, bool isBig, bool isShark, bool isKing)
    {
        var back = Color.Lerp(dye.Skin, dye.Dark, 0.45f);
        // Both flags stay on the builder until they are cleared after the dome. Left on, they
        // would also apply to the mouth and teeth.
        b.On(rig, "Head").IsRound = b.IsOpen = true;
        // Chooses the colour by position: the darker back above the given height or far enough
        // behind, which is 0.33 with wide at 0.5. Null leaves the skin colour. It must be cleared
        // before the mouth, whose rear would otherwise turn dark as well.
        b.Pattern = middle => middle.Y > (isShark ? 0.66f : 0.5f) || middle.Z < -wide * 0.66f ? back : null;
        b.Paint(dye.Skin, dye.Glow);
        // Pairs of radius and height, from the rim at 0.19 up to a radius of 0 that closes the
        // top. The shark's ends at 0.95, the other at 0.63.
        if (isShark) b.Lathe(12, (wide * 0.94f, 0.19f), (wide, 0.27f), (wide * 0.94f, 0.41f), (wide * 0.68f, 0.58f), (wide * 0.34f, 0.75f), (wide * 0.1f, 0.9f), (0, 0.95f));
        else b.Lathe(12, (wide * 0.95f, 0.19f), (wide * 1.02f, 0.27f), (wide * 0.95f, 0.43f), (wide * 0.64f, 0.57f), (0, 0.63f));
        b.IsRound = b.IsOpen = false;
        b.Pattern = null;
        // Closes the dome from below. Its last ring, at height 0.2, is slightly narrower than the
        // dome's rim at 0.19, so the edge stays inside.
        b.Paint(s_mouth, 0.15f).Lathe(10, (0, -0.14f), (wide * 0.6f, -0.1f), (wide * 0.84f, 0.06f), (wide * 0.92f, 0.2f));
        // Kings can afford teeth of gold.
        b.Paint(isKing ? Color.Hex("ffc83a") : Color.White, 0.25f);
        var teeth = isBig ? 7 : 5;
        for (var i = 0; i < teeth; i++)
        {
            // Angle 0 points straight ahead, as sin gives x and cos gives z. Seven teeth run from
            // -1.02 to 1.02 radians, five places from -0.8 to 0.8.
            var (sin, cos) = MathF.SinCos((i - (teeth - 1) / 2f) * (isBig ? 0.34f : 0.4f));
            var rim = new Vector3(sin, 0, cos) * wide * 0.93f;
            // Small fish skip the odd places, so their five leave three teeth, at -0.8, 0 and 0.8.
            // The roots start at 0.22, above the rim, and so are hidden in the head.
            if (isBig || i % 2 == 0) b.Spike(rim + new Vector3(0, 0.22f, 0), rim * 0.99f + new Vector3(0, isShark ? 0.02f : isBig ? 0.08f : 0.09f, 0), isBig ? 0.08f : 0.055f, 4);
        }
    }

    static void Jaw(MeshBuilder b, Rig rig, Dye dye, float wide, bool isBig)
    {
        // The bone is the hinge, 0.24 behind the head's centre. Adding 0.24 brings the bowl back
        // under the skull, and 0.16 * wide pushes it a little further forward, while it still
        // turns about the hinge.
        b.On(rig, "Jaw", new(0, 0, 0.24f + 0.16f * wide)).IsOpen = true;
        // The scale stands on the left so that it works first, in the bowl's own space. The other
        // way round it would shrink the offset from the hinge too. Throat, tongue and teeth below
        // share this place and are shortened with it.
        b.Place = Matrix4x4.CreateScale(1, 1, 0.86f) * b.Place;
        b.Paint(dye.Light, dye.Glow).Lathe(11, (wide * 0.5f, -0.27f), (wide * 0.9f, -0.19f), (wide * 1.03f, -0.08f), (wide * 0.92f, -0.07f));
        b.IsOpen = false;
        // A shallow dish for the throat, then the tongue. The last Paint is for the teeth in the
        // loop.
        b.Paint(s_throat).Lathe(9, (wide * 0.92f, -0.1f), (0, -0.13f)).Paint(s_mouth.Shade(0.25f)).Box(new(0, -0.09f, wide * 0.4f), new(wide * 0.8f, 0.08f, wide), 0.8f, 0.02f)
            .Paint(Color.White, 0.25f);
        // Counts -2.5, -1.5 and so on to 2.5: six teeth and none in the middle. On a big fish the
        // nearest stand at 0.2 radians to either side, so the upper middle tooth comes down
        // between them.
        for (var i = -2.5f; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * (isBig ? 0.4f : 0.46f));
            var rim = new Vector3(sin, 0, cos) * wide * 0.94f;
            b.Spike(rim + new Vector3(0, -0.1f, 0), rim + new Vector3(0, isBig ? 0.1f : 0.02f, 0), isBig ? 0.075f : 0.045f, 4);
        }
    }

    /// <summary>One like a sail, two like ears, and a tail.</summary>
    static void Fins(MeshBuilder b, Rig rig, Dye dye, float wide, bool isBig, bool isShark)
    {
        // The quarter turn stands the flat outline along the body instead of across it. The paint
        // set here also serves the shark's fin on the next line.
        b.On(rig, "Fin", default, new(0, 90, 0)).Paint(isShark ? dye.Dark : dye.Trim, dye.Glow);
        // The shark's fin moves to UpperBack, so it doesn't follow the Fin bone when the others'
        // sail sways.
        if (isShark) b.On(rig, "UpperBack", new(0, 0.1f, -wide * 0.8f), new(0, 90, 0)).Plate(0.12f, 0.06f, new(0.12f, -0.16f), new(-0.1f, -0.3f), new(-0.44f, 0.16f), new(-0.05f, 0.16f));
        else b.Plate(0.08f, 0.03f, new(0.3f, -0.02f), new(-0.3f, -0.1f), new(-0.4f, 0.12f), new(-0.22f, 0.14f), new(-0.14f, 0.34f), new(0.02f, 0.2f), new(0.14f, 0.3f));
        // The left outline is the right one with x negated and the points in reverse order.
        // Negating x alone would make the outline run the other way round.
        b.Pair((way, _) => b.On(rig, "Head", new(wide * 0.9f * way, 0.3f, -0.1f), new(0, -30 * way, 0)).Paint(isShark ? dye.Dark : dye.Trim, dye.Glow).Plate(0.06f, 0.03f, way > 0
            ? [new(0, -0.08f), new(0, 0.12f), new(0.26f, 0.24f), new(0.2f, 0.08f), new(0.26f, -0.04f)] : [new(-0.26f, -0.04f), new(-0.2f, 0.08f), new(-0.26f, 0.24f), new(0, 0.12f), new(0, -0.08f)]));
        // The first ring lies 0.1 ahead of Tail_1, which is inside the trunk, so no gap shows
        // where the tail begins.
        b.Paint(dye.Skin, dye.Glow).Tube(rig, 6, ("Tail_1", new(0, 0, 0.1f), isBig ? 0.26f : 0.18f), ("Tail_1", new(0, 0, -0.1f), isBig ? 0.16f : 0.11f), ("Tail_2", 0.07f));
        b.On(rig, "Tail_2", default, new(0, 90, 0)).Paint(isShark ? dye.Dark : dye.Trim, dye.Glow).Plate(0.07f, 0.03f, new(0.02f, 0), new(-0.3f, -0.26f), new(-0.2f, 0), new(-0.3f, 0.3f));
    }

    /// <summary>
    /// Fills one Moves with named clips. Key times are fractions of the clip, not of a second: 0.5
    /// in a clip of 1.3 is reached at 0.65.
    /// </summary>
    static void Write(Moves m)
    {
        // The pose that most clips start from and return to. It is reused after each call on it,
        // so those calls must give a new pose and leave this one alone.
        var stance = Ready.Spine(4, 4).Look(0, -12).Right(50, -34, 0.8f).AimRight(10, 84).Left(54, -40, 0.8f).Jaw(4);
        m.Loop("Idle", 1.3f, (0, stance), (0.5f, stance.Hips(0, -0.08f).Spine(8, 6).Jaw(16).Tail(8, 14)), (1, stance.Tail(0, -4)));
        m.Loop("Run", 0.44f, t => Waddle(t, 0.34f, 14));
        m.Loop("Run2", 0.42f, t => Waddle(t, 0.38f, 24).Jaw(34).Hands(30, 10 + 10 * Gait.Sin(2 * t), 0.95f));
        m.Loop("Panic", 0.34f, t => Waddle(t, 0.28f, -6).RightAt(0.5f, 0.9f, 0.4f * Gait.Sin(2 * t)).LeftAt(0.5f, 0.9f, -0.4f * Gait.Sin(2 * t)).Jaw(40));
        // Shared by the FlameBreath loop and the last key of FlameBreathCast, so that the cast
        // runs into the loop without a jump.
        var breathing = stance.Hips(0, -0.1f, 0.06f).Spine(10).Look(-14).Hands(100, -30, 0.86f).Jaw(44);
        m.Loop("FlameBreath", 0.3f, (0, breathing), (0.5f, breathing.Spine(13, 4).Look(-16, -4).Jaw(50)));
        m.Blow("Attack", 0.55f, stance, DrawnRight.Right(104, 0, 0.7f).AimRight(-30, 20).Left(0, 0, 0.8f).Jaw(24), StruckLeft.Right(-4, 4, 1).AimRight(30, 14).Left(90, -30, 0.8f).Jaw(2), StruckLeft.Right(0, -4, 0.9f).AimRight(28, 8).Left(90, -30, 0.8f), 0.64f);
        // Big ones hold nothing that would be in the way of a fist.
        m.Blow("Attack2", 0.6f, stance, DrawnRight.Hips(0, -0.12f, -0.1f).Spine(-10, 50, 8).Right(112, 46, 0.95f).Left(0, -20, 0.8f).Jaw(50), StruckLeft.Hips(0, -0.14f, 0.2f).Spine(26, -44).Right(-10, -10, 1).Left(90, 0, 0.9f).Jaw(0), StruckLeft.Hips(0, -0.14f, 0.16f).Spine(24, -58).Right(-46, -30, 0.9f).Left(96, 0, 0.9f).Jaw(10), 0.64f);
        // Why use hands with such a mouth?
        m.Blow("Attack3", 0.55f, stance, Reared.Hands(100, -20, 0.9f).Look(-26).Jaw(56), Bowed.Hands(100, 10, 0.9f).Look(-20).Jaw(0), Bowed.Hands(100, 0, 0.9f).Look(-16).Jaw(10), 0.64f);
        // Crouches, leaps ahead with the jaw at 70 and snaps it shut at 0.56, which is about 0.39
        // into the clip of 0.7. A positive Squash flattens, a negative one stretches.
        m.Once("EatLunge", 0.7f,
            (0, stance),
            (0.3f, stance.Hips(0, -0.18f, -0.12f).Squash(0.08f).Spine(-14).Look(-24).Hands(110, -20, 0.9f).Jaw(66)),
            (0.46f, stance.At(0, 0.2f, 0.1f).Squash(-0.08f).Turned(24).Look(-14).Hands(10, 20, 1).Jaw(70).FootRight(0, 0.06f, -0.2f, 50).FootLeft(0, 0.06f, -0.16f, 50)),
            (0.56f, Bowed.Look(-6).Hands(10, -10, 0.9f).Jaw(0)),
            (0.72f, stance.Squash(0.1f).Spine(-14).Look(-10).Hands(40, -50, 0.6f).Jaw(2)),
            (1, stance));
        // The meal fights back from within, and is sent away in the end.
        var full = stance.Squash(0.1f).Spine(-12).Look(-6).Hands(44, -60, 0.7f).Jaw(0);
        // The jaw stays at the 0 it has in full until 0.66, while the body rocks from side to
        // side. It opens to 66 at 0.76, about 0.99 into the clip.
        m.Once("EatPunch", 1.3f,
            (0, full.Squash(0.18f)),
            (0.14f, full.Turned(0, 0, 12).Squash(0.02f)),
            (0.26f, full.Turned(0, 0, -14).Squash(0.16f)),
            (0.38f, full.Turned(0, 0, 12).Squash(0.02f).Look(-16, 20)),
            (0.5f, full.Turned(0, 0, -10).Squash(0.18f)),
            (0.66f, full.Hips(0, -0.14f, -0.1f).Squash(0.2f).Spine(-24)),
            (0.76f, stance.Hips(0, -0.1f, 0.16f).Squash(-0.1f).Spine(34).Look(-24).Hands(60, 0, 1).Jaw(66)),
            (0.88f, stance.Spine(16).Jaw(40)),
            (1, stance));
        // Begins in mid-air and upside down rather than in stance, and lands at 0.62 with the
        // strongest squash.
        m.Once("EatPunched", 0.5f,
            (0, stance.At(0, 0.8f).Flip(-140).Squash(-0.1f).Hands(60, 40, 1)),
            (0.4f, stance.At(0, 0.5f).Flip(-30).Hands(80, 40, 1).Jaw(50)),
            (0.62f, stance.Hips(0, -0.16f).Squash(0.24f).Spine(24).Hands(80, -20, 0.9f)),
            (0.8f, stance.At(0, 0.05f).Squash(-0.08f).Spine(-8, 14)),
            (1, stance));
        // Head over tail, whether it leaps, rolls or whirls.
        m.Once("tpose", 0.62f, t =>
        {
            // Holds at 0 until 0.14 and at 1 from 0.8, which leaves time on the ground before and
            // after the turn.
            var way = Math.Clamp((t - 0.14f) / 0.66f, 0, 1);
            // Eases in and out. At t = 0.47 it stays 0.5, so air is 1: the fish is 0.85 up and has
            // turned 180 degrees.
            way = way * way * (3 - 2 * way);
            var air = MathF.Sin(MathF.PI * way);
            // Squash fades out as air grows, and its sine makes it 0 at both ends of the clip. The
            // flip stops at a full 360, which looks the same as none.
            return stance.At(0, 0.85f * air).Flip(360 * way).Squash(0.16f * (1 - air) * MathF.Sin(MathF.PI * t)).Hands(40, -40 + 60 * air, 0.7f).FootRight(0.02f, 0.16f * air, 0).FootLeft(0.02f, 0.16f * air, 0).Jaw(30 * air);
        });
        m.Once("Cast", 0.6f,
            (0, stance),
            (0.3f, stance.Hips(0, -0.14f).Spine(20).Hands(10, -60, 0.7f)),
            (0.46f, stance.Spine(-16).Look(-6).Hands(50, 60, 1).AimRight(30, 96).Jaw(46)),
            (0.72f, stance.Spine(-14).Hands(54, 56, 1).AimRight(30, 96).Jaw(40)),
            (1, stance));
        // Ends in breathing, not in stance, because FlameBreath is meant to follow.
        m.Once("FlameBreathCast", 0.5f, (0, stance), (0.6f, Reared.Squash(-0.05f).Spine(-22).Look(-8).Hands(70, -20, 0.8f).Jaw(10)), (1, breathing));
        m.Blow("Punch", 0.6f, stance, DrawnRight.Hips(0, -0.14f, -0.1f).Right(110, 10, 0.8f).AimRight(100, 70).Left(0, 0, 0.8f), StruckLeft.Hips(0, -0.12f, 0.2f).Right(-6, 6, 1).AimRight(-6, 40).Left(90, -30, 0.8f), StruckLeft.Right(-20, 0, 0.9f).AimRight(-20, 40).Left(90, -30, 0.8f));
        m.Blow("IceBlastCast", 0.6f, stance, stance.Hips(0, -0.16f).Spine(26).Hands(-10, -40, 0.5f), stance.At(0, 0.06f).Spine(-8).Look(-4).Hands(76, 10, 1).Jaw(44), stance.Spine(-6).Hands(80, 0, 1).Jaw(30), 0.57f);
        m.Flinch("Flinch", stance);
        m.Drop("Spawn", 0.8f, stance);
        m.Fall("Death", 1, stance);
    }

    /// <summary>Feet like flippers make for a wide gait.</summary>
    static Pose Waddle(float t, float stride, float lean) =>
        Gait.Run(t, Pose.Rest, stride, 0.2f, 0.05f, lean, 14).Spine(lean * 0.4f, 14 * Gait.Cos(t), -12 * Gait.Sin(t)).SwingRight(t, 0.4f, 0.85f, 0.7f)
            .SwingLeft(t, 0.5f, 0.85f, 0.7f).AimRight(10, 76).Tail(4, 26 * Gait.Cos(t)).Jaw(8 + 8 * Gait.Sin(2 * t)).Ears(0, 0, 10 * Gait.Sin(t));
}
