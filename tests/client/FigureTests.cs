/// <summary>
/// Checks that the character models and their clips can do what the game asks of them. Figures
/// gives the names and finds a model by its CharacterAsset, Repertoires gives the animator for an
/// asset, and SkillShow gives the moves that a skill needs; the tests compare these with each other
/// and list what is missing. Gaps are gathered before they are asserted, so one failure names all
/// of them together. Two tests put models into the scene and destroy them again when they have
/// measured them.
/// </summary>
public class FigureTests
{
    /// <summary>Most triangles that one figure may have.</summary>
    const int MostTriangles = 1500;

    [Fact]
    public void Everybody_has_a_body_that_is_light_enough()
    {
        // Enum.Parse throws for a name that is no member of CharacterAsset, so a stray name fails
        // here too, before anything can be listed as missing.
        string[] missing = [.. Figures.Names.Where(name => Figures.Find(Enum.Parse<CharacterAsset>(name)) == null)];
        Assert.Empty(missing);

        var heavy = new List<string>();
        // Each figure is loaded, weighed and destroyed before the next one comes, so that they do
        // not pile up in the scene.
        foreach (var name in Figures.Names)
        {
            var figure = Resources.Instantiate("Assets/Characters/" + name);
            // Hidden parts weigh nothing, and a mesh counts together with the meshes chained to it
            // by Next: a part with 400 faces whose Next has 200 adds 600.
            var triangles = 0;
            foreach (var part in figure.GetAllInChildren<MeshRenderer>())
                if (part.Object.ActiveInHierarchy)
                    for (var mesh = part.Mesh; mesh != null; mesh = mesh.Next) triangles += mesh.FaceCount;
            // Of what hangs in a monster's hand, one is shown at random: it had better be a thing.
            if (figure.Transform.FindDeep("WeaponPrimary") is { Children.Count: > 1 } hand)
                Assert.All(hand.Children, thing => Assert.NotEmpty(thing.Object.GetAllInChildren<MeshRenderer>(Search.All)));
            // Exactly 1500 triangles still pass; 1501 are reported with the count, so that the
            // message tells how much has to go.
            if (triangles > MostTriangles) heavy.Add($"{name}: {triangles}");
            figure.DestroyNow();
        }
        Assert.True(heavy.Count == 0, string.Join(", ", heavy));
    }

    /// <summary>Without a repertoire it would slide through the fight as stiff as a statue.</summary>
    [Fact]
    public void Every_monster_and_pet_moves()
    {
        // Only the looks of minions, champions and pets are asked for. An entry brings all its
        // cosmetics, and where several share one asset, Distinct further down reports that asset
        // once.
        var looks = StaticConfiguration.CreateDefault().CharacterDatabase.GetEntries().Values.Where(one => one.Type is CharacterType.Minion or CharacterType.Champion or CharacterType.Pet).SelectMany(one => one.AllCosmetics);
        Assert.Empty(looks.Select(look => look.Asset).Distinct().Where(asset => Repertoires.AnimatorFor(asset) == null));
    }

    /// <summary>Without a clip for it, it would stand still while it casts.</summary>
    [Fact]
    public void Everybody_can_do_what_skills_ask_of_his_kin()
    {
        // OfType drops the assets without an animator and those whose animator is no ClipAnimator.
        // The lookup groups the remaining repertoires by kin, and it answers a kin that nobody has
        // with an empty group instead of an exception.
        var kinds = Enum.GetValues<CharacterAsset>().Select(Repertoires.AnimatorFor).OfType<ClipAnimator>().Select(animator => animator.Repertoire).ToLookup(one => one.Kin);
        // Keeps the skill beside each of its moves, so that a failure shows who asks for the
        // missing action. A skill without moves adds nothing.
        var moves = Enum.GetValues<SkillType>().SelectMany(skill => SkillShow.Of(skill).Moves, (skill, move) => (skill, move));
        // A move passes as soon as one repertoire of its kin has clips for the action; it is not
        // demanded of each repertoire. A kin without any repertoire fails, because its group is
        // empty.
        Assert.Empty(moves.Where(one => !kinds[one.move.Kin].Any(kind => kind.Actions.Any(clips => clips.Action == one.move.Action))));
    }

    /// <summary>The clips that animators ask for by name: a missing one is skipped in silence, and the figure stands still.</summary>
    [Theory]
    [InlineData("Vuvuzi", "Armature|Stance Armature|StanceBlunt Armature|StanceCannon Armature|StancePistol Armature|IdlePistol Armature|Idle Armature|IdleCannonMenu Armature|Run Armature|RunCannon Armature|RunF Armature|RunFists Armature|RunFistsF Armature|RunBlunt Armature|RunBluntF Armature|RunPistol Armature|RunStaff Armature|RunStaffF Armature|RunSword Armature|RunSwordF Armature|RunMonkey Armature|Beam Armature|ShadowLeash Armature|ShadowLeashFull Armature|FlameBreath Armature|StunFlail Armature|ExpressionDisgust Armature|ExpressionExcitement Armature|ExpressionIdea Armature|ExpressionPower Armature|ExpressionToAdventure Armature|ExpressionWow Armature|Defeated Armature|Victory Armature|Attack1 Armature|Attack2 Armature|Attack3 Armature|Attack4 Armature|AttackCrit Armature|AttackAxe1 Armature|AttackAxe2 Armature|AttackRanged Armature|AttackCannon Armature|AttackRanged2 Armature|AttackSword1 Armature|AttackSword2 Armature|AttackLance1 Armature|AttackLance2 Armature|AttackLanceCrit Armature|AttackLance3 Armature|AttackBlunt1 Armature|AttackBlunt2 Armature|AttackBlunt4 Armature|AttackFist1 Armature|AttackFist2 Armature|AttackFistCrit Armature|AttackPistol1 Armature|AttackPistol2 Armature|AttackPistolCrit Armature|Autodash Armature|AutodashAttack Armature|EquipArmor Armature|EquipBack Armature|EquipBoots Armature|EquipGloves Armature|EquipHelmet Armature|EquipWeapon Armature|Leap Armature|Cast Armature|ArcingBlast Armature|Death Armature|Cheer Armature|Cheer2 Armature|Cheer3 Armature|Cheer4 Armature|Cheer5 Armature|Cheer6 Armature|Cheer7 Armature|Cheer8 Armature|Flinch1 Armature|Flinch2 Armature|FrostfallUp Armature|FrostfallDown Armature|HowlingCleaveLeft Armature|HowlingCleaveRight Armature|FieryNova Armature|RollFront Armature|Command Armature|AttackHarpoon Armature|Roar Armature|Slam Armature|CastBlast Armature|ShieldThrow Armature|Voidwalk Armature|VoidwalkLaunch Armature|Tackle Armature|CastThunder Armature|CastTornado Armature|CastTurret Armature|Whirlwind Armature|SwitchIn Armature|AttackLanceStabs Armature|Throw Armature|AttackMonkey Armature|AttackMonkey2 Armature|AttackMonkeyCrit Armature|TauntMonkey")]
    [InlineData("CravenReaper", "Idle Run Beam Attack Attack2 Throw Cleave Dive Flinch Jump Cast Spawn Death")]
    [InlineData("FishyShark", "Idle Run Run2 Panic FlameBreath Attack Attack2 Attack3 EatLunge EatPunch EatPunched tpose Cast FlameBreathCast Punch IceBlastCast Flinch Spawn Death")]
    [InlineData("GooFire", "Idle Run Run2 Attack Burst Spawn Shake Flinch")]
    [InlineData("GreenieBomberFire", "Idle Run Attack1")]
    [InlineData("GreenieRoyalSpiderRider", "Idle Run RunRanged TutorialThreat TutorialDefeated Attack1 Hype DodgeRoll Leap Knocked Death TackleCharge TackleExecute PunchCharge PunchExecute SlamCharge SlamExecute WhirlwindCharge WhirlwindExecute Flinch Spawn")]
    [InlineData("GreenieRoyalVuvuzi", "Idle RunLancer ChargeRun AttackLance ChargeBuildup Flinch")]
    [InlineData("GreenieRoyalArcher", "Idle Run Attack1 Knocked")]
    [InlineData("GreenieRoyalJester", "Armature|Idle Armature|Run Armature|Attack1 Armature|Flinch Armature|Spawn")]
    [InlineData("GreenieKing", "Idle IdleAir NormalRun RunAir RunPanic Attack1 Flinch Hype Death")]
    [InlineData("GreenieRangedVoid", "Idle RunRanged AttackRanged")]
    [InlineData("GreenieTotemDouble", "Idle2 Run2 Attack2")]
    [InlineData("GreenieTotemTriple", "Idle3 Run3 Attack3")]
    [InlineData("MummyBoss", "Idle Run Void Attack2 Summon Death")]
    [InlineData("PetEdna", "Armature|Cheer Armature|Idle Armature|Run Armature|Attack Armature|Intro Armature|Death")]
    [InlineData("PetCat", "Idle Run Cheer Attack Intro Death")]
    [InlineData("PetQuorv", "Idle Fly Cheer Attack Intro Death")]
    [InlineData("PetGrouchy", "Idle Run Cheer Attack Attack2 Intro Death")]
    [InlineData("PetHammy", "Idle Run Cheer Attack Attack2 Command Intro Death")]
    [InlineData("PetNimbus", "Idle Run Cheer Attack Charge Intro Death")]
    [InlineData("PetPopper", "Idle Run Cheer Attack Attack2 Intro Death")]
    [InlineData("GhostVuvuziAxe", "Idle Run Cheer Attack Attack2 Summon Intro Death")]
    [InlineData("PetRibbits", "Armature|Idle Armature|Run Armature|Cheer Armature|AttackMedium Armature|AttackShort Armature|AttackLong Armature|Intro Armature|Death")]
    [InlineData("PetRichard", "Armature|Idle Armature|Run Armature|Cheer Armature|Attack Armature|Resurrection Armature|Intro Armature|Death")]
    [InlineData("PetStumpy", "Idle Run Cheer Attack Attack2 Intro Death")]
    [InlineData("PetVoidling", "Idle Run Beam Cheer Attack Attack2 Intro Death")]
    [InlineData("PetTove", "Idle Run Cheer Attack Intro Death")]
    [InlineData("PetDragon", "Idle Run Attack Cheer Attack2 Intro Death")]
    [InlineData("Piranha", "Run Attack")]
    [InlineData("RatCritter", "Idle Run Attack Spawn")]
    [InlineData("ShadowTentacle", "Idle Attack Attack2 Attack3 Spawn")]
    [InlineData("SpiderSmall", "Idle Run Attack Attack2 Flinch tpose Burst")]
    [InlineData("SolarSentry", "Idle Attack")]
    [InlineData("SquireVuvuzi", "Idle Run Attack1 Attack3 Cheer")]
    [InlineData("ZomboMummy", "Idle Walk Beam TutorialThreat TutorialDefeated Attack Attack2 Death Flinch Flinch2 Slam ChargeLoad Charging Leap LeapBuildUp PunchCharge Punch Spawn")]
    [InlineData("SurvivalBoss1", "Idle Walk Beam TutorialThreat TutorialDefeated Attack Attack2 Death Flinch Flinch2 Slam ChargeLoad Charging Leap LeapBuildUp PunchCharge Punch Spawn")]
    [InlineData("ZomboBigVoid", "Idle Walk Attack Attack2 Flinch1 Flinch2 Slam Spawn")]
    [InlineData("SnakeBoss", "Idle BeamLoop Burrowed AttackRanged AttackMelee DigIn DigOut TailAll")]
    [InlineData("MonkeyKingClone", "Armature|Idle Armature|RunMonkey Armature|AttackMonkey Armature|AttackMonkey2 Armature|TauntMonkey")]
    [InlineData("CheerCreepRumble4", "Cheer Cheer2 Cheer3 Jump")]
    public void Figures_can_do_all_that_their_animators_ask(string name, string clips)
    {
        // The figure must exist and must have moves, or the test ends in an exception here. Names
        // are compared whole and with their case, so "Armature|Idle" does not answer a request for
        // "Idle".
        var known = Figures.Find(Enum.Parse<CharacterAsset>(name))!.Moves!.Clips.Select(clip => clip.Name).ToHashSet();
        // Splits at single spaces: "Run Attack" asks for two clips, and if only Run is known, the
        // failure shows Attack. Two spaces in a row would ask for a clip with an empty name.
        Assert.Empty(clips.Split(' ').Where(clip => !known.Contains(clip)));
    }

    /// <summary>
    /// Poses the hero in the middle of a blow and measures the height of hip and foot: the body may
    /// go down, but it must not push the foot through the ground.
    /// </summary>
    [Fact]
    public void Feet_stay_on_the_ground_while_the_hips_sink()
    {
        var hero = Resources.Instantiate("Assets/Characters/Vuvuzi");
        var player = hero.Get<ClipPlayer>()!;
        player.Play("Armature|AttackBlunt1");
        player["Armature|AttackBlunt1"]!.NormalizedTime = 0.5f;
        // No frame is stepped in this test, so the pose at half of the clip has to be put on the
        // bones by hand before their heights are read.
        player.Sample();
        var (hip, foot) = (hero.Transform.FindDeep("Hip")!, hero.Transform.FindDeep("Foot_Left_001")!);
        Assert.InRange(hip.Position.Y, 0.2f, 0.45f);
        // The range is only 0.06 high, since the foot would sink into the ground below it and
        // float above it.
        Assert.InRange(foot.Position.Y, 0.08f, 0.14f);
        hero.DestroyNow();
    }
}
