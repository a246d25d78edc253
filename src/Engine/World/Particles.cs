/*
 * Emits, moves and draws small sprites from a fixed pool in each emitter. An emitter that is
 * switched on enters the shared list Shown, and ParticlesPart steps that list by the frame's time.
 * A step first ages and moves what flies, then emits what has become due. Drawing is apart from
 * this: one Paint makes quads for a canvas, the other quads that face the camera in the world.
 * Live particles fill the first _count slots of the pool, and all loops rely on that.
 */
using Engine.Platform;

namespace Engine;

/// <summary>A small emitter of flying sprites. It runs by the engine's clock whether anyone sees it or not.</summary>
public class Particles : Component, ICopyState
{
    /// <summary>
    /// When the pool is full, Emit drops the rest instead of growing it.
    /// </summary>
    private const int Most = 200;

    internal static readonly List<Particles> Shown = [];

    private struct Particle
    {
        /// <summary>
        /// In the emitter's own space. The world's Paint applies the object's matrix, so particles
        /// in flight follow the emitter when it moves.
        /// </summary>
        public Vector3 Place, Speed;
        /// <summary>
        /// Age is in seconds, Turn in radians and TurnSpeed in radians a second.
        /// </summary>
        public float Age, Turn, TurnSpeed, Size;
    }

    /// <summary>
    /// Slots from _count on may hold old particles. The order changes when one dies, so an index
    /// does not identify a particle.
    /// </summary>
    private readonly Particle[] _all = new Particle[Most];
    private Random? _random;
    /// <summary>
    /// _time runs since the start or the last loop; _due holds the fraction of a particle still
    /// owed.
    /// </summary>
    private float _time, _due;
    private int _count;

    /// <summary>How long it emits, in seconds.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>How long each particle lives, in seconds.</summary>
    public float Lifetime { get; set; } = 1;

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Particles at the start.</summary>
    public int Burst { get; set; }
    public bool Loop { get; set; }
    public float Speed { get; set; } = 1;
    public float Size { get; set; } = 0.1f;

    /// <summary>Degrees a second around the emitter's axis.</summary>
    public float Spin { get; set; }
    public Gradient Colors { get; set; } = new(Color.White, Color.White.WithAlpha(0));
    public Sprite? Sprite { get; set; }

    /// <summary>Flies on a canvas, in its units, instead of in the world.</summary>
    public bool InUi { get; set; }

    /// <summary>Begins emitting when it becomes active.</summary>
    public bool PlayOnStart { get; set; } = true;

    /// <summary>It still emits.</summary>
    public bool IsPlaying { get; private set; }
    public bool IsStopped => !IsPlaying;

    /// <summary>It emits, or some particles are still flying.</summary>
    public bool IsAlive => IsPlaying || _count > 0;

    /// <summary>Starts the emission anew; what flies flies on.</summary>
    public void Play()
    {
        if (!IsOn)
            return;
        IsPlaying = true;
        _time = 0;
        _due = 0;
        // The burst comes with Play only; a new round of a loop does not repeat it.
        Emit(Burst);
    }

    /// <summary>Everything is gone at once.</summary>
    public void Clear()
    {
        IsPlaying = false;
        _count = 0;
    }

    internal static void StepAll()
    {
        for (var i = 0; i < Shown.Count; i++)
            Shown[i].Step(Time.Delta);
    }

    internal override void SwitchedOn()
    {
        Shown.Add(this);
        if (InUi && Rect is { } rect)
            rect.Flat.Particles = this;
        if (PlayOnStart)
            Play();
    }

    internal override void SwitchedOff()
    {
        Shown.Remove(this);
        // Another emitter may have taken the place on this rect, and it must not be removed.
        if (Rect is { } rect && rect.Flat.Particles == this)
            rect.Flat.Particles = null;
        // Nothing stays frozen in the air: when switched on again, the emitter begins empty.
        Clear();
    }

    private void Step(float delta)
    {
        if (!IsAlive)
            return;
        // One angle serves all particles in this step: a Spin of 90 over 0.1 seconds turns them by
        // 9 degrees.
        var (sine, cosine) = MathF.SinCos(Spin * delta * MathF.PI / 180);
        // Backwards, because a dead particle is replaced by the last live one, which has then
        // already been moved in this step.
        for (var i = _count - 1; i >= 0; i--)
        {
            ref var p = ref _all[i];
            p.Age += delta;
            if (p.Age >= Lifetime)
            {
                // With three alive and the first one dead, slot 2 is copied into slot 0 and _count
                // becomes 2. If the dead one is the last, it only copies itself.
                p = _all[--_count];
                continue;
            }

            p.Place += p.Speed * delta;
            p.Turn += p.TurnSpeed * delta;
            // The speed turns along with the place, so the whole path swings around the axis.
            if (Spin != 0)
                (p.Place, p.Speed) = (Turned(p.Place), Turned(p.Speed));
        }

        // Comes after the movement, so that particles live to their end when the emission is over.
        if (!IsPlaying)
            return;
        _time += delta;
        _due += Rate * delta;
        // Only whole particles are emitted: a Rate of 10 over 0.25 seconds makes 2.5 due, so two
        // come and 0.5 waits. What a full pool drops is subtracted too, so no backlog builds up.
        Emit((int)_due);
        _due -= (int)_due;
        if (_time < Duration)
            return;
        if (Loop)
            _time -= Duration;
        else
            IsPlaying = false;

        // Around z on a canvas, around y in the world.
        Vector3 Turned(Vector3 v) => InUi
            ? new Vector3(v.X * cosine - v.Y * sine, v.X * sine + v.Y * cosine, v.Z)
            : new Vector3(v.X * cosine + v.Z * sine, v.Y, v.Z * cosine - v.X * sine);
    }

    private void Emit(int number)
    {
        // Made at the first emission and then kept, so a later Play continues the sequence. The
        // seed is the same for all emitters, and the order of the draws below decides how each
        // particle looks.
        _random ??= new Random(EngineHost.Seed + 1);
        for (; number > 0 && _count < Most; number--)
        {
            var (sine, cosine) = MathF.SinCos(_random.NextSingle() * MathF.Tau);
            var up = InUi ? 0 : _random.NextSingle();
            // Makes the direction one unit long: an up of 0.6 leaves 0.8 for the side. In the
            // world, directions fill the upper half of a sphere; on a canvas up is 0 and they form
            // a circle.
            var side = MathF.Sqrt(1 - up * up);
            // Place and Age are left at zero, so each starts at the emitter's origin. Speeds vary
            // from half to full, sizes from 0.6 to full.
            _all[_count++] = new Particle
            {
                Speed = (InUi ? new Vector3(cosine, sine, 0) : new Vector3(cosine * side, up, sine * side)) * Speed
                    * (0.5f + _random.NextSingle() / 2),
                Turn = _random.NextSingle() * MathF.Tau,
                TurnSpeed = (_random.NextSingle() - 0.5f) * 6,
                Size = Size * (0.6f + _random.NextSingle() * 0.4f),
            };
        }
    }

    internal void Paint(FlatPainter painter)
    {
        var area = Sprite?.Area ?? default;
        for (var i = 0; i < _count; i++)
        {
            ref readonly var p = ref _all[i];
            var (sine, cosine) = MathF.SinCos(p.Turn);
            // x and y are half edges of the turned square, so Size is its full side.
            Vector2 x = new Vector2(cosine, sine) * p.Size / 2, y = new Vector2(-sine, cosine) * p.Size / 2, at = new(p.Place.X, p.Place.Y);
            painter.Quad(Sprite?.Texture, at - x - y, at - x + y, at + x + y, at + x - y,
                new(area.X, area.Top), new(area.X, area.Y), new(area.Right, area.Y), new(area.Right, area.Top),
                Colors.At(p.Age / Lifetime));
        }
    }

    /// <param name="painter">Takes the quads.</param>
    /// <param name="right">Of the camera, one unit long.</param>
    /// <param name="up">Of the camera, one unit long.</param>
    internal void Paint(WorldPainter painter, Vector3 right, Vector3 up)
    {
        var place = Place.LocalToWorld;
        var area = Sprite?.Area ?? default;
        for (var i = 0; i < _count; i++)
        {
            ref readonly var p = ref _all[i];
            var (sine, cosine) = MathF.SinCos(p.Turn);
            // Built from the camera's axes, so the square faces it. Only the middle goes through
            // the object's matrix; its scale spreads the particles but does not enlarge them.
            Vector3 x = (right * cosine + up * sine) * (p.Size / 2), y = (up * cosine - right * sine) * (p.Size / 2),
                at = Vector3.Transform(p.Place, place);
            painter.Quad(Sprite?.Texture, area, Blend.Alpha, Vertex.Pack(Colors.At(p.Age / Lifetime)), at - x - y, at - x + y,
                at + x + y, at + x - y);
        }
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        // Only settings are copied; particles in flight, the clock and the random sequence stay
        // behind.
        var c = (Particles)copy;
        c.Duration = Duration;
        c.Lifetime = Lifetime;
        c.Rate = Rate;
        c.Burst = Burst;
        c.Loop = Loop;
        c.PlayOnStart = PlayOnStart;
        c.Speed = Speed;
        c.Size = Size;
        c.Spin = Spin;
        c.Colors = Colors;
        c.Sprite = Sprite;
        c.InUi = InUi;
    }
}

/// <summary>Moves all particles in the frame.</summary>
internal sealed class ParticlesPart : IFramePhase
{
    public void Run(Phase phase) => Particles.StepAll();
}
