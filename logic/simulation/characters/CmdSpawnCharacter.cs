/*
 * Turns a SpawningData into a living character in the active room. ExecuteStatic takes a body,
 * fills in instance, identity, resources and placement, enters the character into the room and
 * then hands out perks: to its owner, from its owner and from the dungeon's modifiers. Two events
 * frame this: at CharacterSpawnStarted only the instances are set, at CharacterSpawned everything
 * is. It needs an active dungeon with a room and its synced run. GetPerksForOwner is used here to
 * lend perks and again at death to take them back.
 */
using Engine;

namespace GameLogic;

/// <summary>Brings a character into the room.</summary>
public static class CmdSpawnCharacter
{
    const float BodyHeight = 4;

    /// <summary>
    /// Counts up with each spawn, so a pooled character that is used again still gets a new
    /// RuntimeId.
    /// </summary>
    static int s_spawnCounter;

    public struct SpawningData
    {
        /// <summary>A record is made from it when there is none.</summary>
        public CharacterTemplate CharacterTemplate;
        /// <summary>
        /// Goes before the template; when it is null the template must be set, for its Id is read.
        /// </summary>
        public CharacterInstance CharacterInstance;
        public PetInstance PetInstance;
        public TowerInstance TowerInstance;
        public Vector3 SpawnWorldPos;
        public Quaternion SpawnWorldRot;
        public bool IsLocalPlayerCharacter;
        public CharacterType CharacterType;
        public int? CosmeticNumber;
        public bool IsDecoy;
        public bool IsElite;
        public int PackNumber;
        public int OrderNumberWithinPack;
        public int Team;
        public string Nickname;

        /// <summary>0 is full health.</summary>
        public float NormalizedStartingHp;

        /// <summary>0 is no limit.</summary>
        public float LimitedLifetimeSeconds;
        /// <summary>
        /// Null for a character that belongs to nobody; otherwise perks are shared between the two
        /// at spawn.
        /// </summary>
        public Character OwningCharacter;
        public bool BurstSpawned;
        public SkillType FromSkill;
        public bool LootDisabled;
        public PerkInstance DynamicPerk;
        /// <summary>
        /// Compared by reference when DeathSystem kills only the pets or supports of one source, so
        /// the same object has to be passed there.
        /// </summary>
        public object Source;
    }

    /// <param name="preAllocatedBody">One that stands in the scene already.</param>
    public static Character ExecuteStatic(in SpawningData data, PhysicsBody? preAllocatedBody = null)
    {
        var character = preAllocatedBody.Exists() ? Character.On(preAllocatedBody) : Binder.CharacterInstancePool.GetObject();
        // Set anew on each spawn, because CmdDestroyCharacter decides by it whether to destroy the
        // body or return it to the pool.
        character.PhysicsBody.SkipObjectPooling = preAllocatedBody.Exists();
        character.CharacterInstance = data.CharacterInstance ?? CreateInstance(data.CharacterTemplate);
        (character.PetInstance, character.TowerInstance) = (data.PetInstance, data.TowerInstance);
        Binder.EventBus.CharacterSpawnStarted(character);

        // Has to run before SetBody, which names the body after RuntimeId and picks its tag by
        // CharacterType.
        SetIdentity(character, data);
        // With a maximum of 200, a value of 0.25 gives 50 and a value of 0 gives the full 200.
        character.CurrentHp = character.GetMaxHp() * (data.NormalizedStartingHp > 0 ? data.NormalizedStartingHp : 1);
        character.CurrentSp = character.GetMaxSp();
        SetBody(character, data);
        var room = Binder.GameState.ActiveDungeon.ActiveRoom;
        room.ActiveCharacters.Add(character);
        // Switched on only after it has been placed and entered into the room, so it does not
        // become active at an old position.
        character.PhysicsBody.Object.ActiveSelf = true;

        // DeathSystem reads -1 as no limit and counts down what is above it.
        character.AutoKillTimer = data.LimitedLifetimeSeconds > 0 ? data.LimitedLifetimeSeconds : -1;
        character.TimeOfSpawn = Time.FixedNow;
        character.Source = data.Source;
        character.CompleteAttackTimer();
        // Elites are summed per pack and towers per team; these sums only grow here, so they hold
        // what was ever spawned, not what still lives.
        if (character.IsElite) AddTo(room.CumulativeElitePackMaxHp, character.PackNumber, character.GetMaxHp(false));
        if (character.IsTower) AddTo(room.CumulativeTowerMaxHp, character.Team, character.GetMaxHp(false));

        if (character.OwningCharacter != null) SharePerksWithOwner(character);
        ApplyDungeonModifiers(character);
        if (data.DynamicPerk != null) character.DynamicPerks.Instances.Add(data.DynamicPerk);
        // Comes last, so that listeners find the perks and the room entry in place.
        Binder.EventBus.CharacterSpawned(character);
        return character;
    }

    static CharacterInstance CreateInstance(CharacterTemplate template)
    {
        var instance = new CharacterInstance { CharacterId = template.Id };
        instance.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        return instance;
    }

    /// <summary>
    /// Overwrites what a pooled character may still carry from an earlier life, its death included.
    /// The counter is appended to whichever prefix was chosen and raised afterwards: at 12 a hero
    /// becomes "Hero_12" and the next minion "Monster_13".
    /// </summary>
    static void SetIdentity(Character character, in SpawningData data)
    {
        character.IsDead = false;
        character.OwningCharacter = data.OwningCharacter;
        character.IsLocalPlayerCharacter = data.IsLocalPlayerCharacter;
        character.CharacterType = data.CharacterType;
        (character.IsDecoy, character.IsElite) = (data.IsDecoy, data.IsElite);
        (character.PackNumber, character.OrderNumberWithinPack) = (data.PackNumber, data.OrderNumberWithinPack);
        character.Nickname = data.Nickname;
        (character.BurstSpawned, character.FromSkill, character.LootDisabled) = (data.BurstSpawned, data.FromSkill, data.LootDisabled);
        character.CosmeticNumber = data.CosmeticNumber ?? 0;
        character.Team = data.Team;
        character.RuntimeId = character.CharacterType switch
        {
            CharacterType.Hero => "Hero_",
            CharacterType.Pet => "Companion_",
            CharacterType.Support => "Support_",
            CharacterType.Tower => "Tower_",
            _ => "Monster_",
        } + s_spawnCounter++;
    }

    /// <summary>
    /// The controller is enabled explicitly because CmdKillCharacter disables it, and the body may
    /// have died before.
    /// </summary>
    static void SetBody(Character character, in SpawningData data)
    {
        var body = character.PhysicsBody;
        body.Object.Name = "CharacterBody_" + character.RuntimeId;
        (body.CharacterController.Radius, body.CharacterController.Height, body.CharacterController.Enabled) = (ConfigGameplay.GLOBAL_CHARACER_COLLIDER_RADIUS, BodyHeight, true);
        character.AssignToDefaultLayer();
        (body.Tm.Position, body.Tm.Rotation) = (data.SpawnWorldPos, data.SpawnWorldRot);
        // Read from the transform, so the rotation must have been set first.
        character.Facing = body.Tm.Forward;
        body.Object.Tag = character.CharacterType switch
        {
            CharacterType.Support => Tags.SUPPORT_CHARACTER,
            CharacterType.Pet => Tags.COMPANION_CHARACTER,
            CharacterType.Hero => Tags.HERO_CHARACTER,
            CharacterType.Tower => Tags.TOWER,
            _ => Tags.DEFAULT_CHARACTER,
        };
        PathingSystem.SetRules(character);
    }

    /// <summary>
    /// A missing key counts as 0: pack 3 with 100 and then 150 holds 250.
    /// </summary>
    static void AddTo(Dictionary<int, double> sums, int key, double amount) => sums[key] = sums.GetValueOrDefault(key) + amount;

    /// <summary>What it lends its owner is taken back when it dies.</summary>
    static void SharePerksWithOwner(Character character)
    {
        var owner = character.OwningCharacter;
        // Appends straight to the owner's list. TakeBackLentPerks later looks for these very
        // objects.
        character.GetPerksForOwner(owner.DynamicPerks.Instances);
        if (!character.IsSupport || !owner.Has(PerkType.SupportCoreBonusAllDamage)) return;

        // Here the bonus goes the other way, from owner to support. Sources of 0.1 and 0.2 become
        // two perks, not one of 0.3, and they are fixed at spawn: what the owner gains later does
        // not reach this support.
        foreach (var source in CharacterStatModifierUtil.GetPerkSources(owner, PerkType.SupportCoreBonusAllDamage))
            character.DynamicPerks.Instances.Add(new(PerkType.CoreBonusAllDamage, source.PerkTotalModifier, 0));
    }

    /// <summary>
    /// Goes through the modifiers of the run: monsters get perks and skills, heroes get the list
    /// for the main hero or for companions, where null adds nothing. Others get nothing.
    /// </summary>
    static void ApplyDungeonModifiers(Character character)
    {
        var run = Binder.GameState.ActiveDungeon.ActiveDungeonSynced;
        foreach (var type in run.EnabledDungeonModifiers)
        {
            var modifier = ConfigDungeonModifiers.GetDungeonModifierConfig(type);
            if (character.IsMonster) modifier.GiveTo(character, type, run.Node.GetHash(0));
            else if (character.IsHero) character.DynamicPerks.Instances.AddRange((character.IsLocalPlayerCharacter ? modifier.MainHeroPerks : modifier.CompanionHeroPerks) ?? []);
        }
        if (character.IsHero && run.HasDungeonModifierEnabled(DungeonModifierType.RumbleSuper)) character.AutoAttacksDisabled = true;
    }
}

partial class Character
{
    /// <summary>The perks that it lends its owner for as long as it lives.</summary>
    public void GetPerksForOwner(List<PerkInstance> outPerks)
    {
        // Either source may be missing. The same instances must come out at spawn and at death; a
        // copy made here would not be recognised and would stay with the owner.
        PetInstance?.GetDynamicPerksForOwningCharacter(outPerks);
        if (Template?.DynamicPerksForOwningCharacter is { } perks) outPerks.AddRange(perks.Instances);
    }
}

partial class DungeonModifierConfig
{
    /// <summary>Makes a monster what the modifier wants its monsters to be.</summary>
    internal void GiveTo(Character monster, DungeonModifierType type, int hash)
    {
        var perks = ListPool<PerkInstance>.Get();
        GetDynamicPerksForMonster(hash, monster.IsChampion, monster.GetElement(), perks);
        // Each monster gets its own instance, so the mark is not written on the one in the
        // borrowed list, which goes back to the pool right after.
        foreach (var perk in perks) monster.DynamicPerks.Instances.Add(new(perk) { SourceAsDungeonModifier = type });
        ListPool<PerkInstance>.Return(perks);

        var skills = ListPool<SkillInstance>.Get();
        GetDynamicSkillsForMonster(monster.IsChampion, skills);
        foreach (var skill in skills) monster.DynamicSkills.Instances.Add(new(skill.SkillType) { Source = type });
        ListPool<SkillInstance>.Return(skills);
    }
}
