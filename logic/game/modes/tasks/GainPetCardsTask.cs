/*
 * Marks a task kind by its type alone, without fields.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(25)]
[MessagePackObject]
public class GainPetCardsTask : TaskTemplate;
