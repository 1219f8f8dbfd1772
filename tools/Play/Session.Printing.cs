namespace Fernhollow.Play;

// What a script can ask.
public sealed partial class Session
{
    private void PrintTree(Arguments it)
    {
        if (it.Count > 0)
        {
            Print(Find(it.Text(0)), 0);
            return;
        }
        foreach (var scene in _host.App.Scenes.All)
            Print(scene.Root, 0);

        void Print(Node node, int depth)
        {
            if (!node.ActiveInTree)
                return;
            var rect = node.WorldRect;
            var parts = string.Join(" ", Array.ConvertAll([.. node.Components], component => component.GetType().Name));
            _out.WriteLine(FormattableString.Invariant(
                $"{new string(' ', depth * 2)}{node.Name} [{rect.X:0},{rect.Y:0} {rect.Width:0}x{rect.Height:0}] {parts}"));
            foreach (var child in node.Children)
                Print(child, depth + 1);
        }
    }

    private void PrintUnder(Arguments it)
    {
        foreach (var node in _host.App.Input.AllUnder(Place(it.Text(0))))
            _out.WriteLine(node);
    }

    private void PrintScreens()
    {
        if (!UIManager.Instantiated)
            throw new PlayException("There are no screens yet.");
        var screens = UIManager.Instance;
        _out.WriteLine($"{screens.DebugPrintStack()}\n{screens.DebugPrintQueue()}\n{screens.DebugPrintCache()}");
    }

    private void PrintLevels(Arguments it)
    {
        WaitForScreens();
        if (it.Count == 0 && GameStore.HasInstance && GameStore.Instance.GetCurrentBoard() is { } board)
        {
            _out.WriteLine(LevelText.Of(board));
            return;
        }
        var first = it.Whole(0, 1);
        for (var index = first; index <= it.Whole(1, first); index++)
            _out.WriteLine(LevelText.OfCampaignLevel(index));
    }

    private void PrintWords()
    {
        WaitForScreens();
        if (!GameStore.HasInstance || GameStore.Instance.GetCurrentBlocksManager() is not { } blocks)
            throw new PlayException("There is no wall of blocks. \"start blocks\" builds one.");
        foreach (var word in blocks.SelectableWords)
        {
            var (first, last) = (word.CellOf(0), word.CellOf(word.word.Length - 1));
            _out.WriteLine($"{word.word}: drag {first.Col},{first.Row} {last.Col},{last.Row}");
        }
    }

    private void PrintHeard()
    {
        WaitForScreens();
        _out.WriteLine(string.Join(' ', AudioManager.Instance.ListPlaying()));
    }

    private void TellFacts()
    {
        WaitForScreens();
        _out.WriteLine(Facts.Tell());
    }

    private void PrintLog()
    {
        lock (_log)
        {
            foreach (var entry in _log)
                _out.WriteLine(entry);
            _log.Clear();
        }
    }

    private void PrintHelp()
    {
        _out.WriteLine(Introduction);
        foreach (var (title, commands) in _commands)
        {
            _out.WriteLine($"\n{title}:");
            foreach (var (name, command) in commands)
                _out.WriteLine($"  {name + " " + command.Usage,-24} {command.Help}");
        }
    }
}
