#pragma once
// The box with the strip of prizes. Whoever has earned or been given one has it in the mail; its window is opened by
//
//     _windows.Window<SuperboxManagerBase, SuperboxWindowValue>().Fire({"SuperBox", TypeSuperbox::Free});

#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <string>
#include <vector>

namespace ads {
class AdvertiseShow;
}
namespace app {
struct StatisticsAdd;
}
namespace engine {
class Random;
class Text;
}  // namespace engine
namespace items {
class Items;
class UIUpgradableResultSlot;
struct ItemForAdd;
}  // namespace items
namespace loot {
class DropContainersData;
}
namespace ui {
class UISimpleButton;
}

namespace shop {

class MailManager;
struct IStopTimers;

// Ordinary: sold here. Free: the player has it, and can only open it. Go: leads back to the raft, where it is sold.
ENUM(TypeSuperbox, Ordinary, Free, Go)

struct SuperboxWindowValue {
    std::string Uid = "SuperBox";  // an item, and the row of DropContainersData that fills it
    TypeSuperbox Type = TypeSuperbox::Ordinary;
    engine::Callback<> OnVideoCompleted;  // called when the box was opened without dublons
};

// Shows the box's three rarest prizes, and the ways to open it.
class SuperboxWindow final : public ui::SlidingWindowPrefab {
public:
    struct Actions {
        engine::Callback<> OnClose, OnVideo, OnGo, OnFree, OnDublon;
    };
    FIELDS_AFTER(ui::SlidingWindowPrefab, _slots, _closeButton, _openButton, _timerButton, _goButton, _freeButton,
                 _dublonButton, _timerText)
    void Listen(const Actions& actions);
    void Unlisten() override;
    void Refresh(const std::vector<items::ItemForAdd>& prizes, items::Items& items);
    void ShowButtons(TypeSuperbox type, const std::string& timeToVideo);  // empty: he can watch a video now

private:
    std::vector<engine::Ref<items::UIUpgradableResultSlot>> _slots;
    engine::Ref<ui::UISimpleButton> _closeButton, _openButton, _goButton, _freeButton, _dublonButton;
    engine::Ref<engine::SceneObject> _timerButton;
    engine::Ref<engine::Text> _timerText;
};

class SuperboxManagerBaseTransitions final : public engine::Implements<> {
public:
    explicit SuperboxManagerBaseTransitions(ui::WindowsController& windows);
    const ui::OpenSignal<std::string> PrizeReceiver;
};

struct SuperboxManagerBaseNeeds {
    using FromContainer = void;
    SuperboxManagerBaseTransitions& _transitions;
    MailManager& _mailManager;
    IStopTimers& _stopTimers;
    loot::DropContainersData& _dropContainers;
    items::Items& _items;
    ads::AdvertiseShow& _advertiseShow;
    app::StatisticsAdd& _statisticsAdd;
    money::DublonSignals _dublonSignals;
    ui::WindowsController& _windows;
    engine::Random& _random;
};

class SuperboxManagerBase final
    : public engine::Extends<ui::WindowManager<SuperboxWindow>, ui::IPopUp, ui::IOpen<SuperboxWindowValue>>,
      SuperboxManagerBaseNeeds {
public:
    using Transitions = SuperboxManagerBaseTransitions;
    SuperboxManagerBase(SuperboxWindow* view, SuperboxManagerBaseNeeds needs)
        : Extends(view), SuperboxManagerBaseNeeds(needs) {}
    void Open(SuperboxWindowValue value) override { _value = std::move(value); }
    void Show() override;
    void Listen() override;
    void Unlisten() override;

private:
    void Refresh();
    void OnVideo(const SuperboxWindowValue& asked);
    void Turn(const SuperboxWindowValue& value);
    SuperboxWindowValue _value;
};

}  // namespace shop
