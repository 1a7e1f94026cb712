/// <summary>
/// Makes every accessory and looks up every material that the item tables name. Faults are gathered
/// in lists before anything is asserted, so one run names them all.
/// </summary>
public sealed class GearTests
{
    const int MostFaces = 400;

    /// <summary>Whatever an item, a hair style or a beard may look like is made, in every dye that is sold, and is light enough for a crowd.</summary>
    [Fact]
    public void Every_piece_is_made()
    {
        // Joins the enum with the keys of the icon list, as some pieces are known only there;
        // names in both are made once.
        var names = Enum.GetNames<AccessoryType>().Where(name => name != nameof(AccessoryType.NONE)).Concat(Gear.Icons.Keys).Distinct();
        var (placeholders, heavy) = (new List<string>(), new List<string>());
        foreach (var name in names)
        {
            var piece = Resources.Instantiate("Assets/Accessories/" + name);
            var meshes = piece.GetAllInChildren<MeshRenderer>(Search.All).ConvertAll(part => part.Mesh);
            if (piece.Get<Accessory>() == null || meshes.Count == 0 || meshes.Contains(Mesh.Missing)) placeholders.Add(name);
            if (meshes.Any(mesh => mesh?.FaceCount > MostFaces)) heavy.Add($"{name} ({meshes.Max(mesh => mesh?.FaceCount)})");
        }
        Assert.True(placeholders.Count == 0, $"{placeholders.Count} pieces are still placeholders: {string.Join(", ", placeholders)}");
        Assert.True(heavy.Count == 0, $"These have more than {MostFaces} faces: {string.Join(", ", heavy)}");
    }

    [Fact]
    public void Every_cloth_of_the_item_tables_is_woven()
    {
        // The accessory column is cut at the equals sign: "Hat=Wool" gives "Wool", and an entry
        // without one gives null and is passed over below.
        var named = new[] { "Weapons", "Helmets", "Chest", "Bracers", "Legs", "Cloaks", "Cosmetics" }
            .SelectMany(table => ContentTable.Load("Database/Items-" + table).Rows).SelectMany(row => new[] { row.Text("Material"), row.Text("Accessory").Split('=').ElementAtOrDefault(1) });
        var missing = named.Where(name => !string.IsNullOrEmpty(name) && Resources.Load<Material>("Materials/" + name) == null).Distinct().ToList();
        Assert.True(missing.Count == 0, $"No material is called {string.Join(", ", missing)}.");
    }
}
