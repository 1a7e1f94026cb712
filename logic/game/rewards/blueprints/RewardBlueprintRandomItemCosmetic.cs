/*
 * Describes a random item cosmetic; the type alone carries the request.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(22)]
[MessagePackObject]
public class RewardBlueprintRandomItemCosmetic : RewardBlueprint;
