/*
 * Lays out the box toys in rows, one for each theme, with a single trampoline by the last row.
 */
namespace Look;

/// <summary>All toys, a row for each theme.</summary>
[Hall("Floors")]
static class ToySheets
{
    [Exhibit("toys")]
    static void Show()
    {
        Stage.Set(Light.Castle with { Fog = (90, 99), HeroRange = 30, HeroPower = 1 }, new(0, 0, 0.6f), 34, down: 45, fieldOfView: 34);
        Stage.Put(new MeshBuilder().Paint(Color.Hex("9a97a8")).Box(new(0, -0.5f, 0), new(40, 1, 50)).Build("Floor"));
        var z = 10.5f;
        // Tournament has a toy folder but is added by hand, because the rows otherwise come from
        // the names of the enum.
        foreach (var theme in Enum.GetNames<DungeonThemeType>().Append("Tournament"))
        {
            var x = -4.4f;
            // x runs on through the three kinds, so a row is filled without gaps where a folder is
            // empty.
            foreach (var box in new[] { "BuffBox", "ExplosiveBox", "ResourceBox" })
                foreach (var path in Resources.PathsIn<Template>($"Assets/Toys/{theme}/{box}"))
                {
                    Resources.Instantiate(path).Transform.Position = new(x, 0, z);
                    x += 1.7f;
                }
            z -= 1.75f;
        }
        // z has already stepped past the last row, so adding 1.6 to it lands 0.15 in front of that
        // row.
        Resources.Instantiate(Resources.PathsIn<Template>("Assets/Toys/Trampoline")[0]).Transform.Position = new(2.6f, 0, z + 1.6f);
    }
}
