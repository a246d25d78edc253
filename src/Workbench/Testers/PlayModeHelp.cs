namespace Workbench.Testers;

/// <summary>What tests that run inside the engine ask of <see cref="TestHelper_core"/>, which itself knows no scenes.</summary>
public static class PlayModeHelp
{
    extension(TestHelper_core)
    {
        public static void SetupPlaymodeTests() => TestHelper_core.testType = TestHelper_core.TestType.PlayMode;

        public static void SetupEditModeTests() => TestHelper_core.testType = TestHelper_core.TestType.EditMode;

        public static void SetGameDataForNextTest(NewGameData_core gameData) => TestHelper_core.GameDataForNextTest = gameData;

        public static void ClearGameDataForNextTest() => TestHelper_core.GameDataForNextTest = null;

        public static Routine InitScene(string sceneName)
        {
            var load = Scenes.LoadAsync(sceneName);
            yield return Wait.While(() => !load.IsDone);
        }

        /// <summary>A text that shrinks counts at its least size. False where there is no such label.</summary>
        public static bool CheckIfTextFits(string objectName)
        {
            if (SceneQuery.Find(objectName)?.Get<Label>() is not { Rect.Size: var box } label)
                return false;
            var wanted = new Vector2(label.MeasureWidth(label.Text), label.MeasureHeight(label.Text, box.X));
            if (label.BestFit)
                wanted *= label.BestFitMin / label.Size;
            return wanted.X <= box.X && wanted.Y <= box.Y;
        }
    }
}
