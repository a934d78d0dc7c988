#include "game/player/skills/SkillsWindowManager.h"

#include "engine/core/Log.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/player/skills/SkillCell.h"
#include "game/player/skills/SkillSignals.h"
#include "game/player/skills/SkillsData.h"
#include "game/player/skills/SkillsManager.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/ui/highlight/InteractableComponent.h"

namespace player {

void BranchSetter::SetName(const std::string& name) { _name->SetText(name); }

SkillsWindowManager::SkillsWindowManager(SkillsWindowView* view, SkillsWindowManagerNeeds needs)
    : PanelManager(view), SkillsWindowManagerNeeds(needs) {
    _skillCellClick.Listen(this, &SkillsWindowManager::OnSkillClick);
}

void SkillsWindowManager::Attach(engine::Transform& parent) {
    PanelManager::Attach(parent);
    Listen();
    if (!_lastSelectedSkill) OnSkillClick(_skills.Nearest().Uid);
}

void SkillsWindowManager::Listen() {
    Draw();
    _statisticsHappened.Fire("skills.open", 1);
    if (std::exchange(_isOpenFromInventory, true)) _analyticsManager.Event("game.skill", "screen.display");
}

void SkillsWindowManager::Draw() {
    if (!_view) return;
    std::size_t index = 0;
    for (const SkillBranch branch : _skillsData.GetBranches()) {
        BranchSetter& row = _view->Branch(index++);
        const auto skills = _skillsData.GetSkillsForBranch(branch);
        row.SetName(_localization.Get(engine::ToText(branch), "Branch"));
        if (row.Cells().size() != skills.size()) {
            engine::LogError("The branch " + engine::ToText(branch) + " has other skills than cells");
            continue;
        }
        for (std::size_t i = 0; i < skills.size(); ++i) SetCell(*row.Cells()[i], *skills[i]);
    }
}

void SkillsWindowManager::SetCell(SkillCell& cell, const SkillValue& skill) {
    cell.SetIcon(skill.Icon);
    cell.Uid = skill.Uid;
    cell.Get<ui::InteractableComponent>()->SetComponentUid("Skill_" + skill.Uid);
    cell.Listen({this, &SkillsWindowManager::OnSkillClick}, skill.Uid);
    if (!_upSaver.IsPreviousSkillsDone(skill)) return cell.Deactivate();
    cell.SetLevel(_upSaver.GetLevelUp(skill.Uid));
    cell.SetGreen(_skills.CanLearn(skill));
}

void SkillsWindowManager::OnSkillClick(const std::string& uid) {
    SkillClick(uid);
    _statisticsHappened.Fire("skill.click." + uid, 1);
}

void SkillsWindowManager::SkillClick(const std::string& uid) {
    _isOpenFromInventory = false;
    const SkillValue* skill = _skillsData.Get(uid);
    if (!skill) return;
    if (_lastSelectedSkill) _statisticsHappened.Fire("skill.deselect." + _lastSelectedSkill->Uid, 1);
    _lastSelectedSkill = skill;
    const auto missing = _upSaver.GetPreviousSkills(*skill);
    if (_view)
        _view->EachCell([&](SkillCell& cell) {
            cell.Select(cell.Uid == uid);
            cell.SetYellowLight(
                std::any_of(missing.begin(), missing.end(), [&](auto* each) { return each->Skill == cell.Uid; }));
        });
    _skillCellSelected.Fire(*skill);
}

}  // namespace player

COMPONENT(player::BranchSetter)
COMPONENT(player::SkillsWindowView)
SERVICE(player::SkillsWindowManager)
