/*
 * Runs the command and turns its outcome into an exit code: 2 for words not understood, 1 for a
 * missing display.
 */
using Look;

if (CommandLine.GivesHelp(args)) return 0;
Log.Written += static entry =>
{
    if (entry.Kind != LogKind.Plain) Console.Error.WriteLine($"{entry.Kind}: {(entry.Kind == LogKind.Exception ? entry.StackTrace : entry.Text)}");
};
try { return Visit.Begin(args); }
catch (Exception fault) when (fault is MisunderstoodException or NoDisplayException)
{
    Console.Error.WriteLine(fault.Message);
    return fault is MisunderstoodException ? 2 : 1;
}
