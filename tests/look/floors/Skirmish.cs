namespace Look;

/// <summary>A hero who fences amid monsters that walk around him, on a real floor: a place to try effects and light in.</summary>
static class Skirmish
{
    static readonly CharacterAsset[] s_foes = [CharacterAsset.GreenieRoyalSquire, CharacterAsset.GreenieRoyalArcher, CharacterAsset.GreenieRoyalBoss];

    public static void Begin()
    {
        Floors.Lay();
        Actors.Hero(default, 150).Object.Add<Fencer>();
        for (var i = 0; i < 9; i++)
        {
            var foe = Actors.Place(s_foes[i % s_foes.Length], default, 0, "Run");
            var walker = foe.Object.Add<Walker>();
            (walker.Radius, walker.Angle, walker.Pace) = (2.4f + i % 3 * 0.75f, i * 0.71f, 0.9f + i % 2 * 0.25f);
            foe["Run"]!.NormalizedTime = i * 0.37f;
        }
    }
}
