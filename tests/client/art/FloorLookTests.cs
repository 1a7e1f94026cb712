/// <summary>
/// Loads every floor block and decoration template and makes sure that each one yields a mesh with
/// some height.
/// </summary>
public sealed class FloorLookTests
{
    [Fact]
    public void Every_block_and_decoration_of_every_theme_has_a_shape()
    {
        var styles = ConfigThemes.ALL_DUNGEON_THEME_TYPES.Select(theme => theme.ToString()).ToList();
        // Tournament is added for decorations only, so no block folder is expected for it.
        var folders = styles.Select(theme => $"Assets/DungeonBlocks/{theme}").Concat(
            from style in styles.Append("Tournament")
            from category in ConfigDecos.ALL_DUNGEON_DECO_CATEGORY_TYPES
            select $"Assets/DungeonDecos/{style}/{category}");
        foreach (var template in folders.SelectMany(Resources.LoadAll<Template>))
        {
            var thing = template.Instantiate();
            Assert.True(thing.Get<MeshRenderer>()?.Mesh is { } mesh && mesh.High.Y > mesh.Low.Y, template.Path);
            thing.DestroyNow();
        }
    }
}
