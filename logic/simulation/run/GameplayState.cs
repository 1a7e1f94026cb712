/*
 * GameplayStateMachine builds its states by counting from START_CEREMONY_STEP1 to ENDED and takes
 * these numbers as their IDs, so a phase outside that range has no state.
 */
namespace GameLogic;

/// <summary>The phases of a dungeon run.</summary>
public enum GameplayState
{
    UNDETERMINED = 0,
    START_CEREMONY_STEP1 = 1,
    START_CEREMONY_STEP2 = 2,
    WAITING = 3,
    ACTION = 4,
    BOSS_ENCOUNTER_START = 5,
    BOSS_ENCOUNTER_FIGHT = 6,
    BOSS_ENCOUNTER_END = 7,
    ROOM_COMPLETION = 8,
    END_CEREMONY = 9,
    REVIVAL = 10,
    ENDED = 11,
}
