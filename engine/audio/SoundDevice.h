#pragma once
// The machine's sound device, for the engine's own code. Without one every call does nothing: what the game hears of
// its sounds never comes from here.

#include "engine/core/Maths.h"

#include <cstdint>
#include <map>
#include <memory>
#include <vector>

namespace engine {

class AudioClip;

class SoundDevice final {
public:
    // `sink`: no device but memory, for whoever wants to look at what would be heard.
    explicit SoundDevice(bool sink = false);
    ~SoundDevice();
    bool Open() const { return _device != nullptr; }

    using Channel = unsigned;  // 0: none
    // A new channel is silent until Set. A clip that lies on the disk is read bit by bit: call Feed several times a
    // second.
    Channel Start(const std::shared_ptr<const AudioClip>& clip, int variant, double offset, bool loop);
    void Feed();
    struct Sound {
        float Gain = 0;  // up to 10
        bool InWorld = false;
        Vector3 At;
    };
    void Set(Channel channel, const Sound& sound);
    void SetPaused(Channel channel, bool paused);
    void Stop(Channel channel);
    void SetEars(Vector3 at, Vector3 forward, Vector3 up);

    std::vector<float> Hear(int frames);  // from a sink: left and right in turn

private:
    unsigned BufferOf(const AudioClip& clip, int variant);
    struct Buffers;
    struct Stream;
    void *_device = nullptr, *_context = nullptr;
    std::unique_ptr<Buffers> _buffers;
    std::map<Channel, Stream> _streams;
};

}  // namespace engine
