/*
 * Describes one guild member with role, title, power and scores, as GuildInspectData holds them in
 * its dictionary.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class GuildMember
{
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string DisplayName { get; set; }
    [Key(2)] public GuildRole Role { get; set; }
    [Key(3)] public byte GuildMemberNumber { get; set; }
    [Key(4)] public TitleInfo? EquippedTitle { get; set; }
    [Key(5)] public int Power { get; set; }
    [Key(6)] public int BadlandsHighscore { get; set; }
    [Key(7)] public long LastOnline { get; set; }
    /// <summary>
    /// The setter is private, as for StrongholdScore, so code outside this class can't assign it.
    /// </summary>
    [Key(8)] public int StrongholdDonations { get; private set; }
    [Key(9)] public int StrongholdScore { get; private set; }
}
