/*
 * Task for winning rumble matches; it adds no data to TaskTemplate.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(21)]
[MessagePackObject]
public class WinRumbleMatchesTask : TaskTemplate;
