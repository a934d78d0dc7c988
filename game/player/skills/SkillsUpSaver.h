#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"

#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}

namespace player {

class SkillsData;
struct PreviousSkill;
struct SkillEffectChange;
struct SkillLevelValue;
struct SkillValue;

struct SavedSkills {
    struct Value {
        std::string Uid;
        int Level = 0;
        FIELDS(Uid, Level)
        bool FromText(std::string_view json) { return engine::FromJson(json, *this); }  // as older versions kept it
        bool operator==(const Value&) const = default;
    };
    std::vector<Value> List;  // in the order in which they were first learned
    FIELDS(List)
    bool operator==(const SavedSkills&) const = default;
};

// What the player has learned. Player levels count as shown, from 1 on.
class SkillsUpSaver final : public engine::Implements<engine::IInitializable> {
public:
    using SaveValue = SavedSkills::Value;
    SkillsUpSaver(SkillsData& skillsData, SkillEffectChange& skillEffectChange, ads::AnalyticsRaft& analytics,
                  app::SavedRecord<SavedSkills, "skills.now"> saved);
    void Initialize() override;  // tells all that is learned

    const std::vector<SaveValue>& Skills() const { return _saved->List; }
    int GetLevelUp(const std::string& uid) const;  // 0: not learned
    void AddLevel(const std::string& uid);         // whoever sells it has checked that, and fires SkillEffectChange

    bool IsSkillLevelMax(const SkillValue& skill) const;
    bool IsPreviousSkillsDone(const SkillValue& skill) const { return GetPreviousSkills(skill).empty(); }
    std::vector<const PreviousSkill*> GetPreviousSkills(const SkillValue& skill) const;  // those that are missing
    bool IsPlayerLevelForSkill(const SkillValue& skill, int playerLvl) const;
    bool IsSkillActive(const SkillValue& skill, int playerLvl) const;

    // Prices of the next level; 0 when there is none.
    int GetCostCurrentLevel(const SkillValue& skill) const;
    int GetCostSoftCurrentLevel(const SkillValue& skill) const;
    int GetCostVideoLevel(const SkillValue& skill) const;

private:
    const SkillLevelValue* NextLevel(const SkillValue& skill) const;
    void SendAnalytics(const SaveValue& value) const;

    SkillsData& _skillsData;
    SkillEffectChange& _skillEffectChange;
    ads::AnalyticsRaft& _analytics;
    const app::SavedRecord<SavedSkills, "skills.now"> _saved;
};

}  // namespace player
