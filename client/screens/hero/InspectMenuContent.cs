/*
 * Shows the hero of another player, from data that the caller brings along or that the server is
 * asked for. Both ways to open it pack their input into InputParameters; OnPreShow empties the
 * screen and begins to wait, and OnAnswered takes the data and calls Reconstruct, which has Show
 * fill the parts. The click handlers use m_inspectData without asking whether it is there, since
 * the parts stay hidden until it is. While the screen is open, OnFrame renews the challenge
 * button, and Refresh the report button and the stage.
 */
using Source = Network.InspectPlayerRequest.InspectPlayerRequestSource;

namespace View;

/// <summary>Another player's hero: what he wears, what he can do, and who goes with him. A click on each thing tells more of it.</summary>
public sealed partial class InspectMenuContent : MenuContent
{
    /// <summary>
    /// Show pairs m_itemCells by position with s_left followed by s_right, so the order here must
    /// be that in which the cells were made.
    /// </summary>
    static readonly ItemType[] s_left = [ItemType.Weapon, ItemType.Bracers, ItemType.Legs], s_right = [ItemType.Helmet, ItemType.Chest, ItemType.Cloak];

    /// <summary>
    /// Kept apart from m_inspectData, which stays null until OnAnswered even when the data was
    /// brought along.
    /// </summary>
    PlayerInspectData? m_known;
    Guid m_playerId;
    Source m_source;

    /// <summary>Null as long as the server has not answered.</summary>
    PlayerInspectData? m_inspectData;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static ReportMetadata Reports => Player.ReportMetadata;
    /// <summary>
    /// Null before the answer, and also when the player has no pets or none equipped in the first
    /// place.
    /// </summary>
    PetInstance? Pet => m_inspectData?.Pets?.GetEquippedInstance(0);

    /// <summary>The run goes from one phase to the next. Where its result is shown, it rests.</summary>
    static bool IsRunInTransition => GameLogic.Binder.TransitionSystem is { InTransition: true }
        && GameLogic.Binder.GameState.ActiveDungeon?.ActiveRoom?.EndCondition is not (RoomEndCondition.Defeat or RoomEndCondition.Victory);

    bool IsReported => Reports.PlayersReportedThisPeriod.Contains(m_playerId);

    /// <param name="Known">What whoever opens it knows of him; null when the server must be asked.</param>
    public sealed record InputParameters(Guid TargetPlayerId, Source Source, PlayerInspectData? Known = null);

    /// <param name="source">Where the player was seen.</param>
    public static void Open(Guid playerId, Source source) => OpenScreen<InspectMenuContent>(new InputParameters(playerId, source));
    public static void Open(PlayerInspectData data, Source source = Source.Unknown) => OpenScreen<InspectMenuContent>(new InputParameters(data.Id, source, data));

    protected override void OnPreShow(object? parameter)
    {
        (m_playerId, m_source, m_known) = (InputParameters)parameter!;
        // Together with Reconstruct this hides whoever was inspected before, so that he is not
        // seen during the wait.
        m_inspectData = null;
        Reconstruct();
        // With known data the second function returns null and nothing is asked of the server.
        m_wait.Begin(OnAnswered, () => m_known != null ? null : Profiles.Ask(m_playerId, m_source));
    }

    void OnAnswered()
    {
        // May still be null when no profile is found. Then Reconstruct leaves both the parts and
        // the notice hidden, and no event is sent.
        m_inspectData = m_known ?? Profiles.Find(m_playerId);
        // Has to come before Reconstruct, which reads items and figures from the data.
        m_inspectData?.Inject(App.Binder.StaticConfig, Dc);
        Reconstruct();
        // Also sent for a profile that is too new to be shown, as only its presence is asked for.
        if (m_inspectData is { } seen) Network.Binder.ClientTrackingSystem.SendEvent(TrackingEvent.CreatePlayerInspectEvent(seen.Id, seen.GuildId, seen.GuildName, m_source));
    }

    public override void Reconstruct()
    {
        // There are three cases: without data everything is hidden, with data of a too new version
        // only the notice shows, and otherwise only the parts do.
        var isReadable = m_inspectData is { TooNewVersion: false };
        foreach (var part in new Component[] { m_avatar, m_names, m_leftSlots, m_rightSlots, m_worth, m_cards, m_buttons }) part.Object.ActiveSelf = isReadable;
        m_notice.Object.ActiveSelf = m_inspectData != null && !isReadable;
        if (isReadable) Show(m_inspectData!);
    }

    void Show(PlayerInspectData data)
    {
        m_heroName.Value = data.HeroName.Plain();
        m_heroName.Sized(56, width: 620);
        m_emblem.Initialize(string.IsNullOrEmpty(data.GuildName) ? GuildEmblemId.Default : data.GuildEmblemId);
        // Any missing link, from the state of the server to a friend with this id, ends in an
        // empty text, and the next line then hides the label.
        m_friendName.Value = GameLogic.Binder.GameState.PlayerState.ServerControlledState.SocialNetworkData?.FacebookFriends?.Find(friend => friend.Id == data.Id)?.FacebookUserName.Plain() ?? "";
        m_friendName.Object.ActiveSelf = m_friendName.Value != "";
        m_crown.Object.ActiveSelf = Crowns.Length > 0;
        m_guildName.Value = string.IsNullOrEmpty(data.GuildName) ? Loca.GuildNone : data.GuildName.Plain();
        (m_power.Value, m_offense.Value, m_magic.Value, m_defense.Value) =
            ($"{data.VisualPower}", data.VisualWeaponDamageLargeString, data.VisualSkillDamageLargeString, data.VisualHealthLargeString);
        m_title.Show(data.EquippedTitle);
        foreach (var (cell, type) in m_itemCells.Zip(s_left.Concat(s_right)))
        {
            // A cell without an item is initialized too; otherwise it would keep that of the
            // player seen before.
            if (data.ItemInventory.GetEquippedItemOfType(type) is { } item) cell.Initialize(item, OnItemCellClicked);
            else cell.Initialize();
        }
        m_skills.Show(data.Skills?.Instances ?? [], (cell, skill) => cell.Initialize(skill, OnSkillCellClicked, isForeign: true));
        m_talents.Show(data.Talents?.Instances ?? [], (cell, talent) => cell.Initialize(talent, OnTalentCellClicked, isForeign: true));
        m_petCell.Object.ActiveSelf = Pet != null;
        if (Pet is { } pet) m_petCell.Initialize(pet, OnPetCellClicked, isForeign: true);
        // Hidden without stats, on which OnStatsClicked relies.
        StatsButton.Object.ActiveSelf = Dc.KillSwitches.DungeonStatsScreenEnabled && data.DungeonNodeStats != null;
        ShowChallenge();
        ShowReport();
        ShowAvatar();
    }

    /// <summary>
    /// Asked in each frame, because a run may enter or leave a transition while the screen is open.
    /// </summary>
    protected override void OnFrame() => ShowChallenge();

    void ShowChallenge() => ChallengeButton.Object.ActiveSelf = m_playerId != Player.Id && Dc.KillSwitches.ChallengePlayerEnabled && !IsRunInTransition;

    void ShowReport()
    {
        ReportButton.Object.ActiveSelf = m_playerId != Player.Id && !ServerSelection.OfflineSelected;
        ReportButton.Word = IsReported ? Loca.ReportSubmitted : Loca.UiPromptReport;
        // Grey only if he could still be reported but no reports are left; OnReportClicked
        // explains that case in a tooltip. The call with false takes the grey away again.
        Ui.Grey(!IsReported && Reports.ReportsRemainingThisPeriod == 0, ReportButton.Bg!);
    }

    /// <summary>What lay over it may have put somebody else on the stage.</summary>
    public override void Refresh()
    {
        // Without readable data there is no hero to put back on the stage.
        if (m_inspectData is not { TooNewVersion: false }) return;

        // The report popup may have lain over the screen, so word and colour are worked out again.
        ShowReport();
        ShowAvatar();
    }

    void ShowAvatar()
    {
        if (Pet is { } pet) MenuSystem.ResetAndShowMenuHeroAndPet(m_inspectData!, pet);
        else MenuSystem.ResetAndShowMenuHero(m_inspectData!);
        MenuSystem.CharacterMenuScene.Transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>
    /// Worked out at each call and only valid with data. A boost that has ended since Show is left
    /// out when the crown is clicked.
    /// </summary>
    BoostInstance[] Crowns => [.. (m_inspectData!.Boosts?.Instances ?? []).Where(static boost => !boost.Ended && PlayerInspectTooltip.Crowns.Contains(boost.Type))];

    void OnCrownClicked() => BoostTooltip.Open((RectTransform)m_crown.Transform, Crowns);

    void OnReportClicked()
    {
        if (IsReported) return;
        if (Reports.ReportsRemainingThisPeriod == 0) InfoTooltip.Open(ReportButton.TooltipTm, Loca.ReportTitle, Loca.ReportOutOfReports);
        else ReportPlayerPopupContent.Open(m_playerId, m_source);
    }

    void OnItemCellClicked(ItemCell cell) =>
        ItemPopupContent.Open(new() { Mode = ItemPopupContent.Mode.Inspect, ItemInventory = m_inspectData!.ItemInventory, ItemInstance = cell.ItemInstance });

    /// <summary>
    /// The cell is hidden without a pet, so there is one when it is clicked.
    /// </summary>
    void OnPetCellClicked(CardCell cell) => PetPopupContent.Open(new() { Mode = PetPopupContent.Mode.Inspect, PetInstance = Pet! });

    /// <summary>
    /// Looks the skill up by its type, as the cell is only asked for that. The cells were made from
    /// the same list, so Skills is there when one is clicked; talents work the same way.
    /// </summary>
    void OnSkillCellClicked(CardCell cell) => SkillPopupContent.Open(
        new(cell.SkillType, SkillPopupContent.Mode.Inspect, SkillInstance: m_inspectData!.Skills.Instances.Find(skill => skill.SkillType == cell.SkillType)));

    void OnTalentCellClicked(CardCell cell) => TalentPopupContent.Open(
        new(cell.TalentType, TalentPopupContent.Mode.Inspect, m_inspectData!.Talents.Instances.Find(talent => talent.TalentType == cell.TalentType)));

    void OnChallengeClicked() => ChallengePopupContent.Open(m_inspectData!);

    void OnStatsClicked() => DungeonNodeStatsPopupContent.Open(m_inspectData!.DungeonNodeStats!);
}
