/*
 * Puts two PlayerInfoCells side by side, the left one filled from the local player's game state
 * and the right one from a rival's inspect data. Make only builds the cells; Initialize has to
 * follow to fill them. The overload that takes a RumbleInstance picks out both fames and hands
 * over to the other one. A click on either cell ends in Inspect, which opens the tooltip at that
 * cell.
 */
namespace View;

/// <summary>Who stands against whom in a duel: the player on the left, his rival on the right.</summary>
public sealed class DuelPanel : Component
{
    PlayerInfoCell m_player, m_rival;

    internal static DuelPanel Make() =>
        Ui.Part<DuelPanel>(panel => [Ui.Column(0, Ui.Space(16), Ui.Row(12, panel.m_player = PlayerInfoCell.Make(Tone.Blue), panel.m_rival = PlayerInfoCell.Make(Tone.Red)))]);

    public void Initialize(RumbleInstance rumble, RumbleOpponentData? rival) => Initialize(rival?.Rival, rumble.Fame, rival?.Fame);

    /// <summary>A rival of whom nothing is known is left out.</summary>
    public void Initialize(PlayerCompanionData? rival, int? fame = null, int? rivalFame = null)
    {
        var (player, cap, guild) = (GameLogic.Binder.GameState.Player, App.Binder.DynamicConfig.Rumble.PowerCap, GameLogic.Binder.GameState.ClientsideGuildState?.Guild);
        m_player.Initialize(player.Titles?.EquippedTitle, guild?.GuildSettings.EmblemId ?? GuildEmblemId.Default, guild?.Name, player.Name, player.Characters.ActiveCharacter.GetPower(cap), fame);
        // The profile is looked up at the click, while the fame is the one passed in here.
        m_player.Clicked = cell => Inspect(cell, Profiles.Find(player.Id)!, fame);

        // Set before the early return, so a panel used again does not keep an earlier rival on
        // show.
        m_rival.Object.ActiveSelf = rival?.InspectData != null;
        if (rival?.InspectData is not { } seen) return;

        rival.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        m_rival.Initialize(seen.EquippedTitle, seen.GuildEmblemId, seen.GuildName, rival.HeroName, rival.CharacterInstance.GetPower(cap), rivalFame);
        m_rival.Clicked = cell => Inspect(cell, seen, rivalFame);
    }

    static void Inspect(PlayerInfoCell cell, PlayerInspectData player, int? fame) =>
        PlayerInspectTooltip.Open((RectTransform)cell.Transform, new(player.Id, player.HeroName, InspectPlayerRequest.InspectPlayerRequestSource.Rumble) { InspectData = player, RumbleFame = fame });
}
