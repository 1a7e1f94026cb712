/*
 * Looks through the active character's boosts about once a second and ends those without a full
 * second left by server time, through a player command.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static BoostSystem BoostSystem { get; set; }
}

/// <summary>Ends boosts whose time is up.</summary>
public sealed class BoostSystem : Component
{
    const float CheckIntervalSeconds = 1;

    float m_secondsToCheck;

    protected override void OnFixedStep()
    {
        m_secondsToCheck -= Time.FixedStep;
        // Without a player the counter is not reset, so the check runs on the first step that has
        // one.
        if (m_secondsToCheck > 0 || Binder.GameState.Player is not { } player) return;

        m_secondsToCheck = CheckIntervalSeconds;
        var now = App.Binder.Time.ServerSynchronizedTime;
        // CmdEndBoost sets a flag and leaves the list alone; adding or removing instances here
        // would break the loop.
        foreach (var boost in player.Characters.ActiveCharacter.Boosts.Instances)
            if (!boost.Ended && boost.GetSecondsRemaining(now) < 1) Binder.PlayerCommandProcessor.Execute(new CmdEndBoost { BoostType = boost.Type });
    }

    [LogicService(LogicStep.Rules, 14)] static void Make(Transform parent) => Binder.BoostSystem = Context.CreatePersistentSceneObject<BoostSystem>(parent);
}
