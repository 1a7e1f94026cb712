/*
 * Holds a Facebook user's name and numeric id for MessagePack.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class FacebookUser
{
    [Key(0)] public string Name { get; set; }
    [Key(1)] public long Id { get; set; }
}
