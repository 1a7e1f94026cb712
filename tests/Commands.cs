#nullable enable
using System.Runtime.CompilerServices;

/// <summary>Gives commands to the game that runs, as screens do.</summary>
static class Commands
{
    /// <summary>A Wednesday's noon.</summary>
    [ModuleInitializer]
    internal static void SetClock() => Game.Clock = () => new(2027, 1, 6, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Gives what the command gave. One that is refused fails the test.</summary>
    public static object? Do(BasePlayerCommand command)
    {
        var result = Give(command);
        Assert.True(result.IsOk, $"{command.GetType().Name}: {result.Exception?.Message}");
        return result.MutateResult;
    }

    /// <summary>Why a command is refused; null when it was done.</summary>
    public static string? Refusal(BasePlayerCommand command) => Give(command).Exception?.Message;

    /// <summary>The server has heard all of it and has the same player.</summary>
    public static void AssertAgreement(Peer peer)
    {
        SessionScene.Until(static () => Network.Binder.PersistentConnection.UnconfirmedCount == 0);
        Assert.Empty(Network.Binder.MessageInterface.UserFacingErrorMessages);
        Assert.Equal(MsgPackUtils.GetBase64HashCodeMD5(peer.Accounts.Single().State.Player), MsgPackUtils.GetBase64HashCodeMD5(GameLogic.Binder.GameState.Player));
    }

    static PlayerCommandProcessor.ExecuteResult Give(BasePlayerCommand command) =>
        GameLogic.Binder.PlayerCommandProcessor.Execute(command, customValidationHandling: true);
}
