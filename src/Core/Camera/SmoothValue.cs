namespace Core;

/// <summary>A number on its way to a goal. A new goal takes over the speed that it has, so nothing ever jerks.</summary>
internal struct SmoothValue
{
    /// <summary>A way that would end earlier than this share of its speed allows would run beyond its goal.</summary>
    private const float SteepestStart = 3;

    private float _from, _startSpeed, _seconds, _time;

    public float Value { get; private set; }
    public float Goal { get; private set; }

    /// <summary>Units a second.</summary>
    public float Speed { get; private set; }

    public readonly bool IsMoving => _time < _seconds;

    /// <summary>Stands still there at once.</summary>
    public void Set(float value)
    {
        Value = Goal = value;
        Speed = _time = _seconds = 0;
    }

    /// <summary>Starts from the present value and comes to rest at the goal.</summary>
    public void MoveTo(float goal, float seconds)
    {
        if (goal == Goal && IsMoving)
            return;
        _from = Value;
        Goal = goal;
        _startSpeed = Speed;
        _time = 0;
        var way = goal - Value;
        _seconds = _startSpeed * way > 0 ? Math.Min(seconds, SteepestStart * way / _startSpeed) : seconds;
    }

    /// <summary>Runs out from a speed, evenly slower, over a way.</summary>
    public void Glide(float speed, float way)
    {
        Speed = speed;
        Goal = Value;
        MoveTo(Value + way, speed == 0 ? 0 : SteepestStart * way / speed);
    }

    /// <summary>Comes to rest from the speed that it has.</summary>
    public void Brake(float seconds) => Glide(Speed, Speed * seconds / SteepestStart);

    public void Step(float delta)
    {
        if (!IsMoving)
            return;
        _time += delta;
        if (_time >= _seconds)
        {
            Set(Goal);
            return;
        }

        float t = _time / _seconds, way = Goal - _from, push = _startSpeed * _seconds;
        Value = _from + way * t * t * (3 - 2 * t) + push * t * (1 - t) * (1 - t);
        Speed = (way * 6 * t * (1 - t) + push * (1 - t) * (1 - 3 * t)) / _seconds;
    }
}
