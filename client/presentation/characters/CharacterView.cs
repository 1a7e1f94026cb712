/*
 * Ties a scene figure to the character it stands for, and lets it be used again for another.
 * OnCreate looks up bones, renderers and effects once; Initialize then binds a character, or only
 * an instance for a figure without a fighter, and SetVisibility and RefreshEquipment bring clothes
 * and materials up to date with it. CleanUpForReuse cuts those ties and puts the first materials
 * back before the next Initialize. Figures enter and leave the static list Shown as they are
 * enabled and disabled.
 */
namespace View;

/// <summary>What one sees of a character: a figure that wears what its character wears, and goes where its body goes.</summary>
public sealed partial class CharacterView : Component, IPoolable
{
    const string HERO_ROOT_ID = "HeroRoot";
    const string ARMATURE_ROOT_ID = "Armature";

    /// <summary>
    /// OnEnable and OnDisable keep this list, so whoever loops over Shown must not enable or
    /// disable a figure inside the loop: a List that changes while it is enumerated throws.
    /// </summary>
    static readonly List<CharacterView> s_shown = [];

    /// <summary>In menus a cloak moves a little, while its hero stands still.</summary>
    static readonly Vector3 s_breeze = new(1.5f, 0, 0), s_gusts = new(4, 1, 2);

    /// <summary>
    /// One array for each entry of Renderers, at the same index, copied in OnCreate before anything
    /// is dressed; CleanUpForReuse puts them back by that index.
    /// </summary>
    readonly List<Material[]> m_originalMaterials = [];
    SceneObject? m_heroMark, m_eliteMark, m_championLight, m_petMark;

    /// <summary>All that are in the world now.</summary>
    public static IReadOnlyList<CharacterView> Shown => s_shown;

    public CharacterAsset CharacterAsset { get; private set; }

    /// <summary>Only heroes have sockets and parts of the body that change.</summary>
    public bool IsHeroAsset { get; private set; }
    public Transform? ArmatureTm { get; private set; }
    public Transform? FootLeftTm { get; private set; }
    public Transform? FootRightTm { get; private set; }

    /// <summary>Null in menus, where nobody fights.</summary>
    public Character? Character { get; private set; }
    public CharacterInstance? CharacterInstance { get; private set; }
    public bool IsMenuView { get; private set; }

    /// <summary>Which of a pet's looks it is; 0 is the first.</summary>
    public int CosmeticNumber { get; set; }
    public Renderer[] Renderers { get; private set; } = [];
    public Cloth? CloakCloth { get; private set; }

    /// <summary>Null for figures that nothing moves.</summary>
    public Performer? Animator { get; internal set; }

    /// <summary>Null for who is silent.</summary>
    public Performer? Audio { get; internal set; }
    public WeaponTrail? CharacterTrail { get; private set; }
    public WeaponTrail? SprintTrail { get; private set; }

    /// <summary>The light at a hero's feet, which the room's mood gives its colour.</summary>
    internal DropLight? DropLight { get; private set; }
    public PoolableParticleSystem? FireFx { get; private set; }
    public PoolableParticleSystem? TournamentChampionFx { get; private set; }
    public PoolableParticleSystem? RumbleChampionFx { get; private set; }

    /// <summary>Dust that its feet raise, lent by whoever plays effects.</summary>
    public PoolableParticleSystem? FeetSmokeFx { get; set; }
    public bool IsVisible { get; private set; } = true;
    public Transform? DefaultProjectileSpawnpoint { get; private set; }
    public Transform? AlternateProjectileSpawnpoint { get; private set; }
    public Transform? BeamSpawnpointOverride { get; private set; }
    public Transform? WeaponProjectileSpawnpoint { get; private set; }
    /// <summary>
    /// A weapon's own point wins while it is worn; TakeOff clears it, and the figure's own point
    /// serves again.
    /// </summary>
    public Transform? ProjectileSpawnpoint => WeaponProjectileSpawnpoint ?? DefaultProjectileSpawnpoint;
    public Transform BeamSpawnpoint => BeamSpawnpointOverride ?? ProjectileSpawnpoint ?? Transform;

    /// <summary>Weak machines draw no trails behind those who rush, and their cloaks hang still.</summary>
    static bool IsSpared => ConfigDevice.DeviceQuality < DeviceQualityType.Med;

    public bool IsFemale() => CharacterInstance is { IsFemale: true };

    public void PostAwake(CharacterAsset asset) => CharacterAsset = asset;

    /// <summary>
    /// Character is set before the shared Initialize and the trail's colour, because GetColor reads
    /// it.
    /// </summary>
    public void Initialize(Character character, bool isMenuView)
    {
        Character = character;
        character.ShootingMarkers = this;
        Initialize(character.CharacterInstance, isMenuView);
        ChooseWeapons();
        // Takes the character's hue but keeps the trail's own alpha: a trail with alpha 0.4 stays
        // at 0.4.
        if (CharacterTrail != null) CharacterTrail.Color = GetColor().WithAlpha(CharacterTrail.Color.A);
        if (CharacterAsset == CharacterAsset.GreenieRoyalVuvuzi && !isMenuView && ConfigGameplay.CHARACTER_FEET_SMOKE_ENABLED) RaiseDust();
    }

    /// <summary>
    /// Borrows one dust effect from the pool and plays it under the figure. CleanUpForReuse gives
    /// back only what FeetSmokeFx holds, so that field must keep pointing at the borrowed effect
    /// until then.
    /// </summary>
    void RaiseDust()
    {
        FeetSmokeFx = Binder.PersistentParticleEffectPool!.GetObject(EffectType.SmokeFeet);
        FeetSmokeFx.Tm.SetParent(Transform, keepWorld: false);
        FeetSmokeFx.Object.ActiveSelf = true;
        FeetSmokeFx.ParticleSystem.Play();
    }

    /// <summary>
    /// Can be called by itself for a figure without a fighter; Character is then left as it was,
    /// null after CleanUpForReuse.
    /// </summary>
    public void Initialize(CharacterInstance instance, bool isMenuView)
    {
        (CharacterInstance, IsMenuView) = (instance, isMenuView);
        // Outside menus default sets both accelerations to zero, which also clears the breeze from
        // a figure that stood in a menu before.
        if (CloakCloth != null) (CloakCloth.ExternalAcceleration, CloakCloth.RandomAcceleration) = isMenuView ? (s_breeze, s_gusts) : default;
        if (IsHeroAsset) HeroBody.SetShoulders(ArmatureTm!, IsFemale());
        Animator?.OnReset();
        Audio?.OnReset();
    }

    /// <summary>The colour of its effects. Heroes of the other side are red.</summary>
    public Color GetColor() => Character is { IsHero: true, Team: ConfigGameplay.MONSTER_TEAM } ? EffectSystem.RED_TELEGRAPH_COLOR : Character!.Template.Color;

    /// <summary>What lies at the feet of the player's own hero, and of elites.</summary>
    public void ShowMarks(bool isOwnHero, bool isElite, bool isChampion = false, bool isPet = false)
    {
        const float LightWidth = 5;

        Mark(ref m_heroMark, isOwnHero, FootMarks.Hero);
        Mark(ref m_petMark, isPet, FootMarks.Pet);
        Mark(ref m_eliteMark, isElite, FootMarks.Elite);
        Mark(ref m_championLight, isChampion, FootMarks.Champion);
        // Past this point Mark has made the champion light, which is why it may be used without a
        // null check; Character must be set as well.
        if (!isChampion) return;

        // Champions of several elements share a figure.
        m_championLight!.Get<DropLight>()!.Color = ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[Character!.GetElement()].ColorGameplay;
        // Divided by the character's visual scale, so a bigger figure gets a smaller local scale:
        // at visual scale 2 it is 5 / 2 = 2.5.
        m_championLight.Transform.LocalScale = new(LightWidth / ConfigGameplay.GetCharacterVisualScale(GameLogic.Binder.GameState.ActiveDungeon, Character));
    }

    /// <summary>
    /// Makes a mark the first time it is wanted and keeps it in the field; afterwards it is only
    /// switched on and off. One that was never wanted stays null.
    /// </summary>
    void Mark(ref SceneObject? mark, bool isShown, Func<Transform, SceneObject> make)
    {
        if (isShown) mark ??= make(Transform);
        mark?.ActiveSelf = isShown;
    }

    public void SetVisibility(bool visible)
    {
        // Loose hair stands in for HairTopRenderer, which GrowHair has turned off; switching that
        // on here would show the top of the hair twice.
        foreach (var renderer in Renderers)
            if (renderer != HairTopRenderer || m_clothHairTopRenderer == null) renderer.Enabled = visible;
        if (m_clothHairTopRenderer != null) m_clothHairTopRenderer.Enabled = visible;
        if (CloakCloth != null) CloakCloth.Enabled = visible && !IsSpared;
        // One flag covers body and clothes, so the glow goes off before clothes change. Otherwise
        // a piece put on now would miss the next SetFlashMaterialsEnabled(true), which returns
        // early while the flag is set.
        SetFlashMaterialsEnabled(false);
        foreach (var type in App.Binder.DynamicConfig.Items.HeroItemTypes) RefreshActiveAccessories(type);
        RefreshHair();
        RefreshFace();
        RefreshBodyMaterials();
        foreach (var worn in m_activeAccessoriesByType.Values)
            foreach (var accessory in worn) accessory.SetVisibility(visible);
        RefreshSpecialFx();
        if (!visible) StopTrails();
        if (Character != null)
            ShowMarks(visible && Character.IsMainHero && !IsMenuView, visible && Character.IsEliteMinion, visible && Character.IsChampion, visible && Character.IsPet && !IsMenuView);
        IsVisible = visible;
        if (Character != null) Binder.EffectSystem?.SetFollowParticleSystemsVisibility(Character, visible);
        Animator?.OnSetVisibility(visible);
        Audio?.OnSetVisibility(visible);
    }

    public bool IsVisibleInCamera()
    {
        foreach (var renderer in Renderers)
            if (renderer.IsVisible) return true;
        return false;
    }

    /// <summary>
    /// RefreshBodyMaterials comes last because Lend gives the body a material while a chest piece
    /// is put on, and the choice made there has to replace it.
    /// </summary>
    public void RefreshEquipment()
    {
        SetFlashMaterialsEnabled(false);
        foreach (var type in App.Binder.DynamicConfig.Items.HeroItemTypes) RefreshActiveAccessories(type);
        RefreshBodyMaterials();
    }

    /// <summary>As it was made, for its next character.</summary>
    public void CleanUpForReuse()
    {
        StopTrails();
        ShowShadow(true);
        StayOnGround(0);
        StandUpright();
        // Must come before the original materials return and before TakeAllOff, while the clothes
        // that share the glow still exist.
        SetFlashMaterialsEnabled(false);
        if (FeetSmokeFx != null) Binder.PersistentParticleEffectPool!.ReturnObject(FeetSmokeFx, FeetSmokeFx.EffectType);
        FeetSmokeFx = null;
        // Another figure may have taken over this character meanwhile; its claim must not be
        // wiped.
        if (Character?.ShootingMarkers == this) Character.ShootingMarkers = null!;
        (Character, CharacterInstance, IsMenuView, CosmeticNumber) = (null, null, false, 0);
        if (Animator is ClipAnimator animator) animator.OverrideAnimationState = default;
        for (var i = 0; i < Renderers.Length; i++) Renderers[i].SharedMaterials = m_originalMaterials[i];
        TakeAllOff();
        ArmatureTm?.Object.Get<Ragdoll>()?.Stop();
        if (Animator != null) Animator.Enabled = true;
        foreach (var flash in m_flashMaterials) flash.SetAlpha(1);
        m_alpha = m_wantedAlpha = 1;
        m_flash.End();
        (m_lastTargetScale, m_flightTime, m_leapDuration, m_smokeUntil) = (1, float.MaxValue, 0, 0);
    }

    protected override void OnEnable() => s_shown.Add(this);
    protected override void OnDisable() => s_shown.Remove(this);

    protected override void OnCreate()
    {
        ArmatureTm = Transform.FindDeep(ARMATURE_ROOT_ID);
        if (ArmatureTm != null) m_rest = (ArmatureTm.LocalPosition, ArmatureTm.LocalRotation, ArmatureTm.LocalScale);
        (FootLeftTm, FootRightTm) = (ArmatureTm?.FindDeep("Foot_Left_001"), ArmatureTm?.FindDeep("Foot_Right_001"));
        Renderers = [.. Object.GetAllInChildren<Renderer>(Search.All)];
        DefaultProjectileSpawnpoint = Transform.FindDeep("ProjectileSpawnpoint");
        AlternateProjectileSpawnpoint = Transform.FindDeep("ProjectileAlternateSpawnpoint");
        BeamSpawnpointOverride = Transform.FindDeep("BeamSpawnpoint");
        CloakCloth = Object.GetInChildren<Cloth>();
        // On a weak machine the trails are not looked for and stay null, as they do for figures
        // without such children.
        if (!IsSpared) (CharacterTrail, SprintTrail) = (Transform.Find("Trail")?.Object.Get<WeaponTrail>(), Transform.Find("SprintTrail")?.Object.Get<WeaponTrail>());
        DropLight = Transform.Find("DropLight")?.Object.Get<DropLight>();
        m_shadow = Transform.Find("Shadow");
        m_shadowPlace = m_shadow?.LocalPosition ?? default;
        PoolableParticleSystem? Worn(string name) => Transform.Find(name)?.Object.Get<PoolableParticleSystem>();
        (FireFx, TournamentChampionFx, RumbleChampionFx) = (Worn("FireFx"), Worn("TournamentChampionFx"), Worn("RumbleChampionFx"));
        // The spread copies each array, so that later changes of a slot leave the remembered
        // materials as they are.
        foreach (var renderer in Renderers) m_originalMaterials.Add([.. renderer.SharedMaterials]);
        InitializeFlashMaterials();
        // Figures without a hero root end here: AccessorySockets stays null, and
        // RefreshActiveAccessories returns at once for them.
        if (Transform.Find(HERO_ROOT_ID) is not { } hero) return;
        IsHeroAsset = true;
        FindBody(hero);
    }
}
