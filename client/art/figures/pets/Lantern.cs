/*
 * Draws a paper lantern onto a bone of the rig it is given. Carry bends a stick in two pieces over
 * the back and ends by calling Hang, which also works alone.
 */
namespace View;

/// <summary>A paper lantern, for those who celebrate the new year.</summary>
static class Lantern
{
    /// <summary>On a stick over the back.</summary>
    public static MeshBuilder Carry(MeshBuilder b, Rig rig, string bone, Vector3 place)
    {
        b.On(rig, bone, place).Paint(Color.Hex("8a5a34")).Bar(new(0, -0.24f, 0), new(0.14f, 0.66f, -0.05f), 0.024f, 0.02f, 5).Bar(new(0.14f, 0.66f, -0.05f), new(0.42f, 0.68f, 0.1f), 0.02f, 0.014f, 5);
        // The tip of the stick is where Hang starts, so this offset has to follow the second Bar.
        return Hang(b, rig, bone, place + new Vector3(0.42f, 0.68f, 0.1f));
    }

    /// <summary>Below whatever holds it.</summary>
    public static MeshBuilder Hang(MeshBuilder b, Rig rig, string bone, Vector3 place)
    {
        // The body's centre lies 0.24 below the given point; the cord, up to 0.25, just reaches
        // past it.
        b.On(rig, bone, place - new Vector3(0, 0.24f, 0)).Paint(Color.Hex("ffcf4a"), 0.9f).Lathe(8, (0.08f, -0.13f), (0.15f, -0.05f), (0.15f, 0.05f), (0.08f, 0.13f));
        b.Paint(Color.Hex("4a3a4c")).Lathe(8, (0.1f, 0.12f), (0.07f, 0.17f)).Lathe(8, (0.07f, -0.17f), (0.1f, -0.12f)).Bar(new(0, 0.17f, 0), new(0, 0.25f, 0), 0.01f, 0.01f, 3);
        return b.Paint(Color.Hex("e63a3a")).Bar(new(0, -0.17f, 0), new(0, -0.3f, 0), 0.03f, 0.02f, 5);
    }
}
