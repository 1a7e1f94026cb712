/*
 * Represents an open event place whose looks, enemies and boss come from a configured template.
 * Inject looks the template up by NodeId and has to run before the getters, which until then give
 * neutral defaults such as the Castle theme or 100 percent minions. The same defaults serve when
 * the event has left the configuration. Only the ending time is kept on the node itself, and it
 * decides whether a run can be resumed.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A place that is on the map for some hours. What it is stands in its template.</summary>
[UnionKey(1)]
[MessagePackObject]
public class EventDungeonNode : DungeonNode
{
    [Key(13)] public long EndingTimestamp { get; set; }

    /// <summary>Null when the event no longer exists.</summary>
    public EventNodeTemplate? Template { get; private set; }

    public override void Inject(StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        base.Inject(sc, dc, version);
        Template = dc.EventDungeons.GetNodeTemplate(NodeId);
    }

    public override DungeonNodeType GetNodeType() => Template?.NodeType ?? DungeonNodeType.Default;
    public override DungeonThemeType GetTheme() => Template?.Theme ?? DungeonThemeType.Castle;
    public override DungeonLayoutType GetDungeonLayout() => Template?.Layout ?? DungeonLayoutType.Islands;
    public override string GetName() => Template?.Name ?? "";
    /// <summary>
    /// A template power of 0 or less is raised to 1.
    /// </summary>
    public override int GetPower(Player player) => Math.Max(Template?.Power ?? 1, 1);
    public override int GetMinionCountMultiplierPct() => Template?.MinionCountMultiplierPct ?? 100;
    /// <summary>
    /// Appends to the caller's list without clearing it.
    /// </summary>
    public override void GetEnemyFamilyPool(int floor, List<KeyValuePair<CharacterFamily, int>> outList) => outList.AddRange(Template?.EnemyFamilyPool ?? []);

    /// <summary>
    /// The pair has two forms. A boss with an encounter of its own gives that id and a null
    /// character; another boss gives the general champion fight together with its character id.
    /// </summary>
    public override (string EncounterId, string CharacterId)? GetBossEncounter(int floor)
    {
        if (!IsLastFloor(floor) || string.IsNullOrEmpty(Template?.BossCharacterId)) return null;

        var own = StaticConfiguration.CharacterDatabase.GetEntry(Template.BossCharacterId).BossEncounterId;
        return string.IsNullOrEmpty(own) ? (EncounterId.EC_ChampionBossFight, Template.BossCharacterId) : (own, null);
    }

    public override bool PaysXpAndCoins => false;
    public override DungeonMoodType GetMood(int floor) => Template == null ? base.GetMood(floor) : ConfigMoods.GetDungeonMoodSetConfig(Template.MoodSet).GetNextMood(floor);

    public override bool IsRunResumable(DynamicConfiguration dc, long now) => !IsEnded(now);
    public long GetSecondsToEnding(long now) => Math.Max(EndingTimestamp - now, 0);
    /// <summary>
    /// With an ending of 1000, the node is open at 999 (1 second left) and ended at 1000.
    /// </summary>
    public bool IsEnded(long now) => GetSecondsToEnding(now) < 1;
}
