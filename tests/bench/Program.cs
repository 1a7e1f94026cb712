using Bench;

// ./bench [WORD...] measures all, or only what has one of these words in its name.
if (NewProcess.Serves(args)) return 0;

Host.ClaimThread();
if (args is ["fights", ..]) return FloorFights.Tell(args.Length > 1 ? args[1] : "100", [.. args.Skip(2)]);
if (args is ["evening", ..]) return Evening.Tell(minutes: args.Length > 1 ? int.Parse(args[1]) : 60, isPainted: args.Contains("painted"));
if (args is ["career", ..]) return Career.Tell(days: args.Length > 1 ? int.Parse(args[1]) : 14, fights: args.Length > 2);

Log.Written += entry =>
{
    if (entry.Kind != LogKind.Plain) Console.Error.WriteLine(entry.Kind == LogKind.Exception ? entry.StackTrace : entry.Text);
};

var last = new LastRun();
var missed = 0;
Console.WriteLine($"{"",-66}{"now",12}{"wanted",12}{"last",12}{"bytes",10}");
foreach (var (mark, function) in Marked.With<MeasureAttribute>().OrderBy(m => m.Mark.What, StringComparer.Ordinal))
{
    if (args.Length > 0 && !args.Any(word => mark.What.Contains(word, StringComparison.OrdinalIgnoreCase))) continue;

    var prepared = function.Invoke(null, null);
    var figure = prepared is Action action ? Stopwatches.Time(action) : new Bench.Figure((double)prepared!, null);
    Host.Reset();

    var isMet = mark.IsMet(figure);
    if (!isMet) missed++;
    var before = last[mark.What] is { } old ? mark.Write(old) : "";
    Console.WriteLine($"{mark.What,-66}{mark.Write(figure.Value),12}{mark.Limit,12}{before,12}{figure.Bytes,10:0}{(isMet ? "" : "  MISSED")}");
    last.Remember(mark.What, figure.Value);
}
last.Save();
return missed == 0 ? 0 : 1;
