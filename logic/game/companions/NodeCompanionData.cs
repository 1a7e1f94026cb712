using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class NodeCompanionData
{
    [Key(0)] public long RefreshedTimestamp { get; set; }
    [Key(1)] public List<PlayerCompanionData> Companions { get; set; } = [];

    /// <summary>Makes ready what a server has sent. Whoever is a hero that this game does not know cannot come along.</summary>
    public void Welcome()
    {
        Companions ??= [];
        UnknownContent.DropFromOthers(this);
        Companions.RemoveAll(static companion => companion.CharacterInstance == null);
        Companions.ForEach(Network.Binder.ResponseCache.PutCompanionData);
    }
}
