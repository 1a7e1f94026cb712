/*
 * Describes an ordinary person by hex colours and a few switches, and carves that description onto
 * a given rig. Carve lays the trunk, belt, trousers, limbs and optional apron, then Head adds
 * face, hair and beard and hands back the same builder, so a caller can go on dressing the figure.
 * The rig must have the bones named here, and place, paint and flags persist on the builder from
 * one call to the next.
 */
namespace View;

/// <summary>
/// None matches no branch in Head, which leaves the skull bare; Bald still gets a ring of hair.
/// </summary>
enum Haircut { None, Short, Long, Bun, Bald }

/// <summary>What somebody looks like who is no hero, but lives in the same world.</summary>
sealed record Folk(string Skin, string Shirt, string Trousers, string Boots, string HairColor, Haircut Hair = Haircut.Short)
{
    public string? Apron { get; init; }
    /// <summary>
    /// Also brings the moustache, which takes the hair colour and not this one.
    /// </summary>
    public string? Beard { get; init; }
    public bool HasMoustache { get; init; }
    /// <summary>
    /// Scales the trunk from hip to middle back and pushes the apron out by the same factor; chest,
    /// neck and legs keep their size.
    /// </summary>
    public float Belly { get; init; } = 1;
    /// <summary>
    /// Above 0.2 the eyes light up as well, at a fixed 0.8.
    /// </summary>
    public float Glow { get; init; }
    public string Eyes { get; init; } = "5a3a28";
    /// <summary>Young ones have larger eyes, and brows that do not know trouble yet.</summary>
    public bool IsYoung { get; init; }

    public MeshBuilder Carve(MeshBuilder b, Rig rig)
    {
        Color skin = Color.Hex(Skin), shirt = Color.Hex(Shirt), trousers = Color.Hex(Trousers), boots = Color.Hex(Boots), hair = Color.Hex(HairColor);
        b.Paint(shirt, Glow).Tube(rig, 9,
            ("Hip", new(0, -0.05f, 0), 0.25f * Belly, 0.86f),
            ("LowerBack", new(0, 0.02f, 0), 0.28f * Belly, 0.9f),
            ("MiddleBack", new(0, 0.03f, 0), 0.29f * Belly, 0.88f),
            ("UpperBack", new(0, 0.02f, 0), 0.3f, 0.82f),
            ("UpperBack", new(0, 0.12f, 0), 0.2f, 0.9f),
            ("UpperBack", new(0, 0.18f, 0), 0.1f, 1));
        // A belt in the boot colour. Its rings of 0.285 and 0.295 are wider than the shirt's 0.28
        // at the same bone, or the shirt would hide it.
        b.Paint(boots, Glow).Tube(rig, 9, ("LowerBack", new(0, -0.04f, 0), 0.285f * Belly, 0.9f), ("LowerBack", new(0, 0.03f, 0), 0.295f * Belly, 0.9f));
        b.Paint(trousers, Glow).Tube(rig, 8, ("Hip", new(0, -0.1f, 0), 0.2f, 0.86f), ("Hip", new(0, 0, 0), 0.255f * Belly, 0.86f));
        b.Pair((way, side) =>
        {
            b.Paint(shirt.Shade(-0.05f), Glow).Tube(rig, 6, ($"Arm_{side}_001", new(-0.07f * way, 0.03f, 0), 0.1f), ($"Arm_{side}_001", 0.125f), ($"Arm_{side}_002", new(0, 0.03f, 0), 0.1f));
            // The forearm starts 0.04 above Arm_002 with a radius of 0.075, inside the sleeve that
            // ends at 0.03 with 0.1, so no gap opens between them.
            b.Paint(skin, Glow).Tube(rig, 6,
                ($"Arm_{side}_002", new(0, 0.04f, 0), 0.075f),
                ($"Arm_{side}_002", new(0.02f * way, -0.1f, 0), 0.08f),
                ($"Hand_{side}_001", 0.065f)).Fist(rig, side, 0.125f);
            b.Paint(trousers, Glow).Tube(rig, 6, ($"Leg_{side}_001", 0.13f), ($"Leg_{side}_002", 0.11f), ($"Leg_{side}_002", new(0, -0.08f, 0), 0.1f));
            HeroBody.Boot(b, rig, side, boots);
        });
        if (Apron is { } apron)
        {
            b.On(rig, "MiddleBack", new(0, -0.02f, 0.245f * Belly)).Paint(Color.Hex(apron)).Box(default, new(0.3f, 0.34f, 0.06f), 0.8f, 0.02f);
            b.On(rig, "Hip", new(0, -0.06f, 0.225f * Belly)).Box(default, new(0.4f, 0.32f, 0.06f), 0.9f, 0.02f);
        }
        return Head(b, rig, skin, hair);
    }

    MeshBuilder Head(MeshBuilder b, Rig rig, Color skin, Color hair)
    {
        b.On(rig, "Head", new(0, 0.3f, 0)).IsRound = true;
        b.Paint(skin, Glow).Ball(default, new(0.34f, 0.34f, 0.32f), 10, 6).Ball(new(0, -0.18f, 0.07f), new(0.21f, 0.15f, 0.2f), 7, 4).Ball(new(0, -0.05f, 0.33f), new(0.06f, 0.055f, 0.06f), 5, 3);
        b.IsRound = false;
        b.Pair((way, _) =>
        {
            // The brow at the end of this block moves the place, so it is set again here for the
            // second side.
            b.On(rig, "Head", new(0, 0.3f, 0)).Paint(skin.Shade(-0.06f), Glow).Ball(new(0.34f * way, -0.03f, -0.01f), new(0.05f, 0.085f, 0.06f), 5, 3);
            b.Eye(new(0.132f * way, 0.015f, 0.278f), IsYoung ? 0.098f : 0.078f, Color.Hex(Eyes), glow: Glow > 0.2f ? 0.8f : 0);
            b.On(rig, "Head", new(0.135f * way, IsYoung ? 0.47f : 0.435f, 0.285f), new(-22, 14 * way, (IsYoung ? -14 : 6) * way)).Paint(hair.Shade(-0.1f), Glow).Box(default, new(0.14f, 0.045f, 0.05f), 0.9f);
        });
        b.On(rig, "Head", new(0, 0.3f, 0)).Paint(hair, Glow);
        if (Hair is Haircut.Short or Haircut.Long or Haircut.Bun)
        {
            b.At(rig.PlaceOf("Head") + new Vector3(0, 0.34f, -0.03f), new(-12, 0, 0)).Lathe(9, (0.35f, 0.06f), (0.36f, 0.12f), (0.3f, 0.27f), (0.15f, 0.36f), (0, 0.37f))
                .Box(new(0, -0.02f, -0.2f), new(0.6f, Hair == Haircut.Long ? 0.62f : 0.34f, 0.26f), 1.04f, 0.07f);
            b.Paint(hair.Shade(0.12f), Glow).Box(new(0.05f, 0.12f, 0.29f), new(0.42f, 0.12f, 0.16f), 0.8f, 0.04f);
            if (Hair == Haircut.Bun) b.Ball(new(0, 0.42f, -0.08f), new(0.14f, 0.13f, 0.14f), 7, 4);
        }
        if (Hair == Haircut.Bald)
        {
            // What is left runs around the back.
            b.IsOpen = true;
            // Centred 0.06 behind the skull's middle, the ring reaches back about 0.395, past the
            // skull's 0.32, and forward about 0.275, where the skull hides it. IsOpen is cleared
            // at once, for the beard and mouth that follow are solid.
            b.On(rig, "Head", new(0, 0.27f, -0.06f), new(-10, 0, 0)).Lathe(10, (0.27f, -0.16f), (0.335f, -0.06f), (0.33f, 0.08f), (0.29f, 0.12f)).IsOpen = false;
        }
        b.On(rig, "Head", new(0, 0.3f, 0));
        if (Beard is { } beard) b.Paint(Color.Hex(beard), Glow).Box(new(0, -0.22f, 0.2f), new(0.46f, 0.26f, 0.26f), 1.05f, 0.07f).Spike(new(0, -0.3f, 0.24f), new(0, -0.52f, 0.28f), 0.15f, 5);
        // Either one covers the mouth, so the mouth is drawn in the else branch, for a bare lip.
        if (HasMoustache || Beard != null)
            b.Pair((way, _) => b.Paint(hair.Shade(0.1f), Glow).Bar(new(0.01f * way, -0.11f, 0.33f), new(0.15f * way, -0.13f, 0.3f), 0.05f, 0.035f, 5).Spike(new(0.15f * way, -0.13f, 0.3f), new(0.26f * way, -0.06f, 0.26f), 0.035f, 4));
        else b.On(rig, "Head", new(0, 0.165f, 0.285f), new(14, 0, 0))
            .Paint(Color.Hex("6e1f2c")).Plate(0.03f, 0.006f, new(-0.08f, 0.008f), new(0.08f, 0.008f), new(0.05f, -0.034f), new(-0.05f, -0.034f));
        return b;
    }
}
