/*
 * Answers questions about a table of small places: ordinary ones grouped by type in _data, and
 * story ones in _story. The random choice goes in two steps, first a type by TypeChance and then a
 * location within it by SpawnChance, both through Draw. The lookups by uid fall back to a default
 * when the table does not know the name.
 */
#include "game/world/procedural/NewLocationData.h"

#include "engine/core/Random.h"

#include <algorithm>
#include <iterator>

namespace world {
namespace {

// Draws by weight among those that may come; the last one when none may.
template <class Values, class Weight>
const auto& Draw(const Values& values, engine::Random& random, Weight weight) {
    // With weights 3, 0 and 2 the sum is 5. A drawn 3 becomes 0 after the first, stays 0 after the
    // second and falls to -2 at the third, which is returned. A weight of 0 cannot bring the
    // number below zero, so such an entry is passed over. The values must not be empty, because
    // back() needs an element; GetRandomLocation checks that before each call.
    int sum = 0;
    for (const auto& each : values) sum += weight(each);
    int drawn = sum > 0 ? random.Int(0, sum) : 0;
    for (const auto& each : values)
        if ((drawn -= weight(each)) < 0) return each;
    return values.back();
}
template <class Values, class Matches>
auto Matching(const Values& values, Matches matches) {
    Values found;
    std::copy_if(values.begin(), values.end(), std::back_inserter(found), matches);
    return found;
}

}  // namespace

// The pointer leads into _data, so it holds only while that table stays unchanged. For a uid that
// occurs twice the first one wins.
const NewLocationValue* NewLocationData::Find(const std::string& uid) const {
    for (const NewLocationTypeValue& type : _data)
        for (const NewLocationValue& each : type.Locations)
            if (each.Uid == uid) return &each;
    return nullptr;
}

std::vector<NewLocationValue> NewLocationData::GetAllOrdinary() const {
    std::vector<NewLocationValue> all;
    for (const NewLocationTypeValue& type : _data) all.insert(all.end(), type.Locations.begin(), type.Locations.end());
    return all;
}

std::string NewLocationData::GetRandomLocation(const std::vector<std::string>& permitted,
                                               engine::Random& random) const {
    if (_data.empty()) return "";
    const auto mayCome = [&](const NewLocationValue& each) { return std::ranges::count(permitted, each.Uid) > 0; };
    // A type with no permitted location weighs 0, so the second draw does not land in a type with
    // nothing to offer while another can be drawn. If nothing at all is permitted, both draws fall
    // through to the last type and its last location.
    const NewLocationTypeValue& type = Draw(_data, random, [&](const NewLocationTypeValue& each) {
        return std::ranges::any_of(each.Locations, mayCome) ? each.TypeChance : 0;
    });
    if (type.Locations.empty()) return "";
    return Draw(type.Locations, random,
                [&](const NewLocationValue& each) { return mayCome(each) ? each.SpawnChance : 0; })
        .Uid;
}

int NewLocationData::GetRepeatChance(const std::string& uid) const {
    const NewLocationValue* value = Find(uid);
    return value ? value->RepeatChance : 0;
}
// Ordinary places are asked first, then the story ones, and DefaultDistance serves for a uid in
// neither.
int NewLocationData::GetNextDistance(const std::string& uid) const {
    if (const NewLocationValue* value = Find(uid)) return value->NextLocationDistance;
    const auto story = std::ranges::find(_story, uid, &NewStoryLocationValue::Uid);
    return story == _story.end() ? DefaultDistance : story->NextLocationDistance;
}
// Story places are not searched here, so a uid found only among them gets DefaultType.
int NewLocationData::GetTypeLocation(const std::string& uid) const {
    for (const NewLocationTypeValue& type : _data)
        if (std::ranges::count(type.Locations, uid, &NewLocationValue::Uid)) return type.Type;
    return DefaultType;
}

std::vector<NewLocationValue> NewLocationData::GetOrdinaryLocationsWithCondition(const std::string& event) const {
    std::vector<NewLocationValue> found;
    for (const NewLocationTypeValue& type : _data) {
        const auto first = std::ranges::find(type.Locations, event, &NewLocationValue::Condition);
        if (first != type.Locations.end()) found.push_back(*first);
    }
    return found;
}
std::vector<NewStoryLocationValue> NewLocationData::GetStoryWithStartCondition(const std::string& event) const {
    return Matching(_story, [&](const NewStoryLocationValue& each) { return each.StartCondition == event; });
}
std::vector<NewStoryLocationValue> NewLocationData::GetStoryWithEndCondition(const std::string& event) const {
    return Matching(_story, [&](const NewStoryLocationValue& each) { return each.EndCondition == event; });
}

}  // namespace world
