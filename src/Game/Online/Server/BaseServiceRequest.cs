using System.Net.Http;
using System.Text.Json;

namespace Kestrelkit.GameServices;

/// <summary>What the server wants to see with a request. Several can be needed at once.</summary>
[Flags]
public enum TokenType
{
    NONE = 0,
    /// <summary>The installation.</summary>
    DEVICE = 1,
    /// <summary>The present visit.</summary>
    SESSION = 2,
    /// <summary>The player, without a name.</summary>
    USER = 4,
    /// <summary>Brings a new <see cref="USER"/>.</summary>
    REFRESH = 8,
}

public enum ServiceRequestResultType
{
    /// <summary>Nobody has answered. Another time it may work.</summary>
    Failed = 0,
    Success = 1,
    /// <summary>The server doesn't want it.</summary>
    Invalid = 2,
}

/// <summary>Something that the game's own server is asked or told. The same object holds the answer afterwards.</summary>
/// <param name="path">Where it goes, below the server's address.</param>
/// <param name="tokens">What the server wants to see with it.</param>
/// <param name="json">What is sent; null for nothing.</param>
public abstract class BaseServiceRequest(string path, TokenType tokens, string? json = null)
{
    /// <summary>Finds it again while it is sent.</summary>
    public string ID { get; } = Guid.NewGuid().ToString();

    public string URL => path;

    public TokenType TokenType => tokens;

    public string? Json => json;

    public virtual HttpMethod Method => HttpMethod.Post;

    /// <summary>Milliseconds until nobody waits for an answer any more.</summary>
    public virtual int Timeout => 5000;

    /// <summary>How often it is tried again when something stands in its way.</summary>
    public virtual int MaximumTimeoutRetries => 0;

    /// <summary>When it fails, it is kept and sent later, also in another run of the game.</summary>
    public virtual bool IsKept => false;

    /// <summary>The status of the answer; <see cref="NetworkManager.NoAnswer"/> when there is none.</summary>
    public int ResponseCode { get; internal set; } = NetworkManager.NoAnswer;

    public string ResponseBody { get; internal set; } = "";

    public ServiceRequestResultType ResultType { get; internal set; }

    public bool Success => ResultType == ServiceRequestResultType.Success;

    /// <summary>Sends it when its turn comes. Without a server nothing happens, and nobody is called.</summary>
    public void SendRequest(Action? onComplete = null) => GameServicesTracker.GetService(this, onComplete);

    /// <summary>What is uploaded instead of JSON, such as pictures; null for nothing. Each attempt asks for it anew.</summary>
    public virtual MultipartFormDataContent? GetForm() => null;

    /// <summary>The answer as a record; null when it is none.</summary>
    public T? Read<T>() where T : class => RecordSerializer.TryRead<T>(ResponseBody, out var answer, out _) ? answer : null;

    protected static string Write(object body) => JsonSerializer.Serialize(body);
}
