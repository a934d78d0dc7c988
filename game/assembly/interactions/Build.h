#pragma once
#include "engine/container/Requests.h"
#include "game/actions/activities/AActivity.h"
#include "game/actions/activities/AudioActivity.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
class PlayerManager;
struct CraftBuilding;
struct StatisticsAdd;
}  // namespace app
namespace building {
class LimitsManager;
class NewBuildProxyBuilder;
class ReplaceSignals;
struct FindConstructionPlace;
}  // namespace building
namespace chains {
struct ChainStepEnded;
struct UsefulHintsShow;
}  // namespace chains
namespace items {
class Items;
}
namespace quests {
struct FullInfoQuest;
struct ModernQuestsChange;
}  // namespace quests
namespace stations {
class Stations;
}
namespace ui {
struct AlertsShow;
}

namespace actions {

class ArmsDrawer;

struct BuildNeeds {
    using FromContainer = void;
    ArmsDrawer& _arms;
    building::NewBuildProxyBuilder& _builder;
    building::LimitsManager& _limits;
    building::ReplaceSignals& _replaceSignals;
    building::FindConstructionPlace& _findConstructionPlace;
    app::CraftBuilding& _craftBuilding;
    app::StatisticsAdd& _statisticsAdd;
    quests::ModernQuestsChange& _questsChange;
    chains::ChainStepEnded& _chainStepEnded;
    chains::UsefulHintsShow& _usefulHintsShow;
    ui::AlertsShow& _alertsShow;
    app::PlayerManager& _playerManager;
    stations::Stations& _stations;
    items::Items& _items;
    ads::AnalyticsRaft& _analytics;
    const ArmsData& _armsData;
    world::AudioPlayer& _audioPlayer;
    engine::Random& _random;
};

// Places crafted pieces with the hammer, one at each stroke. The activity lasts from the craft to the last piece.
class Build final : public engine::Extends<AActivity, IActivityNonThing>, BuildNeeds {
public:
    explicit Build(BuildNeeds needs);
    std::string Icon() const override { return {}; }
    int Priority() const override { return 10000; }
    bool Check() override { return IsUse(); }
    bool Act(items::Cell* cell) override;

private:
    void OnCraftBuilding(const items::Cell& crafted, const engine::Callback<>& onBuild,
                         const std::function<bool()>& canPay);
    void OnQuestsChange(const std::vector<quests::FullInfoQuest>& quests);
    void ShowHammer();
    void Release();  // the hammer strikes
    void ResetActions();
    void ShowThatNothingIsLeft();

    const items::Item* _selected = nullptr;
    int _buildCount = 0, _startBuildCount = 0;  // pieces to place
    bool _needResetAction = false;              // the next piece is the last one
    bool _isGift = false;                       // the pieces cost nothing when they were crafted
    engine::Callback<> _onBuild;
    std::function<bool()> _canPay;
    AudioActivity _audioActivity;
};

}  // namespace actions
