/*
 * Tells which table a card lies on, which decides its lookup, reward source and price.
 */
namespace GameLogic;

public enum VendorLocation
{
    Shop = 0,
    Conquest = 1,
    Carnival = 2,
}
