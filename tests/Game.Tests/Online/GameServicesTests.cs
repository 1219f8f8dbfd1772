using System.IO;
using System.Net.Http;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Kestrelkit.Essentials;
using Kestrelkit.GameServices;

namespace Fernhollow.Game.Tests.Online;

public sealed class GameServicesTests : GameTest
{
    private const string Registration = "/auth/registerdevice/";
    private const string Session = "/auth/startsession/";
    private const string Report = "/game/fernhollowapp/log/adrequests";

    private readonly GameServer _server = new();
    private HeadlessHost _host = null!;

    public override void Dispose()
    {
        base.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void Tokens_are_fetched_once_and_again_only_when_they_are_too_old()
    {
        Open();
        Assert.Equal(ServiceRequestResultType.Success, Send());
        var report = _server.Asked[^1];
        Assert.Equal(
            ("FernhollowApp", "application/json", "TM_V1 OTIxZGZl", "first", _server.Address),
            (report.Header("X-APP-ID"), report.Header("Content-Type"), report.Header("X-AUTH-TOKEN")[..14], report.Header("X-USER-AUTH-TOKEN"), report.Header("ORIGIN")));
        Assert.Equal(62, report.Header("X-AUTH-TOKEN").Length);
        Assert.Equal("", _server.Asked[0].Header("ORIGIN"));
        Assert.Equal($"{Registration} {Session} /users/getanon {Report}", _server.Hear());

        Restart();
        Open();
        Send();
        Assert.Equal(Report, _server.Hear());
        Wall.Advance(TimeSpan.FromMinutes(11));
        Send();
        Assert.Equal($"/users/refreshauth {Report}", _server.Hear());
        Wall.Advance(TimeSpan.FromMinutes(20));
        Send();
        Assert.Equal($"{Session} /users/refreshauth {Report}", _server.Hear());

        Assert.DoesNotContain(Logged, entry => entry.Text.Contains("TM_V1") || entry.Text.Contains(GameServer.Secret));
        SaveQueue.Here.Finish();
        foreach (var file in Directory.GetFiles(DataFolder, "*", SearchOption.AllDirectories))
            Assert.DoesNotContain(GameServer.Secret, File.ReadAllText(file));
    }

    /// <param name="status">What the server says to the report.</param>
    /// <param name="isKept">It is sent again later.</param>
    [Theory]
    [InlineData(201, ServiceRequestResultType.Success, false)]
    [InlineData(204, ServiceRequestResultType.Failed, true)]
    [InlineData(302, ServiceRequestResultType.Failed, true)]
    [InlineData(404, ServiceRequestResultType.Invalid, false)]
    [InlineData(503, ServiceRequestResultType.Invalid, false)]
    public void What_the_server_refuses_is_not_sent_again(int status, ServiceRequestResultType result, bool isKept)
    {
        _server.Answers[Report] = (status, "");
        Open();
        Assert.Equal(result, Send());
        _server.Hear();
        _server.Answers[Report] = (200, "");
        _host.Advance(15);
        Assert.Equal(isKept ? Report : "", _server.Hear());
    }

    [Fact]
    public void A_refused_token_is_replaced_and_endless_refusals_end()
    {
        Open();
        Send();
        _server.Answers[Report] = (401, "");
        Assert.Equal(ServiceRequestResultType.Invalid, Send());
        _server.Hear();
        _server.Answers[Report] = (200, "");
        Assert.Equal(ServiceRequestResultType.Success, Send());
        Assert.Equal($"{Session} /users/getanon {Report}", _server.Hear());

        Wall.Advance(TimeSpan.FromDays(1));
        _server.Answers[Session] = (401, "");
        Assert.Equal(ServiceRequestResultType.Invalid, Send());
        Assert.Equal($"{Session} {Registration} {Session}", _server.Hear());
    }

    [Fact]
    public void Reports_wait_for_a_server_that_is_out_of_reach_also_after_the_game_was_closed()
    {
        App.Settings.Set(GameServicesTracker.AddressSetting, "http://localhost:1");
        Open();
        Assert.Equal(ServiceRequestResultType.Failed, Send("""{ "of": "one; or two" }"""));
        // This one is still on its way when the game is closed.
        new LogAdRequests("""{ "of": "three" }""").SendRequest();
        Restart();
        var kept = OfflinePersistentData.Load(OfflinePersistentData.FileName);
        kept._Requests.InsertRange(0, ["nonsense", $"{typeof(LogAdRequests)};", "Some.Other;{}"]);
        kept.Save(false);
        Assert.True(kept.LastSaveSucceeded);

        App.Settings.Set(GameServicesTracker.AddressSetting, _server.Address);
        Open();
        _host.Advance(20);
        Assert.Equal(
            ["""{ "of": "one; or two" }""", """{ "of": "three" }"""],
            _server.Asked.FindAll(static question => question.Path == Report).ConvertAll(static question => question.Body));
        Restart();
        Open();
        _server.Hear();
        _host.Advance(10);
        Assert.Equal("", _server.Hear());
    }

    [Fact]
    public void Whoever_asks_hears_of_it_also_when_the_server_talks_nonsense()
    {
        _server.Answers[Registration] = (200, "Welcome!");
        Open();
        Assert.Equal(ServiceRequestResultType.Invalid, Send());
        _server.Answers[Registration] = (200, """{ "InstallationID": "inst", "SecretKey": "s" }""");
        Assert.Equal(ServiceRequestResultType.Success, Send());
    }

    [Fact]
    public void Whoever_uploads_something_large_can_see_how_much_of_it_has_gone()
    {
        var reading = new TaskCompletionSource();
        _server.IsReading = reading.Task;
        Open();
        var picture = new PictureUpload(new string('x', 1 << 25));
        var isDone = false;
        picture.SendRequest(() => isDone = true);
        Assert.Equal(-1, Progress());
        StepUntil(() => Progress() is > 0 and < 1);
        reading.SetResult();
        StepUntil(() => isDone);
        Assert.Equal((true, -1), (picture.Success, Progress()));
        var upload = Assert.Single(_server.Asked);
        Assert.StartsWith("multipart/form-data; boundary=", upload.Header("Content-Type"), StringComparison.Ordinal);
        Assert.Contains(picture.Text, upload.Body, StringComparison.Ordinal);

        float Progress() => GameServicesTracker.GetRequestProgress(picture.ID);

        void StepUntil(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(
            () =>
            {
                App.Step();
                return condition();
            }, TimeSpan.FromMinutes(1)));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("http://example.org", false)]
    [InlineData("example.org", false)]
    [InlineData("https://example.org", true)]
    [InlineData("http://127.0.0.1:8080", true)]
    public void Without_a_server_that_can_be_trusted_nothing_is_prepared(string address, bool isAvailable)
    {
        App.Settings.Set(GameServicesTracker.AddressSetting, address);
        GameServicesTracker.Initialize("en");
        Assert.Equal(isAvailable, GameServicesTracker.IsAvailable);
        if (isAvailable)
            return;
        new LogAdRequests("{}").SendRequest(static () => Assert.Fail("Nobody can have answered."));
        new HeadlessHost(App).Advance(1);
        Assert.Equal(["settings.json"], Array.ConvertAll(Directory.GetFiles(DataFolder), static file => Path.GetFileName(file)!));
        Assert.DoesNotContain("DeviceId", File.ReadAllText(Path.Combine(DataFolder, "settings.json")));
    }

    /// <summary>Begins a run of the game.</summary>
    private void Open()
    {
        if (!App.Settings.Has(GameServicesTracker.AddressSetting))
            App.Settings.Set(GameServicesTracker.AddressSetting, _server.Address);
        _host = new HeadlessHost(App);
        GameServicesTracker.Initialize("en");
    }

    private ServiceRequestResultType Send(string json = "{}")
    {
        var request = new LogAdRequests(json);
        var isDone = false;
        request.SendRequest(() => isDone = true);
        Assert.True(_host.AdvanceUntil(() => isDone, 60));
        return request.ResultType;
    }

    private sealed class PictureUpload(string text) : BaseServiceRequest("/pictures", TokenType.NONE)
    {
        public string Text => text;

        public override int Timeout => 60_000;

        public override MultipartFormDataContent GetForm() => new() { { new ByteArrayContent(Encoding.UTF8.GetBytes(text)), "picture", "picture.png" } };
    }
}
