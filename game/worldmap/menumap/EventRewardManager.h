#pragma once
#include "game/items/giving/ItemsForAdd.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace ads {
class AdvertiseShow;
class AnalyticsManager;
}  // namespace ads
namespace app {
class PlayerManager;
struct AddItemGroup;
}  // namespace app
namespace engine {
class Image;
class Text;
}  // namespace engine
namespace items {
class Items;
}
namespace ui {
class UIDublonView;
class UISimpleButton;
}  // namespace ui

namespace worldmap {

class MapEventsManager;

class UIIslandRewardCell final : public engine::Component {
public:
    FIELDS(_icon, _amount)
    void Set(const std::string& icon, const std::string& amount);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _amount;
};

class UIRewardView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _rewards, _dublons, _take, _double)
    void SetReward(int index, const std::string& icon, const std::string& amount);
    void SetDoubleButtonActive(bool active);
    void SetDublon(int dublons);
    void Listen(engine::Callback<> take, engine::Callback<> twice);
    void Unlisten() override;

private:
    std::vector<engine::Ref<UIIslandRewardCell>> _rewards;
    engine::Ref<ui::UIDublonView> _dublons;
    engine::Ref<ui::UISimpleButton> _take, _double;
};

struct EventRewardManagerNeeds {
    using FromContainer = void;
    MapEventsManager& _eventsManager;
    app::PlayerManager& _playerManager;
    ads::AdvertiseShow& _advertise;
    ads::AnalyticsManager& _analytics;
    items::Items& _itemsDb;
    app::AddItemGroup& _addItem;
};

// What an expedition has brought; a video doubles it.
class EventRewardManager final : public engine::Extends<ui::WindowManager<UIRewardView>, ui::IOpen<std::string>>,
                                 EventRewardManagerNeeds {
public:
    EventRewardManager(UIRewardView* view, EventRewardManagerNeeds needs)
        : Extends(view), EventRewardManagerNeeds(needs) {}
    void Open(std::string event) override;
    void Listen() override;

private:
    void ShowRewards();
    void OnDouble();
    void OnTake();
    std::string _currentEvent;
    std::vector<items::ItemForAdd> _rewards;
};

}  // namespace worldmap
