namespace View;

/// <summary>A timed mode, with its card in the world: whether there is one now, who may enter, and where the card leads.</summary>
abstract class EventLook : ModeLook
{
    /// <summary>From left to right.</summary>
    public static readonly EventLook[] All = [.. Looks.Select(static entry => entry.Look).OfType<EventLook>().OrderBy(static look => look.Order)];

    /// <summary>Its place among the cards.</summary>
    protected abstract int Order { get; }
    public abstract string Title { get; }
    public abstract SpriteAtlasEntry Picture { get; }

    /// <summary>The name of another one that the server has chosen; empty for none.</summary>
    protected virtual string ChosenPicture => "";
    public Sprite? Face => Sprites.FindSent(new("EventsCards", ChosenPicture)) ?? Sprites.Find(Picture);

    /// <summary>A page turns where it leads out of the campaign's own world.</summary>
    public virtual AudioSourceType ClickSound => AudioSourceType.SfxUi_ButtonGeneric;

    /// <summary>Its map, or a screen of its own.</summary>
    public abstract MenuContentType Screen { get; }
    public override MenuContentType? Map => Screen;

    /// <summary>Opens the screen that it has in place of a map.</summary>
    public virtual Action? Enter => null;

    /// <summary>The player goes to its map.</summary>
    public virtual void OnEntered() { }

    /// <summary>Tells what it is to those who have not joined, or while there is none.</summary>
    public virtual Action? Invite => null;
    public abstract ITimedMode Mode { get; }

    /// <summary>When the one that goes on is over; null while there is none.</summary>
    public abstract long? End { get; }

    /// <summary>The number of one that is known, though it has not begun for this player.</summary>
    protected virtual int? FindAnnounced(LteSystem events) => null;

    /// <summary>Each player has his own, which begins when he joins.</summary>
    protected virtual bool BeginsWithPlayer => false;
    protected virtual bool IsJoined => true;

    /// <summary>Whoever is in none may join now.</summary>
    public virtual bool TakesPlayers => true;

    /// <summary>Set until the player has turned its card over.</summary>
    protected virtual PlayerPreferencesBoolKey? News => null;

    /// <summary>The same where events have numbers: the last one whose card he has turned over.</summary>
    protected virtual PlayerPreferencesLongKey? LastSeen => null;

    /// <summary>Whether something in it waits for the player.</summary>
    public virtual bool Calls => false;

    /// <summary>Why this player cannot take part in the one that goes on.</summary>
    protected virtual string? Refusal => null;

    public bool IsRunning => End != null;
    public bool IsEntered => IsRunning && IsJoined;
    public bool IsOpen => Mode.Unlocked && State == FeatureState.Enabled && (IsRunning || BeginsWithPlayer);
    public bool IsNew => Mode.Unlocked && (News is { } news && PlayerPreferences.BoolKeyExistsAndIsTrue(news) || LastSeen is { } seen && Number > PlayerPreferences.GetLong(seen));

    /// <summary>Nobody shall hear of it.</summary>
    public bool IsHidden => State == FeatureState.Hidden || !MenuContentResources.Has(Screen);
    public bool IsOffered => !IsHidden && (IsRunning || BeginsWithPlayer || Number != null) && !(IsNew && Binder.TutorialSystem.WillTeach(ConfigTutorials.WayToMap));

    /// <summary>Its card in the world is new, or marked.</summary>
    public bool CallsPlayer => (IsNew || Calls) && IsOffered;

    FeatureState State => Mode.GetState(GameLogic.Binder.GameState.PlayerState, Dc);
    int? Number => GameLogic.Binder.LteSystem is { } events ? FindAnnounced(events) : null;

    public void TurnOver()
    {
        if (News is { } news) PlayerPreferences.SetBool(news, false);
        if (LastSeen is { } seen) PlayerPreferences.SetLong(seen, Number ?? 0);
    }

    /// <summary>Why nobody can enter, or this player cannot; null when he can.</summary>
    public string? Explain() => MenuHelpers.ExplainClosed(State)
        ?? (!Mode.Unlocked ? DescribeUnlocking(Mode.GetUnlockPlace(Dc.UnlockUdi)) : !IsEntered && Invite == null ? Loca.KillswitchFeatureTemporarilyDisabled : Refusal);

    /// <summary>Tells where in the campaign one has to win first.</summary>
    internal static string DescribeUnlocking(string place) => Player.CampaignV2.GetNode(place) switch
    {
        null => Loca.KillswitchFeatureComingSoon,
        { } last when last.IsLastNode() => Loca.UiUnlockFeatureDescriptionCampaignAct(last.Template.Act.GetDescription()),
        { } node => Loca.UiUnlockFeatuteDescription(node.GetName()),
    };
}
