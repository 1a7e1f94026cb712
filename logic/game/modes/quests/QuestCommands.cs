using MessagePack;

namespace GameLogic;

[UnionKey(31)]
[MessagePackObject]
public class CmdCompleteQuest : ClientInitiatedPlayerCommand
{
    [Key(6)] public int QuestIndex { get; set; }
}

[UnionKey(30)]
[MessagePackObject]
public class CmdRefreshQuests : ClientInitiatedPlayerCommand;
