namespace View;

/// <summary>Another player's hero: what he wears, what he can do, and who goes with him. A click on each thing tells more of it.</summary>
public sealed partial class InspectMenuContent : MenuContent
{
    static readonly ItemType[] s_left = [ItemType.Weapon, ItemType.Bracers, ItemType.Legs], s_right = [ItemType.Helmet, ItemType.Chest, ItemType.Cloak];

    PlayerInspectData m_inspectData;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    PetInstance? Pet => m_inspectData.Pets?.GetEquippedInstance(0);

    /// <summary>Of some players nothing is known; then nothing opens.</summary>
    public static void Open(Guid playerId)
    {
        var data = playerId == Player.Id ? new(Player, null, Dc) : Network.Binder.DummyPlayerDatabase.GetInspectData(playerId);
        if (data != null && !MenuSystem.InTransition) Open(data);
    }

    public static void Open(PlayerInspectData data) => OpenScreen<InspectMenuContent>(data);

    protected override void OnPreShow(object? parameter)
    {
        m_inspectData = (PlayerInspectData)parameter!;
        m_inspectData.Inject(App.Binder.StaticConfig, Dc);
        Reconstruct();
    }

    public override void Reconstruct()
    {
        var data = m_inspectData;
        m_heroName.Value = data.HeroName.Plain();
        m_heroName.Sized(56, width: 620);
        m_guildName.Value = string.IsNullOrEmpty(data.GuildName) ? Loca.GuildNone : data.GuildName.Plain();
        (m_power.Value, m_offense.Value, m_magic.Value, m_defense.Value) =
            ($"{data.VisualPower}", data.VisualWeaponDamageLargeString, data.VisualSkillDamageLargeString, data.VisualHealthLargeString);
        m_title.Show(data.EquippedTitle);
        foreach (var (cell, type) in m_itemCells.Zip(s_left.Concat(s_right)))
        {
            if (data.ItemInventory.GetEquippedItemOfType(type) is { } item) cell.Initialize(item, OnItemCellClicked);
            else cell.Initialize();
        }
        m_skills.Show(data.Skills?.Instances ?? [], (cell, skill) => cell.Initialize(skill, OnSkillCellClicked, isForeign: true));
        m_talents.Show(data.Talents?.Instances ?? [], (cell, talent) => cell.Initialize(talent, OnTalentCellClicked, isForeign: true));
        m_petCell.Object.ActiveSelf = Pet != null;
        if (Pet is { } pet) m_petCell.Initialize(pet, OnPetCellClicked, isForeign: true);
        StatsButton.Object.ActiveSelf = Dc.KillSwitches.DungeonStatsScreenEnabled && data.DungeonNodeStats != null;
        ChallengeButton.Object.ActiveSelf = data.Id != Player.Id;
        ShowAvatar();
    }

    /// <summary>What lay over it may have put somebody else on the stage.</summary>
    public override void Refresh() => ShowAvatar();

    void ShowAvatar()
    {
        if (Pet is { } pet) MenuSystem.ResetAndShowMenuHeroAndPet(m_inspectData, pet);
        else MenuSystem.ResetAndShowMenuHero(m_inspectData);
        MenuSystem.CharacterMenuScene.Transform.LocalRotation = Quaternion.Identity;
    }

    void OnItemCellClicked(ItemCell cell) => ItemPopupContent.Open(new() { Mode = ItemPopupContent.Mode.Inspect, ItemInventory = m_inspectData.ItemInventory, ItemInstance = cell.ItemInstance });

    void OnPetCellClicked(CardCell cell) => PetPopupContent.Open(new() { Mode = PetPopupContent.Mode.Inspect, PetInstance = Pet! });

    void OnSkillCellClicked(CardCell cell) => SkillPopupContent.Open(
        new(cell.SkillType, SkillPopupContent.Mode.Inspect, SkillInstance: m_inspectData.Skills.Instances.Find(skill => skill.SkillType == cell.SkillType)));

    void OnTalentCellClicked(CardCell cell) => TalentPopupContent.Open(
        new(cell.TalentType, TalentPopupContent.Mode.Inspect, m_inspectData.Talents.Instances.Find(talent => talent.TalentType == cell.TalentType)));

    void OnChallengeClicked() => ChallengePopupContent.Open(m_inspectData);

    void OnStatsClicked() => DungeonNodeStatsPopupContent.Open(m_inspectData.DungeonNodeStats!);
}
