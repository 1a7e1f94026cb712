/*
 * Edits a guild's name, motto, emblem, joining mode and required power, and sends them to the
 * server as a founding or as a change. OnPreShow fills the inputs and the draft fields; the
 * handlers replace a draft and call Refresh, which redraws the form and decides whether it may be
 * submitted. Name and motto have no draft field: they live in the inputs alone. Whether m_guild is
 * null decides between founding and editing throughout.
 */
namespace View;

/// <summary>What a guild is called, how it looks and who may come in: for a new one, or for the player's own.</summary>
public sealed partial class GuildSettingsPopupContent : MenuContent
{
    /// <summary>
    /// Drafts, which the handlers replace and OnSubmitButtonClicked sends.
    /// </summary>
    GuildEmblemId m_emblemId;
    JoiningMode m_joiningMode;
    int m_requiredPower;

    /// <summary>Null for one that is still to be founded.</summary>
    Guild? m_guild;

    static MessageInterface Server => Network.Binder.MessageInterface;

    public static void OpenForNew() => OpenPopup<GuildSettingsPopupContent>();
    public static void Open(Guild guild) => OpenPopup<GuildSettingsPopupContent>(guild);

    protected override void OnPreShow(object? parameter)
    {
        m_guild = (Guild?)parameter;
        // A new guild starts with a rolled emblem that keeps the default border, and with the
        // lowest power the range allows. Its joining mode is whatever fresh settings carry.
        var settings = m_guild?.GuildSettings ?? new() { EmblemId = RollEmblem(default), RequiredPower = ConfigGuild.SettingsRequiredPowerRange.Min };
        (m_emblemId, m_joiningMode, m_requiredPower) = (settings.EmblemId, settings.JoiningMode, settings.RequiredPower);
        (NameInput.Value, MottoInput.Value) = (m_guild?.Name ?? "", settings.Motto ?? "");
        m_title.Value = (m_guild == null ? Loca.GuildCreateTitle : Loca.GuildEditTitle).ToUpperLoca();
        SubmitButton.Word = m_guild == null ? Loca.UiPromptCreate : Loca.UiPromptOk;
        Refresh();
    }

    protected override void OnCleanup() => m_order.Forget();

    /// <summary>One that any guild might have; the border stays.</summary>
    public static GuildEmblemId RollEmblem(GuildEmblemId old)
    {
        // Colours and images are drawn independently, so 10 colour presets and 8 image presets
        // give 80 emblems; within one preset the ids stay together.
        var colors = Choose(ConfigUi.Guild.EmblemColorRandomPresets);
        var images = Choose(ConfigUi.Guild.EmblemImageRandomPresets);
        return new()
        {
            BackgroundColorId = colors.BackgroundColorId, IconColorId = colors.IconColorId, PatternColorId = colors.PatternColorId,
            IconImageId = images.IconId, PatternImageId = images.PatternId, BorderImageId = old.BorderImageId,
        };

        // The list must not be empty. Count itself is no valid index, so this relies on Range
        // leaving out its upper bound.
        static T Choose<T>(List<T> presets) => presets[Binder.EngineRandom.Range(0, presets.Count)];
    }

    public override void Refresh()
    {
        m_emblem.Initialize(m_emblemId);
        m_joining.Show(m_joiningMode switch
        {
            JoiningMode.AnyoneCanJoin => Loca.GuildJoiningModeAnyoneCanJoin,
            JoiningMode.RequestToJoin => Loca.GuildJoiningModeRequestToJoin,
            _ => Loca.GuildJoiningModeNotJoinable,
        });
        m_power.Show($"{m_requiredPower}+", m_requiredPower, ConfigGuild.SettingsRequiredPowerRange);
        // An empty name gets no red hint, nor does one still being typed. If the minimum were 3,
        // "Ab" would turn the title red only after the field has lost the focus.
        var isTooShort = NameInput.Value.Length is > 0 and < InputValidationUtil.MinGuildNameLength && !NameInput.IsFocused;
        m_nameTitle.Value = isTooShort ? UserFacingErrorUtil.GetUserFacingErrorString(UserFacingError.Guild_NameIsTooShort) : Loca.GuildSettingsNameTitle;
        m_nameTitle.Colored(isTooShort ? TextColor.Red : TextColor.Soft);
        // This check is separate from the hint above: a name or motto refused for another reason
        // shuts the button without a red title.
        SubmitButton.Interactable = InputValidationUtil.ValidateGuildName(NameInput.Value) && InputValidationUtil.ValidateGuildMotto(MottoInput.Value);
    }

    void OnJoining(int way)
    {
        // Enum.GetValues sorts by numeric value, so renumbering JoiningMode would change the order
        // in which the player steps through it.
        m_joiningMode = ChoiceRow.Step(Enum.GetValues<JoiningMode>(), m_joiningMode, way);
        Refresh();
    }

    void OnPower(int way)
    {
        // The direction is multiplied by the step size: with a step of 50, a way of -1 asks for 50
        // less.
        m_requiredPower = GuildSearchPopupContent.Step(m_requiredPower, way * ConfigGuild.SettingsRequiredPowerStepSize, ConfigGuild.SettingsRequiredPowerRange);
        Refresh();
    }

    /// <summary>
    /// Serves both as the answer of the emblem popup and as the end of a random roll, so both
    /// redraw and pulse alike.
    /// </summary>
    void OnEmblemEdit(GuildEmblemId emblem)
    {
        m_emblemId = emblem;
        Refresh();
        m_emblem.Pulse(1.1f);
    }

    void OnEmblemEditButtonClicked() => GuildEmblemPopupContent.Open(m_emblemId, OnEmblemEdit);
    void OnEmblemRandomButtonClicked() => OnEmblemEdit(RollEmblem(m_emblemId));

    void OnSubmitButtonClicked()
    {
        // Taken once, so that the texts sent are those that stood in the fields at the click, even
        // if the founding lambda runs later.
        var (name, motto) = (NameInput.Value, MottoInput.Value);
        // The conditions stop at the first that fails, so at most one tooltip opens: the name's
        // before the motto's. A running order blocks a second one.
        if (!IsDecent(NameInput, UserFacingError.Naming_BadWordFilter) || !IsDecent(MottoInput, UserFacingError.Naming_BadWordFilter_Description) || m_order.IsBusy) return;

        // A founding counts as done once the client's own state holds a guild.
        if (m_guild == null)
            m_order.Begin(new(() => Server.SendCreateGuild(name, m_emblemId, motto, m_joiningMode, m_requiredPower), static () => GameLogic.Binder.GameState.ClientsideGuildState.Guild != null) { IsAskedOnce = true },
                OnAnswered, Loca.GuildSettingsStatusPendingCreate);
        else
            m_order.Begin(Server.Order(new EditGuildPropertiesRequest { Name = name, Motto = motto, EmblemId = m_emblemId, JoiningMode = m_joiningMode, RequiredPower = m_requiredPower }), OnAnswered, Loca.GuildSettingsStatusPendingEdit);
    }

    void OnAnswered(bool isDone)
    {
        // Closes only after a successful edit. A failed order leaves the popup open with the
        // drafts in place, and a founding does not close it here either.
        if (isDone && m_guild != null) Close();
    }

    static bool IsDecent(InputField field, UserFacingError error)
    {
        if (App.Binder.StaticConfig.ProfanityFilter.IsWordOk("en", field.Value)) return true;

        InfoTooltip.Open((RectTransform)field.Transform, Loca.ErrorBadLanguage, UserFacingErrorUtil.GetUserFacingErrorString(error));
        return false;
    }
}
