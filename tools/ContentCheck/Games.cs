using System.Collections.Concurrent;
using System.IO;
using System.Threading.Tasks;
using Fernhollow.Engine;
using ZuzoroRividaDuv;

namespace Fernhollow.ContentCheck;

/// <summary>As many running games of a new player as there are processors, to ask them a lot of questions.</summary>
static class Games
{
    /// <summary>Each game answers a share of the questions. The answers keep the order of the questions, without those that are null.</summary>
    /// <param name="content">The folder of the game's content.</param>
    /// <param name="language">The one that is played in.</param>
    /// <param name="list">Lists all questions, in the running game.</param>
    public static List<T> Ask<T>(string content, string language, Func<IEnumerable<Func<T?>>> list) where T : class
    {
        var answers = new ConcurrentBag<(int Question, T Answer)>();
        var games = Environment.ProcessorCount;
        Task.WaitAll(Enumerable.Range(0, games).Select(game => Task.Run(() =>
        {
            using var data = new TemporaryFolder();
            using (new App(new AppOptions { ContentFolder = content, DataFolder = data.FullPath }))
            {
                Vor.Initialize(autoRemoteFetch: false);
                Vor.ConfigData.CurrentLanguage = language;
                foreach (var (question, ask) in list().Index().Where(entry => entry.Index % games == game))
                {
                    if (ask() is { } answer)
                        answers.Add((question, answer));
                }
            }
        })));
        return [.. answers.OrderBy(entry => entry.Question).Select(entry => entry.Answer)];
    }
}
