#pragma once
#include "engine/container/Container.h"
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace framework {
struct IDataService;
}

namespace offers {

// One of the first screens.
struct OnBoardingSettings {
    std::string TitleLocalizationKey, DescriptionLocalizationKey;
    std::string SpriteName;
    FIELDS(TitleLocalizationKey, DescriptionLocalizationKey, SpriteName)
};
struct OnBoardingsSettings final : engine::Trackable {
    std::vector<OnBoardingSettings> Settings;
    FIELDS(Settings)
};

struct IOnBoardingChainState {
    virtual ~IOnBoardingChainState() = default;
    virtual int SettingsIdx() const = 0;                      // of the last one that was handed out; -1 before
    virtual const OnBoardingSettings* GetNextSettings() = 0;  // none after the last
    virtual void Save() = 0;
};

class OnBoardingChainState final : public engine::Implements<IOnBoardingChainState> {
public:
    OnBoardingChainState(framework::IDataService& dataService, OnBoardingsSettings& screens);
    int SettingsIdx() const override { return _settingsIdx; }
    const OnBoardingSettings* GetNextSettings() override;
    void Save() override;

private:
    framework::IDataService& _dataService;
    OnBoardingsSettings& _screens;
    int _settingsIdx;
};

}  // namespace offers
