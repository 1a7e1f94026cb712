/*
 * Numbers the stores; BlockingOperation passes one along to word a purchase failure.
 */
namespace App;

public enum StoreId
{
    Shoptest = 0,
    Apple = 1,
    GooglePlay = 2,
    Flexion = 3,
}
