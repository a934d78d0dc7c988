#pragma once
#include "engine/container/Container.h"

#include <string>

namespace quests {

class ModernQuestProxyFire;
struct IModernQuestSaver;
struct ModernQuestGivePrize;

// Gives the prize of a quest of which all steps are done, and never twice.
class ModernQuestRewardService final : public engine::Implements<> {
public:
    ModernQuestRewardService(IModernQuestSaver& saver, ModernQuestGivePrize& givePrize, ModernQuestProxyFire& proxyFire)
        : _saver(saver), _givePrize(givePrize), _proxyFire(proxyFire) {}
    void TakeReward(const std::string& uid);
    void TakeDoubleReward(const std::string& uid);  // it is doubled; TakeReward gives it

private:
    bool Complete(const std::string& uid, bool isDoubled);
    IModernQuestSaver& _saver;
    ModernQuestGivePrize& _givePrize;
    ModernQuestProxyFire& _proxyFire;
};

}  // namespace quests
