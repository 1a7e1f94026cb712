/*
 * Builds a fixed companion from a throwaway Player: one hero with three equipped skills at level 1
 * and six pieces of gear asked for at power 3. Inject binds the tables, the gear then passes the
 * item rules, and the result is wrapped as a rigged companion with a guild name. Chance enters
 * only through the item rules.
 */
namespace GameLogic;

partial class PlayerFactory
{
    /// <summary>Maestra, who joins a new player's first fights when there is no server to send somebody.</summary>
    public static PlayerCompanionData CreateTutorialCompanion(PlayerState state, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        // Bears the Id of the player she is made for. Both campaigns stay null, which Inject
        // allows for.
        var player = new Player
        {
            Id = state.Player.Id,
            Name = "Maestra",
            Titles = new() { EquippedTitle = new TitleInfo { TitleId = (short)TitleId.Firestarter } },
            Characters = new() { Instances = [TutorialCompanionHero()] },
            Pets = new(),
        };
        // Must come before the item rules, which are applied to bound items throughout this
        // factory.
        player.Inject(sc, dc);
        // The rules are measured against the real player, not against her own empty progress.
        foreach (var slot in player.Characters.ActiveCharacter.ItemInventory.ItemSlots)
            BasePlayerCommand.EnforceItemLegality(slot.ItemInstance, state.Player, dc, rand);

        return new(new() { Player = player }, CompanionType.Rigged, null, dc) { GuildName = "Quelt Guild" };
    }

    /// <summary>
    /// Made anew for each call, since binding and the item rules work on the hero's own objects.
    /// </summary>
    static CharacterInstance TutorialCompanionHero() => new()
    {
        CharacterId = HeroCharacters.Hero001.Id,
        HeroStats = new(),
        IsFemale = true,
        ItemInventory = new()
        {
            ItemSlots =
            [
                Wearing(ItemType.Weapon, ItemId.Weapon017), Wearing(ItemType.Bracers, ItemId.Bracers015), Wearing(ItemType.Helmet, ItemId.Helmet015),
                Wearing(ItemType.Chest, ItemId.Armor015), Wearing(ItemType.Legs, ItemId.Legs015), Wearing(ItemType.Cloak, ItemId.Cloak015),
            ],
        },
        Skills = new() { Instances = [Using(SkillType.Flashfire), Using(SkillType.BlazingNova), Using(SkillType.FlameBreath)] },
        Talents = new(),
        Boosts = new(),
        CustomizationData = new() { EyeColorId = 1, HairColorId = 5, HairStyleId = 1 },
    };

    static ItemSlot Wearing(ItemType type, string itemId) => new() { CompatibleItemType = type, ItemInstance = new(itemId, power: 3) };
    static SkillInstance Using(SkillType type) => new(type, 1) { Equipped = true };
}
