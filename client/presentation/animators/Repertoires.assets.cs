/*
 * Decides which performer a character asset gets. Assets with an animator class of their own are
 * matched first; the rest are looked up in a second table that gives a repertoire, and a plain
 * ClipAnimator is made around it. If that table has no entry, the result is null and the caller
 * must do without an animator. Each call makes a new performer, while most repertoires are static
 * and shared between them. Snake is written with its enum name because the bare word would mean
 * the repertoire field of that name in this class.
 */
using static GameLogic.CharacterAsset;
using static View.ClipAnimator.State;

namespace View;

partial class Repertoires
{
    /// <summary>Null for figures that nothing moves, such as towers.</summary>
    public static Performer? AnimatorFor(CharacterAsset asset) => asset switch
    {
        Vuvuzi => new HeroAnimator(),
        CharacterAsset.Snake or SnakeFire or SnakeFrost or SnakeVoid or SnakeBoss or SnakeChampion => new SnakeAnimator(),
        Bat or BatBoss or BatFire or BatFrost or BatVoid => new BatAnimator(),
        SkyboundClone => new SkyboundCloneAnimator(),
        GreenieRoyalVuvuzi => new LancerAnimator(s_lancer),
        _ => Of(asset) is { } repertoire ? new ClipAnimator(repertoire) : null,
    };

    /// <summary>
    /// An asset without an arm falls through to null without any error, so a new figure that should
    /// move needs an entry here or in AnimatorFor, whose own arms win. The arms with "with" make a
    /// changed copy on each call and leave the shared record as it was; the copy still points to
    /// the same clip arrays. For example, a priest runs at 0.25 per unit of speed instead of the
    /// default 0.35, so at speed 4 its clip goes at 1 and not 1.4. GooOrange and GooPurple go back
    /// to RUN, which works because the goo's states hold both runs.
    /// </summary>
    static Repertoire? Of(CharacterAsset asset) => asset switch
    {
        CravenPriest => s_craven with { RunPace = 0.25f },
        CravenMobsterFire or CravenMobsterFrost or CravenMobsterVoid => s_craven with { RunPace = 0.3f },
        CravenReaper or CravenFrostBoss or CravenFrostBoss2 or CravenFrostBoss3 or CravenEnforcerFire or CravenVandalFire or CravenEnforcerFrost or CravenVandalFrost
            or CravenEnforcerVoid or CravenVandalVoid => s_craven,
        FishyMelee or FishyMeleeFire or FishyMeleeFrost or FishyMeleeVoid => s_fish,
        FishyEliteVoidBoss or FishyElite or FishyEliteFire or FishyEliteFrost or FishyEliteVoid => s_fishElite,
        FishyShark => s_shark,
        GooGreen or GooFire or GooFrost or GooVoid => s_goo,
        GooOrange or GooPurple => s_goo with { Run = RUN },
        GreenieBomberFire or GreenieBomberFrost or GreenieBomberVoid => s_bomber,
        GreenieGuardFire or GreenieGuardFrost or GreenieGuardVoid or GreenieRoyalBoss or GreenieRoyalSquire or GreenieRoyalSpiderRider or GreenieMeleeFire
            or GreenieMeleeFrost or GreenieMeleeVoid or GreenieSamurai => s_greenieMelee,
        GreenieRoyalArcher => s_archer,
        GreenieRoyalJester or GreenieRoyalJesterCarnival => s_jester,
        GreenieKing => s_greenieKing,
        GreenieRangedFire or GreenieRangedFrost or GreenieRangedVoid => s_greenieRanged,
        GreenieTotemDouble => Totem(2),
        GreenieTotemTriple => Totem(3),
        MummyBoss => s_mummy,
        PetEdna or PetEdnaArtichoke or PetEdnaEdgy => s_edna,
        PetFeng or PetFeng_Spirit or PetCat => s_feng,
        PetQuorv or PetQuorvLunar => s_quorv,
        PetGrouchy or PetGrouchyMetal => s_grouchy,
        PetHammy or PetHammySweater => s_hammy,
        PetNimbus or PetNimbusParka => s_nimbus,
        PetPopper or PetPopperSki => s_popper,
        PetRat or PetRatLunar or GhostVuvuziSword or GhostVuvuziAxe or GhostVuvuziGlaive => s_petRat,
        PetRibbits or PetRibbitsLunar or PetRibbitsTree => s_ribbits,
        PetRichard or PetRichardRainy => s_richard,
        PetStumpy or PetStumpy_Waxy => s_stumpy,
        PetSirVoidling or PetVoidling or PetPuerileVoidling => s_voidling,
        PetTove or PetTove_Safari => s_tove,
        PetDragon => s_dragon,
        Piranha or PiranhaGold => s_piranha,
        RatCritter or RatCritterLunar => s_rat,
        ShadowTentacle => s_tentacle,
        SolarSentry => s_sentry,
        SpiderBurster or SpiderBursterFire or SpiderBursterFrost or SpiderBursterVoid or SpiderSpitter or SpiderSpitterFire or SpiderSpitterFrost or SpiderSpitterVoid
            or SpiderSmall or SpiderSmallFire or SpiderSmallFrost or SpiderSmallVoid => s_spider,
        SquireVuvuzi or SquireVuvuziGreen or SquireVuvuziRed => s_squire,
        ZomboMelee or ZomboMeleeBoss1 or ZomboMeleeBoss2 or ZomboMeleeFire or ZomboMeleeFrost or ZomboMeleeVoid or ZomboLunger or ZomboLungerFire or ZomboLungerFrost
            or ZomboLungerVoid or ZomboLungerBoss or ZomboLungerFireBoss or ZomboMummy or SurvivalBoss1 => s_zombie,
        ZomboBig or ZomboBigBoss1 or ZomboBigFire or ZomboBigFrost or ZomboBigFrostBoss or ZomboBigVoid => s_brute,
        MonkeyKingClone => s_monkeyClone,
        _ => null,
    };
}
