#pragma once
// A sound or a piece of music, made from content/sounds/FOLDER/NAME.json (docs/sounds.md). Its length is exact and
// known at once; the samples are made on another thread.

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace engine {

class AudioClip final {
public:
    static constexpr int Rate = 44100;  // samples a second

    // None for an unknown name. Clips are resources too: Get<AudioClip>("World/Wind").
    static std::shared_ptr<AudioClip> Load(const std::string& name);
    AudioClip(std::string name, const std::string& text);
    ~AudioClip();
    AudioClip(const AudioClip&) = delete;

    const std::string& Name() const { return _name; }                      // the last part: "Wood"
    double Length() const { return static_cast<double>(_frames) / Rate; }  // seconds
    std::int64_t Frames() const { return _frames; }
    int Channels() const { return _channels; }  // 2 for music, which is heard the same everywhere
    int Variants() const { return _variants; }  // a sound that varies has several, of equal length

    bool Ready() const;
    std::vector<std::int16_t> Samples(int variant = 0) const;  // interleaved; waits until they are ready
    std::shared_ptr<const void> Hold() const;                  // the samples live as long as this

    // A long piece is read bit by bit from the disk.
    bool OnDisk() const;
    std::vector<std::int16_t> Read(std::int64_t frame, std::int64_t count) const;  // fewer at its end

private:
    struct Making;
    std::string _name;
    std::int64_t _frames;
    int _channels, _variants;
    std::shared_ptr<Making> _making;
};

}  // namespace engine
