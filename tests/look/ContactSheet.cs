/*
 * Draws pictures row by row in equal cells; Columns and Rows must be set first, since Draw divides
 * by them.
 */
namespace Look;

/// <summary>Pictures side by side, over the whole window.</summary>
sealed class ContactSheet : Renderer
{
    public List<Texture> Pictures { get; set; } = [];
    public int Columns { get; set; }
    public int Rows { get; set; }

    protected override bool IsOnTop => true;

    protected override void Draw(Batch batch)
    {
        var (width, height) = (Screen.Width / Columns, Screen.Height / Rows);
        for (var i = 0; i < Pictures.Count; i++)
        {
            // Heights count from the bottom: with two rows in 960 pixels, the first starts at 480.
            var (x, y) = (i % Columns * width, Screen.Height - (i / Columns + 1) * height);
            batch.Use(Pictures[i]);
            batch.Quad(new(x, y, 0), new(x, y + height, 0), new(x + width, y + height, 0), new(x + width, y, 0), Color.White);
        }
    }
}
