/*
 * Dresses a hero from the items he has equipped and the look stored in his customization data.
 * RefreshActiveAccessories compares what a slot should show with what it showed last, then takes
 * off and puts on; a change of helmet leads on to RefreshHair and RefreshFace, since both depend
 * on it. RefreshHair must run before RefreshFace, which gives the beard the material of the front
 * hair. RefreshBodyMaterials then sets chest and cloak materials and rebuilds the flash materials.
 * FindBody has to come first, as it fills the sockets and renderers that these steps use.
 */
namespace View;

/// <summary>What a hero wears, and how the player wants him to look.</summary>
partial class CharacterView
{
    const int HEAD_RENDERER_MATERIAL_IDX_SKIN = 0;
    const int HEAD_RENDERER_MATERIAL_IDX_EYES = 1;
    /// <summary>
    /// Slot of the brows in a head's materials. DyeHair keeps slots 0 to 2 and puts the hair's
    /// material here, so a head needs at least three materials, and has four afterwards.
    /// </summary>
    const int HEAD_RENDERER_MATERIAL_IDX_BROWS = 3;

    /// <summary>Hair styles that show at the front, at the back and on top of a head whose helmet is hidden, a bit for each.</summary>
    const int StylesWithFront = 7, StylesWithBack = 31, StylesWithTop = 46, LastStyle = 6;

    /// <summary>
    /// What each type showed at its last refresh. Without TakeAllOff clearing it, a reused figure
    /// whose next hero has the same item would be taken for dressed and stay bare.
    /// </summary>
    readonly Dictionary<ItemType, (ItemInstance? Item, int Cosmetic)> m_activeItemCosmeticsByType = [];
    readonly Dictionary<ItemType, List<Accessory>> m_activeAccessoriesByType = [];
    readonly List<SwitchMaterial> m_switchMaterials = [];
    Accessory? m_activeHairAccessory, m_activeFacialHairAccessory;
    /// <summary>
    /// Set only while the hair has cloth and its wearer is no clone; it then replaces
    /// HairTopRenderer, which is disabled.
    /// </summary>
    Renderer? m_clothHairTopRenderer;

    /// <summary>
    /// Null for figures without a hero root. A socket whose name is not found is stored as null,
    /// and FindSocket then gives the figure itself.
    /// </summary>
    public Dictionary<AccessorySocketType, Transform?>? AccessorySockets { get; private set; }
    public SkinnedRenderer? BodyRenderer { get; private set; }
    public SkinnedRenderer? BracersRenderer { get; private set; }
    public SkinnedRenderer? HeadRenderer { get; private set; }
    public SkinnedRenderer? HeadFemaleRenderer { get; private set; }
    public SkinnedRenderer? LegsRenderer { get; private set; }
    public SkinnedRenderer? FacialHairRenderer { get; private set; }
    public MeshRenderer? HairFrontRenderer { get; private set; }
    public MeshRenderer? HairBackRenderer { get; private set; }
    public MeshRenderer? HairTopRenderer { get; private set; }

    public Accessory? GetActiveAccessory(ItemType type) => m_activeAccessoriesByType.TryGetValue(type, out var worn) && worn.Count > 0 ? worn[0] : null;

    public void RefreshActiveAccessories(ItemType type)
    {
        if (type == ItemType.UNSPECIFIED || AccessorySockets == null) return;
        var item = CharacterInstance?.ItemInventory?.GetEquippedItemOfType(type);
        var shown = (item, item?.ActiveCosmeticNumber ?? 0);
        // The same item with another cosmetic number counts as a change: (item, 0) to (item, 2)
        // dresses anew. An empty slot passes on, so that what was worn comes off.
        if (item != null && m_activeItemCosmeticsByType.TryGetValue(type, out var before) && before == shown) return;

        // TakeOff also creates the list for this type, which PutOn then adds to without looking
        // whether it is there.
        TakeOff(type);
        if (item != null) PutOn(type, item);
        else if (type == ItemType.Cloak) ShowCloak(false);
        if (type == ItemType.Helmet)
        {
            RefreshHair();
            RefreshFace();
        }
        m_activeItemCosmeticsByType[type] = shown;
    }

    public void RefreshHair()
    {
        if (CharacterInstance == null || HairFrontRenderer == null) return;
        var look = CharacterInstance.CustomizationData;
        if (look != null)
        {
            var isNew = GrowHair(ConfigCharacters.GetHairStyleConfig(look.HairStyleId).Accessory);
            // A new style is dyed even if the front hair already has this colour, since its loose
            // top is a fresh renderer.
            DyeHair(ConfigCharacters.GetHairColorConfig(look.HairColorId).Material, isNew);
        }
        var helmet = GetActiveAccessory(ItemType.Helmet);
        var (front, back, top) = (helmet is { HelmetHairFront: true }, helmet is { HelmetHairBack: true }, helmet is { HelmetHairTop: true });
        // A hidden helmet shrinks to nothing but stays worn, so GetActiveAccessory still finds it
        // and showing it again needs only the scale.
        if (helmet != null) helmet.Tm.LocalScale = new(look is { HelmetHidden: true } ? 0 : 1);
        if (helmet != null && look is { HelmetHidden: true })
        {
            // Each constant holds one bit per style id. Style 3: 7 >> 3 = 0, so no front; 31 >> 3
            // = 3 is odd, so back; 46 >> 3 = 5 is odd, so top. Style 6 shows none of the three,
            // and ids above LastStyle show all.
            bool Has(int styles) => look.HairStyleId > LastStyle || (styles >> look.HairStyleId & 1) != 0;
            (front, back, top) = (Has(StylesWithFront), Has(StylesWithBack), Has(StylesWithTop));
        }
        HairFrontRenderer.Object.ActiveSelf = front;
        HairBackRenderer!.Object.ActiveSelf = back;
        HairTopRenderer!.Object.ActiveSelf = top;
    }

    public void RefreshFace()
    {
        if (CharacterInstance == null || HeadRenderer == null) return;
        var look = CharacterInstance.CustomizationData;
        // A hidden helmet counts as none, so it covers neither head nor beard.
        var helmet = look is { HelmetHidden: true } ? null : GetActiveAccessory(ItemType.Helmet);
        var hidesHead = helmet is { HelmetHidesHead: true };
        HeadRenderer.Object.ActiveSelf = !IsFemale() && !hidesHead;
        HeadFemaleRenderer!.Object.ActiveSelf = IsFemale() && !hidesHead;
        if (look == null) return;

        var head = IsFemale() ? HeadFemaleRenderer : HeadRenderer;
        Paint(head, HEAD_RENDERER_MATERIAL_IDX_SKIN, ConfigCharacters.GetSkinColorConfig(look.SkinColorId).Material);
        Paint(head, HEAD_RENDERER_MATERIAL_IDX_EYES, ConfigCharacters.GetEyeColorConfig(look.EyeColorId).Material);
        var (type, material) = ConfigHeroCosmetics.GetHeroCosmetic(look.FacialHairId).Accessory;
        if (m_activeFacialHairAccessory?.Type != type)
        {
            Destroy(ref m_activeFacialHairAccessory);
            m_activeFacialHairAccessory = Binder.AccessoryStorage.InstantiateAccessory(type, material, IsFemale());
            m_activeFacialHairAccessory?.Initialize(FindSocket(m_activeFacialHairAccessory.SocketType));
        }
        // No beard means a null mesh on the renderer; the accessory itself is kept, so it need not
        // be made again once the helmet allows it.
        var beard = hidesHead || helmet is { HelmetHidesFacialHair: true } ? null : m_activeFacialHairAccessory?.DefaultMeshFilter;
        FacialHairRenderer!.Mesh = beard?.Mesh;
        if (beard != null) FacialHairRenderer.SharedMaterial = HairFrontRenderer!.SharedMaterial;
    }

    public void RefreshBodyMaterials()
    {
        if (CharacterInstance == null) return;
        var hasChanged = false;
        foreach (var part in m_switchMaterials)
        {
            if (!part.Renderer.Object.ActiveInHierarchy) continue;
            var item = CharacterInstance.ItemInventory?.GetEquippedItemOfType(part.ChangedWithItemType);
            // A cloak takes the item's own material, a chest piece the Value of its accessory. An
            // empty name, or one for which the storage returns null, leads back to the material
            // the figure was made with.
            var name = item == null ? null : part.FetchFromItem && !string.IsNullOrEmpty(item.GetActiveMaterial()) ? item.GetActiveMaterial() : part.FetchFromAccessory ? item.GetActiveAccessory().Value : null;
            part.Renderer.SharedMaterial = (string.IsNullOrEmpty(name) ? null : Binder.MaterialStorage.InstantiateHeroMaterial(name, IsFemale())) ?? part.OriginalMat;
            hasChanged = true;
        }
        if (!hasChanged) return;
        // InitializeFlashMaterials empties the list, so a glow still on would lose the entries
        // that can switch it off.
        SetFlashMaterialsEnabled(false);
        InitializeFlashMaterials();
    }

    void FindBody(Transform hero)
    {
        AccessorySockets = [];
        // Bones are found by the names of the enum's members, so renaming a member loses its
        // socket. The beard's is searched from the whole figure, the others below the armature.
        foreach (var type in Enum.GetValues<AccessorySocketType>())
            if (type != AccessorySocketType.NONE) AccessorySockets[type] = (type == AccessorySocketType.FacialHair ? Transform : ArmatureTm)?.FindDeep(type.ToString());
        SkinnedRenderer? Part(string name) => hero.Find(name)?.Object.Get<SkinnedRenderer>();
        (BodyRenderer, BracersRenderer, LegsRenderer) = (Part("Body"), Part("Arms"), Part("Legs"));
        (HeadRenderer, HeadFemaleRenderer, FacialHairRenderer) = (Part("HeadM"), Part("HeadF"), Part("FacialHair"));
        MeshRenderer? Hair(string name) => ArmatureTm?.FindDeep(name)?.Object.Get<MeshRenderer>();
        (HairFrontRenderer, HairBackRenderer, HairTopRenderer) = (Hair("HairFront"), Hair("HairFull"), Hair("HairTop"));
        if (BodyRenderer != null) m_switchMaterials.Add(new(ItemType.Chest, BodyRenderer, BodyRenderer.SharedMaterial, FetchFromAccessory: true));
        if (Part("Cloak") is { } cloak) m_switchMaterials.Add(new(ItemType.Cloak, cloak, cloak.SharedMaterial, FetchFromItem: true));
    }

    void TakeOff(ItemType type)
    {
        if (!m_activeAccessoriesByType.TryGetValue(type, out var worn)) m_activeAccessoriesByType[type] = worn = new(1);
        foreach (var accessory in worn) Binder.AccessoryStorage.DestroyAccessory(accessory);
        worn.Clear();
        if (type == ItemType.Weapon) WeaponProjectileSpawnpoint = null;
    }

    void TakeAllOff()
    {
        // Looping over Keys works because these types already have their lists, so TakeOff adds no
        // key; a new key would end the loop with an exception.
        foreach (var type in m_activeAccessoriesByType.Keys) TakeOff(type);
        Destroy(ref m_activeHairAccessory);
        Destroy(ref m_activeFacialHairAccessory);
        m_clothHairTopRenderer = null;
        m_activeItemCosmeticsByType.Clear();
    }

    void PutOn(ItemType type, ItemInstance item)
    {
        var isBackpack = item.Template.SubType == ItemSubType.Backpack;
        if (type == ItemType.Cloak) ShowCloak(!isBackpack);
        // A plain cloak needs no accessory: its cloth is shown, and RefreshBodyMaterials gives it
        // its material. Of this type only a backpack goes on to the code below.
        if (type == ItemType.Cloak && !isBackpack) return;

        var pair = item.GetActiveAccessory();
        if (Character is { IsClone: true } && ConfigCharacters.TryGetHeroCloneAccessoryReplacement(pair, out var replacement)) pair = replacement;
        if (Binder.AccessoryStorage.InstantiateAccessory(pair!, IsFemale()) is not { } accessory) return;
        m_activeAccessoriesByType[type].Add(accessory);
        switch (type)
        {
            case ItemType.Weapon:
                // A weapon may carry others in a chain. The first goes to the primary hand, each
                // next one to its own socket; only the first is kept in the list.
                for (var held = accessory; held != null; held = held.SubAccessory)
                    held.Initialize(held == accessory ? FindSocket(AccessorySocketType.WeaponPrimary) : FindSocket(held.SocketType));
                accessory.SetTrailActive(false);
                WeaponProjectileSpawnpoint = accessory.ProjectileSpawnpoint;
                break;
            case ItemType.Bracers: Lend(accessory, BracersRenderer); break;
            case ItemType.Chest: Lend(accessory, BodyRenderer); break;
            case ItemType.Legs: Lend(accessory, LegsRenderer); break;
            case ItemType.Helmet:
                accessory.Initialize(FindSocket(AccessorySocketType.Helmet));
                if (Character is { IsClone: true }) RemoveCloth(accessory);
                break;
            case ItemType.Cloak: accessory.Initialize(FindSocket(AccessorySocketType.Backpack)); break;
        }
    }

    /// <summary>A garment has no place of its own: a part of the body takes its shape.</summary>
    void Lend(Accessory accessory, SkinnedRenderer? part)
    {
        accessory.Initialize(Transform);
        // Without a part, or a shape for this body, the part keeps the mesh and material it had.
        if (part == null || accessory.GetMeshFilter(IsFemale()) is not { } shape) return;
        part.Mesh = shape.Mesh;
        part.SharedMaterial = accessory.InstantiatedMaterial ?? shape.SharedMaterial;
    }

    /// <summary>
    /// Tells whether the style was made anew, so that DyeHair knows it must dye. Extra meshes 0, 1
    /// and 2 serve front, back and top; a missing one leaves that part without a mesh.
    /// </summary>
    bool GrowHair(AccessoryType style)
    {
        if (m_activeHairAccessory?.Type == style) return false;
        Destroy(ref m_activeHairAccessory);
        m_activeHairAccessory = Binder.AccessoryStorage.InstantiateAccessory(style, IsFemale())!;
        HairFrontRenderer!.Mesh = m_activeHairAccessory.GetExtraMeshFilterAtIndex(0)?.Mesh;
        HairBackRenderer!.Mesh = m_activeHairAccessory.GetExtraMeshFilterAtIndex(1)?.Mesh;
        HairTopRenderer!.Mesh = m_activeHairAccessory.GetExtraMeshFilterAtIndex(2)?.Mesh;
        var isLoose = m_activeHairAccessory.Cloth != null && Character is not { IsClone: true };
        m_activeHairAccessory.Initialize(isLoose ? FindSocket(AccessorySocketType.HairTop) : Transform);
        m_clothHairTopRenderer = isLoose ? m_activeHairAccessory.Renderer : null;
        HairTopRenderer.Enabled = !isLoose;
        if (m_clothHairTopRenderer != null) m_clothHairTopRenderer.Enabled = true;
        if (Character is { IsClone: true }) RemoveCloth(m_activeHairAccessory);
        return true;
    }

    void DyeHair(string color, bool isNew)
    {
        if (!isNew && HairFrontRenderer!.SharedMaterial?.Name == color) return;
        var material = Binder.MaterialStorage.InstantiateHeroMaterial(color, IsFemale());
        HairFrontRenderer!.SharedMaterial = HairBackRenderer!.SharedMaterial = HairTopRenderer!.SharedMaterial = material;
        if (m_clothHairTopRenderer != null) m_clothHairTopRenderer.SharedMaterial = material;
        foreach (var head in (ReadOnlySpan<SkinnedRenderer?>)[HeadRenderer, HeadFemaleRenderer])
            if (head != null && material != null) head.SharedMaterials = [.. head.SharedMaterials[..HEAD_RENDERER_MATERIAL_IDX_BROWS], material];
    }

    void Paint(SkinnedRenderer head, int slot, string name)
    {
        if (head.SharedMaterials[slot].Name == name || Binder.MaterialStorage.InstantiateHeroMaterial(name, IsFemale()) is not { } material) return;
        // The name is what the test above compares next time, so that a head already painted is
        // left alone.
        material.Name = name;
        head.SharedMaterials = [.. head.SharedMaterials];
        head.SharedMaterials[slot] = material;
    }

    void ShowCloak(bool isShown)
    {
        if (CloakCloth != null) CloakCloth.Object.ActiveSelf = isShown;
    }

    Transform FindSocket(AccessorySocketType type) => AccessorySockets!.GetValueOrDefault(type) ?? Transform;

    static void RemoveCloth(Accessory accessory)
    {
        if (accessory.Cloth == null) return;
        accessory.Cloth.Object.ActiveSelf = false;
        accessory.Cloth = null;
    }

    /// <summary>
    /// Takes the field by reference, so no destroyed accessory stays behind in it.
    /// </summary>
    static void Destroy(ref Accessory? accessory)
    {
        if (accessory != null) Binder.AccessoryStorage.DestroyAccessory(accessory);
        accessory = null;
    }

    /// <summary>A part of the body whose material follows an item.</summary>
    sealed record SwitchMaterial(ItemType ChangedWithItemType, SkinnedRenderer Renderer, Material? OriginalMat, bool FetchFromItem = false, bool FetchFromAccessory = false);
}
