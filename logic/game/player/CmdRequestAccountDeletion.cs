/*
 * Adds no field to the base command; the sender is the account meant.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(147)]
[MessagePackObject]
public class CmdRequestAccountDeletion : ClientInitiatedPlayerCommand;
