using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;

/// <summary>Tests that run at the same time must not call one another.</summary>
static class OwnPort
{
    static int s_port = 10_000 + Environment.ProcessId * 2 % 20_000;

    [ModuleInitializer]
    internal static void Begin()
    {
        DevToolService.Port = FindFreePort();
        Environment.SetEnvironmentVariable("TORVANE2_PORT", $"{FindFreePort()}");
    }

    /// <summary>It is needed only later, so it is none of those that the system gives to whoever asks for any.</summary>
    static int FindFreePort()
    {
        while (true)
        {
            using var free = new TcpListener(IPAddress.Loopback, ++s_port);
            try
            {
                free.Start();
                return s_port;
            }
            catch (SocketException) { }
        }
    }
}
