namespace Fernhollow.Gallery;

/// <summary>Buttons with a sign, a number and a tag, balloons, pages with dots, and numbers below pictures.</summary>
internal static class PartsPage
{
    public static void Build(Node parent)
    {
        var y = -10f;
        foreach (var (color, key, sign, number, tag) in new[]
        {
            (ButtonColor.Green, LocalizationKeyEnum.CONTINUE, "Ads", "+ 50", LocalizationKeyEnum.FREE),
            (ButtonColor.Gold, LocalizationKeyEnum.MAYBE_LATER, "", "40", LocalizationKeyEnum.None),
            (ButtonColor.White, LocalizationKeyEnum.WATCH_AD, "Ads", "", LocalizationKeyEnum.None),
        })
        {
            var button = Kit.TextButton(parent, $"{color}", key, color);
            button.Node.At(0.5f, 1, 0, y).Sized(780, 124);
            if (sign != "")
                button.SetIcon($"art/icons/generic/{sign}");
            button.SetLiteral(number);
            button.InitializeSecondLabel(tag);
            y -= 150;
        }

        var amounts = new Node("Amounts", parent).At(0.5f, 1, 0, -460).Sized(1000, 200);
        amounts.Add<Row>(row => row.Spacing = 10);
        foreach (var (picture, number) in new[] { ("art/coin", "50"), ("art/gift", "1"), ("art/star", "12"), ("art/medal-gold", "3") })
            Kit.Amount(amounts, picture, picture, number);
        Kit.CoinButton(amounts, "Purse").SetLiteral(1240);

        var pages = Kit.Pages(parent, "Pages");
        pages.Node.At(0.5f, 1, 0, -690).Sized(1000, 260);
        for (var i = 1; i <= 3; i++)
            Kit.Panel(pages.AddPage($"Page{i}"), "Panel").Stretch(30, 16, 30, 16).With(panel => Kit.Title(panel, "Title", $"Page {i}").Node.Stretch());

        foreach (var (place, x, height) in new[] { (0.1f, 0.1f, 1f), (0.5f, 0.5f, 0f), (0.9f, 0.9f, 1f) })
        {
            var balloon = Kit.Balloon(parent, "Balloon", 450);
            balloon.Node.At(0.5f, 1, (place - 0.5f) * 625, place is 0.5f ? -1230 : -1010);
            Kit.Text(balloon.Body, "Words", "The letters run in every direction.", 36);
            balloon.Point(x, height);
        }
    }

    private static void With(this Node node, Action<Node> fill) => fill(node);
}
