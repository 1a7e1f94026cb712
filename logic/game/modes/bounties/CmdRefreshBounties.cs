/*
 * Declares the client command for refreshing bounties, which adds no payload to its base class.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(51)]
[MessagePackObject]
public class CmdRefreshBounties : ClientInitiatedPlayerCommand;
