#pragma once
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AdvertiseShow;
}
namespace app {
struct RemoveItem;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
struct TryRemoveItems;
}  // namespace items
namespace ui {
class UISimpleButton;
}

namespace world {

class HeldKeys;

struct CloseDoorPopupValue {
    engine::Callback<> OnSuccess, OnClose;
};

class CloseDoorPopupView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _keysCounterText, _hardCoinsButton, _videoButton, _keyButton, _closeButton)
    void Listen(engine::Callback<> key, engine::Callback<> video, engine::Callback<> dublons, engine::Callback<> close);
    void Unlisten() override;
    void SetKeys(const std::string& text);

private:
    engine::Ref<engine::Text> _keysCounterText;
    engine::Ref<ui::UISimpleButton> _hardCoinsButton, _videoButton, _keyButton, _closeButton;
};

struct CloseDoorPopupManagerNeeds {
    using FromContainer = void;
    HeldKeys& _keys;
    items::Items& _items;
    ads::AdvertiseShow& _advertiseShow;
    framework::LocalizationManager& _localization;
    money::DublonSignals _dublons;
    items::TryRemoveItems& _tryRemoveItems;
    app::RemoveItem& _removeItem;
    app::StatisticsAdd& _statisticsAdd;
};

// The window of a locked door, which a key, dublons or a video open.
class CloseDoorPopupManager final
    : public engine::Extends<ui::WindowManager<CloseDoorPopupView>, ui::IPopUp, ui::IOpen<CloseDoorPopupValue>>,
      CloseDoorPopupManagerNeeds {
public:
    static constexpr int HARD_COST = 5;  // dublons
    static constexpr const char* ITEM_FOR_OPEN = "Key";

    CloseDoorPopupManager(CloseDoorPopupView* view, CloseDoorPopupManagerNeeds needs)
        : Extends(view), CloseDoorPopupManagerNeeds(needs) {}
    void Open(CloseDoorPopupValue value) override;
    void Listen() override;

private:
    void OnKey();
    void OnPaidOtherwise();
    void Close(const engine::Callback<>& then);
    CloseDoorPopupValue _value;
};

}  // namespace world
