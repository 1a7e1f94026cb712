/*
 * Checks how paths lead to templates and names to scenes. Static methods marked with attributes
 * build them, and Resources and Scenes find these by path or name. The tests cover a template with
 * a wildcard and one without, a path that nobody builds, a scene change, and a scene whose builder
 * throws.
 */
using Engine;

public class ResourceTests
{
    class Hat : Component
    {
        public bool FoundBrim;
        /// <summary>
        /// BuildHat adds this component before the brim, so the brim is found only if creation
        /// waits until the builder has returned.
        /// </summary>
        protected override void OnCreate() => FoundBrim = Transform.Find("Brim") != null;
    }

    static readonly string[] s_colours = ["Red", "Blue"];

    /// <summary>
    /// The star stands for each entry of s_colours, and the entry is handed to the builder as its
    /// argument.
    /// </summary>
    [Template("Test/Hats/*", Names = nameof(s_colours))]
    static SceneObject BuildHat(string colour)
    {
        var hat = new SceneObject { Tag = colour };
        hat.Add<Hat>();
        _ = new SceneObject("Brim", hat.Transform);
        return hat;
    }

    [Template("Test/Hats/Plain")]
    static SceneObject BuildPlain() => new() { Tag = "Plain" };

    /// <summary>
    /// Runs on the hat that BuildHat made and gets the same colour.
    /// </summary>
    [Looks("Test/Hats/*")]
    static void Feather(SceneObject hat, string colour) => _ = new SceneObject($"{colour} feather", hat.Transform);

    [Fact]
    public void A_template_is_built_whole_named_after_its_path_and_dressed()
    {
        var shelf = new SceneObject();
        var hat = Resources.Instantiate<Hat>("Test/Hats/Red", shelf.Transform);
        Assert.Equal(("Red", "Red", shelf.Transform), (hat.Object.Name, hat.Object.Tag, hat.Transform.Parent));
        Assert.True(hat.FoundBrim);
        Assert.NotNull(hat.Transform.Find("Red feather"));
        Assert.Equal("Plain", Resources.Instantiate("Test/Hats/Plain").Tag);
        // The wildcard counts as one template for each colour, and the list comes sorted by name.
        Assert.Equal(["Blue", "Plain", "Red"], Resources.LoadAll<Template>("Test/Hats").Select(t => t.Name));
    }

    [Fact]
    public void What_nobody_builds_is_a_placeholder_and_one_line_in_the_log()
    {
        var lines = new List<string>();
        void Listen(LogEntry entry) => lines.Add(entry.Text);
        Log.Written += Listen;
        // Two requests, yet a single log line: a missing path is told only once. The placeholder
        // is named after the last part of the path.
        for (var i = 0; i < 2; i++) Assert.Equal("Shoe", Resources.Instantiate("Test/Shoe").Name);
        // The event is static, so the listener must be taken off or it would hear later tests.
        Log.Written -= Listen;
        Assert.Contains("Test/Shoe", Assert.Single(lines));
        Assert.Null(Resources.Load<Template>("Test/Shoe"));
        Assert.Contains("Test/Shoe", Resources.Placeholders);
    }

    [Scene("Test stage")]
    static void BuildStage()
    {
        _ = new SceneObject("Floor");
        _ = new SceneObject("Lamp");
    }

    [Fact]
    public void A_scene_replaces_all_but_what_is_kept()
    {
        var old = new SceneObject();
        var kept = new SceneObject { KeptOnLoad = true };
        // Only asks for the change; the old objects live until the next step.
        Scenes.Load("Test stage");
        Assert.True(old.Exists());
        Host.Step();
        Assert.False(old.Exists());
        Assert.True(kept.Exists());
        Assert.True(Scenes.Find("Lamp")!.ActiveInHierarchy);
        Assert.Equal("Test stage", Scenes.Current);
    }

    [Scene("Test ruin")]
    static void BuildRuin()
    {
        _ = new SceneObject("Half a wall");
        throw new InvalidOperationException();
    }

    [Fact]
    public void A_scene_that_cannot_be_built_is_empty_and_holds_nobody_up()
    {
        // Kept on load, because its routine has to outlive the scene change that it waits for.
        var waiting = new SceneObject { KeptOnLoad = true }.Add<Hat>();
        System.Collections.IEnumerator Wait() { yield return Scenes.Load("Test ruin"); }
        var routine = waiting.StartRoutine(Wait())!;
        Host.Step();
        Host.Step();
        Assert.False(routine.IsRunning);
        // The half wall is gone too: what a failed builder had already made does not stay.
        Assert.Equal([waiting.Object], Host.Roots);
        Assert.Single(Faults.Take());
    }
}
