#include "engine/container/Service.h"
#include "game/actions/activities/AActivity.h"
#include "game/actions/activities/AudioActivity.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/PlayerManager.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/ground/ExtendedBuildingCraft.h"
#include "game/building/limits/LimitsManager.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/building/places/FindConstructionPlace.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/world/places/MapLocationSignals.h"

#include <algorithm>

namespace building {

struct ExtendedBuildActivityNeeds {
    using FromContainer = void;
    ExtendedBuildingCraft& _extendedBuildingCraft;
    actions::ArmsDrawer& _arms;
    NewBuildProxyBuilder& _builder;
    LimitsManager& _limits;
    ReplaceSignals& _replaceSignals;
    FindConstructionPlace& _findConstructionPlace;
    quests::ModernQuestsChange& _questsChange;
    world::MapLocationDestroyed& _mapLocationDestroyed;
    app::PlayerManager& _playerManager;
    ads::AnalyticsRaft& _analytics;
    const actions::ArmsData& _armsData;
    world::AudioPlayer& _audioPlayer;
    engine::Random& _random;
};

// Places what was crafted for the ground, with one stroke of the hammer.
class ExtendedBuildActivity final : public engine::Extends<actions::AActivity, actions::IActivityNonThing>,
                                    ExtendedBuildActivityNeeds {
public:
    explicit ExtendedBuildActivity(ExtendedBuildActivityNeeds needs)
        : ExtendedBuildActivityNeeds(needs), _audioActivity(_armsData, _audioPlayer, _random) {
        _extendedBuildingCraft.Listen(this, &ExtendedBuildActivity::OnCraft);
        _replaceSignals.ResetReplace.Listen(this, [this] { _isUse = false; });
        _questsChange.Listen(this, &ExtendedBuildActivity::OnQuestsChange);
        _mapLocationDestroyed.Listen(this, [this](const std::string&) {
            if (IsUse()) _replaceSignals.ResetReplace.Fire();  // the ground for it is gone
        });
    }
    std::string Icon() const override { return {}; }
    int Priority() const override { return 10000; }
    bool Check() override { return IsUse(); }
    bool Act(items::Cell*) override { return _arms.Use("Hammer", {this, &ExtendedBuildActivity::Release}); }

private:
    void OnCraft(const ExtendedBuildingCraftValue& value) {
        _value = value;
        _isUse = true;
        _isGift = IsGift();
        _arms.Disable(), _arms.Draw("Hammer");
        _builder.SetView(ExtendBuildManager::BuildKey);
        _findConstructionPlace.Fire(value.BuildingUid);
        _builder.PreviewShow(value.BuildingUid);
    }
    void Release() {  // the hammer strikes
        if (!IsUse()) return;
        if (!_builder.IsPreviewRight()) return _limits.ShowCancelAlert();
        if (_value.CanPay && !_value.CanPay()) return;
        _builder.BuildFromPreview(ExtendBuildManager::BuildKey);
        _value.OnBuildSuccessful();
        _audioActivity.UpdateAudioData("Hammer");
        _audioActivity.PlayRandomActionAudio();
        _analytics.BuildConstruction(_value.BuildingUid);
        _playerManager.Save();
        _replaceSignals.ResetReplace.Fire();
    }
    // A piece that the quests gave ends with them.
    void OnQuestsChange(const std::vector<quests::FullInfoQuest>& quests) {
        quests::QuestsChecker::CheckFreeBuildings(quests);
        if (IsUse() && _isGift && !IsGift()) _replaceSignals.ResetReplace.Fire();
    }
    bool IsGift() const { return std::ranges::count(quests::QuestsChecker::FreeBuilding(), _value.BuildingUid) > 0; }

    ExtendedBuildingCraftValue _value;
    bool _isGift = false;  // when it was crafted
    actions::AudioActivity _audioActivity;
};

}  // namespace building

SERVICE(building::ExtendedBuildActivity)
