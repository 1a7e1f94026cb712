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

    /// <summary>Who has been told of a newer game once knows it.</summary>
    static bool s_knowsOfUpdate;

    /// <summary>Nothing more is done that the server may never hear of. Others may still have something to tell.</summary>
    [Announcement(AnnouncementLayer.Technical, -1)]
    static bool ConnectionLostAnnouncement()
    {
        if (Network.Binder.ConnectionMonitor is not { ConnectionLost: true } monitor || App.Binder.BlockingOperationHolder is not { CanStartNewOperation: true } holder) return false;

        BlockingOperation? wait = null;
        wait = new(Loca.ErrorConnectionLost, useCountdownOnExit: true, forceRestartOnFailure: true, completionPoll: () =>
        {
            // A server that has started anew knows nobody any more.
            if (Network.Binder.PersistentConnection.AccessTokenError != null) wait!.Fail(UserFacingError.SessionError_InvalidAccessToken);
            return monitor.ConnectionOk;
        });
        holder.StartNewOperation(wait);
        return false;
    }

    internal static bool Tells(UserFacingError? error) => error is { } known && s_separatePopupErrors.Contains(known);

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

    [Announcement(AnnouncementLayer.Technical, 3)]
    static bool InvalidAccessTokenAnnouncement() => Network.Binder.PersistentConnection is { AccessTokenError: not null }
        && ShowError(new() { Error = UserFacingError.SessionError_InvalidAccessToken, RequiresRestart = true });

    [Announcement(AnnouncementLayer.Technical, 4)]
    static bool ClientUpdateAnnouncement()
    {
        if (Network.Binder.SessionService is not { } session) return false;
        if (session.Status == SessionService.SessionStatus.UpdateRequired)
        {
            Splash.Instance.Cover();
            Splash.Instance.ShowSession(session);
            GameLogic.Binder.TimeSystem.Pause(true);
            return true;
        }
        if (!session.SharedFeaturesDisabledForUpdate || s_knowsOfUpdate || Dungeon != null) return false;

        s_knowsOfUpdate = true;
        RequiredClientUpdateContent.Open();
        return true;
    }
}
