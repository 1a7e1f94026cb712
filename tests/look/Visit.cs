/*
 * Turns the command's words into a list of exhibits, an open window or picture files. Begin reads
 * the options and sends a name ending in a slash to LookThrough and any other to LookAt. Both open
 * the window, let Gallery.Show set things up, and reset the host before the next exhibit or page.
 * Wrong input is thrown as MisunderstoodException, whose message the caller prints.
 */
namespace Look;

/// <summary>Opens what somebody wants to see, in a window or as pictures.</summary>
static class Visit
{
    public const float Frame = 1f / 60;

    /// <summary>Gives the exit code.</summary>
    public static int Begin(string[] args)
    {
        var words = Gallery.Options.Take(args);
        if (Gallery.Options.TryGetValue("language", out var language)) Speak(language);
        var shot = Gallery.Options.TryGetValue("shot", out var file) ? file : null;
        // An option without a value arrives as an empty string, so a bare --shot is refused here,
        // before any window opens.
        if (shot == "" || shot != null && !Directory.Exists(Path.GetDirectoryName(Path.GetFullPath(shot))))
            throw new MisunderstoodException("--shot wants the name of a file, in a folder that there is.");

        if (words.Count == 0)
        {
            // Options without a name are a mistake; the list is for a command with no arguments at
            // all.
            if (args.Length > 0) throw new MisunderstoodException("First comes what shall be looked at: ./look NAME --shot FILE.png. ./look lists the names.");
            foreach (var hall in Gallery.List()) Console.WriteLine(hall);
            Console.WriteLine("\n./look NAME opens one of them; ./look --help says what else there is.");
            return 0;
        }

        // Some templates are shown by another exhibit: "Assets/Menu/DungeonHud" becomes "run".
        // Other names stay as they are.
        var name = Gallery.AtWork.GetValueOrDefault(words[0], words[0]);
        Gallery.Word = words.Count > 1 ? words[^1] : null;
        if (name.EndsWith('/')) return LookThrough(name, shot);
        if (!Gallery.Find().ContainsKey(name) && !Resources.Exists<Template>(name)) throw new MisunderstoodException($"There is no exhibit \"{name}\". ./look lists them all.");
        return LookAt(name, shot);
    }

    static void Speak(string language)
    {
        // An unsupported language comes back as English, so English as the answer to something
        // that does not begin with its code means it was not known.
        if (LocaSystem.Supported(language) == LanguageCodes.English && !language.StartsWith(LanguageCodes.English))
            throw new MisunderstoodException($"\"{language}\" is none of the languages: {string.Join(", ", LocaSystem.GetTranslatedLanguages())}.");
        Gallery.Speak(language);
    }

    static void Open(string name, string? shot, string usualSize)
    {
        var size = Gallery.Option("size", usualSize);
        var (width, height) = size.Split('x') is [var w, var h] && int.TryParse(w, out var x) && int.TryParse(h, out var y) && x > 0 && y > 0 ? (x, y)
            : throw new MisunderstoodException($"--size wants pixels such as 1080x1920, not \"{size}\".");
        Host.ClaimThread();
        Window.Open($"look: {name}", width, height, offscreen: shot != null);
        Sprite.IsAwaited = shot != null;
    }

    /// <summary>Lists the templates of a folder, or draws them all.</summary>
    static int LookThrough(string folder, string? shot)
    {
        var paths = Resources.PathsIn<Template>(folder).ToList();
        if (paths.Count == 0) throw new MisunderstoodException($"There is nothing in \"{folder}\".");
        if (shot == null)
        {
            foreach (var path in paths) Console.WriteLine(path);
            return 0;
        }

        Open(folder, shot, "540x960");
        var sheets = new Sheets(shot);
        // Templates that are seen at work in other exhibits are left out of the sheets.
        foreach (var template in paths.Except(Gallery.AtWork.Keys))
        {
            // Time passes unseen up to the moment the exhibit asks for, then one ordinary step
            // precedes the capture.
            Pass(Gallery.Show(template));
            Host.Step(Frame);
            sheets.Add(template[folder.Length..], Window.Capture());
            foreach (var text in Host.Roots.SelectMany(static root => root.GetAllInChildren<Engine.Text>()).Where(static text => text.IsCramped).DistinctBy(static text => text.Value))
                Console.WriteLine($"  {template[folder.Length..]} has little room for: {text.Value.ReplaceLineEndings(" ")}");
            // The game is stopped and the host emptied, so that nothing of this template shows in
            // the next picture.
            App.Game.Stop();
            Host.Reset();
        }
        sheets.Save();
        Window.Close();
        return 0;
    }

    static int LookAt(string name, string? shot)
    {
        Open(name, shot, shot == null ? "540x960" : "1080x1920");
        if (shot == null) SoundDevice.Open();
        // A number as the last word picks one page. Any other word parses to 0, which is raised to
        // 1, and all pages follow.
        var isOnePage = int.TryParse(Gallery.Word, out var page);
        Gallery.Page = Math.Max(1, page);
        // Film reads its options on being made, which must come before the check for unasked ones,
        // or --film would be refused.
        var film = new Film();
        for (var isLast = false; !isLast; Gallery.Page++)
        {
            // The exhibit is set up even if --at is given, since the fallback is evaluated before
            // the call. That setup may also set Gallery.Pages and ask for options of its own.
            var moment = Gallery.Option("at", Gallery.Find().TryGetValue(name, out var exhibit) ? Gallery.Show(exhibit) : Gallery.Show(name));
            // Only now has everything had its chance to ask, so an option still unasked is
            // unknown.
            if (Gallery.Options.Unasked is { } unknown) return CommandLine.Refuse($"--{unknown}");
            if (shot == null) Window.Run();
            else film.Take(moment, Gallery.Pages > 1 && !isOnePage ? Path.ChangeExtension(shot, $"{Gallery.Page:00}.png") : shot);
            // This is judged after the setup, which may have raised the number of pages, and
            // before the loop raises Page.
            isLast = shot == null || isOnePage || Gallery.Page >= Gallery.Pages;
            Host.Reset();
        }
        SoundDevice.Close();
        Window.Close();
        return 0;
    }

    public static void Pass(float seconds)
    {
        // Half a second makes about 30 frames; zero or less makes none.
        for (var time = 0f; time < seconds; time += Frame) Window.StepUnseen(Frame);
    }
}
