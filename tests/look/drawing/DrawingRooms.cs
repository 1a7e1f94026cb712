using System.Numerics;
using Engine;

namespace Look;

static class DrawingRooms
{
    [Exhibit("drawing-figures")]
    static float Figures()
    {
        Stage.Set(Light.Castle, new(0, 0.8f, 0), 7, down: 22, fieldOfView: 30);
        Stage.Put(new MeshBuilder { Color = Color.Hex("7a729c") }.Box(new(0, -0.25f, 0), new(6, 0.5f, 6), 1, 0.06f).Build("Floor"));
        Puppets.Place(Puppets.Hero, new(-0.8f, 0, 0), 160, armed: true);
        Puppets.Place(Puppets.Goblin, new(0.8f, 0, 0), 200, scale: 0.85f);
        Puppets.Place(Puppets.Hero, new(-0.8f, 0, 1.8f), 120, "Walk", armed: true);
        Puppets.Place(Puppets.Goblin, new(0.8f, 0, 1.8f), 240, "Walk", scale: 0.85f);
        return 1.1f;
    }
}
