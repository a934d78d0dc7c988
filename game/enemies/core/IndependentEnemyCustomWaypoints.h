#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IEnemyCustomWaypoints.h"

#include <vector>

namespace creatures {
struct IEnemyTargetsManager;
}

namespace enemies {

class IndependentEnemyCustomWaypoints final : public engine::Component, public IEnemyCustomWaypoints {
public:
    void Inject(creatures::IEnemyTargetsManager& targets) { _targets = &targets; }
    FIELDS(_unique)
    const std::string& Unique() const override { return _unique; }
    void SetUnique(std::string unique) override { _unique = std::move(unique); }
    creatures::CustomWayPointEnemyTarget* GetNextPoint() override;

private:
    void Update() override;
    bool CanReach(const creatures::CustomWayPointEnemyTarget& point) const;
    std::string _unique;
    creatures::IEnemyTargetsManager* _targets = nullptr;
    std::vector<engine::Ref<creatures::CustomWayPointEnemyTarget>> _points;  // found once
    std::size_t _currentIndex = 0;
    double _nextLook = 0;
};

}  // namespace enemies
