#pragma once
#include "engine/core/Log.h"
#include "game/menus/reminders/PushWrapper.h"

namespace menus {

// Stands in for the device's notifications where there are none: writes each to the log.
class PushEditorProvider final : public engine::Implements<IPushProvider> {
public:
    std::string SendPush(const std::string& title, const std::string& message, std::int64_t,
                         const std::string&) override {
        engine::Log("[PushEditorProvider] " + title + ": " + message);
        return "Editor push";
    }
    void SendPush(int id, const std::string& title, const std::string& message, std::int64_t,
                  const std::string&) override {
        engine::Log("[PushEditorProvider] " + std::to_string(id) + " " + title + ": " + message);
    }
    void CancelPush(int id) override { engine::Log("[PushEditorProvider] cancel " + std::to_string(id)); }
    void CancelPushes() override { engine::Log("[PushEditorProvider] cancel all"); }
};

}  // namespace menus
