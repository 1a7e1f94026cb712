/*
 * Makes a hero and a pet for a rumble, without name or id. The element is drawn and the level
 * follows from the power; ChooseGear then picks a template for each place and MakeItem turns it
 * into an item of the wanted power. PickSkill and PickTalent fill the slots to suit the element,
 * and the tables are bound last. Everything drawn comes from one rand, so the order of the steps
 * decides who appears.
 */
namespace GameLogic;

partial class PlayerFactory
{
    /// <summary>Someone to fight when no other player can be asked: a hero of one element with gear of the given power.</summary>
    public static (CharacterInstance Hero, PetInventory Pets) CreateDummyRumbleOpponent(int power, Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        var hero = new CharacterInstance { CharacterId = HeroCharacters.Hero001.Id };
        var element = LangUtil.GetRandomValueFromEnum<ElementType>(rand);
        // The limits belong to the lower level: 60 gives 1, 61 gives 2, 300 gives 5 and 301 gives
        // 6. Skills, talents and the pet share it.
        var level = power switch { > 300 => 6, > 240 => 5, > 180 => 4, > 120 => 3, > 60 => 2, _ => 1 };
        hero.IsFemale = MathUtil.Proc0100(50, rand);
        hero.CustomizationData = CreateLooks(rand);
        hero.ItemInventory = new();
        // Walks the gear in the order it was chosen, which keeps the draws inside MakeItem in a
        // repeatable order.
        foreach (var (type, template) in ChooseGear(element, sc, dc, rand))
            hero.ItemInventory.ItemSlots.Add(new() { CompatibleItemType = type, ItemInstance = MakeItem(template, power, player, sc, dc, rand) });
        hero.Skills = new();
        for (var slot = 0; slot < ConfigSkills.Instance.MaxSkillSlotsCount; slot++)
            hero.Skills.Instances.Add(new(PickSkill(slot, element, rand), level) { Equipped = true });
        hero.Talents = new();
        for (var slot = 0; slot < ConfigTalents.GetMaxTalentSlotCount(); slot++)
            hero.Talents.Instances.Add(new(PickTalent(element, rand), level) { EquippedSlotIdx = slot });

        var pets = new PetInventory();
        pets.Instances.Add(new() { CharacterId = sc.CharacterDatabase.GetRandomPetCharacterId(element, dc, rand), EquippedSlotIdx = 0, Level = level });
        hero.Inject(sc, dc);
        pets.Inject(sc);
        return (hero, pets);
    }

    /// <summary>A few pieces of one set, and good ones for the rest.</summary>
    static OrderedDictionary<ItemType, ItemTemplate> ChooseGear(ElementType element, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        var set = new List<ItemTemplate>();
        sc.ItemDatabase.GetItemsWithPerk(LangUtil.GetRandomValueFromList(ConfigPerks.AllSetPerks, rand), set);
        LangUtil.Shuffle(set, rand);
        var gear = new OrderedDictionary<ItemType, ItemTemplate>();
        // A second piece for the same place replaces the first, so fewer places may be filled than
        // pieces taken. A set with too few pieces gives what it has.
        foreach (var item in set.Take(rand.Range(3, 6))) gear[item.Type] = item;

        // Settled before the rest, because the weapon must suit the element. One that came with
        // the set stays, whatever its element.
        if (!gear.ContainsKey(ItemType.Weapon)) gear[ItemType.Weapon] = sc.ItemDatabase.GetFirstItemOfElement(element, ItemType.Weapon, RollRarity(rand));
        // Fills only the places still empty. No set of allowed items is passed, unlike for the
        // dummy companions.
        foreach (var type in dc.Items.HeroItemTypes)
            if (!gear.ContainsKey(type)) gear[type] = sc.ItemDatabase.GetRandomItem(dc, rand, RollRarity(rand), type, null);
        return gear;
    }

    /// <summary>
    /// An even chance between the two, rolled anew for each piece.
    /// </summary>
    static ItemRarity RollRarity(IRandom rand) => MathUtil.Proc0100(50, rand) ? ItemRarity.Epic : ItemRarity.Legendary;

    /// <summary>What the rules take from the item's power, a stone gives back.</summary>
    static ItemInstance MakeItem(ItemTemplate template, int power, Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        var item = new ItemInstance(template.Id, power);
        item.Inject(sc, dc);
        BasePlayerCommand.EnforceItemLegality(item, player, dc, rand);
        // Asked for 200 and left with 185 by the rules, an item misses 15.
        var missing = power - item.Power;
        if (missing <= 0) return item;

        // Counts through the enum, so the seven stones must have consecutive values.
        for (var stone = ResourceType.PowerStone1; stone <= ResourceType.PowerStone7; stone++)
        {
            // Takes the first stone that covers the whole gap. With boosts of 5, 10 and 20, a gap
            // of 15 gets the third and ends 5 above the wanted power. If none is enough, the item
            // goes without.
            if (dc.Resources.GetResourceTypeConfig(stone).PowerBoost < missing) continue;

            item.PowerStoneSlots.Add(stone);
            break;
        }
        return item;
    }

    /// <summary>
    /// Also serves the dummy companions, who pass NONE to have skills of mixed elements.
    /// </summary>
    static SkillType PickSkill(int slot, ElementType element, IRandom rand)
    {
        // The var pattern matches whatever comes and merely names the data, so that it is looked
        // up once per skill.
        var skills = HeroCharacters.Hero001.SkillPrototypes.Select(skill => skill.SkillType).Where(type =>
            ConfigSkills.GetDefaultSharedData(type) is var config && config.Slot == slot && (element == ElementType.NONE || config.Element == element));
        return LangUtil.GetRandomValueFromList(skills.ToList(), rand);
    }

    static TalentType PickTalent(ElementType element, IRandom rand)
    {
        // Elements without a case here, NONE among them, fall to the general talents.
        var category = element switch
        {
            ElementType.Fire => TalentCategoryType.Fire,
            ElementType.Frost => TalentCategoryType.Frost,
            ElementType.Void => TalentCategoryType.Void,
            _ => TalentCategoryType.General,
        };
        var talents = HeroCharacters.Hero001.TalentPrototypes.Select(talent => talent.TalentType);
        return LangUtil.GetRandomValueFromList(talents.Where(type => ConfigTalents.GetTalentTemplate(type).Category == category).ToList(), rand);
    }
}
