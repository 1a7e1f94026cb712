/*
 * Keeps a map banner up to date by asking its subclass, about once a second, what there is to
 * tell. Make builds the widgets empty; OnEnable and OnFrame then lead to Refresh, which calls
 * Find, hides the button on null and otherwise copies the Face into the widgets. Subclasses supply
 * Find and OnClick, and can call Refresh themselves to show a change at once.
 */
namespace View;

/// <summary>Tells on the map of something that does not wait for ever, and leads to it.</summary>
public abstract class MapBanner : Component
{
    const float RefreshSeconds = 1;
    const int RefreshesBetweenShines = 3;

    PrettyButton m_button;
    Image m_ground, m_goods;
    Text m_title, m_line;
    float m_refreshAt;
    int m_refreshes;

    protected static Player Player => GameLogic.Binder.GameState.Player;
    protected static ConfigKillSwitches KillSwitches => App.Binder.DynamicConfig.KillSwitches;
    protected static long Now => App.Binder.Time.ServerSynchronizedTime;

    internal static T Make<T>() where T : MapBanner, new() => Ui.Part<T>(banner =>
    [
        banner.m_button = Ui.Pressable(banner.OnClick, Ui.Column(2,
            Ui.Stack(banner.m_ground = Ui.Image(null).Size(320, 200), banner.m_goods = Ui.Image(null).Size(280, 180)),
            banner.m_title = Ui.Caption().Colored(TextColor.White).Heavy(),
            banner.m_line = Ui.Label().Golden().Heavy()).Gather(Align.Center)),
    ]);

    /// <summary>What it shows now; null while there is nothing to tell.</summary>
    protected abstract Face? Find();
    protected abstract void OnClick();

    /// <param name="Color">Of the words; white and gold when there is none.</param>
    protected sealed record Face(Sprite? Ground, Sprite? Goods, string Title, string Line, Color? Color = null);

    protected override void OnEnable() => Refresh();

    protected override void OnFrame()
    {
        if (Time.RealNow >= m_refreshAt) Refresh();
    }

    protected void Refresh()
    {
        // Set before the early return, so a banner with nothing to tell also waits a second before
        // it asks again.
        m_refreshAt = Time.RealNow + RefreshSeconds;
        var face = Find();
        m_button.Object.ActiveSelf = face != null;
        if (face == null) return;

        (m_ground.Sprite, m_goods.Sprite, m_title.Value, m_line.Value) = (face.Ground, face.Goods, face.Title, face.Line);
        m_title.Sized(34, width: 320);
        if (face.Color is { } color)
        {
            m_title.Colored(color);
            m_line.Colored(color);
        }
        // The counter comes first in the condition, so it goes on under an open menu: a shine that
        // falls due then is dropped, not put off. Refreshes without a face do not count.
        if (++m_refreshes % RefreshesBetweenShines == 0 && Binder.MenuSystem.GetActiveMenuStackSize() == 0) m_goods.Shine();
    }
}
