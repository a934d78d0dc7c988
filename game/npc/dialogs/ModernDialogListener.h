#pragma once
#include "engine/container/Container.h"

#include <string>

namespace quests {
struct IEventsSourceForDialogs;
}
namespace ui {
class WindowsOpenSequencer;
}

namespace npc {

class ModernDialogSmallWindowManager;
struct ModernDialogData;
struct ModernDialogValue;

// Says what there is to say when players do something: one line on the banner, several in windows, one after the other.
class ModernDialogListener final : public engine::Implements<> {
public:
    ModernDialogListener(quests::IEventsSourceForDialogs& events, ModernDialogData& data,
                         ModernDialogSmallWindowManager& banner, ui::WindowsOpenSequencer& sequencer);

private:
    void Start(const ModernDialogValue& words);
    ModernDialogData& _data;
    ModernDialogSmallWindowManager& _banner;
    ui::WindowsOpenSequencer& _sequencer;
};

}  // namespace npc
