using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;

/// <summary>Tests that run at the same time must not call one another.</summary>
static class OwnPort
{
    [ModuleInitializer]
    internal static void Begin()
    {
        DevToolService.Port = FindFreePort();
        Environment.SetEnvironmentVariable("TORVANE2_PORT", $"{FindFreePort()}");
    }

    static int FindFreePort()
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        return ((IPEndPoint)free.LocalEndpoint).Port;
    }
}
