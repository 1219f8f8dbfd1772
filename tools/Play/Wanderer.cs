using System.Linq;
using System.Numerics;

namespace Fernhollow.Play;

/// <summary>
/// Somebody who touches everything in any order, while the window changes its size, themes and languages change, and the game is closed. It must
/// never complain, and in the end there must be a way home.
/// </summary>
internal sealed class Wanderer(Session session, int seed)
{
    private const int Remembered = 15;
    private const int MostTurnsHome = 40;

    private readonly Random _random = new(seed);
    private readonly Life _life = new(session, new Random(seed + 1));
    private readonly Queue<string> _steps = new();

    private HeadlessHost Host => session.Host;

    public void Wander(int steps)
    {
        for (var i = 1; i <= steps; i++)
        {
            _steps.Enqueue(Step());
            if (_steps.Count > Remembered)
                _steps.Dequeue();
            if (Host.App.IsQuitting)
                session.Restart();
            Host.Advance(3 * _random.NextDouble() * _random.NextDouble());
            if (session.TakeComplaint() is { } complaint)
                throw new PlayException($"{complaint}\nThat was step {i}, after: {string.Join(", ", _steps)}.");
        }
        GoHome();
    }

    /// <summary>Answers what was done.</summary>
    private string Step()
    {
        switch (_random.Next(20))
        {
            case < 9:
                Button[] buttons = [.. Host.App.Scenes.FindAll<Button>().Where(static button => button.Node.ActiveInTree)];
                if (buttons.Length == 0)
                    return "nothing";
                var node = buttons[_random.Next(buttons.Length)].Node;
                var name = node.Name;
                return Host.Tap(node) ? name : $"{name}, covered";
            case < 14:
                var place = Place();
                Host.Tap(place);
                return $"tap {place.X:0},{place.Y:0}";
            case < 16:
                var (from, to) = (Place(), Place());
                Host.Drag(from, to);
                return $"drag {from.X:0},{from.Y:0} {to.X:0},{to.Y:0}";
            case 16:
                return Do($"theme {(Theme)_random.Next(3)}");
            case 17:
                return Do($"language {(_random.Next(2) == 0 ? "en" : Gallery.TrialLanguage.Code)}");
            case 18:
                return Do("solve");
            default:
                _life.Forget();
                _life.Interrupt();
                return _life.Story;
        }
    }

    private Vector2 Place() => new(_random.Next(-540, 540), _random.Next(-960, 960));

    private string Do(string command)
    {
        session.Run(command);
        return command;
    }

    private void GoHome()
    {
        for (var turn = 0; !UIManager.Instantiated || !UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN); turn++)
        {
            if (turn == MostTurnsHome)
                throw _life.Wrong($"There is no way home after {string.Join(", ", _steps)}.");
            // What looks like an answer may be there for good, such as the button of a gift that is open already.
            if (turn % 3 == 2 || (!_life.TryAnswer() && !_life.TryTap("HomeButton")))
                Host.PressKey(new KeyPress(Key.Escape));
            Host.Advance(2);
        }
    }
}
