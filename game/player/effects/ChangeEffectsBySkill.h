/*
 * Ties a change of skill to the table of effects. ChangeEffectsBySkill hears the change and passes
 * it to the changer whose Skill() matches, while StationFoodChanger holds the work that its
 * subclasses share.
 */
#pragma once
#include "engine/container/Requests.h"

#include <string>

namespace stations {
class Stations;
}

namespace player {

class EffectsData;
enum class SkillEffectType;
struct SkillEffectChange;

struct IEffectChangerBySkill {
    virtual ~IEffectChangerBySkill() = default;
    virtual SkillEffectType Skill() const = 0;
    virtual void Change() = 0;
};

// What one station makes feeds a skilled player better.
class StationFoodChanger : public engine::Implements<IEffectChangerBySkill> {
public:
    StationFoodChanger(const char* station, SkillEffectType skill, EffectsData& effectData,
                       stations::Stations& stations)
        : _station(station), _skill(skill), _effectData(effectData), _stations(stations) {}
    SkillEffectType Skill() const override { return _skill; }
    void Change() override;

private:
    // The key for the station lookup, which is repeated at each Change().
    const std::string _station;
    const SkillEffectType _skill;
    // Held by reference, like the stations below, so both must outlive this changer.
    EffectsData& _effectData;
    stations::Stations& _stations;
};
class EffectsChangerForCookFood final : public StationFoodChanger {
public:
    EffectsChangerForCookFood(EffectsData& effectData, stations::Stations& stations);
};
class EffectsChangerForGrow final : public StationFoodChanger {
public:
    EffectsChangerForGrow(EffectsData& effectData, stations::Stations& stations);
};

class ChangeEffectsBySkill final : public engine::Implements<> {
public:
    ChangeEffectsBySkill(EffectsData& effectsData, SkillEffectChange& skillEffectChange,
                         engine::All<IEffectChangerBySkill> changers);

private:
    void OnSkillChange(SkillEffectType type);
    // Each entry needs a Skill() of its own, since OnSkillChange stops at the first match.
    const engine::All<IEffectChangerBySkill> _changers;
};

}  // namespace player
