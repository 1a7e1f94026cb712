/*
 * Base of the shop entries; it takes key 0, so subclasses number theirs from 1.
 */
using MessagePack;

namespace GameLogic;

public abstract class ShopEntry : UnionBase
{
    [Key(0)] public string Name { get; set; }
}
