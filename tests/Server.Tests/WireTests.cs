namespace Cubegrove.Server.Tests;

public class WireTests
{
    /// <summary>Network that stores the last request and always returns the same answer.</summary>
    sealed class Recorder(params byte[] answer) : HttpMessageHandler
    {
        public byte[] Sent { get; private set; } = [];

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            Sent = Wire.Scramble(await request.Content!.ReadAsByteArrayAsync(cancel));
            return new() { Content = new ByteArrayContent(Wire.Scramble([.. answer])) };
        }
    }

    static readonly Uri Nowhere = new("http://127.0.0.1:1");

    [Fact]
    public void Numbers_are_written_in_full_length_and_texts_in_the_shortest_form()
    {
        var network = new Recorder();
        using var client = new Client(Nowhere, () => network);

        client.Ask(sdk => sdk.QueryTopInfo("u1", 1, 4));

        Assert.Equal("A651756F626978A27531D20000000292D200000001D200000004", Convert.ToHexString(network.Sent));
    }

    [Fact]
    public void Reports_are_sent_in_groups_of_three()
    {
        var network = new Recorder(0x91, 0xcc, 200);
        using var client = new Client(Nowhere, () => network);

        foreach (var report in (string[])["a", "b"])
            client.Ask(async sdk => { await sdk.AddDataEvent("u1", report, isFlush: false); return 0; });
        Assert.Empty(network.Sent);
        client.Ask(async sdk => { await sdk.AddDataEvent("u1", "c", isFlush: false); return 0; });

        Assert.Equal([0x93, 0x94], network.Sent[..2]);       // an array of three records with four values each, without a header
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("91CCC8", false)]                            // only the code
    [InlineData("92CCC8C0", true)]                           // no data
    [InlineData("92CCC890", true)]
    [InlineData("92CCC8DDFFFFFFFF", false)]                  // claims four billion mails, but has none
    [InlineData("92CCC891950106A27B7D00D20000000100", false)] // the id is not a text
    [InlineData("92CCC89195A13106A27B7D00D200000001", true)]
    public void Only_complete_answers_are_accepted(string answer, bool isAccepted)
    {
        using var client = new Client(Nowhere, () => new Recorder(Convert.FromHexString(answer)));

        Assert.Equal(isAccepted, client.Ask(sdk => sdk.EmailQuery("u1")) != null);

        Assert.Equal(!isAccepted, client.Game.Lines.Any(line => line.StartsWith("### Network is disable:")));
    }

    [Fact]
    public void A_time_beyond_the_calendar_is_not_accepted()
    {
        byte[] late = [0x92, 0xcc, 200, 0xd3, 0x7f, 0xff, 0xff, 0xff, 0xff, 0xff, 0xff, 0xff];
        using var client = new Client(Nowhere, () => new Recorder(late));

        Assert.False(client.SendRequest(static (servers, answer) => servers.ValidateTime(answer)));
    }

    [Fact]
    public void An_answer_without_a_time_counts_as_none()
    {
        using var client = new Client(Nowhere, () => new Recorder(0x92, 0xcc, 200, 0xc0));

        Assert.Null(client.Ask(sdk => sdk.QueryServerTime()));
    }

    [Fact]
    public void Without_a_server_requests_return_null()
    {
        using var client = new Client(Nowhere);

        for (var times = 0; times < 2; times++) Assert.Null(client.Ask(sdk => sdk.QueryServerTime()));
    }
}
