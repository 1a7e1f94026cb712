using System.Text.RegularExpressions;

namespace App;

/// <summary>What players may call themselves, their guilds and their builds, and how much they may write.</summary>
public static class InputValidationUtil
{
    public const int MinUserNameLength = 3;
    public const int MaxUserNameLength = 20;
    public const int MinGuildNameLength = 4;
    public const int MaxGuildNameLength = 20;
    public const int MinGuildMottoLength = 0;
    public const int MaxGuildMottoLength = 80;
    public const int MaxChatMessageLength = 160;

    /// <summary>What an input field gets instead of a character that it must not take.</summary>
    const char Refused = '\0';

    public static char ValidateUserNameInput(string input, int index, char c) =>
        input.Length < MaxUserNameLength && IsAllowedCharacterForName(c, Before(input, index)) ? c : Refused;
    public static char ValidateGuildNameInput(string input, int index, char c) =>
        input.Length < MaxGuildNameLength && IsAllowedCharacterForName(c, Before(input, index)) ? c : Refused;
    public static char ValidateGuildMottoInput(string input, int index, char c) => input.Length < MaxGuildMottoLength ? c : Refused;
    public static char ValidateChatMessageInput(string input, int index, char c) => input.Length < MaxChatMessageLength ? c : Refused;

    public static bool ValidateFullUsername(string userName) =>
        userName?.Length is >= MinUserNameLength and <= MaxUserNameLength && IsName(userName) && userName[0] != ' ' && userName[^1] != ' ';
    public static bool ValidateGuildName(string guildName) => guildName?.Length is >= MinGuildNameLength and <= MaxGuildNameLength && IsName(guildName);
    public static bool ValidateGuildMotto(string motto) => motto?.Length <= MaxGuildMottoLength;

    /// <summary>Letters, digits, - and _, and single spaces inside.</summary>
    public static bool IsAllowedCharacterForName(char c, char? previousChar = null, bool isFirstChar = false, bool isLastChar = false) =>
        c == ' ' ? previousChar != ' ' && !isFirstChar && !isLastChar : char.IsLetterOrDigit(c) || c is '-' or '_';

    public static string EscapeSpecialCharacters(string input) => Regex.Escape(input);

    /// <summary>Other players' messages come through here: what is no proper escape stays as it is.</summary>
    public static string UnescapeSpecialCharacters(string escapedInput)
    {
        try { return Regex.Unescape(escapedInput); }
        catch (ArgumentException) { return escapedInput; }
    }

    static char? Before(string input, int index) => index > 0 && index <= input.Length ? input[index - 1] : null;

    static bool IsName(string name)
    {
        for (var i = 0; i < name.Length; i++)
            if (!IsAllowedCharacterForName(name[i], Before(name, i))) return false;
        return true;
    }
}
