#pragma once
// A sound or a piece of music, made from content/sounds/FOLDER/NAME.json (docs/sounds.md). Its length is exact and
// known at once; the samples are made on another thread, or when first heard.

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace engine {

class AudioClip final {
public:
    static constexpr int Rate = 44100;  // samples a second

    // None, with a log line, for an unknown name.
    static std::shared_ptr<AudioClip> Load(const std::string& name);
    AudioClip(std::string name, const std::string& text);
    ~AudioClip();
    AudioClip(const AudioClip&) = delete;

    const std::string& Name() const { return _name; }                      // the last part: "Wood"
    double Length() const { return static_cast<double>(_frames) / Rate; }  // seconds
    std::int64_t Frames() const { return _frames; }
    int Channels() const { return _channels; }  // 2 for music, which is heard the same everywhere

    // Interleaved. Waits for them if they aren't ready.
    const std::vector<std::int16_t>& Samples() const;

private:
    struct Making;
    std::string _name;
    std::int64_t _frames = 0;
    int _channels = 1;
    std::unique_ptr<Making> _making;
};

}  // namespace engine
