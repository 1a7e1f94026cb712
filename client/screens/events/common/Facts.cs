namespace View;

public static partial class Ui
{
    /// <summary>One thing that is worth knowing about an event: its sign, its name, and a sentence. A click can tell more.</summary>
    public static IconWithText Fact(string? icon, string title, string text, Action? onClick = null)
    {
        var (picture, name, words) = (Icon(icon, 104), Label(title).Heavy(), Caption(text).Wrapped(700).Aligned(Align.Left));
        var card = Card(picture, Column(2, name, words).Gather(Align.Left)).Padding(20, 12).Gather(Align.Left).Wide();
        var fact = (onClick == null ? card.Object : Pressable(onClick, card).Wide().Named(title).Object).Add<IconWithText>();
        (fact.Icon, fact.Text, fact.Text2) = (picture, name, words);
        return fact;
    }

    /// <summary>Lets the fact explain a rule of the event; where there is none it is not seen.</summary>
    public static void Show(this IconWithText fact, DungeonModifierType rule, bool isNamedInFull = false)
    {
        fact.Object.ActiveSelf = rule != DungeonModifierType.NONE;
        if (rule == DungeonModifierType.NONE) return;

        var look = ConfigDungeonModifiers.GetDungeonModifierConfig(rule);
        (fact.Icon.Sprite, fact.Text.Value, fact.Text2.Value) = (Sprites.Find(look.Sprite), isNamedInFull && look.Name2 != null ? look.Name2Loca : look.NameLoca, look.DescriptionLoca ?? "");
    }
}
