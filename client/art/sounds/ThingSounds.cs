namespace View;

/// <summary>Things that one picks up, opens, wears and clicks, and the little tunes that reward it.</summary>
static partial class Recipes
{
    static readonly string[] s_coins = ["D6", "F6", "G6", "A6", "C7", "D7", "F7"];

    /// <summary>Notes of an instrument, each as long as the others: "F4 A4 C5" or "F4+A4 . C5".</summary>
    static Sound Phrase(Take t) => Tune(t).Room(0.9f, 0.1f);

    static Sound Tune(Take t)
    {
        var notes = Word(t).Split(' ');
        var (step, tune) = (t.Length / notes.Length, Sound.Silence(t.Length));
        for (var i = 0; i < notes.Length; i++)
        {
            if (notes[i] is "." or "-") continue;
            var held = 1;
            while (i + held < notes.Length && notes[i + held] == ".") held++;
            foreach (var name in notes[i].Split('+'))
                tune.Lay(Instruments.Play(t, t.Kind, Score.Pitch(Score.Key(name)), held * step) * (i == 0 ? 1 : 0.88f), i * step);
        }
        return tune;
    }

    /// <summary>A great moment: the tune in brass, with strings below, a drum and something that glitters.</summary>
    static Sound Fanfare(Take t) =>
        Phrase(t with { Kind = "Horn" }) * 0.8f + Phrase(t with { Kind = "Strings", Pitch = 0.5f }) * 0.5f + Phrase(t with { Kind = "Chime", Pitch = 2 }) * 0.2f
        + Instruments.Play(t, "Taiko", 0, 0.5f) * 0.8f + Instruments.Play(t, "Cymbal", 0, 1) * 0.18f * t.Power;

    /// <summary>The player himself rises: the tune shines two octaves high, and no drum pulls it down.</summary>
    static Sound Triumph(Take t) =>
        Phrase(t with { Kind = "Horn" }) * 0.6f + Phrase(t with { Kind = "Chime", Pitch = 2 }) * 0.6f + Phrase(t with { Kind = "Chime", Pitch = 4 }) * 0.4f
            + Instruments.Play(t, "Cymbal", 0, 1) * 0.18f * t.Power;

    /// <summary>In the key of the music: a purse that fills plays along.</summary>
    static Sound Coin(Take t)
    {
        var pitch = Score.Pitch(Score.Key(s_coins[t.Number % s_coins.Length]));
        return (t.Struck("Coin", pitch, 0.1f) * 0.6f + t.Struck("Coin", pitch * 1.335f, 0.17f).After(0.045f) + t.Noise(0.008f).High(3000).Fade(0.008f) * 0.2f).Low(9000);
    }

    static Sound Shard(Take t) =>
        t.Struck("Glass", 1570 * t.Vary(0.15f), 0.3f) * 0.7f + t.Struck("Ice", 2100 * t.Vary(0.15f), 0.15f).After(0.03f) * 0.4f + t.Struck("Chime", 3140 * t.Vary(0.15f), 0.25f).After(0.055f) * 0.35f;

    static Sound Gem(Take t)
    {
        var pitch = 1397 * t.Vary(0.06f);
        return (t.Struck("Chime", pitch, 0.5f) + t.Struck("Chime", pitch * 1.5f, 0.5f).After(0.06f) * 0.8f + t.Struck("Chime", pitch * 2, 0.6f).After(0.12f) * 0.7f
            + Sparkle(t, "Glass", 3000, 5, 0.35f) * 0.15f).Room(0.5f, 0.06f);
    }

    public static Sound Jingle(Take t, float seconds) => Debris(t, "Coin", 2900, 7, seconds + 0.13f);

    static Sound Keys(Take t) => Jingle(t, t.Length) * 0.8f + t.Struck("Steel", 1250 * t.Vary(0.15f), 0.16f) * 0.2f;

    /// <summary>A tap on wood: what nearly every button answers.</summary>
    static Sound Tap(Take t) =>
        t.Struck("Marimba", 523 * t.Vary(0.05f), 0.12f) * 0.7f + t.Struck("Wood", 980 * t.Vary(0.05f), 0.04f) * 0.35f + Thump(t, 210, 0.05f) * 0.4f + t.Noise(0.006f).Low(5000).Fade(0.006f) * 0.25f;

    /// <summary>Opens with a soft pop.</summary>
    static Sound Pop(Take t) =>
        t.Tone(Wave.Sine, (262, 440, 523), 0.13f).Fade(0.13f, 0.008f) + t.Noise(0.16f).Band((700, 2200), 1.4f).Arc(0.3f) * 0.35f + t.Struck("Marimba", 523, 0.25f).After(0.05f) * 0.35f;

    static Sound Tick(Take t) => t.Struck("Wood", (t.Number % 2 == 0 ? 1150 : 860) * t.Vary(0.03f), 0.06f) + t.Struck("Steel", 2300, 0.03f) * 0.08f + t.Noise(0.006f).Low(4500).Fade(0.005f) * 0.4f;

    /// <summary>Paper and cloth: no breath of wind, but many small creases.</summary>
    static Sound Grains(Take t, Bend pitch, float rate) => t.Crackle(t.Length, rate).High(2500).Band(pitch, 0.7f).Hold(0.01f, t.Length * 0.4f) * 5;

    /// <summary>Pages and covers. Power says how much wood is in it; a negative one closes.</summary>
    static Sound Book(Take t)
    {
        var page = Grains(t, new Bend(2800, 5200, 3600) * t.Vary(0.12f), 450);
        var cover = (Thump(t, 130, 0.1f) + t.Struck("Wood", 240 * t.Vary(0.1f), 0.07f) * 0.5f + t.Noise(0.04f).Low(1500).Fade(0.035f) * 0.6f) * MathF.Abs(t.Power);
        return page + cover.After(t.Power < 0 ? t.Length * 0.65f : 0);
    }

    static Sound Bag(Take t) =>
        Grains(t, new Bend(2600, 3600 * t.Power, 2800) * t.Vary(0.15f), 260) * 1.2f + t.Struck("Coin", 2300 * t.Vary(0.1f), 0.08f).After(t.Length * 0.5f) * 0.07f
            + Thump(t, 150, 0.07f).After(t.Power < 1 ? t.Length * 0.6f : 0.01f) * 0.6f;

    /// <summary>A large stamp comes down. The kind is what glitters after it.</summary>
    static Sound Slam(Take t) =>
        Thump(t, 130, 0.26f) * 1.1f * t.Power + t.Noise(0.06f).Low(3500).Fade(0.045f) * 0.9f + t.Noise(0.16f).Band((1400, 600), 0.8f).Fade(0.13f, 0.002f) * 1.4f
            + t.Struck("Wood", 175 * t.Vary(0.1f), 0.14f) * 0.5f + t.Noise(0.3f).Band((1400, 500), 1).Fade(0.2f).After(0.02f) * 0.3f * t.Power
        + (t.Kind == "" ? Sound.Silence(0.01f) : Sparkle(t, t.Kind, 1600, 8, t.Length).Fade(t.Length) * 0.3f);

    /// <summary>The stamp of a great moment: a drum as deep as the hall in which it stands.</summary>
    static Sound GreatSlam(Take t) =>
        (Slam(t with { Kind = "" }) + Thump(t, 105, 0.4f) * 1.4f + Sparkle(t, t.Kind, 1600, 12, t.Length).Fade(t.Length) * 0.6f
            + t.Noise(0.16f).Band((900, 420), 2).Fade(0.14f, 0.002f) * 8).Room(1.1f, 0.16f);

    /// <summary>Put on, with a tug: cloth first, then what holds it.</summary>
    static Sound Wear(Take t)
    {
        var cloth = t.Noise(0.2f).Band((800, 1900, 900), 0.9f).Flutter(t.Random, 50, 0.9f).Arc(0.35f) * 0.8f;
        return t.Kind switch
        {
            "Leather" => cloth + (Thump(t, 150, 0.09f) + t.Noise(0.05f).Band(1100, 1).Fade(0.045f)).After(0.15f) + t.Struck("Coin", 1900, 0.07f).After(0.2f) * 0.08f,
            "Metal" => cloth * 0.6f + (t.Struck("Steel", 520 * t.Pitch, 0.3f) * 0.35f + Thump(t, 170, 0.1f) + t.Noise(0.03f).Low(4000).Fade(0.025f) * 0.5f).After(0.1f)
                + t.Struck("Steel", 810, 0.2f).After(0.19f) * 0.14f,
            "Wood" => cloth * 0.5f + (t.Struck("Wood", 260, 0.13f) + Thump(t, 140, 0.1f) * 0.7f).After(0.1f) + t.Struck("Wood", 390, 0.08f).After(0.18f) * 0.4f,
            "Blade" => t.Noise(0.3f).Band((2300, 5200), 2.5f).Arc(0.6f) * 0.6f + t.Struck("Steel", 1150, 0.5f).After(0.14f) * 0.25f + Thump(t, 170, 0.08f).After(0.12f) * 0.6f,
            _ => throw Unknown(t),
        };
    }

    /// <summary>A hammer on the anvil, and it was worth it.</summary>
    static Sound Forge(Take t) =>
        Hit(t with { Kind = "Steel" }) * 0.8f + t.Struck("Steel", 1180, 0.3f) * 0.14f + (Tune(t).Fade(0.9f).Room(0.4f, 0.1f) * 0.55f).After(0.09f);

    /// <summary>A carved stone that is set down and answers.</summary>
    static Sound Rune(Take t) => Hit(t with { Kind = "Stone", Pitch = 0.9f }) * 0.7f + (Phrase(t) * 0.6f).After(0.05f) + Matter(t with { Kind = "Void" }, 0.5f).Arc(0.3f) * 0.25f;

    static Sound Unlock(Take t) =>
        t.Struck("Steel", 900, 0.1f) * 0.5f + Thump(t, 190, 0.07f) + (t.Struck("Wood", 420, 0.08f) * 0.8f + t.Struck("Steel", 1300, 0.09f) * 0.3f).After(0.09f) + (Phrase(t) * 0.6f).After(0.18f);

    static Sound Dice(Take t)
    {
        var dice = Sound.Silence(t.Length);
        for (var i = 0; i < 9; i++)
        {
            var when = 1 - MathF.Pow(1 - i / 9f, 1.6f);
            dice.Lay((t.Struck("Wood", 760 * t.Vary(0.1f) * t.Between(0.8f, 1.35f), 0.05f) + t.Noise(0.01f).Low(3500).Fade(0.008f) * 0.4f) * t.Between(0.5f, 1), when * (t.Length - 0.08f));
        }
        return dice;
    }

    /// <summary>A heavy lid, and light from below it.</summary>
    static Sound Chest(Take t) =>
        t.Tone(Wave.Saw, new Bend(58, 84, 71, 105), 0.5f).Band((700, 1150, 900), 3).Flutter(t.Random, 33, 0.9f).Arc(0.5f) * 3.2f
            + (Thump(t, 110, 0.2f) + t.Struck("Wood", 160, 0.15f) * 0.6f).After(0.46f)
        + Phrase(t with { Kind = "Chime", Length = t.Length * 0.5f }).After(0.48f) * 0.35f + Matter(t with { Kind = "Light" }, t.Length).Arc(0.6f).After(0.2f) * 0.5f;

    /// <summary>A cloth that unrolls and snaps tight.</summary>
    static Sound Flag(Take t) =>
        t.Noise(t.Length).Band((420, 1300, 700), 1).Tremble((9, 22), 0.8f).Arc(0.5f) + (t.Noise(0.04f).Low(2500).Fade(0.035f) + Thump(t, 170, 0.08f) * 0.8f).After(t.Length * 0.62f);

    /// <summary>A drum, and a cloth that falls open.</summary>
    static Sound Proclaim(Take t) => Instruments.Play(t, "Taiko", 0, 0.5f) * 0.5f + Flag(t).After(0.05f) * 1.3f;

    /// <summary>Glitter on its way up.</summary>
    static Sound Magic(Take t) =>
        Phrase(t with { Kind = "Chime" }) * 0.6f + Sparkle(t, "Glass", 2200, (int)(t.Length * 22), t.Length).Arc(0.6f) * 0.25f + t.Noise(t.Length).Band((700, 4800), 2).Arc(0.75f) * 0.4f;

    /// <summary>A long way through the clouds.</summary>
    static Sound Flight(Take t) =>
        t.Noise(t.Length).Band(new Bend(320, 900, 1300, 700, 380) * t.Pitch, 1.3f).Flutter(t.Random, 6, 0.4f).Arc(0.45f) + t.Noise(t.Length).Low(240).Flutter(t.Random, 9, 0.5f).Arc(0.5f) * 1.2f
        + t.Noise(t.Length).Band(new Bend(1800, 3200, 1600) * t.Pitch, 2.5f).Flutter(t.Random, 4, 0.8f).Arc(0.5f) * 0.3f;

    /// <summary>Down from the sky, onto both feet.</summary>
    static Sound Land(Take t) =>
        t.Noise(t.Length * 0.6f).Band((2400, 600), 1.6f).Arc(0.8f) + (Quake(t with { Kind = "", Length = t.Length * 0.4f }) * 0.8f).After(t.Length * 0.5f);
}
