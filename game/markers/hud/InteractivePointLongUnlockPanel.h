#pragma once
#include "engine/container/Requests.h"
#include "game/markers/hud/APointPanel.h"

namespace app {
struct ItemsRefresh;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Animator;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class UIUpgradableResultSlot;
}

namespace markers {

struct InteractiveLongUnlockCompleted;
class InteractivePointLongUnlocks;
class InteractivePointsActivationService;
struct LongUnlockRequirement;

struct LongUnlockPanelNeeds {
    using FromContainer = void;
    InteractivePointLongUnlocks& _locks;
    InteractivePointsActivationService& _points;
    InteractiveLongUnlockCompleted& _completed;
    framework::LocalizationManager& _localization;
    app::ItemsRefresh& _itemsRefresh;
    app::StatisticsAdd& _statisticsAdd;
    ads::AnalyticsRaft& _analytics;
};

// The panel of a thing that has to be mended: it shows what is paid and what is missing, takes what the player has,
// and mends the thing with the last piece.
class InteractivePointLongUnlockPanel final : public APointPanel {
public:
    void Inject(LongUnlockPanelNeeds needs);
    FIELDS_AFTER(APointPanel, _requirementSlots, _paid, _news)
    bool IsPayable() const override;

private:
    void OnEnable() override { _asked.clear(), Refresh(); }  // he may have gathered more since
    void Refresh() override;
    double SecondsToRead() const override { return _asked.empty() ? APointPanel::SecondsToRead() : 0.7; }
    bool Press(InteractivePointComponent& point) override;
    std::string Fill(const std::string& point);  // answers what went in
    std::string Lacking(const std::string& point) const;
    bool IsOnlyAPart(const std::string& point) const;
    void Tell(const std::string& news);
    void Name(const LongUnlockRequirement& thing, std::string& names) const;

    std::vector<engine::Ref<items::UIUpgradableResultSlot>> _requirementSlots;
    std::vector<engine::Ref<engine::SceneObject>> _paid;  // a mark on each of them: all of that is in
    engine::Ref<engine::Animator> _news;                  // words that rise
    std::string _asked;                                   // the point for which he may put in a part
    std::optional<LongUnlockPanelNeeds> _needs;
};

}  // namespace markers
