/*
 * Adds no field to the base command, so its type is the whole message.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(124)]
[MessagePackObject]
public class CmdReportGameRated : ClientInitiatedPlayerCommand;
