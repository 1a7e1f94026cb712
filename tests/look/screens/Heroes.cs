/*
 * Readies the hero's gear, pets, boosts and purse for the menus named in the Sample attributes. A
 * sample changes the live game state where it needs to and returns the menu's parameters, an
 * object from that state, or null. Dressed lays the ground by filling slots and bag through Make;
 * Fine calls it and then equips one special weapon, on which the ceremonies and stone tooltips
 * build. Gallery.Word picks the variant and is read again inside Dressed and SomePets, so a
 * sample's word also steers these helpers. They overwrite amounts and slots, so the order of calls
 * counts.
 */
namespace Look;

static class HeroSamples
{
    static Player Player => GameLogic.Binder.GameState.Player;
    static ItemInventory Items => Player.Characters.ActiveCharacter.ItemInventory;

    /// <summary>
    /// The option lets wealth go together with another word, such as the name of an item.
    /// </summary>
    static bool IsRich => Gallery.Word == "rich" || Gallery.Options.ContainsKey("rich");

    /// <summary>"./look Assets/Menu/HeroMenuContent new" shows a beginner, "--pet PetCat" whom that pet goes with, "rich" one who has everything.</summary>
    [Sample(MenuContentType.HeroMenuContent)]
    internal static object? Dressed()
    {
        // Leaves the hero as he is, but callers go on after this return: Fine still equips its
        // weapon.
        if (Gallery.Word == "new") return null;
        Player.Rank = 12;
        var isRich = IsRich;
        var database = App.Binder.StaticConfig.ItemDatabase;
        var power = isRich ? 640 : 120;
        foreach (var slot in Items.ItemSlots)
        {
            // The list must not be empty, as its count is the divisor of both remainders below.
            var kinds = database.GetAllItems().FindAll(item => item.Type == slot.CompatibleItemType);
            // The remainder wraps the index around the list, and the power spreads from 30 below
            // the base to 29 above it: at base 120, i = 1 gives 120 + 13 - 30 = 103 and i = 5
            // gives 120 + 5 - 30 = 95. Every fifth item, from i = 3 on, stays unseen.
            for (var i = 0; i < (isRich ? 42 : 7); i++) Items.ItemInstances.Add(Make(kinds[(i * 7 + 12) % kinds.Count], power + i * 13 % 60 - 30, i % 5 != 3));
            slot.ItemInstance = Make(kinds[(isRich ? 33 : 9) % kinds.Count], power, true);
        }
        foreach (var type in ConfigUi.RESOURCE_TYPE_VISUAL_CONFIGS.Keys) Player.Resources.ResourceAmounts[type] = isRich ? 900_000_000 : 4000;
        // Comes after the loop, which would overwrite the zero if Xp is among its keys.
        Player.Resources.ResourceAmounts[ResourceType.Xp] = 0;
        SomePets();
        if (isRich) Boosts();
        if (isRich) (Player.Name, Player.Titles.EquippedTitle) = ("Maximiliana von Wolkenstein", new TitleInfo(ConfigTitles.ActiveTitles[^1], 13));
        return null;
    }

    /// <summary>"./look Assets/Menu/ItemPopupContent Armor019" shows that item in the bag, "new" a beginner's weapon, "idle" a smith who has nothing to refine.</summary>
    [Sample(MenuContentType.ItemPopupContent)]
    static object OneItem()
    {
        // Returns before Dressed, so the bag is not filled for these two.
        if (Gallery.Word is "new" or "idle")
            return new ItemPopupContent.InputParameters
            {
                ItemInventory = Items, ItemType = Gallery.Word == "new" ? ItemType.Weapon : default, ForgeFunction = Gallery.Word == "new" ? default : ForgeFunction.Refine,
            };
        Dressed();
        if (App.Binder.StaticConfig.ItemDatabase.HasEntry(Gallery.Word ?? ""))
        {
            // Must be the last item added, since the parameters below pick it with [^1].
            Items.ItemInstances.Add(Make(App.Binder.StaticConfig.ItemDatabase.GetItem(Gallery.Word!), 640, true));
            return new ItemPopupContent.InputParameters { ItemInventory = Items, ItemInstance = Items.ItemInstances[^1] };
        }
        if (Gallery.Word == "found") Items.ItemCollections[App.Binder.StaticConfig.ItemDatabase.GetItem("Weapon034").ItemCollection] = new() { NumItemsCollected = { ["Weapon034"] = 1 } };
        if (Gallery.Word is "lost" or "found")
            return new ItemPopupContent.InputParameters { Mode = ItemPopupContent.Mode.Craft, ItemInventory = Items, ItemId = Gallery.Word == "lost" ? "Weapon033" : "Weapon034" };
        if (Gallery.Word == "smith") return new ItemPopupContent.InputParameters { ForgeFunction = ForgeFunction.Refine, ItemInventory = Items };
        if (Gallery.Word == "full")
            for (var i = 0; i < 70; i++) Items.ItemInstances.Add(Make(App.Binder.StaticConfig.ItemDatabase.GetItem("Weapon034"), 600 + i, true));
        if (Gallery.Word == "mint") Fine().Mint = true;
        if (Gallery.Word == "won") return new ItemPopupContent.InputParameters { Mode = ItemPopupContent.Mode.Inspect, ItemId = "Weapon028" };
        // A word that names a ForgeFunction equips a fresh weapon, with RefineCount 0 for Refine
        // and 1 for the others. If the parse fails, function holds the enum's default value, which
        // still goes into the parameters below.
        if (Enum.TryParse<ForgeFunction>(Gallery.Word, out var function)) Fine().RefineCount = function == ForgeFunction.Refine ? 0 : 1;
        return new ItemPopupContent.InputParameters
        {
            ItemType = ItemType.Weapon, ItemInventory = Items, ForgeFunction = function, ItemInstance = Gallery.Word == "other" ? Items.ItemInstances.Find(item => item.Template.Type == ItemType.Weapon) : null,
        };
    }

    [Sample(MenuContentType.ForgeSubmenuTooltip)]
    static object? Smith()
    {
        if (Gallery.Word == "new") return null;
        (Player.Conquests.Unlocked, Player.GetHeroStats().EncounteredPowerStones) = (true, [ResourceType.PowerStone1]);
        return null;
    }

    /// <summary>"./look Assets/Menu/ItemCollectionMenuContent Peasant" points at that set.</summary>
    [Sample(MenuContentType.ItemCollectionMenuContent)]
    static object? Collection() => Enum.TryParse<ItemCollectionType>(Gallery.Word, out var set) ? set : null;

    [Sample(MenuContentType.LuckyCharmTooltip)]
    static object? Wishes()
    {
        Items.LuckyCharmedItemIds.AddRange(["Weapon034", "Helmet020"]);
        Items.AncientLuckyCharmedItemIds.Add("Armor030");
        return null;
    }

    [Sample(MenuContentType.BoostTooltip)]
    static object Crowns() => new BoostTooltip.InputParameters(Boosts());

    /// <summary>
    /// Replaces the boosts and does not add to them, so a repeated call still leaves three. The
    /// value of the assignment is the new list, which is how Crowns gets it.
    /// </summary>
    static List<BoostInstance> Boosts() => Player.Characters.ActiveCharacter.Boosts.Instances =
    [
        .. new[] { BoostType.RumbleChampion, BoostType.TournamentChampion, BoostType.CarnivalKeyRegen }.Select(type =>
        {
            // Starts now and lasts 400,000 seconds, about 4.6 days, so that it is running when a
            // menu shows it.
            var boost = new BoostInstance(type) { StartTimestamp = App.Binder.Time.ServerSynchronizedTime, DurationSeconds = 400_000 };
            boost.Inject(App.Binder.DynamicConfig);
            return boost;
        }),
    ];

    [Sample(MenuContentType.PetMenuContent)]
    static object? SomePets()
    {
        if (Gallery.Word == "new") return null;
        // Takes all pets for the rich and one in three otherwise; those passed over keep their
        // values. Pet 3 is reached either way and gets level 4, 3 * 17 = 51 duplicates and the one
        // false Inspected; pet 6 gets level 7 and 102 % 80 = 22.
        for (var i = 0; i < Player.Pets.Instances.Count; i += IsRich ? 1 : 3)
            (Player.Pets.Instances[i].Level, Player.Pets.Instances[i].Duplicates, Player.Pets.Instances[i].Inspected) = (1 + i % 9, i * 17 % 80, i != 3);
        var companion = Gallery.Choice("pet", CharacterAsset.PetQuorv);
        // The chosen asset must be the default cosmetic of a pet in the list. Otherwise Find gives
        // null and the assignment throws, as the ! only quiets the compiler.
        Player.Pets.Instances.Find(pet => pet.Template.GetDefaultCosmetic().Asset == companion)!.EquippedSlotIdx = 0;
        return null;
    }

    [Sample(MenuContentType.PetPopupContent)]
    static object OnePet()
    {
        SomePets();
        // A number is an index and must lie within the list; without one it is pet 3, which
        // SomePets marks as not inspected.
        var pet = Player.Pets.Instances[int.TryParse(Gallery.Word, out var number) ? number : 3];
        pet.Duplicates = 900;
        return new PetPopupContent.InputParameters { PetInstance = pet, PetInventory = Player.Pets };
    }

    /// <summary>
    /// Takes pet 4 as the game state has it, since SomePets is not called here.
    /// </summary>
    [Sample(MenuContentType.PetCosmeticTooltip)]
    static object PetLook() => new PetCosmeticTooltip.InputParameters
    {
        PetCosmetic = Player.Pets.Instances[4].Template.GetCosmetic(1), PetInstance = Player.Pets.Instances[4], PetInventory = Player.Pets,
    };

    [Sample(MenuContentType.ItemCosmeticTooltip)]
    static object ItemLook() => new ItemCosmeticTooltip.InputParameters { ItemCosmetic = App.Binder.StaticConfig.ItemDatabase.GetAllCosmetics().Find(look => !look.IsDefaultCosmetic)!, ItemInventory = Items };

    [Sample(MenuContentType.PerkTooltip)]
    static object Set() => new PerkTooltip.InputParameters(
        PerkCell.PerkVisualStyle.Set, ConfigPerks.GetPerkConfig(PerkType.SetRoyal).NameLoca, MenuHelpers.GetFormattedItemPerkDescription(PerkType.SetRoyal, 0, 3).Trim(), Loca.ItemPerkSetDescription("+20%"));

    [Sample(MenuContentType.PetLevelUpCeremony)]
    static object RisenPet()
    {
        SomePets();
        return Player.Pets.Instances[3];
    }

    /// <summary>
    /// Puts a legendary weapon of power 480 in place of the one that Dressed chose and returns that
    /// same object, so callers can go on changing what the hero wears. It is not added to the bag.
    /// </summary>
    static ItemInstance Fine()
    {
        Dressed();
        var item = Make(App.Binder.StaticConfig.ItemDatabase.GetAllItems().Find(item => item is { Type: ItemType.Weapon, Rarity: ItemRarity.Legendary })!, 480, true);
        item.RandomPerks.Instances.Add(new(PerkType.CoreBonusMana, 12, 0));
        (item.RefineCount, item.PowerStoneSlots) = (1, [ResourceType.PowerStone6, ResourceType.NONE]);
        return Items.ItemSlots.Find(slot => slot.CompatibleItemType == ItemType.Weapon)!.ItemInstance = item;
    }

    [Sample(MenuContentType.InventoryPopupContent)]
    [Sample(MenuContentType.PowerStoneCreationPopupContent)]
    static object? Riches()
    {
        // Gives amounts that differ by type but are the same in each run, in hundreds up to 1000:
        // a type with the value 5 gets 185 % 11 = 9, so 900.
        foreach (var type in ConfigUi.RESOURCE_TYPE_VISUAL_CONFIGS.Keys) Player.Resources.ResourceAmounts[type] = (int)type * 37 % 11 * 100;
        return null;
    }

    [Sample(MenuContentType.StatsPopupContent)]
    static object Figures()
    {
        Fine();
        return new StatsPopupContent.InputParameters(Player.Characters.ActiveCharacter);
    }

    [Sample(MenuContentType.LoadoutTooltip)]
    static object? Loadouts()
    {
        Dressed();
        // Runs the game's own command for 0, 1 and 2 in turn, so loadout 2 is the last to be asked
        // for.
        for (var i = 0; i < 3; i++) GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdEquipCharacterLoadout { LoadoutInstanceIdx = i });
        return null;
    }

    [Sample(MenuContentType.LoadoutNamingPopupContent)]
    static object FirstLoadout() => Player.Characters.ActiveCharacter.Loadouts.Instances[0];

    /// <summary>
    /// Fine fills stone slot 0 and leaves slot 1 at NONE, so "full" points at the taken one and
    /// anything else at the free one.
    /// </summary>
    [Sample(MenuContentType.PowerStoneSocketingTooltip)]
    static object Socket() => new PowerStoneSocketingTooltip.InputParameters(Fine(), Gallery.Word == "full" ? 0 : 1);

    [Sample(MenuContentType.PowerStoneSellConfirmationTooltip)]
    static object SoldWithStones() => new PowerStoneSellConfirmationTooltip.InputParameters(Fine(), Loca.ItemSellRarityWarning(Loca.ItemRarityMythic), () => { });

    [Sample(MenuContentType.PowerStoneSocketingCeremony)]
    static object Socketed() => new PowerStoneSocketingCeremony.InputParameters(Fine(), ResourceType.PowerStone6);

    [Sample(MenuContentType.ItemRefineCeremony)]
    static object Refined() => Fine();

    [Sample(MenuContentType.ItemEmpowerCeremony)]
    static object Empowered()
    {
        var item = Fine();
        Riches();
        // Must follow Riches, which rewrites the amounts and can leave a type at 0.
        foreach (var type in new[] { ResourceType.Coin, item.GetCompatibleShardType() }) Player.Resources.ResourceAmounts[type] = 900_000_000;
        return item;
    }

    [Sample(MenuContentType.ItemMintifyCeremony)]
    static object Mintified() => Fine();

    [Sample(MenuContentType.ItemPerkSelectionCeremony)]
    static object Reforged()
    {
        var item = Fine();
        // The slice needs at least three perks. Fine adds one, so Make must have given two or
        // more. Choosing changes nothing, as the callback is empty.
        return new ItemPerkSelectionCeremony.InputParameters
        {
            ItemInstance = item, PerkChoices = item.RandomPerks.Instances[..3], Cost = (new(ResourceType.Token, 40), new(ResourceType.TournamentChip, 725)), SelectCallback = _ => { },
        };
    }

    static ItemInstance Make(ItemTemplate kind, int power, bool isSeen)
    {
        var item = new ItemInstance(kind.Id, power) { Uid = Player.NewUid(), Inspected = isSeen };
        item.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        // Take cuts the four kinds down to the item's own number of perks, and a kind that it
        // already has is skipped, not replaced: with a number of 3 and CoreBonusManaRegen already
        // there, two are added.
        foreach (var type in new[] { PerkType.CoreBonusAllDamage, PerkType.CoreBonusManaRegen, PerkType.DamageBonusElites, PerkType.CoreBonusDeflect }.Take(item.GetNumRamdomPerks(App.Binder.DynamicConfig)))
            if (!item.RandomPerks.HasPerk(type)) item.RandomPerks.Instances.Add(new(type, 12, 0));
        return item;
    }
}
