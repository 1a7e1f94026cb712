/*
 * Writes a title, a story and an optional picture into a popup that the player closes again.
 * OnPreShow needs an InputParameters as its parameter: the cast throws on null or another type.
 */
namespace View;

/// <summary>Tells a piece of the story beside a picture.</summary>
public sealed class StoryPopup : MenuContent
{
    public readonly record struct InputParameters(string Title, string Story, Sprite? Picture = null);

    Image m_picture;
    Text m_title, m_story;

    protected override void OnPreShow(object? parameter)
    {
        var input = (InputParameters)parameter!;
        (m_title.Value, m_story.Value, m_picture.Sprite) = (input.Title.ToUpperLoca(), input.Story, input.Picture);
        // Without a picture the whole image object is switched off, and the next story that has
        // one switches it on again.
        m_picture.Object.ActiveSelf = input.Picture != null;
    }

    [Template("Assets/Menu/StoryPopup")]
    static SceneObject Layout() => Ui.Screen<StoryPopup>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            screen.m_picture = Ui.Image(null, 420),
            screen.m_story = Ui.Story().Wrapped(),
            Ui.Button(Loca.UiPromptContinue, screen.Close, Tone.Gold).OnEnter()),
    ]);
}
