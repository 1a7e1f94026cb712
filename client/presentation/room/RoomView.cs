/*
 * Gives the characters and toys of the running simulation figures from pools and takes them back
 * when they are gone. Loading a floor makes the pools, spawn events then fill the maps, and the
 * start of play switches on the camera and greets. After each frame the figures move first and the
 * camera follows them. At the end the figures go back before the floor's pools are destroyed; a
 * seamless transition keeps figures and pools for the next floor and leaves the camera on.
 */
using System.Collections;

namespace View;

static partial class Binder
{
    public static RoomView? RoomView { get; set; }

    /// <summary>Figures that are kept from one run to the next, because they come often.</summary>
    public static TypedObjectPool<CharacterView, CharacterAsset>? PersistentCharacterViewPool { get; set; }
}

/// <summary>
/// Shows the run that the simulation plays: each character and each toy has a figure for as long as it exists. It alone listens
/// to what happens to them, and tells the one figure concerned.
/// </summary>
public sealed partial class RoomView : Component, IRoomSight
{
    const int MinionsAtOnce = 16, OthersAtOnce = 8, ToysAtOnce = 48;
    const float FacingSpread = 30;

    /// <summary>
    /// The list and the map hold the same figures, so add and remove in both.
    /// </summary>
    readonly List<CharacterView> m_characterViews = new(64);
    readonly Dictionary<Character, CharacterView> m_viewOf = new(64);
    readonly Dictionary<Toy, ToyView> m_toyViewOf = new(64);
    /// <summary>
    /// Null until a floor has loaded and again after it ends, unless the next one follows
    /// seamlessly. Persistent figures come from Binder's pool instead.
    /// </summary>
    TypedObjectPool<CharacterView, CharacterAsset>? m_characterPool;
    TypedObjectPool<ToyView, ToyType>? m_toyPool;

    Ears m_ears = null!;

    public RoomCamera RoomCamera { get; private set; } = null!;

    /// <summary>The floor may be shown: all that it begins with stands there.</summary>
    public bool GameplayPrewarmingCompleted { get; private set; }
    public IReadOnlyList<CharacterView> CharacterViews => m_characterViews;

    [ViewService(ViewStep.Room)]
    static void Make(Transform parent) => Binder.RoomView = new SceneObject(nameof(RoomView), parent).Add<RoomView>();

    /// <summary>
    /// OnGameplayEnded leaves this pool alone, so its figures outlast the floor.
    /// </summary>
    [ViewService(ViewStep.Pools)]
    static void MakePool(Transform parent) => Binder.PersistentCharacterViewPool = new(
        new CharacterViewProvider(Layers.CHARACTER_VIEWS, App.Binder.PersistentObjectRootTm), ObjectPoolUtils.PoolSizeAdjustment(OthersAtOnce),
        ConfigObjectPools.PERSISTENT_CHARACTER_ASSETS, ObjectPoolUtils.PoolIncreaseAdjustment());

    /// <summary>
    /// Null, or a character without a figure, gives null; the event handlers lean on that with ?.
    /// instead of checking first.
    /// </summary>
    public CharacterView? GetCharacterViewForCharacter(Character? character) => character != null && m_viewOf.TryGetValue(character, out var view) ? view : null;
    public ToyView? GetToyViewForToy(Toy? toy) => toy != null && m_toyViewOf.TryGetValue(toy, out var view) ? view : null;
    public static bool IsPersistentCharacterAsset(CharacterAsset asset) => ConfigObjectPools.PERSISTENT_CHARACTER_ASSETS.ContainsKey(asset);

    public bool IsToyOnscreen(Toy toy) => GetToyViewForToy(toy)?.IsOnScreen() == true;
    public bool IsCharacterOnscreen(Character character) => GetCharacterViewForCharacter(character)?.IsVisibleInCamera() == true;
    public void Leap(Character character, float duration, float height) => GetCharacterViewForCharacter(character)?.Leap(duration, height);
    public void Leap(Toy toy, float duration, float height) => GetToyViewForToy(toy)?.Lift(duration, height);

    protected override void OnCreate()
    {
        RoomCamera = Resources.Instantiate<RoomCamera>(AssetUtil.GetAssetPath(nameof(RoomCamera)), Transform);
        // The camera is made at once but stays off until play starts.
        RoomCamera.Object.ActiveSelf = false;
        GameLogic.Binder.RoomSight = this;
        Object.Add<QuietWay>();
        m_ears = new SceneObject(nameof(Ears), Transform).Add<Ears>();
        m_ears.Camera = RoomCamera.Transform;
    }

    protected override void OnDestroy()
    {
        // Another view may have taken the place already, and then it must keep it.
        if (GameLogic.Binder.RoomSight == this) GameLogic.Binder.RoomSight = null!;
        Time.MotionPace = 1;
    }

    /// <summary>Figures first, then who looks at them: nothing trails behind by a frame.</summary>
    protected override void OnAfterFrame()
    {
        if (GameLogic.Binder.GameState.ActiveDungeon == null) return;

        for (var i = 0; i < m_characterViews.Count; i++) m_characterViews[i].Follow(Time.Step);
        foreach (var view in m_toyViewOf.Values) view.Follow(Time.Step);
        RoomCamera.Follow(Time.Step);
    }

    void OnGameplayLoadingStarted(ActiveDungeon dungeon)
    {
        // Taken back for a seamless floor too; Greet sets it again.
        GameplayPrewarmingCompleted = false;
        if (dungeon.SeamlessTransition) return;

        FloorLooks.Prepare(dungeon.Theme);
        var capacities = new Dictionary<CharacterAsset, int>();
        // Minions that share an asset share one entry, so it is not counted twice.
        foreach (var minion in ExpectedFoes.MinionsOf(dungeon)) capacities[AssetOf(minion)] = ObjectPoolUtils.PoolSizeAdjustment(MinionsAtOnce);
        // A champion with a minion's asset must not cut that entry to 1, so TryAdd leaves it as it
        // is.
        if (ExpectedFoes.ChampionOf(dungeon) is { } champion) capacities.TryAdd(AssetOf(champion), 1);

        m_characterPool = new(
            new CharacterViewProvider(Layers.CHARACTER_VIEWS, App.Binder.DynamicObjectRootTm), ObjectPoolUtils.PoolSizeAdjustment(OthersAtOnce), capacities,
            ObjectPoolUtils.PoolIncreaseAdjustment());
        // The provider is given the theme and the festive look of this floor, so the pool is not
        // kept for another one.
        m_toyPool = new(
            new ToyViewProvider(Layers.TOY_VIEWS, App.Binder.DynamicObjectRootTm, dungeon.Theme.ToString(), dungeon.Node.IsFestive),
            ObjectPoolUtils.PoolSizeAdjustment(ToysAtOnce), null, ObjectPoolUtils.PoolIncreaseAdjustment());
        if (ConfigDevice.DeviceQuality == DeviceQualityType.High) Prewarm(capacities.Keys);

        static CharacterAsset AssetOf(CharacterTemplate foe) => foe.GetDefaultCosmetic().Asset;
    }

    /// <summary>What the floor begins with and who will come is made while nobody sees it.</summary>
    void Prewarm(IEnumerable<CharacterAsset> monsters)
    {
        // PoolOf gives the persistent pool or the floor's own, so m_characterPool must be set
        // before.
        foreach (var asset in monsters.Append(CharacterAsset.Vuvuzi)) PoolOf(asset)!.Prewarm(asset);
        foreach (var type in ConfigToys.ToyConfigs.Keys)
            if (type != ToyType.None) m_toyPool!.Prewarm(type);
    }

    void OnGameplayStarted(ActiveDungeon dungeon)
    {
        if (!dungeon.SeamlessTransition) Trail.Lay(dungeon.ActiveRoom);
        RoomCamera.Object.ActiveSelf = true;
        RoomCamera.BeginRun(dungeon);
        // The hero must have spawned by now, or the ears get no transform to go by.
        m_ears.Hero = GetCharacterViewForCharacter(dungeon.PlayerCharacter)?.Transform;
        foreach (var view in m_characterViews) view.RefreshEquipment();
        StartRoutine(Greet(dungeon));
    }

    /// <summary>The hero looks at the player before he goes.</summary>
    IEnumerator Greet(ActiveDungeon dungeon)
    {
        // A seamless floor skips all this and is ready at once.
        if (!dungeon.SeamlessTransition)
        {
            foreach (var view in m_characterViews)
                if (view.Character!.IsDead) view.Object.ActiveSelf = false;
            if (ModeLook.Of(dungeon.Node).IsPlayerGreeted && dungeon.PlayerCharacter is { } hero)
            {
                // The flag is set before he is turned and taken back a frame later. He faces the
                // camera, give or take up to 30.
                hero.ExternallyControlled = true;
                var toCamera = PhysicsUtil.Direction(hero.Position, RoomCamera.Transform.Position);
                CmdSetCharacterVelocityAndFacing.ExecuteStatic(hero, Vector3.Zero, Vector3.Transform(toCamera, Rotations.Euler(0, Chance.Range(-FacingSpread, FacingSpread), 0)));
                yield return null;
                hero.ExternallyControlled = false;
            }
        }
        GameplayPrewarmingCompleted = true;
    }

    void OnGameplayEnded(ActiveDungeon dungeon)
    {
        RoomCamera.EndRun();
        foreach (var view in m_characterViews) view.OnGameplayEnded();
        if (dungeon.SeamlessTransition) return;

        RoomCamera.Object.ActiveSelf = false;
        // Whatever the simulation has forgotten.
        for (var i = m_characterViews.Count - 1; i >= 0; i--) RemoveCharacterView(m_characterViews[i].Character!);
        // OnToyPreDestroy removes from the map, so the keys are copied first.
        foreach (var toy in m_toyViewOf.Keys.ToList()) OnToyPreDestroy(toy);
        // Only now, since returning a figure needs its pool; the persistent pool stays.
        m_characterPool?.Destroy();
        m_toyPool?.Destroy();
        (m_characterPool, m_toyPool) = (null, null);
    }

    TypedObjectPool<CharacterView, CharacterAsset>? PoolOf(CharacterAsset asset) => IsPersistentCharacterAsset(asset) ? Binder.PersistentCharacterViewPool : m_characterPool;

    void OnCharacterSpawned(Character character)
    {
        // A second spawn of the same character is ignored, as is one without a pool.
        if (PoolOf(character.Asset) is not { } pool || m_viewOf.ContainsKey(character)) return;

        var view = pool.GetObject(character.Asset);
        view.Initialize(character, isMenuView: false);
        RoomCamera.LightUp(view);
        m_characterViews.Add(view);
        m_viewOf.Add(character, view);
        // The dead are registered, so that a revival finds their figure, but they are not shown or
        // scaled here.
        if (character.IsDead) return;

        view.Object.ActiveSelf = true;
        view.Place(ConfigGameplay.SPAWN_ENTRY_START_SCALE);
        view.SetVisibility(true);
        view.Animator?.OnSpawn();
        view.Audio?.OnSpawn();
        view.Scale(ConfigGameplay.GetCharacterVisualScale(GameLogic.Binder.GameState.ActiveDungeon, character), ConfigGameplay.SPAWN_ENTRY_DURATION);
    }

    void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        if (GetCharacterViewForCharacter(target) is not { } view) return;

        view.OnKilled(killer);
        if (EndsBossFight(target)) HoldLastBlow(target);
        // The && binds before the ||: a hero must be of the hero team or in a duel, while a king,
        // a pet or FliesFrom is enough by itself.
        var lies = target.IsHero && (target.IsInHeroTeam || GameLogic.Binder.GameState.ActiveDungeon?.IsDuel == true) || target.IsKing || target.IsPet || view.FliesFrom(killer);
        if (lies) return;

        // Without a killer other than himself there is no place to fly away from, so the figure
        // just vanishes.
        if (killer == null || killer == target) view.SetVisibility(false);
        else view.FlyOff(killer.Position);
    }

    void OnCharacterRevived(Character character, bool reviveInPlace, float normalizedHpGain, PerkType fromPerk) => GetCharacterViewForCharacter(character)?.OnRevived();

    void RemoveCharacterView(Character character)
    {
        // A character already removed changes nothing, so the end of a floor can clear up whatever
        // is left.
        if (!m_viewOf.Remove(character, out var view)) return;

        // The camera would otherwise hold on to a character that has no figure any more.
        if (RoomCamera.GetCameraModeTarget() == character) RoomCamera.SetCameraModeTarget(null);
        m_characterViews.Remove(view);
        Binder.EffectSystem?.OnViewRemoved(view);
        PoolOf(view.CharacterAsset)?.ReturnObject(view, view.CharacterAsset);
    }

    void OnToySpawned(Toy toy)
    {
        if (m_toyPool == null) return;

        // A type with several looks gets one at random, so the pool's key may differ from the
        // toy's type; the figure goes back by view.Type.
        var type = ConfigToys.ToyConfigs[toy.Properties.Type].OverrideRandomVisuals is { Count: > 0 } looks ? LangUtil.GetRandomValueFromList(looks, Binder.EngineRandom) : toy.Properties.Type;
        var view = m_toyPool.GetObject(type);
        view.Object.ActiveSelf = true;
        view.Initialize(toy);
        m_toyViewOf[toy] = view;
    }

    void OnToyPreDestroy(Toy toy)
    {
        if (m_toyViewOf.Remove(toy, out var view)) m_toyPool?.ReturnObject(view, view.Type);
    }
}
