/*
 * Packs another player's hero, guild, pets and inspection data into one object that can be sent.
 * The constructor builds it from a full PlayerState, with a pruned copy of the active hero. After
 * it is received, Inject must hand the configurations to the parts that need them. ComparePower
 * then sorts companions by the power of their heroes.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Another player's hero, ready to fight.</summary>
[MessagePackObject]
public class PlayerCompanionData
{
    /// <summary>
    /// The other constructor takes away the implicit one; MessagePack needs this to create an
    /// object and fill its keys.
    /// </summary>
    public PlayerCompanionData() { }

    public PlayerCompanionData(PlayerState state, CompanionType type, GuildDisplayData guild, DynamicConfiguration dc)
    {
        var player = state.Player;
        Id = player.Id;
        HeroName = player.Name;
        GuildName = guild?.Name;
        // Without a guild the name is null and this is the empty Guid.
        GuildId = guild?.Id ?? default;
        CharacterInstance = CopyPrunedCharacterInstance(player.Characters.ActiveCharacter);
        CompanionType = type;
        Pets = player.Pets;
        InspectData = new(player, guild, dc);
    }

    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string HeroName { get; set; }
    [Key(2)] public string GuildName { get; set; }
    [Key(3)] public CharacterInstance CharacterInstance { get; set; }
    [Key(4)] public bool Exhausted { get; set; }
    [Key(5)] public Guid GuildId { get; set; }
    [Key(6)] public PlayerInspectData InspectData { get; set; }
    [Key(7)] public CompanionType CompanionType { get; set; }
    [Key(8)] public PetInventory Pets { get; set; }

    /// <summary>
    /// Needs a hero: NodeCompanionData.Welcome removes companions without one before they are used.
    /// </summary>
    public int GetPower() => CharacterInstance.GetPower(-1);

    /// <summary>The strongest first.</summary>
    public static int ComparePower(PlayerCompanionData one, PlayerCompanionData other) => other.GetPower().CompareTo(one.GetPower());

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        CharacterInstance?.Inject(sc, dc);
        InspectData?.Inject(sc, dc);
        Pets?.Inject(sc);
    }

    /// <summary>A copy of what the hero wears and uses, without all that it only owns.</summary>
    static CharacterInstance CopyPrunedCharacterInstance(CharacterInstance hero)
    {
        // The deep copy comes first because the removals below work in place and would otherwise
        // strip the living player's hero.
        var copy = MsgPackUtils.DeepCopy(hero);
        copy.HeroStats = null;
        if (hero.ItemInventory != null) copy.ItemInventory = new(hero.ItemInventory, onlyEquipped: true);
        copy.Skills?.Instances.RemoveAll(skill => !skill.Equipped);
        copy.Talents?.Instances.RemoveAll(talent => !talent.IsEquipped());
        // Boosts are kept by time, not by being equipped: only those that have ended go.
        copy.Boosts?.Instances.RemoveAll(boost => boost.Ended);
        copy.Loadouts?.Instances.RemoveAll(loadout => !loadout.Equipped);
        return copy;
    }
}
