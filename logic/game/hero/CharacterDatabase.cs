namespace GameLogic;

/// <summary>Every character of the game by its id.</summary>
public partial class CharacterDatabase
{
    readonly Dictionary<string, CharacterTemplate> m_entries = [];

    public CharacterTemplate GetEntry(string id) => m_entries[id];
}
