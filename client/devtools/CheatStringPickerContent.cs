/*
 * Lets a developer pick or type a string and hands it to a callback. Ask packs title, values and
 * callback into InputParameters, which OnPreShow unpacks; Offer then fills the list, and both a
 * click and the OK button end in Choose.
 */
namespace View;

/// <summary>Asks for a value: one of those offered, or what is written. Writing also narrows a long list.</summary>
sealed partial class CheatStringPickerContent : MenuContent
{
    /// <summary>More than anybody reads; who looks for something writes.</summary>
    const int MostButtons = 60;

    readonly record struct InputParameters(string Title, List<string> AvailableValues, Action<string> InputCallback);

    InputParameters m_inputParameters;

    public static void Ask(string title, List<string> values, Action<string> then)
    {
        var parameters = new InputParameters(title, values, then);
        // Over a stacked popup the picker is pushed onto that same menu; otherwise it opens in a
        // popup menu of its own.
        if (MenuSystem.GetTopmostActiveMenu() is StackedPopupMenu panel) panel.PushContent(MenuContentType.CheatStringPickerContent, parameters);
        else OpenPopup<CheatStringPickerContent>(parameters, PassingPopupMenu);
    }

    protected override void OnPreShow(object? parameter)
    {
        m_inputParameters = (InputParameters)parameter!;
        m_title.Value = m_inputParameters.Title;
        CustomInput.Value = "";
        Offer("");
    }

    void Offer(string written)
    {
        // An empty text is contained in every value, so Offer("") shows the first 60.
        var fitting = m_inputParameters.AvailableValues.Where(value => value.Contains(written, StringComparison.OrdinalIgnoreCase)).Take(MostButtons);
        m_values.Show([.. fitting], static (button, value) => button.Text!.Value = value);
    }

    void OnWritten()
    {
        // What is written need not be among the values offered, so the callback has to cope with
        // unknown ones.
        if (CustomInput.Value != "") Choose(CustomInput.Value);
    }

    void Choose(string value)
    {
        // Taken out of the field first, as another Ask may replace m_inputParameters before the
        // callback runs.
        var then = m_inputParameters.InputCallback;
        Close(() => then(value));
    }
}
