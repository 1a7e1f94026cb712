namespace App;

public abstract class PurchaseReceipt : UnionBase;
