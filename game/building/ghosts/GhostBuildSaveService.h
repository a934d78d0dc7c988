#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace framework {
struct IDataService;
}

namespace building {

struct GhostBuildSaveValue {
    std::string Uid;
    bool IsActive = false, IsBuild = false;
    FIELDS(Uid, IsActive, IsBuild)
};

// How far each ghost building is: hidden, a ghost, or built. All places in one record.
class GhostBuildSaveService final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "ghostBuild";

    explicit GhostBuildSaveService(framework::IDataService& dataService);
    void Set(const std::string& uid, bool isActive, bool isBuild);
    const GhostBuildSaveValue* TryGet(const std::string& uid) const;

private:
    framework::IDataService& _dataService;
    std::vector<GhostBuildSaveValue> _values;
};

}  // namespace building
