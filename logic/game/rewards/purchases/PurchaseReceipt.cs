namespace App;

public abstract class PurchaseReceipt : UnionBase
{
    /// <summary>The store that has written it.</summary>
    public abstract StoreId StoreId { get; }
}
