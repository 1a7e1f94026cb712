/*
 * Carries no wanted state, since nothing is added to the base command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(74)]
[MessagePackObject]
public class CmdToggleTorvaneMode : ClientInitiatedPlayerCommand;
