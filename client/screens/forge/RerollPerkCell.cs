namespace View;

/// <summary>One random perk of an item: what it gives and how good it is among its kind. It can be chosen for the smith's work.</summary>
public sealed class RerollPerkCell : Component
{
    const int MostDots = 7;

    static readonly Color s_violet = Color.Hex("b080ff"), s_blue = Color.Hex("7fcbf6"), s_plain = Color.Hex("cdd3e0"), s_gold = Color.Hex("ffcf79"), s_red = Color.Hex("ff6a30");

    readonly Image[] m_dots = new Image[MostDots];
    Text m_title, m_text, m_quality;
    Image m_check;
    LinearLayout m_dotRow;
    Action<RerollPerkCell>? m_clicked;
    ItemInstance m_item;

    public PrettyButton InfoButton { get; private set; }
    public PerkInstance PerkInstance { get; private set; }

    public PrettyButton Button { get; private set; }

    /// <summary>Its place among those that are shown with it.</summary>
    public int PerkIndex { get; private set; }

    /// <param name="title">Above the perk, such as "Current"; empty for none.</param>
    /// <param name="isSelected">Null where nothing is ticked.</param>
    /// <param name="gain">By so much the smith would better it.</param>
    public void Initialize(PerkInstance perk, int index, ItemInstance item, bool? isSelected, Action<RerollPerkCell>? clicked, string title = "", int gain = 0)
    {
        (PerkInstance, PerkIndex, m_clicked, m_item) = (perk, index, clicked, item);
        m_title.Value = !perk.IsReforgeExclusive ? title : title == "" ? Loca.BlacksmithPerkExclusiveTitle : $"{title} ({Loca.BlacksmithPerkExclusiveTitle})";
        m_title.Object.ActiveSelf = m_title.Value != "";
        // On gold only what is dark can be read.
        m_text.Colored(isSelected == true ? Tone.Gold.Dark : TextColor.Soft);
        m_text.Value = MenuHelpers.GetFormattedPerkDescription(perk.Type, perk.Modifier, useColors: isSelected != true, bonusText: gain == 0 ? "" : MenuHelpers.Gain(perk.Type, gain));
        m_check.Object.ActiveSelf = isSelected != null;
        m_check.Color = Color.White.WithAlpha(isSelected == true ? 1 : 0.15f);
        Button.Bg!.Sprite = Skins.Card(isSelected == true ? Tone.Gold : Tone.Royal);
        Button.Enabled = clicked != null;
        InfoButton.Object.ActiveSelf = false;
        ShowQuality();
    }

    /// <summary>Whoever must choose can ask what the few words mean.</summary>
    public void OfferExplanation() => InfoButton.Object.ActiveSelf = true;

    void Explain()
    {
        var (name, text) = PerkTooltip.Explain(PerkInstance);
        InfoTooltip.Open(InfoButton.TooltipTm, name, text);
    }

    /// <summary>How good it is will be told in a moment.</summary>
    public void HideQuality()
    {
        m_quality.Value = "";
        foreach (var dot in m_dots) dot.Color = Color.White.WithAlpha(0.15f);
    }

    public void RevealQuality()
    {
        ShowQuality();
        m_quality.Pop(from: 2);
        m_dotRow.Sparkle(EffectType.UI_RareExplosion, 0.6f);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_Reroll02);
    }

    void ShowQuality()
    {
        var (perk, item) = (PerkInstance, m_item);
        var (most, earned) = perk.GetQualityData(item, App.Binder.DynamicConfig);
        var (word, color) = perk.IsUnique() ? (Loca.ItemPerkUniqueTitleShort, s_violet) : Grade(item, most - earned);
        m_quality.Value = word;
        m_quality.Colored(color);
        for (var i = 0; i < MostDots; i++)
        {
            m_dots[i].Object.ActiveSelf = i < most;
            m_dots[i].Color = i < earned ? color : Color.White.WithAlpha(0.15f);
        }
    }

    /// <summary>The best that a common item can have is still not much.</summary>
    static (string Word, Color Color) Grade(ItemInstance item, int missing)
    {
        string[] words = [Loca.UiStatusWeak, Loca.UiStatusFair, Loca.UiStatusGood, Loca.UiStatusGreat, Loca.UiStatusPerfect, Loca.UiStatusGodly];
        var isUpgraded = item.HasUpgradedRandomPerks();
        var lowest = isUpgraded ? 2 : item.GetRarity() switch { ItemRarity.Legendary or ItemRarity.Mythic => 2, ItemRarity.Epic => 1, _ => 0 };
        var step = isUpgraded ? Math.Max(0, 3 - missing) : Math.Max(0, 2 - missing);
        return (words[lowest + step], step switch { 0 => s_plain, 1 => s_blue, 2 => s_gold, _ => s_red });
    }

    internal static RerollPerkCell Make() => Ui.Part<RerollPerkCell>(cell =>
    [
        cell.Button = Ui.Pressable(() => cell.m_clicked?.Invoke(cell), Ui.Card(
            cell.m_check = Ui.Icon("icon_mini_checkmark", 56),
            Ui.Column(2, cell.m_title = Ui.Caption().Golden(), cell.m_text = Ui.Story().Wrapped().Aligned(Align.Left)).Gather(Align.Left).Grow(),
            Ui.Column(6, cell.m_quality = Ui.Label().Sized(34), cell.m_dotRow = cell.MakeDots()).Gather(Align.Center).Width(200),
            cell.InfoButton = Ui.IconButton("icon_mini_info", cell.Explain, size: 76))).Wide(),
    ]).Wide();

    LinearLayout MakeDots()
    {
        var row = Ui.Row(3);
        for (var i = 0; i < MostDots; i++) Ui.Put(row.Transform, m_dots[i] = Ui.Image(Skins.Disc(Tone.Steel), 24));
        return row;
    }
}
