#pragma once
#include "engine/container/Container.h"

#include <string>

namespace framework {
struct IDataService;
}

namespace stations {

// What the story gives once for nothing: a station's work is done at once, or the campfire improved. Each offer holds
// while its quest runs, until it is used.
class FreeUpgrade final : public engine::Implements<> {
public:
    explicit FreeUpgrade(framework::IDataService& store) : _store(store) {}
    bool IsFreeForCampfire() const;
    bool IsFreeForWaterCatcher() const;
    bool IsFreeForWorkbench() const;
    bool IsFreeForLaboratory() const;
    bool IsFree(bool cooks) const;  // whether hurrying is free; the laboratory's offer counts for cooking only
    void DisableForCampfire() { Disable(ForCampfire); }
    void DisableFor(const std::string& station);  // ends the offer for hurrying that station

private:
    static constexpr const char* ForCampfire = "Speed.Up.Campfire.FreeUpgrade";
    bool IsOn(const char* key) const;
    void Disable(const char* key);
    framework::IDataService& _store;
};

}  // namespace stations
