/// <summary>
/// Checks that a weapon for both hands is made, flashed and destroyed as a pair, and that a lantern
/// trails the transform it was given. The accessories come from one AccessoryStorage, which xUnit
/// builds anew for a test together with the class. Time moves only through Host.Step, so
/// destruction and swing are judged after such a step.
/// </summary>
public sealed class AccessoryTests
{
    readonly AccessoryStorage m_storage = new SceneObject("Storage").Add<AccessoryStorage>();

    [Fact]
    public void A_weapon_for_both_hands_comes_and_goes_as_one()
    {
        var plain = m_storage.InstantiateAccessory(AccessoryType.Weapon_Magnet, female: false)!;
        var dyed = m_storage.InstantiateAccessory(AccessoryType.Weapon_Magnet, "arctic", female: false)!;
        var other = dyed.SubAccessory!;
        Assert.Equal((AccessoryType.Weapon_MagnetOffhand, AccessorySocketType.WeaponOffhand), (other.Type, other.SocketType));
        Assert.Same(dyed.DefaultMeshFilter!.Mesh, other.DefaultMeshFilter!.Mesh);
        Assert.NotSame(plain.DefaultMeshFilter!.Mesh, dyed.DefaultMeshFilter.Mesh);

        m_storage.DestroyAccessory(dyed);
        Host.Step(0.02f);
        Assert.True(dyed.IsDestroyed && other.IsDestroyed);
        Assert.False(plain.IsDestroyed);
    }

    [Fact]
    public void Both_hands_flash_and_get_their_materials_back()
    {
        var weapon = m_storage.InstantiateAccessory(AccessoryType.Weapon_Magnet, female: false)!;
        var before = weapon.SubAccessory!.Renderer!.SharedMaterials;
        weapon.SetFlashMaterialsEnabled(true);
        // Switched on twice on purpose: a second call that took the flash materials for the ones
        // to keep would give the wrong array back at the end.
        weapon.SetFlashMaterialsEnabled(true);
        weapon.SetFlashColorProperties(new(Color.Black));
        Host.Step(0.02f);
        var flashing = weapon.SubAccessory.Renderer.SharedMaterial!;
        Assert.Equal((Shader.Flash, Color.Black), (flashing.Shader, flashing.GetColor("_RimlightOuterColor")));

        weapon.SetFlashMaterialsEnabled(false);
        Assert.Same(before, weapon.SubAccessory.Renderer.SharedMaterials);
    }

    [Fact]
    public void A_lantern_swings_after_its_bearer_and_comes_to_rest()
    {
        var bearer = new SceneObject("Bearer").Transform;
        var lantern = m_storage.InstantiateAccessory(AccessoryType.Backpack_Lantern, female: false)!;
        lantern.Initialize(bearer);
        bearer.Position = new(1, 0, 0);
        Host.Step(1 / 60f);
        // After one frame the lantern is on its way: it neither stood still at 0 nor jumped to 1.
        Assert.InRange(lantern.Tm.Position.X, 0.01f, 0.9f);

        // Two seconds in 120 steps. The comparison has no tolerance, so the lantern must truly
        // arrive, not just come near.
        for (var i = 0; i < 120; i++) Host.Step(1 / 60f);
        Assert.Equal(new Vector3(1, 0, 0), lantern.Tm.Position);
        Assert.Equal(Quaternion.Identity, lantern.Tm.Rotation);
    }
}
