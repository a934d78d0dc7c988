#pragma once
#include <string>

namespace npc {

struct ModernDialogCharacter;

// One line on its way to the screen.
struct ModernDialogWindowValue {
    std::string Uid;  // of the words that it belongs to
    const ModernDialogCharacter* Character = nullptr;
    std::string Text;
    bool IsRequest = false;  // nobody is asked for what is done
    bool IsLast = false;     // with it the dialog ends
};

}  // namespace npc
