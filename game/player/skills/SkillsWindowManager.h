#pragma once
// The skill tree: a row of cells for each branch.

#include "game/ui/windows/Panels.h"

namespace ads {
class AnalyticsManager;
}
namespace app {
struct StatisticsHappened;
}
namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}

namespace player {

class SkillCell;
class SkillsData;
class SkillsManager;
class SkillsUpSaver;
struct SkillCellClick;
struct SkillCellSelected;
struct SkillValue;

class BranchSetter final : public engine::Component {
public:
    FIELDS(_name, _cells)
    void SetName(const std::string& name);
    const std::vector<engine::Ref<SkillCell>>& Cells() const { return _cells; }

private:
    engine::Ref<engine::Text> _name;
    std::vector<engine::Ref<SkillCell>> _cells;  // as many as the branch has skills
};

class SkillsWindowView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _branches)
    BranchSetter& Branch(std::size_t index) const { return *_branches.at(index); }
    template <class F>
    void EachCell(F call) const {
        for (const auto& branch : _branches)
            for (const auto& cell : branch->Cells()) call(*cell);
    }

private:
    std::vector<engine::Ref<BranchSetter>> _branches;
};

struct SkillsWindowManagerNeeds {
    using FromContainer = void;
    SkillsData& _skillsData;
    SkillsUpSaver& _upSaver;
    SkillsManager& _skills;
    framework::LocalizationManager& _localization;
    SkillCellClick& _skillCellClick;
    SkillCellSelected& _skillCellSelected;
    app::StatisticsHappened& _statisticsHappened;
    ads::AnalyticsManager& _analyticsManager;
};

class SkillsWindowManager final : public ui::PanelManager<SkillsWindowView>, SkillsWindowManagerNeeds {
public:
    SkillsWindowManager(SkillsWindowView* view, SkillsWindowManagerNeeds needs);
    std::string Uid() const override { return "SkillsMain"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Draw();  // what is learned, open and affordable now

private:
    void OnSkillClick(const std::string& uid);
    void SkillClick(const std::string& uid);
    void SetCell(SkillCell& cell, const SkillValue& skill);
    const SkillValue* _lastSelectedSkill = nullptr;
    bool _isOpenFromInventory = true;  // nothing was selected since the last opening
};

}  // namespace player
