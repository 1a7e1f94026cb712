/*
 * Shows what is laid over a screen: the curtain, the sign of waiting, the speech bubble, resources
 * in flight and the answer of a key. Each exhibit lets Screens.Begin set up the screen first and
 * only then starts its effect. Where the bar of resources takes part, some frames are stepped
 * unseen in between. Binder alone means the one of the view here; the others are written in full.
 */
using Binder = View.Binder;

namespace Look;

/// <summary>What lies over all screens for a while.</summary>
[Hall("Interface")]
static class Covers
{
    [Exhibit("menu-curtain")]
    static float Curtain()
    {
        Screens.Begin();
        Binder.ScreenTransitionEffect.OpenPanels(0.3f);
        return 1;
    }

    [Exhibit("menu-waiting")]
    static float Waiting()
    {
        Screens.Begin();
        // The holder is made here and put in its place before the operation starts on it.
        App.Binder.BlockingOperationHolder = new SceneObject("Waiting").Add<BlockingOperationHolder>();
        App.Binder.BlockingOperationHolder.StartNewOperation(new(Loca.UiStatusResuming, cancellable: true, style: Gallery.Word == "dots" ? BlockingOperation.VisualStyle.Dots : BlockingOperation.VisualStyle.Spinner));
        return 0.5f;
    }

    [Exhibit("menu-speech")]
    static float Speech()
    {
        Screens.Begin();
        if (Gallery.Word is "zombie" or "gobbo")
        {
            var king = Gallery.Word == "zombie" ? TutorialSystem.ZombieKing : TutorialSystem.GobboKing;
            // The "with" makes a copy carrying the message, so the shared king of the tutorial
            // stays unchanged; "beaten" swaps him for his defeated self first.
            SpeechBubbleMenu.Open((Gallery.Options.ContainsKey("beaten") ? TutorialSystem.InDefeat(king) : king) with { Message = Loca.TutorialCT003C });
        }
        else SpeechBubbleMenu.Open(new() { Message = Loca.TutorialT002A, AvatarRotation = Rotations.Euler(0, Gallery.Word == "right" ? 20 : -20, 0), AvatarOnRightSide = Gallery.Word == "right" });
        return 3;
    }

    [Exhibit("menu-flight")]
    static float Gain()
    {
        Screens.Begin();
        // Half a second passes in about thirty steps before anything flies.
        for (var time = 0f; time < 0.5f; time += 1f / 60) Window.StepUnseen(1f / 60);
        foreach (var (type, amount) in new[] { (ResourceType.Coin, 400L), (ResourceType.Gem, 12), (ResourceType.Key, 3) })
            Binder.ResourceHud.FlyToHudResourceGain(type, amount, new(Screen.Width * 0.5f, Screen.Height * 0.4f), fromMenu: true);
        return 0.5f;
    }

    /// <summary>What the keys in the bar of resources answer.</summary>
    [Exhibit("menu-keys")]
    static float Keys()
    {
        Screens.Begin();
        GameLogic.Binder.GameState.Player.Resources.ResourceAmounts[ResourceType.Key] = 3;
        for (var time = 0f; time < 0.5f; time += 1f / 60) Window.StepUnseen(1f / 60);
        // The button is pressed from code, so the bar must already have its block for keys.
        Binder.ResourceHud.GetResourceBlock(ResourceType.Key)!.Object.GetInChildren<PrettyButton>()!.OnSubmit();
        return 0.6f;
    }
}
