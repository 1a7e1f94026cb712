/*
 * Prepares a duel against an inspected player, friendly or for a prize. Open hands the inspected
 * data to OnPreShow, which builds a rival from it, and Refresh sets the message and the combat
 * buttons from today's duel count and the rival's power. Both kinds of duel end in StartChallenge,
 * which registers the opponent by a command before the run starts; a combat duel beyond the free
 * ones has to get through TryPay first.
 */
namespace View;

/// <summary>Challenges somebody whom the player has met on a board: for nothing, or for a prize as often as a day allows.</summary>
public sealed partial class ChallengePopupContent : MenuContent
{
    PlayerInspectData m_inspectData;

    static PlayerChallenge Challenge => Player.PlayerChallenge;
    /// <summary>
    /// The stored count belongs to the day of the last duel. Once that day lies before today it is
    /// read as 0, without being reset here.
    /// </summary>
    static int DuelsToday => Challenge.DateLastCombatDuel < PlayerChallenge.Today ? 0 : Challenge.CombatDuelsDayNr;
    /// <summary>
    /// If 2 duels were free and 5 allowed in all, counts 0 and 1 would be free, 2 to 4 would cost
    /// gems, and from 5 on the day would be over.
    /// </summary>
    internal static bool IsFree => DuelsToday < ConfigChallenge.FreeMatches;
    internal static bool IsOverForToday => DuelsToday >= ConfigChallenge.TotalMatches;
    internal static long Price => App.Binder.DynamicConfig.Balance.ChallengePrice;

    public static void Open(PlayerInspectData opponent) => OpenPopup<ChallengePopupContent>(opponent, PassingPopupMenu);

    protected override void OnPreShow(object? parameter)
    {
        m_inspectData = (PlayerInspectData)parameter!;
        var rival = Meet(m_inspectData);
        m_players.Initialize(rival);
        m_stage.Show(Player.Characters.ActiveCharacter, rival.CharacterInstance);
        Refresh();
    }

    public override void Refresh()
    {
        var isTooWeak = m_inspectData.VisualPower < Player.Characters.ActiveCharacter.GetPower(-1);
        m_matchesRemaining.Value = isTooWeak ? Loca.ChallengeDuelContentCombatMessageLowerPower
            : IsFree ? Loca.ChallengeDuelContentCombatMessageFreeLeft(ConfigChallenge.FreeMatches - DuelsToday)
            : IsOverForToday ? Loca.ChallengeDuelContentCombatMessageNoLeft
            : Loca.ChallengeDuelContentCombatMessagePaidLeft(ConfigChallenge.TotalMatches - DuelsToday);
        CombatButtonFree.Interactable = !isTooWeak && IsFree;
        CombatButtonPaid.Object.ActiveSelf = !isTooWeak && !IsFree && !IsOverForToday;
        // Exactly one of the two combat buttons is active. The free one also takes the place,
        // disabled, when the rival is too weak or the day is over.
        CombatButtonFree.Object.ActiveSelf = !CombatButtonPaid.Object.ActiveSelf;
        CombatButtonPaid.ShowPrice(ResourceType.Gem, Price);
    }

    void FriendlyChallenge() => StartChallenge(PlayerChallenge.ChallengeType.Friendly);

    void CombatChallenge()
    {
        if (IsFree || TryPay()) StartChallenge(PlayerChallenge.ChallengeType.Combat);
    }

    void StartChallenge(PlayerChallenge.ChallengeType type)
    {
        // Challenge.Node is read after the command has set the opponent; if the command fails, no
        // run starts.
        if (Execute(new CmdSetChallengeOpponent { Opponent = Meet(m_inspectData), Type = type })) RunShow.StartRun(Challenge.Node);
    }

    void OnShowInfo() => InfoTooltip.Open(m_info.TooltipTm, Loca.ChallengeDuelContentTitle, Loca.ChallengeDuelDescriptionContent);

    /// <summary>For one more duel with a prize.</summary>
    internal static bool TryPay()
    {
        if (Player.Resources.HasEnoughResources(ResourceType.Gem, Price)) return Execute(new CmdPayCombatChallenge());

        MenuHelpers.TryOpenOutOfGemsMenu(Price);
        return false;
    }

    static PlayerCompanionData Meet(PlayerInspectData seen)
    {
        var hero = new CharacterInstance
        {
            CharacterId = seen.CharacterId, Skills = seen.Skills, Talents = seen.Talents, IsFemale = seen.IsFemale, CustomizationData = seen.CustomizationData, Boosts = seen.Boosts,
            ItemInventory = seen.ItemInventory,
        };
        // The hero is put together by hand from the inspected data, so it gets its configs here,
        // before anything uses it.
        hero.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        return new() { Id = seen.Id, HeroName = seen.HeroName, InspectData = seen, Pets = seen.Pets, CharacterInstance = hero };
    }
}
