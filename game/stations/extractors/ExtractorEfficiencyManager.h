#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <string>

namespace stations {

// Counts what an extractor would find at a place, and shows it while one is placed.
class ExtractorEfficiencyManager final : public engine::Implements<> {
public:
    void ShowAll() {}
    void Initialize(const std::string& /*extractor*/) {}  // the kind that is placed
    void Update(engine::Vector3 /*position*/) {}          // counts there
    void HideAll() {}

    void ForceInitialize(const std::string& /*extractor*/, engine::Vector3 /*position*/) {}  // counts, shows nothing
    bool HasResources() const { return false; }
    int ResourcesAmount(const std::string& /*product*/) const { return 0; }
};

}  // namespace stations
