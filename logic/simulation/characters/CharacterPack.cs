namespace GameLogic;

/// <summary>Who comes in a pack of monsters, in order; the first leads.</summary>
public sealed class CharacterPack
{
    public List<Entry> Characters { get; } = [];

    public struct Entry
    {
        public string CharacterId;
        public CharacterType CharacterType;
        public bool IsElite;
        public int PackNumber;
        public string Nickname;
    }
}
