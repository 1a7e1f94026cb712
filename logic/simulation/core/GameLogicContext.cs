using System.Collections;
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static GameLogicContext GameLogicContext { get; set; }

    /// <summary>Chance in a fight: nobody needs to repeat it.</summary>
    public static IRandom EngineRandom { get; set; } = new EngineRandom();
}

/// <summary>
/// The order in which the services of the simulation are made: first pools, then what the game brings with it, then the
/// systems. A service may rely on all that are made before it.
/// </summary>
public enum LogicStep { Characters, Projectiles, Beams, AreaEffects, Toys, Decorations, Floors, Fight, Encounters, Rules }

/// <summary>Marks a static function that makes a service below the given parent and puts it into the <see cref="Binder"/>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class LogicServiceAttribute(LogicStep step, int place = 0) : ServiceAttribute((int)step, place);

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

    public override IEnumerator Initialize() => MakeServices<LogicServiceAttribute>();

    public override void PostInitialize() { }

    public override void Cleanup()
    {
        HeroStatsCacheUtils.Forget();
        EmptyLocator(typeof(Binder));
        Binder.EventBus = new EventBus();
        Binder.GameState = new GameState();
        Binder.EngineRandom = new EngineRandom();
    }

    T Create<T>() where T : Component, new() => CreatePersistentSceneObject<T>(Transform);
}
