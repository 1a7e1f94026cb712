public class ToyTests
{
    /// <summary>The game takes whatever lies in the folder of a theme, and says nothing when there is nothing.</summary>
    [Fact]
    public void Every_theme_has_its_boxes()
    {
        var folders = Enum.GetNames<DungeonThemeType>().SelectMany(theme => new[] { ToyType.BuffBox, ToyType.ExplosiveBox, ToyType.ResourceBox }.Select(box => AssetUtil.GetPath(box, theme)))
            .Append(AssetUtil.GetPath(ToyType.ExplosiveBox, "Tournament")).Append(AssetUtil.GetPath(ToyType.Trampoline));
        Assert.Empty(folders.Where(folder => Resources.PathsIn<Template>(folder).Count == 0 || Resources.PathsIn<Template>(folder).Any(path => Resources.Instantiate(path).Get<ToyView>() == null)));
        Host.Reset();
    }
}
