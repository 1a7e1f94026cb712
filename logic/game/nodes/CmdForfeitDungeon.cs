using MessagePack;

namespace GameLogic;

/// <summary>The player gives the run up. It ends when he leaves.</summary>
[UnionKey(112)]
[MessagePackObject]
public class CmdForfeitDungeon : ClientInitiatedPlayerCommand
{
    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Cannot exit without Player.ActiveDungeonSynced object");
    }

    protected override object InternalMutate()
    {
        Player.ActiveDungeonSynced.PlayerForfeited = true;
        return null;
    }
}
