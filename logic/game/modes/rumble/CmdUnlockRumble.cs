/*
 * Declares the rumble unlock command without any fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(110)]
[MessagePackObject]
public class CmdUnlockRumble : ClientInitiatedPlayerCommand;
