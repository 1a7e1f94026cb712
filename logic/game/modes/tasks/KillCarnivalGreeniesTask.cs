/*
 * Task for killing carnival greenies; it adds no data to TaskTemplate.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(11)]
[MessagePackObject]
public class KillCarnivalGreeniesTask : TaskTemplate;
