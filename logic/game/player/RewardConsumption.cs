/*
 * Hands out the contents of one reward on behalf of a player command. Run first notes the hero's
 * best item powers, then passes each usable entry to Grant, which picks a way by category: items
 * are rolled and perhaps sold at once, cards are added and settled, cosmetics are unlocked or
 * converted. Changes go through the owning command, and rolls use its random source, so the order
 * of entries and of rolls affects the result. What was claimed or converted is noted in the two
 * dictionaries where the caller gave them.
 */
namespace GameLogic;

partial class BasePlayerCommand
{
    /// <summary>One reward on its way into the player's hands, entry by entry.</summary>
    sealed class RewardConsumption(
        BasePlayerCommand command, Reward reward, Dictionary<RewardEntry, ItemInstance> outClaimed,
        Dictionary<RewardEntry, CmdConsumeReward.RewardEntryConversionResult> outConverted)
    {
        readonly DynamicConfiguration m_dc = command.m_cc.DynamicConfig;
        readonly StaticConfiguration m_sc = command.m_cc.StaticConfig;
        readonly SynchronizedRandom m_random = command.m_random;
        readonly Player m_player = command.Player;
        /// <summary>
        /// Filled once at the start of Run and read by RollPower, which takes a missing type as 0
        /// and lifts it to the minimum drop power.
        /// </summary>
        readonly Dictionary<ItemType, int> m_bestPowers = [];
        int m_averageBestPower;

        /// <summary>A chest's patience with an unlucky player pays once in each reward.</summary>
        bool m_pityHasPaid;

        string Source => TrackingEvent.Lower(reward.Source);
        bool ComesFromBoss => reward.Source is RewardSourceType.BossEncounter or RewardSourceType.BossEncounter_Torvane or RewardSourceType.AutoWin;

        public void Run()
        {
            var hero = m_player.Characters.ActiveCharacter;
            // Both powers are taken before anything is granted, so a strong item from this reward
            // does not raise the base for the next one.
            m_averageBestPower = hero.GetAverageAlltimeHighestItemPower(rarityNormalized: true, m_dc);
            hero.HeroStats.GetHighestEncounteredItemPowers(m_bestPowers, rarityNormalized: true, m_dc);
            foreach (var entry in reward.Contents)
            {
                // Consumed entries are passed over, so running the same reward again does not
                // grant them twice.
                if (entry == null || entry.Consumed) continue;
                if (!entry.Disabled && entry.IsKnown(m_sc, m_dc)) Grant(entry);
                // Disabled and unknown entries are used up as well, though they give nothing.
                entry.Consumed = true;
            }
            // Waits until the loop is over: misses before the lucky entry have raised the count,
            // and this clears them together with it.
            if (m_pityHasPaid) m_player.PitySystem.ResetOpenedChestsItemsCount(reward.Chest);
            // The gains are looked up by the reward's source, the same one Grant passes to
            // AlterResources, so this has to come after the loop.
            if (command.m_cc.KeepsTrackingEvents && reward.Contents.Exists(static entry => entry?.Category == RewardCategory.Resource))
                DescribeGains(command.FindGains(reward.Source).Payload);
        }

        void DescribeGains(Dictionary<string, object> gains)
        {
            gains["pity_award"] = reward.Metadata.IsFakeCompanionReward ? "true" : "false";
            if (reward.Metadata.ContributorCount is { } count) gains["companion_used_by"] = $"{count}";
        }

        void Grant(RewardEntry entry)
        {
            switch (entry.Category)
            {
                case RewardCategory.Item: GrantItem(entry); break;
                case RewardCategory.Resource: command.AlterResources(entry.GetIdAsResourceType(), entry.Amount, manualVisualization: true, null, reward.Source); break;
                case RewardCategory.Skill: GrantSkill(entry); break;
                case RewardCategory.Talent: GrantTalent(entry); break;
                case RewardCategory.Pet: GrantPet(entry); break;
                case RewardCategory.ItemCosmetic:
                    GrantCosmetic(entry, command.HeroItems.IsCosmeticUnlocked(entry.Id), new CmdUnlockItemCosmetic { CosmeticId = entry.Id, Source = entry.SourceForTracking });
                    break;
                case RewardCategory.PetCosmetic:
                    GrantCosmetic(entry, m_player.Pets.IsCosmeticUnlocked(entry.Id), new CmdUnlockPetCosmetic { CosmeticId = entry.Id, Source = entry.SourceForTracking });
                    break;
                case RewardCategory.HeroCosmetic:
                    var cosmetic = entry.GetIdAsHeroCosmeticId();
                    GrantCosmetic(entry, m_player.HeroCosmetics.IsHeroCosmeticUnlocked(cosmetic), new CmdUnlockHeroCosmetic { HeroCosmeticId = cosmetic, Source = entry.SourceForTracking });
                    break;
                case RewardCategory.Boost:
                    var boost = entry.GetIdAsBoostType();
                    // Starts the boost only when it is no guild boost and the characters already
                    // hold an instance of its type. Otherwise the entry is used up without effect.
                    if (!ConfigBoosts.GetTemplate(boost).IsGuildBoost && m_player.Characters.GetFirstBoostInstanceOfType(boost) != null)
                        command.ExecuteEmbedded(new CmdStartBoost { BoostType = boost });
                    break;
                case RewardCategory.TowerAbility:
                    m_player.Strongholds.CurrentStronghold?.ClaimedTowerAbilities.Add(entry.GetIdAsTowerAbilityType());
                    break;
            }
        }

        void GrantSkill(RewardEntry entry)
        {
            var type = entry.GetIdAsSkillType();
            var skill = m_player.Characters.GetFirstSkillInstanceOfType(type);
            if (skill == null) return;

            // The cards are added first and trimmed afterwards by SettleCards, so statistics and
            // tracking count the full amount, surplus included. A skill the characters do not have
            // ends the grant above, before anything is counted.
            skill.Duplicates += (int)entry.Amount;
            m_player.GetHeroStats().UpdateSkillCardsGain(type, entry.Amount);
            command.Track(() => TrackingEvent.CreateReceiveSkillEvent(type, entry.Amount, Source));
            SettleCards(entry, skill, m_dc.Balance.DuplicatesRequiredForSkillMaxLevel(skill.Level), new CmdLevelUpSkill { SkillType = type });
        }

        void GrantTalent(RewardEntry entry)
        {
            var type = entry.GetIdAsTalentType();
            var talent = m_player.Characters.GetFirstTalentInstanceOfType(type);
            if (talent == null) return;

            talent.Duplicates += (int)entry.Amount;
            m_player.GetHeroStats().UpdateTalentCardsGain(type, entry.Amount);
            command.Track(() => TrackingEvent.CreateReceiveTalentEvent(type, entry.Amount, Source));
            SettleCards(entry, talent, m_dc.Balance.DuplicatesRequiredForTalentMaxLevel(talent.Level), new CmdLevelUpTalent { TalentType = type });
        }

        void GrantPet(RewardEntry entry)
        {
            var pet = m_player.Pets.GetFirstInstanceWithId(entry.Id);
            if (pet == null) return;

            pet.Duplicates += (int)entry.Amount;
            m_player.GetHeroStats().UpdatePetCardsGain(entry.Id, entry.Amount);
            command.Track(() => TrackingEvent.CreateReceivePetEvent(pet, entry.Amount, Source));
            SettleCards(entry, pet, m_dc.Balance.DuplicatesRequiredForPetMaxLevel(pet.Level), new CmdLevelUpPet { PetCharacterId = entry.Id });
        }

        /// <summary>Cards that no level will ever need turn into something else. A first card unlocks.</summary>
        void SettleCards(RewardEntry entry, Card card, int needed, ClientInitiatedPlayerCommand levelUp)
        {
            // With 25 cards, 10 gained and 30 needed, 35 - 30 leaves a surplus of 5 and the card
            // keeps 30. Below the need the surplus is 0 and nothing is taken.
            var surplus = Math.Max(card.Duplicates - needed, 0);
            card.Duplicates -= surplus;
            // The surplus is already gone from the card here, so after a rank up it is dropped
            // without anything in return.
            if (surplus > 0 && reward.Source != RewardSourceType.RankUp)
            {
                var conversion = m_dc.Balance.OverflownCardDuplicateConversion;
                Convert(entry, new(conversion.ResourceType, conversion.Convert(surplus)), surplus);
            }
            if (!card.CanUnlock(m_dc)) return;

            // The unlock runs as part of this command, and the vendor's cards are checked only
            // after it, when the card's new state is in place.
            command.ExecuteEmbedded(levelUp);
            command.ExecuteEmbedded(new CmdRerollInvalidVendorCards());
        }

        void GrantCosmetic(RewardEntry entry, bool isUnlocked, ClientInitiatedPlayerCommand unlock)
        {
            // A cosmetic the player already has is converted only while the switch allows it;
            // otherwise the entry gives nothing.
            if (!isUnlocked) command.ExecuteEmbedded(unlock);
            else if (m_dc.KillSwitches.DuplicateCosmeticConversionEnabled) Convert(entry, m_dc.Balance.CosmeticDuplicateConversion);
        }

        void Convert(RewardEntry entry, KeyValuePair<ResourceType, long> into, int cards = 0)
        {
            // A conversion that comes to less than one whole unit gives nothing and is not
            // reported to the caller either.
            if (into.Value < 1) return;

            command.AlterResources(into.Key, into.Value);
            if (outConverted != null) outConverted[entry] = new() { CardDuplicatesConverted = cards, Resources = [into] };
        }

        void GrantItem(RewardEntry entry)
        {
            var template = m_sc.ItemDatabase.GetItem(entry.Id);
            // A fixed power skips the roll and draws no random number for it. Either way the
            // result is held within the general item limits, after RollPower has applied the
            // limits for drops.
            var power = Math.Clamp(entry.FixedPower ?? RollPower(template), m_dc.Items.MinimumPower, m_dc.Items.MaximumPower);
            // Must come before the item is made, because a lucky roll on a luxury chest can
            // replace entry.Id. The template and the power still come from the id the entry had
            // before.
            var isAncient = RollAncient(entry, template);
            // The pity flag is copied here because it is cleared at the end of this method. Only
            // the first item of the reward is thus tracked as owed to pity.
            var (wasPity, wasFeatured) = (reward.Metadata.PityTimerTriggered == true, command.HeroItems.UniversallyFeaturedItemIds.Contains(entry.Id));
            var ii = command.GainItemInstance(entry.Id, power, reward.Source, out var wasLuckyCharmed, isAncient, reward.Metadata.GuaranteedMint);
            ii.Identified = true;
            if (outClaimed != null) outClaimed[entry] = ii;
            command.Track(() => TrackingEvent.CreateReceiveItemEvent(ii, Source, wasPity, wasFeatured, wasLuckyCharmed, reward.Metadata.MaximumItemPower ?? m_dc.Items.MaximumDropPower));

            // A lucky charmed item is kept whatever the preferences say. One that is sold still
            // stands in outClaimed, with its price in outConverted.
            if (!wasLuckyCharmed && m_player.Preferences.IsItemAutoSellEnabled(m_dc, reward, ii.GetRarity(), ii.Mint)) SellAtOnce(entry, ii);
            if (reward.Metadata.PityTimerTriggered == true) reward.Metadata.PityTimerTriggered = false;
        }

        void SellAtOnce(RewardEntry entry, ItemInstance ii)
        {
            // The sale happens even when nobody asks for conversions; only the report below is
            // left out. The index is looked up now, as the item has only just been added.
            var price = (Reward)command.ExecuteEmbedded(new CmdSellItem { ItemInstanceIdx = command.HeroItems.GetNonEquippedItemInstanceIndex(ii) });
            if (outConverted == null) return;

            var resources = price.Contents.Where(part => part.Category == RewardCategory.Resource);
            outConverted[entry] = new() { Resources = [.. resources.Select(part => KeyValuePair.Create(part.GetIdAsResourceType(), part.Amount))] };
        }

        int RollPower(ItemTemplate template)
        {
            var items = m_dc.Items;
            // A boss drop may build on the average over the hero's items, other drops on the best
            // of the same type.
            var best = ComesFromBoss && m_dc.Loot.BossEncounterItemDropPowerUsesGlobalBest
                ? m_averageBestPower
                : Math.Max(m_bestPowers.GetValueOrDefault(template.Type), items.MinimumDropPower);
            // Say best is 100, the offset 5 and a boss adds 10 for rarity: 115. A reward maximum
            // of 110 brings it to 110. The last clamp has the final word, so a reward maximum
            // below the drop minimum still gives the minimum.
            var power = Math.Max(best + m_dc.Loot.DefaultItemDropPowerOffsetTable.Roll(m_random).Value, items.MinimumDropPower);
            if (ComesFromBoss) power += template.GetRarityConfig(m_dc).PowerOffset;
            return Math.Clamp(Math.Min(power, reward.Metadata.MaximumItemPower ?? power), items.MinimumDropPower, items.MaximumDropPower);
        }

        bool RollAncient(RewardEntry entry, ItemTemplate template)
        {
            var loot = m_dc.Loot;
            // The cases are tried in order and the first that fits decides. Certain ones return
            // before any random number is drawn.
            if (reward.Chest is ChestType.Ancient or ChestType.LegendaryAncient || reward.Metadata.GuaranteedAncient) return true;
            // Does not fall through to the later rates: without a node to take a rate from, the
            // item is not ancient.
            if (reward.Chest == ChestType.Silver || reward.Source == RewardSourceType.AutoWin) return AncientRateOfNode() is { } rate && Roll(template, rate);
            if (m_dc.Chests.TournamentChests.Contains(reward.Chest)) return Roll(template, loot.AncientDropRateTournamentChests);
            // Once pity has paid, further items of the same chest go on to the rate of the
            // reward's source, or are not ancient if it has none.
            if (!m_pityHasPaid && loot.AncientDropRateChests.TryGetValue(reward.Chest, out var pity)) return RollWithPity(entry, template, pity);
            return loot.AncientDropRateSource.TryGetValue(reward.Source, out var sourceRate) && Roll(template, sourceRate);
        }

        bool RollWithPity(RewardEntry entry, ItemTemplate template, ConfigLoot.ChestsAncientPity pity)
        {
            // A miss raises the count at once, so the next item in the same chest is already
            // rolled with the higher count.
            if (!Roll(template, m_player.PitySystem.CalculateAncientDropRate(reward.Chest, pity, 1)))
            {
                m_player.PitySystem.IncreaseOpenedChestsItemsCount(reward.Chest);
                return false;
            }
            m_pityHasPaid = true;
            var wanted = command.HeroItems.AncientLuckyCharmedItemIds;
            if (reward.Chest == ChestType.Luxury && wanted.Count > 0)
            {
                // Swaps the entry for one of the items the player wished for and takes that one
                // off the list, so the same wish is not granted again.
                var index = m_random.Range(0, wanted.Count);
                entry.Id = wanted[index];
                wanted.RemoveAt(index);
            }
            return true;
        }

        bool Roll(ItemTemplate template, int rate) => m_dc.Loot.GetAncientRollResult(template.Rarity, rate, m_random);

        /// <summary>
        /// Null when the reward names no node that can be found, which RollAncient takes as no
        /// chance at all.
        /// </summary>
        int? AncientRateOfNode() => Udi.TryParse(reward.Metadata.DropUdi, m_player, out var node) ? node.GetAncientDropRate(m_dc) : null;
    }
}
