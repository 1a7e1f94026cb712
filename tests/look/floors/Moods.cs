/*
 * Sets up one camera per mood at the main camera's place, each with its own light parameters and
 * drawing into its own cell of a shared sheet, so that the same room can be compared across all
 * moods.
 */
namespace Look;

/// <summary>One room in the light of every mood.</summary>
[Hall("Floors")]
static class Moods
{
    const int Columns = 10, Rows = 9;

    [Exhibit("floor-moods")]
    static float Sheet()
    {
        Skirmish.Begin();
        var main = Camera.Main!;
        // The main camera draws no objects any more; it stays only to lend its place and field of
        // view to the others.
        main.CullingMask = 0;
        var resources = new DungeonMoodResources();
        var sheet = new SceneObject("Sheet").Add<ContactSheet>();
        (sheet.Columns, sheet.Rows) = (Columns, Rows);
        foreach (var type in Enum.GetValues<DungeonMoodType>())
        {
            var mood = resources.GetMood(type);
            var camera = new SceneObject(type.ToString()).Add<Camera>();
            (camera.Target, camera.FieldOfView, camera.BackgroundColor) = (new RenderTexture(Screen.Width / Columns, Screen.Height / Rows), main.FieldOfView, mood.BackgroundColor);
            (camera.Transform.Position, camera.Transform.Rotation) = (main.Transform.Position, main.Transform.Rotation);
            var parameters = camera.Object.Add<CustomShaderParameters>();
            parameters.Set(mood);
            parameters.HeroLightWorldPos = new(0, 3, 0);
            sheet.Pictures.Add(camera.Target);
        }
        return 2.2f;
    }
}
