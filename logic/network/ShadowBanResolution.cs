/*
 * Numbers the outcomes from 0, so an unset value reads as Clear.
 */
namespace App;

public enum ShadowBanResolution
{
    Clear = 0,
    Acknowledge = 1,
    HardBan = 2,
}
