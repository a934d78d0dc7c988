#pragma once
#include "game/quests/core/ModernQuest.h"
#include "game/quests/hints/ConditionQuestHintView.h"

#include <optional>

namespace framework {
class LocalizationManager;
struct OnLanguageChanged;
}  // namespace framework
namespace ui {
class WindowsController;
}

namespace quests {

struct ModernQuestsChange;
struct QuestTrackSignal;

// Two cards at the edge: the step to which the player is led, or else the story's, and the daily quest. A tap on one
// opens the journal there.
class ConditionQuestHintManager final : public ui::PanelManager<ConditionQuestHintView> {
public:
    ConditionQuestHintManager(ConditionQuestHintView* view, framework::LocalizationManager& localization,
                              ui::WindowsController& windows, ModernQuestsChange& change, QuestTrackSignal& questTrack,
                              framework::OnLanguageChanged& onLanguageChanged);
    std::string Uid() const override { return "ConditionQuest"; }
    void Listen() override {}
    bool TellsAStep() const { return _tracked.has_value(); }

private:
    void OnQuestsChange(const std::vector<FullInfoQuest>& quests);
    void Help();
    void Show();
    void ShowTracked();
    void ShowDaily();
    void OpenJournal(const FullInfoQuest& quest);
    std::string StepText(const FullInfoQuest& quest) const;
    framework::LocalizationManager& _localization;
    ui::WindowsController& _windows;
    std::optional<FullInfoQuest> _tracked, _daily;  // that are shown
    bool _hasHelped = false;
};

}  // namespace quests
