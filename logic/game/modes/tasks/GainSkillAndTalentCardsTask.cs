/*
 * Marks a task kind by its type alone, without fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(26)]
[MessagePackObject]
public class GainSkillAndTalentCardsTask : TaskTemplate;
