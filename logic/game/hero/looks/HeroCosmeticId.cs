/*
 * Numbers the facial hairs; the numbers get serialized, so they must stay as they are, and None is
 * what an unset field holds.
 */
namespace App;

public enum HeroCosmeticId
{
    None = 0,
    FacialHair001 = 1,
    FacialHair002 = 2,
    FacialHair003 = 3,
    FacialHair004 = 4,
    FacialHair005 = 5,
    FacialHair006 = 6,
    FacialHair007 = 7,
}
