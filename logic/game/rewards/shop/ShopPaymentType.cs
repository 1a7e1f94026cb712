/*
 * Names three ways to pay: with resources, nothing or an ad.
 */
namespace GameLogic;

public enum ShopPaymentType
{
    Resources = 0,
    Free = 1,
    Ad = 2,
}
