/*
 * Runs the game from the command line to the exit code, in one fixed order. Bad arguments are
 * refused before anything is claimed or opened; then come the folder claim, the log, the window,
 * the server and the title scene. The thread goes next to the window's loop, or to the rehearsal
 * in a smoke run. At the end the sound, the window and the log are closed, and the folder claim is
 * given back last, so that a second start is turned away until the log is shut.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using View;

var start = Stopwatch.GetTimestamp();
if (CommandLine.GivesHelp(args)) return 0;
// A first fight without a display is the last of the tests, which any logged fault fails.
var isSmoke = args.Contains("--smoke");
var end = isSmoke ? args.FirstOrDefault(word => word is "picture" or "scene") : null;
var server = args.SkipWhile(static word => word != "--server").Skip(1).FirstOrDefault();
if (server != null && ConfigNetwork.TryGetServerEntry(server) == null) return CommandLine.Refuse(server);
var link = args.FirstOrDefault(static word => word.Contains("://"));
// With nothing after it, "--server" leaves server null and is itself the unknown word. "picture"
// and "scene" pass in a smoke run alone, since end is null otherwise.
if (args.FirstOrDefault(word => word is not ("--dev" or "--smoke") && word != end && word != link && (server == null || word != "--server" && word != server)) is { } unknown)
    return CommandLine.Refuse(unknown);

ConfigApp.IsForDevelopers = args.Contains("--dev");
Host.ClaimThread();
var faults = 0;
Log.Written += entry =>
{
    if (entry.Kind == LogKind.Exception) faults++;
    if (entry.Kind == LogKind.Plain && ConfigApp.IsForDevelopers) Console.WriteLine(entry.Text);
    if (entry.Kind != LogKind.Plain) Console.Error.WriteLine($"{entry.Kind}: {(entry.Kind == LogKind.Exception ? entry.StackTrace : entry.Text)}");
};
if (!FolderClaim.TryTake())
{
    const string sentence = "Torvane 2 is running already.";
    Console.Error.WriteLine(sentence);
    if (!isSmoke) Window.ShowMessage("Torvane 2", sentence);
    return 1;
}
LogFile.Open(() => [GameLogic.Binder.GameState?.Player?.Name, GameLogic.Binder.GameState?.PlayerState?.ServerControlledState?.Password]);
Log.Info($"Torvane 2 {ConfigVersioning.GameVersion} on {RuntimeInformation.OSDescription}");
_ = Icons.WarmUp();
var (width, height) = isSmoke ? (540, 960) : (1600, 900);
try { Window.Open("Torvane 2", width, height, offscreen: isSmoke, remembersPlace: true); }
catch (NoDisplayException fault)
{
    Log.Error(fault.Message);
    return 1;
}
DesktopSettings.Apply();
ServerSelection.Initialize(server ?? (isSmoke ? ConfigNetwork.OfflineServerEntry.Id : null));
if (link != null) App.AppContext.OnOpenWithUrl(link);
ConfigDevice.MeasuredClass = ConfigDevice.Classify(Environment.ProcessorCount, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes);
TutorialSystem.IsWanted = !isSmoke;
TitleScene.Build();
var splash = Splash.Show();
// The first picture need not wait for the loudspeakers, nor for the game and the art of all others.
Host.Post(SoundDevice.Open);
Host.Post(splash.Begin);
if (isSmoke) Rehearsal.Play(start, end);
else Window.Run();
// The window must still be open here: a save that fails is put to the player as a question, and
// Retry tells the quit once more. A smoke run does not ask.
Host.TellQuit();
while (PlayerLoader.IsFailing && !isSmoke && Window.Ask("Torvane 2", Loca.SaveFailedAtEnd(Files.Folder), Loca.UiPromptRetry, Loca.UiPromptQuit)) Host.TellQuit();
Host.Reset();
SoundDevice.Close();
Window.Close();
LogFile.Close();
FolderClaim.Release();
return isSmoke && faults > 0 ? 1 : 0;
