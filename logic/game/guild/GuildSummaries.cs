/*
 * Gives views of a guild at different depths, from the bare id through display data and a short
 * summary to the full member list. GuildData and GuildQuickData are filled from a Guild here and
 * keep copied values, so later changes to the guild don't show in them.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class GuildData
{
    [Key(0)] public Guid GuildId { get; set; }

    /// <summary>
    /// A null guild gives Guid.Empty, the same value that SiCmdChangeGuild treats as having no
    /// guild.
    /// </summary>
    public void Initialize(Guild guild) => GuildId = guild?.Id ?? Guid.Empty;
}

[MessagePackObject]
public class GuildDisplayData
{
    [Key(0)] public string Name { get; set; }
    [Key(1)] public GuildEmblemId GuildEmblemId { get; set; }
    [Key(2)] public Guid Id { get; set; }
}

[MessagePackObject]
public class GuildQuickData
{
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string Name { get; set; }
    [Key(2)] public int NumberOfPlayers { get; set; }
    [Key(3)] public GuildEmblemId EmblemId { get; set; }
    [Key(4)] public string Motto { get; set; }
    [Key(5)] public JoiningMode JoiningMode { get; set; }
    [Key(6)] public int RequiredPower { get; set; }

    /// <summary>
    /// Needs a guild with Players and GuildSettings set, since a null in any of them throws. Only
    /// the number of players is taken, not the members.
    /// </summary>
    public static GuildQuickData Of(Guild guild) => new()
    {
        Id = guild.Id, Name = guild.Name, NumberOfPlayers = guild.Players.Count, EmblemId = guild.GuildSettings.EmblemId,
        Motto = guild.GuildSettings.Motto, JoiningMode = guild.GuildSettings.JoiningMode, RequiredPower = guild.GuildSettings.RequiredPower,
    };
}

[Message(QueltBinaryProtocol.ServerToClient.GuildInspectData)]
[MessagePackObject]
public class GuildInspectData : IQueltBinaryMessage
{
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string Name { get; set; }
    [Key(2)] public Dictionary<Guid, GuildMember> Players { get; set; }
    [Key(3)] public GuildSettings GuildSettings { get; set; }
}
