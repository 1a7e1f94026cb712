namespace View;

public enum KeyboardStatus { Visible, Done, Canceled, LostFocus }

/// <summary>
/// Asks for one line of text over whatever screen is open. Who opened it looks at the status in each frame. Computers have
/// keys, so all that shows is a field along the lower edge.
/// </summary>
public sealed class ScreenKeyboard
{
    const int Order = 900;

    readonly Canvas m_canvas;
    readonly InputField m_field;

    ScreenKeyboard(string text, string placeholder, int limit)
    {
        InputField? field = null;
        m_canvas = Ui.Show(() =>
        [
            Ui.Panel(Ui.Row(20,
                field = Ui.Input(placeholder, limit),
                Ui.IconButton("icon_mini_checkmark", () => Close(KeyboardStatus.Done), Tone.Green, 96)).Wide()).Padding(30, 24).Bottom(),
        ], Order);
        m_field = field!;
        m_field.Value = text;
        m_field.Ended += _ => End();
        m_field.Focus();
    }

    public static ScreenKeyboard Open(string text = "", string placeholder = "", int limit = 0) => new(text, placeholder, limit);

    public KeyboardStatus Status { get; private set; }
    public string Text => m_field.Value;

    /// <summary>The part of the screen that it covers, in pixels.</summary>
    public Rect Area => Status == KeyboardStatus.Visible ? new(0, 0, Screen.Width, 160 * m_canvas.ScaleFactor) : default;

    void End()
    {
        if (m_field.EndedWith == Keys.Enter) Close(KeyboardStatus.Done);
        else if (m_field.EndedWith == Keys.Escape) Close(KeyboardStatus.Canceled);
        else if (!Area.Contains(Input.MousePosition)) Close(KeyboardStatus.LostFocus);
    }

    public void Close(KeyboardStatus status = KeyboardStatus.Canceled)
    {
        if (Status != KeyboardStatus.Visible) return;
        Status = status;
        m_canvas.Object.Destroy();
    }
}
