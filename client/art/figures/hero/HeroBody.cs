using Engine;

namespace View;

/// <summary>
/// The bones of the hero, on which his clothes hang too: "Body", "Arms" and "Legs" are skins on them. The middle of his
/// head is the bone "Helmet"; the head is an egg of 0.34 by 0.34 by 0.32 around it.
/// </summary>
static class HeroBody
{
    public static readonly Body Body = Body.Biped();
    public static Rig Rig => Body.Rig;
}
