/*
 * Plays through the ceremony that hands out rewards, the stash of kept chests and the popup that
 * offers something for gems. Win puts a reward among the unclaimed ones and starts its
 * celebration; GoOn, Enter or Escape then move it along, with waits long enough for the
 * animations. Amounts are read before and compared after, since a reward may be booked neither too
 * early nor twice. Most tests end by checking that no menu is left open.
 */
using Binder = View.Binder;

/// <summary>How a player is given something, and what he can ask about it before.</summary>
public sealed class RewardScreenTests : ScreenTests
{
    long this[ResourceType type] => Player.Resources.GetResourceAmount(type);

    /// <summary>
    /// The state decides what comes first: an unlocked chest opens at once, a locked one asks for
    /// its price. The wait lets the ceremony appear before the caller touches anything.
    /// </summary>
    Reward Win(RewardState state, params RewardEntry[] contents)
    {
        var reward = new Reward { Source = RewardSourceType.BossEncounter, Chest = ChestType.Silver, CurrentState = state, Contents = [.. contents] };
        Player.Rewards.UnclaimedRewards.Add(reward);
        AnnouncementSystem.Celebrate(new(reward));
        Person.Wait(1.5f);
        return reward;
    }

    static RewardEntry Some(ResourceType type, long amount) => new() { Category = RewardCategory.Resource, Id = $"{type}", Amount = amount };

    /// <summary>Anywhere on the screen: one click for what still moves, one to go on.</summary>
    static void GoOn()
    {
        Person.Wait(1);
        RealGame.Touch(new(40, 40));
        Person.Wait(1.5f);
    }

    [Fact]
    public void A_locked_chest_opens_for_its_price_and_shows_what_matters_before_all_the_rest()
    {
        var (price, gems, coins) = (App.Binder.DynamicConfig.Chests.LockedChestOpenPrice.Value, this[ResourceType.Gem], this[ResourceType.Coin]);
        // The player must be able to pay with gems, as he has no key; otherwise the later click on
        // OPEN would prove nothing.
        Assert.True(gems >= price);
        Win(RewardState.Locked, Some(ResourceType.Coin, 70), Some(ResourceType.Gem, 5));
        GoOn();
        Assert.True(Person.Sees("OUT OF KEYS!"));
        Assert.Equal(coins, this[ResourceType.Coin]);

        // This second reward is merely added to the list, without a call to celebrate it. It has
        // to show up by itself while the locked chest is still waiting for its price.
        Player.Rewards.UnclaimedRewards.Add(new() { Source = RewardSourceType.IapPurchase, CurrentState = RewardState.Unlocked, Contents = [Some(ResourceType.Gem, 77)] });
        Person.Wait(1);
        Assert.True(Person.Sees("+77"));
        GoOn();
        // The 77 gems are booked but the price is not yet taken, since the chest is still locked.
        Assert.Equal(gems + 77, this[ResourceType.Gem]);

        Person.Click("OPEN");
        Person.Wait(1);
        // The gems are shown alone first, although the coins stand before them in the contents;
        // one step later both are to be seen.
        Assert.True(Person.Sees("+5") && !Person.Sees("+70"));
        GoOn();
        Assert.True(Person.Sees("+5") && Person.Sees("+70"));
        Person.Click("CONTINUE");
        // The gems end at the old amount plus 77, less the price, plus the 5 from the chest.
        Assert.Equal((coins + 70, gems + 77 - price + 5, 0), (this[ResourceType.Coin], this[ResourceType.Gem], Binder.MenuSystem.GetActiveMenuStackSize()));
    }

    [Fact]
    public void Who_leaves_before_the_chest_is_open_has_all_of_it()
    {
        var coins = this[ResourceType.Coin];
        Win(RewardState.Unlocked, Some(ResourceType.Coin, 70));
        Person.Press(Keys.Escape);
        Person.Wait(1);
        // Escape skips the show but not the reward: the coins are booked, nothing stays unclaimed
        // and the menu is closed.
        Assert.Equal((coins + 70, 0, 0), (this[ResourceType.Coin], Player.Rewards.UnclaimedRewards.Count, Binder.MenuSystem.GetActiveMenuStackSize()));
    }

    [Fact]
    public void Twenty_things_come_one_by_one_with_nothing_but_Enter_and_only_cards_that_were_locked_are_new()
    {
        var skills = Player.Characters.ActiveCharacter.Skills.Instances;
        // Needs a player with at least one unlocked and one locked skill. The owned one is set to
        // level 1 without duplicates, so that its card must read LEVEL 1.
        var (owned, locked) = (skills.Find(skill => skill.IsUnlocked())!, skills.Find(skill => skill.IsLocked())!);
        (owned.Level, owned.Duplicates) = (1, 0);
        var coins = this[ResourceType.Coin];
        // Two cards and 18 times 5 coins make twenty entries and 90 coins.
        Win(RewardState.Unlocked, [Card(owned), Card(locked), .. Enumerable.Repeat(0, 18).Select(_ => Some(ResourceType.Coin, 5))]);

        // The first Enter leads to the owned card, the second to the locked one, which alone is
        // new. The third reaches a page that still offers NEXT, and two more lead out of the
        // ceremony.
        Enter();
        Assert.True(Person.Sees("LEVEL 1") && !Person.Sees("NEW!"));
        Enter();
        Assert.True(Person.Sees("NEW!"));
        Enter();
        Assert.True(Person.Sees("NEXT"));
        Enter();
        Enter();
        Assert.Equal((coins + 90, 0, 0), (this[ResourceType.Coin], Player.Rewards.UnclaimedRewards.Count, Binder.MenuSystem.GetActiveMenuStackSize()));

        static RewardEntry Card(SkillInstance skill) => new() { Category = RewardCategory.Skill, Id = $"{skill.SkillType}", Amount = 30 };

        static void Enter()
        {
            Person.Press(Keys.Enter);
            Person.Wait(1.5f);
        }
    }

    [Fact]
    public void The_stash_is_emptied_chest_by_chest_and_closes_behind_the_last()
    {
        for (var i = 0; i < 2; i++)
            Player.Rewards.StashedChests.Add(new(new() { Source = RewardSourceType.BossEncounter, Chest = ChestType.Silver, CurrentState = RewardState.Locked, Contents = [Some(ResourceType.Coin, 700)] }));
        // One key for two chests: the first can be opened with it, the second can only be
        // discarded.
        Player.Resources.ResourceAmounts[ResourceType.Key] = 1;
        var coins = this[ResourceType.Coin];
        StashChestsContent.Open();
        Person.Wait(1);

        Person.Click("OPEN WITH KEY");
        Person.Wait(1.5f);
        Person.Press(Keys.Escape);
        Person.Wait(1);
        Assert.Equal((coins + 700, 0), (this[ResourceType.Coin], this[ResourceType.Key]));
        // The stash must still be open for the second chest, or this click would find no button.
        Person.Click("DISCARD");
        Person.Wait(1.5f);
        Person.Press(Keys.Escape);
        Person.Wait(1);
        // A discarded chest gives something too, but less is promised here: any amount above the
        // first chest's 700 will do.
        Assert.True(this[ResourceType.Coin] > coins + 700);
        Assert.Equal((0, 0, 0), (Player.Rewards.StashedChests.Count, Player.Rewards.UnclaimedRewards.Count, Binder.MenuSystem.GetActiveMenuStackSize()));
    }

    [Fact]
    public void An_offer_tells_its_chances_and_is_bought_once_by_who_can_pay()
    {
        var (bought, refused) = (0, 0);
        // The weights add up to 4, so 1, 1 and 2 make 25%, 25% and 50%.
        var table = new LootTable<ItemRarity> { Entries = [new() { Value = ItemRarity.Common, Weight = 1 }, new() { Value = ItemRarity.Rare, Weight = 1 }, new() { Value = ItemRarity.Epic, Weight = 2 }] };
        Offer(1_000_000);
        Person.Click("Info");
        // A text that is nothing but a percent sign is left out by the length check.
        Assert.Equal(["25%", "25%", "50%"], Person.Reads().FindAll(text => text.EndsWith('%') && text.Length > 1));
        // The price of a million is written as 1.00M and is more than the player has. The click
        // must not buy; Escape and Close then lead out, and the refusal is reported once.
        Person.Click("1.00M");
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Person.Click("Close");
        Assert.Equal((0, 1), (bought, refused));

        Offer(10);
        Person.Click("10");
        // Buying must not report a refusal as well, so that count stays at the 1 from the first
        // offer.
        Assert.Equal((1, 1), (bought, refused));

        void Offer(long gems)
        {
            RewardPopupContent.Open(new()
            {
                Title = "Offer", Cost = new(ResourceType.Gem, gems), DropRateLootTable = table, OkCallback = () => bought++, CancelCallback = () => refused++,
            });
            Person.Wait(0.5f);
        }
    }
}
