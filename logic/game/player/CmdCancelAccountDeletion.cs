/*
 * Adds no data of its own; union key 148 alone tells this request apart.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(148)]
[MessagePackObject]
public class CmdCancelAccountDeletion : ClientInitiatedPlayerCommand;
