/*
 * Shapes, rigs and animates two boss figures in code. Titan picks a figure by asset and hands it a
 * body, a mesh method and the Moves that hold that same body; Wrapsson and Jinxsson then lay
 * tubes, boxes and lathed rings onto the rig's named bones. Both work on one MeshBuilder whose
 * place, bone, paint and flags carry over from call to call, so the order of the calls matters.
 * The clips come from ZomboMoves, and Jinxsson's hat from Zombos.
 */
namespace View;

/// <summary>Two kings of the dead: Wrapsson, whom the desert keeps, and Jinxsson in the shape that he takes for a long night.</summary>
static class Titans
{
    static readonly Color s_gold = Color
        .Hex("f2b632"), s_linen = Color.Hex("f2e6c8"), s_seam = Color.Hex("c08a4c"), s_night = Color.Hex("241c38"), s_teal = Color.Hex("35c8b4"), s_lime = Color.Hex("b8ec3a");

    /// <summary>
    /// The three End bones hang one from another, starting at the head, and Chains lists them from
    /// root to tip. Wrapsson asks for them by the same names to place the loose strip of linen, so
    /// a rename has to reach all of these spots.
    /// </summary>
    static readonly Moves s_wrapped = new(Body.Biped(0.8f, 1.4f, 1.6f, 1.5f, 1.2f, rig => rig
        .Bone("End_1", "Head", new(-0.16f, 0.4f, -0.3f)).Bone("End_2", "End_1", new(0, -0.2f, -0.08f)).Bone("End_3", "End_2", new(0, -0.2f, -0.04f))) with
    {
        Chains = [new(Part.Ears, 0.08f, "End_1", "End_2", "End_3")],
    }, ZomboMoves.WriteMummy);

    /// <summary>
    /// Two Coat bones carry the coat tails down from the upper back, and Jinxsson fixes one plate
    /// to each. The clips are those of the thin zombies, not the mummy's.
    /// </summary>
    static readonly Moves s_witched = new(Body.Biped(0.94f, 1.34f, 1.5f, 1.36f, 1, rig => rig
        .Bone("Coat_1", "UpperBack", new(0, 0.02f, -0.34f)).Bone("Coat_2", "Coat_1", new(0, -0.4f, -0.05f))) with
    {
        Chains = [new(Part.Ears, 0.08f, "Coat_1", "Coat_2")],
    }, ZomboMoves.Write);

    /// <summary>
    /// The body is read out of the Moves, so mesh, bones and clips agree on one rig. Any other
    /// asset gives null.
    /// </summary>
    [FigureFamily]
    static Figure? Titan(CharacterAsset asset) => asset switch
    {
        CharacterAsset.MummyBoss => new(s_wrapped.Body, Wrapsson, s_wrapped) { Shadow = 1.8f, Muzzle = ("Head", new(0, 0.3f, 0.4f)) },
        CharacterAsset.SurvivalBoss1 => new(s_witched.Body, Jinxsson, s_witched) { Shadow = 1.7f, Muzzle = ("Head", new(0, 0.2f, 0.4f)) },
        _ => null,
    };

    static MeshBuilder Wrapsson(MeshBuilder b)
    {
        var rig = s_wrapped.Body.Rig;
        b.Paint(s_linen).Tube(rig, 10,
            ("Hip", new(0, -0.16f, 0), 0.27f, 0.9f),
            ("Hip", new(0, 0.03f, 0), 0.33f, 0.88f),
            ("LowerBack", new(0, 0.05f, 0.02f), 0.38f, 0.9f),
            ("MiddleBack", new(0, 0.05f, 0), 0.47f, 0.82f),
            ("UpperBack", new(0, 0, -0.02f), 0.53f, 0.76f),
            ("UpperBack", new(0, 0.17f, -0.02f), 0.34f, 0.85f));
        b.IsOpen = true;
        // Each band is a little wider than the body beneath it, or it would sink in: 0.5 at the
        // middle back, where the tube is 0.47. The leans change sign from band to band, so the
        // wrapping looks wound by hand.
        foreach (var (bone, y, wide, lean) in (ReadOnlySpan<(string, float, float, float)>)[("Hip", 0.06f, 0.345f, -9), ("LowerBack", 0.1f, 0.415f, 10), ("MiddleBack", 0.1f, 0.5f, -13)])
        {
            // On takes a bone by name, but At is given only a place, so the bone has to be set by
            // hand first.
            b.Bone = rig[bone];
            // The ring has a radius of about 1 and gets its real size from the scale: 0.5 wide
            // becomes 0.435 deep. Height is scaled by 1, so the band stays 0.04 tall at any width.
            b.At(rig.PlaceOf(bone) + new Vector3(0, y, 0.01f), new(0, 0, lean), new Vector3(wide, 1, wide * 0.87f)).Paint(s_seam).Lathe(10, (1.01f, -0.018f), (1.02f, 0.022f));
        }
        // What a king takes with him: a collar of gold.
        b.On(rig, "UpperBack", new(0, 0.17f, 0), new(8, 0, 0)).Paint(s_gold, 0.08f).Lathe(10, (0.5f, -0.1f), (0.47f, -0.03f), (0.26f, 0.06f))
            .Paint(s_teal, 0.15f).Lathe(10, (0.478f, -0.045f), (0.4f, 0.005f));
        // The flag stays on the builder until it is changed, and the limbs are not meant to have
        // it.
        b.IsOpen = false;
        // Runs once for each side. Multiplying x offsets and sideways angles by way mirrors them,
        // and side completes the bone names.
        b.Pair((way, side) =>
        {
            b.Paint(s_linen.Shade(-0.05f)).Tube(rig, 7,
                ($"Arm_{side}_001", new(-0.12f * way, 0.06f, 0), 0.17f),
                ($"Arm_{side}_001", new(0.03f * way, 0, 0), 0.2f),
                ($"Arm_{side}_002", 0.14f),
                ($"Arm_{side}_002", new(0.03f * way, -0.16f, 0), 0.2f),
                ($"Hand_{side}_001", 0.16f));
            b.On(rig, $"Arm_{side}_002", new(0.03f * way, -0.15f, 0), new(0, 0, 12 * way)).Paint(s_seam).Lathe(7, (0.2f, -0.02f), (0.21f, 0.02f));
            b.On(rig, $"Hand_{side}_001", new(-0.01f * way, 0.08f, 0)).Paint(s_gold, 0.08f).Lathe(8, (0.2f, -0.06f), (0.22f, 0.07f));
            b.Paint(s_linen).Fist(rig, side, 0.25f);
            b.Paint(s_linen.Shade(-0.08f)).Tube(rig, 7, ($"Leg_{side}_001", 0.18f), ($"Leg_{side}_002", 0.14f), ($"Foot_{side}_001", new(0, 0.05f, 0), 0.13f));
            b.On(rig, $"Foot_{side}_001", new(0, -0.045f, 0.07f)).Paint(s_linen).Box(default, new(0.3f, 0.13f, 0.42f), 0.8f, 0.04f);
        });
        // An egg of linen, and in the only gap two lights.
        b.On(rig, "Head", new(0, 0.33f, 0.02f)).IsRound = true;
        b.Paint(s_linen.Shade(0.05f)).Ball(default, new(0.35f, 0.42f, 0.33f), 10, 7);
        b.IsRound = false;
        b.IsOpen = true;
        // The dark ring covers heights 0.26 to 0.45 on the head, and at up to 0.362 it lies just
        // outside the ball's 0.35. The seams below, at 0.49 and 0.2, frame it as a gap.
        b.On(rig, "Head", new(0, 0.36f, 0.02f), new(0, 0, 4)).Paint(s_night).Lathe(10, (0.35f, -0.1f), (0.362f, 0), (0.352f, 0.09f));
        // The widths follow the curve of the ball, which is centred at 0.33. At height 0.57 it is
        // about 0.287 wide, so a band of 0.29 just clears it.
        foreach (var (y, wide, lean) in (ReadOnlySpan<(float, float, float)>)[(0.57f, 0.29f, 14), (0.49f, 0.335f, 8), (0.2f, 0.34f, -8), (0.1f, 0.3f, -16)])
            b.On(rig, "Head", new(0, y, 0.02f), new(0, 0, lean)).Paint(s_seam).Lathe(10, (wide, -0.015f), (wide, 0.015f));
        b.IsOpen = false;
        // The lights reach about 0.38 forward, while the dark ring ends near 0.36 there. Set
        // further back, they would vanish behind it.
        b.Pair((way, _) => b.On(rig, "Head", new(0.135f * way, 0.36f, 0.33f), new(0, 18 * way, 0)).Paint(s_teal, 1).Dome(default, new(0.088f, 0.088f, 0.05f), 8));
        // Each strip is 0.23 long and its bone only 0.2 from the next, so the pieces overlap a
        // little and hide the joints when the chain swings.
        for (var i = 1; i <= 3; i++)
            b.On(rig, $"End_{i}", new(0, -0.1f, -0.05f + i * 0.01f), new(i == 1 ? 22 : 12, 0, 0)).Paint(i == 2 ? s_linen.Shade(-0.08f) : s_linen).Box(default, new(0.13f, 0.23f, 0.035f));
        return b;
    }

    static MeshBuilder Jinxsson(MeshBuilder b)
    {
        var rig = s_witched.Body.Rig;
        Color skin = Color.Hex("8fb48a"), light = Color.Hex("b4d49a"), coat = Color.Hex("5a3a9c"), dark = Color.Hex("3a2a62"), thread = Color.Hex("241c38");
        b.Paint(coat).Tube(rig, 10,
            ("Hip", new(0, -0.26f, 0), 0.42f, 0.85f),
            ("Hip", new(0, 0.04f, 0), 0.3f, 0.88f),
            ("LowerBack", new(0, 0.05f, 0), 0.31f, 0.86f),
            ("MiddleBack", new(0, 0.05f, 0), 0.4f, 0.82f),
            ("UpperBack", new(0, 0, -0.02f), 0.48f, 0.74f),
            ("UpperBack", new(0, 0.17f, -0.02f), 0.3f, 0.85f));
        // The coat hangs open over what was once a chest.
        b.On(rig, "MiddleBack", new(0, 0.02f, 0.27f), new(-6, 0, 0)).Paint(light).Box(default, new(0.34f, 0.4f, 0.14f), 1.2f, 0.05f).Paint(skin.Shade(-0.3f));
        // The ribs use the place and paint left by the chest above. They narrow from 0.28 to 0.24
        // to 0.2 and stand 0.01 out of its front, which lies at 0.07.
        for (var i = 0; i < 3; i++) b.Box(new(0, 0.1f - i * 0.1f, 0.065f), new(0.28f - i * 0.04f, 0.03f, 0.03f));
        b.On(rig, "Hip", new(0, 0.05f, 0), new(4, 0, 0)).Paint(dark).Lathe(9, (0.34f, -0.05f), (0.34f, 0.05f)).Paint(s_lime, 0.6f).Box(new(0, 0, 0.3f), new(0.16f, 0.14f, 0.08f), 1, 0.03f);
        // A collar that stands up behind the head.
        b.On(rig, "UpperBack", new(0, 0.2f, -0.2f), new(-14, 0, 0))
            .Paint(dark).Plate(0.1f, 0.05f, new(-0.2f, -0.16f), new(-0.52f, 0.1f), new(-0.46f, 0.4f), new(-0.2f, 0.22f), new(0.2f, 0.22f), new(0.46f, 0.4f), new(0.52f, 0.1f), new(0.2f, -0.16f));
        // The upper plate ends 0.44 below its bone and the lower one starts about 0.36 below it,
        // both 0.4 to each side, so the tails overlap at the joint. The lower outline zigzags to
        // give a torn hem.
        for (var i = 1; i <= 2; i++)
            b.On(rig, $"Coat_{i}", default, new(8, 0, 0)).Paint(i == 1 ? dark : dark.Shade(-0.12f))
                .Plate(0.07f, 0.04f, i == 1 ? [new(-0.34f, 0.06f), new(0.34f, 0.06f), new(0.4f, -0.44f), new(-0.4f, -0.44f)] : [new(-0.4f, 0.04f), new(0.4f, 0.04f), new(0.46f, -0.3f), new(0.2f, -0.44f), new(0, -0.3f), new(-0.2f, -0.44f), new(-0.46f, -0.3f)]);
        b.Pair((way, side) =>
        {
            b.Paint(coat.Shade(0.06f)).Tube(rig, 7,
                ($"Arm_{side}_001", new(-0.1f * way, 0.06f, 0), 0.15f),
                ($"Arm_{side}_001", new(0.03f * way, 0, 0), 0.18f),
                ($"Arm_{side}_002", 0.15f),
                ($"Arm_{side}_002", new(0.02f * way, -0.14f, 0), 0.21f));
            // The forearm starts 0.1 below the elbow, inside a sleeve that opens to 0.21 at 0.14
            // below, so its upper end stays hidden.
            b.Paint(skin).Tube(rig, 6, ($"Arm_{side}_002", new(0.01f * way, -0.1f, 0), 0.11f), ($"Hand_{side}_001", 0.11f)).Paint(light).Fist(rig, side, 0.2f);
            for (var i = -1; i <= 1; i++) b.On(rig, $"Hand_{side}_001", new(0.09f * i, -0.24f, 0.1f)).Paint(s_lime, 0.7f).Spike(default, new(0.03f * i, -0.17f, 0.11f), 0.05f, 4);
            b.Paint(thread).Tube(rig, 6, ($"Leg_{side}_001", 0.14f), ($"Foot_{side}_001", new(0, 0.04f, 0), 0.1f)).On(rig, $"Foot_{side}_001", new(0, -0.05f, 0.08f)).Box(default, new(0.24f, 0.13f, 0.44f), 0.8f, 0.04f);
        });
        // Wide above, narrow below, and sewn together where it matters.
        b.On(rig, "Head", new(0, 0.27f, 0.02f)).Paint(skin).Box(default, new(0.42f, 0.54f, 0.46f), 1.36f, 0.07f);
        // The lit dome is smaller than the dark one but deeper and pushed forward, so it stands
        // out and leaves a dark rim around it.
        b.Pair((way, _) => b.On(rig, "Head", new(0.14f * way, 0.35f, 0.29f), new(-8, 6 * way, 26 * way)).Paint(skin.Shade(-0.35f)).Dome(default, new(0.135f, 0.1f, 0.03f), 6).Paint(s_lime, 1).Dome(new(0, 0, 0.012f), new(0.11f, 0.07f, 0.05f), 6));
        b.On(rig, "Head", new(0, 0.12f, 0.262f), new(-10, 0, 0)).Paint(thread).Box(default, new(0.32f, 0.035f, 0.05f));
        // Five stitches in the mouth's own place and paint. The outermost end at 0.146, inside the
        // mouth's half width of 0.16.
        for (var i = -2; i <= 2; i++) b.Box(new(i * 0.066f, 0, 0.005f), new(0.028f, 0.12f, 0.05f));
        return Zombos.WitchHat(b.On(rig, "Head", new(0, 0.53f, 0), new(-12, 0, 7)), 1.2f);
    }
}
