/*
 * Gathers pictures and writes a sheet as soon as eight are there. Whoever adds pictures must call
 * Save at the end, or the last, partly filled sheet is lost.
 */
namespace Look;

/// <summary>Puts many pictures of one size on files of eight, and says which stands where.</summary>
sealed class Sheets(string file)
{
    const int Columns = 4;
    const int Rows = 2;

    readonly List<(string Name, Texture Picture)> m_pictures = [];
    int m_files;

    public void Add(string name, Texture picture)
    {
        m_pictures.Add((name, picture));
        if (m_pictures.Count == Columns * Rows) Save();
    }

    public void Save()
    {
        // After exactly eight pictures the sheet is already written, so the closing call finds
        // nothing and writes no empty file.
        if (m_pictures.Count == 0) return;
        // The first picture sets the cell size for the whole sheet.
        var (width, height) = (m_pictures[0].Picture.Width, m_pictures[0].Picture.Height);
        var (stride, pixels) = (width * 4, new byte[width * height * 4 * Columns * Rows]);
        for (var i = 0; i < m_pictures.Count; i++)
        {
            // The corner is a byte offset: at 540x960 a picture row has 2160 bytes, so picture 5
            // starts at 960 * 4 * 2160 + 2160 = 8296560.
            var (picture, corner) = (m_pictures[i].Picture.Read(), i / Columns * height * Columns * stride + i % Columns * stride);
            for (var row = 0; row < height; row++) picture.AsSpan(row * stride, stride).CopyTo(pixels.AsSpan(corner + row * Columns * stride));
        }
        var path = Path.ChangeExtension(file, $"{++m_files:00}.png");
        File.WriteAllBytes(path, new Texture(width * Columns, height * Rows, pixels).ToPng());
        Console.WriteLine($"{path}: {string.Join("  ", m_pictures.Select(picture => picture.Name))}");
        m_pictures.Clear();
    }
}
