#pragma once
#include "engine/container/Container.h"

#include <string>

namespace app {
struct StatisticsAdd;
}
namespace quests {
struct IEventsSourceForDialogs;
}
namespace ui {
class WindowsController;
class WindowsOpenSequencer;
}  // namespace ui

namespace npc {

class ModernDialogSmallWindowManager;
struct ModernDialogData;
struct ModernDialogValue;
struct ModernDialogWindowValue;

struct ModernDialogListenerNeeds {
    using FromContainer = void;
    quests::IEventsSourceForDialogs& _events;
    ModernDialogData& _data;
    ModernDialogSmallWindowManager& _banner;
    ui::WindowsOpenSequencer& _sequencer;
    ui::WindowsController& _windows;
    app::StatisticsAdd& _statisticsAdd;
};

// Says what there is to say when players do something: one line on the banner, several in windows, one after the other.
class ModernDialogListener final : public engine::Implements<>, ModernDialogListenerNeeds {
public:
    explicit ModernDialogListener(ModernDialogListenerNeeds needs);

private:
    void OnEvent(const std::string& key);
    void Start(const ModernDialogValue& words);
    void Say(const ModernDialogWindowValue& line);
};

}  // namespace npc
