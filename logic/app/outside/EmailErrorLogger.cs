using Engine;

namespace App;

static partial class Binder
{
    public static EmailErrorLogger EmailErrorLogger { get; set; }
}

/// <summary>Writes letters about faults to the developers. Whoever hears what the game reports may send them; a desktop sends none.</summary>
public sealed class EmailErrorLogger : Component
{
    /// <summary>A build for players brings its own.</summary>
    public static string Recipient { get; set; } = "errors@torvane.example";

    static BuildResources Build => Binder.BuildResources;

    public void SendMessages(IEnumerable<ClientLogMessage> messages) =>
        SendMail($"{ConfigVersioning.GameVersion} - {Build.GetPrettyCommitId()} - {Build.GetBuildTypeDescription()} - {Environment.OSVersion.Platform}", messages);

    public void SendTestMail() => SendMail($"Torvane 2-{ConfigVersioning.GameVersion}-{Build.GetPrettyCommitId()} - TEST",
        [new() { Channel = ClientLogChannel.Network, Level = ClientLogLevel.Error, Message = "TestMessage", Timestamp = Binder.Time.LogTimestamp }]);

    static void SendMail(string subject, IEnumerable<ClientLogMessage> messages) =>
        Outside.Report(Service.Mail, subject, ("to", Recipient), ("text", string.Join('\n', messages)));
}
