using System.Collections;

namespace View;

/// <summary>Celebrates the new level of a card: its picture bursts out of the light, and below it stands what it can do now.</summary>
public abstract class CardCeremony : CeremonyContent
{
    Image m_icon;
    Text m_banner, m_name, m_level, m_description, m_tapToContinue;

    protected override string Script => nameof(CardCeremony);

    protected void Show(int level, SpriteAtlasEntry sprite, string name, string description)
    {
        m_icon.Sprite = Sprites.Find(sprite);
        m_banner.Value = (level == 1 ? Loca.UiPromptUnlock : Loca.UiPromptLevelUp).ToUpperLoca();
        m_name.Value = name.ToUpperLoca();
        m_level.Value = Loca.UiStatusLevelNumber(level);
        m_description.Value = description;
        m_tapToContinue.Object.ActiveSelf = false;
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        Binder.AudioSystem?.PlayCeremony();
        return base.OnShow(parameter);
    }

    protected override void OnPlayed()
    {
        m_tapToContinue.Object.ActiveSelf = true;
        m_tapToContinue.FadeIn(delay: SpeechBubbleMenu.TapToContinueDelay);
    }

    protected static SceneObject Layout<T>() where T : CardCeremony, new() => Ui.Screen<T>(screen =>
    [
        Ui.Stack(
            Ui.Rays(Tone.Gold, 1500).Named("Rays"),
            Ui.Glow(Tone.Gold, 1000),
            (screen.m_icon = Ui.Icon(null, 460)).Named("Card")).At(Align.Center, 0, 380),
        Ui.Plate(screen.m_banner = Ui.Heading()).At(Align.Center, 0, 40).Named("Banner"),
        Ui.Column(20,
            screen.m_name = Ui.Title(),
            screen.m_level = Ui.Heading().Golden(),
            screen.m_description = Ui.Story().Wrapped(960).Aligned(Align.Center)).At(Align.Center, 0, -340).Named("Words"),
        (screen.m_tapToContinue = Ui.Label(Loca.UiPromptTapToContinue.ToUpperLoca())).At(Align.Center, 0, -760),
    ]);
}
