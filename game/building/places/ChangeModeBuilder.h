#pragma once
#include "engine/container/Container.h"

namespace framework {
struct IDataService;
}

namespace building {

// Whether the player is turned to each free place that is found for his next piece, or only to that of a new craft.
class ChangeModeBuilder final : public engine::Implements<engine::IInitializable> {
public:
    explicit ChangeModeBuilder(framework::IDataService& dataService) : _dataService(dataService) {}
    void Initialize() override;

    bool IsAutoModeEnable() const { return _isAutoModeEnable; }
    void SetAutoModeEnable(bool on);

    bool IsFirstBuilding = false;  // since the last craft

private:
    framework::IDataService& _dataService;
    bool _isAutoModeEnable = false;
};

}  // namespace building
