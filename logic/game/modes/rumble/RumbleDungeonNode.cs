/*
 * A duel on the rumble map, bound to the RumbleInstance that holds it. The instance injects
 * itself, the rival is read from it when asked for, and the end of a run is booked back into it.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The arena in which the hero meets another player's.</summary>
[UnionKey(8)]
[MessagePackObject]
public class RumbleDungeonNode : DuelNode
{
    /// <summary>
    /// Null until Inject has run; GetRival and EndRun read it unchecked.
    /// </summary>
    public RumbleInstance RumbleInstance { get; private set; }

    public override string GetName() => Loca.RumbleTitle;
    public override PlayerCompanionData? GetRival(Player player) => RumbleInstance.CurrentOpponent?.Rival;
    public override bool GivesSouls => true;
    public override bool AreSkillsAllowed(DynamicConfiguration dc) => dc.KillSwitches.RumbleSkillsEnabled;

    public override void EndRun(IDungeonExit exit)
    {
        base.EndRun(exit);
        // BookMatch drops the current opponent, so GetRival gives null afterwards until another is
        // set.
        RumbleInstance.BookMatch(exit);
    }

    public static string GenerateNodeId(int number) => $"Rumb_N{number}";

    public void Inject(RumbleInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        RumbleInstance = instance;
        Inject(sc, dc, "v1");
    }
}
