/*
 * Reads and writes whole frames over a stream, and turns failures caused by closing it into
 * SocketClosedException. A secured stream must first finish InitializeAsClient or
 * InitializeAsServer. Reading goes from Listen or ReadQueltNetworkMessage through ReadFrame, which
 * calls ReadPart once for the length and once for the rest. The closed flag ties it together:
 * Dispose sets it, whether called by the owner, the shutdown token, a failed write or the end of
 * the incoming data, and the read loops stop on it.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Network;

/// <summary>A connected socket that speaks in frames, inside TLS where the server wants it. One reads and one writes at a time.</summary>
public sealed class QueltNetworkStream : IDisposable
{
    /// <summary>
    /// Null on an unsecured stream, where both Initialize methods return a finished task.
    /// </summary>
    readonly SslStream m_innerSslStream;
    readonly CancellationTokenRegistration m_shutdownRegistration;
    int m_reading, m_writing;
    volatile bool m_streamClosed;

    public QueltNetworkStream(Stream stream, bool secured, CancellationToken shutdownToken)
    {
        InnerStream = secured ? m_innerSslStream = new(stream) : stream;
        // Must come after InnerStream is set: if the token is already cancelled, Register calls
        // Dispose right here.
        m_shutdownRegistration = shutdownToken.Register(Dispose);
    }

    public Stream InnerStream { get; }
    public bool Closed => m_streamClosed;

    /// <summary>The system decides whether the certificate is that of the host.</summary>
    public Task InitializeAsClient(string host) => m_innerSslStream?.AuthenticateAsClientAsync(host) ?? Task.CompletedTask;
    public Task InitializeAsServer(X509Certificate certificate) => m_innerSslStream?.AuthenticateAsServerAsync(certificate) ?? Task.CompletedTask;

    /// <summary>
    /// A frame that can't be decoded throws to the caller here, whereas Listen reports it and reads
    /// on.
    /// </summary>
    public Task<QueltBinaryProtocol.IncomingNetworkMessage> ReadQueltNetworkMessage() => ReadFrame(QueltBinaryProtocol.ReadNetworkMessage);

    /// <summary>Reads until the stream closes. A frame that cannot be read is told and passed over: sent again, it would end each new connection.</summary>
    public async Task Listen(Action<QueltBinaryProtocol.IncomingNetworkMessage> onMessage, Action<Exception> onUnreadable)
    {
        try
        {
            while (!m_streamClosed)
            {
                // Decoding faults are caught inside the callback, when the whole frame is already
                // off the stream, so the next read starts at a header. A bad length is not caught
                // there and ends Listen, since the next frame's start is unknown.
                var message = await ReadFrame((frame, count) =>
                {
                    try { return QueltBinaryProtocol.ReadNetworkMessage(frame, count); }
                    catch (Exception fault)
                    {
                        onUnreadable(fault);
                        return null;
                    }
                }).ConfigureAwait(false);
                if (message != null) onMessage(message);
            }
        }
        catch (SocketClosedException) { }
    }

    public async Task WriteAsync(IQueltBinaryMessage message, int sequenceNumber)
    {
        // Stands before the try, so that a refused second write does not run the finally and clear
        // the flag of the first.
        if (Interlocked.Exchange(ref m_writing, 1) == 1) throw new InvalidOperationException("Only one write can be active at a time on a QueltNetworkStream");
        try
        {
            await QueltBinaryProtocol.WriteToStream(message, sequenceNumber, InnerStream).ConfigureAwait(false);
        }
        catch (Exception fault)
        {
            // A failed write may have sent half a frame, so the stream can't be used again.
            // Closing first also sets the flag by which TryTransformException recognizes the
            // fault.
            Dispose();
            throw TryTransformException(fault);
        }
        finally
        {
            m_writing = 0;
        }
    }

    public void Dispose()
    {
        // Set before the stream is closed, so that a read broken off by it already finds the flag
        // and reports SocketClosedException.
        m_streamClosed = true;
        InnerStream.Dispose();
        // Unregister does not wait for a shutdown callback running on another thread, as disposing
        // the registration would.
        m_shutdownRegistration.Unregister();
    }

    async Task<T> ReadFrame<T>(Func<byte[], int, T> decode)
    {
        if (Interlocked.Exchange(ref m_reading, 1) == 1) throw new InvalidOperationException("Only one read can be active at a time on a QueltNetworkStream");
        try
        {
            var length = await ReadPart(QueltBinaryProtocol.TcpMessageHeaderSize, static (header, _) => BinaryPrimitives.ReadInt32BigEndian(header)).ConfigureAwait(false);
            // Both limits are checked before renting. A length of 0 passes, and ReadNetworkMessage
            // then rejects the frame as too short.
            if (length < 0) throw new SocketProtocolException("Network Message Length cannot be less than 0");
            if (length > QueltBinaryProtocol.MessageLengthSafeguard) throw new SocketProtocolException($"Network Message Length exceeded MessageLengthSafeguard with lenght {length}");

            return await ReadPart(length, decode).ConfigureAwait(false);
        }
        catch (Exception fault) when (TryTransformException(fault) is var told && told != fault)
        {
            // The filter lets only translated faults in here; others pass on with their stack
            // trace intact.
            throw told;
        }
        finally
        {
            m_reading = 0;
        }
    }

    async Task<T> ReadPart<T>(int count, Func<byte[], int, T> decode)
    {
        var buffer = ArrayPool<byte>.Shared.Rent(count);
        try
        {
            await ReadExactBytesAsync(buffer, count).ConfigureAwait(false);
            // A read cut short by closing leaves the buffer partly filled, so it must not be
            // decoded. What decode returns must not refer to the buffer, which goes back to the
            // pool right after.
            return m_streamClosed ? throw new SocketClosedException() : decode(buffer, count);
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    async Task ReadExactBytesAsync(byte[] buffer, int count)
    {
        for (var read = 0; read < count && !m_streamClosed;)
        {
            var received = await InnerStream.ReadAsync(buffer.AsMemory(read, count - read)).ConfigureAwait(false);
            // Zero bytes mean that the other side has ended. Without closing here the loop would
            // spin forever; a short read only continues, as 6 and then 9 bytes of 15.
            if (received == 0) Dispose();
            read += received;
        }
    }

    /// <summary>What fails because the socket was closed here is no fault.</summary>
    Exception TryTransformException(Exception fault) =>
        m_streamClosed && fault is IOException or ObjectDisposedException ? new SocketClosedException("Socket closed, underlying error:", fault) : fault;
}
