using System.Collections;
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static GameLogicContext GameLogicContext { get; set; }

    /// <summary>Chance in a fight: nobody needs to repeat it.</summary>
    public static IRandom EngineRandom { get; set; } = new EngineRandom();
}

/// <summary>Makes the services of the simulation, and holds them.</summary>
public sealed class GameLogicContext : Context
{
    /// <summary>Events come first, so that each later service can listen from its start.</summary>
    public override void PreInitialize()
    {
        LayerRules.Apply();
        Binder.GameLogicContext = this;
        Binder.EventBus = Create<EventBus>();
        Binder.EngineRandom = new EngineRandom();
        Binder.CommandProcessor = new CommandProcessor(this);
        Binder.GameState = new GameState();
        Binder.PlayerCommandProcessor = Create<PlayerCommandProcessor>();
        Binder.PlayerKeeper = Create<PlayerKeeper>();
    }

    /// <summary>
    /// One group of services each frame, so that the picture does not stand still. A service may rely on all that stand above
    /// it: first pools, then what the game brings with it, then the systems.
    /// </summary>
    public override IEnumerator Initialize()
    {
        Binder.CharacterInstancePool = Pool(new CharacterProvider(Layers.CHARACTERS), 64);
        yield return null;

        Binder.ProjectilePool = Pool(new ProjectileProvider(Layers.PROJECTILES), 64);
        yield return null;

        Binder.BeamPool = Pool(new BeamProvider(Layers.PROJECTILES), 64);
        yield return null;

        Binder.AreaEffectPool = new(
            new AreaEffectProvider(Layers.AREA_EFFECTS), initialCapacityGlobal: 1, ConfigObjectPools.PERSISTENT_AREA_EFFECTS, ObjectPoolExpansionMethod.DOUBLE);
        yield return null;

        Binder.ToyPool = Pool(new ToyProvider(Layers.TOYS), 128);
        yield return null;

        Binder.DungeonDecoResources = new DungeonDecoResources();
        yield return null;

        Binder.DungeonMoodResources = new DungeonMoodResources();
        Binder.DungeonBlockResources = new DungeonBlockResources();
        Binder.DungeonIslandResources = Create<DungeonIslandResources>();
        yield return null;

        Binder.GameplayStateMachine = Create<GameplayStateMachine>();
        Binder.TimeSystem = Create<TimeSystem>();
        Binder.DeathSystem = Create<DeathSystem>();
        Binder.SkillSystem = Create<SkillSystem>();
        Binder.LootSystem = Create<LootSystem>();
        yield return null;

        Binder.CharacterSpawningSystem = Create<CharacterSpawningSystem>();
        Binder.EncounterSystem = Create<EncounterSystem>();
        Binder.DungeonTaskSystem = Create<DungeonTaskSystem>();
        Binder.HealthSystem = Create<HealthSystem>();
        Binder.DecoSpawningSystem = Create<DecoSpawningSystem>();
        yield return null;

        Binder.BuffSystem = Create<BuffSystem>();
        Binder.GameplayBoostsSystem = Create<GameplayBoostsSystem>();
        Binder.PathingSystem = Create<PathingSystem>();
        Binder.ToySpawningSystem = Create<ToySpawningSystem>();
        Binder.GameplaySystem = Create<GameplaySystem>();
        Binder.ResourceSystem = Create<ResourceSystem>();
        Binder.EventDungeonSystem = Create<EventDungeonSystem>();
        Binder.AiSystem = Create<AiSystem>();
        Binder.AutoEquipSystem = Create<AutoEquipSystem>();
        Binder.ReviveSystem = Create<ReviveSystem>();
        Binder.VendorSystem = Create<VendorSystem>();
        Binder.DungeonScoringSystem = Create<DungeonScoringSystem>();
        Binder.BountySystem = Create<BountySystem>();
        Binder.BoostSystem = Create<BoostSystem>();
        Binder.ConquestSystem = Create<ConquestSystem>();
        Binder.LteSystem = Create<LteSystem>();
        Binder.BadlandsSystem = Create<BadlandsSystem>();
        Binder.BossSurvivalSystem = Create<BossSurvivalSystem>();
        Binder.DungeonTrackingSystem = Create<DungeonTrackingSystem>();
    }

    public override void PostInitialize() { }

    public override void Cleanup()
    {
        EmptyLocator(typeof(Binder));
        Binder.EventBus = new EventBus();
        Binder.GameState = new GameState();
        Binder.EngineRandom = new EngineRandom();
    }

    static ObjectPool<T> Pool<T>(IInstanceProvider<T> provider, int size) where T : class =>
        new(provider, ObjectPoolUtils.PoolSizeAdjustment(size), ObjectPoolUtils.PoolIncreaseAdjustment(), prewarm: true);

    T Create<T>() where T : Component, new() => CreatePersistentSceneObject<T>(Transform);
}
