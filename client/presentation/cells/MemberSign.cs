/*
 * Draws a guild member as a small square, laid out by Make and filled by Show. The overload that
 * takes a member unpacks it and works out whether he is online; the other does the drawing and
 * needs no more than an id and a name. Show sets all five parts, so a sign can be given to another
 * member without leftovers.
 */
using System.Globalization;

namespace View;

/// <summary>Somebody of the guild at a glance: his hero's helmet, or the first letter of his name until his hero is known; his title, and whether he plays now.</summary>
public sealed class MemberSign : Component
{
    /// <summary>
    /// Compared strictly: seen 120 seconds ago is online, 121 is not.
    /// </summary>
    const int OnlineSeconds = 121;

    static readonly Tone[] s_tones = [Tone.Fire, Tone.Frost, Tone.Void, Tone.Green, Tone.Steel, Tone.Red, Tone.Royal];

    Image m_ground = null!, m_helmet = null!, m_title = null!, m_online = null!;
    Text m_letter = null!;

    public static bool IsOnline(GuildMember member) => App.Binder.Time.ServerSynchronizedTime - member.LastOnline < OnlineSeconds;

    public void Show(GuildMember member) => Show(member.Id, member.DisplayName, member.EquippedTitle, IsOnline(member));

    public void Show(Guid id, string? name, TitleInfo? title = null, bool isOnline = false)
    {
        var helmet = Profiles.FindItems(id)?.GetEquippedItemOfType(ItemType.Helmet);
        // The mask clears the sign bit, since a negative hash would give a negative index. The
        // seven tones repeat: a hash of 9 gives index 2, Void.
        m_ground.Sprite = Skins.Card(s_tones[(id.GetHashCode() & int.MaxValue) % s_tones.Length]);
        m_helmet.Sprite = helmet == null ? null : Sprites.Find(helmet.GetActiveSprite());
        m_helmet.Enabled = helmet != null;
        // Takes a whole text element, so that a surrogate pair or a letter with combining marks is
        // not cut apart.
        m_letter.Value = helmet != null || string.IsNullOrEmpty(name) ? "" : StringInfo.GetNextTextElement(name).Plain().ToUpperLoca();
        m_title.ShowTitle(title);
        m_online.Enabled = isOnline;
    }

    internal static MemberSign Make(float size) => Ui.Part<MemberSign>(sign =>
    [
        Ui.Stack(
            sign.m_ground = Ui.Image(Skins.Card(Tone.Steel)).Size(size, size).With(static ground => ground.KeepsAspect = false),
            sign.m_letter = Ui.Label().Heavy().Sized(size * 0.52f),
            sign.m_helmet = Ui.Icon(null, size * 0.84f),
            sign.m_title = Ui.Icon(null, size * 0.5f).At(Align.LowerRight, -size * 0.14f, -size * 0.1f),
            sign.m_online = Ui.Image(Skins.Disc(Tone.Green), size * 0.3f).At(Align.UpperLeft, -size * 0.06f, -size * 0.06f)),
    ]);
}
