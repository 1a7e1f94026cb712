/*
 * Shows one companion as a pressable card with helmet, pet, names, power and guild emblem, and
 * reports presses to its owner. Make builds the empty parts; Initialize then fills them and stores
 * the companion and the callback, and has to run before the card is of use. Selection is not kept
 * here: the owner passes it in through Initialize or Refresh.
 */
namespace View;

/// <summary>Another player's hero who would come along.</summary>
public sealed class PlayerCompanionCell : Component
{
    const float NameWidth = 310;

    Action<PlayerCompanionCell>? m_clicked;
    Image m_helmet, m_pet, m_tick, m_ring, m_title;
    GuildEmblemCell m_emblem;
    Text m_heroName, m_guildName, m_power;
    PrettyButton m_inspect;

    public PlayerCompanionData PlayerCompanionData { get; private set; }

    internal static PlayerCompanionCell Make() => Ui.Part<PlayerCompanionCell>(cell =>
    [
        Ui.Pressable(cell.OnClick, Ui.Card(
            Ui.Stack(
                cell.m_helmet = Ui.Icon(null, 130),
                cell.m_emblem = GuildEmblemCell.Make(54).At(Align.LowerLeft, -12, -8),
                cell.m_title = Ui.Icon(null, 60).At(Align.LowerRight, -10, -10)),
            Ui.Column(4, cell.m_heroName = Ui.Label().Heavy(), cell.m_guildName = Ui.Caption()).Gather(Align.Left).Grow(),
            cell.m_pet = Ui.Icon(null, 96),
            Ui.Icon("icon_mini_power", 64),
            cell.m_power = Ui.Label().Heavy().Golden(),
            cell.m_inspect = Ui.IconButton("icon_mini_info", cell.OnInspectClick, size: 84),
            cell.m_ring = Ui.Ring(),
            cell.m_tick = Ui.Icon("icon_mini_checkmark", 72).At(Align.UpperLeft, -14, 18))).Wide(),
    ]).Wide();

    /// <summary>
    /// Sets the changing parts on each call, the empty cases included, so a cell can be filled
    /// again for another companion without keeping traces of the last.
    /// </summary>
    public void Initialize(PlayerCompanionData companion, Action<PlayerCompanionCell> clicked, bool isSelected)
    {
        (PlayerCompanionData, m_clicked) = (companion, clicked);
        var helmet = companion.CharacterInstance.ItemInventory.GetEquippedItemOfType(ItemType.Helmet);
        m_helmet.Sprite = helmet == null ? Sprites.Find("sprite4_icon_mystery_helmet") : Sprites.Find(helmet.GetActiveSprite());
        // A missing pet collection and one without an equipped pet both give null, which clears
        // the sprite and hides the icon below.
        var pet = companion.Pets?.Instances.Find(pet => pet.IsEquipped());
        m_pet.Sprite = pet == null ? null : Sprites.Find(pet.Template.Sprite);
        m_pet.Object.ActiveSelf = pet != null;
        (m_heroName.Value, m_guildName.Value, m_power.Value) = (companion.HeroName.Plain(), string.IsNullOrEmpty(companion.GuildName) ? Loca.GuildNone : companion.GuildName.Plain(), $"{companion.GetPower()}");
        // Without inspect data the emblem falls back to the default, and the info button is hidden
        // further down, because OnInspectClick hands that data to the tooltip.
        m_emblem.Initialize(companion.InspectData?.GuildEmblemId ?? GuildEmblemId.Default);
        m_title.ShowTitle(companion.InspectData?.EquippedTitle);
        m_inspect.Object.ActiveSelf = companion.InspectData != null;
        m_heroName.Sized(42, NameWidth);
        m_guildName.Sized(34, NameWidth);
        Refresh(isSelected);
    }

    /// <summary>
    /// Ring and tick switch together; the owner calls this to change the selection without filling
    /// the card anew.
    /// </summary>
    public void Refresh(bool isSelected) => m_tick.Object.ActiveSelf = m_ring.Object.ActiveSelf = isSelected;

    /// <summary>Whoever is looked at can be taken along from there.</summary>
    void OnInspectClick() =>
        PlayerInspectTooltip.Open(m_inspect.TooltipTm, new(PlayerCompanionData.Id, PlayerCompanionData.HeroName, InspectPlayerRequest.InspectPlayerRequestSource.Companion) { InspectData = PlayerCompanionData.InspectData, Select = OnClick });

    /// <summary>
    /// Reached from a press on the card and, as the Select action, from the inspect tooltip, so
    /// both ways end in the same callback.
    /// </summary>
    void OnClick() => m_clicked?.Invoke(this);
}
