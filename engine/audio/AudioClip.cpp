#include "engine/audio/AudioClip.h"

#include "engine/audio/Synth.h"
#include "engine/scene/Resources.h"
#include "engine/shapes/Workshop.h"

#include <cstring>
#include <future>

namespace engine {
namespace {

constexpr int synthVersion = 4;  // raised when the same text comes to sound different

using Samples = std::vector<std::int16_t>;

}  // namespace

struct AudioClip::Making {
    std::string Text, Place;
    engine::Recipe Recipe;
    std::promise<std::vector<engine::Samples>> Promise;
    std::shared_future<std::vector<engine::Samples>> Made = Promise.get_future().share();

    void Run() {
        const Proof proof(Place);
        const Synth synth(Recipe);
        std::vector<engine::Samples> all;
        std::vector<std::pair<std::uint64_t, int>> made;  // hash and variant
        for (int variant = 0; variant < synth.Variants(); ++variant) {
            const std::uint64_t hash =
                workshop::Hash(std::to_string(synthVersion) + '/' + std::to_string(variant), workshop::Hash(Text));
            const std::size_t size = static_cast<std::size_t>(synth.Frames() * synth.Channels());
            if (const auto kept = workshop::Kept("sounds", hash); kept && kept->size() == size * sizeof(std::int16_t)) {
                std::memcpy(all.emplace_back(size).data(), kept->data(), kept->size());
                continue;
            }
            all.push_back(synth.Make(variant));
            made.emplace_back(hash, variant);
        }
        if (!made.empty() && !workshop::Ending()) Recipe.ReportUnread(Place);
        if (Recipe && !Recipe["layers"] && !Recipe["parts"]) Proof::Fault("it has no layers: it is silent");
        for (auto& [hash, variant] : made) {
            const engine::Samples& samples = all[static_cast<std::size_t>(variant)];
            if (proof.Clean())
                workshop::Keep("sounds", hash,
                               {reinterpret_cast<const char*>(samples.data()), samples.size() * sizeof samples[0]});
        }
        Promise.set_value(std::move(all));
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
    workshop::Later([making = _making] { making->Run(); });
}

AudioClip::~AudioClip() = default;

bool AudioClip::Ready() const { return _making->Made.wait_for(std::chrono::seconds(0)) == std::future_status::ready; }

const std::vector<std::int16_t>& AudioClip::Samples(int variant) const {
    return _making->Made.get().at(static_cast<std::size_t>(variant % _variants));
}

std::shared_ptr<const void> AudioClip::Hold() const { return _making; }

}  // namespace engine

RESOURCE(engine::AudioClip, [](engine::Resources&, const std::string& name) { return engine::AudioClip::Load(name); })
