#pragma once
// Small places that could come one after the other along the raft's way. Nothing brings them yet.

#include "game/framework/tables/Table.h"

#include <vector>

namespace engine {
class Random;
}

namespace world {

struct NewLocationValue {
    std::string Uid;
    int SpawnChance = 0;   // a weight within its type
    int RepeatChance = 0;  // percent
    int NextLocationDistance = 0;
    std::string Condition;  // the event that permits it; none: it is from the start
    FIELDS(Uid, SpawnChance, RepeatChance, NextLocationDistance, Condition)
};
struct NewLocationTypeValue {
    int Type = 0, TypeChance = 0;
    std::vector<NewLocationValue> Locations;
    FIELDS(Type, TypeChance, Locations)
};
struct NewStoryLocationValue {
    std::string Uid;
    int RepeatCount = 0, NextLocationDistance = 0;
    std::string StartCondition, EndCondition;
    FIELDS(Uid, RepeatCount, NextLocationDistance, StartCondition, EndCondition)
};

class NewLocationData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_data, _story)
    static constexpr int DefaultType = 2, DefaultDistance = 500;

    std::vector<NewLocationValue> GetAllOrdinary() const;
    std::string GetRandomLocation(const std::vector<std::string>& permitted, engine::Random& random) const;
    int GetRepeatChance(const std::string& uid) const;
    int GetNextDistance(const std::string& uid) const;
    int GetTypeLocation(const std::string& uid) const;
    std::vector<NewLocationValue> GetOrdinaryLocationsWithCondition(
        const std::string& event) const;  // one of each type
    std::vector<NewStoryLocationValue> GetStoryWithStartCondition(const std::string& event) const;
    std::vector<NewStoryLocationValue> GetStoryWithEndCondition(const std::string& event) const;

private:
    const NewLocationValue* Find(const std::string& uid) const;
    std::vector<NewLocationTypeValue> _data;
    std::vector<NewStoryLocationValue> _story;
};

}  // namespace world
