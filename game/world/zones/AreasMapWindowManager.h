#pragma once
#include "game/ui/windows/WindowManager.h"
#include "game/world/zones/AreasMapWindow.h"

namespace app {
class PlayerManager;
struct StatisticsAdd;
}  // namespace app
namespace chains {
class ScreenHintManager;
}
namespace framework {
struct IDataService;
}
namespace offers {
class TimeOfferIconManager;
}
namespace player {
class MainWindows;
}
namespace quests {
class ConditionQuestHintManager;
}
namespace shop {
class MailManager;
}
namespace ui {
class WindowsController;
}

namespace world {

struct EnterZone;
class LocationZones;
struct OpenGlobalMapSignal;

struct AreasMapWindowManagerNeeds {
    using FromContainer = void;
    LocationZones& _zones;
    shop::MailManager& _mail;
    player::MainWindows& _mainWindows;
    quests::ConditionQuestHintManager& _questCard;
    offers::TimeOfferIconManager& _offerIcon;
    chains::ScreenHintManager& _hints;
    EnterZone& _enterZone;
    app::StatisticsAdd& _statisticsAdd;
};

// The map of the areas. The one that the player touches is where the raft goes.
class AreasMapWindowManager final : public engine::Extends<ui::WindowManager<AreasMapWindow>>,
                                    AreasMapWindowManagerNeeds {
public:
    AreasMapWindowManager(AreasMapWindow* view, AreasMapWindowManagerNeeds needs)
        : Extends(view), AreasMapWindowManagerNeeds(needs) {}
    void Listen() override;
    void Show() override;
    void Hide(engine::Callback<> onComplete) override;

private:
    void OnArea(const std::string& zone);
};

// How often the map was opened.
class GlobalMapOpenCounterState final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "globalMap.open.counter";

    explicit GlobalMapOpenCounterState(framework::IDataService& store) : _store(store) {}
    int Counter() const;
    void Set(int count);

private:
    framework::IDataService& _store;
};

// Opens the map on OpenGlobalMapSignal, unless the story still keeps it closed or the player is dead.
class AreasMapOpenSystem final : public engine::Implements<> {
public:
    AreasMapOpenSystem(OpenGlobalMapSignal& open, ui::WindowsController& windows, GlobalMapOpenCounterState& counter,
                       app::PlayerManager& player);
};

}  // namespace world
