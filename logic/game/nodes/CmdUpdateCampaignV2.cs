/*
 * Carries no data of its own; the union key identifies it.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(131)]
[MessagePackObject]
public class CmdUpdateCampaignV2 : ClientInitiatedPlayerCommand;
