/// <summary>
/// Dresses one hero and checks what his view shows: accessories, body mesh, hair, beard, cloak and
/// the point that shots start from. The constructor fills the static binders, gives the hero his
/// start items and builds a visible menu view, so each test begins with the same fully dressed
/// hero. Tests then change m_hero through Wear or m_look directly. The view does not follow such
/// changes by itself, so a refresh must come after each of them.
/// </summary>
public sealed class CharacterViewTests
{
    static readonly StaticConfiguration s_tables = StaticConfiguration.CreateDefault();

    readonly CharacterCustomizationData m_look = new();
    readonly CharacterInstance m_hero;
    readonly CharacterView m_view;

    public CharacterViewTests()
    {
        App.Binder.DynamicConfig = DynamicConfiguration.CreateDefault();
        View.Binder.MaterialStorage = new();
        View.Binder.AccessoryStorage = new SceneObject("Accessories").Add<AccessoryStorage>();
        m_hero = new() { CharacterId = "Hero001", CustomizationData = m_look, ItemInventory = new() };
        // Each item type gets a slot with its start item. Wear looks slots up by type and only
        // swaps what they hold, so a type left out here could not be worn later.
        foreach (var type in App.Binder.DynamicConfig.Items.HeroItemTypes)
            m_hero.ItemInventory.ItemSlots.Add(new() { CompatibleItemType = type, ItemInstance = new(PlayerFactory.GetStartItem(type)) });
        // Inject connects the items with the tables and has to run before the view is initialized
        // from the hero.
        m_hero.Inject(s_tables, App.Binder.DynamicConfig);
        m_view = Resources.Instantiate("Assets/Characters/Vuvuzi").Add<CharacterView>();
        m_view.Initialize(m_hero, isMenuView: true);
        m_view.SetVisibility(true);
    }

    /// <summary>
    /// Puts on the item with this id, or empties the slot when it is null. The new instance must be
    /// injected before the view is refreshed, as the constructor does for the start items.
    /// </summary>
    void Wear(ItemType type, string? id)
    {
        m_hero.ItemInventory.GetFirstSlotForItemType(type).ItemInstance = id == null ? null : new(id);
        m_hero.Inject(s_tables, App.Binder.DynamicConfig);
        m_view.RefreshActiveAccessories(type);
        m_view.RefreshBodyMaterials();
    }

    [Fact]
    public void Only_what_changes_is_made_anew()
    {
        var (sword, shirt) = (m_view.GetActiveAccessory(ItemType.Weapon), m_view.BodyRenderer!.Mesh);
        // Asking for visibility again while nothing has changed must keep the same weapon object.
        m_view.SetVisibility(true);
        Assert.Same(sword, m_view.GetActiveAccessory(ItemType.Weapon));

        Wear(ItemType.Weapon, "Weapon002");
        Wear(ItemType.Chest, "Armor002");
        Host.Step();
        Assert.True(sword!.IsDestroyed);
        // A weapon may bring no spawnpoint of its own, and then the view's default one is
        // expected.
        Assert.Same(m_view.GetActiveAccessory(ItemType.Weapon)!.ProjectileSpawnpoint ?? m_view.DefaultProjectileSpawnpoint, m_view.ProjectileSpawnpoint);
        Assert.NotSame(shirt, m_view.BodyRenderer.Mesh);
    }

    [Fact]
    public void Who_lays_down_his_weapon_no_longer_shoots_from_it()
    {
        Assert.NotNull(m_view.WeaponProjectileSpawnpoint);
        Wear(ItemType.Weapon, null);
        Assert.Null(m_view.WeaponProjectileSpawnpoint);
    }

    [Fact]
    public void Clips_of_one_action_can_follow_one_another()
    {
        var begun = 0;
        var animator = new ClipAnimator(new()
        {
            States = [new(ClipAnimator.State.IDLE, 0, "Armature|Idle")],
            Actions = [new(ClipAnimator.Action.CHEER1, ["Armature|Cheer", "Armature|Cheer2"], Playback: ClipAnimator.Playback.All)],
        });
        animator.Initialize(m_view);
        m_view.Object.Add(animator);
        animator.OnAnimationActionTriggered += _ => begun++;
        animator.StartAction(ClipAnimator.Action.CHEER1, 0.2f);
        Person.Wait(1);
        // Playback.All plays both clips of the action, and each raises the event as it begins. One
        // StartAction therefore counts two, and afterwards no action is current.
        Assert.Equal((2, ClipAnimator.Action.NONE), (begun, animator.CurrentAction));
    }

    /// <summary>
    /// The helmet is hidden in each case, so only the style decides which hair parts show: style 2
    /// shows all three, style 5 only the top, style 6 none. The helmet itself stays in place,
    /// scaled to zero.
    /// </summary>
    [Theory]
    [InlineData(0, true, true, false)]
    [InlineData(2, true, true, true)]
    [InlineData(4, false, true, false)]
    [InlineData(5, false, false, true)]
    [InlineData(6, false, false, false)]
    public void A_hidden_helmet_shows_the_hair_of_the_style(short style, bool front, bool back, bool top)
    {
        (m_look.HairStyleId, m_look.HelmetHidden) = (style, true);
        m_view.RefreshHair();
        Assert.Equal((front, back, top), (m_view.HairFrontRenderer!.Object.ActiveSelf, m_view.HairBackRenderer!.Object.ActiveSelf, m_view.HairTopRenderer!.Object.ActiveSelf));
        Assert.Equal(0, m_view.GetActiveAccessory(ItemType.Helmet)!.Tm.LocalScale.X);
    }

    [Fact]
    public void A_helmet_that_covers_the_face_covers_the_beard()
    {
        m_look.FacialHairId = HeroCosmeticId.FacialHair002;
        // Helmets are instantiated one after another until one has the flag, so the test depends
        // on no particular item id, only on such a helmet being in the tables.
        var closed = s_tables.ItemDatabase.GetAllItems().Find(item => item.Type == ItemType.Helmet && Resources.Instantiate<Accessory>(AssetUtil.GetPath(item.GetAccessoryForCosmetic(ItemCosmetic.DEFAULT_COSMETIC_NUMBER).Key)).HelmetHidesFacialHair)!;
        Wear(ItemType.Helmet, closed.Id);
        Assert.Null(m_view.FacialHairRenderer!.Mesh);

        // The covering helmet is still worn here. Hiding it has to bring back both the beard and
        // the head.
        m_look.HelmetHidden = true;
        m_view.RefreshFace();
        Assert.NotNull(m_view.FacialHairRenderer.Mesh);
        Assert.True(m_view.HeadRenderer!.Object.ActiveSelf);
    }

    [Fact]
    public void A_backpack_takes_the_place_of_the_cloak()
    {
        Assert.True(m_view.CloakCloth!.Object.ActiveSelf);
        Wear(ItemType.Cloak, s_tables.ItemDatabase.GetAllItems().Find(item => item.SubType == ItemSubType.Backpack)!.Id);
        Assert.False(m_view.CloakCloth.Object.ActiveSelf);
        Assert.NotNull(m_view.GetActiveAccessory(ItemType.Cloak));

        // An empty slot hides the cloth too. The cloth must therefore follow the presence of a
        // real cloak, not merely the absence of a backpack.
        Wear(ItemType.Cloak, null);
        Assert.False(m_view.CloakCloth.Object.ActiveSelf);
        Wear(ItemType.Cloak, "Cloak001");
        Assert.True(m_view.CloakCloth.Object.ActiveSelf);
    }
}
