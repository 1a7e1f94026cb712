/*
 * Builds the message that shows one player's hero to another, and makes it ready again on arrival.
 * The constructors take the figures from the live hero and copy the gear, mostly just what is
 * equipped. CopyAndUpdateCustomizationData starts from an earlier snapshot and renews only who the
 * player is and how he looks. For a received message, Welcome deals with unknown content, and
 * Inject links the inventories to the tables.
 */
using MessagePack;

namespace GameLogic;

/// <summary>What players see of one another.</summary>
[Message(QueltBinaryProtocol.ServerToClient.PlayerInspectData)]
[MessagePackObject]
public class PlayerInspectData : IQueltBinaryMessage
{
    public PlayerInspectData() { }

    /// <summary>
    /// The title is set here because the other constructor sees no player.
    /// </summary>
    public PlayerInspectData(Player player, GuildDisplayData? guild, DynamicConfiguration dc, DungeonNodeStats? stats = null)
        : this(player.Id, player.Name, player.Characters.ActiveCharacter, player.Pets, guild, dc, stats) => EquippedTitle = player.Titles?.EquippedTitle;

    /// <summary>
    /// Serves callers that have a hero but no player at hand; EquippedTitle then stays null. The
    /// hero and his items must be there, while pets, guild and stats may be null.
    /// </summary>
    public PlayerInspectData(
        Guid id, string heroName, CharacterInstance hero, PetInventory pets, GuildDisplayData guild, DynamicConfiguration dc, DungeonNodeStats stats)
    {
        Id = id;
        HeroName = heroName;
        CharacterId = hero.CharacterId;
        IsFemale = hero.IsFemale;
        Join(guild);
        DungeonNodeStats = stats;

        VisualPower = hero.GetPower(-1);
        VisualWeaponDamageDouble = hero.CalculateVisualWeaponDamage(dc);
        VisualSkillDamageDouble = hero.CalculateVisualSkillDamage(dc);
        VisualHealthDouble = hero.CalculateVisualHealth(dc, pets);
        // The texts are made from the figures just computed, so those must come first.
        VisualWeaponDamageLargeString = StringHelpers.MinimizeBigValue(VisualWeaponDamageDouble);
        VisualSkillDamageLargeString = StringHelpers.MinimizeBigValue(VisualSkillDamageDouble);
        VisualHealthLargeString = StringHelpers.MinimizeBigValue(VisualHealthDouble);

        ItemInventory = new(hero.ItemInventory, onlyEquipped: true);
        // A part that the hero lacks stays null, and Inject skips it later.
        if (hero.Skills != null) Skills = new(hero.Skills, onlyEquipped: true);
        // Talents lent by an item count as equipped and go along.
        if (hero.Talents != null) Talents = new(hero.Talents, onlyEquipped: true);
        // Boosts are not filtered by what is equipped.
        if (hero.Boosts != null) Boosts = new(hero.Boosts);
        if (hero.CustomizationData != null) CustomizationData = new(hero.CustomizationData);
        if (pets != null) Pets = new(pets, onlyEquipped: true);
    }

    /// <summary>
    /// Integer keys are positions in the serialized array, so a key must keep its meaning when
    /// properties are added.
    /// </summary>
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string HeroName { get; set; }
    [Key(2)] public string CharacterId { get; set; }
    [Key(3)] public int VisualPower { get; set; }
    [Key(4)] public int VisualDamage { get; set; }
    [Key(5)] public int VisualHealth { get; set; }
    [Key(6)] public ItemInventory ItemInventory { get; set; }
    [Key(7)] public bool IsFemale { get; set; }
    [Key(8)] public bool TooNewVersion { get; set; }
    [Key(9)] public int VisualSkillDamage { get; set; }
    [Key(10)] public string GuildName { get; set; }
    [Key(11)] public GuildEmblemId GuildEmblemId { get; set; }
    [Key(12)] public long VisualWeaponDamageLong { get; set; }
    [Key(13)] public long VisualHealthLong { get; set; }
    [Key(14)] public long VisualSkillDamageLong { get; set; }
    [Key(15)] public BoostInventory Boosts { get; set; }
    [Key(16)] public TitleInfo? EquippedTitle { get; set; }
    [Key(17)] public CharacterCustomizationData CustomizationData { get; set; }
    [Key(18)] public Guid GuildId { get; set; }
    [Key(19)] public PetInventory Pets { get; set; }
    [Key(20)] public SkillInventory Skills { get; set; }
    [Key(21)] public TalentInventory Talents { get; set; }
    [Key(22)] public DungeonNodeStats DungeonNodeStats { get; set; }
    [Key(23)] public double VisualWeaponDamageDouble { get; set; }
    [Key(24)] public double VisualHealthDouble { get; set; }
    [Key(25)] public double VisualSkillDamageDouble { get; set; }
    [Key(26)] public string VisualWeaponDamageLargeString { get; set; }
    [Key(27)] public string VisualHealthLargeString { get; set; }
    [Key(28)] public string VisualSkillDamageLargeString { get; set; }

    /// <summary>The same hero as strong as he was then, with the player's name, looks, title and guild of today.</summary>
    public PlayerInspectData CopyAndUpdateCustomizationData(Player player, GuildDisplayData? guild, bool onlyEquippedData)
    {
        // Only looks come from this hero; the strength comes from the snapshot. If his power was
        // 900 then and is 1200 now, the copy says 900.
        var hero = player.Characters.ActiveCharacter;
        // The talent cards in the copy have no template yet, so it needs Inject before their
        // bonuses are read. ItemInventory must not be null here, unlike the other parts.
        var copy = new PlayerInspectData
        {
            Id = player.Id, HeroName = player.Name, IsFemale = hero.IsFemale, CustomizationData = new(hero.CustomizationData), EquippedTitle = player.Titles.EquippedTitle,
            CharacterId = CharacterId, VisualPower = VisualPower, TooNewVersion = TooNewVersion, DungeonNodeStats = DungeonNodeStats,
            VisualWeaponDamageDouble = VisualWeaponDamageDouble, VisualHealthDouble = VisualHealthDouble, VisualSkillDamageDouble = VisualSkillDamageDouble,
            VisualWeaponDamageLargeString = VisualWeaponDamageLargeString, VisualHealthLargeString = VisualHealthLargeString, VisualSkillDamageLargeString = VisualSkillDamageLargeString,
            ItemInventory = new(ItemInventory, onlyEquippedData), Pets = Pets == null ? null : new(Pets, onlyEquippedData), Boosts = Boosts == null ? null : new(Boosts),
            Skills = Skills == null ? null : new(Skills, onlyEquippedData), Talents = Talents == null ? null : new(Talents, onlyEquippedData),
        };
        copy.Join(guild);
        return copy;
    }

    /// <summary>
    /// Without a guild the name is null, the emblem is the default one and the id is the empty
    /// Guid.
    /// </summary>
    void Join(GuildDisplayData? guild) => (GuildName, GuildEmblemId, GuildId) = (guild?.Name, guild?.GuildEmblemId ?? GuildEmblemId.Default, guild?.Id ?? default);

    /// <summary>Makes ready what a server has sent. Whoever is a hero that this game does not know cannot be shown.</summary>
    public void Welcome()
    {
        UnknownContent.DropFromOthers(this);
        // Or-ing keeps a mark that the message already carried; a known hero does not clear it.
        TooNewVersion |= !App.Binder.StaticConfig.CharacterDatabase.HasEntry(CharacterId);
    }

    /// <summary>
    /// Needed after each load or copy, since a talent's template does not travel. Null parts are
    /// passed over.
    /// </summary>
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        ItemInventory?.Inject(sc, dc);
        Boosts?.Inject(dc);
        Pets?.Inject(sc);
        Skills?.Inject();
        Talents?.Inject(dc);
    }
}
