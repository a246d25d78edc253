using Microsoft.Xna.Framework.Graphics;
using XnaColor = Microsoft.Xna.Framework.Color;
using XnaMatrix = Microsoft.Xna.Framework.Matrix;

namespace Engine.Platform;

/// <summary>Draws parts of the window's picture with the effects that come with the library.</summary>
internal sealed class Drawer : IDisposable
{
    private const int MostQuads = 16384; // the limit of 16-bit indices
    private const int SamplesAPixel = 4;

    private static readonly VertexDeclaration Form = new(
        new VertexElement(0, VertexElementFormat.Vector3, VertexElementUsage.Position, 0),
        new VertexElement(12, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(16, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0));

    // The nearest smaller copy, chosen a little sharper: smooth steps between copies cost time and blur small pictures.
    private readonly SamplerState _clamped = new()
    {
        Filter = TextureFilter.LinearMipPoint,
        MipMapLevelOfDetailBias = -0.25f,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
    };

    private readonly SamplerState _repeated = new()
    {
        Filter = TextureFilter.LinearMipPoint,
        MipMapLevelOfDetailBias = -0.25f,
        AddressU = TextureAddressMode.Wrap,
        AddressV = TextureAddressMode.Wrap,
    };

    // Costs a graphics card nothing. Without one a single board would take longer than a frame.
    private readonly SamplerState _sharp = new()
    {
        Filter = TextureFilter.Anisotropic,
        MaxAnisotropy = 8,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
    };

    private readonly BlendState _silent = new() { ColorWriteChannels = ColorWriteChannels.None };
    private readonly BlendState _glow = new()
    {
        ColorSourceBlend = Microsoft.Xna.Framework.Graphics.Blend.One,
        ColorDestinationBlend = Microsoft.Xna.Framework.Graphics.Blend.One,
        AlphaSourceBlend = Microsoft.Xna.Framework.Graphics.Blend.One,
        AlphaDestinationBlend = Microsoft.Xna.Framework.Graphics.Blend.One
    };

    private readonly RasterizerState _insidePart = new() { CullMode = CullMode.None, ScissorTestEnable = true };

    /// <summary>The library can only clear the whole window. This does the same to a part, when it is drawn over it at depth 1.</summary>
    private readonly DepthStencilState _emptying = new()
    {
        DepthBufferFunction = CompareFunction.Always,
        StencilEnable = true,
        StencilPass = StencilOperation.Zero,
    };

    private readonly GameWindow _window;
    private readonly GraphicsDevice _device;
    private readonly SpriteEffect _flat;
    private readonly AlphaTestEffect _stamp;
    private readonly BasicEffect _world, _plain;
    private readonly MeshDrawer _meshes;
    private readonly IndexBuffer _order;
    private readonly Dictionary<(int, StencilWork), DepthStencilState> _stencils = [];
    private readonly SpriteBatch _copy;
    private readonly Texture2D _white;
    private DynamicVertexBuffer _corners;
    private RenderTarget2D? _samples, _smoothWorld, _windowCanvas;
    private int _height;
    private bool _isSmooth;

    public Drawer(GameWindow window)
    {
        _window = window;
        var device = _device = window.GraphicsDevice;
        _flat = new SpriteEffect(device);
        _copy = new SpriteBatch(device);
        _white = new Texture2D(device, 1, 1);
        _white.SetData([uint.MaxValue]);
        _stamp = new AlphaTestEffect(device) { VertexColorEnabled = true, AlphaFunction = CompareFunction.Greater, ReferenceAlpha = 127 };
        _world = new BasicEffect(device) { VertexColorEnabled = true, TextureEnabled = true };
        _plain = new BasicEffect(device) { VertexColorEnabled = true };
        _meshes = new MeshDrawer(device);
        Views = new ViewPainter(device, _meshes);
        _corners = new DynamicVertexBuffer(device, Form, 4096, BufferUsage.WriteOnly);
        _order = new IndexBuffer(device, IndexElementSize.SixteenBits, MostQuads * 6, BufferUsage.WriteOnly);
        var order = new ushort[MostQuads * 6];
        for (var i = 0; i < MostQuads; i++)
        {
            for (var k = 0; k < 6; k++)
                order[i * 6 + k] = (ushort)(i * 4 + (k < 3 ? k : (k - 1) % 4)); // 0 1 2, 2 3 0
        }

        _order.SetData(order);
    }

    public MeshDrawer Meshes => _meshes;
    public ViewPainter Views { get; }

    /// <summary>The world goes to a canvas with several samples a pixel first: smooth edges for graphics cards.</summary>
    public void BeginSmoothWorld()
    {
        _isSmooth = true;
        Begin(CanvasOfSize(ref _samples, SamplesAPixel));
    }

    /// <summary>
    /// With several samples a pixel a software renderer does not draw the edge of a part exactly. So a little more is drawn than is kept.
    /// </summary>
    public static Box WithSmoothEdge(in Box part) => new(part.X - 4, part.Y - 4, part.Width + 8, part.Height + 8);

    /// <summary>Brings what was drawn of the world to where it stays until it changes.</summary>
    public void KeepSmoothWorld(ReadOnlySpan<Box> parts)
    {
        Begin(CanvasOfSize(ref _smoothWorld, 0));
        foreach (var part in parts)
            Copy(_samples!, part);
    }

    /// <summary>What follows is drawn on the window, or on whatever keeps its picture.</summary>
    public void BeginWindow()
    {
        _isSmooth = false;
        Begin(_window.Target ?? (_window.KeepsPicture ? null : CanvasOfSize(ref _windowCanvas, 0)));
    }

    /// <summary>Brings the picture from where it is kept into the window.</summary>
    public void Show()
    {
        if (_window.Target is not null)
            return;
        _window.HasNewPicture = true;
        if (_windowCanvas is null)
            return;
        Begin(null);
        Copy(_windowCanvas, new Box(0, 0, _windowCanvas.Width, _windowCanvas.Height));
    }

    /// <summary>Leaves all canvases: the window can only be shown when it is drawn on itself.</summary>
    public void End() => _device.SetRenderTarget(_window.Target);

    /// <summary>Empties a part, in pixels from the lower left. What follows changes nothing outside of it.</summary>
    public void BeginPart(in Box part, Color background)
    {
        var area = Area(part);
        _device.ScissorRectangle = area;
        area.Inflate(1, 1); // with several samples a pixel, its own edges may miss some of them
        _copy.Begin(SpriteSortMode.Deferred, BlendState.Opaque, SamplerState.PointClamp, _emptying, _insidePart);
        _copy.Draw(_white, area, null, new XnaColor(background.R, background.G, background.B), 0, default, SpriteEffects.None, 1);
        _copy.End();
    }

    public void CopySmoothWorld(in Box part) => Copy(_smoothWorld!, part);

    /// <summary>What follows is drawn into a texture.</summary>
    public void BeginTarget(Texture texture, Color background)
    {
        texture.NotePainting();
        if (texture.Drawn is not DrawnTexture { Device: RenderTarget2D target })
        {
            texture.Release();
            target = new RenderTarget2D(_device, texture.Width, texture.Height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
            texture.Drawn = new DrawnTexture(target);
        }

        _isSmooth = false;
        Begin(target);
        _device.Clear(new XnaColor(background.R, background.G, background.B) * background.A);
    }

    /// <summary>Everything on canvases; corners in window pixels, y up.</summary>
    public void Flat(QuadList quads, int width, int height)
    {
        if (quads.ChosenCorners == 0)
            return;
        Bring(quads);
        _device.RasterizerState = _insidePart;
        _flat.TransformMatrix = XnaMatrix.CreateScale(1, -1, 1) * XnaMatrix.CreateTranslation(0, height, 0);
        _plain.Projection = XnaMatrix.CreateOrthographicOffCenter(0, width, 0, height, -1, 1);
        _stamp.Projection = XnaMatrix.CreateOrthographicOffCenter(0, width, 0, height, -1, 1);
        foreach (var batch in quads.Batches)
        {
            if (batch.Count == 0)
                continue;
            _device.DepthStencilState = StencilFor(batch);
            _device.BlendState = batch.Work == StencilWork.Test ? BlendFor(batch.Blend) : _silent;
            if (batch.Texture == Texture.None)
            {
                _plain.CurrentTechnique.Passes[0].Apply();
                Draw(batch);
                continue;
            }

            var texture = DrawnTexture.Of(batch.Texture, _device);
            if (batch.Work == StencilWork.Test)
            {
                _flat.CurrentTechnique.Passes[0].Apply();
                _device.Textures[0] = texture;
            }
            else
            {
                _stamp.Texture = texture;
                _stamp.CurrentTechnique.Passes[0].Apply();
            }

            _device.SamplerStates[0] = batch.Texture.Repeats ? _repeated : _clamped;
            Draw(batch);
        }
    }

    /// <summary>Flat pictures in the world; corners in world units.</summary>
    public void InWorld(QuadList quads, in Matrix4x4 view, in Matrix4x4 projection, bool hasMeshes)
    {
        if (quads.ChosenCorners == 0)
            return;
        Bring(quads);
        _world.View = view;
        _world.Projection = projection;
        _device.RasterizerState = _insidePart;
        _device.DepthStencilState = hasMeshes ? DepthStencilState.DepthRead : DepthStencilState.None;
        foreach (var batch in quads.Batches)
        {
            if (batch.Count == 0)
                continue;
            _device.BlendState = BlendFor(batch.Blend);
            _world.Texture = DrawnTexture.Of(batch.Texture, _device);
            _world.CurrentTechnique.Passes[0].Apply();
            _device.SamplerStates[0] = batch.Texture.Repeats
                ? _repeated
                : _isSmooth && App.HasGraphicsCard && batch.Texture.HasSmallerCopies ? _sharp : _clamped;
            Draw(batch);
        }
    }

    public void Dispose()
    {
        _flat.Dispose();
        _copy.Dispose();
        _white.Dispose();
        _samples?.Dispose();
        _smoothWorld?.Dispose();
        _windowCanvas?.Dispose();
        _stamp.Dispose();
        _world.Dispose();
        _plain.Dispose();
        _meshes.Dispose();
        Views.Dispose();
        _order.Dispose();
        _corners.Dispose();
    }

    private void Begin(RenderTarget2D? target)
    {
        _device.SetRenderTarget(target);
        _height = target?.Height ?? _window.Height;
    }

    /// <summary>As large as what is drawn. It keeps its picture, or parts of it could not be drawn.</summary>
    private RenderTarget2D CanvasOfSize(ref RenderTarget2D? canvas, int samples)
    {
        if (canvas?.Width == Screen.Width && canvas.Height == Screen.Height)
            return canvas;
        canvas?.Dispose();
        return canvas = new RenderTarget2D(_device, Screen.Width, Screen.Height, false, SurfaceFormat.Color,
            DepthFormat.Depth24Stencil8, samples, RenderTargetUsage.PreserveContents);
    }

    private void Copy(RenderTarget2D canvas, in Box part)
    {
        var area = Area(part);
        _copy.Begin(SpriteSortMode.Deferred, BlendState.Opaque, SamplerState.PointClamp, DepthStencilState.None);
        _copy.Draw(canvas, area, area, XnaColor.White);
        _copy.End();
    }

    /// <summary>The library counts from the upper left.</summary>
    private Microsoft.Xna.Framework.Rectangle Area(in Box part) =>
        new((int)part.X, _height - (int)part.Top, (int)part.Width, (int)part.Height);

    private void Bring(QuadList quads)
    {
        if (_corners.VertexCount < quads.ChosenCorners)
        {
            _corners.Dispose();
            _corners = new DynamicVertexBuffer(_device, Form, quads.Chosen.Length, BufferUsage.WriteOnly);
        }

        _corners.SetData(quads.Chosen, 0, quads.ChosenCorners, SetDataOptions.Discard);
        _device.SetVertexBuffer(_corners);
        _device.Indices = _order;
    }

    private void Draw(in FlatBatch batch)
    {
        for (var first = 0; first < batch.Count; first += MostQuads * 4)
            _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, batch.First + first, 0,
                Math.Min(batch.Count - first, MostQuads * 4) / 2);
    }

    private BlendState BlendFor(Blend blend) => blend switch
    {
        Blend.Add => _glow,
        Blend.None => BlendState.Opaque,
        _ => BlendState.AlphaBlend,
    };

    private DepthStencilState StencilFor(in FlatBatch batch)
    {
        if (batch.Stencil == 0)
            return DepthStencilState.None;
        if (_stencils.TryGetValue((batch.Stencil, batch.Work), out var state))
            return state;
        return _stencils[(batch.Stencil, batch.Work)] = new DepthStencilState
        {
            DepthBufferEnable = false,
            DepthBufferWriteEnable = false,
            StencilEnable = true,
            StencilFunction = CompareFunction.Equal,
            ReferenceStencil = batch.Work == StencilWork.Raise ? batch.Stencil - 1 : batch.Stencil,
            StencilPass = batch.Work switch
            {
                StencilWork.Raise => StencilOperation.Increment,
                StencilWork.Lower =>
                StencilOperation.Decrement,
                _ => StencilOperation.Keep
            },
        };
    }
}
