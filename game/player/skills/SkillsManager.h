#pragma once
#include "engine/container/Container.h"

namespace app {
class PlayerManager;
}
namespace money {
struct ICoins;
}
namespace ui {
class WindowsController;
}

namespace player {

class SkillsData;
class SkillsUpSaver;
struct SkillValue;

struct SkillsManagerNeeds {
    using FromContainer = void;
    SkillsData& _data;
    SkillsUpSaver& _upSaver;
    money::ICoins& _coins;
    app::PlayerManager& _playerManager;
    ui::WindowsController& _windows;
};

// What the character sheet's button wants to know about skills.
class SkillsManager final : public engine::Implements<>, SkillsManagerNeeds {
public:
    explicit SkillsManager(SkillsManagerNeeds needs) : SkillsManagerNeeds(needs) {}
    int SkillCount() const;  // learned ones
    bool CanLearn(const SkillValue& skill) const { return IsOpen(skill) && IsPaid(skill); }
    int GetSkillsAvailableNow() const;  // such as he can learn
    const SkillValue& Nearest() const;  // one of them; else one that only wants coins
    void Open();                        // the window of skills

private:
    bool IsFree(const SkillValue& skill) const;  // the story's lesson
    bool IsOpen(const SkillValue& skill) const;
    bool IsPaid(const SkillValue& skill) const;
};

}  // namespace player
