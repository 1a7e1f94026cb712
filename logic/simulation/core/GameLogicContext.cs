using System.Collections;
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static GameLogicContext GameLogicContext { get; set; }

    /// <summary>Chance in a fight: nobody needs to repeat it.</summary>
    public static IRandom EngineRandom { get; set; } = new EngineRandom();
}

/// <summary>Makes the services of the simulation, holds them, and saves the player when the game may end.</summary>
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
    }

    /// <summary>
    /// One group of services each frame, so that the picture does not stand still. A service may rely on all that stand above
    /// it: first pools, then what the game brings with it, then the systems.
    /// </summary>
    public override IEnumerator Initialize()
    {
        Binder.ToyPool = new(new ToyProvider(Layers.TOYS), ObjectPoolUtils.PoolSizeAdjustment(128), ObjectPoolUtils.PoolIncreaseAdjustment(), prewarm: true);
        yield return null;

        Binder.DungeonDecoResources = new DungeonDecoResources();
        yield return null;

        Binder.DungeonMoodResources = new DungeonMoodResources();
        Binder.DungeonBlockResources = new DungeonBlockResources();
        Binder.DungeonIslandResources = Create<DungeonIslandResources>();
        yield return null;

        Binder.TimeSystem = Create<TimeSystem>();
        yield return null;

        Binder.DecoSpawningSystem = Create<DecoSpawningSystem>();
        yield return null;

        Binder.ToySpawningSystem = Create<ToySpawningSystem>();
        Binder.ResourceSystem = Create<ResourceSystem>();
        Binder.AutoEquipSystem = Create<AutoEquipSystem>();
        Binder.BoostSystem = Create<BoostSystem>();
    }

    public override void PostInitialize() { }

    public override void Cleanup()
    {
        Binder.GameLogicContext = null;
        Binder.EventBus = new EventBus();
        Binder.CommandProcessor = null;
        Binder.GameState = new GameState();
        Binder.PlayerCommandProcessor = null;
        Binder.ToyPool = null;
        Binder.TimeSystem = null;
        Binder.ToySpawningSystem = null;
        Binder.ResourceSystem = null;
        Binder.AutoEquipSystem = null;
        Binder.BoostSystem = null;
        Binder.DungeonMoodResources = null;
        Binder.DungeonBlockResources = null;
        Binder.DungeonDecoResources = null;
        Binder.DungeonIslandResources = null;
        Binder.DecoSpawningSystem = null;
    }

    protected override void OnQuit() => SavePlayer();

    protected override void OnPause(bool paused)
    {
        if (paused) SavePlayer();
    }

    protected override void OnFocus(bool focused)
    {
        if (!focused) SavePlayer();
    }

    T Create<T>() where T : Component, new() => CreatePersistentSceneObject<T>(Transform);

    static void SavePlayer()
    {
        if (Binder.GameState.Player is not { } player) return;

        var state = Binder.GameState.PlayerState;
        PlayerLoader.SerializePlayerToPersistentStorage(state, 0);
        // The way back in when the save itself is lost.
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.PlayerIdBackup, player.Id.ToString());
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.PasswordBackup, state.ServerControlledState?.Password);
        if (player.ActiveDungeonSynced is { Node.IsTutorialNode: false, FullySynchronizedLoot: false, UnsynchronizedDungeonPoints: > 0 and var points })
            PlayerPreferences.SetString(PlayerPreferencesStringKey.TransientDungeonPoints, points.ToString());
        else PlayerPreferences.DeleteKey(PlayerPreferencesStringKey.TransientDungeonPoints);
    }
}
