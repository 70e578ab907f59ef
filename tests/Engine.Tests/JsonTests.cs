namespace Cubegrove.Engine.Tests;

public sealed class JsonTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    sealed class Team
    {
        public int id = 7;
        public string? name = "Oak";
        public Place? place = new();
        public int[] scores = [1, 2];
    }

    sealed class Place
    {
        public double x = .5;
        public string? street = null;
    }

    [Fact]
    public void Null_texts_are_written_as_empty_ones_and_null_objects_with_default_values() =>
        Assert.Equal(
            """{"id":7,"name":"","place":{"x":0.5,"street":""},"scores":[1,2]}""",
            JsonUtil.Serialize(new Team { name = null, place = null }));

    [Fact]
    public void Missing_properties_and_null_objects_keep_their_default_values()
    {
        var team = JsonUtil.TryDeserialize<Team>("""{"unknown":[1],"name":"Zoë \"Z\"","place":null,"scores":[]}""")!;

        Assert.Equal((7, "Zoë \"Z\"", .5, 0), (team.id, team.name, team.place!.x, team.scores.Length));
    }

    [Theory]
    [InlineData("{")]
    [InlineData("")]
    [InlineData("""{"id":"seven"}""")]
    public void Unreadable_json_returns_null_and_is_logged(string text)
    {
        Assert.Null(JsonUtil.TryDeserialize<Team>(text));

        var line = Assert.Single(game.Lines);
        Assert.StartsWith("TryDeserialize failed, msg:\"", line);
        Assert.EndsWith($"\", str:\n{text}", line);
    }
}
