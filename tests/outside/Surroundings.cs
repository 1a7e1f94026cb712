#nullable enable
using Engine;

/// <summary>Remembers what the services around the game would hear.</summary>
sealed class Listener : IReceiver
{
    public List<Report> Reports { get; } = [];

    /// <summary>Null once it has started.</summary>
    public Action? Ready { get; private set; }

    public void Start(Action ready) => Ready = ready;
    public void Receive(Report report) => Reports.Add(report);

    public void BeginToHear()
    {
        Ready?.Invoke();
        Ready = null;
    }

    public IEnumerable<string> What(Service service) => Reports.Where(report => report.To == service).Select(static report => report.What);
    public object? Value(string what, string key) => Reports.Last(report => report.What == what).Values.First(value => value.Key == key).Value;
}

/// <summary>Somebody who is asked to sign in, and does what a test wants. Answers come a frame later.</summary>
sealed class Visitor : ISignIn
{
    public string? UserId { get; set; }
    public string? UserName { get; init; }

    /// <summary>Who it is when he agrees; null when he does not want to.</summary>
    public string? Identity { get; set; }
    public int TimesAsked { get; private set; }
    public bool CanSignOut { get; set; } = true;

    public void SignIn(bool asksPlayer, Action<bool, string?> ended) => Host.Post(() =>
    {
        if (asksPlayer && UserId == null)
        {
            TimesAsked++;
            UserId = Identity;
        }
        ended(UserId != null, null);
    });

    public void SignOut() => UserId = null;
    public void RequestToken(Action<string?> received) => Host.Post(() => received(UserId == null ? null : $"code of {UserId}"));
}

/// <summary>A player who is asked for his consent.</summary>
sealed class Answers(bool agreesNow, QuorvAttAuthorizationStatus known, QuorvAttAuthorizationStatus whenAsked) : IConsent
{
    public bool Refuses { get; init; }
    public int TimesShownAgain { get; private set; }

    public void AskForAgreement(Action<bool, bool> answered) => answered(!Refuses, agreesNow);
    public void ShowAgain() => TimesShownAgain++;
    public void GetTrackingStatus(Action<QuorvAttAuthorizationStatus> answered) => answered(known);
    public void RequestTracking(Action<QuorvAttAuthorizationStatus> answered) => answered(whenAsked);
}
