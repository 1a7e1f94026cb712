/*
 * Declares the client command for unlocking the Badlands, which adds no payload to its base class.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(59)]
[MessagePackObject]
public class CmdUnlockBadlands : ClientInitiatedPlayerCommand;
