/*
 * Gives card packs union key 1 among the gacha configs.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class CardPackGachaConfig : GachaConfig;
