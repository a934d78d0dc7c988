#include "game/offers/subscription/OnBoardingChainState.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

namespace offers {

static constexpr const char* SaveKey = "onBoarding.current";

OnBoardingChainState::OnBoardingChainState(framework::IDataService& dataService, OnBoardingsSettings& screens)
    : _dataService(dataService), _screens(screens), _settingsIdx(std::max(dataService.GetInt(SaveKey, -1), -1)) {}

const OnBoardingSettings* OnBoardingChainState::GetNextSettings() {
    ++_settingsIdx;
    const auto index = static_cast<std::size_t>(_settingsIdx);
    return index < _screens.Settings.size() ? &_screens.Settings[index] : nullptr;
}
void OnBoardingChainState::Save() {
    _dataService.SetInt(SaveKey, _settingsIdx);
    _dataService.Save();
}

}  // namespace offers

SERVICE(offers::OnBoardingChainState)
TABLE(offers::OnBoardingsSettings, "OnBoardingsSettings")
