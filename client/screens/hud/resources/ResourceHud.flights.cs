/*
 * Sends sprites from where something was won to the counter, bag or button that keeps it, and lets
 * the landing do the counting. The public methods choose sprite and target, FlyToHud sets the
 * timing and hands the gain to m_gains for menus or m_drops for the fight, and the static landing
 * callbacks add the delivered amount, pulse the target and play sounds. A gain that has no target
 * here is not lost: CountWhatDidNotFly later raises its counter to what the player owns. With an
 * override target nothing is counted or pulsed here, as that is left to the caller.
 */
namespace View;

// What was won flies to where it is kept, and is counted there as it lands.
partial class ResourceHud
{
    const float RewardScale = 0.55f, RewardSeconds = 0.8f, ChestScale = 0.7f, PointScaleMin = 0.17f, PointScaleMax = 0.23f, PointSeconds = 0.7f;
    /// <summary>
    /// ItemArc becomes the flight's MaxOffsetDistance; an arc of 0 lets FlyToHud pick the distance
    /// by itself.
    /// </summary>
    const float ItemArc = 400, PointFlash = 0.5f;
    const int MostSoundsAtOnce = 3, MostCoinSoundsAtOnce = 2;

    static readonly AudioSystem.PlaybackParameters s_coinPitch = AudioSystem.PlaybackParameters.Pitched(0.95f, 1.05f);
    static readonly Sprite[] s_dungeonPointSprites = [Sprites.Find("sprite_xpshard1"), Sprites.Find("sprite_xpshard2"), Sprites.Find("sprite_xpshard3")];
    /// <summary>
    /// Built at the first use and kept from then on, because FindCurrencies reads the power stones
    /// from the dynamic configuration. Stones that are configured later are not picked up.
    /// </summary>
    static Dictionary<ResourceType, Currency> Currencies => field ??= FindCurrencies();

    /// <summary>
    /// Boxed once here, since effects take their colour as an object and would otherwise box it at
    /// each landing.
    /// </summary>
    static readonly object s_xpLight = (Color)ConfigUi.GetResourceTypeVisualConfig(ResourceType.Xp).Color;

    /// <summary>
    /// Counts flights, not points: a gain of 12 points adds one at its start and takes one away
    /// when its last sprite is down.
    /// </summary>
    int m_dungeonPointsFlying;

    /// <summary>Points that have not reached the ribbon yet.</summary>
    public bool AreDungeonPointsFlying => m_dungeonPointsFlying > 0;

    /// <summary>How a resource flies, lands and sounds.</summary>
    sealed record Currency(ResourceType Type, float Scale, float Seconds, AudioGroupType SoundInMenu, AudioGroupType SoundInRun, bool IsCoinlike = false)
    {
        /// <summary>
        /// The namespace is spelled out because inside this record Sprites means the property
        /// itself.
        /// </summary>
        public Sprite[] Sprites { get; } = [View.Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(Type).Floater)!];

        /// <summary>A colour, as effects take it.</summary>
        public object Light { get; } = (Color)ConfigUi.GetResourceTypeVisualConfig(Type).Color;
    }

    /// <summary>Whoever looks at a menu does not see what happens in the run behind it.</summary>
    public static bool ShouldHighlightResourceFlyToHud(bool fromMenu) => fromMenu || !Binder.NavHud.IsVisible;

    /// <summary>Sparks lie over all menus, so those of the fight are left out while one is open.</summary>
    static bool IsInSight(in ResourceGainVisualizer.Gain gain) => gain.FromMenu || !Binder.NavHud.IsVisible && Menus.GetActiveMenuStackSize() == 0;

    /// <param name="sourceScreenPos">In pixels.</param>
    /// <param name="overrideTargetRectTm">Flies there instead, where somebody else counts it.</param>
    public void FlyToHudResourceGain(ResourceType type, long amount, Vector2 sourceScreenPos, bool fromMenu, RectTransform? overrideTargetRectTm = null)
    {
        // Amounts below 1 and types without a Currency end here, so neither flies.
        if (amount < 1 || !Currencies.TryGetValue(type, out var currency)) return;

        var block = GetResourceBlock(type);
        // A gain of the run behind an open menu is added to its counter at once, without a flight.
        // Otherwise FindTarget is asked only if there is no override, so a block is not left
        // awaiting sprites that go elsewhere. If it finds nothing, nothing flies.
        if (overrideTargetRectTm == null && !ShouldHighlightResourceFlyToHud(fromMenu)) block?.Add(amount, GetMost(type));
        else if ((overrideTargetRectTm ?? FindTarget(block, fromMenu)) is { } target)
            FlyToHud(new()
            {
                Sprites = currency.Sprites, Amount = amount, Count = CountSprites(amount), SourceScreenPos = sourceScreenPos, Target = target, ScaleMin = currency.Scale, ScaleMax = currency.Scale,
                FromMenu = fromMenu, Parameter = currency, StepCallback = overrideTargetRectTm == null ? OnResourceLanded : null,
            }, currency.Seconds);
    }

    public void FlyToHudChestGain(ChestType chestType, Vector2 sourceScreenPos, bool fromMenu, RectTransform? overrideTargetRectTm = null, Action? endCallback = null)
    {
        var place = Binder.DungeonHud?.InventoryButton;
        // Fly relies on this check: it needs a place or an override and does not test for both
        // being null.
        if (place == null && overrideTargetRectTm == null) return;

        Fly(ConfigUi.ChestTypeVisualConfigs[chestType].FloaterOpened, null, sourceScreenPos, fromMenu, ChestScale, place, overrideTargetRectTm, endCallback);
    }

    /// <summary>An item, a card or a pet.</summary>
    public void FlyToHudRewardGain(RewardEntry reward, Vector2 sourceScreenPos, bool hideIdentity, bool fromMenu, RectTransform? overrideTargetRectTm = null)
    {
        var item = reward.Category == RewardCategory.Item ? App.Binder.StaticConfig.ItemDatabase.GetEntry(reward.Id) : null;
        var place = FindPlace(reward, item, fromMenu);
        if (place == null && overrideTargetRectTm == null) return;

        // Only items can hide what they are: they then show the icon of their type, while the
        // border still tells the rarity. Cards and pets show their own sprite in either case.
        var icon = hideIdentity && item != null ? ConfigUi.Items.ItemTypeVisualConfigs[item.Type].Sprite : MenuHelpers.GetFloaterSpriteForRewardEntry(reward);
        var borders = item == null ? null : ConfigUi.Items.ItemRarityVisualConfigs[item.Rarity].BackdropSprite;
        Fly(icon, borders, sourceScreenPos, fromMenu, RewardScale, place, overrideTargetRectTm, arc: item == null ? 0 : ItemArc);
    }

    /// <summary>As long as there is room for them.</summary>
    public void FlyToHudDungeonPointGain(long amount, Vector2 sourceScreenPos)
    {
        if (Binder.DungeonHud is not { IsVisible: true, FloorProgressionRibbon.IsFloorOpen: true } hud) return;

        // Counted before the flight is sent, because FlyToHud may call the end callback before it
        // returns, and the number would then drop to -1.
        m_dungeonPointsFlying++;
        FlyToHud(new()
        {
            Sprites = s_dungeonPointSprites, Amount = amount, Count = CountSprites(amount), SourceScreenPos = sourceScreenPos, Target = hud.FloorProgressionRibbon.ProgressBarTip,
            ScaleMin = PointScaleMin, ScaleMax = PointScaleMax, StepCallback = OnDungeonPointsLanded, EndCallback = OnAllDungeonPointsLanded,
        }, PointSeconds);
    }

    void Fly(
        SpriteAtlasEntry? icon, SpriteAtlasEntry? borders, Vector2 from, bool fromMenu, float scale, PrettyButton? place, RectTransform? elsewhere, Action? endCallback = null, float arc = 0)
    {
        // The override wins over the place. OnRewardLanded is hooked up only without an override,
        // and then the place is known to exist, which is what its cast of Parameter depends on.
        if (Sprites.Find(icon) is { } sprite)
            FlyToHud(new()
            {
                Sprites = [sprite], Borders = Sprites.Find(borders), Amount = 1, Count = 1, SourceScreenPos = from, Target = elsewhere ?? place!.TooltipTm, ScaleMin = scale, ScaleMax = scale,
                MaxOffsetDistance = arc, FromMenu = fromMenu, Parameter = place, StepCallback = elsewhere == null ? OnRewardLanded : null, EndCallback = endCallback,
            }, RewardSeconds);
    }

    void FlyToHud(ResourceGainVisualizer.Gain gain, float seconds)
    {
        // With flights hidden the whole amount lands at once. Both callbacks still have to run, or
        // counters would lag and m_dungeonPointsFlying would never come down again.
        if (MarketingModeController.HidesFlights)
        {
            gain.StepCallback?.Invoke(gain, gain.Amount);
            gain.EndCallback?.Invoke();
            return;
        }
        // Sprites of a burst get different durations, so they arrive one after another: coins with
        // 0.6 seconds take 0.48 to 0.84. A single sprite takes exactly its time. Without an arc, a
        // burst of 10 strays by 200 to 400 plus 40 units, a single sprite by 32 to 52.
        var isBurst = gain.Count > 1;
        (gain.FromMenu ? m_gains : m_drops).Animate(gain with
        {
            DurationMin = isBurst ? 0.8f * seconds : seconds, DurationMax = isBurst ? 1.4f * seconds : seconds,
            MaxOffsetDistance = gain.MaxOffsetDistance > 0 ? gain.MaxOffsetDistance : isBurst ? Chance.Range(200f, 400f) + 4 * gain.Count : Chance.Range(30f, 50f) + 2,
        });
        if (IsInSight(gain)) Binder.EventBus.FlyToHudStarted(gain.SourceScreenPos);
    }

    /// <summary>Little flies one by one; much is a flock that grows slowly.</summary>
    static int CountSprites(long amount) => amount <= ConfigUi.MAX_RESOURCE_FLY_TO_HUD_COUNT + ConfigUi.RESOURCE_FLY_TO_HUD_COUNT_RANDOM_VARIATION
        ? (int)amount
        : ConfigUi.MAX_RESOURCE_FLY_TO_HUD_COUNT + (int)Math.Min(amount / 50, 10) + Chance.Range(0, ConfigUi.RESOURCE_FLY_TO_HUD_COUNT_RANDOM_VARIATION + 1);

    /// <summary>Shards of a fight go into the bag, stones that have no counter out of the picture.</summary>
    RectTransform? FindTarget(ResourceBlock? block, bool fromMenu)
    {
        if (block == null) return m_outside;
        // A hidden shard counter cannot be a target. In a menu the shards then do not fly at all;
        // in a run they go to the bag, if there is a dungeon HUD.
        if (Array.IndexOf(s_shards, block.Type) >= 0 && !block.IsShown) return fromMenu ? null : Binder.DungeonHud?.InventoryButton.TooltipTm;
        // Marks the block as awaited, which makes ChooseCounters bring out keys, tokens or event
        // items during a fight.
        block.Await();
        return block.Icon.Rect;
    }

    static PrettyButton? FindPlace(RewardEntry reward, ItemTemplate? item, bool fromMenu)
    {
        if (!fromMenu) return Binder.DungeonHud?.InventoryButton;
        // Goes from the most exact place to the least: the matching cell or button if the hero tab
        // is open, else the tab itself, else the bag, and that only for items during gameplay.
        // Null means there is nowhere to fly.
        if (Binder.NavHud.IsOpenOnTab(NavHud.TAB_IDX_HERO))
        {
            var screen = Binder.MenuContentResources.GetSharedResource<HeroMenuContent>();
            return reward.Category switch
            {
                RewardCategory.Item => screen.GetItemCellForItemType(item!.Type)?.Button,
                RewardCategory.Skill => screen.SkillsButton,
                RewardCategory.Talent => screen.TalentsButton,
                _ => screen.PetsButton,
            };
        }
        if (Binder.NavHud.IsVisible) return Binder.NavHud.TabButtons[NavHud.TAB_IDX_HERO];
        return item != null && GameLogic.Binder.GameState.GameplayRunning ? Binder.DungeonHud?.InventoryButton : null;
    }

    static void OnResourceLanded(ResourceGainVisualizer.Gain gain, long delivered)
    {
        var (hud, currency) = (Binder.ResourceHud, (Currency)gain.Parameter!);
        var isSeen = ShouldHighlightResourceFlyToHud(gain.FromMenu);
        if (isSeen) Sound(gain.FromMenu ? currency.SoundInMenu : currency.SoundInRun, currency.IsCoinlike);
        // The type alone is not enough, since shards may have flown to the bag though they have a
        // counter. Comparing the target also keeps out sprites sent to an event counter that was
        // replaced on their way.
        if (hud.GetResourceBlock(currency.Type) is { } block && gain.Target == block.Icon.Rect)
        {
            block.Add(delivered, GetMost(currency.Type));
            Greet(block, currency, isSeen);
        }
        else if (isSeen && Binder.DungeonHud?.InventoryButton is { } bag && gain.Target == bag.TooltipTm) bag.Pulse();
    }

    /// <summary>A counter answers to what has come.</summary>
    static void Greet(ResourceBlock block, Currency currency, bool isSeen)
    {
        // The pulse moves only the block itself, but the flash would lie over an open menu, so it
        // needs isSeen.
        block.Pulse();
        if (isSeen) Flash(block.Icon.Rect, currency.Light);
    }

    static void OnRewardLanded(ResourceGainVisualizer.Gain gain, long delivered)
    {
        // Only pulse and sound are at stake here, as a reward has no counter, so an unseen landing
        // can simply be dropped.
        if (!ShouldHighlightResourceFlyToHud(gain.FromMenu)) return;

        ((PrettyButton)gain.Parameter!).Pulse();
        Binder.AudioSystem?.PlaySfxIfNotAlreadyPlaying(AudioSourceType.SfxUi_RewardStow);
    }

    static void OnDungeonPointsLanded(ResourceGainVisualizer.Gain gain, long delivered)
    {
        // The dungeon HUD may have gone, or the floor closed, while the points were flying, so
        // both are asked again at landing.
        if (Binder.DungeonHud is not { FloorProgressionRibbon: var ribbon }) return;

        if (ShouldHighlightResourceFlyToHud(gain.FromMenu) && ribbon.IsFloorOpen)
        {
            Sound(AudioGroupType.SfxGrpGameplay_ResourceCoin, isCoinlike: true);
            // Stricter than the sound: any open menu suppresses the flash, while the sound needs
            // only the navigation to be hidden.
            if (IsInSight(gain)) Flash(gain.Target, s_xpLight, PointFlash);
        }
        // Runs for unseen landings too, so that the ribbon is right when it comes back into view.
        ribbon.RefreshFloorProgressMode();
    }

    /// <summary>
    /// Matches the one increment in FlyToHudDungeonPointGain and must run exactly once for each
    /// flight.
    /// </summary>
    static void OnAllDungeonPointsLanded() => Binder.ResourceHud.m_dungeonPointsFlying--;

    static void Flash(RectTransform icon, object color, float size = 1) =>
        Binder.EffectSystem?.PlayEffectStatic(new(Canvas.Of(icon)!.ToScreen(icon.Middle), 0), EffectType.FlyToHudEnd, startSizeMultiplier: size, dynamicParams: color);

    /// <summary>
    /// Coins come in quick bursts, so their pitch varies by 5 percent either way and two may sound
    /// at once; other sounds keep their pitch and may be three.
    /// </summary>
    static void Sound(AudioGroupType group, bool isCoinlike) =>
        Binder.AudioSystem?.PlaySfxGrpLimitPolyphony(group, isCoinlike ? s_coinPitch : default, isCoinlike ? MostCoinSoundsAtOnce : MostSoundsAtOnce);

    static Dictionary<ResourceType, Currency> FindCurrencies()
    {
        // Event items are found by the beginning of their enum name, so a new member named that
        // way flies without a change here, and a renamed one stops flying.
        List<Currency> all =
        [
            Coinlike(ResourceType.Coin), Coinlike(ResourceType.TournamentChip), Coinlike(ResourceType.EpicMark), Coinlike(ResourceType.TowerCore),
            new(ResourceType.Gem, 0.4f, 0.8f, AudioGroupType.SfxGrpUi_ResourceDiamond, AudioGroupType.SfxGrpGameplay_ResourceDiamond),
            new(ResourceType.Token, 0.4f, 0.8f, AudioGroupType.SfxGrpUi_ResourceDiamond, AudioGroupType.SfxGrpGameplay_ResourceDiamond),
            new(ResourceType.Key, 0.4f, 0.8f, AudioGroupType.SfxGrpUi_ResourceKey, AudioGroupType.SfxGrpGameplay_ResourceKey),
            .. s_shards.Select(static shard => new Currency(shard, 0.4f, 0.7f, AudioGroupType.SfxGrpUi_ResourceShard, AudioGroupType.SfxGrpGameplay_ResourceShard)),
            .. Enum.GetValues<ResourceType>().Where(static type => $"{type}".StartsWith("CollectLteItem"))
                .Select(static item => new Currency(item, 0.4f, 0.8f, AudioGroupType.SfxGrpUi_ResourceDiamond, AudioGroupType.SfxGrpGameplay_ResourceDiamond)),
            .. Dc.Resources.PowerStones.Select(static stone => new Currency(stone, 0.39f, 0.7f, AudioGroupType.SfxGrpUi_ResourceDiamond, AudioGroupType.SfxGrpGameplay_ResourceDiamond)),
        ];
        // Throws on a type that appears twice, so a configured power stone must not be one of the
        // types listed above.
        return all.ToDictionary(static currency => currency.Type);

        static Currency Coinlike(ResourceType type) => new(type, 0.28f, 0.6f, AudioGroupType.SfxGrpUi_ResourceCoin, AudioGroupType.SfxGrpGameplay_ResourceCoin, IsCoinlike: true);
    }
}
