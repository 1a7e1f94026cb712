/*
 * Checks that a saved player still starts and plays when the save names things the tables lack. A
 * well-filled player is built once, then copied for each kind of value, and Exchange walks the
 * copy by reflection and swaps the values of that kind for unknown ones. Play then starts the game
 * on it and does what players do early. Two smaller tests cover offers with an unknown part and
 * the descriptions of tasks. All of them share the two static configurations.
 */
using System.Collections;
using System.Reflection;
using MessagePack;

/// <summary>Tables change, and saves of other versions turn up. Whatever a save names, the game starts with it.</summary>
public class UnknownContentTests
{
    static readonly StaticConfiguration s_sc = StaticConfiguration.CreateDefault();
    static readonly DynamicConfiguration s_dc = new();

    [Fact]
    public void Nothing_that_a_save_names_keeps_the_player_out()
    {
        var warnings = new List<string>();
        void Hear(Engine.LogEntry entry)
        {
            if (entry.Text.Contains("does not know")) warnings.Add(entry.Text);
        }
        // Listening begins before the player is built, because building him already runs a start.
        // The empty list afterwards proves that the unchanged player names nothing unknown, so
        // later warnings come from the swaps.
        Engine.Log.Written += Hear;
        var late = CreateLatePlayer();
        Assert.Empty(warnings);

        // Each kind maps a value to its replacement, or to null where the value is to stay.
        // "Weapon010" becomes "GoneWeapon010" as an item, and a node id that starts with "C_D1"
        // then starts with "C_D91".
        var kinds = new SortedDictionary<string, Func<object, object>>
        {
            ["items"] = value => value is string id && s_sc.ItemDatabase.HasEntry(id) ? "Gone" + id : null,
            ["characters"] = value => value is string id && s_sc.CharacterDatabase.HasEntry(id) ? "Gone" + id : null,
            ["campaign nodes"] = value => value is string id && id.StartsWith("C_D") ? id.Replace("C_D", "C_D9") : null,
            ["all texts"] = value => value is string text ? "Gone" + text : null,
            ["short numbers"] = value => value is short number ? (short)(number + 9000) : null,
        };
        // This walk swaps nothing, since it returns null for each value. It only collects the enum
        // types that the player holds and adds one kind for each. It works on a copy because
        // Exchange empties and refills collections in place.
        Exchange(MsgPackUtils.DeepCopy(late), value =>
        {
            // Adding 99 to the old number, so that 3 becomes 102, keeps different values
            // different. Dictionary keys and set entries therefore do not collapse into one.
            if (value is Enum) kinds[value.GetType().Name] = other => other.GetType() == value.GetType() ? Enum.ToObject(value.GetType(), 99 + Convert.ToInt32(other)) : null;
            return null;
        });

        // Faults are gathered instead of thrown, so one run reports on all kinds. The inner
        // exception is preferred because calls by reflection wrap the real one.
        var faults = new List<string>();
        foreach (var (kind, swap) in kinds)
        {
            warnings.Clear();
            // A fresh copy for each kind keeps the swaps of one round out of the next.
            var state = MsgPackUtils.DeepCopy(late);
            Exchange(state, swap);
            try
            {
                Play(state);
                // However many values were swapped, a kind may cause one warning at most.
                Assert.True(warnings.Count <= 1);
            }
            catch (Exception fault) { faults.Add($"{kind}: {fault.InnerException ?? fault}"); }
        }
        // The log outlives this test, so the handler has to be taken off again.
        Engine.Log.Written -= Hear;
        Assert.True(faults.Count == 0, $"{faults.Count} of {kinds.Count} kinds\n" + string.Join("\n\n", faults));
    }

    [Fact]
    public void An_offer_of_which_a_part_is_unknown_is_not_sold_for_the_rest()
    {
        var state = new PlayerState(PlayerFactory.CreateNew(s_sc, s_dc, null, 1_700_000_000), null);
        var gems = new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 5 };
        MultiEntryOfferInstance Offer(params List<RewardBlueprint> goods) => new() { DurationSeconds = -1, StackSize = 1, IngameRewardBlueprints = goods };
        // The first offer holds only gems and must stay. The second adds an unknown pet to the
        // same gems and must go as a whole, not shrink to the gems.
        state.Player.ShopOffers.ActiveInstances[ShopOffers.IngamePlacement.ShopMenuTop1] = [Offer(gems), Offer(gems, new RewardBlueprintFixedPet { PetCharacterId = "Pet999", Amount = 1 })];
        // The same rule for an offer that still waits as a server command: the unknown item beside
        // the gems must make the start clear it from the store.
        state.ServerControlledState.ServerInitiatedCommandStore.Commands.Add(new SiCmdTriggerMultiEntryShopOffer { IngameRewardBlueprints = [gems, new RewardBlueprintFixedItem { ItemId = "Weapon999" }] });

        Start(state);

        Assert.Single(state.Player.ShopOffers.ActiveInstances[ShopOffers.IngamePlacement.ShopMenuTop1]);
        Assert.Empty(state.ServerControlledState.ServerInitiatedCommandStore.Commands);
    }

    [Fact]
    public void A_task_does_not_show_names_that_only_the_server_knows()
    {
        // Ids and enum numbers unknown to the tables all contain a 9 here, and the 5 passed below
        // does not, so a 9 in the description means that a raw name leaked out. Invulnerable is a
        // defined condition but must not be shown either. One pet task has no PetId at all.
        TaskTemplate[] tasks =
        [
            new KillEnemiesWithPetTask { PetId = "Pet999" }, new KillEnemiesWithPetTask(), new KillEnemiesWithCondition { Condition = (CharacterConditionType)99 },
            new DebuffEnemiesTask { ConditionType = CharacterConditionType.Invulnerable }, new KillEnemiesByFamilyTask { TargetFamilySet = (CharacterFamilySet)99 }, new GainItemsOfRarityTask { ItemRarity = (ItemRarity)99 },
            new GainItemsOfIdTask { ItemId = "Weapon999" }, new KillBossesWithWeaponTask { WeaponId = "Weapon999" }, new GainItemsOfCollectionTask { ItemCollectionType = (ItemCollectionType)99 },
            new OpenChestsTask { ChestType = (ChestType)999 }, new SpendResourcesInCarnivalTask { ResourceType = (ResourceType)999 }, new KillEnemiesWithSkillTask { Skill = (SkillType)999 },
        ];
        Assert.All(tasks, task => Assert.DoesNotMatch("9|Invulnerable", task.GetDescriptionLoca(s_dc, s_sc, 5)));
    }

    /// <summary>
    /// The sequence number is taken from the state, one past its execution index, so this works
    /// both for a new player and for one that was started before.
    /// </summary>
    static void Start(PlayerState state) =>
        new CmdInitializePlayer { SequenceNumber = state.Player.CommandExecutionMetadata.CommandExecutionIndex + 1, Timestamp = 1_700_000_100 }.Execute(new(state, s_sc, s_dc, null), false);

    /// <summary>What every player does soon: he looks at his hero and titles, and at what he has won, and beats a boss.</summary>
    static void Play(PlayerState state)
    {
        Start(state);
        var player = state.Player;
        Assert.True(player.Characters.ActiveCharacter.GetPower(-1) > 0);
        Assert.NotNull(player.CampaignV2.GetNextRecommendedCampaignNode(player, out _));
        player.Titles.HasNotifiers(state, s_dc, s_sc, 1_700_000_100);
        // Only the kinds that swap strings for "Gone" names can trip this check. Rewards with such
        // contents must have been dropped by the start.
        Assert.DoesNotContain(player.Rewards.UnclaimedRewards.SelectMany(reward => reward.Contents), entry => entry.Id.StartsWith("Gone"));
        // Chest contents depend on the seed, so 19 seeds are tried and none may give an empty
        // chest.
        for (var seed = 1u; seed < 20; seed++)
            Assert.NotEmpty(new RewardBlueprintChest { ChestType = ChestType.Silver }.Instantiate(player, s_sc, s_dc, new SynchronizedRandom(seed)).Contents);
    }

    /// <summary>
    /// Fills a new player with as many kinds of saved values as possible, since Exchange can only
    /// swap what is there. Items, nodes, title and wishes go in before the start, which therefore
    /// runs over them. The unclaimed rewards come after it and first meet a start in Play.
    /// </summary>
    static PlayerState CreateLatePlayer()
    {
        var state = new PlayerState(PlayerFactory.CreateNew(s_sc, s_dc, null, 1_700_000_000), null);
        var player = state.Player;
        var items = player.Characters.ActiveCharacter.ItemInventory;
        foreach (var template in s_sc.ItemDatabase.GetAllItems()) items.ItemInstances.Add(new(template.Id, 400) { RefineCount = 1 });
        foreach (var node in player.CampaignV2.Acts.SelectMany(act => act.Nodes)) (node.Locked, node.AttemptCount, node.CompletionCount) = (false, 3, 2);
        items.LuckyCharmedItemIds = [ItemId.Weapon010, ItemId.Weapon002];
        items.UniversallyFeaturedItemIds = [ItemId.Weapon010];
        player.Titles.EquippedTitle = new(0);
        player.WishList.luckyCharmedItem = [new() { ItemType = WishType.Pet, Item = player.Pets.Instances[0].CharacterId }];
        player.Characters.ActiveCharacter.HeroStats.KillsWithSkill[SkillType.Leap] = 5;
        Start(state);

        foreach (var category in Enum.GetValues<RewardCategory>())
        {
            // Each category gets an id from its own table or enum. A category without an arm gives
            // null and adds no reward.
            var id = category switch
            {
                RewardCategory.Item => ItemId.Weapon010,
                RewardCategory.Resource => nameof(ResourceType.Coin),
                RewardCategory.Skill => nameof(SkillType.Leap),
                RewardCategory.Talent => $"{player.Characters.ActiveCharacter.Talents.Instances[0].TalentType}",
                RewardCategory.Boost => nameof(BoostType.RumbleChampion),
                RewardCategory.Pet => player.Pets.Instances[0].CharacterId,
                RewardCategory.HeroCosmetic => nameof(HeroCosmeticId.FacialHair001),
                RewardCategory.ItemCosmetic => s_sc.ItemDatabase.GetAllCosmetics()[5].Id,
                RewardCategory.PetCosmetic => "Pet001_1",
                RewardCategory.TowerAbility => $"{Enum.GetValues<TowerAbilityType>()[1]}",
                _ => null,
            };
            if (id != null)
                player.Rewards.UnclaimedRewards.Add(new()
                {
                    Source = RewardSourceType.BossEncounter, Chest = ChestType.Silver, CurrentState = RewardState.Unlocked, Contents = [new() { Category = category, Id = id }],
                });
        }
        return state;
    }

    /// <summary>Puts another value in each place for which there is one, in the record and all that it holds.</summary>
    static object Exchange(object value, Func<object, object> swap)
    {
        if (value == null) return null;
        // The swap is asked before anything is opened, and a replacement is taken as it is,
        // without a look inside.
        if (swap(value) is { } other) return other;

        var type = value.GetType();
        // The parts of a pair cannot be set, so a new pair is built from the exchanged key and
        // value, in the order its constructor takes them.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(KeyValuePair<,>))
            return Activator.CreateInstance(type, [.. type.GetProperties().Select(part => Exchange(part.GetValue(value), swap))]);
        // A string is also a sequence of characters and must be returned before the check for
        // collections.
        if (value is string || type.IsPrimitive || type.IsEnum) return value;
        if (value is IEnumerable many)
        {
            // ToList finishes the walk before Clear empties the collection that it reads from.
            var all = many.Cast<object>().Select(one => Exchange(one, swap)).ToList();
            // An array has a fixed length and cannot be cleared and refilled. The objects in it
            // have been changed in place by now.
            if (value is Array) return value;

            type.GetMethod("Clear")!.Invoke(value, null);
            foreach (var one in all) Add(value, one);
            return value;
        }
        // Only members with a MessagePack key are part of the save. A struct is boxed here and the
        // change is made in the box, so the caller has to store the returned value.
        foreach (var member in type.GetProperties().Where(member => member.SetMethod != null && member.IsDefined(typeof(KeyAttribute)))) member.SetValue(value, Exchange(member.GetValue(value), swap));
        foreach (var member in type.GetFields().Where(member => member.IsDefined(typeof(KeyAttribute)))) member.SetValue(value, Exchange(member.GetValue(value), swap));
        return value;
    }

    /// <summary>
    /// Puts an element back into a cleared collection. For a dictionary it is a key-value pair, and
    /// the indexer lets a repeated key overwrite instead of throw. Sets implement neither
    /// interface, so their own Add is called by reflection.
    /// </summary>
    static void Add(object collection, object one)
    {
        if (collection is IDictionary map) map[one.GetType().GetProperty("Key")!.GetValue(one)!] = one.GetType().GetProperty("Value")!.GetValue(one);
        else if (collection is IList list) list.Add(one);
        else collection.GetType().GetMethod("Add")!.Invoke(collection, [one]);
    }
}
