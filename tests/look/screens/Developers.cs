using View;

namespace Look;

/// <summary>The developers' panel, its question, and the console with the figures of the frame.</summary>
[Hall("Interface")]
static class Developers
{
    [Exhibit("developers")]
    static float Show()
    {
        Gallery.Pages = 4;
        ConfigApp.IsForDevelopers = true;
        Game.Start();
        ViewContext.Start();
        Pass(0.5f);
        if (Gallery.Page == 4)
        {
            Input.Press(Keys.F3);
            Input.Press(Keys.F2);
            return 1;
        }
        Input.Press(Keys.F1);
        Pass(1);
        if (Gallery.Page > 1) Cheat.FindAll().Find(cheat => cheat.Label == (Gallery.Page == 2 ? "Any item" : "Go to date"))!.Use();
        return 1;
    }

    static void Pass(float seconds)
    {
        for (; seconds > 0; seconds -= 0.02f) Window.StepUnseen(0.02f);
    }
}
