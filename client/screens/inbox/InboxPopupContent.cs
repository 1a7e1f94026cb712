/*
 * Shows either the list of letters or one open letter in the same popup, and m_letter decides
 * which: null means the list. Read switches between the two: it sets m_letter, marks the letter as
 * inspected and has Reconstruct redraw everything from the player's inbox. Inspect and Claim
 * change a letter through commands that name it by its index in the inbox, so the index is looked
 * up just before each command. The static helpers also serve the rows, the banners and the buttons
 * that lead here.
 */
namespace View;

/// <summary>The letters that the developers have written to the player, the newest first, and the one that he reads.</summary>
public sealed partial class InboxPopupContent : MenuContent
{
    const int LongestTitle = 86, LongestLink = 84, MostRewards = 5;

    DeveloperMessage? m_letter;

    static StaticConfiguration Sc => App.Binder.StaticConfig;

    /// <summary>With a letter, that one is read at once.</summary>
    public static void Open(DeveloperMessage? letter) => OpenPopup<InboxPopupContent>(letter, closeTop: letter != null);
    public static void Open() => Open(null);

    /// <summary>Green for what has not been read, gold for what still holds a gift; null for neither.</summary>
    static Tone? News => Player.Inbox.HasUninspectedDeveloperMessages() ? Tone.Green : Player.Inbox.HasDeveloperMessagesWithUnclaimedRewards() ? Tone.Gold : null;

    internal static bool IsUnlocked => Player.CampaignV2.HasCompletedNode(App.Binder.DynamicConfig.UnlockUdi.DeveloperMessageUnlockUdi);

    /// <summary>Newcomers get none.</summary>
    internal static bool HasNews => IsUnlocked && News != null;

    /// <summary>Marks a way to the letters.</summary>
    internal static void Notify(PrettyButton way) => (way.NotifierTone, way.Notifier) = (News ?? Tone.Red, HasNews ? "!" : null);

    /// <summary>
    /// Does nothing for a letter that is already inspected, so the banner may call it both when it
    /// is shown and when it is closed. A letter that has left the inbox has index -1, and then no
    /// command is sent.
    /// </summary>
    internal static void Inspect(DeveloperMessage letter)
    {
        if (!letter.Inspected && Player.Inbox.DeveloperMessages.IndexOf(letter) is >= 0 and var place) Execute(new CmdInspectDeveloperMessage { DeveloperMessageIdx = place });
    }

    /// <summary>Null when it was refused: without a connection the gift stays in the letter.</summary>
    internal static Reward? Claim(DeveloperMessage letter)
    {
        var claim = new CmdClaimDeveloperMessageRewards { DeveloperMessageIdx = Player.Inbox.DeveloperMessages.IndexOf(letter) };
        // Any result that is not a Reward, or none at all, becomes null here, and OnClaim then
        // celebrates nothing.
        return GameLogic.Binder.PlayerCommandProcessor.Execute(claim, customValidationHandling: true).MutateResult as Reward;
    }

    /// <summary>
    /// The limit counts the characters that are kept, without the dots: with 53, a title of 60
    /// becomes 53 + 3 = 56 characters, and one of exactly 53 stays whole.
    /// </summary>
    internal static string Cut(string? text, int longest) => text == null ? "" : text.Length > longest ? text[..longest] + "..." : text;
    internal static string DateOf(DeveloperMessage letter)
    {
        // The day is that of UTC, not of the player's own time zone.
        var date = TimeUtil.FromEpochToUtcDateTime(letter.Timestamp);
        return Loca.InboxDate(Month: $"{date:MM}", Day: $"{date:dd}", Year: $"{date:yyyy}");
    }

    protected override void OnPreShow(object? parameter) => Read((DeveloperMessage?)parameter);

    void Read(DeveloperMessage? letter)
    {
        m_letter = letter;
        if (letter != null) Inspect(letter);
        Reconstruct();
        // Both views go back to their start, or a letter would open at the place to which the last
        // one had been scrolled.
        m_list.VerticalPosition = m_page.VerticalPosition = 1;
        (letter == null ? m_list : m_page).FadeIn();
    }

    public override void Reconstruct()
    {
        var letters = Player.Inbox.DeveloperMessages;
        m_title.Value = (m_letter == null ? Loca.InboxTitle : Loca.InboxMessage).ToUpperLoca();
        m_empty.Object.ActiveSelf = m_letter == null && letters.Count == 0;
        m_list.Object.ActiveSelf = m_letter == null && letters.Count > 0;
        m_page.Object.ActiveSelf = m_ways.Object.ActiveSelf = m_letter != null;
        // Letters with the same timestamp are ordered by a hash of their title, so that their
        // order does not hang on their places in the inbox.
        if (m_letter != null) ShowPage(m_letter);
        else m_letters.Show(letters.OrderByDescending(static letter => letter.Timestamp).ThenBy(static letter => HashUtil.GetHashCode(letter.LocalizedTitle ?? "")), (cell, letter) => cell.Initialize(letter, Read));
    }

    void ShowPage(DeveloperMessage letter)
    {
        m_letterTitle.Value = Cut(letter.LocalizedTitle, LongestTitle);
        m_date.Value = DateOf(letter);
        m_text.Value = letter.LocalizedText ?? "";
        ShowPicture(letter);

        m_rewards.Object.ActiveSelf = letter.HasRewards;
        m_rewards.Show(letter.FindRewards(Sc, App.Binder.DynamicConfig).Take(MostRewards), static (cell, reward) => cell.InitializeWithPrize(reward));
        ClaimButton.Object.ActiveSelf = letter.HasUnclaimedRewards;
        // Both are asked, so that a letter that never held a gift shows neither the button nor
        // this line.
        m_claimed.Object.ActiveSelf = letter is { HasRewards: true, RewardsClaimed: true };
        // The link needs a valid target and a text; with only one of them the button stays hidden.
        LinkButton.Object.ActiveSelf = PromotionValidator.ValidateDeeplinkTarget(letter.DeepLinkTarget) && !string.IsNullOrEmpty(letter.DeepLinkLocalizedText);
        LinkButton.Text!.Value = Cut(letter.DeepLinkLocalizedText, LongestLink);
        LinkButton.Text.Sized(42, width: 820);
    }

    void ShowPicture(DeveloperMessage letter)
    {
        // Only one of the three is shown: the pet before the item, the item before the picture.
        // With none, the whole stack goes, and its glow with it.
        var (pet, item, picture) = (letter.FindAvatarId(Sc), letter.FindItemId(Sc), Sprites.FindSent(letter.ImageSprite));
        m_avatar.Object.ActiveSelf = pet != null;
        m_item.Object.ActiveSelf = pet == null && item != null;
        m_image.Object.ActiveSelf = pet == null && item == null && picture != null;
        m_picture.Object.ActiveSelf = pet != null || item != null || picture != null;
        m_image.Sprite = picture;
        if (pet != null)
        {
            var (character, cosmetic) = CharacterCosmetic.ParseCharacterIdIdAndCosmeticNumber(pet);
            MenuSystem.ResetAndShowMenuPet(character, cosmetic);
        }
        else if (item != null) m_item.Initialize(item);
    }

    void OnBack() => Read(null);
    void OnLink() => Web.Open(m_letter!.DeepLinkTarget);

    void OnClaim() => MenuHelpers.WithServer(() =>
    {
        var gift = Claim(m_letter!);
        // Drawn again after a refusal too, so that the button follows what the letter now holds.
        Reconstruct();
        if (gift != null) AnnouncementSystem.Celebrate(new(gift) { ForceHighlightAllRewardEntries = true });
    });
}
