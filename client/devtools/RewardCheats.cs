/*
 * Gives the player resources, items, skills, pets and looks, or takes them away, by way of cheat
 * commands. All pass through Execute, which the cheats for progress and events use too. Resources
 * come down to Gain, and several kinds at once to GainEach. Where a kind is chosen first and an
 * amount second, CheatStringPickerContent asks again and its callback does the work; an answer
 * that is no number is ignored.
 */
namespace View;

/// <summary>Whatever a player can own.</summary>
static class RewardCheats
{
    static Player Player => GameLogic.Binder.GameState.Player;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    /// <summary>The game waits for each.</summary>
    const int MostAtOnce = 1000;

    /// <summary>A refusal is told and forgotten: it must not stop the commands of the game.</summary>
    public static void Execute(BasePlayerCommand command)
    {
        // With custom handling the refusal is looked for in the result, and only its message is
        // shown. Nothing is returned, so a cheat of several commands goes on to the next after a
        // refusal.
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(command, customValidationHandling: true).Exception is { } refusal) Cheat.Tell(refusal.Message);
    }

    /// <summary>
    /// A negative amount takes away; LoseEverything is built on that.
    /// </summary>
    public static void Gain(ResourceType type, long amount) => Execute(new CmdCheatGainResources { ResourceType = type, Amount = amount });

    [Cheat("Rewards", "Gems", Question = "Gain Gems", Choices = [10, 25, 50, 1000, 10000, 99999])]
    static void GainGems(int amount) => Gain(ResourceType.Gem, amount);

    [Cheat("Rewards", "Coins", Question = "Gain Coins", Choices = [100, 1000, 10000, 999999])]
    static void GainCoins(int amount) => Gain(ResourceType.Coin, amount);

    /// <summary>
    /// The first choice is the type itself, so the amount needs a second question.
    /// </summary>
    [Cheat("Rewards", "Any resource")]
    static void GainResource(ResourceType type) =>
        CheatStringPickerContent.Ask($"Gain {type}", ["1", "10", "100", "1000", "100000"], amount => { if (long.TryParse(amount, out var number)) Gain(type, number); });

    /// <summary>
    /// Each of the four kinds gets the full amount: 100 means 400 shards in all.
    /// </summary>
    [Cheat("Rewards", "Shards", Question = "Gain Shards", Choices = [100, 250, 500, 10000])]
    static void GainShards(int amount) => GainEach([ResourceType.ShardFire, ResourceType.ShardFrost, ResourceType.ShardPhysical, ResourceType.ShardVoid], amount);

    [Cheat("Rewards", "Power stones", Question = "Gain all Power Stones", Choices = [1, 5, 10, 50, 100])]
    static void GainPowerStones(int amount) => GainEach(Dc.Resources.PowerStones, amount);

    /// <summary>
    /// One command for each kind, so the refusal of one does not keep the others from being given.
    /// </summary>
    static void GainEach(IEnumerable<ResourceType> types, long amount)
    {
        foreach (var type in types) Gain(type, amount);
    }

    [Cheat("Rewards", "A lot of everything")]
    static void GainALotOfEverything()
    {
        GainAllItems();
        // 50000 of every kind but these three. Experience is among them, so the rank is not pushed
        // up.
        GainEach(Enum.GetValues<ResourceType>().Except([ResourceType.NONE, ResourceType.Xp, ResourceType.ShardRandom]), 50000);
    }

    [Cheat("Rewards", "Lose everything")]
    static void LoseEverything()
    {
        // Works on a copy, because Gain changes the amounts during the loop and a dictionary that
        // gains entries cannot be enumerated further. An amount of 120 is met with -120;
        // experience is kept.
        foreach (var (type, amount) in Player.Resources.ResourceAmounts.ToList())
            if (type != ResourceType.Xp) Gain(type, -amount);
    }

    [Cheat("Rewards", "Chests", Question = "Which chest?")]
    static void GainChests(ChestType chest) =>
        CheatStringPickerContent.Ask($"{chest} Chests", ["1", "5", "10", "20", "50"], amount =>
        {
            // A typed 5000 becomes 1000.
            if (int.TryParse(amount, out var number)) Execute(new CmdCheatGainChests { ChestType = chest, Amount = Math.Min(number, MostAtOnce) });
        });

    [Cheat("Rewards", "Mystery box")]
    static void GainMysteryBox()
    {
        // The box must be active before either way of getting it. In a running dungeon it is
        // announced at the hero's place, to be opened there; otherwise its reward is claimed at
        // once.
        Execute(new CmdCheatActivateAdPlacement { Placement = AdPlacement.TaskPanelMysteryBox });
        // Where nobody brings advertisements, it could never be opened.
        if (MysteryBox.IsThere && GameLogic.Binder.GameState is { GameplayRunning: true, ActiveDungeon.PlayerCharacter: var hero }) GameLogic.Binder.EventBus.MysteryBoxGained(hero.Position);
        else Execute(new CmdCheatClaimAdRewards { Placement = AdPlacement.TaskPanelMysteryBox });
    }

    /// <summary>
    /// The reward of first place, marked as coming from Rumble.
    /// </summary>
    [Cheat("Rewards", "Rumble reward")]
    static void GainRumbleReward() => GainReward(App.Binder.GlobalDynamicConfiguration.Rumble.GetRewardsForStanding(1), RewardSourceType.Rumble);

    /// <summary>
    /// Takes the first tier in the configuration, so there must be at least one. The source is
    /// marked as a cheat, unlike the Rumble reward.
    /// </summary>
    [Cheat("Rewards", "Tournament reward")]
    static void GainTournamentReward() => GainReward(App.Binder.GlobalDynamicConfiguration.Tournaments.TournamentTierConfigurations[0].Rewards, RewardSourceType.Cheat);

    /// <summary>It is shown at home, like all that waits there.</summary>
    static void GainReward(List<RewardBlueprint> blueprints, RewardSourceType source) =>
        Execute(new CmdCheatGainReward { Reward = RewardFactory.InstantiateMultipleBlueprints(blueprints, source, Player, Dc, App.Binder.StaticConfig, Binder.EngineRandom) });

    [Cheat("Rewards", "Any item", Question = "Which item?", ChoicesFrom = nameof(ItemNames))]
    static void GainItem(string id)
    {
        // An unknown id stops here, before a reward is made from it.
        if (!App.Binder.StaticConfig.ItemDatabase.HasEntry(id)) return;

        var rewards = Player.Rewards.UnclaimedRewards;
        Execute(new CmdCheatGainReward { Reward = new() { Source = RewardSourceType.Cheat, Contents = [new() { Category = RewardCategory.Item, Id = id, Amount = 1 }] } });
        // Takes the reward just given out of the waiting ones, so that the item is owned at once.
        // The count is read after the first command, and the new reward has to stand last: with 3
        // waiting before, it is at index 3.
        Execute(new CmdConsumeReward { IdxUnclaimedRewards = rewards.Count - 1 });
    }

    /// <summary>
    /// Names may repeat, so the id is shown beside each, and the id is what comes back.
    /// </summary>
    static IEnumerable<(string, string)> ItemNames() => App.Binder.StaticConfig.ItemDatabase.GetAllItems().Select(item => ($"{item.NameLoca} ({item.Id})", item.Id));

    /// <summary>
    /// The items come at a level equal to the player's present rank.
    /// </summary>
    [Cheat("Rewards", "All items")]
    public static void GainAllItems() => Execute(new CmdCheatGainAllItems { Level = Player.Rank });

    [Cheat("Rewards", "Power of all items", Question = "Choose item power", Choices = [20, 50, 100, 150, 200, 300, 400])]
    static void SetItemPower(int power) => SetItemPower(power, false);

    [Cheat("Rewards", "Power of worn items", Question = "Choose item power", Choices = [20, 50, 100, 150, 200, 300, 400])]
    static void SetWornItemPower(int power) => SetItemPower(power, true);

    /// <summary>
    /// The power is held between the limits of the configuration. If the maximum were 300, a choice
    /// of 400 would give 300.
    /// </summary>
    static void SetItemPower(int power, bool onlyEquipped) =>
        Execute(new CmdCheatSetAllItemPowerLevel { TargetPower = Math.Clamp(power, Dc.Items.MinimumPower, Dc.Items.MaximumPower), OnlyEquipped = onlyEquipped });

    /// <summary>
    /// Differs from the next cheat only in ResetDuplicates, which that one leaves at its default.
    /// </summary>
    [Cheat("Rewards", "Skills & talents", Question = "Set skills & talents to level", Choices = [1, 4, 5, 9, 10])]
    static void SetSkillLevel(int level) => Execute(new CmdCheatSetSkillsAndTalentsLevel { TargetLevel = level, ResetDuplicates = true });

    [Cheat("Rewards", "Skills, next level due", Question = "Set skills & talents to level", Choices = [1, 4, 5, 9, 10])]
    static void SetRisingSkillLevel(int level) => Execute(new CmdCheatSetSkillsAndTalentsLevel { TargetLevel = level });

    /// <summary>
    /// The same pair as for the skills: this one sets ResetDuplicates, the next does not.
    /// </summary>
    [Cheat("Rewards", "Pets", Question = "Set pets to level", Choices = [1, 4, 5, 9, 10])]
    static void SetPetLevel(int level) => Execute(new CmdCheatSetPetsLevel { TargetLevel = level, ResetDuplicates = true });

    [Cheat("Rewards", "Pets, next level due", Question = "Set pets to level", Choices = [1, 4, 5, 9, 10])]
    static void SetRisingPetLevel(int level) => Execute(new CmdCheatSetPetsLevel { TargetLevel = level });

    [Cheat("Rewards", "XP levels", Question = "How many levels?", Choices = [1, 10, 50, 100])]
    static void GainLevels(int count)
    {
        // One level a turn, because the experience needed depends on the rank, which the turn
        // before may have raised. The full need is given whatever the player has already, so
        // earlier experience is left over. More than 1000 turns are cut to 1000.
        for (var i = 0; i < Math.Min(count, MostAtOnce); i++)
        {
            Gain(ResourceType.Xp, Dc.Balance.XpRequiredForPlayerRankUp(Player.Rank));
            // Where no further rank can be had the experience is still given, but the command is
            // not sent.
            if (Player.CanRankUp(Dc.Balance)) Execute(new CmdRankUpPlayer());
        }
    }

    [Cheat("Rewards", "All looks")]
    static void UnlockLooks()
    {
        // Looks of the hero are unlocked one by one, skipping those already owned; items and pets
        // have one command each for all of theirs.
        foreach (var cosmetic in ConfigHeroCosmetics.HeroCosmetics)
            if (!Player.HeroCosmetics.IsHeroCosmeticUnlocked(cosmetic.Id)) Execute(new CmdUnlockHeroCosmetic { HeroCosmeticId = cosmetic.Id });
        Execute(new CmdCheatUnlockAllItemCosmetics());
        Execute(new CmdCheatUnlockAllPetCosmetics());
    }

    [Cheat("Rewards", "All titles")]
    static void UnlockTitles() => Execute(new CmdCheatUnlockTitles());

    /// <summary>
    /// This and the next cheat send the same command with the flag turned round, so each undoes the
    /// other.
    /// </summary>
    [Cheat("Rewards", "Items are mint")]
    static void MakeMint() => Execute(new CmdSetItemMintTag { IsMint = true });

    [Cheat("Rewards", "Items aren't mint")]
    static void MakeUsed() => Execute(new CmdSetItemMintTag { IsMint = false });
}
