namespace GameLogic;

/// <summary>A command refuses to run. The processor turns it into a result.</summary>
public class PlayerCommandValidateException(object thrower, string message) : Exception(message)
{
    public string Command { get; } = thrower?.GetType().Name;
}

/// <summary>A player could not be brought up to date.</summary>
public class PlayerInitializationException(string message, Exception inner) : Exception(message, inner);
