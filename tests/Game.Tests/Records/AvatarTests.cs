using System.Text;

namespace Fernhollow.Game.Tests.Records;

public sealed class AvatarTests
{
    [Fact]
    public void Every_costume_has_the_number_of_its_name()
    {
        foreach (var avatar in Enum.GetValues<AvatarEnum>())
        {
            var name = avatar.ToString();
            Assert.True(avatar == AvatarEnum.None || (name.EndsWith("Brain", StringComparison.Ordinal) && (int)avatar == Crc(name)), name);
        }
    }

    private static int Crc(string name)
    {
        var crc = uint.MaxValue;
        foreach (var letter in Encoding.ASCII.GetBytes(name))
        {
            crc ^= letter;
            for (var bit = 0; bit < 8; bit++)
                crc = (crc & 1) != 0 ? (crc >> 1) ^ 0xEDB88320 : crc >> 1;
        }
        return (int)~crc;
    }
}
