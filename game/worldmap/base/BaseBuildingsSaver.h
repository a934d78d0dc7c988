#pragma once
#include "game/app/save/SavedRecord.h"

#include <map>
#include <stdexcept>
#include <string>
#include <vector>

namespace worldmap {

class BaseBuildingsData;

struct BaseBuildingSaveValue {
    std::string Uid;
    int Level = 0;  // 0: a ruin; -1: nothing stands there
    bool IsRemoved = false;
    FIELDS(Uid, Level, IsRemoved)
    bool operator==(const BaseBuildingSaveValue&) const = default;
    void AfterReading() const {  // some count up to the level
        if (Level > 100) throw std::out_of_range("no building has the level " + std::to_string(Level));
    }
};

// Which level each building of the yard has. One without a record counts as removed, at level -1.
class BaseBuildingsSaver final : public engine::Implements<> {
public:
    using Records = app::SavedRecord<std::vector<BaseBuildingSaveValue>, "base.buildings.save.value">;

    BaseBuildingsSaver(BaseBuildingsData& data, Records list);
    int GetLevel(const std::string& uid) const;
    int GetLook(const std::string& uid) const;  // the level as it is seen: -1 while it is removed
    bool IsRemoved(const std::string& uid) const;
    bool IsBaseBuilding(const std::string& uid) const { return Find(uid); }
    std::map<std::string, int> GetAllBuildingLevels() const;

    // Each change is saved together with what was paid for it in the same frame.
    int IncLevel(const std::string& uid);  // the new one
    void Remove(const std::string& uid);
    void Restore(const std::string& uid);  // it is a ruin again; a building that stands stays as it is

private:
    BaseBuildingSaveValue* Find(const std::string& uid) const;
    BaseBuildingSaveValue* FindToChange(const std::string& uid, const char* undone) const;
    Records _list;
};

}  // namespace worldmap
