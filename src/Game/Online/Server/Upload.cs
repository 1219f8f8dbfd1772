using System.IO;
using System.Net;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Kestrelkit.GameServices;

/// <summary>A form on its way to the server. It knows how much of it has gone.</summary>
internal sealed class Upload : HttpContent
{
    private const int Piece = 1 << 14;

    private readonly byte[] _Body;
    private int _Sent;

    public Upload(MultipartFormDataContent form)
    {
        using var body = new MemoryStream();
        form.CopyTo(body, null, CancellationToken.None);
        _Body = body.ToArray();
        Headers.ContentType = form.Headers.ContentType;
    }

    /// <summary>From 0 to 1. Callable from any thread.</summary>
    public float Progress => (float)Volatile.Read(ref _Sent) / _Body.Length;

    protected override void SerializeToStream(Stream stream, TransportContext? context, CancellationToken cancellationToken)
    {
        for (var sent = 0; sent < _Body.Length; Volatile.Write(ref _Sent, sent))
        {
            cancellationToken.ThrowIfCancellationRequested();
            var piece = Math.Min(Piece, _Body.Length - sent);
            stream.Write(_Body, sent, piece);
            sent += piece;
        }
    }

    protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context)
    {
        SerializeToStream(stream, context, CancellationToken.None);
        return Task.CompletedTask;
    }

    protected override bool TryComputeLength(out long length)
    {
        length = _Body.Length;
        return true;
    }
}
