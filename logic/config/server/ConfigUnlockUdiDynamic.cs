/*
 * Holds the thresholds for opening features, three as ranks and the others as IDs of campaign
 * nodes; comparing them with a player's progress is left to whoever reads them.
 */
using MessagePack;

namespace App;

/// <summary>The ranks, and the campaign nodes to complete, at which features open.</summary>
[MessagePackObject]
public class ConfigUnlockUdiDynamic
{
    [Key(0)] public int SkillsUnlockRank { get; set; } = 2;
    [Key(1)] public int TalentsUnlockRank { get; set; } = 3;
    /// <summary>
    /// MessagePack goes by the key and not by the place in the class, so 15 can stand here.
    /// Existing keys must stay as they are, and a new setting needs an unused one.
    /// </summary>
    [Key(15)] public int PetsUnlockRank { get; set; } = 4;
    /// <summary>
    /// Several features share a node by default, but each has its own setting, so moving one leaves
    /// the others.
    /// </summary>
    [Key(2)] public string BountiesAndTitlesUnlockUdi { get; set; } = "C_D1_A2_N5";
    [Key(3)] public string BadlandsUnlockUdi { get; set; } = "C_D1_A9_N12";
    [Key(4)] public string TournamentUnlockUdi { get; set; } = "C_D1_A3_N6";
    [Key(5)] public string CompanionRewardUnlockUdi { get; set; } = "C_D1_A1_N3";
    [Key(6)] public string DeveloperMessageUnlockUdi { get; set; } = "C_D1_A1_N1";
    [Key(7)] public string TorvaneModeUnlockUdi { get; set; } = "C_D1_A1_N4";
    [Key(8)] public string ConquestUnlockUdi { get; set; } = "C_D1_A1_N4";
    [Key(9)] public string StrongholdUnlockUdi { get; set; } = "C_D1_A2_N5";
    [Key(10)] public string RumbleUnlockUdi { get; set; } = "C_D1_A2_N5";
    [Key(11)] public string CarnivalUnlockUdi { get; set; } = "C_D1_A1_N4";
    [Key(12)] public string IapPopupUnlockUdi { get; set; } = "C_D1_A1_N4";
    [Key(13)] public string CollectLteUnlockUdi { get; set; } = "C_D1_A1_N4";
    [Key(14)] public string SurvivalUnlockUdi { get; set; } = "C_D1_A2_N5";
}
