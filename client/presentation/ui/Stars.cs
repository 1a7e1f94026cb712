using System.Collections;

namespace View;

/// <summary>A row of earned stars, with empty places for the others or without.</summary>
public sealed class StarContainer : Component
{
    internal List<Image> Slots { get; } = [];

    public int ActiveStarCount { get; private set; }

    public void Refresh(int earned, bool showsEmpty = true)
    {
        ActiveStarCount = earned;
        for (var i = 0; i < Slots.Count; i++)
        {
            Slots[i].Sprite = Sprites.Find(i < earned ? "icon_lilstar_floater_gold" : "sprite_itemstar_silver");
            Slots[i].Object.ActiveSelf = i < earned || showsEmpty;
        }
    }

    /// <summary>The last of so many stars falls into its place.</summary>
    public IEnumerator StarGainAnimationRoutine(int earned, bool showsEmpty = true)
    {
        const float Seconds = 0.25f;
        Refresh(earned, showsEmpty);
        Slots[earned - 1].Pop(from: 2.5f, seconds: Seconds);
        yield return Wait.RealSeconds(Seconds);
        Slots[earned - 1].Shine(0.5f);
    }
}

/// <summary>Says on which of several pages one is.</summary>
public sealed class DotGrid : Component
{
    readonly List<Image> m_dots = [];

    public void Show(int pages, int current)
    {
        while (m_dots.Count < pages) m_dots.Add(Ui.Add(Transform, () => Ui.Image(Skins.Disc(Tone.Gold), 26)));
        for (var i = 0; i < m_dots.Count; i++)
        {
            m_dots[i].Object.ActiveSelf = i < pages;
            m_dots[i].Sprite = Skins.Disc(i == current ? Tone.Gold : Tone.Navy);
        }
    }
}

public static partial class Ui
{
    /// <summary>Earned stars out of all there are.</summary>
    public static StarContainer Stars(int earned, int all, float size = 52)
    {
        var stars = Row(2).Object.Add<StarContainer>();
        for (var i = 0; i < all; i++) stars.Slots.Add(Icon(null, size));
        foreach (var slot in stars.Slots) Put(stars.Transform, slot);
        stars.Refresh(earned);
        return stars;
    }

    public static DotGrid Dots() => Row(10).Object.Add<DotGrid>();
}
