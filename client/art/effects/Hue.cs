namespace View;

/// <summary>The colours of one element or stuff, from its hottest light to its remains.</summary>
sealed class Hue
{
    public static readonly Hue Fire = new("fff2a8", "ffa928", "f5501c", "5c2440");
    public static readonly Hue Frost = new("f4ffff", "7fe6ff", "2c9cf0", "234a94");
    public static readonly Hue Void = new("f2ccff", "b25cff", "7420dc", "2b0e54");
    public static readonly Hue Steel = new("ffffff", "dbe6f6", "8ba0c4", "454f70");
    public static readonly Hue Life = new("f4ffd0", "7df26a", "22b455", "0f5a44");
    public static readonly Hue Gold = new("fffbd8", "ffd53e", "f79a12", "8a4810");
    public static readonly Hue Poison = new("f3ffa0", "a8e832", "549c1a", "2c4a18");
    public static readonly Hue Blood = new("ffb4a0", "f5403c", "b4182e", "560a24");
    public static readonly Hue Dust = new("fff6e4", "e2d0b4", "a89078", "5e4c50");
    public static readonly Hue Stone = new("e4e2f0", "aca8c2", "736e8e", "3e3a56");
    public static readonly Hue Wood = new("ffdca0", "c88644", "8a5228", "4a2a20");
    public static readonly Hue Gloom = new("b0a0e8", "5c48a8", "2e2068", "150c34");
    /// <summary>Holes in the world.</summary>
    public static readonly Hue Night = new("5c48a8", "1c1042", "12082c", "080416");
    public static readonly Hue Goo = new("e6ffb0", "7fe04a", "35a83a", "1c5c38");
    public static readonly Hue Love = new("ffeaf4", "ff8cc0", "ee3c8a", "781048");
    public static readonly Hue Storm = new("ffffff", "a8ccff", "5a78ff", "2c2a8c");
    public static readonly Hue Water = new("eaffff", "74d8f0", "2a8cd0", "164a86");
    public static readonly Hue Bone = new("fffdf0", "ece2c8", "b4a488", "6a5c54");
    public static readonly Hue Royal = new("ffe9c0", "ff9a5a", "c93a6e", "5a1e58");
    /// <summary>For effects that are told their colour when they play.</summary>
    public static readonly Hue White = new("ffffff", "ffffff", "dcdce4", "a8a8b8");

    public readonly Color Light, Main, Deep, Dark;

    /// <summary>From the first light to dark remains: what burns down or settles.</summary>
    public readonly Gradient Settle;
    /// <summary>From light to nothing.</summary>
    public readonly Gradient Fade;
    /// <summary>Comes softly and goes softly: for what lasts.</summary>
    public readonly Gradient Breathe;
    /// <summary>One of its colours for each particle.</summary>
    public readonly Gradient Mix;

    Hue(string light, string main, string deep, string dark)
    {
        (Light, Main, Deep, Dark) = (Color.Hex(light), Color.Hex(main), Color.Hex(deep), Color.Hex(dark));
        Settle = new((0, Light), (0.2f, Main), (0.45f, Main), (0.75f, Deep), (1, Dark));
        Fade = new((0, Light), (0.3f, Main), (0.65f, Main), (1, Deep.WithAlpha(0)));
        Breathe = new((0, Main.WithAlpha(0)), (0.3f, Main), (0.7f, Main), (1, Deep.WithAlpha(0)));
        Mix = Gradient.Of(Light, Main, Main, Deep);
    }
}
