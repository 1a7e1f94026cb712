using System.Globalization;
using View;

// --smoke [SECONDS] plays without a display and closes: the last of the tests, which any logged fault fails, and a measure of the start.
var isSmoke = args is ["--smoke", ..];
var smokeSeconds = args is [_, var given] ? float.Parse(given, CultureInfo.InvariantCulture) : 3;
Host.ClaimThread();
var faults = 0;
Log.Written += entry =>
{
    if (entry.Kind == LogKind.Exception) faults++;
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
ConfigDevice.MeasuredClass = ConfigDevice.Classify(Environment.ProcessorCount, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes);
TitleScene.Build();
// The first picture need not wait for the loudspeakers, nor for the art of all others.
Host.Post(SoundDevice.Open);
Host.Post(() => _ = Task.Run(Preparations.Run));
Window.Run(isSmoke ? smokeSeconds : float.PositiveInfinity);
Host.TellQuit();
Host.Reset();
SoundDevice.Close();
Window.Close();
FolderClaim.Release();
return isSmoke && faults > 0 ? 1 : 0;
