using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Scenes in which a robot plays a level, for watching a game that was lost or had a fault.</summary>
sealed class RobotSamples : Samples
{
    public RobotSamples()
    {
        foreach (var skill in Skill.All) Scene($"{skill.Name}Plays", number => Play(number, skill));
    }

    static void Play(int number, Skill skill)
    {
        RunningGame.Current.Screen.Add(new Backdrop("scene/meadow"));
        var file = LevelFilePaths.GetFile(new DifficultyReviseRecord(number, Variant: 0).Name, number - 1);
        Robot.Play(LevelFile.Read(File.ReadAllBytes(file)), skill);
    }
}
