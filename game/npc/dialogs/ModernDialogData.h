#pragma once
#include <string>

namespace npc {

// Talks are asked for, and tell of their end, by keys of the statistics.
struct ModernDialogData {
    static std::string GetStartEvent(const std::string& uid) { return "start.simpleDialog." + uid; }
    static std::string GetShowEndEvent(const std::string& uid) { return "dialog.close." + uid; }
};

}  // namespace npc
