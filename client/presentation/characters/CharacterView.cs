namespace View;

/// <summary>What one sees of a character: a figure that wears what its character wears.</summary>
public sealed partial class CharacterView : Component
{
    const string HERO_ROOT_ID = "HeroRoot";
    const string ARMATURE_ROOT_ID = "Armature";

    static readonly List<CharacterView> s_shown = [];

    SceneObject? m_heroMark, m_eliteMark;

    /// <summary>All that are in the world now.</summary>
    public static IReadOnlyList<CharacterView> Shown => s_shown;

    public CharacterAsset CharacterAsset { get; private set; }

    /// <summary>Only heroes have sockets and parts of the body that change.</summary>
    public bool IsHeroAsset { get; private set; }
    public Transform? ArmatureTm { get; private set; }

    /// <summary>Null in menus, where nobody fights.</summary>
    public Character? Character { get; private set; }
    public CharacterInstance? CharacterInstance { get; private set; }
    public bool IsMenuView { get; private set; }

    /// <summary>Which of a pet's looks it is; 0 is the first.</summary>
    public int CosmeticNumber { get; set; }
    public Renderer[] Renderers { get; private set; } = [];
    public Cloth? CloakCloth { get; private set; }
    public Transform? DefaultProjectileSpawnpoint { get; private set; }
    public Transform? WeaponProjectileSpawnpoint { get; private set; }
    public Transform? ProjectileSpawnpoint => WeaponProjectileSpawnpoint ?? DefaultProjectileSpawnpoint;

    public bool IsFemale() => CharacterInstance is { IsFemale: true };

    public void PostAwake(CharacterAsset asset) => CharacterAsset = asset;

    public void Initialize(Character character, bool isMenuView)
    {
        Character = character;
        Initialize(character.CharacterInstance, isMenuView);
        ShowMarks(character.IsMainHero && !isMenuView, character.IsEliteMinion);
    }

    public void Initialize(CharacterInstance instance, bool isMenuView)
    {
        (CharacterInstance, IsMenuView) = (instance, isMenuView);
        if (IsHeroAsset) HeroBody.SetShoulders(ArmatureTm!, IsFemale());
    }

    /// <summary>What lies at the feet of the player's own hero, and of elites.</summary>
    public void ShowMarks(bool isOwnHero, bool isElite)
    {
        if (isOwnHero) m_heroMark ??= FootMarks.Hero(Transform);
        if (isElite) m_eliteMark ??= FootMarks.Elite(Transform);
        if (m_heroMark != null) m_heroMark.ActiveSelf = isOwnHero;
        if (m_eliteMark != null) m_eliteMark.ActiveSelf = isElite;
    }

    public void SetVisibility(bool visible)
    {
        foreach (var renderer in Renderers)
            if (renderer != HairTopRenderer || m_clothHairTopRenderer == null) renderer.Enabled = visible;
        if (m_clothHairTopRenderer != null) m_clothHairTopRenderer.Enabled = visible;
        if (CloakCloth != null) CloakCloth.Enabled = visible;
        SetFlashMaterialsEnabled(false);
        foreach (var type in App.Binder.DynamicConfig.Items.HeroItemTypes) RefreshActiveAccessories(type);
        RefreshHair();
        RefreshFace();
        RefreshBodyMaterials();
        foreach (var worn in m_activeAccessoriesByType.Values)
            foreach (var accessory in worn) accessory.SetVisibility(visible);
    }

    protected override void OnEnable() => s_shown.Add(this);
    protected override void OnDisable() => s_shown.Remove(this);

    protected override void OnCreate()
    {
        ArmatureTm = Transform.FindDeep(ARMATURE_ROOT_ID);
        Renderers = [.. Object.GetAllInChildren<Renderer>(Search.All)];
        DefaultProjectileSpawnpoint = Transform.FindDeep("ProjectileSpawnpoint");
        CloakCloth = Object.GetInChildren<Cloth>();
        InitializeFlashMaterials();
        if (Transform.Find(HERO_ROOT_ID) is not { } hero) return;
        IsHeroAsset = true;
        FindBody(hero);
    }
}
