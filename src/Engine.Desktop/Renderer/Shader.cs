/*
 * Builds an OpenGL program from a vertex and a fragment source and sets its uniforms by name. The
 * constructor compiles, links, ties the World block to binding 0 and gives the shared textures
 * their units. Afterwards Use must come before Set, since Set writes to whichever program is
 * current. Locations come from Place, which asks the driver once for a name and remembers the
 * answer.
 */
using System;
using System.Collections.Generic;
using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>A compiled program that remembers where its inputs are.</summary>
public sealed unsafe class Shader : IDisposable
{
    /// <summary>Fixed places of the textures that all shaders share; those of materials come after them.</summary>
    public const int ShadowUnit = 0, BonesUnit = 1, LightsUnit = 2, FirstFreeUnit = 3;

    /// <summary>No shader reads it: textures are made here, also while those of a material are being laid out.</summary>
    internal const int WorkUnit = 15;

    readonly GL gl;
    readonly uint program;
    readonly Dictionary<string, int> inputs = [];

    public Shader(GL gl, string name, string vertex, string fragment)
    {
        this.gl = gl;
        program = gl.CreateProgram();
        var first = Compile(ShaderType.VertexShader, vertex, name);
        var second = Compile(ShaderType.FragmentShader, fragment, name);
        gl.AttachShader(program, first);
        gl.AttachShader(program, second);
        gl.LinkProgram(program);
        // Both are still attached, so this only marks them; the driver frees them together with
        // the program.
        gl.DeleteShader(first);
        gl.DeleteShader(second);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"The shader {name} does not fit together: {gl.GetProgramInfoLog(program)}");
        var world = gl.GetUniformBlockIndex(program, "World");
        if (world != uint.MaxValue)
            gl.UniformBlockBinding(program, world, 0);
        // Uniforms reach only the current program but stay stored in it, so the texture units need
        // setting just once. The program is left current.
        Use();
        Set("shadow", ShadowUnit);
        Set("bones", BonesUnit);
        Set("lightMap", LightsUnit);
        BoneRange = Place("boneRange");
    }

    internal int BoneRange { get; }

    uint Compile(ShaderType type, string source, string name)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"The {type} of {name} has faults: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }

    public void Use() => gl.UseProgram(program);

    public void Set(string input, int value) => gl.Uniform1(Place(input), value);
    public void Set(string input, float value) => gl.Uniform1(Place(input), value);
    public void Set(string input, Vector2 value) => gl.Uniform2(Place(input), value.X, value.Y);
    public void Set(string input, Vector3 value) => gl.Uniform3(Place(input), value.X, value.Y, value.Z);
    public void Set(string input, Vector4 value) => gl.Uniform4(Place(input), value.X, value.Y, value.Z, value.W);
    /// <summary>
    /// Passed without transposing: rows here become columns in GLSL, so matrix times vector there
    /// equals vector times matrix here.
    /// </summary>
    public void Set(string input, Matrix4x4 value) => gl.UniformMatrix4(Place(input), 1, false, (float*)&value);

    /// <summary>-1 for an input that the shader does not have; setting it does nothing.</summary>
    public int Place(string input)
    {
        // A missing input's -1 is remembered as well, so it costs no second question to the
        // driver.
        if (!inputs.TryGetValue(input, out var place))
            inputs[input] = place = gl.GetUniformLocation(program, input);
        return place;
    }

    public void Dispose() => gl.DeleteProgram(program);
}
