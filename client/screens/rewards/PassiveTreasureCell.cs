namespace View;

/// <summary>A treasure that grows by itself: heaps of coins in the light, and how much it is.</summary>
public sealed class PassiveTreasureCell : Component
{
    public Image Ray1 { get; private set; }
    public Image Ray2 { get; private set; }
    public Image CoinPiles { get; private set; }
    public Text Text { get; private set; }
    public PrettyButton Button { get; private set; }

    internal static PassiveTreasureCell Make(float size) => Ui.Part<PassiveTreasureCell>(cell =>
    [
        cell.Button = Ui.Pressable(static () => { }, Ui.Stack(
            cell.Ray1 = Ui.Rays(Tone.Gold, size * 1.5f),
            cell.Ray2 = Ui.Glow(Tone.Gold, size * 1.2f),
            cell.CoinPiles = Ui.Icon(ConfigUi.GetResourceTypeVisualConfig(ResourceType.Coin).Icon.SpriteId, size * 0.8f),
            cell.Text = Ui.Label().Heavy().At(Align.Down))).Size(size, size),
    ]);
}
