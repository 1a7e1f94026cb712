namespace Network;

partial class SessionService
{
    /// <summary>The save of the other account, while the player chooses between two.</summary>
    public PlayerState ConflictingPlayerData { get; private set; }

    /// <summary>From now on this device belongs to another account.</summary>
    public static void ChangeLocalAccount(Guid newId, string newPassword)
    {
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.PlayerId, newId.ToString());
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.Password, newPassword);
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.PlayerIdBackup, newId.ToString());
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.PasswordBackup, newPassword);
        PlayerPreferences.Save();

        var state = GameLogic.Binder.GameState.PlayerState is { Player: not null } known ? known : new(new(), new());
        state.ServerControlledState ??= new();
        (state.Player.Id, state.ServerControlledState.Password) = (newId, newPassword);
        PlayerLoader.SerializePlayerToPersistentStorage(state, PlayerLoader.CurrentSlot);
    }
}
