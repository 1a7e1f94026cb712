/*
 * Runs player commands directly on a freshly made player, without server or screens. The
 * constructor makes the player rich, so that costs do not get in the way, and Do numbers, stamps
 * and executes a command against the shared context. Craft and Forge build the usual commands on
 * top of it, and the tests then read the player, hero and items the command changed. The last test
 * instead lets the running game give commands by itself.
 */
using Engine;

/// <summary>What a player does with his hero, through the commands that the screens give.</summary>
public class HeroCommandTests
{
    /// <summary>
    /// Shared by all tests of the class, so it must not be changed; tests bend m_dc instead, which
    /// is new for each one.
    /// </summary>
    static readonly StaticConfiguration s_sc = StaticConfiguration.CreateDefault();

    readonly DynamicConfiguration m_dc = new();
    readonly Player m_player;
    readonly PlayerCommandContext m_context;
    /// <summary>
    /// The time in seconds that Do stamps on commands. It stands still unless a test sets it.
    /// </summary>
    long m_now = 1_700_000_000;

    CharacterInstance Hero => m_player.Characters.ActiveCharacter;
    ItemInventory Items => Hero.ItemInventory;

    public HeroCommandTests()
    {
        // Makes code that asks the global binder see the same configuration that the commands get.
        App.Binder.DynamicConfig = m_dc;
        // Lets Craft make items up to full power, which several tests start from.
        m_dc.Items.MaximumCraftingPower = m_dc.Items.MaximumPower;
        m_player = PlayerFactory.CreateNew(s_sc, m_dc, null, m_now);
        m_context = new(new(m_player, new() { HashSeed = 3 }), s_sc, m_dc, null);
        foreach (var type in ConfigResources.AllResourceTypes) m_player.Resources.ResourceAmounts[type] = 10_000_000;
        // Unlocking an item is refused above the highest power met for its type, so this lifts
        // that limit until a test lowers it.
        foreach (var type in m_dc.Items.HeroItemTypes) Hero.HeroStats.HighestEncounteredItemPowerPerType[type] = m_dc.Items.MaximumPower;
    }

    /// <summary>
    /// Executes the command and returns its result; a refusal comes out as an exception. The
    /// sequence number is taken from the player at the moment of the call, so a command object may
    /// be used again. No hash is supplied, hence no validation.
    /// </summary>
    object Do(BasePlayerCommand command)
    {
        command.SequenceNumber = m_player.CommandExecutionMetadata.CommandExecutionIndex + 1;
        command.Timestamp = m_now;
        return command.Execute(m_context, validateHash: false);
    }

    ItemInstance Craft(string id, int power = 100, bool mint = false)
    {
        var ii = (ItemInstance)Do(new CmdCraftItem { ItemId = id, Power = power });
        // Mint is set by hand after crafting, since rerolling is refused for items without it.
        ii.Mint = mint;
        return ii;
    }

    /// <summary>
    /// The item may be worn or carried, so both addresses are looked up; the command refuses when
    /// both point to an item. They are read when this is called, so build the command after any
    /// equipping or selling that moves the item.
    /// </summary>
    CmdForgeItem Forge(ForgeFunction function, ItemInstance ii, params int[] perks) =>
        new() { ForgeFunction = function, ItemInstanceIdx = Items.GetNonEquippedItemInstanceIndex(ii), ItemSlotIdx = Items.GetSlotIndexForItemInstance(ii), ParametersInt = [.. perks] };

    long Owned(ResourceType type) => m_player.Resources.GetResourceAmount(type);

    [Fact]
    public void A_life_of_work_on_a_hero_is_there_again_after_loading()
    {
        var sword = Craft("Weapon016", mint: true);
        Do(new CmdEquipItem { ItemInstanceIdx = Items.GetNonEquippedItemInstanceIndex(sword) });
        // The bag was empty before the sword was crafted, and equipping it put the old weapon
        // there, so index 0 is that old weapon.
        Do(new CmdSellItem { ItemInstanceIdx = 0 });
        while (!sword.IsAtMaxEmpowerCount(m_dc)) Do(Forge(ForgeFunction.Empower, sword));
        // Recharging is refused below the maximum empower count, which is why the loop comes
        // first.
        Do(Forge(ForgeFunction.Recharge, sword));
        Do(Forge(ForgeFunction.Reroll, sword, 0));
        // Reforging needs choices rolled beforehand for the same perk.
        Do(new CmdRollReforgePerkChoices { ItemSlotIdx = 0, RandomPerkIndex = 0 });
        Do(new CmdRollReforgePerkChoices { ItemSlotIdx = 0, RandomPerkIndex = 1 });
        Do(Forge(ForgeFunction.Reforge, sword, 0));
        Do(Forge(ForgeFunction.Refine, sword));

        // Levelling up uses duplicates of the card, so plenty are given first.
        foreach (var skill in Hero.Skills.Instances) skill.Duplicates = 1000;
        foreach (var talent in Hero.Talents.Instances) talent.Duplicates = 1000;
        foreach (var pet in m_player.Pets.Instances) pet.Duplicates = 1000;
        Do(new CmdLevelUpSkill { SkillType = SkillType.Whirlwind });
        Do(new CmdEquipSkill { SkillType = SkillType.Whirlwind });
        Do(new CmdInspectSkill());
        Do(new CmdLevelUpTalent { TalentType = TalentType.PrimalTactics });
        Do(new CmdEquipTalent { TalentType = TalentType.PrimalTactics, NewEquippedSlotIdx = 1 });
        Do(new CmdLevelUpPet { PetCharacterId = "Pet001" });
        Do(new CmdEquipPet { PetCharacterId = "Pet001", NewEquippedSlotIdx = 0 });
        Do(new CmdRenameCharacterLoadout { LoadoutInstanceIdx = 0, NewName = "Sunday" });
        Do(new CmdCustomizeCharacter { NewCustomizationData = new() { HairStyleId = 2 } });
        Do(new CmdChangeGender { IsFemale = true });
        Do(new CmdUseLuckyCharm { ItemId = "Weapon020" });

        var loaded = JsonUtils.Deserialize<Player>(JsonUtils.Serialize(m_player));
        // The loaded player needs the configurations handed in again before derived values such as
        // the weapon's damage can be computed.
        loaded.Inject(s_sc, m_dc);

        Assert.True(MsgPackUtils.DeepEquals(m_player, loaded));
        Assert.Equal(Hero.GetWeaponDps(m_dc), loaded.Characters.ActiveCharacter.GetWeaponDps(m_dc));
        Assert.Equal((Items.ItemSlots[0].ItemInstance, 1, 1, 1), (sword, sword.RefineCount, sword.ReforgeCount, sword.RerollCount));
        Assert.Equal(sword.GetNumRamdomPerks(m_dc), sword.RandomPerks.Instances.Count);
        // Crafted with 100, so whatever is above that must come from empowering; recharging,
        // refining and the perk changes add no power.
        Assert.Equal(sword.Power, 100 + sword.EmpowerPowerBonuses.Sum());
    }

    [Fact]
    public void What_is_refused_changes_nothing()
    {
        // The order matters: this item gets index 0 in the bag and the next one index 1, and some
        // of the commands below name those indexes.
        var common = Craft("Weapon001");
        var full = Craft("Weapon016", m_dc.Items.MaximumPower);
        m_player.Pets.Instances[0].Level = 1;
        m_player.Resources.ResourceAmounts[ResourceType.LuckyCharm] = 0;
        m_player.Resources.ResourceAmounts[ResourceType.CompanionToken] = 0;
        // One short of the 1000 that the next rank costs.
        m_player.Resources.ResourceAmounts[ResourceType.Xp] = 999;
        Hero.Skills.Instances[0].Level = 99;
        // Makes the helmet of power 500 below too strong to unlock.
        Hero.HeroStats.HighestEncounteredItemPowerPerType[ItemType.Helmet] = 20;
        var (first, second) = (full.RandomPerks.Instances[0].Type, full.RandomPerks.Instances[1].Type);
        // Offers the second perk a choice that the item already has as its first. Reforging perk 1
        // is thus refused as a duplicate, while perk 0 has no choices at all and is refused for
        // that.
        full.DictCachedReforgePerkChoices = new() { [second] = [new(first, 1, 0)] };
        (BasePlayerCommand, string)[] refused =
        [
            (new CmdForgeItem { ForgeFunction = ForgeFunction.Empower, ItemSlotIdx = 0, ItemInstanceIdx = 0 }, "Invalid item slot or instance index"),
            (new CmdForgeItem { ForgeFunction = ForgeFunction.Empower, ItemSlotIdx = 6 }, "Invalid item slot index: 6"),
            (Forge(ForgeFunction.NONE, common), "Invalid forge function: NONE"),
            (Forge(ForgeFunction.Empower, full), "Item already at max power"),
            (Forge(ForgeFunction.Recharge, common), "Item not at empower max count"),
            (Forge(ForgeFunction.Refine, common), "Cannot add new random perk to item"),
            (Forge(ForgeFunction.Reforge, full, 0), "No perk choices prerolled"),
            (Forge(ForgeFunction.Reforge, full, 9), "Invalid random perk index"),
            (Forge(ForgeFunction.Reroll, full, 0), "Item is not mint"),
            (Forge(ForgeFunction.Reforge, full, 1), $"Item has the perk already: {first}"),
            (new CmdCraftItem { ItemId = "Weapon999" }, "Item not found: Weapon999"),
            (new CmdCraftItem { ItemId = "Weapon001", Power = 681 }, "Power 681 is above 680"),
            (new CmdUnlockItem { ItemId = "Helmet001", Power = 500 }, "Power 500 is above 20"),
            (new CmdEquipItem { ItemInstanceIdx = 7 }, "No ItemInstance found in inventory at idx: 7"),
            (new CmdSocketPowerStone { PowerStone = ResourceType.Coin, ItemInstanceIdx = 1 }, "Not a power stone: Coin"),
            (new CmdCreatePowerStone { PowerStone = ResourceType.Gem }, "Cannot create power stone: Gem"),
            (new CmdUseLuckyCharm { ItemId = "Weapon002" }, "Cannot tag item as universally featured loot: Weapon002"),
            (new CmdReclaimLuckyCharm { ItemId = "Weapon002" }, "Item is not lucky glovered: Weapon002"),
            (new CmdReclaimLuckyCharm(), "Item not found: "),
            (new CmdReclaimLuckyCharmWishList(), "Item is not lucky glovered: "),
            (new CmdChangeItemCosmetic { CosmeticNumber = 77 }, "Item doesn't have cosmetic: 0 / False / 77"),
            (new CmdEquipCharacterLoadout { LoadoutInstanceIdx = 8 }, "No CharacterLoadoutInstance found at idx: 8"),
            (new CmdRankUpPlayer(), "Player does not have enough of Xp. Expected: 1000 Has: 999"),
            (new CmdEquipSkill { SkillType = SkillType.NONE }, "No SkillInstance found with type: NONE"),
            (new CmdLevelUpSkill { SkillType = Hero.Skills.Instances[0].SkillType }, $"SkillInstance at max level: {Hero.Skills.Instances[0].SkillType}"),
            (new CmdLevelUpPet { PetCharacterId = "Pet001" }, "Not enough duplicates for PetInstance level up: Pet001"),
            (new CmdEquipTalent { TalentType = TalentType.PrimalTactics, NewEquippedSlotIdx = 4 }, "Invalid slot idx: 4"),
            (new CmdEquipPet { PetCharacterId = "Pet002" }, "Pet is not unlocked: Pet002"),
            (new CmdEquipPet { PetCharacterId = "Pet001", NewEquippedSlotIdx = 1 }, "Invalid slot idx: 1"),
            (new CmdEndBoost { BoostType = BoostType.CarnivalKeyRegen }, "BoostInstance already ended for type: CarnivalKeyRegen"),
            (new CmdEquipTitle { TitleInfo = new(1, 0) }, "Title tier not unlocked: 1 / 0"),
            (new CmdEquipTitle { TitleInfo = new(1, -1) }, "Title tier not unlocked: 1 / -1"),
            (new CmdRenamePlayer(), "New name is not valid"),
            (new CmdBuyMissingResources { MissingAmounts = new() { [ResourceType.Xp] = 1 } }, "ResourceType Xp cannot be bought with gems"),
            (new CmdBuyMissingResources { MissingAmounts = new() { [ResourceType.Coin] = 1, [ResourceType.Token] = -1 } }, "Invalid amount of Token: -1"),
            (new CmdBuyMissingResources { MissingAmounts = new() { [ResourceType.Token] = long.MaxValue / 2 + 1 } }, $"Invalid amount of Token: {long.MaxValue / 2 + 1}"),
        ];
        // Taken after the list is built, because the preparations above change the player
        // themselves.
        var before = MsgPackUtils.GetBase64HashCodeMD5(m_player);

        // A command that goes through gives no exception, and so null instead of the reason, which
        // fails the test.
        foreach (var (command, reason) in refused) Assert.Equal(reason, Record.Exception(() => Do(command))?.Message);

        // The refused purchase of one Coin and -1 Token shows the point: the valid entry must not
        // be paid out before the bad one is found.
        Assert.Equal(before, MsgPackUtils.GetBase64HashCodeMD5(m_player));
    }

    [Fact]
    public void Empowering_is_free_for_beginners_and_can_be_promised()
    {
        var first = Craft("Weapon009");
        var coins = Owned(ResourceType.Coin);
        var lesson = Forge(ForgeFunction.Empower, first);
        // The tutorial id is what makes this empowering free; the same call without it costs coins
        // below.
        lesson.TutorialId = "T060D";
        Do(lesson);
        Assert.InRange(first.Power, 108, 110);
        Assert.Equal(coins, Owned(ResourceType.Coin));

        // A promised bonus between 50 and 50, so exactly 50, for helmets. Empowering a weapon must
        // pay as usual and leave the promise in place.
        m_player.Rewards.FreeRiggedItemEmpowerement = new(ItemType.Helmet, new(50, 50));
        Do(Forge(ForgeFunction.Empower, first));
        Assert.True(Owned(ResourceType.Coin) < coins);
        Assert.NotNull(m_player.Rewards.FreeRiggedItemEmpowerement);

        var helmet = Craft("Helmet001", 640);
        Do(Forge(ForgeFunction.Empower, helmet));
        // 640 + 50 would be 690, but power stops at the maximum. The recorded bonus stays 50, so
        // power and the sum of bonuses can differ at the cap.
        Assert.Equal((50, m_dc.Items.GetMaxPower(false)), (helmet.EmpowerPowerBonuses[0], helmet.Power));
        Assert.Null(m_player.Rewards.FreeRiggedItemEmpowerement);
    }

    [Fact]
    public void Refining_makes_every_perk_better_and_adds_one()
    {
        var ii = Craft("Weapon016");
        for (var times = 1; times <= 2; times++)
        {
            // Copies the values and the upper limit at the present rarity, because refining
            // changes both.
            var before = ii.RandomPerks.Instances.ConvertAll(perk => (perk.Type, perk.BaseModifier, Most: perk.GetBaseModifierMinMax(ii, m_dc).Max));
            var (rarity, sockets) = (ii.GetRarity(), ii.PowerStoneSlots.Count);

            Do(Forge(ForgeFunction.Refine, ii));

            Assert.Equal(rarity + 1, ii.GetRarity());
            // A socket is added on reaching Mythic and not at the other step.
            Assert.Equal(sockets + (ii.GetRarity() == ItemRarity.Mythic ? 1 : 0), ii.PowerStoneSlots.Count);
            Assert.Equal(before.Count + 1, ii.RandomPerks.Instances.Count);
            // Zip ends with the shorter list, which leaves out the new perk at the end; the old
            // ones must keep their places.
            Assert.All(before.Zip(ii.RandomPerks.Instances), pair =>
            {
                Assert.Equal(pair.First.Type, pair.Second.Type);
                // A perk already at its limit is not required to grow. Sizes are compared without
                // sign, since a modifier may be negative.
                if (pair.First.BaseModifier != pair.First.Most) Assert.True(Math.Abs(pair.Second.BaseModifier) > Math.Abs(pair.First.BaseModifier), $"{pair.First}");
            });
        }
        Assert.False(ii.CanRefine(m_player, m_dc));
    }

    [Fact]
    public void An_item_can_be_reforged_for_ever()
    {
        // Makes exclusive perks as likely as possible, to strain the supply of perks that may
        // still be offered.
        m_dc.Reforge.ExclusivePerkChance = 100;
        var ii = Craft(s_sc.ItemDatabase.GetAllItems().Find(item => item is { Type: ItemType.Legs, Rarity: ItemRarity.Legendary }).Id);
        var address = new CmdRollReforgePerkChoices { ItemInstanceIdx = Items.GetNonEquippedItemInstanceIndex(ii) };
        for (var i = 0; i < 100; i++)
        {
            // Goes round the perks in turn. The item stays at its place in the bag, so the same
            // command object serves for every round.
            address.RandomPerkIndex = i % ii.RandomPerks.Instances.Count;
            Do(address);
            var reforge = Forge(ForgeFunction.Reforge, ii, address.RandomPerkIndex);
            // Switches between choices 1 and 2; choice 0 is the perk the item already has, and
            // taking it would change nothing.
            reforge.PerkChosenIdx = 1 + i % 2;
            Do(reforge);
            Assert.DoesNotContain(null, ii.RandomPerks.Instances);
        }
    }

    [Fact]
    public void Choices_of_a_reforging_stay_until_one_is_taken()
    {
        var ii = Craft("Weapon016");
        var address = new CmdRollReforgePerkChoices { ItemInstanceIdx = Items.GetNonEquippedItemInstanceIndex(ii) };
        var old = ii.RandomPerks.Instances[0];
        Do(address);
        var choices = ii.DictCachedReforgePerkChoices[old.Type];
        // Rolling again must not give new choices, or a player could repeat it until he likes
        // them.
        Do(address);

        Assert.Same(choices, ii.DictCachedReforgePerkChoices[old.Type]);
        // The first choice is the present perk itself, the same object and not a copy.
        Assert.Same(old, choices[0]);
        var loaded = MsgPackUtils.DeepCopy(ii);
        loaded.Inject(s_sc, m_dc);
        // Copying separates the perk in the item from the one among the choices, and Inject has to
        // join them into one object again.
        Assert.Same(loaded.RandomPerks.Instances[0], loaded.DictCachedReforgePerkChoices[old.Type][0]);
        Assert.Equal(3, choices.Count);
        // The perk at index 0 is skipped because it is the one to be replaced.
        Assert.DoesNotContain(choices[1].Type, ii.RandomPerks.Instances.Skip(1).Select(perk => perk.Type));
        Assert.NotEqual(choices[1].Type, choices[2].Type);

        var take = Forge(ForgeFunction.Reforge, ii, 0);
        take.PerkChosenIdx = 2;
        Do(take);
        Assert.Same(choices[2], ii.RandomPerks.Instances[0]);
        Assert.Empty(ii.DictCachedReforgePerkChoices);
    }

    /// <summary>Runs a command and tells how many numbers it drew: the next one gives it away.</summary>
    sealed class Counted(ClientInitiatedPlayerCommand command) : ClientInitiatedPlayerCommand
    {
        protected override object InternalMutate()
        {
            ExecuteEmbedded(command);
            var next = m_random.Range(0, int.MaxValue);
            // Starts the same sequence again from its seed, to be replayed from the first number.
            var again = new SynchronizedRandom(m_random.GetSeed(), Timestamp);
            // The position of the match is the number of draws before it: after a command that
            // drew two, the next number is the third and is found at index 2. More than 99 draws
            // would find no match and throw.
            return Enumerable.Range(0, 100).First(_ => again.Range(0, int.MaxValue) == next);
        }
    }

    [Fact]
    public void Every_command_draws_just_as_often_as_on_the_server()
    {
        // The type's name is compared along with the count so that a failure says which command
        // drew wrongly.
        void Draws(int count, ClientInitiatedPlayerCommand command) => Assert.Equal((command.GetType().Name, count), (command.GetType().Name, Do(new Counted(command))));

        var sword = Craft("Weapon016", mint: true);
        Draws(1, Forge(ForgeFunction.Empower, sword));
        while (!sword.IsAtMaxEmpowerCount(m_dc)) Do(Forge(ForgeFunction.Empower, sword));
        Draws(0, Forge(ForgeFunction.Recharge, sword));
        Draws(2, Forge(ForgeFunction.Refine, sword));
        // Two perks are rerolled here, at four draws together.
        Draws(4, Forge(ForgeFunction.Reroll, sword, 1, 0));
        Draws(6, new CmdRollReforgePerkChoices { ItemInstanceIdx = 0, RandomPerkIndex = 1 });
        // The choices are already there from the line above, so nothing is drawn.
        Draws(0, new CmdRollReforgePerkChoices { ItemInstanceIdx = 0, RandomPerkIndex = 1 });
        Draws(0, Forge(ForgeFunction.Reforge, sword, 1));

        Draws(2, new CmdCraftItem { ItemId = "Weapon001", Power = 50 });
        Draws(5, new CmdCraftItem { ItemId = "Weapon016", Power = 50 });
        // With tournaments unlocked, the same craft as two lines up draws once more, 3 instead of
        // 2.
        m_player.Tournaments.Unlocked = true;
        Draws(3, new CmdCraftItem { ItemId = "Weapon001", Power = 50 });

        m_player.Rewards.UnclaimedRewards.Add(new() { Chest = ChestType.Goodie, Contents = [new() { Category = RewardCategory.Resource, Id = "Gem", Amount = 1 }] });
        Draws(1, new CmdConsumeReward { IdxUnclaimedRewards = 0 });
    }

    [Fact]
    public void Selling_pays_and_forgets_the_item_everywhere()
    {
        var ii = Craft("Weapon016", 200);
        // An empty socket between two stones, which must be left out of the price.
        ii.PowerStoneSlots = [ResourceType.PowerStone2, ResourceType.NONE, ResourceType.PowerStone1];
        m_dc.Resources.PowerStonesAreDestroyedWhenSellingItem = false;
        // The item is entered in two loadouts, so that forgetting it in the first one found is not
        // enough.
        Hero.Loadouts.Instances[3].ItemSlots[0].ItemInstanceUid = Hero.Loadouts.Instances[5].ItemSlots[0].ItemInstanceUid = ii.Uid;
        // A copy, since selling changes the amounts in place.
        var before = new Dictionary<ResourceType, long>(m_player.Resources.ResourceAmounts);

        var price = (Reward)Do(new CmdSellItem { ItemInstanceIdx = 0 });

        // The stones come last, in the order of their sockets.
        Assert.Equal([ResourceType.Coin, ResourceType.Token, ii.GetCompatibleShardType(), ResourceType.PowerStone2, ResourceType.PowerStone1], price.Contents.Select(entry => entry.GetIdAsResourceType()));
        Assert.All(price.Contents, entry => Assert.Equal(entry.Amount, Owned(entry.GetIdAsResourceType()) - before[entry.GetIdAsResourceType()]));
        Assert.Null(Hero.Loadouts.GetFirstInstanceWithItem(ii));
        Assert.Empty(Items.ItemInstances);
    }

    [Fact]
    public void Only_the_strongest_of_equal_ancient_perks_counts()
    {
        m_dc.KillSwitches.AncientStackingEnabled = false;
        ItemInstance Ancient(string id, int strength)
        {
            var ii = Craft(id);
            ii.AncientPerks.Instances = [new(PerkType.CoreBonusAllDamage) { BaseModifier = strength }];
            Do(new CmdEquipItem { ItemInstanceIdx = Items.GetNonEquippedItemInstanceIndex(ii) });
            return ii;
        }
        int Bonus() => Items.GetGenericModifierForPerkType(PerkType.CoreBonusAllDamage);

        var weapon = Ancient("Weapon001", 5);
        Ancient("Helmet001", 9);
        // 9 and not 9 + 5, because stacking is switched off.
        Assert.Equal(9, Bonus());

        // Takes the place of the helmet with 9. Now the weapon's 5 is the strongest, so its perk
        // must be unlocked again.
        Ancient("Helmet001", 3);
        Assert.Equal((5, false), (Bonus(), weapon.AncientPerks.Instances[0].IsLocked));
    }

    [Fact]
    public void Loadouts_follow_the_hero_and_dress_it_again()
    {
        // A pet without a level counts as locked and could not be equipped.
        foreach (var pet in m_player.Pets.Instances) pet.Level = 1;
        Do(new CmdEquipPet { PetCharacterId = "Pet001", NewEquippedSlotIdx = 0 });
        Do(new CmdEquipTalent { TalentType = TalentType.Ranger, NewEquippedSlotIdx = 0 });
        Do(new CmdEquipCharacterLoadout { LoadoutInstanceIdx = 1 });
        var (first, second) = (Hero.Loadouts.Instances[0], Hero.Loadouts.Instances[1]);
        // A loadout entered for the first time takes over the talents and pets the hero has at
        // that moment.
        Assert.True(CharacterLoadoutInstance.HasEqualTalents(first, second) && CharacterLoadoutInstance.HasEqualPets(first, second));

        var sword = Craft("Weapon016");
        var old = Items.ItemSlots[0].ItemInstance;
        Do(new CmdEquipItem());
        // Pet001 is already worn, so equipping it again takes it off; the second loadout ends up
        // without a pet.
        Do(new CmdEquipPet { PetCharacterId = "Pet001" });
        Do(new CmdEquipTalent { TalentType = TalentType.PrimalTactics, NewEquippedSlotIdx = 0 });
        Do(new CmdEquipTalent { TalentType = TalentType.Ranger, NewEquippedSlotIdx = 2 });
        // No command saves a loadout: the changes above went into the second one as they were
        // made, and going back must bring the first one's state.
        Do(new CmdEquipCharacterLoadout { LoadoutInstanceIdx = 0 });

        Assert.Equal((old, "Pet001"), (Items.ItemSlots[0].ItemInstance, m_player.Pets.GetEquippedInstance(0).CharacterId));
        Assert.Equal((TalentType.Ranger, null), (Hero.Talents.GetEquippedInstance(0).TalentType, Hero.Talents.GetEquippedInstance(2)));

        Do(new CmdEquipCharacterLoadout { LoadoutInstanceIdx = 1 });
        Assert.Equal((sword, null), (Items.ItemSlots[0].ItemInstance, m_player.Pets.GetEquippedInstance(0)));
        Assert.Equal((TalentType.PrimalTactics, TalentType.Ranger), (Hero.Talents.GetEquippedInstance(0).TalentType, Hero.Talents.GetEquippedInstance(2).TalentType));
    }

    /// <summary>
    /// A key takes 600 seconds. From 1000 to 2500 two are earned and the clock moves to 2200,
    /// keeping the 300 left over. At the cap the clock jumps to now; above it, keys and clock stay.
    /// A bonus of 25 shortens the time to 450, and one of 200 still leaves 120. Without a known
    /// start nothing is earned and the clock begins now.
    /// </summary>
    [Theory]
    [InlineData(1000, 2500, 5, 1, 0, 3, 2200)]
    [InlineData(2200, 4000, 3, 1, 0, 3, 4000)]
    [InlineData(2200, 9999, 3, 7, 0, 7, 2200)]
    [InlineData(1000, 1450, 5, 1, 25, 2, 1450)]
    [InlineData(1000, 1120, 5, 1, 200, 2, 1120)]
    [InlineData(null, 2500, 5, 1, 0, 1, 2500)]
    public void Keys_come_back(int? since, int now, int cap, int owned, int bonus, int left, int next)
    {
        m_dc.Resources.GetResourceTypeConfig(ResourceType.Key).RegenerationCap = cap;
        // The cases use times long before the player was made, so the last command's time is set
        // back to keep them from lying in its past.
        m_player.CommandExecutionMetadata.LastCommandExecutionTimestamp = 0;
        m_player.Resources.ResourceAmounts[ResourceType.Key] = owned;
        if (since is { } known) m_player.Resources.RenewableResourceTimestamps[ResourceType.Key] = known;
        if (bonus > 0) m_player.Carnivals.CurrentCarnival = new() { KeyRegenerationBonusPercentage = bonus };
        m_now = now;

        Do(new CmdCollectRenewableResource { ResourceType = ResourceType.Key });

        Assert.Equal((left, next), (Owned(ResourceType.Key), m_player.Resources.RenewableResourceTimestamps[ResourceType.Key]));
    }

    [Fact]
    public void Stones_that_must_go_are_taken_out_of_items_too()
    {
        var (carried, worn) = (Craft("Weapon016"), Items.ItemSlots[0].ItemInstance);
        carried.PowerStoneSlots = [ResourceType.PowerStone1, ResourceType.PowerStone2];
        worn.PowerStoneSlots = [ResourceType.PowerStone2, ResourceType.PowerStone2];
        m_player.Resources.ResourceAmounts[ResourceType.PowerStone2] = 1;
        m_player.Resources.ResourceAmounts[ResourceType.Coin] = 4;

        // Three must go but one is owned: the other two come out of sockets, first from the
        // carried item and then from the first matching socket of the worn one.
        Do(new SiCmdRemoveResource { Resource = new(ResourceType.PowerStone2, 3) });
        Do(new SiCmdRemoveResource { Resource = new(ResourceType.Coin, 10) });

        // Coins sit in no item, so the balance goes below zero: 4 - 10 = -6.
        Assert.Equal((0, -6), (Owned(ResourceType.PowerStone2), Owned(ResourceType.Coin)));
        Assert.Equal([ResourceType.PowerStone1, ResourceType.NONE], carried.PowerStoneSlots);
        Assert.Equal([ResourceType.NONE, ResourceType.PowerStone2], worn.PowerStoneSlots);
    }

    [Fact]
    public void A_first_title_is_worn_and_grows()
    {
        var (first, second) = (m_player.Titles.Instances[7], m_player.Titles.Instances[2]);
        // Completes the achievements of all tiers, so that each unlocking below is allowed.
        foreach (var achievement in first.AchievementInstancesByTier.Concat(second.AchievementInstancesByTier).SelectMany(tier => tier)) achievement.Completed = true;

        Do(new CmdUnlockNextTitleTier { TitleId = 7 });
        Do(new CmdUnlockNextTitleTier { TitleId = 2 });
        // The second title does not push out the first.
        Assert.Equal(new TitleInfo(7), m_player.Titles.EquippedTitle);

        Do(new CmdUnlockNextTitleTier { TitleId = 7 });
        // The worn title follows its new tier without being equipped again.
        Assert.Equal(new TitleInfo(7, 1), m_player.Titles.EquippedTitle);
    }

    [Fact]
    public void The_game_collects_equips_and_ends_by_itself()
    {
        // The game runs on this test's own state, so m_player shows what it does.
        Game.Start(m_context.PlayerState);
        var skill = Hero.Skills.Instances.Find(card => card.SkillType == SkillType.Whirlwind);
        // Leaves the skill slots free, so that the inspected skill can be put on by the game
        // itself.
        foreach (var other in Hero.Skills.Instances) other.Equipped = false;
        skill.Level = 1;
        m_player.Resources.ResourceAmounts[ResourceType.Key] = 1;

        Commands.Do(new CmdInspectSkill { SkillInstanceIdx = Hero.Skills.GetIndexForInstance(skill) });
        Commands.Do(new CmdStartBoost { BoostType = BoostType.CarnivalKeyRegen });
        for (var i = 0; i < 20; i++) Host.Step(0.1f);
        Assert.True(skill.Equipped);
        Assert.True(Hero.Boosts.IsBoostActive(BoostType.CarnivalKeyRegen));
        // Checked before the jump in time, to show that the keys below come from the time that
        // passed.
        Assert.Equal(1, Owned(ResourceType.Key));

        // SyncTime takes milliseconds while the clock reads seconds, hence the factor. The jump is
        // as long as the boost, and the steps after it give the game time to end it and collect
        // the keys.
        App.Binder.Time.SyncTime((App.Binder.Time.ServerSynchronizedTime + Hero.Boosts.GetFirstInstanceOfType(BoostType.CarnivalKeyRegen).DurationSeconds) * 1000);
        for (var i = 0; i < 20; i++) Host.Step(0.1f);
        Assert.False(Hero.Boosts.IsBoostActive(BoostType.CarnivalKeyRegen));
        Assert.Equal(m_dc.Resources.GetResourceTypeConfig(ResourceType.Key).RegenerationCap, Owned(ResourceType.Key));
        Game.Stop();
    }
}
