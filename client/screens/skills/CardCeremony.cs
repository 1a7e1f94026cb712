/*
 * Shared stage for the ceremonies of skills and talents. A subclass takes its parameter apart in
 * OnPreShow and hands level, picture, name and description to Show. The animation then drives the
 * rest through two code hooks: the first calls OnBurst for sparkle and sound, the second OnRest,
 * when the words can be read. Subclasses build their screen with the generic Layout and may put a
 * figure behind the picture.
 */
using System.Collections;

namespace View;

/// <summary>Celebrates the new level of a card: light is drawn into its picture and bursts out again, and below it stands what it can do now.</summary>
public abstract class CardCeremony : CeremonyContent
{
    protected Image m_icon;
    Image m_arrow;
    Text m_banner, m_name, m_before, m_level, m_description;

    protected override string Script => nameof(CardCeremony);

    protected override void OnAwake()
    {
        base.OnAwake();
        // Hook A is the burst and hook B the rest after it; the script that Script names must
        // raise them, or neither effect plays.
        Animator.CodeHookA += OnBurst;
        Animator.CodeHookB += OnRest;
    }

    /// <summary>
    /// Expects the level just reached. Level 1 is an unlock and shows that level alone; level 4
    /// shows 3, the arrow and 4.
    /// </summary>
    protected void Show(int level, SpriteAtlasEntry sprite, string name, string description)
    {
        m_icon.Sprite = Sprites.Find(sprite);
        m_banner.Value = (level == 1 ? Loca.UiPromptUnlock : Loca.CeremonyLevelUp).ToUpperLoca();
        m_name.Value = name.ToUpperLoca();
        // The old level and its arrow go together, because at level 1 the text below would read
        // level 0.
        m_before.Object.ActiveSelf = m_arrow.Object.ActiveSelf = level > 1;
        m_before.Value = Loca.UiStatusLevelNumber(level - 1);
        m_level.Value = Loca.UiStatusLevelNumber(level);
        m_description.Value = description;
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        Binder.AudioSystem?.PlayCeremony();
        return base.OnShow(parameter);
    }

    protected virtual void OnBurst()
    {
        // Sparkles on the picture itself, so a subclass that moves it should wait for OnRest.
        m_icon.Sparkle(EffectType.UI_RareExplosion, 1.2f);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardMagic);
    }

    /// <summary>The light has gone, and one can read.</summary>
    protected virtual void OnRest() => m_level.Pop(delay: 0.25f, from: 1.4f);

    /// <param name="figure">Who stands there for the picture, or beside it.</param>
    protected static SceneObject Layout<T>(Func<T, Element>? figure = null) where T : CardCeremony, new() => Ui.Screen<T>(screen =>
    [
        Ui.Stack(
            Ui.Rays(Tone.Gold, 1500).Named("Rays"),
            Ui.Glow(Tone.Gold, 1000).Named("Glow"),
            Ui.Stack(figure?.Invoke(screen) ?? Ui.Space(), (screen.m_icon = Ui.Icon(null, 460)).At(Align.Center)).Named("Card")).At(Align.Center, 0, 380),
        Ui.Plate(screen.m_banner = Ui.Heading()).At(Align.Center, 0, 40).Named("Banner"),
        Ui.Column(20,
            screen.m_name = Ui.Title().Within(1120),
            Ui.Row(24,
                screen.m_before = Ui.Heading(),
                screen.m_arrow = Ui.Icon("icon_mini_arrow_up", 64).With(static arrow => arrow.Transform.LocalEuler = new(0, 0, -90)),
                screen.m_level = Ui.Heading().Golden()).Gather(Align.Center),
            screen.m_description = Ui.Story().Wrapped(960).Aligned(Align.Center)).At(Align.Center, 0, -340).Named("Words"),
        screen.TapToContinue(),
    ]);
}
