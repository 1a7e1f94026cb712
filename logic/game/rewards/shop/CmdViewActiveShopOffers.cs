/*
 * Declares a client command without fields, recognized by its union key.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(128)]
[MessagePackObject]
public class CmdViewActiveShopOffers : ClientInitiatedPlayerCommand;
