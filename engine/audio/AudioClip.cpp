/*
 * Makes sounds from their text and keeps the samples on disk. The constructor works out the size
 * and queues Making::Run, which loads nothing that is kept already and makes the rest. Samples and
 * OnDisk wait for its promise, while Ready only looks. Read streams from the open file, so it
 * needs an OnDisk that returned true.
 */
#include "engine/audio/AudioClip.h"

#include "engine/audio/Synth.h"
#include "engine/scene/Resources.h"
#include "engine/shapes/Workshop.h"

#include <algorithm>
#include <future>

namespace engine {
namespace {

// Part of each hash, so raising it leaves the files kept before unused.
constexpr int synthVersion = 4;              // raised when the same text comes to sound different
// Counted over all channels: 600,000 stereo frames are 1,200,000 samples and thus long.
constexpr std::size_t longSize = 1'000'000;  // samples

using Samples = std::vector<std::int16_t>;

}  // namespace

struct AudioClip::Making {
    std::string Text, Place;
    engine::Recipe Recipe;
    std::promise<std::vector<engine::Samples>> Promise;  // empty ones lie on the disk alone
    std::shared_future<std::vector<engine::Samples>> Made = Promise.get_future().share();
    std::ifstream OnDisk;  // stays open, so it may be deleted meanwhile

    void Run() {
        const Proof proof(Place);
        const Synth synth(Recipe);
        std::vector<engine::Samples> all(static_cast<std::size_t>(synth.Variants()));
        const std::size_t size = static_cast<std::size_t>(synth.Frames() * synth.Channels());
        // There is one stream to keep open, so only a sound with a single variant can be long.
        const bool isLong = size > longSize && synth.Variants() == 1;
        const auto isKept = [&](int variant) {
            std::ifstream file = Open(variant, size);
            const bool is = file.is_open();
            if (isLong) OnDisk = std::move(file);
            return is;
        };
        std::vector<int> made;
        // A kept variant stays empty in `all`, which tells Samples to look on the disk.
        for (int variant = 0; variant < synth.Variants(); ++variant)
            if (!isKept(variant)) all[static_cast<std::size_t>(variant)] = synth.Make(variant), made.push_back(variant);
        if (!made.empty() && !workshop::Ending()) Recipe.ReportUnread(Place);
        if (Recipe && !Recipe["layers"] && !Recipe["parts"]) Proof::Fault("it has no layers: it is silent");
        for (const int variant : made) {
            engine::Samples& samples = all[static_cast<std::size_t>(variant)];
            // Sounds with faults aren't kept.
            if (proof.Clean())
                workshop::Keep("sounds", Hash(variant),
                               {reinterpret_cast<const char*>(samples.data()), samples.size() * sizeof samples[0]});
            // Memory is given up only once the whole file can be opened again. If keeping it
            // failed, the samples stay here.
            if (isKept(variant)) samples = engine::Samples();
        }
        // Comes last, because whoever waits for it may then use OnDisk.
        Promise.set_value(std::move(all));
    }
    // The name plays no part: sounds with the same text share their files.
    std::uint64_t Hash(int variant) const {
        return workshop::Hash(std::to_string(synthVersion) + '/' + std::to_string(variant), workshop::Hash(Text));
    }
    engine::Samples Read(int variant, std::size_t size) const {  // none when they aren't kept
        std::ifstream file = Open(variant, size);
        if (!file.is_open()) return {};
        engine::Samples samples(size);
        file.seekg(0);
        file.read(reinterpret_cast<char*>(samples.data()), static_cast<std::streamsize>(size * sizeof samples[0]));
        return file ? samples : engine::Samples();
    }
    std::ifstream Open(int variant, std::size_t size) const {  // closed unless all of it is kept
        std::ifstream file = workshop::OpenKept("sounds", Hash(variant));
        // A file cut short counts as missing: 1000 samples must be exactly 2000 bytes. This leaves
        // the position at the end, so readers must seek first.
        const bool whole =
            file.seekg(0, std::ios::end) && file.tellg() == static_cast<std::streamoff>(size * sizeof(std::int16_t));
        return whole ? std::move(file) : std::ifstream();
    }
};

std::shared_ptr<AudioClip> AudioClip::Load(const std::string& name) {
    const std::optional<std::string> text = workshop::Read("sounds", name);
    return text ? std::make_shared<AudioClip>(name, *text) : nullptr;
}

AudioClip::AudioClip(std::string name, const std::string& text)
    : _name(name.substr(name.rfind('/') + 1)), _making(std::make_shared<Making>()) {  // without a folder: npos + 1 is 0
    _making->Text = text;
    _making->Place = workshop::Path("sounds", name);
    _making->Recipe = Recipe::Parse(text, _making->Place);
    const Synth synth(_making->Recipe);
    _frames = synth.Frames();
    _channels = synth.Channels();
    _variants = synth.Variants();
    // The task shares `_making`, so the clip may go before it has run.
    workshop::Later([making = _making] { making->Run(); });
}

AudioClip::~AudioClip() = default;

bool AudioClip::Ready() const { return _making->Made.wait_for(std::chrono::seconds(0)) == std::future_status::ready; }

// Waits until the sound is made. Variants wrap around: of three, number 4 is number 1. They must
// not be negative. Samples come from memory, else from the disk, else they are made anew.
std::vector<std::int16_t> AudioClip::Samples(int variant) const {
    variant %= _variants;
    std::vector<std::int16_t> samples = _making->Made.get().at(static_cast<std::size_t>(variant));
    if (samples.empty()) samples = _making->Read(variant, static_cast<std::size_t>(_frames * _channels));
    if (samples.empty()) samples = Synth(_making->Recipe).Make(variant);  // the cache was emptied meanwhile
    return samples;
}

bool AudioClip::OnDisk() const { return _making->Made.wait(), _making->OnDisk.is_open(); }

std::vector<std::int16_t> AudioClip::Read(std::int64_t frame, std::int64_t count) const {
    // Of 1000 frames, 300 from frame 900 on come down to 100, and a start past the end gives none.
    count = std::clamp<std::int64_t>(_frames - frame, 0, count);
    std::vector<std::int16_t> samples(static_cast<std::size_t>(count * _channels));
    std::ifstream& file = _making->OnDisk;
    // A failed read would otherwise block the seek. What can't be read stays zero, which is
    // silence.
    file.clear();
    file.seekg(frame * _channels * static_cast<std::int64_t>(sizeof samples[0]));
    file.read(reinterpret_cast<char*>(samples.data()),
              static_cast<std::streamsize>(samples.size() * sizeof samples[0]));
    return samples;
}

// Keeps the samples and the open file alive after the clip itself is gone.
std::shared_ptr<const void> AudioClip::Hold() const { return _making; }

}  // namespace engine

RESOURCE(engine::AudioClip, [](engine::Resources&, const std::string& name) { return engine::AudioClip::Load(name); })
