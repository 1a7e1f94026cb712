/*
 * Passes the static and dynamic configuration to the player's challenge, and does nothing more
 * itself.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Builds the arena for duels anew.</summary>
[UnionKey(144)]
[MessagePackObject]
public class CmdGenerateChallengeNode : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        Player.PlayerChallenge.Inject(Sc, Dc);
        return null;
    }
}
