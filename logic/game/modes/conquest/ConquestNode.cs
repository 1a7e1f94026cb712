/*
 * Gives a conquest's dungeon its power, layout, modifiers and bosses, and records what its
 * completion brings. Inject must come first, because nearly everything here reads ConquestInstance
 * or the configuration. Choices are hashed from conquest number, node number and floor instead of
 * being stored. Complete passes progress on to the player's totals, the week, the next node and
 * the milestones.
 */
using MessagePack;

namespace GameLogic;

/// <summary>One of the day's dungeons. At the end of the last waits a king, if the place has any.</summary>
[UnionKey(6)]
[MessagePackObject]
public class ConquestNode : SeasonNode
{
    /// <summary>
    /// Bosses already chosen, by floor. The choice depends on the conquest, so Inject empties this.
    /// </summary>
    readonly Dictionary<int, (string EncounterId, string CharacterId)> m_bosses = [];

    public ConquestInstance ConquestInstance { get; private set; }

    public override bool IsRunResumable(DynamicConfiguration dc, long now) => dc.KillSwitches.Conquest == FeatureState.Enabled && !ConquestInstance.HasEnded(now);

    public override string GetName() => Loca.ConquestNode(NodeNumber);
    /// <summary>
    /// Follows the hero's current power, so the offsets need an entry for each node number.
    /// </summary>
    public override int GetPower(Player player) => player.Characters.ActiveCharacter.GetPower(-1) + DynamicConfiguration.Conquest.NodePowerOffsetByNodeNumber[NodeNumber];
    public override bool MatchesHero => true;
    public override int GetItemMaxDropPower(Player player) => player.CampaignV2.GetNextRecommendedCampaignNode(player, out _).GetItemMaxDropPower(player);
    public override DungeonThemeType GetTheme() => ConquestInstance.DungeonTheme;
    /// <summary>
    /// Layouts alternate from node to node and shift with each conquest. In conquest 10, node 1
    /// gives 11 % 3 = 2, square halls; node 2 gives 0, corridors; node 3 gives 1, islands.
    /// </summary>
    public override DungeonLayoutType GetDungeonLayout() =>
        ((ConquestInstance.ConquestNumber + NodeNumber) % 3) switch { 0 => DungeonLayoutType.Corridors, 2 => DungeonLayoutType.SquareHalls, _ => DungeonLayoutType.Islands };
    public override bool ProtectsFromOneShots => true;
    public override bool CanBeWonUnfought => true;
    public override ResourceType Prize => ResourceType.EpicMark;
    public override int? GetAncientDropRate(DynamicConfiguration dc) => dc.Loot.AncientDropRateConquest;
    public override bool IsLastNode() => NodeNumber % ConfigConquest.NodeCount == 0;
    /// <summary>
    /// Without global modifiers the node's own list is returned and not a copy, so a caller that
    /// changes it changes the node.
    /// </summary>
    public override List<DungeonModifierType> GetActiveDungeonModifiers() =>
        DynamicConfiguration.Conquest.GetDifficultyConfig(ConquestInstance.Difficulty).GlobalDungeonModifiersCanAppear
            ? [.. DungeonModifiers, .. ConquestInstance.GlobalDungeonModifiers] : DungeonModifiers;

    public override (string EncounterId, string CharacterId)? GetBossEncounter(int floor)
    {
        if (!m_bosses.TryGetValue(floor, out var boss)) m_bosses[floor] = boss = ChooseBoss(floor);
        return boss;
    }

    public override void Complete(IDungeonExit exit)
    {
        var conquests = exit.Player.Conquests;
        conquests.NumNodeCompletions++;
        // Only a node's first completion counts for the week, while the total above grows with
        // each one. CompletionCount must already include this run, or the comparison with 1 fails.
        if (conquests.CurrentConquestWeekly is { } week && CompletionCount == 1)
        {
            week.PendingNodeCompletionVisualization = true;
            week.NumUniqueNodeCompletions++;
        }
        // After the last node GetNode finds nothing, and the pattern skips a missing node just as
        // it skips an open one.
        if (ConquestInstance.GetNode(NodeNumber + 1) is { Locked: true } next) exit.Unlock(next);
        LadderProgress.ReachMilestones(NodeNumber, ConquestInstance.GetHighestCompletedNodeNumber(), ConquestInstance.MilestoneRewards ?? [],
            ConquestInstance.ClaimedMilestoneRewards, ConquestInstance.MilestoneRewardPendingUnlockCeremony);
    }

    public static string GenerateNodeId(int number) => $"Conq_N{number}";
    public override int GetHash(int index) => HashUtil.GetHashCode(ConquestInstance.ConquestNumber, NodeNumber, index);

    public void Inject(ConquestInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        // Set before the base class is injected, because overrides such as FamilySeed hash the
        // conquest's number.
        ConquestInstance = instance;
        m_bosses.Clear();
        Inject(sc, dc, "v1");
    }

    protected override IEnumerable<string> GetBossCharacterIds() => [GetBossEncounter(GetFloorCount())?.CharacterId];
    protected override int FamilySeed => GetHash(0);

    (string EncounterId, string CharacterId) ChooseBoss(int floor)
    {
        // Floors before the last get elites, also in the last node.
        if (!IsLastFloor(floor)) return ChooseElites(GetHash(floor));
        // A king needs both the last node and a character to choose; if either is missing, a
        // champion takes the place.
        return IsLastNode() && ChooseFrom(Characters.GetKingCharacters, GetHash(floor)) is { } king ? Fight(king) : ChooseChampion(GetHash(floor));
    }
}
