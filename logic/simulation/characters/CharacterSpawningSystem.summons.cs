/*
 * Keeps a hero's helpers in step with its sets, perks, skills and pets. Events such as a changed
 * item, skill or pet, a revival, or the start ceremony lead to RefreshHeroSummons, which brings
 * what is missing and dismisses what is no longer earned. Each helper carries a source object, and
 * the same object must be used to summon, count and dismiss it. Goblins from the SummonGoblins
 * perk are apart from this: OnFixedStep brings them on a timer during the action.
 */
using Engine;

namespace GameLogic;

/// <summary>Summons and pets: who helps a hero because of what it wears and knows.</summary>
partial class CharacterSpawningSystem
{
    const float SummonDistance = 4, SummonSpread = 2, DecoyDistance = 6;
    const string GoblinId = "Support003", PiranhaId = "Support001", GoldenPiranhaId = "Support005", ScourgeGhostId = "Support0010";

    readonly ManualTimer m_goblinTimer = new();

    protected override void OnEnable()
    {
        Hear(OnGameplayStarted, On.GameplayStarted);
        Hear(On.GameplayStateChanged, OnGameplayStateChanged);
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.CharacterRevived, OnCharacterRevived);
        // Also refreshes on a sale, since a sold item may have been part of a set that kept a
        // summon alive.
        Hear(() => RefreshPlayersSummons(), On.ItemEquipped, On.ItemSold);
        Hear(On.SkillsChanged, OnSkillsChanged);
        Hear(() => RefreshPlayersSummons(activatePetSkillCooldowns: true), On.PetEquipped);
        // The pet that stands in the room was made from the old level or look, so it is replaced
        // and not kept.
        Hear(() => RefreshPlayersSummons(forcePetRespawn: true), On.PetLevelUpped, On.PetCosmeticChanged);
    }

    /// <summary>
    /// Being true also proves that there is a dungeon with an active room, which the methods below
    /// rely on after asking it.
    /// </summary>
    static bool CanSummon => Dungeon is { ActiveRoom: not null, CurrentGameplayState: not (GameplayState.ROOM_COMPLETION or GameplayState.END_CEREMONY or GameplayState.ENDED) };

    /// <param name="countMax">No more than so many of this kind in the room.</param>
    /// <param name="overrideLifetime">-1 is what the owner can give; 0 is no limit.</param>
    /// <param name="canBeAttacked">They stand behind their owner instead of before him.</param>
    public void SummonSupportCharacters(
        Character owningCharacter, string characterId, int count, int countMax, Vector3? fixedSpawnPos = null, float overrideLifetime = -1,
        object? source = null, bool canBeAttacked = false)
    {
        if (!CanSummon) return;

        var room = Dungeon.ActiveRoom;
        var template = App.Binder.StaticConfig.CharacterDatabase.GetEntry(characterId);
        // With a source, the count covers everything that came from it, whatever its kind; without
        // one, it covers the kind.
        var alive = source != null ? room.CountSupportCharactersAliveFromSource(source) : room.CountSupportCharactersAlive(characterId);
        // Counted once before the loop, so i stands for those added since. With 2 alive, 3 asked
        // for and at most 4 allowed, it stops after two.
        for (var i = 1; i <= count && alive + i <= countMax; i++)
        {
            // A fixed position wins over both places around the owner.
            var wanted = fixedSpawnPos ?? (canBeAttacked ? Behind(owningCharacter, i) : InFrontOf(owningCharacter));
            CmdSpawnCharacter.ExecuteStatic(new()
            {
                CharacterTemplate = template, SpawnWorldPos = room.CalculateNearestEmptySpot(wanted, owningCharacter.Position - wanted),
                SpawnWorldRot = owningCharacter.PhysicsBody.Tm.Rotation, CharacterType = CharacterType.Support, CosmeticNumber = characterId == ScourgeGhostId ? i - 1 : 0,
                Team = owningCharacter.Team, OwningCharacter = owningCharacter, Source = source,
                LimitedLifetimeSeconds = overrideLifetime == -1 ? owningCharacter.GetLimitedLifetimeForSummon(template) : overrideLifetime,
            });
        }
    }

    /// <summary>Null when the pet cannot come now.</summary>
    public Character? SummonPetCharacter(PetInstance petInstance, Character owningCharacter, string characterId, object source)
    {
        if (!CanSummon) return null;

        // The spot is sought from the wanted point, with the direction back to the owner passed
        // along.
        var wanted = InFrontOf(owningCharacter);
        return CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterTemplate = App.Binder.StaticConfig.CharacterDatabase.GetEntry(characterId), PetInstance = petInstance,
            SpawnWorldPos = Dungeon.ActiveRoom.CalculateNearestEmptySpot(wanted, owningCharacter.Position - wanted), SpawnWorldRot = owningCharacter.PhysicsBody.Tm.Rotation,
            CharacterType = CharacterType.Pet, Team = owningCharacter.Team, OwningCharacter = owningCharacter, Source = source,
        });
    }

    /// <summary>
    /// Height is dropped first, then a random shift of up to 2 either way on x and z keeps several
    /// from landing on one point.
    /// </summary>
    static Vector3 InFrontOf(Character owner) => owner.Position.ToXzVector3() + owner.PhysicsBody.Tm.Forward * SummonDistance
        + new Vector3(Chance.Range(-SummonSpread, SummonSpread), 0, Chance.Range(-SummonSpread, SummonSpread));

    /// <summary>In a fan: straight behind, then to both sides in turn.</summary>
    static Vector3 Behind(Character owner, int number)
    {
        // Whole division makes pairs: numbers 1 to 5 give 0, -40, 40, -80 and 80 degrees.
        var angle = number / 2 * (number % 2 == 0 ? -40 : 40);
        return owner.Position.ToXzVector3() - Vector3.Transform(owner.PhysicsBody.Tm.Forward * DecoyDistance, Rotations.Euler(0, angle, 0));
    }

    /// <summary>Brings a hero's standing summons and pets in line with what it wears and knows.</summary>
    public void RefreshHeroSummons(Character? hero, bool activatePetSkillCooldowns, bool forcePetRespawn)
    {
        // Safe to call at any time for any hero: without a living one, or when nobody may be
        // summoned, nothing happens, neither summoning nor dismissal.
        if (hero == null || hero.IsDead || !CanSummon) return;

        // The local player's pets lie in the saved player, those of a companion in the dungeon's
        // data about it. Without either the pets are skipped and the rest still runs.
        var pets = hero.IsLocalPlayerCharacter ? Binder.GameState.Player.Pets : Dungeon.GetPlayerCompanionDataForCharacter(hero)?.Pets;
        if (pets != null) RefreshPetSummons(hero, pets, activatePetSkillCooldowns, forcePetRespawn);

        if (hero.IsSetActive(PerkType.SetRoyal, 1))
        {
            var royal = ConfigPerks.GetPerkConfig(PerkType.SetRoyal);
            // Only when none is left from this source and hero, so repeated refreshes do not add
            // more. Its lifetime has no limit, and it goes when the set is lost.
            if (Dungeon.ActiveRoom.CountSupportCharactersAlive(GoblinId, hero, royal) == 0)
                SummonSupportCharacters(hero, GoblinId, 1, int.MaxValue, overrideLifetime: 0, source: royal);
        }
        // Piranhas come by themselves with critical hits.
        foreach (var (set, rank) in s_summoningSets)
            if (!hero.IsSetActive(set, rank)) Dismiss(hero, ConfigPerks.GetPerkConfig(set));
        if (!hero.Has(PerkType.OnCriticalHitPiranha)) Dismiss(hero, ConfigPerks.GetPerkConfig(PerkType.OnCriticalHitPiranha));
        // These skills use their config object as the source, in the way that sets use their perk
        // config.
        DismissUnless(hero, SkillType.SolarSentry, ConfigSkills.Instance.SolarSentryDefault);
        DismissUnless(hero, SkillType.ShadowTentacle, ConfigSkills.Instance.ShadowTentacleDefault);
        DismissUnless(hero, SkillType.ShadowClone, ConfigSkills.Instance.ShadowCloneDefault);
        CmdRefreshFocus.ExecuteStatic(hero);
        CmdResetSp.ExecuteStatic(hero);
    }

    /// <summary>
    /// The rank is the one at which the set starts to summon; below it, whatever came from the set
    /// is dismissed. A new summoning set must be entered here, or its helpers outlive it.
    /// </summary>
    static readonly (PerkType Set, int Rank)[] s_summoningSets =
    [
        (PerkType.SetRoyal, 1), (PerkType.SetPiranhas, 3), (PerkType.SetSkybound, 1), (PerkType.SetSunWukong, 1), (PerkType.SetScourge, 1), (PerkType.SetNightmare, 1),
    ];

    /// <summary>The kind of piranha that fits the hero's weapon.</summary>
    public static string GetPiranhaId(Character hero) =>
        hero.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon) is { ItemId: "Weapon026", ActiveCosmeticNumber: 1 } ? GoldenPiranhaId : PiranhaId;

    static void Dismiss(Character hero, object source) => Binder.DeathSystem.KillSupportCharacters(instantDestruction: true, hero, source);

    static void DismissUnless(Character hero, SkillType equipped, object source)
    {
        // A hero without any skills counts as not having it equipped, so the helpers go in that
        // case too.
        if (hero.CharacterInstance.Skills?.IsSkillTypeEquipped(equipped) != true) Dismiss(hero, source);
    }

    public void RefreshPetSummons(Character owningCharacter, PetInventory petInventory, bool activateSkillCooldowns, bool forceRespawn)
    {
        // Killing comes first so that the count below finds none and the equipped pets are
        // summoned again.
        if (forceRespawn) Binder.DeathSystem.KillPetCharacters(instantDestruction: true, owningCharacter);
        foreach (var pet in petInventory.Instances)
        {
            // An equipped pet is summoned only when none from it is alive. The pet instance is its
            // own source, which lets two pets of one kind be told apart.
            if (!pet.IsEquipped()) Binder.DeathSystem.KillPetCharacters(instantDestruction: true, owningCharacter, pet);
            else if (Dungeon.ActiveRoom.CountPetCharactersAliveFromSource(pet) == 0 && SummonPetCharacter(pet, owningCharacter, pet.CharacterId, pet) is { } summoned
                && activateSkillCooldowns) ActivateCooldowns(summoned);
        }
    }

    /// <summary>
    /// Starts the cooldowns of the pet's fixed skills and of skills linked to its perks, so that a
    /// freshly equipped pet does not begin with them ready. Missing skills or perk lists are passed
    /// over.
    /// </summary>
    static void ActivateCooldowns(Character pet)
    {
        foreach (var skill in pet.Template.FixedSkills?.Instances ?? []) Binder.SkillSystem.ActivateCooldownForSkill(pet, skill.SkillType);
        foreach (var perks in (PerkInventory[])[pet.Template.FixedPerks, pet.Template.GatedPerks])
            foreach (var perk in perks?.Instances ?? [])
                if (perk.GetConfig().LinkedToSkillCooldown is not SkillType.NONE and var skill) Binder.SkillSystem.ActivateCooldownForSkill(pet, skill);
    }

    void OnGameplayStarted() => m_goblinTimer.Initialize(ConfigPerks.SummonGoblins.BaseInterval);

    void OnGameplayStateChanged(GameplayState previousState, GameplayState currentState)
    {
        if (currentState != GameplayState.START_CEREMONY_STEP1) return;

        var characters = Dungeon.ActiveRoom.ActiveCharacters;
        // Reads the count anew each turn, because a refresh may summon or dismiss while the list
        // is being walked; a foreach over a changed list would throw.
        for (var i = 0; i < characters.Count; i++)
            if (characters[i].IsHero) RefreshHeroSummons(characters[i], false, false);
    }

    void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        // The pets of a fallen companion stay when it can be revived at once; otherwise they die
        // in the ordinary way and not by instant removal.
        if (target.IsCompanionHero && !Binder.ReviveSystem.CanInstantReviveCharacter(target, out _)) Binder.DeathSystem.KillPetCharacters(instantDestruction: false, target);
    }

    void OnCharacterRevived(Character character, bool reviveInPlace, float normalizedHpGain, PerkType fromPerk)
    {
        if (character.IsHero) RefreshHeroSummons(character, false, false);
    }

    /// <summary>
    /// Without a dungeon the hero is null, and the refresh returns at once.
    /// </summary>
    void RefreshPlayersSummons(bool activatePetSkillCooldowns = false, bool forcePetRespawn = false) =>
        RefreshHeroSummons(Dungeon?.PlayerCharacter, activatePetSkillCooldowns, forcePetRespawn);

    void OnSkillsChanged(SkillType equippedSkill, SkillType unequippedSkill, bool quickSwitch)
    {
        // A quick switch leaves the summons as they are.
        if (!quickSwitch) RefreshPlayersSummons();
    }

    /// <summary>Goblins come by themselves to who has the gift, one after another.</summary>
    protected override void OnFixedStep()
    {
        // The timer stands still outside the action and once the room's completion is triggered.
        if (Dungeon is not { CurrentGameplayState: GameplayState.ACTION, ActiveRoom: { CompletionTriggered: false } room, PlayerCharacter: { } player }) return;

        // Ticks even without the perk, so a hero who gains it late need not wait a whole interval
        // when the time has already run out.
        m_goblinTimer.Tick(Time.FixedStep);
        if (!m_goblinTimer.Idle || !player.Has(PerkType.SummonGoblins)) return;

        var source = ConfigPerks.GetPerkConfig(PerkType.SummonGoblins);
        var alive = room.CountSupportCharactersAlive(ConfigPerks.SummonGoblins.CharacterId, player, source);
        // The perk's strength is the limit, and each debuff takes up a place like a living goblin.
        // The timer is not started again here, so the next one can come as soon as a place is
        // free.
        if (alive + player.CountBuffsWithId(ConfigPerks.SummonGoblins.DebuffId) >= player.Strength(PerkType.SummonGoblins)) return;

        SummonGoblin(player, room, source);
        // The wait grows with the goblins that were alive before this one: base 10, delay 5 and 2
        // alive give 20, or 15 if that is the maximum.
        m_goblinTimer.Initialize(Math.Clamp(
            ConfigPerks.SummonGoblins.BaseInterval + ConfigPerks.SummonGoblins.IntervalDelayPerSummonAlive * alive, 0, ConfigPerks.SummonGoblins.IntervalMax));
    }

    static void SummonGoblin(Character player, Room room, object source)
    {
        var body = player.PhysicsBody.Tm;
        // The fallback when no enemy is within 10: six ahead of the player, facing the same way.
        var (wanted, facing) = (body.Position + body.Forward * 6, body.Forward);
        if (room.GetClosestEnemyCharacter(player, lineOfSight: false, withinRadius: 10) is { } enemy)
        {
            // Half the way from the enemy back to the player. Added to the enemy's position it
            // gives the middle between them, and turning it by up to 30 degrees swings that point
            // around the enemy at the same distance. With 8 between them, the goblin is wanted 4
            // from the enemy, facing it.
            var halfway = ((body.Position - enemy.Position) * 0.5f).ToXzVector3();
            wanted = enemy.Position + Vector3.Transform(halfway, Rotations.Euler(0, Chance.Range(-30f, 30f), 0));
            facing = PhysicsUtil.Direction(wanted, enemy.Position);
        }
        var template = App.Binder.StaticConfig.CharacterDatabase.GetEntry(ConfigPerks.SummonGoblins.CharacterId);
        // The lifetime comes straight from the template here, and not from what the owner can give
        // as with other summons.
        CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterTemplate = template, SpawnWorldPos = room.CalculateNearestEmptySpot(wanted, emptySpotRadius: 0.5f), SpawnWorldRot = Rotations.Look(facing),
            CharacterType = CharacterType.Support, Team = player.Team, LimitedLifetimeSeconds = template.LimitedLifetimeSeconds, OwningCharacter = player, Source = source,
        });
    }
}
