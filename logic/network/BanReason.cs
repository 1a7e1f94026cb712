/*
 * Numbers the grounds for a ban; the default value, zero, is Other.
 */
namespace App;

public enum BanReason
{
    Other = 0,
    AbusiveLanguage = 1,
    Cheating = 2,
    UnsupportedRegion = 3,
}
