using System.Collections;

namespace View;

/// <summary>The hero as he is: what he wears, how strong it makes him, and the ways to his skills, talents and pets.</summary>
public sealed partial class HeroMenuContent : MenuContent
{
    static readonly ItemType[] s_left = [ItemType.Weapon, ItemType.Bracers, ItemType.Legs], s_right = [ItemType.Helmet, ItemType.Chest, ItemType.Cloak];

    bool m_isAvatarOld;
    PetInstance? m_newPet;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static CharacterInstance Hero => Player.Characters.ActiveCharacter;
    static PetInstance? Pet => Player.Pets.GetEquippedInstance(0);

    public ItemCell? GetItemCellForItemType(ItemType type) => m_itemCells.Find(cell => cell.ItemType == type && cell.Object.ActiveSelf);
    public CardCell GetPetCell() => m_petCell;

    public override void Reconstruct()
    {
        if (Pet is { } pet) m_petCell.Initialize(pet, OnPetCellClicked);
        else m_petCell.InitializeEmpty(OnPetCellClicked, icon: "icon_mini_plus");
        m_isAvatarOld = true;
        Refresh();
    }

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
        foreach (var cell in m_itemCells)
        {
            cell.Refresh();
            cell.ShowBetter(HeroWorth.HasBetter(Hero, cell.ItemType));
            var items = Hero.ItemInventory;
            cell.ShowUpgrade(items.CountGoldNotifiers(Player, Dc, cell.ItemType) > 0);
            cell.RefreshNotifier(items.CountGreenNotifiers(Player, Dc, cell.ItemType), isFull: items.CountRedNotifiers(Player, Dc, cell.ItemType) > 0);
        }
        SkillsButton.Notifier = Hero.Skills.CountNotifiers(Dc) > 0 ? "!" : null;
        TalentsButton.Notifier = Hero.Talents.CountNotifiers(Dc) > 0 ? "!" : null;
        HeroSubmenuTooltip.Notify(CustomizeButton, InventoryButton, SettingsButton);
        LettersButton.Object.ActiveSelf = CommunicationSubmenuTooltip.HasCommunity || InboxPopupContent.IsUnlocked && (Player.Inbox.DeveloperMessages.Count > 0 || !ServerSelection.OfflineSelected);
        InboxPopupContent.Notify(LettersButton);
        PetsButton.Notifier = Player.Pets.CountNotifiers(Dc) > 0 ? "!" : null;
        CalmBadges();
    }

    protected override void OnAwake()
    {
        foreach (var (cell, type) in m_itemCells.Zip(s_left.Concat(s_right))) cell.Initialize(type, OnItemCellClicked);
    }

    protected override void OnPreShow(object? parameter)
    {
        Reconstruct();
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
        Hear(QueueRefresh, On.ItemInspected, On.ItemSold, On.ItemForged, On.PowerStoneSocketed, On.PowerStoneUnsocketed, On.PlayerRankUpped, On.SkillsChanged,
            On.SkillInspected, On.SkillLevelUpped, On.TalentEquipped, On.TalentInspected, On.TalentLevelUpped, On.TitleEquipped, On.GuildDataRefreshed, On.GuildLeft);
        Hear(On.ItemEquipped, OnItemEquipped);
        Hear(QueueReconstruct, On.ItemCosmeticChanged, On.PlayerRenamed, On.CharacterCustomized, On.PetInspected, On.PetLevelUpped, On.PetCosmeticChanged);
        Hear(On.PetEquipped, OnPetEquipped);
        Hear(OnMenuHeroChanged, On.MenuHeroChanged);
    }

    void ShowGuild()
    {
        var guild = GameLogic.Binder.GameState.ClientsideGuildState.Guild;
        m_guild.Object.ActiveSelf = !ServerSelection.OfflineSelected && Player.IsGuildFeatureUnlocked();
        m_emblem.Initialize(guild?.GuildSettings.EmblemId ?? GuildEmblemId.Default);
        m_guildName.Value = guild == null ? Loca.GuildNone : guild.Name.Plain();
        m_guildName.Colored(Color.Hex(guild == null ? "D7BFFF" : "FFD540")).Sized(42, width: 480);
    }

    /// <summary>What he has won for some time, such as a champion's crown.</summary>
    void ShowBoosts()
    {
        var boosts = Hero.Boosts.Instances.FindAll(boost => !boost.Ended && boost.Template.PerkInstance != null);
        m_boosts.Object.ActiveSelf = boosts.Count > 0;
        m_boosts.Show(boosts, static (cell, boost) =>
        {
            cell.InitializeWithBoost(boost.Type, static cell => BoostTooltip.Open(cell.RectTm, (BoostInstance)cell.Payload!));
            cell.Payload = boost;
        });
    }

    void ShowAvatar()
    {
        m_isAvatarOld = false;
        PlaceAvatar();
        MenuSystem.ResetAndShowOwnHero();
        if (m_newPet == Pet && Pet != null) MenuSystem.Greet(MenuSystem.CharacterMenuScene.SecondaryCharacter!);
        m_newPet = null;
    }

    void OnItemCellClicked(ItemCell cell) => ItemPopupContent.Open(new() { ItemType = cell.ItemType, ItemInventory = Hero.ItemInventory });

    void OnPetCellClicked(CardCell cell) => PetMenuContent.Open();
    void OnAvatarClicked() => HeroSubmenuTooltip.Open(m_names.Rect);
    void OnSmithClicked() => ForgeSubmenuTooltip.Open(SmithButton.TooltipTm);
    void OnCommunicationButtonClicked() => CommunicationSubmenuTooltip.Open(LettersButton.TooltipTm);
    void OnLoadoutButtonClicked() => LoadoutTooltip.Open(LoadoutButton.TooltipTm);
    static void OnStatsClicked() => StatsPopupContent.Open(Hero);
    static void OnTitleClicked() => BountyPopupContent.Open(BountyPopupContent.TAB_TITLES);

    void OnPowerTooltipClicked() => InfoTooltip.Open(m_power.Text.Rect, Loca.ItemPowerTitleLong, Loca.ItemPowerDescription);
    void OnOffenseTooltipClicked() => InfoTooltip.Open(m_offense.Rect, Loca.StatOverallWeaponDamageTitle, Loca.StatOverallWeaponDamageDescription);
    void OnMagicTooltipClicked() => InfoTooltip.Open(m_magic.Rect, Loca.StatOverallSkillDamageTitle, Loca.StatOverallSkillDamageDescription(Many(ItemType.Bracers), Many(ItemType.Legs)));
    void OnDefenseTooltipClicked() =>
        InfoTooltip.Open(m_defense.Rect, Loca.StatOverallHealthTitle, Loca.StatOverallHealthDescription(Many(ItemType.Helmet), Many(ItemType.Chest), Many(ItemType.Cloak)));

    static string Many(ItemType type) => ConfigUi.Items.ItemTypeVisualConfigs[type].NamePluralLoca.ToLowerLoca();

    void OnMenuHeroChanged() => m_isAvatarOld = true;

    void OnPetEquipped(PetInstance pet, bool isFirst)
    {
        m_newPet = pet;
        QueueReconstruct();
    }

    void OnItemEquipped(CharacterInstance hero, ItemInstance item, ItemInstance replaced, bool isFirst)
    {
        QueueReconstruct();
        GetItemCellForItemType(item.Template.Type)?.Pulse();
    }
}
