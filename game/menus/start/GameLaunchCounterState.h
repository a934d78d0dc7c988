#pragma once
#include "engine/container/Container.h"

namespace framework {
struct IDataService;
}

namespace menus {

struct IGameLaunchCounterState {
    virtual ~IGameLaunchCounterState() = default;
    virtual bool IsFirstLaunch() const = 0;
};

// Counts the starts of the program.
class GameLaunchCounterState final : public engine::Implements<IGameLaunchCounterState, engine::IInitializable> {
public:
    explicit GameLaunchCounterState(framework::IDataService& dataService) : _dataService(dataService) {}
    void Initialize() override;
    bool IsFirstLaunch() const override { return _launchCounter == 1; }

private:
    framework::IDataService& _dataService;
    int _launchCounter = 0;
};

}  // namespace menus
