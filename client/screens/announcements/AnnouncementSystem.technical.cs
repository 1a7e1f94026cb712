namespace View;

// What went wrong with the save, or between the game and its server.
partial class AnnouncementSystem
{
    /// <summary>All other errors are told by the screens that they concern.</summary>
    static readonly HashSet<UserFacingError> s_separatePopupErrors =
    [
        UserFacingError.Guild_GuildsDisabled, UserFacingError.Guild_GuildMustHaveLeader, UserFacingError.Guild_PlayerAlreadyInAnotherGuild, UserFacingError.ServerError_Maintenance,
        UserFacingError.ServerError_Shutdown, UserFacingError.SessionError_Desynchronization, UserFacingError.SessionError_FatalServerException, UserFacingError.SessionError_ProgressChangedByAdmin,
    ];

    [Announcement(AnnouncementLayer.Technical, 0)]
    static bool SaveAnnouncement()
    {
        if (PlayerLoader.TakeNotice() is not { } notice) return false;

        ConfirmationPopupContent.Open(new()
        {
            Title = Loca.UiStatusWarning, Description = notice, ButtonText = Loca.UiPromptOk,
        }, MenuType.TechPopupMenu);
        return true;
    }

    /// <summary>The player can do nothing before he has read this.</summary>
    [Announcement(AnnouncementLayer.Technical, 1)]
    static bool CommandValidationRecoveryAnnouncement() => Processor.PendingValidationRecovery && ShowError(new()
    {
        Error = UserFacingError.SessionError_CommandValidationFailed, CloseCallback = static () => Processor.PendingValidationRecovery = false,
    });

    [Announcement(AnnouncementLayer.Technical, 2)]
    static bool UserFacingErrorAnnouncement() => Network.Binder.MessageInterface is { } server && server.UserFacingErrorMessages.TryDequeue(out var message)
        && s_separatePopupErrors.Contains(message.Error) && ShowError(new() { Error = message.Error, RequiresRestart = message.RequiresRestart });
}
