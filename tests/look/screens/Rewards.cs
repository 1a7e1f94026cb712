/*
 * Builds rewards and puts them before the loot ceremony, the stash and the chest popups. Chest
 * does most of the work: the word decides whether the chest is locked, open or left out, and which
 * entries stay in it, or takes the separate path of a real level-up. For the words that play
 * through, Touch runs as a coroutine beside the ceremony and clicks it. The other samples fill the
 * player's stash or describe a chest type from the game's configs.
 */
namespace Look;

static class RewardSamples
{
    /// <summary>"./look Assets/Menu/LootCeremony locked" shows a chest without a key, "prize" its first piece,
    /// "card" one for a skill, "surplus" one that nobody needs any more, and "summary" all of them. "opening" goes through it, a touch each second,
    /// "first" through the first weapon of the game, and "level" through what a new level brings.</summary>
    [Sample(MenuContentType.LootCeremony)]
    static object Chest()
    {
        var player = GameLogic.Binder.GameState.Player;
        // Started before the ceremony's parameters are returned; the first touch comes a second
        // later.
        if (Gallery.Word is "opening" or "first" or "level") View.Binder.MenuSystem.StartRoutine(Touch());
        if (Gallery.Word == "level")
        {
            player.Resources.ResourceAmounts[ResourceType.Xp] = 100_000;
            // The command runs as the constructor's argument, before the initializer reads
            // player.Rank, so Level is the rank after it. The cast needs MutateResult to hold a
            // Reward.
            return new LootCeremony.InputParameters((Reward)GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRankUpPlayer()).MutateResult!)
            {
                SkipRewardClaiming = true, Level = player.Rank, OverrideBanderollText = Loca.UiPromptLevelUp.ToUpperLoca(),
            };
        }
        // The order of Contents matters, as the removals below go by index: two weapons, the
        // skill, then four resources.
        var reward = new Reward
        {
            Source = RewardSourceType.BossEncounter, Chest = Gallery.Word is "prize" or "card" or "surplus" or "summary" ? ChestType.NONE : ChestType.Silver,
            CurrentState = Gallery.Word == "locked" ? RewardState.Locked : RewardState.Unlocked,
            Contents =
            [
                new() { Category = RewardCategory.Item, Id = "Weapon028" },
                new() { Category = RewardCategory.Item, Id = "Weapon032" },
                new() { Category = RewardCategory.Skill, Id = $"{player.Characters.ActiveCharacter.Skills.Instances[2].SkillType}", Amount = 12 },
                new() { Category = RewardCategory.Resource, Id = "Coin", Amount = 1250 },
                new() { Category = RewardCategory.Resource, Id = "ShardFire", Amount = 40 },
                new() { Category = RewardCategory.Resource, Id = "Gem", Amount = 25 },
                new() { Category = RewardCategory.Resource, Id = "Xp", Amount = 340 },
            ],
        };
        // Takes out the second weapon and the skill, so Weapon028 and the resources stay.
        if (Gallery.Word == "first") reward.Contents.RemoveRange(1, 2);
        // Takes out both weapons, which moves the skill to index 0, where the conversion below
        // looks for it.
        if (Gallery.Word is "card" or "surplus") reward.Contents.RemoveRange(0, 2);
        player.Rewards.UnclaimedRewards.Add(reward);
        var challenge = App.Binder.DynamicConfig.Bounties.BountyTemplates.Find(static bounty => bounty.Category == BountyCategory.BossChallenge)!;
        player.Bounties.Instances.Add(new() { Id = challenge.Id, StartReferenceValue = -3 });
        // Runs after the Add, so that the new bounty is in the list when the config is handed in.
        player.Bounties.Inject(App.Binder.DynamicConfig);
        // The conversion is keyed by the entry object itself, so it must be taken from this same
        // reward; it turns 12 duplicates into 600 coins.
        return new LootCeremony.InputParameters(reward)
        {
            SkipHighlighting = Gallery.Word == "summary",
            OverrideConvertedRewardEntries = Gallery.Word == "surplus" ? new Dictionary<RewardEntry, CmdConsumeReward.RewardEntryConversionResult>
            {
                [reward.Contents[0]] = new() { CardDuplicatesConverted = 12, Resources = [new(ResourceType.Coin, 600)] },
            } : null,
        };
    }

    [Sample(MenuContentType.LootCeremonySimple)]
    static object AtAGlance() => new LootCeremonySimple.InputParameters(new() { Contents = [new() { Category = RewardCategory.Resource, Id = "Gem", Amount = 25 }] }) { PromptText = Loca.ConquestNodeFirstTimeCompletion };

    /// <summary>
    /// Has no end of its own and clicks once a second for as long as the MenuSystem keeps the
    /// routine running.
    /// </summary>
    static System.Collections.IEnumerator Touch()
    {
        for (; ; )
        {
            yield return Wait.RealSeconds(1);
            View.Binder.MenuContentResources.GetSharedResource<LootCeremony>().OnPointerClick(new());
        }
    }

    [Sample(MenuContentType.RewardStashTooltip)]
    static object? PutAside()
    {
        var (stash, resources) = (GameLogic.Binder.GameState.Player.Rewards.StashedRewards, new[] { "Coin", "Coin", "ShardFire", "Xp", "Gem" });
        // Each reward holds a resource and a weapon, numbered by position: the second "Coin" comes
        // as 101 with Weapon011, and "Gem", the last, as 104 with Weapon014.
        if (Gallery.Word != "empty")
            stash.AddRange(resources.Select(static (id, i) => new Reward { Contents = [new() { Category = RewardCategory.Resource, Id = id, Amount = 100 + i }, new() { Category = RewardCategory.Item, Id = $"Weapon0{10 + i}", Amount = 1 }] }));
        return null;
    }

    /// <summary>
    /// Enum.Parse minds upper and lower case and throws for a word that is no ChestType.
    /// </summary>
    [Sample(MenuContentType.ChestInfoPopupContent)]
    static object? Contents() => new ChestInfoPopupContent.InputParameters(Gallery.Word == null ? ChestType.Luxury : Enum.Parse<ChestType>(Gallery.Word));

    [Sample(MenuContentType.StashChestsContent)]
    static object? Stash()
    {
        var player = GameLogic.Binder.GameState.Player;
        for (var i = 0; i < 3; i++) player.Rewards.StashedChests.Add(new(new() { Chest = ChestType.Silver, Source = RewardSourceType.BossEncounter, Metadata = new() { MaximumItemPower = 40 } }));
        return null;
    }

    /// <summary>With a word the chest of that name.</summary>
    [Sample(MenuContentType.RewardPopupContent)]
    static object? Offer()
    {
        // A wrong name throws here, and the chest also needs an entry in ChestTypeVisualConfigs,
        // which is read by key.
        var chest = Gallery.Word == null ? ChestType.Luxury : Enum.Parse<ChestType>(Gallery.Word);
        var look = ConfigUi.ChestTypeVisualConfigs[chest];
        var (dc, sc) = (App.Binder.DynamicConfig, App.Binder.StaticConfig);
        // Title, text, look and loot follow the chest, while ribbon, power text and cost are the
        // same for any.
        return new RewardPopupContent.InputParameters
        {
            ChestType = chest, Title = look.NameLoca, Text = dc.Chests.GetChestConfig(chest).GetDescriptionLoca(chest) ?? "", Floater = look.FloaterOpened, FloaterScale = look.Scale,
            OfferRibbonText = "-30%", PowerText = "+5", Cost = new(ResourceType.Gem, 450),
            LootCarousel = dc.Chests.GetChestConfig(chest).GetPotentialItemsDisclosure(dc, sc), DropRateLootTable = dc.Chests.GetChestConfig(chest).GetRarityDisclosure(dc, sc),
        };
    }
}
