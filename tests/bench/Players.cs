/*
 * Times what is done with a player's data: encoding, hashing, decoding, a command, saving and
 * loading. First takes the time of a single run by itself and returns the figure. The others get
 * their player from Late beforehand and return an action, so that making him is not timed. Late
 * lets MakeLate fill a new player and then runs the initializing command on him.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>What a player late in the game costs: his bytes, his commands, his save.</summary>
static class Players
{
    static readonly Lazy<StaticConfiguration> s_content = new(StaticConfiguration.CreateDefault);
    static StaticConfiguration Content => s_content.Value;

    /// <summary>Measured before anything else has met a player: this is what a start pays.</summary>
    [Measure("Player: first encoding after the start", Unit.Milliseconds, atMost: 150)]
    static object First()
    {
        // Each list holds one element, because an empty one would not lead the encoder to the type
        // of its elements.
        var player = new Player { CampaignV2 = new() { Acts = [new() { Nodes = [new() { FloorInstances = [new()] }] }] } };
        player.Characters.Instances.Add(new()
        {
            HeroStats = new(),
            ItemInventory = new() { ItemSlots = [new() { ItemInstance = new("Weapon001") }] },
            Skills = new() { Instances = [new()] },
            Talents = new() { Instances = [new()] },
            Boosts = new() { Instances = [new()] },
            Loadouts = new() { Instances = [new()] },
            CustomizationData = new(),
        });
        // Only one run counts, since a second would find ready what the first had to prepare.
        var start = Stopwatch.GetTimestamp();
        MsgPackUtils.Serialize(player);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    [Measure("Player: late, encoded and hashed", Unit.Milliseconds, atMost: 1, MayAllocate = true)]
    static Action Hash()
    {
        var player = Late();
        return () => MsgPackUtils.GetBase64HashCodeMD5(player);
    }

    [Measure("Player: late, decoded", Unit.Milliseconds, atMost: 2, MayAllocate = true)]
    static Action Read()
    {
        var bytes = MsgPackUtils.Serialize(Late());
        return () => MsgPackUtils.Deserialize<Player>(bytes);
    }

    [Measure("Player: late, a command with its hash", Unit.Milliseconds, atMost: 1, MayAllocate = true)]
    static Action Command()
    {
        var context = new PlayerCommandContext(new(Late(), null), Content, new(), null);
        return () =>
        {
            // The same player serves all runs, so the number is read from him anew: at an index of
            // 7 the command bears 8.
            new CmdToggleTorvaneMode { SequenceNumber = context.Player.CommandExecutionMetadata.CommandExecutionIndex + 1, Timestamp = long.MaxValue / 2 }.Execute(context, false);
            MsgPackUtils.GetBase64HashCodeMD5(context.Player);
        };
    }

    [Measure("Player: late, saved", Unit.Milliseconds, atMost: 10, MayAllocate = true)]
    static Action Save()
    {
        var state = new PlayerState(Late(), null);
        return () => PlayerLoader.SerializePlayerToPersistentStorage(state, 0);
    }

    [Measure("Player: late, loaded", Unit.Milliseconds, atMost: 50, MayAllocate = true)]
    static Action Load()
    {
        // The first call prepares the player and the second writes him, under the same 0 that
        // LoadExisting is then given.
        Save()();
        return () => PlayerLoader.LoadExisting(0);
    }

    /// <summary>Sixty items of each type, every card, and the whole campaign behind him: some 100 KB.</summary>
    static Player Late()
    {
        var player = PlayerFactory.CreateNew(Content, new(), null, 1_700_000_000);
        MakeLate(player);
        var context = new PlayerCommandContext(new(player, null), Content, new(), null);
        new CmdInitializePlayer { SequenceNumber = 1, Timestamp = 1_700_000_001 }.Execute(context, false);
        return player;
    }

    /// <summary>
    /// Changes the given player in place, who must already have an active character and a campaign.
    /// Items are added to those he has, so a second call would leave him four of each template
    /// instead of two.
    /// </summary>
    public static void MakeLate(Player player)
    {
        var items = player.Characters.ActiveCharacter.ItemInventory;
        foreach (var template in Content.ItemDatabase.GetAllItems())
            for (var copy = 0; copy < 2; copy++) items.ItemInstances.Add(new(template.Id, 400));
        foreach (var node in player.CampaignV2.Acts.SelectMany(act => act.Nodes))
            (node.Locked, node.Inspected, node.AttemptCount, node.CompletionCount) = (false, true, 3, 2);
    }
}
