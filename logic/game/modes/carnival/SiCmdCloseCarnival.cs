/*
 * Tells the player's side to close the carnival; adds no data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(30)]
[MessagePackObject]
public class SiCmdCloseCarnival : ServerInitiatedPlayerCommand;
