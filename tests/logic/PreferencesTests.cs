/*
 * Checks how PlayerPreferences keeps settings on the device, in particular encrypted strings and
 * their raw form in SettingsStore. The store is shared and outlives a test, so what a test expects
 * to be absent must be deleted first.
 */
using Engine;
using Keys = App.PlayerPreferencesEncryptedStringKey;

public class PreferencesTests
{
    [Fact]
    public void Credentials_are_stored_unreadable_and_damaged_ones_count_as_absent()
    {
        // Whoever has played on this device before has left his own.
        PlayerPreferences.DeleteAll();
        var name = PlayerPreferences.GetPrefixedKey(Keys.Password);
        Assert.Null(PlayerPreferences.GetEncryptedString(Keys.Password));
        PlayerPreferences.SetEncryptedString(Keys.Password, "secret");
        Assert.Equal(("strenc_Password", "secret"), (name, PlayerPreferences.GetEncryptedString(Keys.Password)));
        // Reads past PlayerPreferences, straight from the store, under the prefixed name.
        Assert.DoesNotContain("secret", SettingsStore.Text(name));

        // The first text is not Base64 at all; the second decodes to three bytes that are no valid
        // ciphertext. Both must give null and not an exception.
        foreach (var damaged in new[] { "no base64!", "AAAA" })
        {
            SettingsStore.Set(name, damaged);
            Assert.Null(PlayerPreferences.GetEncryptedString(Keys.Password));
        }
    }

    [Fact]
    public void Sounds_are_on_until_the_player_says_otherwise()
    {
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.MusicEnabled, false);
        Assert.Equal((true, false), (PlayerPreferences.GetBool(PlayerPreferencesBoolKey.SoundsEnabled), PlayerPreferences.GetBool(PlayerPreferencesBoolKey.MusicEnabled)));
        // Deleting brings back the default, which is true.
        PlayerPreferences.DeleteAll();
        Assert.True(PlayerPreferences.GetBool(PlayerPreferencesBoolKey.MusicEnabled));
    }
}
