using System.Threading.Tasks;

namespace ZuzoroRividaDuv;

/// <summary>The service that can change the game's settings from outside.</summary>
public interface IRemoteConfig
{
    /// <summary>
    /// Fetches the text of every key: the service's own, else that of <paramref name="defaults"/>.
    /// The task fails or is cancelled when there is no answer.
    /// </summary>
    Task<IReadOnlyDictionary<string, string>> Fetch(IReadOnlyDictionary<string, string> defaults);

    /// <summary>
    /// A text that is another one as soon as there are other settings, for a service that can tell without being asked for it all.
    /// </summary>
    string Content => "";
}
