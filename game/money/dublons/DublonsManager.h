/*
 * Takes its work from signals: apart from the constructor nothing of its own is public. The plain
 * and the extended payment share one path, while the delayed one takes the price only when its
 * confirmation is called. Whatever changes the balance announces it through Refresh and has the
 * players' data saved.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/money/dublons/DublonSignals.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
class PlayerManager;
struct PlayerJson;
}  // namespace app

namespace money {

// Answers the dublon signals: nobody else changes what the player has of them, and it never falls below 0.
class DublonsManager final : public engine::Implements<> {
public:
    DublonsManager(DublonSignals signals, app::PlayerManager& players, ads::AnalyticsRaft& analytics);

private:
    void OnAddDublons(int amount, const std::string& placement);
    void OnSubtractDublons(int amount, const engine::Callback<>& onEnough, const engine::Callback<>& onNotEnough,
                           const std::string& placement);
    void OnDelayedSubtractDublons(int amount, const engine::Callback<engine::Callback<>>& onEnough,
                                  const engine::Callback<>& onYes, const std::string& placement);
    void OnSubtractExtended(const DublonSubtractValue& value);

    bool IsValid(const char* what, int amount, const std::string& placement) const;
    // The caller must have made sure of a player. False means that he has too little and nothing
    // was changed.
    bool TrySubtract(int amount, const engine::Callback<>& onEnough, const std::string& placement);
    // Null if there is no player record. Looked up for each use instead of being kept, as
    // callbacks run between the uses.
    app::PlayerJson* Player() const;

    DublonSignals _signals;
    app::PlayerManager& _players;
    ads::AnalyticsRaft& _analytics;
};

}  // namespace money
