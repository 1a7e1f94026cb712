using Engine;

namespace App;

/// <summary>How a layer of the game logs. The context is the object that the line is about.</summary>
public sealed class ClientLogger(ClientLogChannel channel)
{
    public void Development(string message, SceneObject? context = null) => CentralLogger.Log(message, ClientLogLevel.Development, channel, context);
    public void Debug(string message, SceneObject? context = null) => CentralLogger.Log(message, ClientLogLevel.Debug, channel, context);
    public void Warning(string message, SceneObject? context = null) => CentralLogger.Log(message, ClientLogLevel.Warning, channel, context);
    public void Error(string message, SceneObject? context = null) => CentralLogger.Log(message, ClientLogLevel.Error, channel, context);
    public void Error(Exception ex, SceneObject? context = null) => CentralLogger.Log(ex, channel, context);
}

/// <summary>Tells that something is not as it must be, and goes on.</summary>
public static class QueltAssert
{
    public static void IsTrue(bool condition, string message)
    {
        if (!condition) Log.Error($"Assertion failed: {message}");
    }
}
