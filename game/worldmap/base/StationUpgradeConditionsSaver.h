/*
 * Declares the saved list of condition keys that have already happened. A key counts as done
 * simply by being in the list, so there is no flag to keep beside it.
 */
#pragma once
#include "game/app/save/SavedRecord.h"

#include <string>
#include <vector>

namespace worldmap {

// The comparison covers the one field, which lets RemoveDoneCondition erase by value.
struct StationUpgradeConditionSaveValue {
    std::string Done;  // a statistics key
    FIELDS(Done)
    bool operator==(const StationUpgradeConditionSaveValue&) const = default;
};

// What has happened of all that upgrades ask for.
class StationUpgradeConditionsSaver final : public engine::Implements<> {
public:
    using Records = app::SavedRecord<std::vector<StationUpgradeConditionSaveValue>, "station.upgrade.conditions">;
    explicit StationUpgradeConditionsSaver(Records doneConditions) : _doneConditions(std::move(doneConditions)) {}
    bool Contains(const std::string& key) const;
    void AddDoneCondition(const std::string& key);
    void RemoveDoneCondition(const std::string& key);

private:
    // Changes reach storage only through its Save, which must follow each edit of the list.
    Records _doneConditions;
};

}  // namespace worldmap
