/*
 * Lists the player's Facebook friends in a popup, each row with the display name above the
 * Facebook name. Reconstruct reads the list anew from the server controlled state, both when the
 * popup is about to show and, queued, after either of the two events that OnEnable listens for.
 * Each row keeps its friend's data, from which its button takes the id for the inspect screen.
 */
namespace View;

/// <summary>Whom the player knows elsewhere, and by what names they play here.</summary>
public sealed class FriendsPopupContent : MenuContent
{
    Text m_nobody;
    CellGrid<FriendCell> m_friends;

    [Cheat("Debug", "Friends")]
    public static void Open() => OpenPopup<FriendsPopupContent>();

    protected override void OnEnable() => Hear(QueueReconstruct, On.ServerControlledStateRefreshed, On.SocialNetworkDataRefreshed);

    protected override void OnPreShow(object? parameter) => Reconstruct();

    public override void Reconstruct()
    {
        var friends = GameLogic.Binder.GameState.PlayerState.ServerControlledState.SocialNetworkData.FacebookFriends;
        m_friends.Show(friends, static (cell, friend) => cell.Initialize(friend));
        // Set on each rebuild in both directions, so the note goes away once friends arrive: 0
        // friends show it, 1 or more hide it.
        m_nobody.Object.ActiveSelf = friends.Count == 0;
    }

    [Template("Assets/Menu/FriendsPopupContent")]
    static SceneObject Layout() => Ui.Screen<FriendsPopupContent>(screen =>
    [
        Ui.Popup(Loca.FriendsTitle, screen.Close,
            screen.m_nobody = Ui.Story(Loca.FriendsNone).Wrapped().Aligned(Align.Center),
            Ui.Well(Ui.Scroll(8, screen.m_friends = Ui.Rows(8, FriendCell.Make)).UpTo(1200)).Padding(10, 6).Wide()),
    ]);

    sealed class FriendCell : Component
    {
        Text m_name, m_realName;
        PlayerFriendQuickData m_friend;

        public void Initialize(PlayerFriendQuickData friend)
        {
            // The button's handler reads this field when it is clicked, not when the row is built,
            // so a row that is given another friend opens that one.
            m_friend = friend;
            m_name.Name(friend.DisplayName, 42, width: 560);
            m_realName.Name(friend.FacebookUserName, 34, width: 560);
        }

        internal static FriendCell Make() => Ui.Part<FriendCell>(cell =>
        [
            Ui.Card(
                Ui.Column(0, cell.m_name = Ui.Label().Heavy(), cell.m_realName = Ui.Caption()).Gather(Align.Left),
                Ui.Space(),
                Ui.Button(Loca.UiPromptInspect, () => InspectMenuContent.Open(cell.m_friend.Id, InspectPlayerRequest.InspectPlayerRequestSource.Unknown)).With(static button => button.Text!.Sized(36))).Padding(24, 12).Wide(),
        ]).Wide();
    }
}
