#pragma once
// The box with the strip of prizes. Whoever has earned or been given one has it in the mail; its window is opened by
//
//     _windows.Window<SuperboxManagerBase, SuperboxWindowValue>().Fire({"SuperBox", TypeSuperbox::Free});

#include "game/items/giving/ItemsForAdd.h"
#include "game/offers/dublons/DublonSignals.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <cstdint>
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
}
namespace framework {
class BaseTimeProvider;
struct IDataService;
}  // namespace framework
namespace items {
class Items;
}
namespace loot {
class DropContainersData;
}

namespace shop {

class MailManager;
class StopTimersSettings;
class SuperboxWindow;

// Ordinary: sold here. Free: the player has it, and can only open it. Go: leads back to the raft.
ENUM(TypeSuperbox, Ordinary, Free, Go, Chest)

struct SuperboxWindowValue {
    std::string Uid = "SuperBox";  // an item, and the row of DropContainersData that fills it
    TypeSuperbox Type = TypeSuperbox::Ordinary;
    engine::Callback<> OnVideoCompleted;  // it is opened, and no dublons were paid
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
    StopTimersSettings& _stopTimersSettings;
    loot::DropContainersData& _dropContainers;
    items::Items& _items;
    ads::AdvertiseShow& _advertiseShow;
    app::StatisticsAdd& _statisticsAdd;
    framework::IDataService& _dataService;
    framework::BaseTimeProvider& _time;
    offers::DublonSignals _dublonSignals;
    ui::WindowsController& _windows;
    engine::Random& _random;
};

class SuperboxManagerBase final
    : public engine::Extends<ui::WindowManager<SuperboxWindow>, ui::IPopUp, ui::IOpen<SuperboxWindowValue>>,
      SuperboxManagerBaseNeeds {
public:
    using Transitions = SuperboxManagerBaseTransitions;
    using enum TypeSuperbox;
    SuperboxManagerBase(SuperboxWindow* view, SuperboxManagerBaseNeeds needs)
        : Extends(view), SuperboxManagerBaseNeeds(needs) {}
    void Open(SuperboxWindowValue value) override { _value = std::move(value); }
    void Show() override;
    void Listen() override;

private:
    void Refresh();  // counts down to the next video
    std::int64_t TicksToVideo() const;
    void OnOpen();
    void OnDublon();
    void OnGo();
    void GiveBox(const std::string& uid);
    void Turn(const SuperboxWindowValue& value, bool isPaid);
    SuperboxWindowValue _value;
};

}  // namespace shop
