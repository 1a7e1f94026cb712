/*
 * Keeps typed settings in SettingsStore, with one enum of keys for each kind of value. A call
 * turns its key into a prefixed name through GetPrefixedKey and the cache in Keys, then reads or
 * writes the store under that name. Bools are stored as numbers, longs as text, and account data
 * as text encrypted by AesEncryptor. The static constructor fills in missing defaults before the
 * first access, and DeleteAll does so again. Save passes on to the store's own Save.
 */
using System.Globalization;
using Engine;

namespace App;

/// <summary>
/// The store's name for a value is built from the member's name, for example "str_Language".
/// Renaming a member therefore loses what players have stored, while its number does not enter the
/// name.
/// </summary>
public enum PlayerPreferencesStringKey
{
    DevServerId = 0,
    LogLevelOverride = 1,
    LogChannelOverride = 2,
    PersistentConnectionCache = 3,
    ChatMessageLargestReadSeqNumber = 4,
    TransientDungeonPoints = 5,
    Language = 6,
    GameRatedStatus = 7,
}

/// <summary>
/// Values under these keys must go through GetEncryptedString and SetEncryptedString, which keep
/// them under the prefix "strenc_".
/// </summary>
public enum PlayerPreferencesEncryptedStringKey
{
    PlayerId = 0,
    Password = 1,
    PlayerIdBackup = 2,
    PasswordBackup = 3,
}

public enum PlayerPreferencesBoolKey
{
    DevConsoleCombatLog = 0,
    MusicEnabled = 1,
    SoundsEnabled = 2,
    DevSkipTutorials = 4,
    PushNotificationsApproved = 5,
    DevTurboMode = 6,
    GameRated = 7,
    BadlandsFirstPageIntroduced = 8,
    BossChallengingWithoutKeysSuppressed = 9,
    TournamentFirstNodeUnlocksIntroduced = 10,
    DevDebugLoca = 11,
    TournamentAlertSuppressed = 12,
    StashKeyConfirmationSuppressed = 13,
    ConquestShopNotifier = 14,
    MintLeafNotifierSuppressed = 15,
    ItemAutosellCommonMint = 16,
    ItemAutosellCommonNonMint = 17,
    ItemAutosellRareMint = 18,
    ItemAutosellRareNonMint = 19,
    NewConquestNotifier = 20,
    PetAcquisitionBannerHidden = 21,
    NewStrongholdNotifier = 22,
    NewRumbleNotifier = 23,
    GuildChatFilterChatEnabled = 24,
    GuildChatFilterGameplayEnabled = 25,
    GuildChatFilterGuildEnabled = 26,
    DevRumbleDebugMode = 27,
    NewBlacksmithEventNotifier = 28,
    BlacksmithPendingGreetings = 29,
    NewCarnivalNotifier = 30,
    CarnivalPendingGreetings = 31,
    NewCollectLteNotifier = 32,
    NewSurvivalNotifier = 33,
    NewBadlandsNotifier = 34,
    ItemAutoSellEnabled = 35,
    EntryAvailableSurvivalNotifier = 36,
    LanguageChosen = 37,
    HasSteered = 38,
}

public enum PlayerPreferencesLongKey
{
    GuildChatReadTimestamp = 0,
    HighestStartedTournamentNumber = 1,
    HighestJoinedStrongholdNumber = 2,
    HighestAnnouncedStrongholdNumber = 3,
    GameRatedTimestamp = 4,
    GameRatedVersion = 5,
    JoinTournamentTimestamp = 6,
}

/// <summary>What this device remembers. Each kind of value has its own keys; the store knows them by prefix and name.</summary>
public static class PlayerPreferences
{
    /// <summary>
    /// Runs once, before the first use of any member, so no reader can come ahead of the defaults.
    /// </summary>
    static PlayerPreferences() => SetDefaults();

    static void SetDefaults()
    {
        SetDefault(PlayerPreferencesBoolKey.SoundsEnabled, true);
        SetDefault(PlayerPreferencesBoolKey.MusicEnabled, true);
        // Storing false is not the same as storing nothing: BoolKeyExists is true for these keys
        // from the first start.
        SetDefault(PlayerPreferencesBoolKey.GuildChatFilterChatEnabled, false);
        SetDefault(PlayerPreferencesBoolKey.GuildChatFilterGameplayEnabled, false);
        SetDefault(PlayerPreferencesBoolKey.GuildChatFilterGuildEnabled, false);
    }

    public static string GetString(PlayerPreferencesStringKey key) => SettingsStore.Text(GetPrefixedKey(key));
    public static void SetString(PlayerPreferencesStringKey key, string value) => SettingsStore.Set(GetPrefixedKey(key), value ?? "");
    /// <summary>
    /// Gives 0 for a missing or unreadable number, so a caller cannot tell that from a stored 0.
    /// </summary>
    public static int GetStringAsInt(PlayerPreferencesStringKey key) => int.TryParse(GetString(key), CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>Null when nothing is stored, or nothing that can be read.</summary>
    public static string GetEncryptedString(PlayerPreferencesEncryptedStringKey key)
    {
        var stored = SettingsStore.Text(GetPrefixedKey(key));
        // SetEncryptedString stores null as an empty text, so this is the ordinary case of no
        // value and logs nothing.
        if (stored == "") return null;

        // Text that is malformed or does not fit the key counts as absent. The stored text is not
        // deleted in either handler, so after a passing read error a later call can still succeed.
        try { return AesEncryptor.Decrypt(stored); }
        catch (Exception fault) when (fault is FormatException or System.Security.Cryptography.CryptographicException)
        {
            Binder.Log.Error($"The stored setting {key} cannot be decrypted, so it counts as absent.");
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Exception(fault, $"The stored setting {key} cannot be read just now");
            return null;
        }
    }

    /// <summary>False unless both are known.</summary>
    public static bool TryGetAccount(PlayerPreferencesEncryptedStringKey idKey, PlayerPreferencesEncryptedStringKey passwordKey, out Guid id, out string password)
    {
        // Read first, because the out value must be set even when the id turns out to be unusable.
        // When the result is false, one of the two may still hold a value, so callers must go by
        // the result.
        password = GetEncryptedString(passwordKey);
        return Guid.TryParse(GetEncryptedString(idKey), out id) && id != Guid.Empty && !string.IsNullOrEmpty(password);
    }

    public static void SetEncryptedString(PlayerPreferencesEncryptedStringKey key, string value)
    {
        // If encryption fails with one of these faults, Set is not reached and the old value
        // stays. The caller is not told; the fault is just logged.
        try { SettingsStore.Set(GetPrefixedKey(key), value == null ? "" : AesEncryptor.Encrypt(value)); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Log.Exception(fault, $"The setting {key} cannot be stored just now"); }
    }

    /// <summary>
    /// Any number but 0 counts as true; SetBool writes 1 or 0.
    /// </summary>
    public static bool GetBool(PlayerPreferencesBoolKey key) => SettingsStore.Number(GetPrefixedKey(key)) != 0;
    public static void SetBool(PlayerPreferencesBoolKey key, bool value) => SettingsStore.Set(GetPrefixedKey(key), value ? 1 : 0);
    public static bool BoolKeyExists(PlayerPreferencesBoolKey key) => SettingsStore.Has(GetPrefixedKey(key));
    public static bool BoolKeyExistsAndIsTrue(PlayerPreferencesBoolKey key) => BoolKeyExists(key) && GetBool(key);
    /// <summary>
    /// Treats a missing key like a stored false, which suits flags that begin unset.
    /// </summary>
    public static bool BoolKeyDoesNotExistOrIsFalse(PlayerPreferencesBoolKey key) => !BoolKeyExistsAndIsTrue(key);

    /// <summary>
    /// Written and read as text in the invariant culture, so a change of the device's language does
    /// not affect it. Missing or unreadable text gives 0; LongKeyExists tells a missing key from a
    /// stored 0.
    /// </summary>
    public static long GetLong(PlayerPreferencesLongKey key) =>
        long.TryParse(SettingsStore.Text(GetPrefixedKey(key)), CultureInfo.InvariantCulture, out var number) ? number : 0;
    public static void SetLong(PlayerPreferencesLongKey key, long value) => SettingsStore.Set(GetPrefixedKey(key), value.ToString(CultureInfo.InvariantCulture));
    public static bool LongKeyExists(PlayerPreferencesLongKey key) => SettingsStore.Has(GetPrefixedKey(key));

    public static void DeleteKey(PlayerPreferencesStringKey key) => SettingsStore.Delete(GetPrefixedKey(key));
    public static void DeleteKey(PlayerPreferencesEncryptedStringKey key) => SettingsStore.Delete(GetPrefixedKey(key));
    /// <summary>
    /// A key with a default stays absent after this until SetDefaults runs again, at the next start
    /// or in DeleteAll.
    /// </summary>
    public static void DeleteKey(PlayerPreferencesBoolKey key) => SettingsStore.Delete(GetPrefixedKey(key));
    public static void DeleteKey(PlayerPreferencesLongKey key) => SettingsStore.Delete(GetPrefixedKey(key));

    /// <summary>
    /// The prefix keeps keys of the same name in different enums apart. Changing one orphans the
    /// values stored under it.
    /// </summary>
    public static string GetPrefixedKey(PlayerPreferencesStringKey key) => Keys<PlayerPreferencesStringKey>.Of("str_", key);
    public static string GetPrefixedKey(PlayerPreferencesEncryptedStringKey key) => Keys<PlayerPreferencesEncryptedStringKey>.Of("strenc_", key);
    public static string GetPrefixedKey(PlayerPreferencesBoolKey key) => Keys<PlayerPreferencesBoolKey>.Of("bool_", key);
    public static string GetPrefixedKey(PlayerPreferencesLongKey key) => Keys<PlayerPreferencesLongKey>.Of("long_", key);

    /// <summary>Writes what changed to the disk before it returns.</summary>
    public static void Save() => SettingsStore.Save();

    public static void DeleteAll()
    {
        SettingsStore.DeleteAll();
        // The static constructor does not run a second time, so without this sound and music would
        // have no stored value until the next start.
        SetDefaults();
    }

    static void SetDefault(PlayerPreferencesBoolKey key, bool value)
    {
        // A choice that the player has already stored is left alone.
        if (!BoolKeyExists(key)) SetBool(key, value);
    }

    /// <summary>Settings are read each frame, so their names are put together once.</summary>
    static class Keys<T> where T : struct, Enum
    {
        /// <summary>
        /// A static field of a generic class exists once for each type argument, so each enum has
        /// its own dictionary and equal names cannot collide.
        /// </summary>
        static readonly Dictionary<T, string> s_names = [];

        public static string Of(string prefix, T key)
        {
            // The prefix counts just at the first request for a key; later calls get the cached
            // name. Each enum must therefore be used with one fixed prefix, as the GetPrefixedKey
            // methods do.
            if (!s_names.TryGetValue(key, out var name)) s_names[key] = name = prefix + key;
            return name;
        }
    }
}
