/*
 * Task for carnival visits on different days; it adds no data to TaskTemplate.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(23)]
[MessagePackObject]
public class VisitCarnivalOnDifferentDaysTask : TaskTemplate;
