namespace GameLogic;

/// <summary>
/// An actor of a fight: hero, pet, support, tower or monster. It rests in a pool between two lives; its collections are
/// made once and only emptied.
/// </summary>
public sealed partial class Character
{
    public const string RUNTIME_ID_CLEANED_UP = "CLEANED_UP";

    /// <summary>Its own for as long as it lives; "CLEANED_UP" while it rests in the pool.</summary>
    public string RuntimeId { get; set; }
    public CharacterType CharacterType { get; set; }
    public CharacterInstance CharacterInstance { get; set; }
    public PetInstance PetInstance { get; set; }
    public TowerInstance TowerInstance { get; set; }
    public int CosmeticNumber { get; set; }

    /// <summary>The name of the player whose hero came along.</summary>
    public string Nickname { get; set; }
    public int Team { get; set; }
    public bool IsLocalPlayerCharacter { get; set; }
    public bool IsElite { get; set; }

    /// <summary>Enemies may attack it, although it is a support.</summary>
    public bool IsDecoy { get; set; }

    /// <summary>0 is no pack.</summary>
    public int PackNumber { get; set; }
    public int OrderNumberWithinPack { get; set; }
    public Character OwningCharacter { get; set; }

    /// <summary>The skill that summoned it.</summary>
    public SkillType FromSkill { get; set; }

    /// <summary>What brought it into the fight, the configuration of a perk or a skill for example.</summary>
    public object Source { get; set; }
    public bool BurstSpawned { get; set; }
    public bool LootDisabled { get; set; }
    public bool AutoAttacksDisabled { get; set; }

    /// <summary>Perks and skills that last as long as the run.</summary>
    public PerkInventory DynamicPerks { get; } = new();
    public SkillInventory DynamicSkills { get; } = new();

    /// <summary>Some champions change their shape; 0 is the first.</summary>
    public int ActiveForm { get; set; }

    public CharacterTemplate Template => CharacterInstance?.Template;
    public string CharacterId => Template?.Id;
    public string Name => Template.Name;
    public ItemInventory ItemInventory => CharacterInstance.ItemInventory;
    public PerkInventory FixedPerks => Template.FixedPerks;
    public CharacterFamily Family => Template.Family;
    public AiBehaviourType AiBehaviour => Template.AiBehaviour;
    public CharacterAsset Asset => PetInstance?.GetActiveAsset() ?? Template?.GetCosmetic(CosmeticNumber).Asset ?? CharacterAsset.UNSPECIFIED;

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
    public bool IsCompanionHero => !IsLocalPlayerCharacter && IsHero;
    public bool IsKing => Template.IsKing;
    public bool IsClone => IsSupport && Asset == CharacterAsset.Vuvuzi;
    public bool IsDecoyClone => IsClone && OwningCharacter?.GetPerkInstanceCount(PerkType.SkillUpgradeCloneDecoy) > 0;
    public bool IsCorrupted =>
        Source is ConfigPerks.PerkConfig && (Source == ConfigPerks.GetPerkConfig(PerkType.Corruption) || Source == ConfigPerks.GetPerkConfig(PerkType.SetNightmare));
    public bool IsPartOfPack => PackNumber > 0;
    public bool IsLeader => OrderNumberWithinPack == 0;
    public bool IsFollower => OrderNumberWithinPack >= 1 || IsPet || IsSupport;
    public bool IsStationary => Bound.IsActive || GetBaseStatFloat(BaseStatType.MovementSpeed) == 0;
    public bool IgnoresSupportCharacters => true;
    public bool IsImmuneToPullEffects => IsHero && GetPerkInstanceCount(PerkType.StickyFeet) > 0;

    /// <summary>For the log.</summary>
    public override string ToString() => Template == null ? RuntimeId : ConfigLoca.LookupDefaultEnglish(Name);

    public ElementType GetElement() => CharacterInstance.GetElement();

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

    public Character GetPvpOpponentHero(ActiveDungeon activeDungeon)
    {
        if (activeDungeon.ActiveRoom is not { } room) return null;

        foreach (var other in room.ActiveCharacters)
            if (other != this && other.IsHero && other.Team != Team) return other;
        return null;
    }
}
