/*
 * Turns failures of login, session, purchase, guild, tournament and naming into localized text for
 * the player. One overload of GetUserFacingErrorString maps a UserFacingError straight to its
 * text. The other takes a store's refusal, lets ReasonText word the reason and wraps that in a
 * sentence chosen by store. Both have a fallback, so a value without a case of its own still gives
 * a text. Nothing is stored between calls.
 */
namespace App;

/// <summary>What went wrong, for the player to read. The server sends these numbers too.</summary>
public enum UserFacingError
{
    /// <summary>
    /// Zero is what an unset field of this type holds, and it reads as the unknown error.
    /// </summary>
    NONE = 0,
    /// <summary>
    /// Some texts show the number through (int)error and the server uses it as well, so a number in
    /// use must keep its meaning. Each area has its own block, such as 100 for sessions and 200 for
    /// purchases.
    /// </summary>
    Login_ConnectionError = 10,
    /// <summary>
    /// This and the next two share one text, in which only the number 11, 12 or 13 tells them
    /// apart.
    /// </summary>
    Login_NoDynamicConfigurationReceived = 11,
    Login_DynamicConfigurationHashMismatch = 12,
    Login_PersistentConnectionFailure = 13,
    SessionError_Desynchronization = 100,
    SessionError_FatalServerException = 101,
    SessionError_InvalidAccessToken = 102,
    SessionError_CommandValidationFailed = 103,
    SessionError_ProgressChangedByAdmin = 104,
    /// <summary>
    /// Shown as a general connection error, without its number.
    /// </summary>
    SessionError_CommandAckFailed = 105,
    /// <summary>
    /// 200 to 206 have no case in the switch, so the player sees the general code text, for example
    /// with 205 for a duplicate receipt.
    /// </summary>
    PurchaseValidation_NoStoreConfig = 200,
    PurchaseValidation_NoProductConfig = 201,
    PurchaseValidation_ReceiptNotParseable = 202,
    PurchaseValidation_PackageNameInvalid = 203,
    PurchaseValidation_InvalidSignature = 204,
    PurchaseValidation_DuplicateReceipt = 205,
    PurchaseValidation_InvalidReceipt = 206,
    /// <summary>
    /// From here to 210 each purchase error has a text of its own, which carries no number.
    /// </summary>
    PurchaseValidation_TransientError = 207,
    PurchaseValidation_NoConnection = 208,
    PurchaseValidation_NotConnectedToPlayStore = 209,
    PurchaseValidation_PurchaseTimedOut = 210,
    Guild_GuildMustHaveLeader = 300,
    /// <summary>
    /// This and Guild_InvalidNameOrMotto also fall through to the general code text, with 301 and
    /// 302.
    /// </summary>
    Guild_GuildIsFull = 301,
    Guild_InvalidNameOrMotto = 302,
    Guild_GuildsDisabled = 303,
    Guild_PlayerAlreadyInAnotherGuild = 304,
    /// <summary>
    /// Uses the same text as Naming_NameIsTooShort, but filled with the minimum length for guild
    /// names instead of user names.
    /// </summary>
    Guild_NameIsTooShort = 305,
    Inspect_ClientOutOfDate = 400,
    /// <summary>
    /// The three joining failures give the same text without a number, so they can't be told apart
    /// from what the player reports.
    /// </summary>
    Tournament_JoiningFailedGeneric = 500,
    Tournament_JoiningFailedGraceperiodOver = 501,
    Tournament_JoiningTimedOut = 502,
    /// <summary>
    /// Borrows the text for a desynchronized session; the number 503 in it marks the difference.
    /// </summary>
    Tournament_ResolveTimeout = 503,
    ServerError_Shutdown = 600,
    ServerError_Maintenance = 601,
    Naming_NameIsTooShort = 20000,
    Naming_BadWordFilter = 20001,
    Naming_BadWordFilter_Description = 20002,
}

/// <summary>Why a store refused a purchase.</summary>
public enum PurchaseFailureReason
{
    /// <summary>
    /// As the zero value, this is what an unset reason reads as, not Unknown.
    /// </summary>
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    ValidationFailure = 7,
    StoreNotConnected = 8,
    PurchaseMissing = 9,
    /// <summary>
    /// Has no case in ReasonText and gets its text from the fallback there.
    /// </summary>
    Unknown = 10,
    UserNotAuthenticated = 11,
    NotSupported = 12,
    OrderCancelled = 13,
    OrderStateChanged = 14,
}

/// <summary>
/// Chooses the sentence that is put around the reason for a failed purchase.
/// </summary>
public enum StoreId
{
    /// <summary>
    /// The value of an unset StoreId; like Flexion it gets the generic store sentence.
    /// </summary>
    Shoptest = 0,
    Apple = 1,
    GooglePlay = 2,
    Flexion = 3,
}

public static class UserFacingErrorUtil
{
    /// <summary>
    /// A new member works without a case here, but then shows only the general code text with its
    /// number. Add a case to give it words of its own.
    /// </summary>
    public static string GetUserFacingErrorString(UserFacingError error) => error switch
    {
        UserFacingError.NONE => Loca.ErrorUnknown,
        UserFacingError.Login_ConnectionError => Loca.ErrorLoginConnection,
        UserFacingError.Login_NoDynamicConfigurationReceived => Loca.ErrorLoginGeneric((int)error),
        UserFacingError.Login_DynamicConfigurationHashMismatch => Loca.ErrorLoginGeneric((int)error),
        UserFacingError.Login_PersistentConnectionFailure => Loca.ErrorLoginGeneric((int)error),
        UserFacingError.SessionError_Desynchronization => Loca.ErrorSessionDesynchronization((int)error),
        UserFacingError.SessionError_FatalServerException => Loca.ErrorSessionFatalServerException((int)error),
        UserFacingError.SessionError_InvalidAccessToken => Loca.ErrorSessionInvalidAccessToken,
        UserFacingError.SessionError_CommandValidationFailed => Loca.ErrorSessionCommandValidationFailed((int)error),
        UserFacingError.SessionError_ProgressChangedByAdmin => Loca.ErrorSessionProgressChangedByAdmin((int)error),
        UserFacingError.SessionError_CommandAckFailed => Loca.ErrorConnectionGeneric,
        UserFacingError.PurchaseValidation_TransientError => Loca.ErrorPurchaseValidationTransient,
        UserFacingError.PurchaseValidation_NoConnection => Loca.ErrorPurchaseValidationNoConnection,
        UserFacingError.PurchaseValidation_NotConnectedToPlayStore => Loca.ErrorNotConnectedToPlayStore,
        UserFacingError.PurchaseValidation_PurchaseTimedOut => Loca.ErrorPurchaseTimedOut,
        UserFacingError.Guild_GuildMustHaveLeader => Loca.ErrorGuildMustHaveLeader,
        UserFacingError.Guild_GuildsDisabled => Loca.ErrorGuildDisabled,
        UserFacingError.Guild_PlayerAlreadyInAnotherGuild => Loca.ErrorGuildPlayerAlreadyInAnotherGuild,
        UserFacingError.Guild_NameIsTooShort => Loca.ErrorNamingNameIsTooShort(InputValidationUtil.MinGuildNameLength),
        UserFacingError.Inspect_ClientOutOfDate => Loca.ErrorInspectClientOutOfDate,
        UserFacingError.Tournament_JoiningFailedGeneric => Loca.ErrorTournamentJoinFailed,
        UserFacingError.Tournament_JoiningFailedGraceperiodOver => Loca.ErrorTournamentJoinFailed,
        UserFacingError.Tournament_JoiningTimedOut => Loca.ErrorTournamentJoinFailed,
        UserFacingError.Tournament_ResolveTimeout => Loca.ErrorSessionDesynchronization((int)error),
        UserFacingError.ServerError_Shutdown => Loca.ErrorServerShutdown,
        UserFacingError.ServerError_Maintenance => Loca.ErrorServersUnavailable,
        UserFacingError.Naming_NameIsTooShort => Loca.ErrorNamingNameIsTooShort(InputValidationUtil.MinUserNameLength),
        UserFacingError.Naming_BadWordFilter => Loca.ErrorNamingBadWordFilter,
        UserFacingError.Naming_BadWordFilter_Description => Loca.ErrorNamingBadWordFilterDescription,
        _ => Loca.ErrorCode((int)error),
    };

    public static string GetUserFacingErrorString(PurchaseFailureReason reason, StoreId store)
    {
        // The reason is worded first because each store sentence, the generic one included, takes
        // it as its argument.
        var text = ReasonText(reason);
        switch (store)
        {
            case StoreId.GooglePlay: return Loca.ErrorStoreGooglePlay(text);
            case StoreId.Apple: return Loca.ErrorStoreApple(text);
            default:
                // Shoptest and Flexion end here: the gap is logged as an error, yet the player
                // still gets a complete message.
                Binder.Log.Error($"No proper error message defined for PurchaseFailure in store {store}");
                return Loca.ErrorStoreGeneric(text);
        }
    }

    /// <summary>
    /// Gives only the inner part of the message. Unknown and numbers outside the enumeration get
    /// the unknown error text.
    /// </summary>
    static string ReasonText(PurchaseFailureReason reason) => reason switch
    {
        PurchaseFailureReason.PurchasingUnavailable => Loca.ErrorPurchasePurchasingUnavailable,
        PurchaseFailureReason.ExistingPurchasePending => Loca.ErrorPurchaseExistingPurchasePending,
        PurchaseFailureReason.ProductUnavailable => Loca.ErrorPurchaseProductUnavailable,
        PurchaseFailureReason.SignatureInvalid => Loca.ErrorPurchaseSignatureInvalid,
        PurchaseFailureReason.UserCancelled => Loca.ErrorPurchaseUserCancelled,
        PurchaseFailureReason.PaymentDeclined => Loca.ErrorPurchasePaymentDeclined,
        PurchaseFailureReason.DuplicateTransaction => Loca.ErrorPurchaseDuplicateTransaction,
        PurchaseFailureReason.ValidationFailure => Loca.ErrorPurchaseValidationFailure,
        PurchaseFailureReason.StoreNotConnected => Loca.ErrorPurchaseStoreNotConnected,
        PurchaseFailureReason.PurchaseMissing => Loca.ErrorPurchaseMissing,
        PurchaseFailureReason.UserNotAuthenticated => Loca.ErrorPurchaseUserNotAuthenticated,
        PurchaseFailureReason.NotSupported => Loca.ErrorPurchaseNotSupported,
        PurchaseFailureReason.OrderCancelled => Loca.ErrorPurchaseOrderCancelled,
        PurchaseFailureReason.OrderStateChanged => Loca.ErrorPurchaseOrderStateChanged,
        _ => Loca.ErrorUnknown,
    };
}
