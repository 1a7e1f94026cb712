using MessagePack;

namespace GameLogic;

[UnionKey(44)]
[MessagePackObject]
public class CmdRerollInvalidVendorCards : ClientInitiatedPlayerCommand;
