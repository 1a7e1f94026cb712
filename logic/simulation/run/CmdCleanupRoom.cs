/*
 * Empties a room in a fixed order spread over several frames: casts and things in flight first,
 * then the non-hero characters, then the state of the fight. A seamless transition ends there and
 * keeps heroes and layout. Otherwise the heroes go too, and TakeDown destroys the scenery and cuts
 * the room's references.
 */
using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>Makes a room ready for the next fight in it, or takes it down.</summary>
public sealed class CmdCleanupRoom(Room room, bool seamlessTransition) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine()
    {
        // Who still casts would shoot into the empty room.
        for (var i = 0; i < room.ActiveCharacters.Count; i++) CmdInterruptCharacter.ExecuteStatic(room.ActiveCharacters[i], stopSkills: true);
        room.DestroyAllProjectiles();
        room.DestroyAllBeams();
        room.DestroyAllAreaEffects();
        if (!seamlessTransition) room.DestroyAllToys();
        // Events still queued are handled before the characters go, so their listeners run while
        // those characters exist.
        yield return Wait.FixedStep;
        while (Binder.EventBus.ProcessingQueuedEvents) yield return null;

        Binder.DeathSystem.KillNonHeroCharacters(includeSupportsAndPets: true, instantDestruction: true);
        while (!Binder.DeathSystem.AllQueuedCharactersDestroyed()) yield return null;
        room.ResetFight();
        if (!seamlessTransition)
        {
            // The earlier call spared the heroes; they must be gone before the ground and the
            // pathfinder are.
            Binder.DeathSystem.KillCharacters(instantDestruction: true);
            while (!Binder.DeathSystem.AllQueuedCharactersDestroyed()) yield return null;
            TakeDown();
        }
        yield return null;
    }

    void TakeDown()
    {
        if (room.DungeonBackgroundEffect.Exists()) room.DungeonBackgroundEffect.Destroy();
        if (room.Pathfinder.Exists()) room.Pathfinder.Object.Destroy();
        Binder.DungeonBlockResources.UnloadAll();
        Binder.DungeonDecoResources.UnloadAll();
        if (room.LayoutRoot.Exists()) room.LayoutRoot.Destroy();
        // Another room may be the active one by now, so only a link to this room is cut. This has
        // to come before ActiveDungeon becomes null below.
        if (room.ActiveDungeon?.ActiveRoom == room) room.ActiveDungeon.ActiveRoom = null;
        room.Islands.Clear();
        room.CharacterSpawnpoints.Clear();
        room.ToySpawnpoints.Clear();
        room.DungeonBlocks.Clear();
        (room.DungeonBackgroundEffect, room.Pathfinder, room.LayoutRoot, room.ActiveDungeon) = (null, null, null, null);
        (room.FixedSpawnPointLayout, room.ControlPoint, room.WorldGroundPosY, room.PackCounter) = (null, null, 0, 0);
    }
}
