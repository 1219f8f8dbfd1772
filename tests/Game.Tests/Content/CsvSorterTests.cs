using System.IO;
using Fernhollow.ContentCheck;

namespace Fernhollow.Game.Tests.Content;

public sealed class CsvSorterTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    private readonly List<string> _said = [];

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Rows_are_ordered_by_the_length_of_a_field_and_those_without_it_are_named()
    {
        _folder.Write("sayings.csv", "id;saying\r\n1;Rest a while\r\n\r\n2\r\n3;\r\n4;Owl\r\n5;Fox\r\n");
        var sorted = CsvSorter.Sort(_folder.PathOf("sayings.csv"), 1, _said.Add);
        Assert.Equal(_folder.PathOf("sayings_adjusted.csv"), sorted);
        Assert.Equal("id;saying\n3;\n4;Owl\n5;Fox\n1;Rest a while\n", File.ReadAllText(sorted!));
        Assert.Equal(["Line 3 ignored because it does not contain column 1."], _said);
    }

    [Fact]
    public void A_table_without_rows_is_left_alone()
    {
        _folder.Write("sayings.csv", "id;saying\n");
        Assert.Null(CsvSorter.Sort(_folder.PathOf("sayings.csv"), 1, _said.Add));
        Assert.Single(Directory.GetFiles(_folder.FullPath));
    }
}
