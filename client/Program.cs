using View;

// --smoke plays a first fight without a display and closes: the last of the tests, which any logged fault fails.
// --smoke picture and --smoke scene close at once when they are there: measures of the start.
// --dev opens the developers' tools; nothing else does.
var isSmoke = args is ["--smoke", ..];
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
_ = Icons.WarmUp();
try { Window.Open("Torvane 2", 540, 960, offscreen: isSmoke); }
catch (NoDisplayException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
DesktopSettings.Apply();
ConfigDevice.MeasuredClass = ConfigDevice.Classify(Environment.ProcessorCount, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes);
TutorialSystem.IsWanted = !isSmoke;
TitleScene.Build();
var splash = Splash.Show();
// The first picture need not wait for the loudspeakers, nor for the game and the art of all others.
Host.Post(SoundDevice.Open);
Host.Post(splash.Begin);
if (isSmoke) Rehearsal.Play(until: args.ElementAtOrDefault(1));
else Window.Run();
Host.TellQuit();
Host.Reset();
SoundDevice.Close();
Window.Close();
FolderClaim.Release();
return isSmoke && faults > 0 ? 1 : 0;
