/*
 * Builds the zombie figures, from thin walkers to big brutes, out of shapes laid on two shared
 * rigs. Zombo reads the traits from the asset's name, chooses dye and moves, and returns a figure
 * whose mesh is made by Thin or Brute. Both call Head, then add what sets the kind apart: wraps
 * and sparks, hats, claws, a robe or a throne. The helpers pass one MeshBuilder along and draw in
 * the place and paint it was left with, so a shape without its own On belongs to the one before.
 */
namespace View;

/// <summary>Those who forgot to stay buried: thin ones that shuffle, lean ones that leap, mummies, and brutes that are all fists.</summary>
static class Zombos
{
    /// <summary>
    /// The base colours that Dye.For starts from for every zombie without a fixed dye.
    /// </summary>
    static readonly Dye s_own = Dye.Of("8fb48a", "c4dcae", "5a5078", "b0483c", "fff2a0");
    /// <summary>Charged for a thousand years, and still angry about it.</summary>
    static readonly Dye s_charged = Dye.Of("84b47a", "e4d8ac", "b8a878", "3f8ef0", "ffb52e") with { Glow = 0.02f };
    /// <summary>
    /// A glow above zero does more than tint the skin: Head then lights the eyes at 0.9 instead of
    /// 0.3. Two of these colours appear again as literals in WitchHat, so change them together.
    /// </summary>
    static readonly Dye s_witched = Dye.Of("8fb48a", "c4dcae", "4a4068", "6a3fb4", "b8ec3a") with { Glow = 0.02f };
    static readonly Color s_bone = Color.Hex("f0e6cc");

    static readonly Body s_thin = Body.Biped(0.92f, 1, 1.14f, 0.84f, 0.8f, Jaw(0.1f));
    /// <summary>
    /// Both bodies get a Jaw bone, since Head hangs the lower jaw and teeth on it and the muzzle
    /// sits there.
    /// </summary>
    static readonly Body s_brute = Body.Biped(0.72f, 1.5f, 1.62f, 1.62f, 1.3f, Jaw(0.06f));

    /// <summary>
    /// Static fields are set in the order they are written, so the bodies must stay above the moves
    /// that read them.
    /// </summary>
    static readonly Moves s_thinMoves = new(s_thin, m => ZomboMoves.Write(m));
    static readonly Moves s_bruteMoves = new(s_brute, ZomboMoves.WriteBrute);

    /// <summary>
    /// Returns a function that adds the bone to whatever rig it is given, so each body can have its
    /// own jaw height.
    /// </summary>
    static Action<Rig> Jaw(float height) => rig => rig.Bone("Jaw", "Head", new(0, height, 0.06f));

    /// <summary>
    /// Everything is read from the enum name, so renaming a member can change its looks.
    /// ZomboLungerBoss, for example, comes out thin, lean, a boss and witched, at scale 1.2. A name
    /// that does not begin with Zombo gives null.
    /// </summary>
    [FigureFamily]
    static Figure? Zombo(CharacterAsset asset)
    {
        var name = asset.ToString();
        if (!name.StartsWith("Zombo")) return null;
        var isBrute = name.StartsWith("ZomboBig");
        var isMummy = name.Contains("Mummy");
        // The two fixed dyes are tested by exact asset and come first. Other names with Mummy in
        // them still get their wraps, but take their colours from Dye.For.
        var dye = asset == CharacterAsset.ZomboMummy ? s_charged : asset == CharacterAsset.ZomboLungerBoss ? s_witched : Dye.For(asset, s_own);
        var moves = isBrute ? s_bruteMoves : s_thinMoves;
        // Contains tells capitals from small letters, so both spellings are tested.
        var isBoss = name.Contains("Boss") || name.Contains("boss");
        // The mesh is given as a function that keeps the traits found above. Brutes are tested
        // first for the scale, so a big boss stays at 0.96 and does not get the 1.2 of the thin
        // ones.
        return new(moves.Body, b => isBrute ? Brute(b, dye, isBoss) : Thin(b, asset, name, dye, isMummy, isBoss), moves)
        {
            Scale = isBrute ? 0.96f : isBoss ? 1.2f : 1, Shadow = isBrute ? 1.7f : 1.1f, Muzzle = ("Jaw", new(0, 0, 0.3f)),
            Finish = (_, skeleton) =>
            {
                if (asset == CharacterAsset.ZomboMeleeBoss2) Figures.Hold(skeleton, "WeaponPrimary", Tools.Anchor(dye));
                if (asset == CharacterAsset.ZomboBigBoss1) Figures.Hold(skeleton, "WeaponPrimary", Tools.Bone(dye)).Transform.LocalScale = new(1.7f);
            },
        };
    }

    /// <summary>
    /// Dresses the thin body in one of three ways. A mummy is wrapped and returns early with its
    /// sparks. A lean one has bare arms, claws and spikes of hair. The rest wear a coat, half a tie
    /// and a hat.
    /// </summary>
    static MeshBuilder Thin(MeshBuilder b, CharacterAsset asset, string name, Dye dye, bool isMummy, bool isBoss)
    {
        var rig = s_thin.Rig;
        var isLean = name.Contains("Lunger");
        var cloth = isMummy ? dye.Light : isLean ? dye.Dark.Shade(-0.15f) : dye.Dark;
        // A torn coat over ribs, the collar open.
        b.Paint(cloth, isMummy ? 0 : dye.Glow)
            .Tube(rig, 8,
                ("Hip", new(0, -0.16f, 0), 0.23f, 0.84f),
                ("Hip", new(0, 0, 0), 0.19f, 0.84f),
                ("LowerBack", new(0, 0.02f, 0), 0.18f, 0.8f),
                ("MiddleBack", new(0, 0.05f, -0.02f), 0.23f, 0.8f),
                ("UpperBack", new(0, 0.05f, -0.03f), 0.24f, 0.8f),
                ("UpperBack", new(0, 0.15f, 0), 0.1f, 1));
        if (!isMummy)
        {
            b.On(rig, "MiddleBack", new(0, 0.07f, 0.15f)).Paint(dye.Light, dye.Glow).Box(default, new(0.2f, 0.28f, 0.07f), 1.2f, 0.03f);
            b.Paint(dye.Skin.Shade(-0.3f));
            // The ribs stand in the place of the chest panel just drawn and reach 0.01 beyond its
            // front.
            for (var i = 0; i < 3; i++) b.Box(new(0, 0.08f - i * 0.075f, 0.03f), new(0.17f, 0.022f, 0.03f));
            // Half of a tie is left of better days.
            if (!isLean)
                b.Paint(dye.Element == ElementType.NONE ? dye.Trim : dye.Light, dye.Glow)
                    .Plate(0.1f, 0.01f, new(-0.03f, 0.12f), new(0.03f, 0.12f), new(0.05f, -0.08f), new(0, -0.15f), new(-0.05f, -0.06f));
        }
        b.Pair((way, side) =>
        {
            // Lean ones have both arms bare, mummies neither, and the others only the one on the
            // positive side, as if a sleeve were torn off.
            var isBare = !isMummy && (isLean || way > 0);
            b.Paint(isBare ? dye.Skin : cloth, dye.Glow).Tube(rig, 6,
                ($"Arm_{side}_001", new(-0.06f * way, 0.03f, 0), 0.07f),
                ($"Arm_{side}_001", 0.095f),
                ($"Arm_{side}_002", new(0, 0.03f, 0), 0.085f));
            // The forearm begins at the height where the sleeve ends, but at 0.06 against 0.085,
            // so the cloth hides its end.
            b.Paint(dye.Skin, dye.Glow).Tube(rig, 6, ($"Arm_{side}_002", new(0, 0.03f, 0), 0.06f), ($"Arm_{side}_002", new(0.02f * way, -0.12f, 0), 0.065f), ($"Hand_{side}_001", 0.05f));
            b.Paint(dye.Light.Shade(-0.05f), dye.Glow).Fist(rig, side, 0.125f);
            // The claws fan out: their roots are 0.05 apart and their tips 0.07.
            if (isLean)
                for (var i = -1; i <= 1; i++) b.On(rig, $"Hand_{side}_001", new(0.05f * i, -0.14f, 0.05f)).Paint(s_bone).Spike(default, new(0.02f * i, -0.13f, 0.09f), 0.032f, 4);
            // One trouser leg ends 0.1 below the knee and the other 0.04. The bare shin starts at
            // 0.02 below, inside the cloth, so no gap shows.
            b.Paint(isMummy ? dye.Light : dye.Dark.Shade(-0.25f)).Tube(rig, 6, ($"Leg_{side}_001", 0.1f), ($"Leg_{side}_002", 0.085f), ($"Leg_{side}_002", new(0, way > 0 ? -0.1f : -0.04f, 0), 0.1f));
            b.Paint(dye.Skin, dye.Glow).Tube(rig, 6, ($"Leg_{side}_002", new(0, -0.02f, 0), 0.06f), ($"Foot_{side}_001", 0.055f));
            // Only one foot has a dark shoe. The other, and both feet of a mummy, take the light
            // colour.
            b.On(rig, $"Foot_{side}_001", new(0, -0.055f, 0.06f)).Paint(way > 0 && !isMummy ? dye.Dark.Shade(-0.4f) : dye.Light.Shade(-0.05f), dye.Glow).Box(default, new(0.18f, 0.11f, 0.32f), 0.8f, 0.03f);
        });
        Head(b, rig, dye, new(0.3f, 0.32f, 0.3f), isLean);
        // Wraps has to run first, because Storm sets its ring and sparks over the bandaged head.
        // Returning here also means that a mummy gets neither hat nor mark.
        if (isMummy) return Storm(Wraps(b, rig, dye, 0.31f), rig, dye);
        else if (isLean)
            b.On(rig, "Head", new(0, 0.54f, -0.08f), new(-34, 0, 0))
                .Paint(dye.Element == ElementType.NONE ? dye.Trim : dye.Light, dye.Glow * 3).Spike(new(0, 0, 0.06f), new(0, 0.26f, -0.02f), 0.09f)
                .Spike(new(0, 0, -0.08f), new(0, 0.22f, -0.16f), 0.08f).Spike(new(0, 0, 0.2f), new(0, 0.2f, 0.16f), 0.07f);
        else Hat(b, rig, dye, isBoss);
        // The witched boss gets the hat, any other lean boss gets what the dye grows, and the rest
        // carry the dye's mark. That includes a boss in a tall hat, who is not lean.
        return asset == CharacterAsset.ZomboLungerBoss
            ? WitchHat(b.On(rig, "Head", new(0, 0.49f, -0.09f), new(-24, 0, 6)))
            : isBoss && isLean ? dye.Grow(b.On(rig, "Head", new(0, 0.52f, -0.02f), new(-10, 0, 0)), 0.5f) : dye.Mark(b, rig, isLean ? new(0, 0.52f, -0.06f) : new(0.04f, 0.56f, -0.14f), 0.5f);
    }

    /// <summary>A crown of blue sparks, and a bolt behind the ear.</summary>
    static MeshBuilder Storm(MeshBuilder b, Rig rig, Dye dye)
    {
        b.On(rig, "Head", new(0, 0.5f, -0.02f), new(-8, 0, 5)).Paint(dye.Trim, 0.35f).Lathe(8, (0.25f, -0.03f), (0.27f, 0.07f));
        for (var i = 0; i < 6; i++)
        {
            // Six sparks stand 60 degrees apart, with half a radian added to turn the whole crown.
            // They start at 0.24, within the ring, and lean out to 0.36, tall and short by turns.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6 + 0.5f);
            b.Paint(i % 2 == 0 ? dye.Trim : Color.Hex("9adcff"), 0.6f).Spike(new(sin * 0.24f, 0.02f, cos * 0.24f), new(sin * 0.36f, i % 2 == 0 ? 0.34f : 0.22f, cos * 0.36f), 0.1f, 4);
        }
        b.On(rig, "Head", new(0.36f, 0.34f, -0.02f), new(0, -20, -16)).Paint(dye.Eye, 0.9f);
        // The points run around the outline of the bolt in order. Swapping two of them would make
        // its edges cross.
        return b.Plate(0.06f, 0.01f, new(-0.05f, 0.02f), new(0, 0.24f), new(0.1f, 0.24f), new(0.05f, 0.08f), new(0.11f, 0.08f), new(-0.04f, -0.22f), new(0, -0.02f));
    }

    /// <summary>Stands where the builder does.</summary>
    public static MeshBuilder WitchHat(MeshBuilder b, float size = 1)
    {
        // The scale stands on the left, so it works in the hat's own space before the old place is
        // applied. The hat grows around its foot and does not drift: at 1.2 the brim goes from
        // 0.43 to 0.516.
        b.Place = Matrix4x4.CreateScale(size) * b.Place;
        b.Paint(Color.Hex("3a3450")).Lathe(10, (0.43f, -0.03f), (0.41f, 0.02f))
            .Paint(Color.Hex("6a3fb4")).Lathe(8, (0.27f, 0), (0.17f, 0.24f), (0.09f, 0.4f)).Spike(new(0, 0.38f, 0), new(0.03f, 0.52f, -0.2f), 0.09f);
        // Tilts the star, moves it to the front of the cone, then applies the hat's place. At
        // height 0.15 the cone is about 0.21 wide, so 0.225 sets the star just before it. The
        // builder stays here afterwards, so the next shape needs its own On.
        b.Place = Matrix4x4.CreateFromQuaternion(Rotations.Euler(-18, 0, 0)) * Matrix4x4.CreateTranslation(0, 0.15f, 0.225f) * b.Place;
        b.Paint(Color.Hex("b8ec3a"), 0.7f);
        for (var i = 0; i < 5; i++)
        {
            // Five rays, 72 degrees apart. At zero the sine is 0 and the cosine 1, so the first
            // points straight up.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            b.Spike(default, new(sin * 0.12f, cos * 0.12f, 0.01f), 0.04f, 4);
        }
        return b;
    }

    static MeshBuilder Hat(MeshBuilder b, Rig rig, Dye dye, bool isBoss)
    {
        // A bowler that somebody sat on; foremen wear a tall one.
        b.On(rig, "Head", new(0.05f, 0.49f, -0.1f), new(-26, 0, -12))
            .Paint(dye.Dark.Shade(-0.35f)).Lathe(9, (0.32f, -0.02f), (0.32f, 0.02f)).Lathe(8, (0.2f, 0), (isBoss ? 0.22f : 0.19f, isBoss ? 0.36f : 0.12f), (0.1f, isBoss ? 0.38f : 0.18f));
        // The band uses the hat's place and is slightly wider than the crown, 0.212 against 0.2,
        // or it would be buried in it.
        return b.Paint(dye.Element == ElementType.NONE ? dye.Trim : dye.Light, dye.Glow * 2).Lathe(8, (0.212f, 0.02f), (0.212f, 0.075f));
    }

    /// <summary>
    /// Most measures are shares of size, so one method fits both builds. The skull's centre lies at
    /// 0.08 plus 0.7 of the height: 0.304 for a thin head of 0.32, and 0.255 for a brute's 0.25.
    /// </summary>
    static MeshBuilder Head(MeshBuilder b, Rig rig, Dye dye, Vector3 size, bool isFierce)
    {
        b.On(rig, "Head").IsRound = true;
        b.Paint(dye.Skin, dye.Glow).Ball(new(0, 0.08f + size.Y * 0.7f, 0), size, 10, 7);
        // Only the skull is drawn with the flag on, so it goes off again before the mouth and jaw.
        b.IsRound = false;
        b.Paint(Color.Hex("3a1028")).Ball(new(0, 0.08f, size.Z * 0.62f), new(size.X * 0.6f, 0.09f, size.Z * 0.42f), 7, 4);
        // The jaw hangs by habit.
        b.On(rig, "Jaw", new(0, -0.04f, size.Z * 0.4f)).Paint(dye.Light, dye.Glow).Box(default, new(size.X * 1.3f, 0.11f, size.Z * 1.05f), 1.08f, 0.04f);
        b.Paint(s_bone, 0.15f);
        // The teeth stand in the jaw's place and move with it. Their roots at 0.04 lie inside the
        // jaw, whose top is at 0.055, and the uneven spacing leaves gaps.
        foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.1f, 0.55f]) b.Spike(new(x * size.X, 0.04f, size.Z * 0.46f), new(x * size.X, 0.13f, size.Z * 0.5f), 0.04f, 4);
        // A fierce face has two eyes of 0.085. Otherwise one is 0.115 and the other 0.08, which
        // gives the dazed look. The lids use this size too, to sit above the larger eye.
        var big = isFierce ? 0.085f : 0.115f;
        // The builder still stands at the jaw, so it must go back to the head first.
        b.On(rig, "Head").Eye(new(size.X * 0.43f, 0.12f + size.Y * 0.72f, size.Z * 0.83f), big, Color.Clear, dye.Eye, 1.05f, 18, dye.Glow > 0 ? 0.9f : 0.3f);
        b.Eye(new(-size.X * 0.43f, 0.12f + size.Y * 0.7f, size.Z * 0.83f), isFierce ? 0.085f : 0.08f, Color.Clear, dye.Eye, 1.05f, 18, dye.Glow > 0 ? 0.9f : 0.3f);
        // Heavy lids, and stitches where he was put together.
        b.Pair((way, _) => b.On(rig, "Head", new(size.X * 0.45f * way, 0.13f + size.Y * 0.72f + big, size.Z * 0.84f), new(-20, 20 * way, (isFierce ? 18 : -16) * way)).Paint(dye.Skin.Shade(-0.2f), dye.Glow).Box(default, new(0.2f, 0.07f, 0.08f), 0.9f));
        return b.On(rig, "Head", new(-size.X * 0.55f, 0.12f + size.Y * 1.3f, size.Z * 0.5f), new(-40, -30, 20))
            .Paint(dye.Dark.Shade(-0.2f)).Box(default, new(0.16f, 0.02f, 0.03f)).Box(new(0.04f, 0, 0.005f), new(0.02f, 0.08f, 0.03f)).Box(new(-0.04f, 0, 0.005f), new(0.02f, 0.08f, 0.03f));
    }

    /// <summary>
    /// The bandages are shares of size too. Thin passes 0.31 for a head of 0.3, so the brow band
    /// comes to about 0.32 and lies over the skin.
    /// </summary>
    static MeshBuilder Wraps(MeshBuilder b, Rig rig, Dye dye, float size)
    {
        b.On(rig, "Head", new(0, 0.42f, 0), new(10, 0, 14)).Paint(dye.Light).Lathe(9, (size * 1.03f, -0.05f), (size * 0.98f, 0.06f)).Lathe(9, (size * 0.85f, 0.08f), (size * 0.6f, 0.17f));
        b.On(rig, "MiddleBack", new(0, 0.02f, 0), new(8, 0, -16)).Paint(dye.Light).Lathe(8, (size * 0.82f, -0.04f), (size * 0.84f, 0.04f));
        b.On(rig, "UpperBack", new(0, 0, 0), new(-6, 0, 20)).Lathe(8, (size * 0.84f, -0.04f), (size * 0.84f, 0.03f));
        // One end came loose.
        return b.On(rig, "Head", new(-0.2f, 0.38f, -0.26f), new(30, 20, 0)).Box(new(0, -0.18f, 0), new(0.09f, 0.4f, 0.025f), 1, 0.01f);
    }

    /// <summary>He never gets up from it: it is tied to his back.</summary>
    static void Throne(MeshBuilder b, Rig rig)
    {
        b.On(rig, "UpperBack", new(0, 0.24f, -0.56f), new(-14, 0, 0))
            .Paint(Color.Hex("7a4a2c")).Plate(0.14f, 0.03f, new(-0.4f, -0.4f), new(0.4f, -0.4f), new(0.44f, 0.62f), new(0, 0.84f), new(-0.44f, 0.62f));
        // The padding shares the place of the back board but is thicker, 0.2 against 0.14, so it
        // shows in front of the wood.
        b.Paint(Color.Hex("d83a50"), 0.3f).Plate(0.2f, 0.03f, new(-0.28f, -0.3f), new(0.28f, -0.3f), new(0.3f, 0.5f), new(-0.3f, 0.5f));
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) b.Paint(Color.Hex("f7b731"), 0.15f).Ball(new(0.44f * way, 0.68f, 0), new(0.1f), 6, 4);
    }

    /// <summary>
    /// Builds the big body from trousers, skin, belly and limbs, then the head and gear. Bosses
    /// part from the others only at the end, with robe and crown in place of the dye's mark.
    /// </summary>
    static MeshBuilder Brute(MeshBuilder b, Dye dye, bool isBoss)
    {
        var rig = s_brute.Rig;
        b.Paint(dye.Dark).Tube(rig, 9, ("Hip", new(0, -0.16f, 0), 0.3f, 0.85f), ("Hip", new(0, 0.04f, 0), 0.34f, 0.85f));
        b.Paint(dye.Skin, dye.Glow).Tube(rig, 10,
            ("Hip", new(0, 0, 0), 0.33f, 0.85f),
            ("LowerBack", new(0, 0.05f, 0.02f), 0.4f, 0.9f),
            ("MiddleBack", new(0, 0.05f, 0), 0.5f, 0.82f),
            ("UpperBack", new(0, 0, -0.02f), 0.56f, 0.76f),
            ("UpperBack", new(0, 0.16f, -0.04f), 0.42f, 0.8f),
            ("UpperBack", new(0, 0.25f, -0.02f), 0.16f, 1));
        // The belly reaches 0.45 forward, where the body is only about 0.41 deep, so it bulges out
        // of it.
        b.On(rig, "MiddleBack", new(0, -0.02f, 0.26f)).Paint(dye.Light, dye.Glow).Ball(default, new(0.3f, 0.28f, 0.19f), 8, 5);
        b.Pair((way, side) =>
        {
            b.Paint(dye.Skin, dye.Glow).Tube(rig, 7,
                ($"Arm_{side}_001", new(-0.1f * way, 0.08f, 0), 0.17f),
                ($"Arm_{side}_001", new(0.03f * way, 0, 0), 0.2f),
                ($"Arm_{side}_002", 0.14f),
                ($"Arm_{side}_002", new(0.03f * way, -0.16f, 0), 0.18f),
                ($"Hand_{side}_001", 0.15f));
            b.On(rig, $"Hand_{side}_001", new(-0.01f * way, 0.08f, 0)).Paint(dye.Dark).Lathe(8, (0.19f, -0.06f), (0.2f, 0.07f));
            b.Paint(dye.Light.Shade(-0.04f), dye.Glow).Fist(rig, side, 0.24f);
            b.Paint(dye.Dark).Tube(rig, 7, ($"Leg_{side}_001", 0.17f), ($"Leg_{side}_002", 0.14f), ($"Foot_{side}_001", new(0, 0.05f, 0), 0.12f));
            b.On(rig, $"Foot_{side}_001", new(0, -0.045f, 0.07f)).Paint(dye.Light.Shade(-0.06f), dye.Glow).Box(default, new(0.28f, 0.13f, 0.4f), 0.8f, 0.04f);
        });
        Head(b, rig, dye, new(0.25f, 0.25f, 0.25f), true);
        // One strap holds the trousers, a plate the shoulder.
        b.Bone = rig["MiddleBack"];
        // A ring of radius about 1, stretched to 0.66 by 0.455 and tilted by 40 degrees, becomes a
        // sash across the chest. The bone was set by hand above, because At does not choose one.
        b.At(rig.PlaceOf("MiddleBack") + new Vector3(0, 0.08f, 0), new(0, 0, 40), new Vector3(0.66f, 1, 0.455f)).Paint(dye.Dark.Shade(-0.2f)).Lathe(10, (0.98f, -0.05f), (1, 0.05f));
        // Drawn outside Pair, so only the right shoulder has it. The last radius of 0 closes the
        // top, and the two spikes that follow use the same place.
        b.On(rig, "Arm_Right_001", new(0.05f, 0.08f, 0), new(0, 0, -24)).Paint(Color.Hex("7a84a0")).Lathe(7, (0.27f, -0.12f), (0.24f, 0.04f), (0.1f, 0.12f), (0, 0.13f));
        b.Paint(s_bone).Spike(new(0, 0.1f, 0), new(0.02f, 0.32f, 0), 0.07f).Spike(new(0.12f, 0.04f, 0.1f), new(0.22f, 0.22f, 0.16f), 0.06f);
        if (!isBoss) return dye.Mark(b, rig, new(0, 0.42f, -0.04f), 0.62f);
        Bats.Robe(b, rig, 0.62f);
        // Only bosses with an element carry the throne; the others have just the robe and crown.
        if (dye.Element != ElementType.NONE) Throne(b, rig);
        return Bats.Crown(b.On(rig, "Head", new(0, 0.38f, -0.02f), new(-8, 0, 5)), 0.28f);
    }
}
