/*
 * Takes one or more pictures of what is on show. The options are read when a Film is made; Take
 * then lets time pass, touches the named places in order and saves a picture for each step.
 */
using System.Globalization;

namespace Look;

/// <summary>The pictures that the command asks for, taken after a finger has touched the places it names.</summary>
sealed class Film
{
    readonly int m_pictures = Gallery.Option("film", 1);
    readonly float m_step = Gallery.Option("step", 0.1f);
    readonly Vector2[] m_touched = [.. Gallery.Option("touch", "").Split('/', StringSplitOptions.RemoveEmptyEntries).Select(Place)];

    public void Take(float moment, string file)
    {
        Visit.Pass(moment);
        for (var i = 0; i < m_touched.Length; i++)
        {
            Touch(m_touched[i]);
            // A film shows what the last one does.
            if (m_pictures == 1 || i < m_touched.Length - 1) Visit.Pass(0.9f);
        }
        Host.Step(Visit.Frame);
        Gallery.Save(file);
        for (var picture = 2; picture <= m_pictures; picture++)
        {
            // The step that is drawn takes one frame itself, so it is taken off the wait: 0.1
            // seconds is 0.1 between pictures.
            Visit.Pass(m_step - Visit.Frame);
            Host.Step(Visit.Frame);
            // The second picture of a.png is a.02.png.
            Gallery.Save(Path.ChangeExtension(file, $"{picture:00}.png"));
        }
    }

    static Vector2 Place(string text) =>
        text.Split(',') is [var x, var y] && int.TryParse(x, CultureInfo.InvariantCulture, out var right) && int.TryParse(y, CultureInfo.InvariantCulture, out var down) ? new(right, down)
        : throw new MisunderstoodException($"--touch wants places such as 270,640/500,30, not \"{text}\".");

    static void Touch(Vector2 place)
    {
        // Places are given from the top, the pointer counts from the bottom: 640 on a height of
        // 1920 becomes 1280.
        Input.MovePointer(new(place.X, Engine.Screen.Height - place.Y));
        Input.PressPointer();
        Visit.Pass(0.1f);
        Input.ReleasePointer();
    }
}
