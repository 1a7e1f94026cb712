using System.Globalization;
using Look;

if (CommandLine.GivesHelp(args)) return 0;
var exhibits = Gallery.Find();
string? name = null, shot = null;
float? at = null;
var size = (Width: 0, Height: 0);
for (var i = 0; i < args.Length; i++)
{
    var value = i + 1 < args.Length ? args[i + 1] : "";
    switch (args[i])
    {
        case "--shot": shot = value; i++; break;
        case "--language" when LocaSystem.Supported(value) == LanguageCodes.English && !value.StartsWith(LanguageCodes.English):
            Console.Error.WriteLine($"\"{value}\" is none of the languages: {string.Join(", ", LocaSystem.GetTranslatedLanguages())}.");
            return 1;
        case "--language": Gallery.Speak(value); i++; break;
        case "--at": at = float.Parse(value, CultureInfo.InvariantCulture); i++; break;
        case "--size": size = value.Split('x') is [var w, var h] ? (int.Parse(w), int.Parse(h)) : size; i++; break;
        case ['-', '-', .. var option]:
            var hasValue = value != "" && !value.StartsWith("--");
            Gallery.Options[option] = hasValue ? value : "";
            if (hasValue) i++;
            break;
        default: (name, Gallery.Word) = name == null ? (args[i], null) : (name, args[i]); break;
    }
}

if (name == null)
{
    foreach (var hall in Gallery.List()) Console.WriteLine(hall);
    Console.WriteLine("\n./look NAME opens one of them; ./look --help says what else there is.");
    return 0;
}
if (name.EndsWith('/') && shot == null)
{
    foreach (var path in Resources.PathsIn<Template>(name)) Console.WriteLine(path);
    return 0;
}
name = Gallery.AtWork.GetValueOrDefault(name, name);
if (!exhibits.TryGetValue(name, out var chosen) && !name.EndsWith('/') && !Resources.Exists<Template>(name))
{
    Console.Error.WriteLine($"There is no exhibit \"{name}\". ./look lists them all.");
    return 1;
}

Log.Written += entry =>
{
    if (entry.Kind != LogKind.Plain) Console.Error.WriteLine($"{entry.Kind}: {(entry.Kind == LogKind.Exception ? entry.StackTrace : entry.Text)}");
};
Host.ClaimThread();
if (size.Width == 0) size = shot == null || name.EndsWith('/') ? (540, 960) : (1080, 1920);
try { Window.Open($"look: {name}", size.Width, size.Height, offscreen: shot != null); }
catch (NoDisplayException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

Sprite.IsAwaited = shot != null;
if (shot == null) SoundDevice.Open();
if (name.EndsWith('/'))
{
    var sheets = new Sheets(shot!);
    foreach (var template in Resources.PathsIn<Template>(name).Except(Gallery.AtWork.Keys))
    {
        Pass(Gallery.Show(template));
        Host.Step(1f / 60);
        sheets.Add(template[name.Length..], Window.Capture());
        foreach (var text in Host.Roots.SelectMany(static root => root.GetAllInChildren<Engine.Text>()).Where(static text => text.IsCramped).DistinctBy(static text => text.Value)) Console.WriteLine($"  {template[name.Length..]} has little room for: {text.Value.ReplaceLineEndings(" ")}");
        App.Game.Stop();
        Host.Reset();
    }
    sheets.Save();
    Window.Close();
    return 0;
}
var (pictures, step, places) = (Gallery.Option("film", 1), Gallery.Option("step", 0.1f), Gallery.Option("touch", "").Split('/', StringSplitOptions.RemoveEmptyEntries));
var isOnePage = int.TryParse(Gallery.Word, out var page);
for (Gallery.Page = Math.Max(1, page); ; Gallery.Page++)
{
    var moment = chosen == null ? Gallery.Show(name) : Gallery.Show(chosen);
    if (Gallery.Options.Unasked is { } unknown) return CommandLine.Refuse($"--{unknown}");
    if (at != null) moment = at.Value;
    if (shot == null) Window.Run();
    else
    {
        Pass(moment);
        for (var i = 0; i < places.Length; i++)
        {
            Touch(places[i].Split(','));
            // A film shows what the last one does.
            if (pictures == 1 || i < places.Length - 1) Pass(0.9f);
        }
        Host.Step(1f / 60);
        Gallery.Save(Gallery.Pages > 1 && !isOnePage ? Path.ChangeExtension(shot, $"{Gallery.Page:00}.png") : shot);
        for (var picture = 2; picture <= pictures; picture++)
        {
            Pass(step - 1f / 60);
            Host.Step(1f / 60);
            Gallery.Save(Path.ChangeExtension(shot, $"{picture:00}.png"));
        }
    }
    Host.Reset();
    if (shot == null || isOnePage || Gallery.Page >= Gallery.Pages) break;
}
SoundDevice.Close();
Window.Close();
return 0;

static void Pass(float seconds)
{
    for (var time = 0f; time < seconds; time += 1f / 60) Window.StepUnseen(1f / 60);
}

static void Touch(string[] place)
{
    Input.MovePointer(new(int.Parse(place[0]), Engine.Screen.Height - int.Parse(place[1])));
    Input.PressPointer();
    Pass(0.1f);
    Input.ReleasePointer();
}
