using Microsoft.Xna.Framework.Graphics;
using XnaColor = Microsoft.Xna.Framework.Color;
using XnaMatrix = Microsoft.Xna.Framework.Matrix;

namespace Engine.Platform;

/// <summary>Draws on the graphics device with the effects that come with the library.</summary>
internal sealed class Drawer : IDisposable
{
    private const int MostQuads = 16384; // the limit of 16-bit indices
    private const int Samples = 4;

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

    private readonly GraphicsDevice _device;
    private readonly SpriteEffect _flat;
    private readonly AlphaTestEffect _stamp;
    private readonly BasicEffect _world, _plain;
    private readonly MeshDrawer _meshes;
    private readonly IndexBuffer _order;
    private readonly Dictionary<(int, StencilWork), DepthStencilState> _stencils = [];
    private readonly SpriteBatch _copy;
    private DynamicVertexBuffer _corners;
    private RenderTarget2D? _canvas;
    private bool _isSmooth;

    public Drawer(GraphicsDevice device)
    {
        _device = device;
        _flat = new SpriteEffect(device);
        _copy = new SpriteBatch(device);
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

    /// <param name="background">Where nothing is drawn.</param>
    /// <param name="smooth">The world goes to a canvas with several samples a pixel first: smooth edges for graphics cards.</param>
    public void Begin(Color background, bool smooth)
    {
        _isSmooth = smooth;
        if (smooth)
            _device.SetRenderTarget(WorldCanvas());
        _device.Clear(ClearOptions.Target | ClearOptions.DepthBuffer | ClearOptions.Stencil,
            new XnaColor(background.R, background.G, background.B), 1, 0);
    }

    /// <summary>What follows, up to <see cref="EndTarget"/>, is drawn into a texture.</summary>
    public void BeginTarget(Texture texture, Color background)
    {
        if (texture.Drawn is not DrawnTexture { Device: RenderTarget2D target })
        {
            texture.Release();
            target = new RenderTarget2D(_device, texture.Width, texture.Height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
            texture.Drawn = new DrawnTexture(target);
        }

        _device.SetRenderTarget(target);
        _device.Clear(new XnaColor(background.R, background.G, background.B) * background.A);
    }

    public void EndTarget() => _device.SetRenderTarget(GameWindow.Current?.Target);

    public void EndWorld()
    {
        if (!_isSmooth)
            return;
        _device.SetRenderTarget(null);
        _device.Clear(ClearOptions.DepthBuffer | ClearOptions.Stencil, XnaColor.Black, 1, 0);
        _copy.Begin(SpriteSortMode.Deferred, BlendState.Opaque, SamplerState.PointClamp, DepthStencilState.None);
        _copy.Draw(_canvas, Microsoft.Xna.Framework.Vector2.Zero, XnaColor.White);
        _copy.End();
    }

    /// <summary>Everything on canvases; corners in window pixels, y up.</summary>
    public void Flat(Vertex[] corners, int count, List<FlatBatch> batches, int width, int height)
    {
        if (count == 0)
            return;
        Bring(corners, count);
        _device.RasterizerState = RasterizerState.CullNone;
        _flat.TransformMatrix = XnaMatrix.CreateScale(1, -1, 1) * XnaMatrix.CreateTranslation(0, height, 0);
        _plain.Projection = XnaMatrix.CreateOrthographicOffCenter(0, width, 0, height, -1, 1);
        _stamp.Projection = XnaMatrix.CreateOrthographicOffCenter(0, width, 0, height, -1, 1);
        foreach (var batch in batches)
        {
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
    public void InWorld(Vertex[] corners, int count, List<FlatBatch> batches, in Matrix4x4 view, in Matrix4x4 projection, bool hasMeshes)
    {
        if (count == 0)
            return;
        Bring(corners, count);
        _world.View = view;
        _world.Projection = projection;
        _device.RasterizerState = RasterizerState.CullNone;
        _device.DepthStencilState = hasMeshes ? DepthStencilState.DepthRead : DepthStencilState.None;
        foreach (var batch in batches)
        {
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
        _canvas?.Dispose();
        _stamp.Dispose();
        _world.Dispose();
        _plain.Dispose();
        _meshes.Dispose();
        Views.Dispose();
        _order.Dispose();
        _corners.Dispose();
    }

    private RenderTarget2D WorldCanvas()
    {
        var (width, height) = (_device.PresentationParameters.BackBufferWidth, _device.PresentationParameters.BackBufferHeight);
        if (_canvas?.Width == width && _canvas.Height == height)
            return _canvas;
        _canvas?.Dispose();
        return _canvas = new RenderTarget2D(_device, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8, Samples,
            RenderTargetUsage.DiscardContents);
    }

    private void Bring(Vertex[] corners, int count)
    {
        if (_corners.VertexCount < count)
        {
            _corners.Dispose();
            _corners = new DynamicVertexBuffer(_device, Form, corners.Length, BufferUsage.WriteOnly);
        }

        _corners.SetData(corners, 0, count, SetDataOptions.Discard);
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
