using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;

namespace Fernhollow.Game.Tests;

/// <summary>A small server on this machine, which remembers what it was asked.</summary>
internal sealed class LocalServer : IDisposable
{
    private readonly HttpListener _listener;

    public LocalServer()
    {
        (_listener, Address) = Listen();
        _ = Serve();
    }

    public string Address { get; }

    public List<Question> Asked { get; } = [];

    /// <summary>What is sent along waits for this.</summary>
    public Task IsReading { get; set; } = Task.CompletedTask;

    public Func<Question, (int Status, string Body)> Answer { get; set; } = static _ => (204, "");

    public void Dispose() => _listener.Close();

    /// <summary>Somebody else may take a port between the moment in which it is found free and that in which it is used.</summary>
    private static (HttpListener Listener, string Address) Listen()
    {
        for (var attempt = 1; ; attempt++)
        {
            using var free = new TcpListener(IPAddress.Loopback, 0);
            free.Start();
            var address = $"http://localhost:{((IPEndPoint)free.LocalEndpoint).Port}";
            free.Stop();
            var listener = new HttpListener { Prefixes = { address + "/" } };
            try
            {
                listener.Start();
                return (listener, address);
            }
            catch (HttpListenerException) when (attempt < 10)
            {
                // The next one will do.
            }
        }
    }

    private async Task Serve()
    {
        while (_listener.IsListening)
        {
            try
            {
                var context = await _listener.GetContextAsync();
                await IsReading;
                using var reader = new StreamReader(context.Request.InputStream, Encoding.UTF8);
                var headers = context.Request.Headers;
                var question = new Question(context.Request.Url!.AbsolutePath, await reader.ReadToEndAsync(), name => headers[name] ?? "");
                Asked.Add(question);
                var (status, body) = Answer(question);
                context.Response.StatusCode = status;
                context.Response.Close(Encoding.UTF8.GetBytes(body), willBlock: true);
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                // Whoever asked has gone, or the test is over.
            }
        }
    }

    /// <param name="Header">Empty for one that was not sent.</param>
    internal sealed record Question(string Path, string Body, Func<string, string> Header);
}
