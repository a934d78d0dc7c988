#pragma once
#include "engine/container/Container.h"
#include "game/app/save/PlayerJson.h"

#include <string>

namespace engine {
class Device;
}

namespace ads {

class AnalyticsManager;

// The catalogue of all events that the game reports.
class AnalyticsRaft final : public engine::Implements<> {
public:
    AnalyticsRaft(AnalyticsManager& analytics, engine::Device& device) : _analytics(analytics), _device(device) {}

    void PlayerInGameRetention() {}
    void StartSession() {}
    // Of a free one, of a video or of a watch; `from`: where the respawn was paid.
    void SendResurrectionEvent(app::RespawnType type, const std::string& kind, const std::string& from);
    void SendGraphicsSet(int level, bool first);  // by the test, or by the player

    void MapButtonClick(const std::string& place);

    // The menu
    void ClickSurvival();
    void ClickRaft();
    void SandboxStart(bool firstClick);
    void StartGunFightMode(bool isPaid);
    void SendSelection(const std::string& playerClass, int optionIndex, const std::string& imageId);

private:
    AnalyticsManager& _analytics;
    engine::Device& _device;
};

}  // namespace ads
