/*
 * Each page of the gallery shows another part of the developers' tools. Page 1 is the console with
 * the figures, pages 2 to 4 are tabs 0 to 2 of the panel, and pages 5 to 8 use the cheats in
 * s_questions.
 */
namespace Look;

/// <summary>The developers' panel, its question, and the console with the figures of the frame.</summary>
[Hall("Interface")]
static class Developers
{
    /// <summary>
    /// These must match the labels of the cheats exactly. A further entry adds a page, and the last
    /// one gets the long wait.
    /// </summary>
    static readonly string[] s_questions = ["Any item", "Go to date", "Information", "Debug dungeon"];

    [Exhibit("developers")]
    static float Show()
    {
        Gallery.Pages = s_questions.Length + 4;
        ConfigApp.IsForDevelopers = true;
        Game.Start();
        ViewContext.Start();
        Pass(0.5f);
        if (Gallery.Page == 1)
        {
            Input.Press(Keys.F3);
            Input.Press(Keys.F2);
            return 1;
        }
        var isTab = Gallery.Page <= 4;
        if (isTab) View.Binder.MenuContentResources.GetSharedResource<CheatPopupContent>().Object.GetInChildren<TabBar>(Search.All)!.Selected = Gallery.Page - 2;
        Input.Press(Keys.F1);
        Pass(1);
        if (!isTab) Cheat.FindAll().Find(cheat => cheat.Label == s_questions[Gallery.Page - 5])!.Use();
        if (Gallery.Page == Gallery.Pages) Pass(12);
        return 1;
    }

    static void Pass(float seconds)
    {
        for (; seconds > 0; seconds -= 0.02f) Window.StepUnseen(0.02f);
    }
}
