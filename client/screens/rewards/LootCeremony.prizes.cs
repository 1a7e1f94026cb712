/*
 * Puts one reward entry on stage and decides how grand it looks. ShowPrize fills the prize cell,
 * texts, colours, conversion panel and card bar, then begins the prize step and lets ShowSource
 * bring in the chest. Burst plays sound and particles by the splendour that ShowPrize stored, so
 * it has to come after it. Describe and SplendourOf rate an entry separately, one for its words
 * and one for its light. FindCard and ShowCards handle skills, talents and pets, and leave in
 * m_rise the action that fills the bar.
 */
namespace View;

/// <summary>One piece of the reward: what it is, how rare, and what it does for the card that it belongs to.</summary>
partial class LootCeremony
{
    /// <summary>
    /// Legendary for both Describe and SplendourOf, so the words and the light agree on these.
    /// </summary>
    static readonly HashSet<ResourceType> s_rarest = [ResourceType.LegendaryVoucher, ResourceType.MintLeaf, ResourceType.LuckyCharm, ResourceType.StrongholdVoucher];
    /// <summary>
    /// Read by SplendourOf alone: Describe calls every resource outside s_rarest Epic, whether it
    /// is in here or not.
    /// </summary>
    static readonly HashSet<ResourceType> s_precious = [ResourceType.Token, ResourceType.EpicMark, ResourceType.CarnivalTicket, ResourceType.TowerCore];

    /// <summary>
    /// Null while the entry on show has no claimed item instance; each ShowPrize overwrites it.
    /// </summary>
    ItemInstance? m_prizeItem;

    /// <summary>How much of a feast it is.</summary>
    ItemRarity m_splendour;
    /// <summary>
    /// The effect last started by Burst, kept so that the next ShowPrize can stop it; null before
    /// the first one or without an effect system.
    /// </summary>
    PoolableParticleSystem? m_burst;

    void ShowPrize(RewardEntry entry)
    {
        // The same cell serves every prize, so an effect still following it would shine on the
        // next one. The effect is left alone once it follows something else.
        if (m_burst?.FollowTm == m_prize.Transform) Binder.EffectSystem!.StopFollowEffect(m_burst);
        Fill(m_prize, entry);
        var (rarity, kind, name) = Describe(entry);
        // May differ from the rarity above: a resource in none of the precious sets has its kind
        // written in the Epic colour, while its rays, glow and burst are Common.
        m_splendour = SplendourOf(entry);
        m_kind.Value = kind.ToUpperLoca();
        m_kind.Color = Tone.Rarities[(int)rarity].Light;
        m_prizeName.Value = name.ToUpperLoca();
        // Only resources have a description; for the rest the empty text hides the line.
        m_use.Value = entry.Category == RewardCategory.Resource ? ConfigUi.GetResourceTypeVisualConfig(entry.GetIdAsResourceType()).GetDescriptionLoca(entry.GetIdAsResourceType(), Dc) : "";
        (m_prizeName.Object.ActiveSelf, m_use.Object.ActiveSelf) = (name != "", m_use.Value != "");
        m_rays.Color = Tone.Rarities[(int)m_splendour].Light.WithAlpha(0.4f);
        m_glow.Color = Tone.Rarities[(int)m_splendour].Light.WithAlpha(0.6f);

        // The item really received, if there is one. Without it the power and the "better" mark
        // are both hidden.
        var item = m_prizeItem = m_claimedItemInstances.GetValueOrDefault(entry);
        m_power.Object.ActiveSelf = item != null;
        m_powerValue.Value = item == null ? "" : $"{item.GetEffectivePower(-1)}";
        m_better.Object.ActiveSelf = item != null && HeroWorth.IsBetter(Player.Characters.ActiveCharacter, item);
        // Starts hidden, with a note that only stands for prizes without a card: ShowCards turns
        // the bar on and overwrites the note.
        m_cards.Object.ActiveSelf = false;
        m_cardNote.Value = m_inputParams.OverrideHighlightDescription2 ?? "";
        m_conversion.Object.ActiveSelf = m_convertedRewardEntries.TryGetValue(entry, out var converted);
        if (converted != null)
        {
            // Items were sold, cards were in excess, and whatever is left counts as a duplicate
            // cosmetic.
            m_conversionStory.Value = entry.Category switch
            {
                RewardCategory.Item => Loca.CeremonyItemAutoSellDescription,
                RewardCategory.Skill or RewardCategory.Talent or RewardCategory.Pet => Loca.CeremonyExcessCardConversion,
                _ => Loca.CeremonyDuplicateCosmeticConversion,
            };
            m_conversionResources.Show(converted.Resources, (cell, gain) => cell.InitializeWithResource(gain.Key, gain.Value));
        }
        // Cleared before ShowCards, which leaves it unset for a card at its highest level;
        // otherwise the rise of the previous prize would remain.
        m_rise = null;
        if (FindCard(entry) is { } owned) ShowCards(entry, owned.Card, owned.Required, converted?.CardDuplicatesConverted ?? 0);
        // Read before Begin moves on to the prize step: a chest step still on screen means that
        // this is the first prize.
        var isFirst = m_chestStep.Object.ActiveSelf;
        Begin(m_prizeStep);
        ShowSource(isFirst);
    }

    /// <summary>The chest steps back and throws out one piece after another.</summary>
    void ShowSource(bool isFirst)
    {
        // The chest makes room for the conversion panel, so ShowPrize must have set that panel
        // before it calls this.
        m_source.Object.ActiveSelf = Reward.IsWrappedInsideChest && !m_conversion.Object.ActiveSelf;
        if (!m_source.Object.ActiveSelf) return;

        m_source.Sprite = ChestIcons.FindWideOpen(Reward.Chest);
        // The chest slides in with the first prize and only pulses for those that follow.
        if (isFirst) m_source.SlideIn(0, 1000).Spring(from: 2.1f);
        else m_source.Pulse(1.15f);
    }

    /// <summary>It lands. The rarer it is, the more it shines.</summary>
    void Burst()
    {
        m_tapToContinue.FadeIn(delay: SpeechBubbleMenu.TapToContinueDelay);
        Binder.AudioSystem?.PlaySfxGrp(AudioGroupType.SfxGrpUi_RewardSlamSmall);
        // Relies on the order of ItemRarity: whatever ranks at or above Legendary gets the second
        // sound on top of the slam.
        if (m_splendour >= ItemRarity.Legendary) Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardMagic);
        (m_prize.Backdrop.Enabled ? m_prize.Backdrop : m_prize.Icon).Shine();
        m_burst = Binder.EffectSystem?.PlayEffectFollow(m_prize.Transform, BurstOf(m_splendour));
    }

    /// <summary>Keys, gems, chips and what an event lets one collect come by the dozen.</summary>
    static ItemRarity SplendourOf(RewardEntry entry)
    {
        // Only resources are graded here; the rest keep the rarity that Describe gives them.
        if (entry.Category != RewardCategory.Resource) return Describe(entry).Rarity;

        var type = entry.GetIdAsResourceType();
        return s_rarest.Contains(type) ? ItemRarity.Legendary : s_precious.Contains(type) || Dc.Resources.PowerStones.Contains(type) ? ItemRarity.Epic : ItemRarity.Common;
    }

    /// <summary>
    /// Arms are tried from the top, so the second one catches what lies between Common and
    /// Legendary: Epic gives the rare explosion, Common the bling.
    /// </summary>
    static EffectType BurstOf(ItemRarity rarity) => rarity switch
    {
        >= ItemRarity.Legendary => EffectType.UI_LegendaryExplosion,
        > ItemRarity.Common => EffectType.UI_RareExplosion,
        _ => EffectType.UI_Bling,
    };

    /// <summary>
    /// Prefers the claimed instance, so that the cell shows the very item received and not just its
    /// entry.
    /// </summary>
    void Fill(RewardCell cell, RewardEntry entry)
    {
        if (m_claimedItemInstances.TryGetValue(entry, out var item)) cell.InitializeWithItemInstance(item);
        else cell.InitializeWithRewardEntry(entry);
    }

    /// <summary>
    /// Rarity colours the kind, and an empty name makes ShowPrize hide the name line. Resources and
    /// hero cosmetics carry their name as the kind, hence the empty third part; an unlisted
    /// category gives Common and two empty texts.
    /// </summary>
    static (ItemRarity Rarity, string Kind, string Name) Describe(RewardEntry entry)
    {
        var (items, characters) = (App.Binder.StaticConfig.ItemDatabase, App.Binder.StaticConfig.CharacterDatabase);
        switch (entry.Category)
        {
            case RewardCategory.Item:
                var item = items.GetEntry(entry.Id);
                return (item.Rarity, NameOf(item.Rarity), item.NameLoca);
            case RewardCategory.Resource:
                var look = ConfigUi.GetResourceTypeVisualConfig(entry.GetIdAsResourceType());
                // The name is singular for an amount of exactly 1, plural otherwise.
                return (s_rarest.Contains(entry.GetIdAsResourceType()) ? ItemRarity.Legendary : ItemRarity.Epic, entry.Amount == 1 ? look.NameLoca : look.NamePluralLoca, "");
            case RewardCategory.Skill: return (ItemRarity.Epic, Loca.SkillTitle, ConfigSkills.GetDefaultSharedData(entry.GetIdAsSkillType())!.NameLoca);
            case RewardCategory.Talent: return (ItemRarity.Epic, Loca.TalentTitle, ConfigTalents.GetTalentTemplate(entry.GetIdAsTalentType())!.NameLoca);
            case RewardCategory.Pet: return (ItemRarity.Legendary, Loca.PetTitle, characters.GetEntry(entry.Id).NameLoca);
            case RewardCategory.Boost: return (ItemRarity.Legendary, Loca.BoostTitle, ConfigBoosts.GetTemplate(entry.GetIdAsBoostType()).NameLoca);
            case RewardCategory.TowerAbility: return (ItemRarity.Legendary, Loca.StrongholdTowerUpgradeTitle, ConfigTowerAbilities.GetTemplate(entry.GetIdAsTowerAbilityType()).NameLoca);
            case RewardCategory.HeroCosmetic: return (ItemRarity.Epic, ConfigHeroCosmetics.GetHeroCosmetic(entry.GetIdAsHeroCosmeticId()).NameLoca, "");
            case RewardCategory.ItemCosmetic:
                var cosmetic = items.GetCosmetic(entry.Id)!;
                // A cosmetic has no rarity of its own here and borrows that of the item it
                // dresses.
                return (cosmetic.Item.Rarity, NameOf(cosmetic.Item.Rarity), $"{cosmetic.NameLoca}\n{Loca.ItemCosmeticTitle}");
            case RewardCategory.PetCosmetic:
                var coat = characters.GetCosmetic(entry.Id)!;
                return (ItemRarity.Legendary, coat.Character.NameLoca, $"{coat.NameLoca}\n{Loca.PetCosmeticTitle}");
            default: return (ItemRarity.Common, "", "");
        }

        static string NameOf(ItemRarity rarity) => ConfigUi.Items.ItemRarityVisualConfigs[rarity].NameLoca;
    }

    /// <summary>The player's own card of this kind, and how many a level asks for.</summary>
    static (Card Card, Func<int, int> Required)? FindCard(RewardEntry entry)
    {
        var hero = Player.Characters.ActiveCharacter;
        // Skills and talents are looked up on the active character, pets on the player. The
        // function in the last arm only completes the pair: its null card makes the method return
        // null.
        var (card, required) = entry.Category switch
        {
            RewardCategory.Skill => ((Card?)hero.Skills.Instances.Find(one => one.SkillType == entry.GetIdAsSkillType()), (Func<int, int>)Dc.Balance.DuplicatesRequiredForSkillLevelUp),
            RewardCategory.Talent => (hero.Talents.Instances.Find(one => one.TalentType == entry.GetIdAsTalentType()), Dc.Balance.DuplicatesRequiredForTalentLevelUp),
            RewardCategory.Pet => (Player.Pets.GetFirstInstanceWithId(entry.Id), Dc.Balance.DuplicatesRequiredForPetLevelUp),
            _ => (null, Dc.Balance.DuplicatesRequiredForPetLevelUp),
        };
        return card == null ? null : (card, required);
    }

    /// <summary>
    /// Shows the bar as it stood before this reward and prepares its rise. Duplicates is taken to
    /// include the reward already, so the whole reward's amount of this card is subtracted, never
    /// below 0, and converted duplicates are added back. With 7 duplicates, 3 gained, none
    /// converted and 10 needed, the bar starts at "4 / 10" and m_rise takes it to "7 / 10".
    /// </summary>
    void ShowCards(RewardEntry entry, Card card, Func<int, int> required, int converted)
    {
        var gained = Reward.GetTotalContentsAmount(entry.Category, entry.Id);
        var before = Math.Max(card.Duplicates - gained, 0) + converted;
        // The list of new cards decides when there is one. Without it, a card at level 1 that had
        // no duplicates before counts as new.
        var isNew = card.IsUnlocked() && (m_newCards?.Contains(entry) ?? before == 0 && card.Level == 1);
        m_cardNote.Value = (isNew ? Loca.UiStatusNew2 : card.IsLocked() ? Loca.UiStatusLocked : Loca.UiStatusLevelNumber(card.Level)).ToUpperLoca();
        m_cardNote.Color = isNew ? TextColor.Green : TextColor.Gold;

        // A new card is measured by what level 0 asks for. At least 1, because Write divides by
        // it.
        var needed = Math.Max(1, required(isNew ? 0 : card.Level));
        m_cards.Object.ActiveSelf = true;
        (m_cards.ToneWhenFull, m_cards.ShinesWhenFull) = (CardCell.ToneWhenFull(card), !card.IsAtMaxLevel());
        // Nothing is left to collect: the bar stands full, and leaving here keeps m_rise null.
        if (card.IsAtMaxLevel())
        {
            (m_cards.Value, m_cards.Label.Value) = (1, Loca.UiStatusMax.ToUpperLoca());
            return;
        }
        m_cards.Value = Write(before);
        // Runs only when m_rise is invoked; the label then jumps to the new count while the bar
        // takes 0.7 seconds.
        m_rise = () => m_cards.AnimateTo(Write(before + entry.Amount), 0.7f);

        float Write(long cards)
        {
            // The label keeps the true count and only the bar is clamped: 12 cards of 10 read "12
            // / 10" on a full bar.
            m_cards.Label.Value = $"{cards} / {needed}";
            return Math.Clamp((float)cards / needed, 0, 1);
        }
    }
}
