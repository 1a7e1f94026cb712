/*
 * Requests a refresh of boss survival entries, without further data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(152)]
[MessagePackObject]
public class CmdRefreshEntriesBossSurvival : ClientInitiatedPlayerCommand;
