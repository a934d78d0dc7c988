#pragma once
#include "engine/container/Container.h"

#include <string>

namespace app {
struct AddExperience;
struct AddItemGroup;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Random;
}

namespace loot {

struct Pickable;
class Pickables;

struct PickablesManagerNeeds {
    using FromContainer = void;
    Pickables& _pickables;
    app::AddItemGroup& _addItem;
    app::StatisticsAdd& _statisticsAdd;
    app::AddExperience& _addExperience;
    engine::Random& _random;
};

// Gives what lies in a thing that was caught. Nothing drifts by yet.
class PickablesManager final : public engine::Implements<>, PickablesManagerNeeds {
public:
    explicit PickablesManager(PickablesManagerNeeds needs) : PickablesManagerNeeds(needs) {}
    const Pickable* Get(const std::string& uid) const;
    void Take(const std::string& uid, bool withExperience, engine::Callback<> onSpaceEnough = {});
};

}  // namespace loot
