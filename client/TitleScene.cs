using Engine;

namespace View;

/// <summary>What the player sees until there is a dungeon to enter.</summary>
static class TitleScene
{
    public static void Build()
    {
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.BackgroundColor = Color.Hex("302850");
    }
}
