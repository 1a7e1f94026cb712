/*
 * Carries the request to discard a stashed chest, without further data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(141)]
[MessagePackObject]
public class CmdDiscardStashChest : ClientInitiatedPlayerCommand;
