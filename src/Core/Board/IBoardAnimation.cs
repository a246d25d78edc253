namespace Core;

/// <summary>An effect plays once and reports its end; a loop goes on for ever.</summary>
public enum AnimationType { NoType = 0, Effect = 1, Looped = 2 }

public enum AnimationState { Absence = 0, Off = 1, On = 2, Paused = 3 }

/// <summary>The groups by which animations are stopped and started.</summary>
[Flags]
public enum BoardAnimationType { InvalidType = 0, OnBoard = 1, OnBoardCanPause = 2 }

/// <summary>Something on a board that moves by itself.</summary>
public interface IBoardAnimation
{
    event Action<IBoardAnimation>? OnMainAnimationCompleted;

    AnimationType GetMainAnimationType();

    void SwitchMainAnimationToState(AnimationState state);

    void PlayMainAnimationFromRandomMoment();

    BoardAnimationType GetBoardAnimationType();

    void Setup();
}
