/*
 * Keeps companion, inspect and guild data in memory, in three dictionaries keyed by Guid. The put
 * methods file an entry under its own Id and replace an earlier one. For an unknown id the get
 * methods answer null and the clear methods do nothing.
 */
namespace Network;

static partial class Binder
{
    public static ResponseCache ResponseCache { get; set; }
}

/// <summary>What is known of other players and guilds: what the server has told, and whom the player has met.</summary>
public sealed class ResponseCache
{
    readonly Dictionary<Guid, PlayerCompanionData> m_companionDatas = [];
    readonly Dictionary<Guid, PlayerInspectData> m_inspectDatas = [];
    readonly Dictionary<Guid, GuildInspectData> m_guildInspectDatas = [];

    public void PutCompanionData(PlayerCompanionData data)
    {
        // Injection comes before the store, so if it throws, the older entry stays in place.
        data.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        m_companionDatas[data.Id] = data;
    }

    public void PutInspectData(PlayerInspectData data)
    {
        data.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        m_inspectDatas[data.Id] = data;
    }

    /// <summary>
    /// Guild data is stored as it comes, without the configurations that player data is given.
    /// </summary>
    public void PutInspectData(GuildInspectData data) => m_guildInspectDatas[data.Id] = data;

    /// <summary>
    /// Entries have no age limit: one stays until it is replaced or cleared.
    /// </summary>
    public PlayerCompanionData? GetCompanionData(Guid id) => m_companionDatas.GetValueOrDefault(id);
    public PlayerInspectData? GetInspectData(Guid id) => m_inspectDatas.GetValueOrDefault(id);
    public GuildInspectData? GetGuildInspectData(Guid id) => m_guildInspectDatas.GetValueOrDefault(id);
    public void ClearCompanionData(Guid id) => m_companionDatas.Remove(id);
    public void ClearInspectData(Guid id) => m_inspectDatas.Remove(id);
    public void ClearGuildInspectData(Guid id) => m_guildInspectDatas.Remove(id);
}
