/*
 * Declares the events that mark the course of a run, from loading through rooms, encounters and
 * tasks to the exit, along with gains on the way. Others raise an event by calling its method on
 * Binder.EventBus, and listeners such as LootSystem subscribe with Hear. C# demands an
 * implementing part for a public partial method, so a changed signature must change there too.
 */
namespace GameLogic;

/// <summary>From the start of a run to its end.</summary>
partial class EventBus
{
    public partial void GameStateInitialized();

    public partial void GameplayLoadingStarted(ActiveDungeon activeDungeon);
    public partial void GameplayStarted(ActiveDungeon activeDungeon);
    public partial void GameplayEndingStarted(ActiveDungeon activeDungeon);
    public partial void GameplayEnded(ActiveDungeon activeDungeon);
    /// <summary>
    /// Carries the delay of the transition; GameplayStateChanged has only the two states.
    /// </summary>
    public partial void GameplayStateChangeStarted(GameplayState fromState, GameplayState targetState, float transitionDelay);
    public partial void GameplayStateChanged(GameplayState previousState, GameplayState currentState);
    public partial void RoomCompletionStarted(Room room);
    public partial void RoomCompleted(Room room);
    public partial void DungeonExitedInitiated();
    public partial void DungeonExited();

    /// <summary>A run leaves its place from the last floor.</summary>
    public partial void LastFloorLeft(bool wasVictory);

    public partial void EncounterStarted(Encounter encounter);
    public partial void EncounterEnded();
    public partial void AnnouncementEncounterStepStarted(string text1, string text2);
    public partial void OvertimeTriggered();
    public partial void DungeonTaskStarted(DungeonTask task);
    public partial void DungeonTaskCompleted(DungeonTask task);
    public partial void DungeonTaskRemoved(DungeonTask task);

    /// <summary>
    /// LootSystem raises this after adding the points, with the amount of that one kill and the
    /// place of death.
    /// </summary>
    public partial void DungeonPointsGained(long amount, Vector3 worldPt);
    public partial void DungeonBadgeGained(DungeonBadgeType type, int score);
    /// <summary>
    /// The count is that of a single attack, skill, projectile or area effect, not a running total.
    /// </summary>
    public partial void MultikillTriggered(Character character, int killCount);
    /// <summary>
    /// LootSystem raises this once the ad placement is active.
    /// </summary>
    public partial void MysteryBoxGained(Vector3 originWorldPt);
    public partial void TimerChestGained(Reward reward, Vector3 worldPt);
    public partial void QueuedDungeonRewardGained(Reward reward, Vector3 worldPt);

    public partial void DecosLoaded();
    public partial void DecosUnloaded();
    public partial void DungeonDecosRefreshed();
    public partial void DecoBroke(DungeonDeco deco, Character killer, bool critted, DamageSource fromSource);
}
