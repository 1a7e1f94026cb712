/*
 * Holds two independent serialized switches for a pet cosmetic.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class PetCosmeticConfig
{
    [Key(0)] public bool Enabled { get; set; }
    [Key(1)] public bool IncludedInRandomPool { get; set; }
}
