namespace GameLogic;

/// <summary>A command refuses to run. The processor turns it into a result.</summary>
public class PlayerCommandValidateException(object thrower, string message) : Exception(message)
{
    public string Command { get; } = thrower?.GetType().Name;
}

/// <summary>A player could not be brought up to date.</summary>
public class PlayerInitializationException(string message, Exception inner) : Exception(message, inner);

/// <summary>Two copies of a player differ. It shows one of them.</summary>
public class DesynchronizedPlayerStateException(string message, Player player) : Exception(message)
{
    public string PlayerStateString { get; } = JsonUtils.SerializeForDebugLog(player);
}

/// <summary>Something but a command wanted to change a player.</summary>
public class DisallowedMutationException(string message) : Exception(message);
