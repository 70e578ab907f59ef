using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>Scene that shows fifteen effects at a time, side by side, and repeats them.</summary>
sealed class EffectSamples : Samples
{
    const int Columns = 3, Rows = 5;
    const float ColumnWidth = 2.4f, RowHeight = 2.5f;

    public EffectSamples() => Scene("Effects", page =>
    {
        var world = new World(GamePlay.Scale_X / 128);
        RunningGame.Current.Screen.Add(world);
        world.Add(new Sprite("board/cell") { Size = new(8, 13), Order = -2 });
        var names = RunningGame.Current.Assets.Effects.Names.Order(StringComparer.Ordinal)
            .Skip((page - 1) * Columns * Rows)
            .Take(Columns * Rows);
        foreach (var (place, name) in names.Index())
        {
            var at = new Vector2((place % Columns - (Columns - 1) / 2f) * ColumnWidth, ((Rows - 1) / 2f - place / Columns) * RowHeight);
            world.Add(new Sprite("board/cell-odd") { Position = at, Tint = 0xa0a0ff, Order = -1 });
            world.Add(new RepeatedEffect(name) { Position = at });
            var title = new Sheet { Position = at - new Vector2(0, 1.1f), Scale = new(.012f) };
            title.Add(new Text(Styles.Label(Violet, Normal)).Show(name));
            world.Add(title);
        }
    });

    sealed class RepeatedEffect : Node
    {
        readonly Effect effect;

        public RepeatedEffect(string name) => Add(effect = new(name) { Tint = 0xfb502a });

        protected override void OnShown() => Every(1.5f, effect.Play);
    }
}
