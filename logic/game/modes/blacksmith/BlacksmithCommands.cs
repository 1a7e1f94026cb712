using MessagePack;

namespace GameLogic;

[UnionKey(19)]
[MessagePackObject]
public class SiCmdSkipBlacksmith : ServerInitiatedPlayerCommand;
