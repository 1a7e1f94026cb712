/*
 * Created by Carnivals for unlocking the mode; adds no data of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(118)]
[MessagePackObject]
public class CmdUnlockCarnival : ClientInitiatedPlayerCommand;
