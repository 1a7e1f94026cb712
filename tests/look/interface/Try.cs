/*
 * Shows the text renderer by itself, on a canvas built by hand and without the Ui helpers. One
 * column runs down from the upper left corner: first single lines with outline and shadow in
 * growing sizes, then plain paragraphs that may wrap. Both loops share y, which each moves down by
 * the room it has used.
 */
using System.Numerics;
using Engine;

namespace Look;

static class Try
{
    [Exhibit("try")]
    static void Show()
    {
        Sprite.IsAwaited = true;
        var canvas = RectTransform.Make("Canvas");
        canvas.Object.Add<CanvasScaler>();
        canvas.Object.Add<Canvas>();
        var back = RectTransform.Make("Back", canvas).Stretch().Object.Add<Image>();
        back.Color = Color.Hex("203060");
        var y = -60f;
        foreach (var size in new float[] { 24, 32, 40, 56, 80, 120, 200 })
        {
            // The box is 1.3 times the size and the step 1.4, so a line of 200 leaves a gap of 20.
            // The sizes add up to 552, and the paragraphs therefore begin near -833.
            var text = RectTransform.Make("Text", canvas).Pin(new(0, 1), new(1200, size * 1.3f), new(30, y)).Object.Add<Text>();
            text.Value = $"Level {size} <color=#ffc040>Forest</color> Keeper, ÄÖ Привет";
            text.Size = size;
            text.Align = Align.Left;
            text.Wraps = false;
            text.OutlineColor = Color.Hex("0a1030");
            text.OutlineWidth = 0.08f;
            text.ShadowColor = Color.Black.WithAlpha(0.5f);
            text.Weight = FontWeight.Bold;
            y -= size * 1.4f;
        }
        foreach (var size in new float[] { 24, 32, 40, 56 })
        {
            var text = RectTransform.Make("Text", canvas).Pin(new(0, 1), new(1200, size * 3f), new(30, y)).Object.Add<Text>();
            text.Value = "No outline: the quick brown fox jumps over the lazy dog, and 日本語 😀 العربية <Type here> goes on into a second line if it must.";
            text.Size = size;
            text.Align = Align.UpperLeft;
            y -= size * 3f;
        }
    }
}
