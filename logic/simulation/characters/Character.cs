namespace GameLogic;

/// <summary>An actor of a fight: hero, pet, support, tower or monster.</summary>
public partial class Character
{
    public CharacterType CharacterType { get; set; }
    public bool IsElite { get; set; }

    /// <summary>Some champions change their shape; 0 is the first.</summary>
    public int ActiveForm { get; set; }

    public bool IsHero => CharacterType == CharacterType.Hero;
    public bool IsChampion => CharacterType == CharacterType.Champion;
}
