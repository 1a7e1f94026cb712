using Engine;
using View;

var isSmoke = args.Contains("--smoke");
Host.ClaimThread();
Log.Written += entry =>
{
    if (entry.Kind != LogKind.Plain) Console.Error.WriteLine($"{entry.Kind}: {(entry.Kind == LogKind.Exception ? entry.StackTrace : entry.Text)}");
};
_ = Icons.WarmUp();
try { Window.Open("Torvane 2", 540, 960, offscreen: isSmoke); }
catch (NoDisplayException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
TitleScene.Build();
// The first picture need not wait for the loudspeakers.
Host.Post(SoundDevice.Open);
Window.Run(isSmoke ? 3 : float.PositiveInfinity);
Host.TellQuit();
Host.Reset();
SoundDevice.Close();
Window.Close();
return 0;
