/*
 * Runs the measures marked in this program, or one of the modes named by the first word. The words
 * are checked before anything starts. Without words all measures run, otherwise those whose name
 * contains one of them. The exit code of the measures is 1 if a limit was missed.
 */
using Bench;

if (NewProcess.Serves(args)) return 0;
if (CommandLine.GivesHelp(args)) return 0;
var measures = Marked.With<MeasureAttribute>().OrderBy(m => m.Mark.What, StringComparer.Ordinal).ToList();
var number = args.Skip(1).FirstOrDefault(static word => word.All(static letter => char.IsAsciiDigit(letter) || letter == '.'));
string[] words = [.. args.Skip(1).Where(word => word != number)];
// Null means that every word is understood or, as with fights, left to the mode to judge.
var unknown = args.FirstOrDefault() switch
{
    "fights" => null,
    "peer" => args.Skip(1).FirstOrDefault(static word => word != "new"),
    "evening" => words.FirstOrDefault(static word => word is not ("painted" or "online")),
    "career" => words.FirstOrDefault(static word => !Career.Understands(word)),
    "year" => words.FirstOrDefault(),
    _ => args.FirstOrDefault(word => !measures.Exists(m => IsMeant(m.Mark, word))),
};
if (unknown != null) return CommandLine.Refuse(unknown);

Host.ClaimThread();
if (args is ["peer", ..]) return OwnServer.Run(startsAnew: args.Contains("new"));
if (args is ["fights", ..]) return FloorFights.Tell(number ?? "100", words);
if (args is ["evening", ..]) return Evening.Tell(minutes: int.Parse(number ?? "60"), isPainted: words.Contains("painted"), isOnline: words.Contains("online"));
if (args is ["career", ..]) return Career.Tell(days: int.Parse(number ?? "14"), words);
if (args is ["year", ..]) return Year.Tell(days: int.Parse(number ?? "365"));

// Added only after the modes had their turn, since OwnServer writes the log by itself. It goes to
// the error stream and so stays out of the table.
Log.Written += entry =>
{
    if (entry.Kind != LogKind.Plain) Console.Error.WriteLine(entry.Kind == LogKind.Exception ? entry.StackTrace : entry.Text);
};

var last = new LastRun();
var missed = 0;
Console.WriteLine($"{"",-66}{"now",12}{"wanted",12}{"last",12}{"bytes",10}");
foreach (var (mark, function) in measures)
{
    if (args.Length > 0 && !args.Any(word => IsMeant(mark, word))) continue;

    var prepared = function.Invoke(null, null);
    // An action is still to be timed, while a measure that timed itself returns a boxed double,
    // which an int could not replace. Its bytes are null and print as blanks.
    var figure = prepared is Action action ? Stopwatches.Time(action) : new Bench.Figure((double)prepared!, null);
    // Only now, because the action works on the scene that its preparation built.
    Host.Reset();

    var isMet = mark.IsMet(figure);
    if (!isMet) missed++;
    // Read before Remember gets the new figure under the same name.
    var before = last[mark.What] is { } old ? mark.Write(old) : "";
    Console.WriteLine($"{mark.What,-66}{mark.Write(figure.Value),12}{mark.Limit,12}{before,12}{figure.Bytes,10:0}{(isMet ? "" : "  MISSED")}");
    last.Remember(mark.What, figure.Value);
}
last.Save();
return missed == 0 ? 0 : 1;

static bool IsMeant(MeasureAttribute mark, string word) => mark.What.Contains(word, StringComparison.OrdinalIgnoreCase);
