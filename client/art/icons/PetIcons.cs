/*
 * Turns a pet's icon name into its face, dyed and dressed if the name asks for a variant. The name
 * holds a three-digit number, which picks the face, and an optional suffix, which together with
 * the number picks the costume.
 */
using SkiaSharp;

namespace View;

/// <summary>The faces of the fifteen pets, and what they wear on holidays.</summary>
static class PetIcons
{
    /// <summary>
    /// The position is the pet's number less one, so reordering gives pets another's face and
    /// costume.
    /// </summary>
    static readonly string[] s_faces =
        ["crab", "stump", "frog", "quorv", "voidling", "penguin", "rooster", "narwhal", "otter", "panda", "echidna", "beaver", "rat", "dragon", "cat"];

    [IconFamily("Menu")]
    static Drawing? Menu(string name)
    {
        // Pet003_2 gives number 3 here and the suffix _2 below.
        if (!name.StartsWith("Pet0") || !int.TryParse(name.AsSpan(3, 3), out var number) || number < 1 || number > s_faces.Length) return null;

        // Takes number from the enclosing method, so it may only be called after the range check.
        // Only the parts named in dye are put into the tints.
        Drawing Face(params (string Name, SKColor Color)[] dye)
        {
            var tints = new Tints();
            foreach (var (part, color) in dye) tints[part] = color;
            return new Drawing().Place("pet-" + s_faces[number - 1], 64, 64, tints: tints);
        }

        // Costumes exist only for the pairs listed: Pet005_2 gets a bonnet, while Pet014_1 matches
        // nothing and gives null.
        return name[6..] switch
        {
            "" => Face(),
            "_1" when number == 1 => Face(("main", Palette.Steel)).Place("gear", 64, 84, 0.3f),
            "_1" when number == 2 => Face(("main", Palette.Bone), ("second", Palette.Cream), ("trim", Palette.Flame)).Place("flame", 64, 8, 0.42f),
            "_1" when number is 3 or 4 or 13 => Face(("main", Palette.Red), ("second", Palette.Flame), ("trim", Palette.Gold)).Place("lantern", 102, 96, 0.44f),
            "_2" when number == 3 => Face(("main", Palette.Leaf)).Place("leaf", 50, 14, 0.4f, -20).Place("leaf", 78, 14, 0.4f, 40),
            "_1" when number == 5 => Face().Place("crown", 64, 8, 0.5f),
            "_2" when number == 5 => Face(("main", Palette.Pink)).Place("helmet-bonnet", 64, 12, 0.42f),
            "_1" when number == 6 => Face(("main", Palette.Crimson)).Place("helmet-goggles", 64, 30, 0.66f),
            "_1" when number == 7 => Face().Place("helmet-souwester", 64, 18, 0.62f),
            "_1" when number == 8 => Face().Place("helmet-fur-hat", 64, 18, 0.6f, tints: Tints.Of(Palette.Fire)),
            "_1" when number == 9 => Face().Place("helmet-wide-hat", 64, 16, 0.72f),
            "_1" when number == 10 => Face(("main", Palette.Ice), ("second", Palette.Teal)).Place("spark", 108, 24, 0.3f),
            "_1" when number == 11 => Face(("main", Palette.Violet), ("second", Palette.Black)),
            "_2" when number == 11 => Face(("main", Palette.Lime), ("second", Palette.Leaf)),
            "_1" when number == 12 => Face().Place("back-scarf", 64, 106, 0.62f),
            _ => null,
        };
    }
}
