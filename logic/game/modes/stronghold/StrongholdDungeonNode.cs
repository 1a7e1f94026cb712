/*
 * Describes one numbered fight of a stronghold: its theme, modifiers, boss, power demands and the
 * towers that join the hero. Nearly everything is derived from NodeNumber, the StrongholdInstance
 * it belongs to and the dynamic configuration. StrongholdInstance creates the node and calls
 * Inject, which has to come before theme, modifiers or boss are asked for, since these read the
 * instance. Boss and merged modifiers are worked out on first use and kept until the next Inject.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A rung of the ladder on which the guild's towers fight beside the hero.</summary>
[UnionKey(7)]
[MessagePackObject]
public partial class StrongholdDungeonNode : SeasonNode
{
    (string EncounterId, string CharacterId)? m_boss;
    /// <summary>
    /// Merged on first use, so modifiers added to the node or the stronghold later go unseen until
    /// Inject clears this.
    /// </summary>
    List<DungeonModifierType> m_activeModifiers;

    public StrongholdInstance StrongholdInstance { get; private set; }

    public override bool HasLeaderboard => true;
    public override bool KeepsPoints => false;

    /// <summary>Without the guild's towers there is nothing to defend.</summary>
    public override bool IsEventOver(Player player, long now) =>
        player.Strongholds?.CurrentStronghold?.HasEnded(now) != false || !ServerSelection.OfflineSelected && Binder.GameState.ClientsideGuildState.Guild?.CurrentStronghold == null;

    public override DungeonNodeType GetNodeType() => DungeonNodeType.TowerSurvival;
    public override string GetName() => Loca.StrongholdNodeTitle(NodeNumber);
    public override int GetPower(Player player) => DynamicConfiguration.Stronghold.GetNodePower(NodeNumber);
    /// <summary>
    /// Nodes count from 1, hence the subtraction: with an interval of 5, nodes 1 to 5 give rotation
    /// 0 and node 6 gives 1.
    /// </summary>
    public override DungeonThemeType GetTheme() => ThemeOf(StrongholdInstance.StrongholdNumber, (NodeNumber - 1) / ConfigStronghold.ThemeRotationNodeInterval);
    public override DungeonLayoutType GetDungeonLayout() => DungeonLayoutType.Arena;
    public override List<DungeonModifierType> GetActiveDungeonModifiers() => m_activeModifiers ??= [.. DungeonModifiers, .. StrongholdInstance.GlobalDungeonModifiers];
    /// <summary>
    /// The floor is ignored. The choice rests on a hash of stronghold and node number and is then
    /// kept, so all floors share one boss.
    /// </summary>
    public override (string EncounterId, string CharacterId)? GetBossEncounter(int floor) =>
        m_boss ??= ChooseChampion(HashUtil.GetHashCode(StrongholdInstance.StrongholdNumber, NodeNumber));

    public override int GetAlliedPower() => Binder.GameState.ClientsideGuildState.GetCurrentStronghold() is { } stronghold
        ? ConfigStronghold.GetEstimatedHeroPowerDelta(stronghold.GetTowerLevel(DynamicConfiguration)) : 0;

    /// <summary>The guild's towers.</summary>
    public override void SpawnAllies(Character hero)
    {
        if (Binder.GameState.ClientsideGuildState?.GetCurrentStronghold() is not { } stronghold) return;

        var towers = stronghold.GetAllTowers(DynamicConfiguration, StaticConfiguration, StrongholdInstance);
        for (var i = 0; i < towers.Count; i++)
            CmdSpawnCharacter.ExecuteStatic(new()
            {
                CharacterTemplate = towers[i].Template, TowerInstance = towers[i], CharacterType = CharacterType.Tower,
                OrderNumberWithinPack = i, Team = ConfigGameplay.HERO_TEAM, OwningCharacter = hero,
            });
    }

    /// <summary>
    /// With a NodeCount of 50, node 50 leaves no remainder and is the last.
    /// </summary>
    public override bool IsLastNode() => NodeNumber % DynamicConfiguration.Stronghold.NodeCount == 0;

    /// <summary>
    /// Null means that no power is demanded, which is the case while the switch is off.
    /// </summary>
    public override long? GetRequiredPower(Player player, DynamicConfiguration dc) =>
        dc.KillSwitches.HeroPowerRequiredStrongholdEnabled ? GetPower(player) - dc.Balance.GetStrongholdDelta(GetPower(player)) : null;
    /// <summary>
    /// Comparing with a null requirement is false, so nobody is refused then. Null as the result
    /// means that the player may enter.
    /// </summary>
    public override string GetEntranceRefusal(Player player, DynamicConfiguration dc) =>
        player.Characters.ActiveCharacter.GetPower(-1) < GetRequiredPower(player, dc) ? "Vuvuzi power entrance stronghold requirements not met: " : null;

    public static string GenerateNodeId(int number) => $"Stro_N{number}";

    public void Inject(StrongholdInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        StrongholdInstance = instance;
        (m_boss, m_activeModifiers) = (null, null);
        // Runs after the instance is set and both caches are emptied, so that whatever the base
        // asks of this node is answered from the new stronghold.
        Inject(sc, dc, "v1");
    }

    protected override IEnumerable<string> GetBossCharacterIds() => [GetBossEncounter(1)?.CharacterId];
}
