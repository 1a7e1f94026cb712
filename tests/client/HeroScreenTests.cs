/*
 * Drives the hero screen and the popups behind it with clicks and keys, and checks what becomes of
 * the hero's items, perks, stones, loadouts, pets and looks. The constructor shows one button that
 * opens the hero tab, and many tests begin by clicking it. Find puts a new item into the bag, and
 * GoToTheSmith opens the item popup on a prepared weapon. The tests set up the player's state
 * directly, act through Person, and then compare that state with what the screen shows. Popups are
 * shared instances, so a reference taken once serves for later openings too.
 */
using Binder = View.Binder;

/// <summary>What a player does with the things that he found.</summary>
public sealed class HeroScreenTests : ScreenTests
{
    readonly CharacterInstance m_hero;

    public HeroScreenTests()
    {
        m_hero = Player.Characters.ActiveCharacter;
        Ui.Show(() => [Ui.HeroButton(static () => Binder.NavHud.Show(NavHud.TAB_IDX_HERO)).At(Align.LowerLeft, 40, 40)]);
    }

    /// <summary>
    /// Makes a new item and adds it to the end of the bag without equipping it. It gets its own Uid
    /// and its configuration first, so that nothing meets a half-made item in the bag. Two calls
    /// with the same id give two items.
    /// </summary>
    ItemInstance Find(string id, int power)
    {
        var item = new ItemInstance(id, power) { Uid = GameLogic.Binder.GameState.Player.NewUid() };
        item.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        m_hero.ItemInventory.ItemInstances.Add(item);
        return item;
    }

    [Fact]
    public void A_better_weapon_is_pointed_out_compared_and_put_on_and_the_old_one_sold()
    {
        var old = m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon)!;
        // Gives the old weapon a perk that the new one lacks, so that the popup has a loss to warn
        // about.
        old.RandomPerks.Instances.Add(new(PerkType.CoreBonusAllDamage, 1, 0));
        var found = Find("Weapon009", 40);
        // Worked out before the weapon is put on and compared afterwards with the hero's real
        // worth: the promise must hold exactly.
        var isPromised = HeroWorth.With(m_hero, found);
        Person.Wait(0.5f);
        Assert.True(Person.Sees("!"));

        Person.Click("Hero");
        Person.Click(Binder.MenuContentResources.GetSharedResource<HeroMenuContent>().GetItemCellForItemType(ItemType.Weapon)!.Button);
        var popup = Binder.MenuContentResources.GetSharedResource<ItemPopupContent>();
        Assert.Equal(old, popup.GetActiveItemInstance());
        Person.Click(popup.GetInventoryCellWithSpecificItem("Weapon009")!.Button);
        Assert.True(Person.Sees(Loca.ItemPerksLost(old.GetName())));
        Assert.True(Person.Sees("+" + StringHelpers.MinimizeBigValue(isPromised.WeaponDamage - HeroWorth.Of(m_hero).WeaponDamage)));
        Person.Click("EQUIP");
        Assert.Equal((found, isPromised), (m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon), HeroWorth.Of(m_hero)));
        // What is worn already cannot be equipped again, so the button has to go.
        Assert.False(Person.Sees("EQUIP"));

        // Empowering is paid in coins and in the shards that fit this item, so both are filled up.
        foreach (var price in new[] { ResourceType.Coin, found.GetCompatibleShardType() }) GameLogic.Binder.GameState.Player.Resources.ResourceAmounts[price] = 100_000;
        Person.Click("EMPOWER!");
        Person.Wait(1.5f);
        Assert.True(found.Power > 40 && Person.Sees($"+{found.Power - 40}"));
        Person.Press(Keys.Escape);
        Person.Wait(0.1f);
        Person.Click("CONTINUE");

        // Read only now, because empowering has just spent coins and an earlier amount would spoil
        // the comparison.
        var coins = GameLogic.Binder.GameState.Player.Resources.GetResourceAmount(ResourceType.Coin);
        Person.Click(popup.GetInventoryCellWithSpecificItem(old.ItemId)!.Button);
        Person.Click("SELL");
        // The new weapon is in the hero's hand and no longer in the bag, so selling the old one
        // leaves the bag empty.
        Assert.Empty(m_hero.ItemInventory.ItemInstances);
        Assert.True(GameLogic.Binder.GameState.Player.Resources.GetResourceAmount(ResourceType.Coin) > coins);
        Person.Click("Close");
        Assert.Equal(ClipAnimator.Action.EQUIP_WEAPON, (Binder.MenuSystem.CharacterMenuScene.PrimaryCharacter!.Animator as HeroAnimator)!.CurrentAction);
        // The hero tab covers the button with the mark, so it has to go before the missing "!" can
        // prove anything.
        Binder.NavHud.Hide(instant: true);
        Person.Wait(0.5f);
        Assert.False(Person.Sees("!"));
    }

    /// <summary>
    /// The first pet has duplicates enough for a mark in both cases, but pets open at level 4: at
    /// rank 2 the button stays silent, at rank 4 it calls.
    /// </summary>
    [Theory]
    [InlineData(2, null)]
    [InlineData(4, "!")]
    public void Cards_call_only_who_can_look_at_them(int rank, string? mark)
    {
        Player.Rank = rank;
        Player.Pets.Instances[0].Duplicates = 1000;
        Person.Click("Hero");

        Assert.Equal(mark, Binder.MenuContentResources.GetSharedResource<HeroMenuContent>().PetsButton.Notifier);
    }

    [Fact]
    public void Enter_chooses_an_item_and_puts_it_on()
    {
        var found = Find("Weapon009", 40);
        Person.Click("Hero");
        Person.Click(Binder.MenuContentResources.GetSharedResource<HeroMenuContent>().GetItemCellForItemType(ItemType.Weapon)!.Button);
        // Puts the keyboard focus on the cell without a click, so that Enter is the only thing
        // that acts on it.
        EventSystem.Current!.Select(Binder.MenuContentResources.GetSharedResource<ItemPopupContent>().GetInventoryCellWithSpecificItem("Weapon009")!.Button.Object);
        // The first Enter only chooses the item, so the old weapon is still worn; the second one
        // equips it. The focus must therefore move on by itself from the cell to the button.
        foreach (var isWorn in new[] { false, true })
        {
            Person.Press(Keys.Enter);
            Person.Wait(0.5f);
            Assert.Equal(isWorn, m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon) == found);
        }
    }

    [Fact]
    public void Whatever_the_smith_is_asked_for_the_next_thing_to_click_stays_where_it_is()
    {
        Person.Click("Hero");
        Person.Click(Binder.MenuContentResources.GetSharedResource<HeroMenuContent>().GetItemCellForItemType(ItemType.Weapon)!.Button);
        // The title of the bag stands for all that lies below the smith's bench: if a tab made the
        // bench higher or lower, the title would move.
        var place = Person.Find(Loca.ItemInventory)!.Transform.Position;
        foreach (var tab in new[] { "REFINE", "REFORGE", "PERKS" })
        {
            Person.Click(tab);
            Assert.Equal(place, Person.Find(Loca.ItemInventory)!.Transform.Position);
        }
    }

    [Fact]
    public void Nobody_is_advised_to_give_up_good_perks_for_a_little_power()
    {
        var worn = m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon)!;
        // The same kind of weapon with 5 more power and no extra perks, so power alone speaks for
        // it until the worn one gets its strong perk.
        var found = Find(worn.ItemId, worn.Power + 5);
        Assert.True(HeroWorth.IsBetter(m_hero, found));
        worn.RandomPerks.Instances.Add(new(PerkType.CoreBonusWeaponDamage, 200, 0));
        Assert.False(HeroWorth.IsBetter(m_hero, found));
    }

    /// <summary>For the one with the longest name, who has won everything; the window changes while he looks.</summary>
    [Fact]
    public void Nothing_in_the_heros_place_lies_over_anything_else_however_wide_the_window_is()
    {
        (Player.Name, Player.Titles.EquippedTitle) = ("Maximiliana Wolkenst", new TitleInfo(ConfigTitles.ActiveTitles[^1], 13));
        // Each boost takes up room on the screen. They start at the present server time and last
        // 400000 seconds, more than four days, so none runs out during the test.
        foreach (var type in new[] { BoostType.RumbleChampion, BoostType.TournamentChampion, BoostType.BadlandsChampion, BoostType.CarnivalKeyRegen })
        {
            var boost = new BoostInstance(type) { StartTimestamp = App.Binder.Time.ServerSynchronizedTime, DurationSeconds = 400_000 };
            boost.Inject(App.Binder.DynamicConfig);
            m_hero.Boosts.Instances.Add(boost);
        }
        Person.Click("Hero");
        // Collected once, before the window changes, so that a button which vanishes at some size
        // is missed and not just left out.
        var buttons = Binder.MenuContentResources.GetSharedResource<HeroMenuContent>().Object.GetAllInChildren<PrettyButton>().FindAll(button => button.IsLive);
        // Guards the loop below, which would pass without checking anything if the list were
        // empty.
        Assert.True(buttons.Count > 20);
        foreach (var (width, height) in new[] { (540, 960), (1366, 768), (1024, 768), (1440, 960), (2560, 1080), (400, 900) })
        {
            Screen.Resize(width, height);
            Person.Wait(0.2f);
            // Whatever is live but cannot be touched is covered or lies outside the window; the
            // message names the button and the size at which it happened.
            Assert.Empty(buttons.Except(Person.Touchable().ConvertAll(found => (PrettyButton)found.Button)).Select(button => $"{button.Object.Name} in {width} × {height}"));
        }
    }

    [Fact]
    public void The_heros_figures_count_what_ancient_items_resist()
    {
        // Two different numbers, so that one line on the screen cannot pass for both.
        m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon)!.AncientPerks.Instances.AddRange([new(PerkType.ResistBurn, 41, 0), new(PerkType.ResistPoison, 43, 0)]);
        StatsPopupContent.Open(m_hero);
        Person.Wait(0.5f);
        Person.Click(Loca.StatsDefenseTab.ToUpperLoca());
        Assert.True(Person.Sees("41%") && Person.Sees("43%"));
    }

    [Fact]
    public void Only_what_is_alike_and_free_is_sold_together()
    {
        var weapon = m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon)!;
        // Two items that must survive the first sale: one is of the same kind but will be locked,
        // the other is free but of another rarity, which the check below the loop confirms.
        var (locked, rarer) = (Find(weapon.ItemId, 3), Find("Weapon009", 3));
        locked.Locked = true;
        // One of these twenty has power 3 like the locked weapon, so only the lock tells the two
        // apart.
        for (var power = 1; power <= 20; power++) Find(weapon.ItemId, power);
        Assert.NotEqual(weapon.GetRarity(), rarer.GetRarity());

        Person.Click("Hero");
        Person.Click(Binder.MenuContentResources.GetSharedResource<HeroMenuContent>().GetItemCellForItemType(ItemType.Weapon)!.Button);
        Person.Click("Sell All");
        // Twenty, not twenty-two: neither the locked weapon nor the rarer one is counted, nor the
        // one in the hero's hand.
        Assert.True(Person.Sees("20 items for "));
        Person.Click("SELL");
        // He need not wait until the last one is gone.
        Person.Click("Close");
        Assert.Equal([locked, rarer], m_hero.ItemInventory.ItemInstances);

        // What he wears is chosen, and nothing in his bag is like it.
        Person.Wait(1);
        Person.Click(Binder.MenuContentResources.GetSharedResource<HeroMenuContent>().GetItemCellForItemType(ItemType.Weapon)!.Button);
        // With nothing like the worn weapon left, the sale now takes the rarer one, and the lock
        // still holds.
        Person.Click("Sell All");
        Person.Click("SELL");
        Person.Click("Close");
        Assert.Equal([locked], m_hero.ItemInventory.ItemInstances);
    }

    [Fact]
    public void A_click_on_the_hero_leads_to_his_resources_where_new_leaves_are_noticed_once()
    {
        Player.Resources.ResourceAmounts[ResourceType.MintLeaf] = 1;
        // The preference can silence the mark for new leaves, so it is cleared before the mark is
        // expected.
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.MintLeafNotifierSuppressed, false);
        Person.Click("Hero");
        Person.Click(Binder.MenuContentResources.GetSharedResource<HeroMenuContent>().Object.GetInChildren<RawImage>()!);
        var ways = Binder.MenuContentResources.GetSharedResource<HeroSubmenuTooltip>();
        Assert.Equal("!", ways.InventoryButton.Notifier);
        Person.Click(ways.InventoryButton);
        // Opening the resources is what counts as having noticed the leaves; nothing else has to
        // be clicked.
        Assert.False(InventoryPopupContent.HasNews);
    }

    [Fact]
    public void A_hero_gets_a_proper_name_and_another_look()
    {
        var player = GameLogic.Binder.GameState.Player;
        // Remembered because the change of gender further down must leave the hair as it is.
        var hair = m_hero.CustomizationData.HairStyleId;
        Person.Click("Hero");
        // So he is called where he plays.
        App.Outside.Platform = new Visitor { UserName = "Al" };
        Person.Click("icon_mini_cosmetic");
        // The popup has taken over the name when it opened, so the platform is removed at once and
        // cannot affect what follows.
        App.Outside.Platform = null;
        // "Al" has two letters and three are needed, so the popup stays open and says why.
        Person.Click("OK");
        Assert.True(Person.Sees(Loca.ErrorNamingNameIsTooShort(3)));
        Person.Click("Al");
        Person.Write("m");
        var beards = Binder.MenuContentResources.GetSharedResource<HeroNamingPopupContent>().Object.GetAllInChildren<ChoiceRow>().Last();
        // Goes one beard forward and back again between two letters: the choice must not cost the
        // name field its place, and the final look stays the same.
        Person.Click(beards.Next);
        Assert.True(Person.Sees(Loca.HeroCosmeticFacialHairsInfo));
        Person.Click(beards.Previous);
        Person.Write("a");
        Assert.False(Person.Sees(Loca.ErrorNamingNameIsTooShort(3)));
        Person.Click(Binder.MenuContentResources.GetSharedResource<HeroNamingPopupContent>().GenderButton);
        // The popup works on a draft: the hero himself changes only when Enter confirms it.
        Assert.False(m_hero.IsFemale);
        Person.Press(Keys.Enter);
        Person.Wait(0.5f);

        Assert.Equal(("Alma", true, hair), (player.Name, m_hero.IsFemale, m_hero.CustomizationData.HairStyleId));
        Assert.True(Person.Sees("Alma"));
        Assert.Equal(m_hero, Binder.MenuSystem.CharacterMenuScene.PrimaryCharacter!.CharacterInstance);

        // He has written nothing that Esc could take back.
        Person.Click("icon_mini_cosmetic");
        // The first choice row in the same group as the beards. A changed look alone must not hold
        // up Esc, which closes the popup in one go.
        Person.Click(beards.Object.GetInParents<LinearLayout>()!.Object.GetInChildren<ChoiceRow>()!.Next);
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Assert.Equal(0, Binder.MenuSystem.GetActiveMenuStackSize());

        Person.Click("Settings");
        Assert.True(Person.Sees(Loca.SettingsCustomizeVuvuziTitle.ToUpperLoca()));
    }

    [Fact]
    public void What_was_found_once_can_be_made_again()
    {
        var player = GameLogic.Binder.GameState.Player;
        var helmet = m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Helmet)!;
        var (price, cost) = App.Binder.DynamicConfig.Items.GetItemCraftingCost(helmet.GetRarity(), helmet.Quality);
        // Five more than the price, so that the rest shows that exactly the cost was taken.
        player.Resources.ResourceAmounts[price] = cost + 5;
        ItemPopupContent.Open(new()
        {
            Mode = ItemPopupContent.Mode.Craft, ItemInventory = m_hero.ItemInventory, ItemId = helmet.ItemId,
        });
        Person.Wait(0.5f);
        Person.Click("CRAFT");
        Person.Click(Binder.MenuContentResources.GetSharedResource<ConfirmationTooltip>().OkButtonWithResources);
        // Assert.Single also proves that one helmet was made, not several; it lies in the bag and
        // is not worn yet.
        Assert.Equal((helmet.ItemId, 5), (Assert.Single(m_hero.ItemInventory.ItemInstances).ItemId, player.Resources.GetResourceAmount(price)));
        Person.Wait(3);
        Person.Press(Keys.Enter);
        Person.Wait(0.5f);
        Person.Click("EQUIP");
        // The worn helmet has the same ItemId as before but is another instance, the one just
        // made.
        Assert.NotEqual(helmet, m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Helmet));
    }

    /// <summary>Opens the popup with a legendary weapon in the hero's hand, and with enough of everything.</summary>
    (ItemInstance Weapon, ItemPopupContent Popup) GoToTheSmith()
    {
        var kind = App.Binder.StaticConfig.ItemDatabase.GetAllItems().Find(item => item is { Type: ItemType.Weapon, Rarity: ItemRarity.Legendary })!;
        var weapon = Find(kind.Id, 100);
        // One empty slot, which the test of the power stones fills and the test of selling
        // replaces with a filled one.
        weapon.PowerStoneSlots = [ResourceType.NONE];
        // Filled up to three perks, so that the tests can rely on indexes 0 to 2. The fixed seed
        // makes the rolls the same in each run.
        var perks = weapon.RandomPerks.Instances;
        while (perks.Count < 3) perks.Add(ConfigPerks.RollNewRandomPerkInstance(weapon, weapon.RandomPerks, App.Binder.DynamicConfig, new SynchronizedRandom(5)));
        foreach (var type in ConfigUi.RESOURCE_TYPE_VISUAL_CONFIGS.Keys) GameLogic.Binder.GameState.Player.Resources.ResourceAmounts[type] = 10_000;
        // The weapon lies in the bag, so the popup is told to open on this instance and not on the
        // weapon that is worn.
        ItemPopupContent.Open(new() { ItemInventory = m_hero.ItemInventory, ItemType = ItemType.Weapon, ItemInstance = weapon });
        Person.Wait(0.5f);
        return (weapon, Binder.MenuContentResources.GetSharedResource<ItemPopupContent>());
    }

    [Fact]
    public void An_item_tells_what_its_own_perks_do_and_a_click_explains_the_others()
    {
        var (weapon, _) = GoToTheSmith();
        // The item's own perk comes from its template and is described in full; the random one
        // shows a short description, and its explanation appears after a click.
        var (own, random) = (weapon.Template.Perks.Instances[0], weapon.RandomPerks.Instances[2]);
        Assert.True(Person.Sees(own.GetName()) && Person.Sees(MenuHelpers.GetFormattedItemPerkDescription(own.Type, own.Modifier, 0).Trim()));
        Person.Click(MenuHelpers.GetFormattedPerkDescription(random.Type, random.Modifier));
        Assert.True(Person.Sees(PerkTooltip.Explain(random).Text));
    }

    [Fact]
    public void The_smith_refines_an_item_and_gives_a_choice_of_perks()
    {
        var (weapon, popup) = GoToTheSmith();
        Person.Click("REFORGE");
        // No perk is chosen yet, so the button must answer with a hint and start nothing.
        Person.Click(popup.Bench.GenericForgeButton);
        Assert.True(Person.Sees(Loca.ItemReforgeNoSelectionTooltip));

        Person.Click(popup.Bench.Perks.ElementAt(1).Button);
        var tokens = GameLogic.Binder.GameState.Player.Resources.GetResourceAmount(ResourceType.Token);
        Person.Click(popup.Bench.GenericForgeButton);
        Person.Wait(0.5f);
        // The choice has been offered but not paid for. Esc must neither take tokens nor close it,
        // since one of its buttons is clicked next.
        Person.Press(Keys.Escape);
        Assert.Equal(tokens, GameLogic.Binder.GameState.Player.Resources.GetResourceAmount(ResourceType.Token));
        // Has to be read before the click: the choices are stored under the type of the present
        // perk, which the click replaces.
        var offered = weapon.DictCachedReforgePerkChoices[weapon.RandomPerks.Instances[1].Type][2];
        Person.Click(Binder.MenuContentResources.GetSharedResource<ItemPerkSelectionCeremony>().Choices.ElementAt(2).Button);
        Person.Wait(0.5f);
        Assert.Equal(offered, weapon.RandomPerks.Instances[1]);
        Person.Wait(1);
        // The bench must show the new perk in its old place, in the same order as the item holds
        // them.
        Assert.Equal(weapon.RandomPerks.Instances, popup.Bench.Perks.Select(cell => cell.PerkInstance));
        Assert.True(GameLogic.Binder.GameState.Player.Resources.GetResourceAmount(ResourceType.Token) < tokens);

        Person.Click("REFINE");
        Person.Click(popup.Bench.GenericForgeButton);
        Person.Wait(2);
        Assert.True(Person.Sees("MYTHIC"));
        // Refining raises the rarity by one step and adds a perk to the three that were there.
        Assert.Equal((ItemRarity.Mythic, 4), (weapon.GetRarity(), weapon.RandomPerks.Instances.Count));
    }

    [Fact]
    public void The_smith_finds_in_the_whole_bag_what_he_can_refine()
    {
        var weapon = Find(App.Binder.StaticConfig.ItemDatabase.GetAllItems().Find(item => item is { Type: ItemType.Weapon, Rarity: ItemRarity.Legendary })!.Id, 100);
        // The player gets just this amount, so the item is affordable and nothing is left over.
        var (price, cost) = App.Binder.DynamicConfig.Items.GetPrimaryForgeCost(ForgeFunction.Refine, weapon, Player, App.Binder.DynamicConfig);
        (Player.Conquests.Unlocked, Player.Resources.ResourceAmounts[price]) = (true, cost);
        var popup = Binder.MenuContentResources.GetSharedResource<ItemPopupContent>();
        Person.Click("Hero");
        Person.Click("Blacksmith");
        Person.Click("REFINE");
        // The weapon is only in the bag and nobody has picked it: the smith must find it by
        // himself.
        Assert.Equal(weapon, popup.GetActiveItemInstance());
        Person.Click(popup.Bench.GenericForgeButton);
        Person.Wait(2);
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Assert.Equal((ItemRarity.Mythic, weapon), (weapon.GetRarity(), popup.GetActiveItemInstance()));
    }

    [Fact]
    public void A_power_stone_is_set_into_an_item_and_taken_out_again()
    {
        var (weapon, popup) = GoToTheSmith();
        Person.Click(popup.GetPowerStoneSlot(0).Button);
        Person.Click("SOCKET");
        Person.Wait(2);
        // The stone adds to the effective power, and the popup must show the sum; taking it out
        // brings back the plain 100.
        Assert.True(weapon.PowerStoneSlots[0] != ResourceType.NONE && Person.Sees($"{weapon.GetEffectivePower(-1)}"));
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);

        Person.Click(popup.GetPowerStoneSlot(0).Button);
        Person.Click(Binder.MenuContentResources.GetSharedResource<PowerStoneSocketingTooltip>().UnsocketButton);
        Assert.Equal((ResourceType.NONE, 100), (weapon.PowerStoneSlots[0], weapon.GetEffectivePower(-1)));
    }

    [Fact]
    public void Whoever_sells_an_item_can_save_the_stone_in_it()
    {
        var (weapon, popup) = GoToTheSmith();
        weapon.PowerStoneSlots = [ResourceType.PowerStone3];
        Person.Click(popup.SellButton);
        var question = Binder.MenuContentResources.GetSharedResource<PowerStoneSellConfirmationTooltip>();
        // Selling stays locked until the player has decided what becomes of the stone.
        Assert.False(question.SellButton.Interactable);
        Person.Click(question.UnsocketButton);
        Person.Click(question.SellButton);
        Person.Wait(0.5f);
        // The item is gone, and the rescued stone raises the 10000 from the preparation to 10001.
        Assert.Equal((0, 10_001), (m_hero.ItemInventory.ItemInstances.Count, GameLogic.Binder.GameState.Player.Resources.GetResourceAmount(ResourceType.PowerStone3)));
    }

    [Fact]
    public void Lesser_stones_become_a_greater_one()
    {
        var resources = GameLogic.Binder.GameState.Player.Resources;
        resources.ResourceAmounts[ResourceType.PowerStone1] = 4;
        Person.Click("Hero");
        Person.Click("RESOURCES");
        Person.Click("CRAFT POWER STONES");
        var polished = Binder.MenuContentResources.GetSharedResource<PowerStoneCreationPopupContent>().Cells.First(cell => cell.PowerStone == ResourceType.PowerStone2);
        Person.Click(polished.CreateButton);
        // The first click only asks; no stone may be spent before the player confirms.
        Assert.Equal(4, resources.GetResourceAmount(ResourceType.PowerStone1));
        Person.Click(Binder.MenuContentResources.GetSharedResource<ConfirmationTooltip>().OkButtonWithResources);
        Person.Wait(0.5f);
        // Three lesser stones make one greater, so of four one remains.
        Assert.Equal((1, 1), (resources.GetResourceAmount(ResourceType.PowerStone1), resources.GetResourceAmount(ResourceType.PowerStone2)));
    }

    [Fact]
    public void A_loadout_is_made_named_and_put_on_again()
    {
        var tooltip = Binder.MenuContentResources.GetSharedResource<LoadoutTooltip>();
        var old = m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon);
        Person.Click("Hero");
        Person.Click("LOADOUT");
        // The last cell is the one that makes a new loadout from what the hero wears now.
        Person.Click(tooltip.Cells.Last().Button);
        Person.Click(Loca.UiPromptTypeHere);
        Person.Write("Boss");
        Person.Click("OK");
        Person.Wait(0.5f);
        Assert.True(m_hero.Loadouts.GetEquippedInstance()!.Name == "Boss" && Person.Sees("Boss"));

        Find("Weapon009", 40);
        // Index 0 is the weapon just found, since the bag holds nothing else. Another weapon must
        // be worn here, or the return of the old one would prove nothing.
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdEquipItem { ItemInstanceIdx = 0 });
        Person.Wait(0.5f);
        Person.Click(tooltip.Cells.First().Button);
        Assert.Equal(old, m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon));
    }

    [Fact]
    public void A_pet_comes_along_and_stands_beside_the_hero()
    {
        var player = GameLogic.Binder.GameState.Player;
        var pet = player.Pets.Instances[2];
        (pet.Level, pet.Duplicates) = (1, 1000);
        var hero = Binder.MenuContentResources.GetSharedResource<HeroMenuContent>();
        Person.Click("Hero");
        Person.Click(hero.PetsButton);
        // Below level 4 the button only tells when pets open, so the same click is repeated after
        // the rank has been raised.
        Assert.True(Person.Sees(Loca.UiUnlocksAtLevel(Loca.UiStatusLevelNumber(4))));
        player.Rank = 4;
        Person.Click(hero.PetsButton);
        Person.Click(Binder.MenuContentResources.GetSharedResource<PetMenuContent>().GetFirstPetCellForPetId(pet.CharacterId)!.Button);
        Person.Click("LEVEL UP");
        Person.Wait(2);
        Assert.True(Person.Sees("Level 2"));
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Person.Click("EQUIP");
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);

        var stage = Binder.MenuSystem.CharacterMenuScene;
        // The pet has gone from level 1 to 2, and the hero screen shows the same instance in its
        // cell.
        Assert.Equal((pet, 2), (hero.GetPetCell().PetInstance, pet.Level));
        Assert.Equal((m_hero.CharacterId, pet.CharacterId), (stage.PrimaryCharacter!.CharacterInstance!.CharacterId, stage.SecondaryCharacter!.CharacterInstance!.CharacterId));
        // A figure with the right id is not enough: it must also be switched on to stand beside
        // the hero.
        Assert.True(stage.SecondaryCharacter.Object.ActiveSelf);
    }
}
