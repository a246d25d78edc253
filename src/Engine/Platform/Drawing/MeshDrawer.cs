using Microsoft.Xna.Framework.Graphics;
using XnaVector3 = Microsoft.Xna.Framework.Vector3;

namespace Engine.Platform;

/// <summary>Draws meshes: contour first, then the lit body; dissolving ones through a pattern in the stencil.</summary>
internal sealed class MeshDrawer : IDisposable
{
    private readonly RasterizerState _outside = new() { CullMode = CullMode.CullClockwiseFace, ScissorTestEnable = true };
    private readonly RasterizerState _inside = new() { CullMode = CullMode.CullCounterClockwiseFace, ScissorTestEnable = true };
    private readonly BlendState _silent = new() { ColorWriteChannels = ColorWriteChannels.None };

    private readonly DepthStencilState _marking = new()
    {
        DepthBufferWriteEnable = false,
        StencilEnable = true,
        StencilFunction = CompareFunction.Always,
        ReferenceStencil = 1,
        StencilPass = StencilOperation.Replace,
    };

    // Drawing clears the stencil mark again, for the next mesh.
    private readonly DepthStencilState _marked = new()
    {
        StencilEnable = true,
        StencilFunction = CompareFunction.Equal,
        ReferenceStencil = 1,
        StencilPass = StencilOperation.Zero,
    };

    private readonly GraphicsDevice _device;
    private readonly BasicEffect _lit, _plain;
    private readonly AlphaTestEffect _pattern;
    private readonly Texture _noise = Noise();

    public MeshDrawer(GraphicsDevice device)
    {
        _device = device;
        _lit = new BasicEffect(device)
        {
            VertexColorEnabled = true,
            LightingEnabled = true,
            SpecularPower = 26,
            SpecularColor = new XnaVector3(0.5f)
        };
        _plain = new BasicEffect(device);
        _pattern = new AlphaTestEffect(device) { AlphaFunction = CompareFunction.Greater };
    }

    /// <summary>Finer light, for graphics cards; a software renderer takes much longer for it.</summary>
    public bool LightsPixels { set => _lit.PreferPerPixelLighting = value; }

    public void Begin(in Matrix4x4 view, in Matrix4x4 projection, Light light)
    {
        _lit.View = view;
        _lit.Projection = projection;
        _plain.View = view;
        _plain.Projection = projection;
        _pattern.View = view;
        _pattern.Projection = projection;
        _lit.AmbientLightColor = Xna(light.Ambient);
        Set(_lit.DirectionalLight0, light.KeyDirection, light.Key, 0.4f);
        Set(_lit.DirectionalLight1, light.FillDirection, light.Fill, 0);
        Set(_lit.DirectionalLight2, light.RimDirection, light.Rim, 0.65f);
    }

    /// <param name="view">The mesh and how it looks.</param>
    /// <param name="light">How much light reaches it.</param>
    public void Draw(MeshView view, float light = 1)
    {
        if (view.Mesh is not { Indices.Length: > 0 } mesh || view.Tint.A <= 0 || view.Dissolve >= 1)
            return;
        var drawn = DrawnMesh.Of(mesh, _device);
        Microsoft.Xna.Framework.Matrix world = view.Place.LocalToWorld;
        _device.Indices = drawn.Indices;
        _device.BlendState = view.Tint.A < 1 ? BlendState.AlphaBlend : BlendState.Opaque;
        _device.DepthStencilState = DepthStencilState.Default;
        if (view.ContourWidth > 0)
            DrawContour(view, drawn, world);

        _device.RasterizerState = _outside;
        var body = drawn.Body(view.TextureOffset, view.TextureScale);
        if (view.Dissolve > 0)
        {
            _device.DepthStencilState = _marking;
            _device.BlendState = _silent;
            DrawPattern(body, drawn, world, view, XnaVector3.One);
            _device.DepthStencilState = _marked;
            _device.BlendState = view.Tint.A < 1 ? BlendState.AlphaBlend : BlendState.Opaque;
        }

        var effect = view.Lit ? _lit : _plain;
        effect.World = world;
        effect.DiffuseColor = Xna(view.Tint * light);
        effect.Alpha = view.Tint.A;
        effect.VertexColorEnabled = true;
        effect.TextureEnabled = view.Texture is not null;
        if (view.Texture is { } texture)
        {
            effect.Texture = DrawnTexture.WholeOf(texture, _device);
            // Never anisotropic on curved meshes: a software renderer can hang for seconds in a single frame.
            _device.SamplerStates[0] = SamplerState.LinearWrap;
        }

        Draw(body, effect, drawn);
    }

    public void Dispose()
    {
        _lit.Dispose();
        _plain.Dispose();
        _pattern.Dispose();
        _noise.Drawn?.Dispose();
    }

    // The mesh pushed out along its normals; only its far side is drawn.
    private void DrawContour(MeshView view, DrawnMesh drawn, in Microsoft.Xna.Framework.Matrix world)
    {
        _device.RasterizerState = _inside;
        var hull = drawn.Hull(view.ContourWidth);
        if (view.Dissolve > 0)
        {
            DrawPattern(hull, drawn, world, view, Xna(view.Contour));
            return;
        }

        _plain.World = world;
        _plain.DiffuseColor = Xna(view.Contour);
        _plain.Alpha = view.Contour.A * view.Tint.A;
        _plain.VertexColorEnabled = _plain.TextureEnabled = false;
        Draw(hull, _plain, drawn);
    }

    private void DrawPattern(VertexBuffer vertices, DrawnMesh drawn, in Microsoft.Xna.Framework.Matrix world, MeshView view,
        XnaVector3 color)
    {
        _pattern.World = world;
        _pattern.DiffuseColor = color;
        _pattern.ReferenceAlpha = (int)(Math.Clamp(view.Dissolve, 0, 1) * 255);
        _pattern.Texture = DrawnTexture.Of(_noise, _device);
        _device.SamplerStates[0] = SamplerState.LinearWrap;
        Draw(vertices, _pattern, drawn);
    }

    private void Draw(VertexBuffer vertices, Effect effect, DrawnMesh drawn)
    {
        _device.SetVertexBuffer(vertices);
        effect.CurrentTechnique.Passes[0].Apply();
        _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, 0, drawn.Triangles);
    }

    private static void Set(DirectionalLight to, Vector3 direction, Color color, float shine)
    {
        to.Enabled = true;
        to.Direction = Vector3.Normalize(direction);
        to.DiffuseColor = Xna(color);
        to.SpecularColor = Xna(color) * shine;
    }

    private static XnaVector3 Xna(Color color) => new(color.R, color.G, color.B);

    // Cloudy thresholds that repeat without a seam, each value about equally often.
    private static Texture Noise()
    {
        const int side = 128;
        var values = new float[side * side];
        var random = new Random(7);
        foreach (var cells in (int[])[8, 16, 32, 64])
        {
            var grid = new float[cells * cells];
            for (var i = 0; i < grid.Length; i++)
                grid[i] = random.NextSingle();
            for (var i = 0; i < values.Length; i++)
            {
                float x = i % side * cells / (float)side, y = i / side * cells / (float)side;
                int left = (int)x, top = (int)y, right = (left + 1) % cells, bottom = (top + 1) % cells;
                float upper = float.Lerp(grid[top * cells + left], grid[top * cells + right], x - left);
                float lower = float.Lerp(grid[bottom * cells + left], grid[bottom * cells + right], x - left);
                values[i] += float.Lerp(upper, lower, y - top) / cells;
            }
        }

        var order = Enumerable.Range(0, values.Length).OrderBy(i => values[i]).ToArray();
        var pixels = new byte[values.Length * 4];
        Array.Fill(pixels, (byte)255);
        for (var rank = 0; rank < order.Length; rank++)
            pixels[order[rank] * 4 + 3] = (byte)(1 + rank * 254L / order.Length);
        return Texture.FromPixels(side, side, pixels, true);
    }
}
