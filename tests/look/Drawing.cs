/*
 * Sets up a small scene by hand, with camera, global shader values, a floor, a turned box and the
 * mesh that stands for a missing one, to show that basic drawing works.
 */
using System.Numerics;
using Engine;

namespace Look;

static class Drawing
{
    [Exhibit("drawing-first")]
    static void First()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = new(0, 6, -8);
        // The direction is reckoned from where the camera stands, so the position has to be set
        // before this.
        camera.Transform.LookAt(new(0, 0.5f, 0));
        camera.BackgroundColor = Color.Hex("302850");
        Shader.SetGlobal("_AmbientColor", Color.Hex("8070a0"));
        Shader.SetGlobal("_SunColor", Color.White);
        Shader.SetGlobal("_SunIntensity", 0.7f);
        Shader.SetGlobal("_SunOrientation", new Vector4(Vector3.Normalize(new(0.4f, -1, 0.5f)), 0));
        Shader.SetGlobal("_CustomFogTerm1", float.MaxValue);
        Shader.SetGlobal("_CustomFogTerm2", float.MaxValue);
        var floor = new SceneObject("Floor").Add<MeshRenderer>();
        // Half a unit thick and centred at -0.25, the floor has its top at 0, where the box
        // stands.
        floor.Mesh = new MeshBuilder { Color = Color.Hex("6a6488") }.Box(new(0, -0.25f, 0), new(6, 0.5f, 6)).Build("Floor");
        var box = new SceneObject("Box").Add<MeshRenderer>();
        box.Mesh = new MeshBuilder { Color = Color.Hex("e0a030") }.Box(new(0, 0.5f, 0), new(1, 1, 1), 0.8f).Build("Box");
        box.Transform.LocalEuler = new(0, 30, 0);
        var missing = new SceneObject("Missing").Add<MeshRenderer>();
        missing.Mesh = Mesh.Missing;
        missing.Transform.Position = new(1.5f, 0, 0);
    }
}
