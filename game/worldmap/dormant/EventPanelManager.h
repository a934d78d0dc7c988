/*
 * Splits the event panel into a view and a manager. EventPanel holds the scene's widgets and shows
 * what it is handed, while EventPanelManager owns the choice of event and asks the game's services
 * for its data. The view reports presses through the callbacks given to Listen, so it needs no
 * knowledge of the manager.
 */
#pragma once
// One expedition on the menu's map: what it asks for, what it gives, and how long it takes. Nothing opens it yet.

#include "game/money/dublons/DublonSignals.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/Panels.h"
#include "game/ui/windows/WindowsController.h"

#include <memory>
#include <string>
#include <vector>

namespace ads {
class AdvertiseShow;
class AnalyticsManager;
}  // namespace ads
namespace app {
class PlayerManager;
}
namespace engine {
class Image;
class Sprite;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
class UISimpleCell;
}  // namespace items
namespace ui {
class UIDublonView;
}

namespace worldmap {

class LocationEventsSetting;
class MapEventsManager;
struct EventData;
struct EventSetting;
struct Misclick;

// Tells a price, in red when it is too high.
class UIDublonButton final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _background, _price, _active, _deactive)
    void SetPrice(int price, bool isEnough);

private:
    engine::Ref<engine::Image> _background;
    engine::Ref<engine::Text> _price;
    // SetPrice shows the first when the price can be met, else the second.
    std::shared_ptr<engine::Sprite> _active, _deactive;
};

class EventPanel final : public ui::AbstractPanel {
public:
    void Inject(items::Items& items) { _itemsDB = &items; }
    FIELDS_AFTER(ui::AbstractPanel, _dublonView, _required, _rewards, _action, _getReward, _speedUp, _close, _timer,
                 _closed, _text, _titleText, _descriptionText)
    void Listen(engine::Callback<> start, engine::Callback<> takeReward, engine::Callback<> speedUp,
                engine::Callback<> close, engine::Callback<> bank);
    void Unlisten() override;
    void SetEvent(const std::string& title, const std::string& description, const EventSetting& row,
                  const EventData& event);
    void SetState(const EventData& event, bool canTravel, int secondsLeft);
    void SetDublon(int dublons, int price);

private:
    // Borrowed, and read by SetEvent without a check whenever there are rewards, so Inject has to
    // come first.
    items::Items* _itemsDB = nullptr;
    engine::Ref<ui::UIDublonView> _dublonView;
    std::vector<engine::Ref<engine::Text>> _required;  // hunger, thirst; each is hidden where it asks for none
    // A fixed number of slots; rewards beyond it aren't shown.
    std::vector<engine::Ref<items::UISimpleCell>> _rewards;
    engine::Ref<UIDublonButton> _action;
    engine::Ref<ui::UISimpleButton> _getReward, _speedUp, _close;
    engine::Ref<engine::SceneObject> _timer, _closed;  // the second while another one runs
    // The first is the remaining time, rewritten by each SetState; the others change only with
    // SetEvent.
    engine::Ref<engine::Text> _text, _titleText, _descriptionText;
};

// Gathers the manager's services, which inherits them privately and so uses them by their bare
// names. The references must outlive the manager.
struct EventPanelManagerNeeds {
    using FromContainer = void;
    MapEventsManager& _events;
    LocationEventsSetting& _eventsSetting;
    app::PlayerManager& _player;
    framework::LocalizationManager& _localization;
    ads::AdvertiseShow& _advertise;
    ads::AnalyticsManager& _analyticsManager;
    money::DublonSignals _dublonSignals;
    // Fired by the close button; the manager doesn't hide the panel itself.
    Misclick& _misclick;
};

class EventPanelManager final : public engine::Extends<ui::PanelManager<EventPanel>, engine::ITickable>,
                                EventPanelManagerNeeds {
public:
    // The windows controller is used only here, to get the two open signals, and isn't kept.
    EventPanelManager(EventPanel* view, EventPanelManagerNeeds needs, ui::WindowsController& windows);
    std::string Uid() const override { return "EventPanel"; }
    void Listen() override;
    void Open(const std::string& event);
    void Tick() override;

private:
    void OnStartEvent();
    void OnSpeedUp();
    // The first is fired with the active event's uid, the second with "Money".
    const ui::OpenSignal<std::string> _eventReward, _bank;
    // Empty while no known event is open.
    std::string _active;
};

}  // namespace worldmap
