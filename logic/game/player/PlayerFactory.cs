/*
 * Keeps one default player, serialized once when the class is first used, and reads each new
 * player back from those bytes. CreateNew then gives a name, lays the configured starting amounts
 * over the built-in ones and lets CmdInitializePlayer finish the work. GetStartItem answers from
 * the default player directly.
 */
namespace GameLogic;

/// <summary>Makes players who have never played.</summary>
public static partial class PlayerFactory
{
    public const string FirstHero = "Hero001";

    /// <summary>
    /// Must stand above s_defaultBytes: static fields are set in the order they are written, and
    /// the bytes are made from this one.
    /// </summary>
    static readonly Player s_default = CreateDefault();

    /// <summary>Each new player is read from these, so that he shares nothing with another.</summary>
    static readonly byte[] s_defaultBytes = MsgPackUtils.Serialize(s_default);

    public static Player CreateNew(StaticConfiguration sc, DynamicConfiguration dc, RealtimeConfiguration? rc, long timestamp)
    {
        var player = MsgPackUtils.Deserialize<Player>(s_defaultBytes);
        player.Name = MakeName();
        // Overwrites type by type, so a resource the configuration does not list keeps its
        // built-in amount.
        foreach (var (type, amount) in dc.Resources.StartingResourceAmounts) player.Resources.ResourceAmounts[type] = amount;

        var context = new PlayerCommandContext(new(player, null), sc, dc, rc);
        // Run directly and not through the processor, which would put its own time on the command
        // and send it; here the caller's timestamp stands.
        new CmdInitializePlayer { Timestamp = timestamp }.Execute(context, validateHash: false);
        return player;
    }

    /// <summary>For those who have not chosen one.</summary>
    public static string MakeName() => $"Vuvuzi #{Game.NewId().ToString("N")[..4]}";

    /// <summary>What a hero wears when it has nothing else for that place.</summary>
    public static ItemInstance GetStartItem(ItemType type) => s_default.Characters.ActiveCharacter.ItemInventory.GetEquippedItemOfType(type);

    /// <summary>
    /// Runs while the class is being set up, before any configuration is handed in, so it relies on
    /// constants and the defaults of a new ConfigResources.
    /// </summary>
    static Player CreateDefault()
    {
        var player = new Player();
        player.Resources.ResourceAmounts = new ConfigResources().StartingResourceAmounts;
        player.Characters.Instances.Add(new()
        {
            CharacterId = FirstHero,
            ItemInventory = new()
            {
                ItemSlots =
                [
                    Wear(ItemType.Weapon, ItemId.Weapon001), Wear(ItemType.Bracers, ItemId.Bracers001), Wear(ItemType.Helmet, ItemId.Helmet001),
                    Wear(ItemType.Chest, ItemId.Armor001), Wear(ItemType.Legs, ItemId.Legs001), Wear(ItemType.Cloak, ItemId.Cloak001),
                ],
            },
        });
        return player;
    }

    /// <summary>
    /// Start gear has power 4, counts as already inspected and takes no random perks.
    /// </summary>
    static ItemSlot Wear(ItemType type, string itemId) =>
        new() { CompatibleItemType = type, ItemInstance = new(itemId, power: 4) { Inspected = true, RandomPerksAllowed = false } };
}
