namespace Spare;

/// <summary>Numbers for what a new game is made from, as lists of choices count it.</summary>
public static class SetUpWords
{
    extension(Enums_core)
    {
        /// <summary>Players in the order of their strength, from 1.</summary>
        public static PlayerType ToPlayerType(int value) => value switch
        {
            1 => PlayerType.Human,
            2 => PlayerType.AIEasy,
            3 => PlayerType.AIMedium,
            4 => PlayerType.AIHard,
            _ => PlayerType.Invalid,
        };
    }

    extension(EnumsLogic)
    {
        public static PlayerCharacterType ToPlayerCharacterType(int index) => (PlayerCharacterType)(index + 1);

        public static MapType ToMapType(int value) => (MapType)value;
    }

    extension(NewGameData_core)
    {
        public static void ResetInstance() => NewGameData_core.Instance = new NewGameData_core();
    }

    public static int ToInt(this PlayerType type) => type switch
    {
        PlayerType.Human => 1,
        PlayerType.AIEasy => 2,
        PlayerType.AIMedium => 3,
        PlayerType.AIHard => 4,
        _ => 0,
    };

    public static int ToID(this SkinType skin) => skin != SkinType.Invalid && Enum.IsDefined(skin) ? (int)skin - 1 : -1;
}
