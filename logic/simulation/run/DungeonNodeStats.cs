/*
 * Holds the time, damage, mana and health figures of a dungeon run for MessagePack, which finds
 * each property by its integer key. A key must keep its property, or data stored earlier is read
 * into the wrong one.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class DungeonNodeStats
{
    [Key(0)] public int activePlayTime { get; set; }
    [Key(1)] public double HeroDamageDone { get; set; }
    [Key(2)] public double PetDamageDone { get; set; }
    [Key(3)] public double SupportDamageDone { get; set; }
    [Key(4)] public double HPDamageTaken { get; set; }
    [Key(5)] public double SPDamageTaken { get; set; }
    [Key(6)] public double ManaUsed { get; set; }
    [Key(7)] public double HealthRegenerated { get; set; }
    /// <summary>
    /// Each double above has a text twin from here on. Nothing links the two, so setting one leaves
    /// the other as it was.
    /// </summary>
    [Key(8)] public string HeroDamageDoneString { get; set; }
    [Key(9)] public string PetDamageDoneString { get; set; }
    [Key(10)] public string SupportDamageDoneString { get; set; }
    [Key(11)] public string HPDamageTakenString { get; set; }
    [Key(12)] public string SPDamageTakenString { get; set; }
    [Key(13)] public string ManaUsedString { get; set; }
    [Key(14)] public string HealthRegeneratedString { get; set; }
}
