namespace GameLogic;

/// <summary>An actor of a fight: hero, pet, support, tower or monster.</summary>
public partial class Character
{
    public const string RUNTIME_ID_CLEANED_UP = "CLEANED_UP";

    /// <summary>Its own for as long as it lives; "CLEANED_UP" while it rests in the pool.</summary>
    public string RuntimeId { get; set; }
    public CharacterType CharacterType { get; set; }
    public CharacterInstance CharacterInstance { get; set; }
    public CharacterTemplate Template => CharacterInstance?.Template;
    public CharacterAsset Asset { get; set; }
    public string CharacterId => Template?.Id;

    /// <summary>The half of it that stands in the world; it never changes for one character.</summary>
    public PhysicsBody PhysicsBody { get; set; }
    public Vector3 Position => PhysicsBody.Tm.Position;

    public int Team { get; set; }
    public bool IsLocalPlayerCharacter { get; set; }
    public bool IsElite { get; set; }
    public bool IsDecoy { get; set; }
    public bool IsDead { get; set; }

    /// <summary>0 is no pack.</summary>
    public int PackNumber { get; set; }
    public int OrderNumberWithinPack { get; set; }
    public Character OwningCharacter { get; set; }

    /// <summary>What brought it into the fight, the configuration of a perk or a skill for example.</summary>
    public object Source { get; set; }

    /// <summary>Some champions change their shape; 0 is the first.</summary>
    public int ActiveForm { get; set; }

    public Character TargetCharacter { get; set; }

    /// <summary>A point that the player chose; zero is none.</summary>
    public Vector3 ManualTargetPos { get; set; }
    public Vector3 ManualWaypoint { get; set; }
    public Vector3 Velocity { get; set; }
    public Vector3 Facing { get; set; }

    /// <summary>Something else than its own mind moves it.</summary>
    public bool ExternallyControlled { get; set; }
    public double CurrentHp { get; set; }

    public bool IsExecutingSkill { get; set; }
    public bool IsInvisible { get; set; }

    public bool IsHero => CharacterType == CharacterType.Hero;
    public bool IsPet => CharacterType == CharacterType.Pet;
    public bool IsSupport => CharacterType == CharacterType.Support;
    public bool IsTower => CharacterType == CharacterType.Tower;
    public bool IsMinion => CharacterType == CharacterType.Minion;
    public bool IsChampion => CharacterType == CharacterType.Champion;
    public bool IsEliteMinion => IsElite && IsMinion;
    public bool IsMonster => Team == ConfigGameplay.MONSTER_TEAM;
    public bool IsInHeroTeam => Team == ConfigGameplay.HERO_TEAM;
    public bool IsMainHero => IsLocalPlayerCharacter && IsHero;
    public bool IsClone => IsSupport && Asset == CharacterAsset.Vuvuzi;
    public bool IsDecoyClone { get; set; }
    public bool IsPartOfPack => PackNumber > 0;
    public bool IsLeader => OrderNumberWithinPack == 0;
    public bool IsFollower => OrderNumberWithinPack >= 1 || IsPet || IsSupport;

    public bool CanBeAttacked => IsDecoy || !IsPet && !IsSupport;

    public void AssignToDefaultLayer() => PhysicsBody.Object.Layer = CharacterType switch
    {
        CharacterType.Tower => Layers.TOWERS,
        CharacterType.Pet or CharacterType.Support => Layers.SUPPORT_CHARACTERS,
        CharacterType.Hero when IsInHeroTeam => Layers.HERO_CHARACTERS,
        _ => Layers.CHARACTERS,
    };

    public bool IsFriendlyTowards(Character other, bool ignoreTemporaryConditions = false)
    {
        if (other == this) return true;

        var sameTeam = other.Team == Team;
        if (ignoreTemporaryConditions) return sameTeam;
        return !Confused.IsActive && sameTeam != Charmed.IsActive;
    }
}
