/*
 * Builds the hooded figures from an asset's name. Craven picks a dye, one of four sets of moves
 * and a method that carves the mesh; the rig of the chosen moves is the one carved on, so mesh and
 * clips share their bones. The carving methods put a figure together from Sleeve, Hood, Sash and
 * the like, and pass on one MeshBuilder, whose place and paint hold until they are set again. Arm
 * then puts the weapons into the hands of the finished skeleton.
 */
namespace View;

/// <summary>
/// An order without faces: below the hood there is only dark, and two lights. Mobsters are slim and quick, enforcers as wide
/// as a door, vandals small and bent over their lanterns. Their kings show what they believe in.
/// </summary>
static class Cravens
{
    static readonly Color s_gold = Color.Hex("f2b632"), s_iron = Color.Hex("7a84a0"), s_straw = Color.Hex("f7c843"), s_night = Color.Hex("140e22");

    static readonly Dye s_lantern = Dye.Of("d83a3a", "f2b632", "6e1626", "f2b632", "fff0a0", ElementType.Fire), s_scarecrow = Dye.Of("8a6a3c", "d8b070", "3f3550", "b8443c", "ff7af0");

    /// <summary>
    /// Four bodies serve the whole order. The kings share s_king and differ in mesh, dye and
    /// weapon, so a change to its proportions or to CravenMoves.Write reaches them all, and the
    /// latter the mobsters too.
    /// </summary>
    static readonly Moves s_mobster = Robed(0.9f, 0.96f, 1.12f, 0.92f, 0.8f, CravenMoves.Write), s_enforcer = Robed(0.76f, 1.22f, 1.4f, 1.55f, 1.15f, CravenMoves.WriteHeavy);
    static readonly Moves s_vandal = Robed(0.62f, 0.84f, 1.2f, 0.8f, 0.76f, CravenMoves.WriteBent), s_king = Robed(0.94f, 1.12f, 1.2f, 1.08f, 0.9f, CravenMoves.Write);

    /// <summary>
    /// Adds three bones for cloth to a biped and replaces its chains with ones that drive them.
    /// This is why the poses say Tail for the cape and Ears for the robe and the tip of the hood.
    /// The carving methods call these bones by name.
    /// </summary>
    static Moves Robed(float legs, float trunk, float arms, float shoulders, float hips, Action<Moves> write) => new(Body.Biped(legs, trunk, arms, shoulders, hips, rig => rig
        .Bone("Robe", "Hip", new(0, -0.06f, 0)).Bone("Tip", "Head", new(0, 0.6f, -0.1f)).Bone("Cape", "UpperBack", new(0, 0.1f, -0.2f))) with
    {
        Chains = [new(Part.Tail, 0.04f, "Cape"), new(Part.Ears, 0.05f, "Robe"), new(Part.Ears, 0.09f, "Tip")],
    }, write);

    [FigureFamily]
    static Figure? Craven(CharacterAsset asset)
    {
        var name = asset.ToString();
        // The family is told by the start of the name, and null hands the asset back as not of
        // this family.
        if (!name.StartsWith("Craven")) return null;
        var dye = asset switch { CharacterAsset.CravenPriest => s_lantern, CharacterAsset.CravenReaper => s_scarecrow, _ => Dye.For(asset, s_lantern) };
        // The first match wins, and whatever matches nothing becomes a king carved by Zephyr, so a
        // new craven whose name holds none of these words ends up there. The cast on the first arm
        // gives the switch a type into which the other method names can be converted.
        var (moves, carve) = name switch
        {
            _ when name.Contains("Mobster") => (s_mobster, (Func<MeshBuilder, Rig, Dye, MeshBuilder>)Mobster),
            _ when name.Contains("Enforcer") => (s_enforcer, Enforcer),
            _ when name.Contains("Vandal") => (s_vandal, Vandal),
            nameof(CharacterAsset.CravenPriest) => (s_king, KingLantern),
            nameof(CharacterAsset.CravenReaper) => (s_king, Scarecrow),
            _ => (s_king, (b, rig, cold) => Zephyr(b, rig, cold, name)),
        };
        return new(moves.Body, b => carve(b, moves.Body.Rig, dye), moves)
        {
            Shadow = moves == s_enforcer ? 1.5f : 1.1f, Muzzle = ("Head", new(0, 0.28f, 0.4f)),
            Finish = (_, skeleton) => Arm(skeleton, asset, name, dye),
        };
    }

    static void Arm(Skeleton skeleton, CharacterAsset asset, string name, Dye dye)
    {
        Mesh[] right = name switch
        {
            _ when name.Contains("Enforcer") => [Tools.Chopper(dye)],
            _ when name.Contains("Mobster") => [Tools.Sword(dye), Tools.Club(dye), Tools.Cleaver(dye)],
            _ when name.Contains("Vandal") => [],
            _ => asset is CharacterAsset.CravenReaper or CharacterAsset.CravenFrostBoss3 ? [Tools.Scythe(dye)] : asset == CharacterAsset.CravenPriest ? [Tools.Crook(dye)] : [Tools.Staff(dye)],
        };
        // Hangs every mesh in the hand but shows just the first, so the order of the list decides
        // what is seen: a mobster starts with the sword, with club and cleaver hidden beside it. A
        // vandal's list is empty, so the loop does not run and right[0] is not read.
        foreach (var mesh in right) Figures.Hold(skeleton, "WeaponPrimary", mesh).ActiveSelf = mesh == right[0];
        if (name.Contains("Vandal")) Figures.Hold(skeleton, "WeaponOffhand", Tools.Lantern(dye), new(0, -0.04f, 0.02f)).Transform.LocalScale = new(1.35f);
    }

    /// <summary>
    /// Lies 42 percent of the way from dark to skin: a channel of 0.2 in the one and 0.7 in the
    /// other gives 0.41.
    /// </summary>
    static Color Cloth(Dye dye) => Color.Lerp(dye.Dark, dye.Skin, 0.42f);

    static MeshBuilder Mobster(MeshBuilder b, Rig rig, Dye dye)
    {
        var cloth = Cloth(dye);
        // Short enough to run in.
        b.Paint(cloth).Tube(rig, 9,
            ("Robe", new(0, -0.2f, 0), 0.31f),
            ("Robe", new(0, 0, 0), 0.23f),
            ("LowerBack", new(0, 0.03f, 0), 0.205f, 0.9f),
            ("UpperBack", new(0, 0, 0), 0.27f, 0.82f),
            ("UpperBack", new(0, 0.1f, -0.04f), 0.12f));
        // The band has to lie outside the robe or it sinks into it. At -0.16 the robe is about
        // 0.294 wide and the band 0.305. The same goes for the sash, whose belt of 0.24 clears the
        // waist of 0.205.
        b.Paint(dye.Light, dye.Glow).Tube(rig, 9, ("Robe", new(0, -0.22f, 0), 0.325f), ("Robe", new(0, -0.16f, 0), 0.305f));
        Sash(b, rig, dye, 0.22f);
        b.Pair((way, side) =>
        {
            Sleeve(b, rig, side, way, cloth, dye, 0.115f, 0.125f);
            b.Paint(dye.Dark.Shade(-0.2f)).Tube(rig, 6, ($"Leg_{side}_001", 0.105f), ($"Leg_{side}_002", 0.085f), ($"Foot_{side}_001", new(0, 0.04f, 0), 0.08f));
            b.On(rig, $"Foot_{side}_001", new(0, -0.05f, 0.06f)).Paint(dye.Dark.Shade(-0.35f)).Box(default, new(0.2f, 0.13f, 0.34f), 0.82f, 0.03f);
        });
        Hood(b, rig, cloth, dye, 0.98f, 0.14f);
        // The eyes must stand in front of the dark at the back of the hood. That lies at 0.13 *
        // 0.98 - 0.02, about 0.11, and the eyes at 0.14. The dark moves with the hood's size but
        // the eyes do not, so check them when the size changes.
        Glare(b, rig, dye, new(0.12f, 0.26f, 0.14f), new(0.085f, 0.05f), 22);
        // A scarf for those who rob on cold nights.
        b.On(rig, "Head", new(0, -0.09f, 0.03f), new(10, 0, 0)).Paint(dye.Dark.Shade(-0.1f)).Lathe(9, (0.24f, -0.06f), (0.3f, 0.02f), (0.26f, 0.09f));
        // The hem gets the radius and height of the robe's lowest ring, 0.31 and -0.2; change them
        // together.
        return dye.Mark(dye.Hem(b, rig, "Robe", 0.31f, -0.2f), rig, new(0, 0.66f, -0.08f), 0.5f);
    }

    static MeshBuilder Enforcer(MeshBuilder b, Rig rig, Dye dye)
    {
        var cloth = Cloth(dye);
        b.Paint(cloth.Shade(-0.12f)).Tube(rig, 9, ("Robe", new(0, -0.26f, 0), 0.42f), ("Robe", new(0, 0.02f, 0), 0.34f), ("LowerBack", new(0, 0, 0), 0.35f));
        b.Paint(cloth).Tube(rig, 9,
            ("LowerBack", new(0, -0.02f, 0), 0.35f, 0.9f),
            ("MiddleBack", new(0, 0, 0), 0.44f, 0.84f),
            ("UpperBack", new(0, 0, -0.02f), 0.5f, 0.74f),
            ("UpperBack", new(0, 0.17f, -0.02f), 0.3f, 0.9f));
        // An apron of iron, for the trade is a messy one.
        b.On(rig, "MiddleBack", new(0, -0.04f, 0.36f), new(-6, 0, 0)).Paint(s_iron).Plate(0.1f, 0.04f, new(-0.22f, 0.2f), new(0.22f, 0.2f), new(0.26f, -0.08f), new(0, -0.26f), new(-0.26f, -0.08f));
        // No new place is set, so the badge sits on the apron and leans with it. Its 0.13 against
        // the apron's 0.1 lets it stand out from the iron.
        b.Paint(dye.Light, dye.Glow * 3).Plate(0.13f, 0.03f, new(-0.07f, 0.03f), new(0, 0.12f), new(0.07f, 0.03f), new(0, -0.1f));
        Sash(b, rig, dye, 0.37f);
        b.Pair((way, side) =>
        {
            Sleeve(b, rig, side, way, cloth, dye, 0.19f, 0.21f);
            b.On(rig, $"Arm_{side}_001", new(0.02f * way, 0.07f, 0), new(0, 0, -24 * way)).Paint(s_iron).Lathe(7,
                (0.27f, -0.12f),
                (0.24f, 0.03f),
                (0.1f, 0.12f),
                (0, 0.13f)).Paint(dye.Light, dye.Glow).Lathe(7, (0.285f, -0.14f), (0.28f, -0.08f));
            b.Paint(s_iron).Spike(new(0, 0.1f, 0), new(0.03f * way, 0.34f, 0), 0.07f);
            b.On(rig, $"Foot_{side}_001", new(0, -0.045f, 0.06f)).Paint(dye.Dark.Shade(-0.35f)).Box(default, new(0.3f, 0.14f, 0.42f), 0.82f, 0.04f);
        });
        Hood(b, rig, cloth.Shade(-0.08f), dye, 0.84f, 0.06f);
        // One slit in an iron mask is all he needs.
        b.On(rig, "Head", new(0, 0.24f, 0.13f)).Paint(s_iron.Shade(-0.12f))
            .Plate(0.2f, 0.05f, new(-0.17f, 0.15f), new(0.17f, 0.15f), new(0.18f, -0.02f), new(0.09f, -0.2f), new(-0.09f, -0.2f), new(-0.18f, -0.02f));
        // Slit and eyes keep the place of the mask and are layered by depth: the slit at 0.09, the
        // eyes at 0.105, so that the lights show before the dark. The paint set at the end of this
        // line is the one the two eyes take.
        b.Paint(s_night).Box(new(0, 0.045f, 0.09f), new(0.28f, 0.075f, 0.04f)).Paint(dye.Eye, 1);
        b.Pair((way, _) => b.Box(new(0.07f * way, 0.045f, 0.105f), new(0.07f, 0.045f, 0.03f)));
        return dye.Mark(b, rig, new(0, 0.52f, -0.08f), 0.56f);
    }

    static MeshBuilder Vandal(MeshBuilder b, Rig rig, Dye dye)
    {
        var cloth = Cloth(dye).Shade(0.06f);
        // His elder brother's robe trails on the ground.
        b.Paint(cloth).Tube(rig, 9,
            ("Robe", new(0, -0.24f, -0.04f), 0.4f),
            ("Robe", new(0, -0.08f, 0), 0.3f),
            ("LowerBack", new(0, 0, 0), 0.26f, 0.95f),
            ("UpperBack", new(0, 0, -0.02f), 0.27f, 0.9f),
            ("UpperBack", new(0, 0.09f, -0.05f), 0.12f));
        // Tatters around the hem, an eighth of a turn apart and starting at the front. Colours go
        // by odd and even, and as eight is even, the last differs from the first beside it.
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            b.On(rig, "Robe", new(0, -0.23f, -0.04f)).Paint(i % 2 == 0 ? dye.Light : cloth.Shade(-0.1f), dye.Glow)
                .Spike(new(sin * 0.35f, 0.08f, cos * 0.35f), new(sin * 0.46f, -0.06f, cos * 0.46f), 0.1f, 4);
        }
        b.Pair((way, side) => Sleeve(b, rig, side, way, cloth, dye, 0.11f, 0.13f));
        Hood(b, rig, cloth, dye, 1.12f, 0.05f);
        b.Pair((way, _) => b.On(rig, "Head", new(0.13f * way, 0.24f, 0.2f)).Paint(dye.Eye, 1).Dome(default, new(0.085f, 0.1f, 0.05f), 8));
        dye.Mark(b, rig, new(0, 0.62f, -0.06f), 0.5f);
        // The tip hangs down behind.
        return b.On(rig, "Tip", new(0, -0.05f, -0.06f)).Paint(cloth.Shade(0.05f)).Bar(new(0, -0.06f, 0), new(0, 0.06f, -0.2f), 0.15f, 0.09f, 6)
            .Spike(new(0, 0.05f, -0.19f), new(0.05f, -0.16f, -0.38f), 0.09f).Paint(dye.Light, dye.Glow * 4).Ball(new(0.05f, -0.17f, -0.38f), new(0.065f), 5, 3);
    }

    static MeshBuilder KingLantern(MeshBuilder b, Rig rig, Dye dye)
    {
        Gown(b, rig, dye.Skin, dye);
        Hood(b, rig, dye.Skin, dye, 1.2f, 0.16f);
        Cape(b, rig, dye.Dark);
        return b.Pair((way, _) => b.On(rig, "Head", new(0.12f * way, 0.27f, 0.2f)).Paint(dye.Eye, 1).Dome(default, new(0.075f, 0.085f, 0.05f), 8));
    }

    /// <summary>The one that is called stands on a storm; those after him wear its ice.</summary>
    static MeshBuilder Zephyr(MeshBuilder b, Rig rig, Dye dye, string name)
    {
        // The last character of the name decides the look: 3 gives a crown and a low hood, 2 gives
        // antlers, and a name that ends in Boss gives the storm instead of a gown.
        var cloth = Color.Hex(name.EndsWith('3') ? "4a5ac8" : name.EndsWith('2') ? "3a9ab8" : "3f9ce8");
        if (name.EndsWith("Boss"))
        {
            b.Paint(cloth).Tube(rig, 9,
                ("Hip", new(0, -0.04f, 0), 0.27f),
                ("LowerBack", new(0, 0.04f, 0), 0.24f, 0.9f),
                ("UpperBack", new(0, 0, 0), 0.3f, 0.84f),
                ("UpperBack", new(0, 0.1f, -0.05f), 0.12f));
            // Five rings of cloud in place of legs. From the first to the last they sink from 0.02
            // to about -0.37 and narrow from 0.53 to 0.15 at their upper edge, while the steps of
            // 1.7 radians push them off the middle in turn, so that the funnel winds.
            for (var i = 0; i < 5; i++)
                b.On(rig, "Robe", new(0.06f * MathF.Sin(i * 1.7f), 0.02f - i * 0.098f, 0.06f * MathF.Cos(i * 1.7f)), new(6 - i * 2, 0, 8 - i * 4))
                    .Paint(i % 2 == 0 ? Color.Hex("eafaff") : Color.Hex("8ad8fa"), 0.35f).Lathe(9, (0.4f - i * 0.076f, -0.07f), (0.53f - i * 0.094f, 0.03f));
            b.Pair((way, side) => Sleeve(b, rig, side, way, cloth, dye, 0.12f, 0.15f));
        }
        else
        {
            Gown(b, rig, cloth, dye);
            Cape(b, rig, dye.Dark);
        }
        Hood(b, rig, cloth, dye, 1.2f, name.EndsWith('3') ? 0.08f : 0.26f);
        Glare(b, rig, dye, new(0.14f, 0.27f, 0.18f), new(0.11f, 0.06f), 26);
        if (name.EndsWith('2'))
            b.Pair((way, _) => b.On(rig, "Head", new(0.2f * way, 0.56f, 0)).Paint(Color.Hex("c8f4ff"), 0.4f).Bar(default, new(0.26f * way, 0.16f, 0), 0.06f, 0.045f, 5).Spike(new(0.25f * way, 0.15f, 0), new(0.32f * way, 0.46f, 0.04f), 0.055f, 4).Spike(new(0.12f * way, 0.08f, 0), new(0.14f * way, 0.32f, 0.06f), 0.045f, 4));
        // Crown draws wherever the builder stands, so On goes first. The crown sits at 0.7 on the
        // head, and it is for this king that the hood's peak is 0.08 and not 0.26, or the cloth
        // would rise far through it.
        return name.EndsWith('3') ? Bats.Crown(b.On(rig, "Head", new(0, 0.7f, 0), new(-6, 0, 4)), 0.24f) : b;
    }

    static MeshBuilder Scarecrow(MeshBuilder b, Rig rig, Dye dye)
    {
        Color coat = dye.Dark, sack = Color.Hex("d8b070"), thread = Color.Hex("33263c"), felt = Color.Hex("9a6232");
        b.Paint(coat).Tube(rig, 8,
            ("Robe", new(0, -0.2f, 0), 0.33f),
            ("Robe", new(0, 0, 0), 0.22f),
            ("LowerBack", new(0, 0.03f, 0), 0.2f, 0.9f),
            ("UpperBack", new(0, 0, 0), 0.28f, 0.8f),
            ("UpperBack", new(0, 0.15f, 0), 0.12f));
        b.On(rig, "LowerBack").Paint(s_straw).Lathe(7, (0.23f, -0.03f), (0.23f, 0.035f));
        b.On(rig, "MiddleBack", new(0.1f, 0.05f, 0.2f), new(-4, 14, 12)).Paint(dye.Trim).Box(default, new(0.17f, 0.16f, 0.06f), 1, 0.01f);
        for (var i = 0; i < 9; i++)
        {
            // Nine strands round the hem, 40 degrees apart. The collar uses the same angles but
            // leaves out 1, 4 and 7, so six strands remain with gaps between pairs.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            b.On(rig, "Robe", new(0, -0.19f, 0)).Paint(i % 2 == 0 ? s_straw : coat.Shade(0.1f)).Spike(new(sin * 0.27f, 0.04f, cos * 0.27f), new(sin * 0.36f, -0.15f, cos * 0.36f), 0.09f, 4);
            if (i % 3 != 1) b.On(rig, "UpperBack", new(0, 0.17f, 0)).Paint(s_straw).Spike(new(sin * 0.1f, 0, cos * 0.1f), new(sin * 0.33f, -0.08f, cos * 0.33f), 0.07f, 4);
        }
        b.Pair((way, side) =>
        {
            // The copy of the dye has straw for its light colour, so the cuffs turn to straw while
            // the dye used for the rest stays as it was.
            Sleeve(b, rig, side, way, coat, dye with { Light = s_straw }, 0.105f, 0.13f);
            for (var i = 0; i < 4; i++) b.On(rig, $"Hand_{side}_001", new(0, 0.05f, 0)).Paint(s_straw).Spike(default, new(MathF.Sin(i * 1.6f) * 0.17f, 0.06f, MathF.Cos(i * 1.6f) * 0.17f), 0.04f, 4);
            b.Paint(felt.Shade(-0.3f)).Tube(rig, 5, ($"Leg_{side}_001", 0.075f), ($"Foot_{side}_001", 0.06f)).On(rig, $"Foot_{side}_001", new(0, -0.06f, 0.05f)).Box(default, new(0.2f, 0.11f, 0.34f), 0.8f, 0.03f);
        });
        // A sack for a head, sewn shut.
        b.On(rig, "Head", new(0, 0.28f, 0)).IsRound = true;
        b.Paint(sack).Lathe(9, (0, -0.3f), (0.19f, -0.26f), (0.37f, -0.02f), (0.37f, 0.12f), (0.25f, 0.26f));
        b.IsRound = false;
        b.Pair((way, _) =>
        {
            // Two bars crossed at right angles and turned by 45 degrees make an X for each eye.
            b.On(rig, "Head", new(0.155f * way, 0.4f, 0.325f), new(-18, 20 * way, 45)).Paint(thread).Box(default, new(0.2f, 0.055f, 0.06f)).Box(default, new(0.055f, 0.2f, 0.06f));
            for (var i = 0; i < 3; i++) b.On(rig, "Head", new(0.3f * way, 0.34f, 0.04f)).Paint(s_straw).Spike(default, new(0.24f * way, -0.06f - i * 0.09f, 0.06f - i * 0.06f), 0.07f, 4);
        });
        b.On(rig, "Head", new(0, 0.2f, 0.325f), new(16, 0, 0)).Paint(thread).Box(default, new(0.28f, 0.034f, 0.06f));
        // Four stitches: i takes -1.5, -0.5, 0.5 and 1.5, which puts them evenly about the middle
        // at 0.093 and 0.031 on either side. They keep the place and the thread colour of the
        // mouth.
        for (var i = -1.5f; i < 2; i++) b.Box(new(i * 0.062f, 0, 0.005f), new(0.028f, 0.12f, 0.06f));
        b.On(rig, "Head", new(0, 0.41f, -0.17f), new(-42, 0, 7)).Paint(felt).Lathe(10, (0.47f, 0.05f), (0.48f, 0.085f), (0.3f, 0.04f)).Lathe(8, (0.29f, 0.02f), (0.25f, 0.3f), (0.12f, 0.34f));
        // The hat's place and tilt still hold, and 0.305 is just wider than the crown's 0.29, so
        // the band lies around it.
        return b.Paint(dye.Trim).Lathe(8, (0.305f, 0.03f), (0.29f, 0.1f));
    }

    static void Gown(MeshBuilder b, Rig rig, Color cloth, Dye dye)
    {
        b.Paint(cloth).Tube(rig, 10,
            ("Robe", new(0, -0.36f, 0), 0.43f),
            ("Robe", new(0, -0.06f, 0), 0.28f),
            ("LowerBack", new(0, 0.03f, 0), 0.24f, 0.92f),
            ("UpperBack", new(0, 0, 0), 0.31f, 0.84f),
            ("UpperBack", new(0, 0.1f, -0.05f), 0.12f));
        b.Paint(dye.Light, dye.Glow).Tube(rig, 10, ("Robe", new(0, -0.39f, 0), 0.45f), ("Robe", new(0, -0.3f, 0), 0.42f));
        // There is no Paint here, so the panel down the front takes the colour and glow of the hem
        // above it.
        b.On(rig, "Robe", new(0, -0.13f, 0.315f), new(-22, 0, 0)).Box(default, new(0.14f, 0.42f, 0.05f), 0.7f, 0.015f);
        Sash(b, rig, dye, 0.255f);
        b.Pair((way, side) => Sleeve(b, rig, side, way, cloth, dye, 0.125f, 0.15f));
    }

    /// <summary>
    /// Hangs from the bone that Tail drives, so it lifts in runs, leaps and dives. The bone is in
    /// each of the bodies here, but just the kings in a gown wear the cloth.
    /// </summary>
    static void Cape(MeshBuilder b, Rig rig, Color cloth) =>
        b.On(rig, "Cape", new(0, 0, -0.06f), new(10, 0, 0)).Paint(cloth)
            .Plate(0.08f, 0.05f, new(-0.24f, 0.04f), new(0.24f, 0.04f), new(0.36f, -0.6f), new(0.18f, -0.7f), new(0, -0.6f), new(-0.18f, -0.7f), new(-0.36f, -0.6f));

    static void Sash(MeshBuilder b, Rig rig, Dye dye, float wide)
    {
        // The belt is 0.02 wider than wide, and the buckle, centred at wide, reaches a little past
        // it. So wide has to be at least the radius of the cloth at the waist: 0.22 is passed for
        // 0.205, 0.37 for 0.35.
        b.On(rig, "LowerBack", new(0, -0.01f, 0)).Paint(dye.Light, dye.Glow).Lathe(9, (wide + 0.02f, -0.04f), (wide + 0.02f, 0.035f));
        b.Paint(s_gold).Box(new(0, 0, wide), new(0.1f, 0.1f, 0.06f), 1, 0.02f);
    }

    static void Sleeve(MeshBuilder b, Rig rig, string side, int way, Color cloth, Dye dye, float wide, float fist)
    {
        // One tube runs over shoulder, elbow and hand, so it bends with the arm without a seam.
        // The first ring is set 0.06 inward to sink into the trunk, and the last flares to 1.35 of
        // wide, which with 0.125 makes about 0.17. The trim starts at 1.36, just outside.
        b.Paint(cloth.Shade(0.06f)).Tube(rig, 7,
            ($"Arm_{side}_001", new(-0.06f * way, 0.04f, 0), wide * 0.8f),
            ($"Arm_{side}_001", wide),
            ($"Arm_{side}_002", wide * 0.95f),
            ($"Hand_{side}_001", new(0, 0.05f, 0), wide * 1.35f));
        b.Paint(dye.Light, dye.Glow).Tube(rig, 7, ($"Hand_{side}_001", new(0, 0.08f, 0), wide * 1.36f), ($"Hand_{side}_001", new(0, 0.02f, 0), wide * 1.44f));
        b.Paint(dye.Dark.Shade(-0.15f)).Fist(rig, side, fist);
    }

    /// <summary>An arch of cloth around nothing.</summary>
    static void Hood(MeshBuilder b, Rig rig, Color cloth, Dye dye, float size, float peak)
    {
        b.On(rig, "Head", new(0, 0.26f, -0.02f), new(4, 0, 0));
        // Rings go from the back of the head to the front, each one the arch made larger or
        // smaller. The first is almost a point and closes the back.
        b.Paint(cloth.Shade(0.08f)).Shell(10, Arch,
            (-0.4f * size, 0.02f, 0.05f),
            (-0.33f * size, 0.6f * size, 0.02f),
            (-0.1f * size, size, 0),
            (0.14f * size, 1.06f * size, 0),
            (0.27f * size, 0.99f * size, 0));
        // The rim starts at the same scale as the last ring of cloth and 0.01 behind it, so no gap
        // opens; then it rolls forward and inward to 0.79.
        b.Paint(dye.Light, dye.Glow).Shell(10, Arch, (0.26f * size, 0.99f * size, 0), (0.33f * size, 0.93f * size, 0), (0.29f * size, 0.79f * size, 0));
        // The dark begins at 0.8, just under the rim, and runs back into the hood until it closes
        // at 0.13 * size. That wall is what the eyes must stand in front of.
        b.Paint(s_night).Shell(10, Arch, (0.3f * size, 0.8f * size, 0), (0.17f * size, 0.7f * size, 0), (0.13f * size, 0.01f, 0));

        Vector2 Arch(float t)
        {
            // Here t counts one turn from the top. The fifth power keeps the peak narrow: with
            // peak 0.16 the top gains the full 0.16, but a point 45 degrees down gains just 0.028.
            // Max holds the lower half at zero, as an odd power of a negative cosine would pull
            // the chin down as well.
            var (sin, cos) = MathF.SinCos(t * MathF.Tau);
            return new(sin * 0.34f, cos * 0.34f + peak * MathF.Pow(MathF.Max(0, cos), 5));
        }
    }

    /// <summary>Two narrow lights that lean towards each other.</summary>
    static void Glare(MeshBuilder b, Rig rig, Dye dye, Vector3 place, Vector2 size, float lean) => b.Pair((way, _) =>
        b.On(rig, "Head", place * new Vector3(way, 1, 1), new(0, 0, lean * way)).Paint(dye.Eye, 1).Dome(default, new(size, 0.06f), 6));
}
