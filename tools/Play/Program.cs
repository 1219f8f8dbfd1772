using System.IO;
using Fernhollow.Play;

// Plays the game without a window: reads a script from a file or from standard input, a command a line.
if (!PlayOptions.Read(args, out var options, out var problem))
    return Fail(problem);
return options.Script == null || File.Exists(options.Script) ? Run(options) : Fail($"There is no script '{options.Script}'.");

static int Run(PlayOptions options)
{
    using var session = new Session(options, Console.Out);
    using var script = options.Script == null ? Console.In : new StreamReader(options.Script);
    return session.RunAll(script) ? 0 : 1;
}

static int Fail(string problem)
{
    Console.Error.WriteLine(problem);
    Console.Error.WriteLine(PlayOptions.Usage);
    return 2;
}
