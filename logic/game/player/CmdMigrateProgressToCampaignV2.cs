using MessagePack;

namespace GameLogic;

[UnionKey(132)]
[MessagePackObject]
public class CmdMigrateProgressToCampaignV2 : ClientInitiatedPlayerCommand;
