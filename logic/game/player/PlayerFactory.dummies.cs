/*
 * Makes companions up out of chance, fitted to the real player's progress. CreateDummyPlayer draws
 * skills, talents and looks, PutOnFinds adds gear the player himself could find, and Introduce
 * gives the finished hero an id, a nickname, a guild and perhaps a title. Who comes out depends on
 * the order of draws from rand, so adding, dropping or moving one changes everybody made after it
 * from the same seed. Gear is drawn from a second source for that reason.
 */
using System.Runtime.InteropServices;

namespace GameLogic;

/// <summary>Ordinary players, for those who play without a server.</summary>
partial class PlayerFactory
{
    /// <summary>
    /// How far an item's power may lie from the average, up or down.
    /// </summary>
    const int PowerSpread = 5;

    static readonly List<string> s_guildNames =
    [
        "Beg For Mercy", "Diplomacy of the Sword", "Kung Fu Phooey", "Mad Scientists", "Martial Warlocks", "Quantum Performance",
        "Powerful Peons", "Ritzy Kings", "Shape Shifters", "Untitled Clan",
    ];

    /// <summary>
    /// The choice is made from this list by chance, so adding or moving names can rename those who
    /// are made again from the same seed.
    /// </summary>
    static readonly List<string> s_nicknames =
    [
        "Ace", "Acorn", "Alfie", "Amber", "Apple", "Bandit", "Basil", "Bear", "Biscuit", "Blaze", "Blossom", "Bramble", "Breeze", "Bubbles", "Buddy", "Button", "Champ",
        "Cherry", "Chestnut", "Chip", "Cinder", "Clover", "Coco", "Comet", "Cookie", "Copper", "Cricket", "Daisy", "Dash", "Domino", "Dot", "Dusty", "Echo", "Ember",
        "Fern", "Fidget", "Flash", "Flint", "Fox", "Frost", "Fudge", "Ginger", "Gizmo", "Goldie", "Hazel", "Honey", "Hopper", "Ivy", "Jasper", "Jinx", "Juniper", "Kit",
        "Lucky", "Maple", "Marble", "Midge", "Minnow", "Misty", "Mocha", "Moose", "Muffin", "Nibbles", "Noodle", "Nugget", "Nutmeg", "Oakley", "Olive", "Otter", "Patch",
        "Peanut", "Pebble", "Pepper", "Pickle", "Pip", "Pixie", "Poppy", "Pudding", "Quill", "Raven", "Ripple", "Robin", "Rocket", "Rusty", "Scout", "Shadow", "Skipper",
        "Smudge", "Socks", "Sparky", "Sprout", "Stormy", "Sugar", "Sunshine", "Tango", "Teddy", "Thistle", "Tiger", "Toffee", "Turbo", "Twirl", "Waffles", "Ziggy",
    ];

    /// <summary>Somebody who wears what he has found and has just begun with his skills.</summary>
    public static PlayerCompanionData CreateDummyPlayer(int averagePower, Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        var (hero, pets) = (new CharacterInstance { CharacterId = HeroCharacters.Hero001.Id, Skills = new(), Talents = new(), Boosts = new(), ItemInventory = new() }, new PetInventory());
        // NONE lifts the condition on the element, so only the slot limits the choice. Skills
        // start at level 1.
        for (var slot = 0; slot < ConfigSkills.Instance.MaxSkillSlotsCount; slot++) hero.Skills.Instances.Add(new(PickSkill(slot, ElementType.NONE, rand), 1) { Equipped = true });
        // ConvertAll makes a new list, so the shuffle leaves the hero's shared prototypes in their
        // order.
        var talents = HeroCharacters.Hero001.TalentPrototypes.ConvertAll(talent => talent.TalentType);
        LangUtil.Shuffle(talents, rand);
        // Taking the shuffled list from the front uses no entry twice; it must be at least as long
        // as there are slots.
        for (var slot = 0; slot < ConfigTalents.GetMaxTalentSlotCount(); slot++) hero.Talents.Instances.Add(new(talents[slot], 1) { EquippedSlotIdx = slot });
        hero.IsFemale = MathUtil.Proc0100(50, rand);
        hero.CustomizationData = CreateLooks(rand);
        hero.CustomizationData.HelmetHidden = MathUtil.Proc0100(10, rand);
        // Drawn for men only, so the later draws shift with the sex, but in the same way for the
        // same seed.
        if (!hero.IsFemale) hero.CustomizationData.FacialHairId = LangUtil.GetRandomValueFromList(ConfigCharacters.ActiveFacialHairs, rand);
        // What can be found changes with the player's progress; who somebody is does not.
        PutOnFinds(hero.ItemInventory, averagePower, player, sc, dc, new SynchronizedRandom((uint)rand.Range(1, int.MaxValue)));
        pets.Instances.Add(new() { CharacterId = sc.CharacterDatabase.GetRandomPetCharacterId(dc, rand), EquippedSlotIdx = 0, Level = 1 });
        // Binds the hero once skills, talents and gear are all in place.
        hero.Inject(sc, dc);
        pets.Inject(sc);

        return Introduce(hero, pets, dc, rand);
    }

    /// <summary>Gives a hero somebody who plays him.</summary>
    public static PlayerCompanionData Introduce(CharacterInstance hero, PetInventory pets, DynamicConfiguration dc, IRandom rand)
    {
        // Drawn from left to right: id, nickname, guild. Swapping them would change who comes out.
        var (id, name, guild) = (MakeId(rand), LangUtil.GetRandomValueFromList(s_nicknames, rand), LangUtil.GetRandomValueFromList(s_guildNames, rand));
        // Three in four have a title. Its number is drawn only if the first roll succeeds, so it
        // comes after the draws that settle who this is.
        var title = MathUtil.Proc0100(75, rand) ? new TitleInfo((short)rand.Range(0, 8)) : (TitleInfo?)null;
        return new()
        {
            Id = id,
            HeroName = name,
            GuildName = guild,
            CharacterInstance = hero,
            Pets = pets,
            CompanionType = CompanionType.Random,
            InspectData = new(id, name, hero, pets, null, dc, null) { GuildName = guild, EquippedTitle = title },
        };
    }

    /// <summary>Who is made again from the same chance is the same to all who have met him.</summary>
    static Guid MakeId(IRandom rand)
    {
        // Draws no negative numbers, so the top bit of each of the four parts stays clear.
        int Draw() => rand.Range(0, int.MaxValue);
        // Four ints of 4 bytes make the 16 bytes of one Guid. With fewer the cast would yield no
        // element, and [0] would throw.
        return MemoryMarshal.Cast<int, Guid>([Draw(), Draw(), Draw(), Draw()])[0];
    }

    /// <summary>
    /// Adds one item for each hero item type, with its own source of chance, since the number of
    /// draws may vary with what is allowed.
    /// </summary>
    static void PutOnFinds(ItemInventory items, int averagePower, Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        var allowed = new HashSet<string>();
        // Fills the set from the real player's active hero, so the dummy wears nothing that this
        // player could not be given.
        player.Characters.ActiveCharacter.ItemInventory.GetAllowedItemsForRandomDrop(player, dc, sc, allowed);
        foreach (var type in dc.Items.HeroItemTypes)
        {
            // An average of 40 gives bounds of 35 and 45, and an average of 3 gives 1 and 8, as
            // long as MaximumPower is not lower than the upper one.
            var power = rand.Range(Math.Max(averagePower - PowerSpread, 1), Math.Min(averagePower + PowerSpread, dc.Items.MaximumPower));
            var item = new ItemInstance(sc.ItemDatabase.GetRandomItem(dc, rand, null, type, allowed).Id, power);
            item.Inject(sc, dc);
            // Comes after the item's Inject, and is measured against the real player. The rules
            // may leave less power than was rolled.
            BasePlayerCommand.EnforceItemLegality(item, player, dc, rand);
            items.ItemSlots.Add(new() { CompatibleItemType = type, ItemInstance = item });
        }
    }

    /// <summary>
    /// Shared with the rumble opponents. The initializers run from top to bottom, so their order is
    /// part of the sequence of draws.
    /// </summary>
    static CharacterCustomizationData CreateLooks(IRandom rand) => new()
    {
        EyeColorId = LangUtil.GetRandomValueFromList(ConfigCharacters.ActiveEyeColors, rand),
        SkinColorId = LangUtil.GetRandomValueFromList(ConfigCharacters.ActiveSkinColors, rand),
        HairColorId = LangUtil.GetRandomValueFromList(ConfigCharacters.ActiveHairColors, rand),
        HairStyleId = LangUtil.GetRandomValueFromList(ConfigCharacters.ActiveHairStyles, rand),
    };
}
