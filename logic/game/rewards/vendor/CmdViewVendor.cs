/*
 * A command with no fields of its own, serialized under union key 129.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(129)]
[MessagePackObject]
public class CmdViewVendor : ClientInitiatedPlayerCommand;
