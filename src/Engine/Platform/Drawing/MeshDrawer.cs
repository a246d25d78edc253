/*
 * Draws meshes through two effects, one with lighting and one without. Begin hands the camera to
 * both and the three lights to the lit one, so it has to run before the Draw calls that rely on
 * them. Draw gets its buffers from DrawnMesh, sets the device's states, lets DrawContour lay down
 * the hull if the contour has a width, and then draws the body. Both rasterizer states keep the
 * scissor test on, so the rectangle already set on the device bounds the result.
 */
using Microsoft.Xna.Framework.Graphics;
using XnaVector3 = Microsoft.Xna.Framework.Vector3;

namespace Engine.Platform;

/// <summary>Draws meshes: contour first, then the lit body.</summary>
internal sealed class MeshDrawer : IDisposable
{
    private readonly RasterizerState _outside = new() { CullMode = CullMode.CullClockwiseFace, ScissorTestEnable = true };
    private readonly RasterizerState _inside = new() { CullMode = CullMode.CullCounterClockwiseFace, ScissorTestEnable = true };
    private readonly GraphicsDevice _device;
    private readonly BasicEffect _lit, _plain;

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
    }

    /// <summary>Finer light, for graphics cards; a software renderer takes much longer for it.</summary>
    public bool LightsPixels { set => _lit.PreferPerPixelLighting = value; }

    public void Begin(in Matrix4x4 view, in Matrix4x4 projection, Light light)
    {
        _lit.View = view;
        _lit.Projection = projection;
        _plain.View = view;
        _plain.Projection = projection;
        _lit.AmbientLightColor = Xna(light.Ambient);
        Set(_lit.DirectionalLight0, light.KeyDirection, light.Key, 0.4f);
        Set(_lit.DirectionalLight1, light.FillDirection, light.Fill, 0);
        Set(_lit.DirectionalLight2, light.RimDirection, light.Rim, 0.65f);
    }

    /// <param name="view">The mesh and how it looks.</param>
    /// <param name="opacity">Below 1 the ground shines through.</param>
    /// <param name="light">How much light reaches it.</param>
    public void Draw(MeshView view, float opacity, float light = 1)
    {
        // Leaves before any buffers are made for a mesh without triangles or one that is fully
        // clear.
        if (view.Mesh is not { Indices.Length: > 0 } mesh || opacity <= 0)
            return;
        var drawn = DrawnMesh.Of(mesh, _device);
        Microsoft.Xna.Framework.Matrix world = view.Place.LocalToWorld;
        _device.Indices = drawn.Indices;
        _device.BlendState = opacity < 1 ? BlendState.AlphaBlend : BlendState.Opaque;
        _device.DepthStencilState = DepthStencilState.Default;
        if (view.ContourWidth > 0)
            DrawContour(view, opacity, drawn, world);

        // The far side of the hull lies behind the body, so the body passes the depth test and
        // covers it, except for the rim that reaches past its outline.
        _device.RasterizerState = _outside;
        var body = drawn.Body(view.TextureOffset, view.TextureScale);
        var effect = view.Lit ? _lit : _plain;
        effect.World = world;
        effect.DiffuseColor = Xna(view.Tint * light);
        // BasicEffect multiplies the color by this alpha, which is the form that AlphaBlend
        // expects.
        effect.Alpha = opacity;
        // DrawContour may just have turned this off on the same _plain effect, so it is set again
        // for each body.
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
    }

    // The mesh pushed out along its normals; only its far side is drawn.
    private void DrawContour(MeshView view, float opacity, DrawnMesh drawn, in Microsoft.Xna.Framework.Matrix world)
    {
        _device.RasterizerState = _inside;
        _plain.World = world;
        _plain.DiffuseColor = Xna(view.Contour);
        // The contour fades along with the body: its own alpha of 0.5 at an opacity of 0.5 gives
        // 0.25.
        _plain.Alpha = view.Contour.A * opacity;
        _plain.VertexColorEnabled = _plain.TextureEnabled = false;
        Draw(drawn.Hull(view.ContourWidth), _plain, drawn);
    }

    private void Draw(VertexBuffer vertices, Effect effect, DrawnMesh drawn)
    {
        _device.SetVertexBuffer(vertices);
        // Apply brings the effect's properties to the device, so they must all be set by now.
        effect.CurrentTechnique.Passes[0].Apply();
        _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, 0, drawn.Triangles);
    }

    /// <summary>
    /// The highlight is scaled twice, here by shine and in the effect by its SpecularColor of 0.5:
    /// the key light's 0.4 ends as 0.2 of its color, and the fill light's 0 leaves none.
    /// </summary>
    private static void Set(DirectionalLight to, Vector3 direction, Color color, float shine)
    {
        to.Enabled = true;
        to.Direction = Vector3.Normalize(direction);
        to.DiffuseColor = Xna(color);
        to.SpecularColor = Xna(color) * shine;
    }

    private static XnaVector3 Xna(Color color) => new(color.R, color.G, color.B);
}
