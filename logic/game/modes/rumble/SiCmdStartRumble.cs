/*
 * Builds a new RumbleInstance from the template and puts it in place of the player's current one.
 * The settings and the map nodes come first, then the injection, and only then is the instance
 * published and announced.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void RumbleRefreshed();
}

/// <summary>Opens the arena.</summary>
[UnionKey(17)]
[MessagePackObject]
public class SiCmdStartRumble : StartLteCommand
{
    [Key(8)] public RumbleInstanceTemplate RumbleInstanceTemplate { get; set; }

    public override LteInstanceTemplate Template => RumbleInstanceTemplate;

    protected override void Start()
    {
        var rumble = new RumbleInstance { RumbleNumber = RumbleInstanceTemplate.RumbleNumber };
        rumble.UpdateRumbleSettings(RumbleInstanceTemplate);
        // Numbers start at 1 and make the node ids, by which GetNode(int) finds them again.
        for (var number = 1; number <= ConfigRumble.MapNodeCount; number++)
            rumble.Nodes.Add(Prepare(new RumbleDungeonNode { NodeId = RumbleDungeonNode.GenerateNodeId(number) }, floors: 1, RumbleInstanceTemplate.DungeonModifier,
                DungeonModifierType.Rumble, Dc.KillSwitches.MintBonusRumbleEnabled ? DungeonModifierType.MintBonus : DungeonModifierType.NONE));
        // Has to follow the loop, since Inject reaches just the nodes already in the list.
        rumble.Inject(Sc, Dc);
        Player.Rumbles.CurrentRumble = rumble;
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewRumbleNotifier, true);
        Announce(() => Binder.EventBus.RumbleRefreshed());
    }
}
