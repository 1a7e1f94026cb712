namespace Bench;

static class Wardrobe
{
    /// <summary>All of it in one go; the game makes it aside while its first screen is up.</summary>
    [Measure("Gear: what a new hero wears, from a cold start", Unit.Milliseconds, atMost: 400)]
    static double Dress() => NewProcess.Time(StartItems);

    static void StartItems()
    {
        foreach (var name in new[] { "Weapon_RustySword", "Helmet_Starter", "Armor_Starter", "Arms_Starter", "Legs_Starter", "Scarf_Starter" }) Resources.Instantiate("Assets/Accessories/" + name);
    }

    /// <summary>It happens when the hero takes a thing into his hand for the first time: no frame may be late for it.</summary>
    [Measure("Gear: a weapon carved from its icon", Unit.Milliseconds, atMost: 5, MayAllocate = true)]
    static Action Carve()
    {
        var icon = Icons.Find("Items", "Weapon059")!;
        return () =>
        {
            var builder = new MeshBuilder { Place = Matrix4x4.CreateScale(0.01f) };
            Carving.Add(builder, icon, 0.16f);
            builder.Build("Sword");
        };
    }
}
