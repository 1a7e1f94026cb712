namespace App;

/// <summary>A value whose meaning only the server knows: its bytes are kept as read and written back unchanged.</summary>
public sealed class RawElement(byte[] bytes)
{
    public byte[] Bytes { get; } = bytes;
}
