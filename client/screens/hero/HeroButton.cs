/*
 * Keeps the button to the hero's screen up to date by asking twice a second for the worn helmet
 * and for anything new. Ui.HeroButton creates the button and adds this component to the same
 * object, where Button finds it.
 */
namespace View;

/// <summary>Leads to the hero's screen, shows his helmet, and tells when something new waits there.</summary>
public sealed class HeroButton : Component
{
    const float SecondsBetweenLooks = 0.5f;

    float m_nextLook;

    PrettyButton Button => field ??= Object.Get<PrettyButton>()!;

    /// <summary>
    /// Makes the first frame after showing look at once.
    /// </summary>
    protected override void OnEnable() => m_nextLook = 0;

    protected override void OnFrame()
    {
        // Without a player the next look is not put off, so each frame tries again.
        if (Time.RealNow < m_nextLook || GameLogic.Binder.GameState.Player is not { } player) return;
        m_nextLook = Time.RealNow + SecondsBetweenLooks;
        var hero = player.Characters.ActiveCharacter;
        // With no helmet worn the icon stays as it was, at first the mystery helmet.
        if (hero.ItemInventory.GetEquippedItemOfType(ItemType.Helmet) is { } helmet) Button.Icon!.Sprite = Sprites.Find(helmet.GetActiveSprite());
        var isWaiting = hero.ItemInventory.CountGreenNotifiers(player, App.Binder.DynamicConfig, ItemType.UNSPECIFIED) > 0 || HeroMenuContent.NewCards > 0;
        Button.Notifier = isWaiting ? "!" : null;
    }
}

public static partial class Ui
{
    public static PrettyButton HeroButton(Action onClick, float size = 170)
    {
        var button = IconButton("sprite4_icon_mystery_helmet", onClick, size: size).Named("Hero");
        button.Object.Add<HeroButton>();
        return button;
    }
}
