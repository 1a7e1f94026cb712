/*
 * Turns a greenie asset into a figure: skeleton, mesh, clips and weapons. Greenie reads the
 * asset's name, picks a dye and one of the GreenieMoves, and returns a Figure whose callbacks run
 * Carve for the mesh and Arm for what the hands hold. Carve lays down limbs, trunk and head, then
 * the headgear that marks the role. The mesh builder carries state from call to call: the place
 * set by On and the colour set by Paint hold until they are set again, so the order of the drawing
 * calls matters. Grown, Limbs and Head also serve the totems and the spider rider in
 * GreenieStunts.
 */
namespace View;

/// <summary>Small, greedy, all ears. Those of the king wear his purple; wild ones wear what their element left of their clothes.</summary>
static class Greenies
{
    /// <summary>
    /// More than a set of colours: Carve compares a greenie's dye with this one to decide whether
    /// he wears royal cloth and gold trim.
    /// </summary>
    static readonly Dye s_royal = Dye.Of("6fb53c", "b8e068", "6a3fb4", "f0e6cc", "fff2a0");
    static readonly Color s_gold = Color.Hex("f2b632"), s_leather = Color.Hex("7b4a3a"), s_steel = Color.Hex("a8b4cc"), s_red = Color.Hex("e2463f");

    /// <summary>From the right hand, held high, to the middle above the head.</summary>
    static readonly Vector3 s_onHead = new(-0.32f, 0.16f, 0.02f);

    /// <summary>The bones of a greenie, with ears that flop behind it.</summary>
    public static Body Grown(float legs = 0.68f, float trunk = 0.76f, float arms = 0.94f, float shoulders = 0.82f, float hips = 0.9f, Action<Rig>? more = null) =>
        Body.Biped(legs, trunk, arms, shoulders, hips, rig =>
        {
            // Multiplying x by way mirrors the ears: the right one starts at 0.34, the left at
            // -0.34, and the second bone lies 0.22 further out. The chains below and the ear tubes
            // in Head look these bones up by name, so a rename has to reach all three.
            foreach (var (side, way) in new[] { ("Right", 1), ("Left", -1) })
                rig.Bone($"Ear_{side}_1", "Head", new(0.34f * way, 0.26f, -0.02f)).Bone($"Ear_{side}_2", $"Ear_{side}_1", new(0.22f * way, 0.07f, -0.04f));
            // Runs once the ears exist, so a caller such as GreenieStunts.Stack can add bones on
            // top of the finished head. Null adds nothing.
            more?.Invoke(rig);
        }) with { Chains = [new(Part.Ears, 0.05f, "Ear_Right_1", "Ear_Right_2"), new(Part.Ears, 0.05f, "Ear_Left_1", "Ear_Left_2") { IsLeft = true }] };

    [FigureFamily]
    static Figure? Greenie(CharacterAsset asset)
    {
        // The role is read from the enum's own name, here and in Arm and Carve. Renaming an asset
        // can therefore change its colours, clips, weapon and hat without any error.
        var name = asset.ToString();
        // Totems and the spider rider are left to GreenieStunts.Stunt, and anything that is no
        // greenie gets null.
        if (!name.StartsWith("Greenie") || name.Contains("Totem") || asset == CharacterAsset.GreenieRoyalSpiderRider) return null;
        var dye = name.Contains("Royal") || name.Contains("King") || name.Contains("Samurai") ? s_royal : Dye.For(asset, s_royal);
        // The first match wins. Names with none of these words, such as GreenieRoyalBoss and
        // GreenieSamurai, as well as guards and squires, fall through to Melee.
        var moves = name switch
        {
            _ when name.Contains("Bomber") => GreenieMoves.Bomber,
            _ when name.Contains("Ranged") => GreenieMoves.Ranged,
            _ when name.Contains("Archer") => GreenieMoves.Archer,
            _ when name.Contains("Jester") => GreenieMoves.Jester,
            _ when name.Contains("Vuvuzi") => GreenieMoves.Lancer,
            _ when name.Contains("King") => GreenieMoves.King,
            _ => GreenieMoves.Melee,
        };
        // Body and clips come from the same Moves, and Carve gets that body's rig. This matters
        // for the king, whose body differs from the shared one: a mesh carved on another rig would
        // not fit his bones.
        return new(moves.Body, b => Carve(b, moves.Body.Rig, asset, name, dye), moves)
        {
            Scale = asset switch { CharacterAsset.GreenieRoyalBoss => 1.45f, CharacterAsset.GreenieKing => 1.25f, CharacterAsset.GreenieRoyalVuvuzi => 1.25f, CharacterAsset.GreenieSamurai => 1.2f, _ when name.Contains("Guard") => 1.12f, _ => 1 },
            Muzzle = ("Hand_Right_001", new(0, 0, 0.25f)),
            Finish = (_, skeleton) => Arm(skeleton, asset, name, dye),
        };
    }

    static void Arm(Skeleton skeleton, CharacterAsset asset, string name, Dye dye)
    {
        // Here too the first match wins, and the first mesh in a list is the one shown at the
        // start. A name that matches nothing gets an empty list and an empty right hand.
        Mesh[] right = name switch
        {
            _ when name.Contains("Melee") => [Tools.Club(dye), Tools.Axe(dye), Tools.Cleaver(dye)],
            _ when name.Contains("Guard") => [Tools.Spear(dye)],
            _ when name.Contains("Squire") => [Tools.Sword(dye), Tools.Spear(dye), Tools.Club(dye)],
            _ when name.Contains("Archer") || name.Contains("Ranged") => [Tools.Bow(dye)],
            _ when name.Contains("Jester") => [Tools.Pin(dye)],
            _ when name.Contains("Vuvuzi") => [Tools.Lance(dye)],
            _ when name.Contains("King") => [Tools.Sceptre(dye)],
            _ when name.Contains("Samurai") => [Tools.Katana(dye)],
            _ when name.Contains("Boss") => [Tools.Rapier(dye)],
            _ when name.Contains("Bomber") => [Tools.Bomb(dye)],
            _ => [],
        };
        // Alternatives are all attached, but only the first is active: a squire shows his sword
        // while spear and club hang hidden in the same hand. With an empty list the loop never
        // runs, so right[0] is not read. The bomb alone is shifted, since it is carried in both
        // hands above the head.
        foreach (var mesh in right) Figures.Hold(skeleton, "WeaponPrimary", mesh, name.Contains("Bomber") ? s_onHead : default).ActiveSelf = mesh == right[0];
        if (name.Contains("Guard") || asset == CharacterAsset.GreenieRoyalVuvuzi) Figures.Hold(skeleton, "WeaponOffhand", Tools.Shield(dye));
        if (asset == CharacterAsset.GreenieSamurai) Figures.Hold(skeleton, "WeaponOffhand", Tools.Door(dye));
        // The second pin, to match the one in his right hand; the jester's idle clip spins both.
        if (name.Contains("Jester")) Figures.Hold(skeleton, "WeaponOffhand", Tools.Pin(dye));
    }

    static MeshBuilder Carve(MeshBuilder b, Rig rig, CharacterAsset asset, string name, Dye dye)
    {
        var isRoyal = dye == s_royal;
        var cloth = isRoyal ? dye.Dark : dye.Dark.Shade(0.06f);
        Limbs(b, rig, dye, name.Contains("Boss") || name.Contains("Guard") || name.Contains("Vuvuzi") ? s_steel : s_leather);
        // King and Boss differ in girth, not only in scale: 1.5 and 1.18 go to Trunk, which
        // spreads them unevenly.
        Trunk(b, rig, dye, cloth, isRoyal ? s_gold : dye.Light, name.Contains("King") ? 1.5f : name.Contains("Boss") ? 1.18f : 1);
        Head(b, rig, dye);
        // The first match wins, as above. Where calls are nested, the inner one is drawn first, so
        // an archer gets his cap and then his quiver. Without a hat, something of the dye's own
        // grows on the head.
        return name switch
        {
            _ when name.Contains("Squire") => Pot(b, rig, s_red),
            _ when name.Contains("Archer") => Quiver(FeatherCap(b, rig, cloth), rig),
            _ when name.Contains("Jester") => JesterCap(b, rig, asset == CharacterAsset.GreenieRoyalJester ? [s_red, cloth] : [Color.Hex("3fb4d8"), s_gold]),
            _ when name.Contains("Vuvuzi") => Trumpet(Helm(b, rig, s_steel, s_red), rig),
            _ when name.Contains("Boss") => Pauldrons(Helm(b, rig, Color.Hex("7a84a0"), s_gold), rig, Color.Hex("7a84a0")),
            _ when name.Contains("King") => Mantle(Bats.Crown(b.On(rig, "Head", new(0, 0.42f, 0), new(-6, 0, 8)), 0.2f), rig),
            _ when name.Contains("Samurai") => Kabuto(b, rig),
            _ when name.Contains("Guard") => Pauldrons(Pot(b, rig, dye.Trim.Shade(0.25f)), rig, dye.Trim.Shade(0.25f)),
            _ when name.Contains("Bomber") => Goggles(b, rig, dye),
            _ when name.Contains("Ranged") => Hood(b, rig, cloth),
            _ => dye.Grow(b.On(rig, "Head", new(0, 0.46f, -0.02f), new(-12, 0, 0)), 0.36f),
        };
    }

    public static MeshBuilder Limbs(MeshBuilder b, Rig rig, Dye dye, Color cuffs) => b.Pair((way, side) =>
    {
        // The first two rings sit on the same upper arm bone, the first of them 0.05 inward, so
        // the arm starts inside the trunk and no gap opens at the shoulder when it swings. Offsets
        // are multiplied by way to mirror the two sides.
        b.Paint(dye.Skin, dye.Glow).Tube(rig, 6,
            ($"Arm_{side}_001", new(-0.05f * way, 0.02f, 0), 0.08f),
            ($"Arm_{side}_001", new(0.03f * way, -0.05f, 0), 0.09f),
            ($"Arm_{side}_002", 0.07f),
            ($"Hand_{side}_001", 0.07f));
        b.On(rig, $"Arm_{side}_002", new(0.02f * way, -0.12f, 0)).Paint(cuffs).Lathe(7, (0.1f, -0.06f), (0.09f, 0.05f));
        b.Paint(dye.Light.Shade(-0.08f), dye.Glow).Fist(rig, side, 0.13f);
        b.Paint(dye.Skin, dye.Glow).Tube(rig, 6, ($"Leg_{side}_001", 0.11f), ($"Leg_{side}_002", 0.085f), ($"Foot_{side}_001", 0.075f));
        // On puts the origin just below and ahead of the foot bone, so the box can stay at its
        // default centre and still point its toes forward.
        b.On(rig, $"Foot_{side}_001", new(0, -0.055f, 0.07f)).Paint(dye.Light.Shade(-0.08f), dye.Glow).Box(default, new(0.2f, 0.11f, 0.34f), 0.75f, 0.035f);
    });

    static void Trunk(MeshBuilder b, Rig rig, Dye dye, Color cloth, Color trim, float fat)
    {
        // Fat widens the belly in full but the chest only by its square root, and the neck not at
        // all, so the same head fits them all. For the king, at 1.5, the hip grows from 0.25 to
        // 0.375, the chest from 0.235 to about 0.288, and the neck stays at 0.13.
        b.Paint(cloth).Tube(rig, 8,
            ("Hip", new(0, -0.12f, 0), 0.25f * fat, 0.9f),
            ("Hip", new(0, 0.02f, 0), 0.24f * fat, 0.9f),
            ("LowerBack", new(0, 0.05f, 0.02f), 0.27f * fat, 0.95f),
            ("UpperBack", new(0, -0.02f, 0), 0.235f * MathF.Sqrt(fat), 0.88f),
            ("UpperBack", new(0, 0.09f, 0), 0.13f, 0.9f));
        // The belt's upper ring, at 0.28, is a little wider than the widest cloth, at 0.27. Both
        // scale with fat, so it stays visible on stout greenies too.
        b.Paint(trim).Tube(rig, 8, ("LowerBack", new(0, -0.05f, 0.01f), 0.265f * fat, 0.93f), ("LowerBack", new(0, 0.015f, 0.015f), 0.28f * fat, 0.95f));
        // The belly patch moves forward with fat as well, to 0.255 for the king; at a fixed 0.17
        // it would sink into his trunk.
        b.On(rig, "LowerBack", new(0, 0.1f, 0.17f * fat)).Paint(dye.Light, dye.Glow).Ball(default, new Vector3(0.14f, 0.14f, 0.1f) * fat, 7, 5);
    }

    /// <summary>Ears first: they tell a greenie from afar.</summary>
    public static MeshBuilder Head(MeshBuilder b, Rig rig, Dye dye)
    {
        // Round applies to the skull and the muzzle and is switched off right after them, since
        // the builder would otherwise keep it for the brows, teeth and all that follows.
        b.On(rig, "Head").IsRound = true;
        b.Paint(dye.Skin, dye.Glow).Ball(new(0, 0.22f, 0), new(0.38f, 0.3f, 0.33f), 10, 6);
        b.Paint(dye.Light, dye.Glow).Ball(new(0, 0.12f, 0.12f), new(0.29f, 0.16f, 0.25f), 8, 4);
        b.IsRound = false;
        // Greenies without an element get fixed amber eyes and a last value of 0; the others take
        // their eye colours from the dye, with 0.8 there.
        var isPlain = dye.Element == ElementType.NONE;
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            b.On(rig, "Head").Eye(new(0.15f * way, 0.28f, 0.27f), 0.105f, isPlain ? Color.Hex("d8902a") : dye.Dark, isPlain ? Color.Hex("fff2b0") : dye.Eye, 1.1f, 18, isPlain ? 0 : 0.8f);
            b.On(rig, "Head", new(0.15f * way, 0.39f, 0.28f), new(-24, 18 * way, 14 * way)).Paint(dye.Skin.Shade(-0.22f), dye.Glow).Box(default, new(0.21f, 0.055f, 0.09f), 0.9f);
            // The brow above moved and tilted the builder's place, so On goes back to the plain
            // head before the tooth is set.
            b.On(rig, "Head").Paint(Color.White, 0.15f).Spike(new(0.11f * way, 0.06f, 0.34f), new(0.13f * way, 0.2f, 0.38f), 0.035f, 4);
            var side = way > 0 ? "Right" : "Left";
            // One tube runs over both ear bones, which lets the ear bend where they meet. It
            // begins 0.1 inward, inside the skull, to hide its root, and narrows to 0.008 at the
            // tip.
            b.Paint(dye.Skin.Shade(0.06f), dye.Glow)
                .Tube(rig, 5,
                    ($"Ear_{side}_1", new(-0.1f * way, -0.04f, 0.02f), 0.1f, 0.55f),
                    ($"Ear_{side}_1", new(0.06f * way, 0.01f, 0), 0.135f, 0.5f),
                    ($"Ear_{side}_2", default, 0.1f, 0.5f),
                    ($"Ear_{side}_2", new(0.24f * way, 0.08f, -0.05f), 0.008f, 0.5f));
        }
        return b.On(rig, "Head").Paint(dye.Skin.Shade(0.1f), dye.Glow).Bar(new(0, 0.23f, 0.3f), new(0, 0.15f, 0.48f), 0.06f, 0.035f, 5);
    }

    static MeshBuilder Pot(MeshBuilder b, Rig rig, Color metal)
    {
        b.On(rig, "Head", new(0, 0.43f, -0.03f), new(-14, 0, 4)).Paint(metal).Lathe(9, (0.42f, -0.02f), (0.42f, 0.02f), (0.36f, 0.05f), (0.33f, 0.15f), (0.2f, 0.24f), (0, 0.26f));
        // No new On here: the knob uses the pot's own tilted place, and at 0.27 it sits just over
        // the pot's top at 0.26.
        return b.Paint(s_gold).Ball(new(0, 0.27f, 0), new(0.06f), 6, 3);
    }

    static MeshBuilder FeatherCap(MeshBuilder b, Rig rig, Color cloth)
    {
        b.On(rig, "Head", new(0, 0.38f, -0.02f), new(-10, 0, -8))
            .Paint(cloth).Lathe(7, (0.39f, -0.02f), (0.36f, 0.06f), (0.2f, 0.2f), (0, 0.28f)).Spike(new(0, 0.08f, 0.28f), new(0, 0.02f, 0.56f), 0.14f, 5);
        // Placed from the head bone's position with a turn of its own, instead of within the cap's
        // tilted place, so changing the cap's tilt leaves the feather as it is.
        return b.Paint(Color.Hex("e2463f")).At(rig.PlaceOf("Head") + new Vector3(0.3f, 0.42f, -0.06f), new(-40, 90, 0))
            .Plate(0.03f, 0.02f, new(-0.05f, 0), new(-0.08f, 0.26f), new(0, 0.48f), new(0.07f, 0.24f));
    }

    static MeshBuilder Quiver(MeshBuilder b, Rig rig)
    {
        b.On(rig, "UpperBack", new(0.12f, 0.02f, -0.27f), new(-6, 0, -48)).Paint(s_leather).Lathe(6, (0.08f, -0.22f), (0.1f, 0.16f)).Paint(s_gold).Lathe(6, (0.11f, 0.12f), (0.11f, 0.17f));
        // The arrows fan out because x grows by 1.4 towards the top, from 0.04 to 0.056 for the
        // first. Two thin boxes crossed at right angles make the feathers visible from the front
        // as well as the side.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0.04f, 0.03f), (-0.05f, 0), (0.01f, -0.05f)])
            b.Paint(Color.Hex("c89a64")).Bar(new(x, 0.1f, z), new(x * 1.4f, 0.3f, z), 0.012f, 0.012f, 3)
                .Paint(Color.Hex("e2463f")).Box(new(x * 1.4f, 0.34f, z), new(0.06f, 0.11f, 0.015f)).Box(new(x * 1.4f, 0.34f, z), new(0.015f, 0.11f, 0.06f));
        return b;
    }

    /// <summary>He charges to his own fanfare: the trumpet is part of the visor.</summary>
    static MeshBuilder Trumpet(MeshBuilder b, Rig rig)
    {
        // A turn of 78 lays the upright shape almost flat, so the bell points forward. The dark
        // disc inside ends at 0.364, just past the rim at 0.36, and so reads as the opening.
        b.On(rig, "Head", new(0, 0.14f, 0.36f), new(78, 0, 0)).Paint(s_gold, 0.08f).Lathe(8, (0.05f, -0.04f), (0.05f, 0.2f), (0.08f, 0.28f), (0.19f, 0.36f))
            .Paint(Color.Hex("5a3414")).Lathe(8, (0.155f, 0.352f), (0.15f, 0.364f));
        return b.Paint(s_gold).Box(new(0, 0.08f, -0.07f), new(0.035f, 0.14f, 0.06f));
    }

    static MeshBuilder JesterCap(MeshBuilder b, Rig rig, Color[] colors)
    {
        b.On(rig, "Head", new(0, 0.38f, -0.02f)).Paint(colors[0]).Lathe(8, (0.39f, -0.04f), (0.36f, 0.08f), (0.15f, 0.2f), (0, 0.22f));
        var horn = 0;
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(1, 0.3f), (-1, 0.3f), (0, -1)])
        {
            // Horns take turns with the colours, 0, 1, 0, so the array needs at least two. The
            // pairs of x and z give directions: two to the sides and slightly forward, one
            // straight back. The gold ball sits where the spike ends, at 0.62.
            b.Paint(colors[horn++ % 2]).Bar(new(0.16f * x, 0.1f, 0.16f * z), new(0.44f * x, 0.28f, 0.44f * z), 0.16f, 0.09f, 5)
                .Spike(new(0.43f * x, 0.29f, 0.43f * z), new(0.62f * x, 0.04f, 0.62f * z), 0.09f);
            b.Paint(s_gold, 0.3f).Ball(new(0.62f * x, 0.02f, 0.62f * z), new(0.06f), 6, 4);
        }
        return b;
    }

    public static MeshBuilder Helm(MeshBuilder b, Rig rig, Color metal, Color plume)
    {
        b.On(rig, "Head", new(0, 0.27f, -0.02f), new(-10, 0, 0)).Paint(metal).Lathe(9, (0.41f, 0.05f), (0.42f, 0.14f), (0.34f, 0.28f), (0.18f, 0.38f), (0, 0.41f));
        // The rim, at 0.43 to 0.44, is slightly wider than the helmet under it, at 0.41 to 0.42;
        // with equal sizes the two surfaces would lie in each other.
        b.Paint(metal.Shade(-0.2f)).Box(new(0, 0.1f, 0.39f), new(0.07f, 0.26f, 0.07f), 0.8f).Lathe(9, (0.43f, 0.05f), (0.44f, 0.1f));
        return b.Paint(plume).Plate(0.09f, 0.04f, [new(-0.02f, 0.36f), new(-0.06f, 0.5f), new(0.06f, 0.5f), new(0.02f, 0.36f)])
            .Box(new(0, 0.46f, -0.1f), new(0.08f, 0.2f, 0.34f), 0.7f).Box(new(0, 0.32f, -0.34f), new(0.08f, 0.28f, 0.14f));
    }

    static MeshBuilder Pauldrons(MeshBuilder b, Rig rig, Color metal) => b.Pair((way, side) =>
    {
        // Fixed to the upper arms, not the chest, so the plates lift when an arm is raised. The
        // spike below reuses this tilted place.
        b.On(rig, $"Arm_{side}_001", new(0.03f * way, 0.04f, 0), new(0, 0, -18 * way)).Paint(metal).Lathe(7, (0.17f, -0.08f), (0.16f, 0.02f), (0.08f, 0.1f), (0, 0.11f));
        b.Paint(s_gold).Spike(new(0, 0.08f, 0), new(0.02f * way, 0.22f, 0), 0.05f, 4);
    });

    static MeshBuilder Mantle(MeshBuilder b, Rig rig)
    {
        // The rings are set back so that the cloak hangs behind him and leaves the belly free: the
        // hip ring of 0.4, moved by 0.12, reaches 0.52 backward but 0.28 forward, less than his
        // hip radius of 0.375.
        b.Paint(Color.Hex("c8324a")).Tube(rig, 9, ("Hip", new(0, -0.24f, -0.12f), 0.4f), ("MiddleBack", new(0, 0, -0.08f), 0.36f), ("UpperBack", new(0, 0.06f, -0.02f), 0.26f));
        return b.Paint(Color.Hex("fff8ea")).Tube(rig, 9, ("UpperBack", new(0, 0.01f, 0), 0.3f), ("UpperBack", new(0, 0.07f, 0), 0.32f), ("UpperBack", new(0, 0.12f, 0), 0.24f))
            .Tube(rig, 9, ("Hip", new(0, -0.28f, -0.12f), 0.42f), ("Hip", new(0, -0.2f, -0.12f), 0.42f));
    }

    static MeshBuilder Kabuto(MeshBuilder b, Rig rig)
    {
        Color red = Color.Hex("b02a38"), black = Color.Hex("3a3448");
        b.On(rig, "Head", new(0, 0.42f, -0.04f), new(-16, 0, 0)).Paint(red).Lathe(9, (0.47f, -0.1f), (0.38f, 0.03f), (0.31f, 0.14f), (0.16f, 0.22f), (0, 0.24f));
        // Unlike the next Pair, this one does not call On, so both horns and the ball between them
        // keep the tilt of the helmet.
        b.Paint(s_gold, 0.15f).Pair((way, _) => b.Bar(new(0.05f * way, 0.08f, 0.38f), new(0.3f * way, 0.34f, 0.42f), 0.05f, 0.035f, 4).Spike(new(0.3f * way, 0.33f, 0.42f), new(0.28f * way, 0.56f, 0.42f), 0.035f, 4)).Ball(new(0, 0.08f, 0.4f), new(0.07f, 0.07f, 0.04f), 6, 3);
        return b.Pair((way, side) => b.On(rig, $"Arm_{side}_001", new(0.08f * way, -0.02f, 0), new(0, 0, 14 * way)).Paint(black).Box(new(0, 0.02f, 0), new(0.1f, 0.26f, 0.28f), 0.9f, 0.02f).Paint(red).Box(new(0.015f * way, -0.03f, 0), new(0.1f, 0.06f, 0.3f), 1, 0.01f));
    }

    static MeshBuilder Goggles(MeshBuilder b, Rig rig, Dye dye)
    {
        b.On(rig, "Head", new(0, 0.4f, 0), new(-20, 0, 0)).Paint(s_leather).Lathe(9, (0.375f, -0.05f), (0.36f, 0.03f));
        // Pushed up on the forehead: the lenses sit at 0.47, while Head puts the eyes at 0.28. The
        // glass ends at 0.062, just proud of its frame at 0.05.
        b.Pair((way, _) => b.On(rig, "Head", new(0.13f * way, 0.47f, 0.3f), new(60, 12 * way, 0)).Paint(s_gold).Lathe(8, (0.11f, -0.03f), (0.11f, 0.05f)).Paint(dye.Eye, 0.7f).Lathe(8, (0.08f, 0.04f), (0.08f, 0.062f)));
        // Smaller than on bare heads, 0.28 against 0.36, and further back, to leave room for the
        // goggles.
        return dye.Grow(b.On(rig, "Head", new(0, 0.5f, -0.14f), new(-30, 0, 0)), 0.28f);
    }

    static MeshBuilder Hood(MeshBuilder b, Rig rig, Color cloth)
    {
        // The hood's outline stops at a radius of 0.08 instead of closing at 0; the drooping tip
        // starts lower, at 0.36, and is wider there, so it covers the end.
        b.On(rig, "Head", new(0, 0.24f, -0.05f), new(-14, 0, 0))
            .Paint(cloth).Lathe(8, (0.38f, 0.08f), (0.37f, 0.18f), (0.24f, 0.32f), (0.08f, 0.42f)).Spike(new(0, 0.36f, 0), new(0, 0.44f, -0.3f), 0.12f);
        return b.Paint(cloth.Shade(-0.1f)).Tube(rig, 8, ("UpperBack", new(0, 0, 0), 0.28f), ("UpperBack", new(0, 0.1f, 0), 0.2f));
    }
}
