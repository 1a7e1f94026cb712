/*
 * Declares a client command without fields, recognized by its union key.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(143)]
[MessagePackObject]
public class CmdRefreshSpecialPromotionsOffers : ClientInitiatedPlayerCommand;
