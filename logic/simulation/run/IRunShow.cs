using System.Collections;

namespace GameLogic;

static partial class Binder
{
    /// <summary>Null where nobody watches.</summary>
    public static IRunShow RunShow { get; set; }
}

/// <summary>What a player sees between the phases of a run. The run waits for it.</summary>
public interface IRunShow
{
    IEnumerator MeetBoss(ActiveDungeon dungeon);
    IEnumerator Win(ActiveDungeon dungeon);
    IEnumerator LeaveRoom(ActiveDungeon dungeon);
    IEnumerator EnterRoom(ActiveDungeon dungeon);
    IEnumerator Lose(ActiveDungeon dungeon);

    /// <summary>After a defeat: the player paid, and his hero gets up where he fell.</summary>
    bool Revives { get; }
}
