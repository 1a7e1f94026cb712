/*
 * Shows the hero's figure with his gear, power, boosts, guild and pet, and leads to the screens
 * about them. Refresh rewrites numbers, cells and badges; Reconstruct also sets up the pet's cell
 * anew and marks the figure as outdated before it calls Refresh. OnEnable ties each game event to
 * the lighter or the heavier of the two. The figure's stage is shared with other screens, so
 * m_isAvatarOld remembers a redraw that is due until this screen may do it.
 */
using System.Collections;

namespace View;

/// <summary>The hero as he is: what he wears, how strong it makes him, and the ways to his skills, talents and pets.</summary>
public sealed partial class HeroMenuContent : MenuContent
{
    /// <summary>
    /// OnAwake pairs these with m_itemCells by position, left before right, so their order must
    /// match that of the cells.
    /// </summary>
    static readonly ItemType[] s_left = [ItemType.Weapon, ItemType.Bracers, ItemType.Legs], s_right = [ItemType.Helmet, ItemType.Chest, ItemType.Cloak];

    /// <summary>
    /// Set by Reconstruct and OnMenuHeroChanged, cleared by ShowAvatar.
    /// </summary>
    bool m_isAvatarOld;
    /// <summary>
    /// A pet just equipped, kept until the next ShowAvatar so that it can greet the player.
    /// </summary>
    PetInstance? m_newPet;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static CharacterInstance Hero => Player.Characters.ActiveCharacter;
    static PetInstance? Pet => Player.Pets.GetEquippedInstance(0);

    /// <summary>
    /// Null if no cell has the type or if its cell is hidden.
    /// </summary>
    public ItemCell? GetItemCellForItemType(ItemType type) => m_itemCells.Find(cell => cell.ItemType == type && cell.Object.ActiveSelf);
    public CardCell GetPetCell() => m_petCell;

    /// <summary>
    /// For changes that alter how the hero or his pet looks; for mere numbers and badges Refresh is
    /// enough.
    /// </summary>
    public override void Reconstruct()
    {
        if (Pet is { } pet) m_petCell.Initialize(pet, OnPetCellClicked);
        else m_petCell.InitializeEmpty(OnPetCellClicked, icon: "icon_mini_plus");
        m_isAvatarOld = true;
        Refresh();
    }

    /// <summary>
    /// The figure is redrawn only if it is outdated and no screen other than the item popup is on
    /// top. Otherwise the mark stays, and a later Refresh does it.
    /// </summary>
    public override void Refresh()
    {
        // Other screens show others on the stage.
        if (m_isAvatarOld && MenuSystem.GetTopmostActiveMenuContentType() is MenuContentType.NONE or MenuContentType.ItemPopupContent) ShowAvatar();
        m_playerName.Value = Player.Name;
        m_title.ShowOwn(Player);
        ShowGuild();
        m_power.CountTo(Hero.GetPower(-1));
        var worth = HeroWorth.Of(Hero);
        m_offense.Value = StringHelpers.MinimizeBigValue(worth.WeaponDamage);
        m_magic.Value = StringHelpers.MinimizeBigValue(worth.SkillDamage);
        m_defense.Value = StringHelpers.MinimizeBigValue(worth.Health);
        ShowBoosts();
        // Found once and used twice, so that the arrows on the cells and the choice of the best
        // badge agree.
        var improvable = m_itemCells.FindAll(static cell => HeroWorth.HasBetter(Hero, cell.ItemType));
        RefreshItems(improvable);
        RefreshWays();
        // Must come last: it picks the first button with a notifier, and these are set by
        // RefreshItems and RefreshWays.
        CalmBadges(improvable);
    }

    void RefreshItems(List<ItemCell> improvable)
    {
        var items = Hero.ItemInventory;
        foreach (var cell in m_itemCells)
        {
            cell.Refresh();
            cell.ShowBetter(improvable.Contains(cell));
            cell.ShowUpgrade(items.CountGoldNotifiers(Player, Dc, cell.ItemType) > 0);
            // The green count is the badge's number, whereas the red one only tells whether the
            // badge is full.
            cell.RefreshNotifier(items.CountGreenNotifiers(Player, Dc, cell.ItemType), isFull: items.CountRedNotifiers(Player, Dc, cell.ItemType) > 0);
        }
    }

    /// <summary>The buttons that lead to other screens, and what waits there.</summary>
    void RefreshWays()
    {
        SkillsButton.Notifier = NewSkills > 0 ? "!" : null;
        TalentsButton.Notifier = NewTalents > 0 ? "!" : null;
        // A way that is still closed turns grey but can be clicked, as Enter then explains at
        // which level it opens.
        Ui.Grey(SkillsOpenAt > 0, SkillsButton.Icon!);
        Ui.Grey(TalentsOpenAt > 0, TalentsButton.Icon!);
        HeroSubmenuTooltip.Notify(CustomizeButton, InventoryButton, SettingsButton);
        // The community alone is enough to show the button. Without it the inbox must be unlocked,
        // and there must be a developer message or a server that is not the offline one.
        LettersButton.Object.ActiveSelf = CommunicationSubmenuTooltip.HasCommunity
            || InboxPopupContent.IsUnlocked && (Player.Inbox.DeveloperMessages.Count > 0 || !ServerSelection.OfflineSelected);
        InboxPopupContent.Notify(LettersButton);
        PetsButton.Notifier = NewPets > 0 ? "!" : null;
    }

    protected override void OnAwake()
    {
        // Zip stops at the shorter side: six types serve six cells, and a seventh cell would stay
        // without a type.
        foreach (var (cell, type) in m_itemCells.Zip(s_left.Concat(s_right))) cell.Initialize(type, OnItemCellClicked);
    }

    protected override void OnPreShow(object? parameter)
    {
        Reconstruct();
        // Refresh shows the figure only if no other screen is on top; on opening it has to appear
        // in any case.
        ShowAvatar();
        MenuSystem.CharacterMenuScene.Transform.LocalRotation = Quaternion.Identity;
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        m_itemCells.Deal();
        yield break;
    }

    protected override void OnEnable()
    {
        // These change numbers or badges only, so a refresh is enough. An event that changes the
        // figure or the pet's cell belongs with the reconstructing ones below.
        Hear(QueueRefresh, On.ItemInspected, On.ItemSold, On.ItemForged, On.PowerStoneSocketed, On.PowerStoneUnsocketed, On.PlayerRankUpped, On.SkillsChanged,
            On.SkillInspected, On.SkillLevelUpped, On.TalentEquipped, On.TalentInspected, On.TalentLevelUpped, On.TitleEquipped, On.TitleTierUnlocked, On.ResourcesGained,
            On.GuildDataRefreshed, On.GuildJoined, On.GuildLeft);
        Hear(On.ItemEquipped, OnItemEquipped);
        Hear(QueueReconstruct, On.ItemCosmeticChanged, On.PlayerRenamed, On.CharacterCustomized, On.PetInspected, On.PetLevelUpped, On.PetCosmeticChanged);
        Hear(On.PetEquipped, OnPetEquipped);
        Hear(On.CharacterLoadoutEquipped, OnLoadoutEquipped);
        Hear(OnMenuHeroChanged, On.MenuHeroChanged);
    }

    void ShowGuild()
    {
        var guild = GameLogic.Binder.GameState.ClientsideGuildState.Guild;
        // Hidden offline and before guilds are unlocked. A player without a guild still sees the
        // row, with the default emblem and its own colour.
        m_guild.Object.ActiveSelf = !ServerSelection.OfflineSelected && Player.IsGuildFeatureUnlocked();
        m_emblem.Initialize(guild?.GuildSettings.EmblemId ?? GuildEmblemId.Default);
        m_guildName.Value = guild == null ? Loca.GuildNone : guild.Name.Plain();
        m_guildName.Colored(Color.Hex(guild == null ? "D7BFFF" : "FFD540")).Sized(42, width: 480);
    }

    /// <summary>What he has won for some time, such as a champion's crown.</summary>
    void ShowBoosts()
    {
        // Ended boosts may still be in the list, and those without a perk are not shown here.
        var boosts = Hero.Boosts.Instances.FindAll(boost => !boost.Ended && boost.Template.PerkInstance != null);
        m_boosts.Object.ActiveSelf = boosts.Count > 0;
        m_boosts.Show(boosts, static (cell, boost) =>
        {
            // Both lambdas are static and cannot capture the boost, so the click reads it from the
            // cell's Payload.
            cell.InitializeWithBoost(boost.Type, static cell => BoostTooltip.Open(cell.RectTm, (BoostInstance)cell.Payload!));
            cell.Payload = boost;
        });
    }

    void ShowAvatar()
    {
        m_isAvatarOld = false;
        PlaceAvatar();
        MenuSystem.ResetAndShowOwnHero();
        // Greets only if the new pet is still the one equipped. The null check matters: with no
        // new pet and none equipped, both sides are null and equal.
        if (m_newPet == Pet && Pet != null) MenuSystem.Greet(MenuSystem.CharacterMenuScene.SecondaryCharacter!);
        m_newPet = null;
    }

    void OnItemCellClicked(ItemCell cell) => ItemPopupContent.Open(new() { ItemType = cell.ItemType, ItemInventory = Hero.ItemInventory });

    /// <summary>
    /// The level still to be reached, or 0 if open. With an unlock at 5, a player at 3 gets 5; at
    /// 5, or once the first tutorial of the list is completed, he gets 0.
    /// </summary>
    static int SkillsOpenAt => OpensAt(ConfigTutorials.SkillTutorials, Dc.UnlockUdi.SkillsUnlockRank);
    static int TalentsOpenAt => OpensAt(ConfigTutorials.TalentTutorials, Dc.UnlockUdi.TalentsUnlockRank);
    static int PetsOpenAt => OpensAt(ConfigTutorials.PetTutorials, Dc.UnlockUdi.PetsUnlockRank);

    /// <summary>
    /// Counts nothing while the way is closed, so no badge calls for a screen that cannot be
    /// opened.
    /// </summary>
    static int NewSkills => SkillsOpenAt > 0 ? 0 : Hero.Skills.CountNotifiers(Dc);
    static int NewTalents => TalentsOpenAt > 0 ? 0 : Hero.Talents.CountNotifiers(Dc);
    static int NewPets => PetsOpenAt > 0 ? 0 : Player.Pets.CountNotifiers(Dc);

    /// <summary>Cards that call for the player. What is still closed to him stays silent: he could not look at it.</summary>
    internal static int NewCards => NewSkills + NewTalents + NewPets;

    /// <summary>The level that brings the first card to choose, and the lesson about it; 0 for whoever has reached it.</summary>
    static int OpensAt(List<string> lesson, int level) => Player.Rank >= level || Player.Tutorials.HasCompletedTutorial(lesson[0]) ? 0 : level;

    /// <summary>
    /// Opens the screen if opensAt is 0; otherwise a tooltip at the button names the level that is
    /// needed.
    /// </summary>
    static void Enter(PrettyButton way, string name, int opensAt, Action open)
    {
        if (opensAt == 0) open();
        else InfoTooltip.Open(way.TooltipTm, name, Loca.UiUnlocksAtLevel(Loca.UiStatusLevelNumber(opensAt)));
    }

    void OnSkillsClicked() => Enter(SkillsButton, Loca.SkillsTitle, SkillsOpenAt, SkillMenuContent.Open);
    void OnTalentsClicked() => Enter(TalentsButton, Loca.TalentsTitle, TalentsOpenAt, TalentMenuContent.Open);
    void OnPetsClicked() => Enter(PetsButton, Loca.PetsTitle, PetsOpenAt, PetMenuContent.Open);
    void OnPetCellClicked(CardCell cell) => OnPetsClicked();
    void OnAvatarClicked() => HeroSubmenuTooltip.Open(m_names.Rect);
    void OnSmithClicked() => ForgeSubmenuTooltip.Open(SmithButton.TooltipTm);
    void OnCommunicationButtonClicked() => CommunicationSubmenuTooltip.Open(LettersButton.TooltipTm);
    public void OnLoadoutButtonClicked() => LoadoutTooltip.Open(LoadoutButton.TooltipTm);
    static void OnStatsClicked() => StatsPopupContent.Open(Hero);
    static void OnTitleClicked() => BountyPopupContent.Open(BountyPopupContent.TAB_TITLES);

    void OnPowerTooltipClicked() => InfoTooltip.Open(m_power.Text.Rect, Loca.ItemPowerTitleLong, Loca.ItemPowerDescription);
    void OnOffenseTooltipClicked() => InfoTooltip.Open(m_offense.Rect, Loca.StatOverallWeaponDamageTitle, Loca.StatOverallWeaponDamageDescription);
    void OnMagicTooltipClicked() => InfoTooltip.Open(m_magic.Rect, Loca.StatOverallSkillDamageTitle, Loca.StatOverallSkillDamageDescription(Many(ItemType.Bracers), Many(ItemType.Legs)));

    void OnDefenseTooltipClicked() =>
        InfoTooltip.Open(m_defense.Rect, Loca.StatOverallHealthTitle, Loca.StatOverallHealthDescription(Many(ItemType.Helmet), Many(ItemType.Chest), Many(ItemType.Cloak)));

    static string Many(ItemType type) => ConfigUi.Items.ItemTypeVisualConfigs[type].NamePluralLoca.ToLowerLoca();

    /// <summary>
    /// Only marks the figure; the next Refresh that finds this screen on top redraws it.
    /// </summary>
    void OnMenuHeroChanged() => m_isAvatarOld = true;

    void OnPetEquipped(PetInstance pet, bool isFirst)
    {
        // Kept for ShowAvatar, which the queued reconstruction leads to by marking the figure as
        // outdated.
        m_newPet = pet;
        QueueReconstruct();
    }

    /// <summary>One click has changed much: what is another now says so.</summary>
    void OnLoadoutEquipped(CharacterInstance hero, CharacterLoadoutInstance? previous, CharacterLoadoutInstance now, bool isNew)
    {
        // Item cells are not compared one by one: a new loadout makes them all pulse.
        if (isNew)
            foreach (var cell in m_itemCells) cell.Pulse();
        // Without an earlier loadout there is nothing to compare, so pet, skills and talents stay
        // still.
        if (previous == null) return;
        if (!CharacterLoadoutInstance.HasEqualPets(previous, now)) m_petCell.Pulse();
        if (!CharacterLoadoutInstance.HasEqualSkills(previous, now)) SkillsButton.Pulse();
        if (!CharacterLoadoutInstance.HasEqualTalents(previous, now)) TalentsButton.Pulse();
    }

    void OnItemEquipped(CharacterInstance hero, ItemInstance item, ItemInstance replaced, bool isFirst)
    {
        // The worn item changes the figure too, so a refresh would not be enough.
        QueueReconstruct();
        GetItemCellForItemType(item.Template.Type)?.Pulse();
    }
}
