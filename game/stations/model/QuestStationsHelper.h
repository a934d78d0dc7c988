#pragma once
#include "engine/container/Container.h"

#include <string>

namespace stations {

// Tells quests and statistics what the player does at a station, which is named by its row.
class QuestStationsHelper final : public engine::Implements<> {
public:
    void OpenStation(const std::string& /*station*/) {}
    void CloseStation() {}
    void ResetRecipe() {}
    void OpenRecipe(const std::string& /*recipe*/) {}
    void Cook(const std::string& /*station*/, const std::string& /*recipe*/, int /*quantity*/) {}
    void TakeReady(const std::string& /*station*/, const std::string& /*recipe*/, int /*quantity*/) {}

    bool IsFreeSpeedUp(const std::string& /*station*/) const { return false; }  // once, while its quest runs
    void FreeSpeedUpDone(const std::string& /*station*/) {}
};

}  // namespace stations
