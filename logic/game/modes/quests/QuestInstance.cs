/*
 * Stores a player's state for one quest, while the goal itself is looked up in ConfigQuests by
 * QuestId.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class QuestInstance : INamesContent
{
    [Key(0)] public string QuestId { get; set; }
    [Key(1)] public long TargetValue { get; set; }
    [Key(2)] public bool Completed { get; set; }

    /// <summary>
    /// Looked up on each access and kept out of the saved data; IsKnown tells whether the lookup
    /// succeeds.
    /// </summary>
    [IgnoreMember] public QuestTemplate QuestTemplate => ConfigQuests.GetQuestTemplate(QuestId);

    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => QuestId != null && QuestTemplate != null;

    /// <summary>All is done, and only the player has not said so yet.</summary>
    public bool CanBeCompleted(Player player) => !Completed && QuestTemplate.CanBeCompleted(player);

    /// <summary>
    /// A completed quest stays at 1, whatever the template would now measure.
    /// </summary>
    public float GetProgressNormalized01(Player player) => Completed ? 1 : QuestTemplate.GetProgressNormalized01(player);
}
