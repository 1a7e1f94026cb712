/*
 * Holds one serialized switch for a pet, false until set.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class PetConfig
{
    [Key(0)] public bool Enabled { get; set; }
}
