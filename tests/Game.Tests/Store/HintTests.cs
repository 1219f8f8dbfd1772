namespace Fernhollow.Game.Tests.Store;

public sealed class HintTests : StoreTest
{
    private readonly List<string> _heard = [];
    private readonly Board _board = new()
    {
        rows = 10, cols = 3, words = ["OAK", "ELM", "FIR", "ASH"],
        wordPlacements = [Place("OAK"), Place("ELM"), Place("FIR"), Place("ASH")],
    };

    public HintTests()
    {
        for (var cell = 0; cell < 30; cell++)
            _board.boardUtility.Add(new Board.BoardUtility { row = cell / 3, col = cell % 3, character = cell < 12 ? 1 : 0 });
        var level = new WSBoard { ID = "3", Words = _board.words };
        level.SetBoard(_board);
        Store.PlayWith(new Played(Store, level, _board));
        UiTemplates.Register(App.Templates);
        new Node("Screens").Add<UIManager>();
        Dispatcher.RegisterObserver<GameStore, HintFailedEvent>(this, failed => _heard.Add($"no {failed.Type}{failed.TypeStr}"));
        Dispatcher.RegisterObserver<GameStore, HintLetterEvent>(this, hint => _heard.Add(hint.Word.word));
        Dispatcher.RegisterObserver<GameStore, HintFanEvent>(this, hint => _heard.Add($"fan {hint.Positions.Count}"));
        Dispatcher.RegisterObserver<GameStore, HintBombEvent>(this, hint => _heard.Add($"bomb {hint.WordsToReveal}"));
        Dispatcher.RegisterObserver<GameStore, HintRotateEvent>(this, _ => _heard.Add("turn"));
        Store.SetWalletElement(WALLET_TYPE.COINS, 60);
    }

    [Fact]
    public void An_item_goes_first_then_coins_and_nothing_for_a_refusal()
    {
        Store.SetWalletElement(WALLET_TYPE.BOMB, 1);
        SearchHints.TryToUseHint(HintType.Bomb);
        Assert.Equal((0, 60), (Store.GetWalletAmount(WALLET_TYPE.BOMB), Store.GetWalletAmount(WALLET_TYPE.COINS)));
        SearchHints.TryToUseHint(HintType.Bomb);
        SearchHints.TryToUseHint(HintType.Letter);
        SearchHints.TryToUseHint(HintType.Letter);
        SearchHints.TryToUseHint(HintType.Rotate);
        Assert.Equal(0, Store.GetWalletAmount(WALLET_TYPE.COINS));
        Assert.Equal("bomb 3, bomb 3, *, no Letter, turn", string.Join(", ", _heard.ConvertAll(it => _board.words.Contains(it) ? "*" : it)));
        Assert.Equal((1, 2, 1, 3), (Store.Record.hintLetter, Store.Record.hintBomb, Store.Record.hintRotate, Store.Record.hintsUsed));
    }

    [Fact]
    public void A_hint_without_anything_to_do_costs_nothing()
    {
        Store.SetWalletElement(WALLET_TYPE.FAN, 2);
        SearchHints.TryToUseHint(HintType.Fan);
        var blownAway = _board.boardUtility.FindAll(static cell => cell.character == Board.BoardUtility.BlownAway).Count;
        Assert.InRange(blownAway, 4, 8);
        Assert.Equal($"fan {blownAway}", _heard[0]);
        _board.boardUtility.ForEach(static cell => cell.character = Board.BoardUtility.BlownAway);
        SearchHints.TryToUseHint(HintType.Fan);
        _board.foundWords = ["OAK", "ASH"];
        _board.highlightedWords = ["ELM", "FIR"];
        SearchHints.TryToUseHint(HintType.Letter);
        SearchHints.TryToUseHint(HintType.Bomb);
        _board.foundWords = [.. _board.words];
        SearchHints.TryToUseHint(HintType.Bomb);
        Assert.Equal(["no Fan", "no Letter", "bomb 2", "no Bomb"], _heard[1..]);
        Assert.Equal((1, 10), (Store.GetWalletAmount(WALLET_TYPE.FAN), Store.GetWalletAmount(WALLET_TYPE.COINS)));
    }

    private static Board.WordPlacement Place(string word) => new() { word = word, horizontalDirection = 1 };

    private sealed class Played : BaseGameManager
    {
        public Played(GameStore store, WSBoard level, Board board) : base(store) => (CurrentBoard, Board, ActiveGameState) = (level, board, GameState.Playing);

        public override void SaveProgress() { }
    }
}
