using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The machine of a factory line: where goods go in and come out, and how fast its parts move. It gathers speed and slows down.
/// </summary>
/// <param name="loopSound">Hums while its parts move.</param>
/// <param name="workSound">Whenever it gets something between its blades.</param>
public abstract class FactoryMachineCtrller(string loopSound, string workSound = "") : SceneComponent
{
    /// <summary>The speed at which parts move as they were made, in degrees a second.</summary>
    const float NaturalSpeed = Define.FACTORY_BASE_SPD * 0.5f;

    [Authored] public bool m_IsRunning;
    [Authored] public float m_MaxSpeed;
    /// <summary>Goods land at the first, leave the machine at the second and the belt at the third.</summary>
    [Authored] public Transform m_TrsIn = null!, m_TrsOut = null!, m_TrsEnd = null!;
    /// <summary>Goods vanish at the first, which is the middle of the machine, and what was made of them appears at the second.</summary>
    [Authored] public ClippingPlane m_CutInPlane = null!, m_CutOutPlane = null!;
    /// <summary>While something is between its blades.</summary>
    [Authored] public List<ParticleSystem> m_MachineEffs = [];
    /// <summary>From the chimney, as long as it runs.</summary>
    [Authored] public ParticleSystem? Smoke;

    float m_Speed, m_TargetSpeed;
    int m_MachineAudioId;
    PartClock? parts;

    public Vector3 inPos => m_TrsIn.Position;
    public Vector3 middlePos => m_CutInPlane.Transform.Position;
    public Vector3 outPos => m_TrsOut.Position;
    public Vector3 endPos => m_TrsEnd.Position;
    public ClippingPlane clippingPlaneIn => m_CutInPlane;
    public ClippingPlane clippingPlaneOut => m_CutOutPlane;
    public bool isRunning => m_IsRunning;

    protected override void OnCreated()
    {
        parts = Object.GetAllBelow<MeshRenderer>(includeInactive: true).Find(part => part.PartClock != null)?.PartClock;
        parts?.Run(0);
    }

    public void SetMachineState(bool running)
    {
        m_IsRunning = running;
        UpdateMaxSpeed(m_MaxSpeed);
        if (running)
            Smoke?.Play();
        else
        {
            Smoke?.Stop();
            SetEffectShow(false);
        }
    }

    public void UpdateMaxSpeed(float speed)
    {
        m_MaxSpeed = speed;
        m_TargetSpeed = m_IsRunning ? speed : 0;
    }

    public void TickMachine(float deltaTime)
    {
        Hum();
        if (m_MaxSpeed == 0)
            return;
        m_Speed += (m_TargetSpeed - m_Speed) * Math.Clamp(deltaTime, 0, 1);
        parts?.Run(m_Speed / NaturalSpeed);
    }

    void Hum()
    {
        if (MathF.Abs(m_Speed) <= 0.1f)
        {
            if (m_MachineAudioId > 0)
                AudioMgr.S.Pause(m_MachineAudioId);
        }
        else if (m_MachineAudioId != 0)
            AudioMgr.S.Resume(m_MachineAudioId);
        else
            m_MachineAudioId = AudioMgr.S.PlaySound3D(loopSound, Object, 8, 16, loop: true);
    }

    public void SetEffectShow(bool show)
    {
        foreach (var effect in m_MachineEffs)
            if (show)
                effect.Play();
            else
                effect.Stop();
        if (!show)
            return;
        AudioMgr.S.PlaySound3D(workSound, Object, 6, 10);
        Jolt(new(0.015f, -0.04f, 0.015f), 0.3f);
    }

    /// <summary>It changes its size for a moment.</summary>
    public void Jolt(Vector3 by, float seconds)
    {
        Tweens.Kill(Transform, complete: true);
        Transform.PunchScale(by, seconds);
    }
}

/// <summary>Bends and planes staves.</summary>
public class FactoryMachine_Barrel() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE4);

/// <summary>Trims panels.</summary>
public class FactoryMachine_Box() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE4);

/// <summary>Cuts beams from peeled logs.</summary>
public class FactoryMachine_Canting() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE1);

/// <summary>Chops peeled logs into blocks.</summary>
public class FactoryMachine_Cube() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE4);

/// <summary>Peels logs.</summary>
public class FactoryMachine_Debarker() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE1, AudioID.AUDIO_DEBARK);

/// <summary>Polishes boards.</summary>
public class FactoryMachine_Refiner() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE4);

/// <summary>Cuts beams into boards.</summary>
public class FactoryMachine_Resawing() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE2, AudioID.AUDIO_SAW);
