/*
 * Names the kinds of area effect; a kind can be instantiated only if a function marked with
 * AreaEffectKind makes it.
 */
namespace GameLogic;

public enum AreaEffectType
{
    NONE = 0,
    Campfire = 1,
    HpBox = 2,
    Implosion = 3,
    RockConcentration = 4,
    RockRing = 5,
    RockCone = 6,
    Tornado = 7,
    Flag = 8,
    LightningStorm = 9,
    Inferno = 10,
    TornadoStorm = 11,
    Explosion = 12,
    FireTrail = 13,
    Web = 14,
    Vortex = 15,
    Bane = 16,
    VoidBomb = 17,
    Vacuum = 18,
    FireSpot = 19,
    Portal = 20,
    FireWall = 21,
    TornadoFire = 22,
    FrozenPool = 23,
}
