/*
 * Reads the motions of a kind of figure and keeps them, so that each is made once and then shared.
 * Both lookups hold a lock while they make what is missing, and both remember a failure as an
 * empty pointer, so nothing is tried twice. Playing takes a finished motion and blends two of its
 * frames, without a lock.
 */
#include "engine/animation/Motion.h"

#include "engine/animation/MotionMaker.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/shapes/Workshop.h"

#include <algorithm>

namespace engine {

std::vector<MotionEvent> ReadEvents(const Recipe& text) {
    std::vector<MotionEvent> events;
    for (std::size_t i = 0; i < text.Size(); ++i) {
        const Recipe& with = text[i][2];
        events.push_back(
            {text[i][0].Float(), text[i][1].String(), with.IsNumber() ? ToText(with.Double()) : with.String()});
    }
    // Stable, so events at the same time keep their written order.
    std::stable_sort(events.begin(), events.end(), [](auto& a, auto& b) { return a.At < b.At; });
    return events;
}

void Motion::At(float seconds, Pose& pose) const {
    const float place = Clamp01(seconds / Seconds) * static_cast<float>(Frames.size() - 1);
    // Stops one short of the last frame, so that there is a next one to blend with. With 31 frames
    // in a second, 0.51 s is place 15.3: frame 15, blended 0.3 towards 16. The end is frame 29,
    // blended fully. Times beyond it hold the last frame; wrapping a loop is up to the caller.
    const std::size_t frame = std::min(static_cast<std::size_t>(place), Frames.size() - 2);
    pose = Frames[frame];
    pose.Blend(Frames[frame + 1], place - static_cast<float>(frame));
}

std::shared_ptr<Motions> Motions::Get(const std::string& kind) {
    static std::mutex mutex;
    // Content never changes in a run, and threads read it until its very end.
    static auto& known = *new std::map<std::string, std::shared_ptr<Motions>>;
    const std::lock_guard lock(mutex);
    auto [place, fresh] = known.try_emplace(kind);
    if (fresh)
        if (auto skeleton = Skeleton::Get(kind))
            place->second = std::make_shared<Motions>(
                skeleton, Recipe::Parse(workshop::Read("motions", kind).value_or("{}"), "motions/" + kind));
    return place->second;
}

std::vector<std::string> Motions::Names() const {
    std::vector<std::string> names;
    for (auto& [name, motion] : _text["motions"].Members()) names.push_back(name);
    return names;
}

std::shared_ptr<const Motion> Motions::Find(const std::string& name) {
    const std::lock_guard lock(_mutex);
    auto [place, fresh] = _made.try_emplace(name);
    if (fresh && _text["motions"].Has(name)) {
        place->second = std::make_shared<Motion>(MakeMotion(*_skeleton, _text, name));
        _text["motions"][name].ReportUnread("the motion " + name);
    }
    return place->second;
}

}  // namespace engine
