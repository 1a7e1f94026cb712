/*
 * Declares a client command without fields, recognized by its union key.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(94)]
[MessagePackObject]
public class CmdInspectActiveShopOffers : ClientInitiatedPlayerCommand;
