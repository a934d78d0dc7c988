#pragma once
// A card for a quest that has just ended, with what it pays. Nothing binds its manager.

#include "game/quests/core/ModernQuest.h"
#include "game/ui/windows/Panels.h"

namespace engine {
class Animator;
}
namespace items {
class Items;
}
namespace player {
class ExperienceManager;
}
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace quests {

class QuestRewardView;
struct ModernQuestComplete;

class EndQuestHintView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _animator, _reward, _getReward, _timeToShow)
    void Show(const std::string& icon, int quantity, engine::Callback<> onGetReward);  // for a while
    void Hide();
    void SetCovered(bool covered) { Object().SetActive(!covered); }

private:
    engine::Ref<engine::Animator> _animator;
    engine::Ref<QuestRewardView> _reward;
    engine::Ref<ui::UISimpleButton> _getReward;
    float _timeToShow = 6;  // seconds
};

struct EndQuestHintManagerNeeds {
    using FromContainer = void;
    player::ExperienceManager& _experience;
    items::Items& _items;
    ui::WindowsController& _windows;
};

class EndQuestHintManager final : public engine::Extends<ui::PanelManager<EndQuestHintView>, engine::ITickable>,
                                  EndQuestHintManagerNeeds {
public:
    EndQuestHintManager(EndQuestHintView* view, EndQuestHintManagerNeeds needs, ModernQuestComplete& complete);
    std::string Uid() const override { return "EndQuest"; }
    void Listen() override {}
    void Tick() override;

private:
    void OnComplete(const FullInfoQuest& quest);
    bool _isShown = false;
};

}  // namespace quests
