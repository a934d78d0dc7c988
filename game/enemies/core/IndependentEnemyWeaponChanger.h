#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IndependentEnemyState.h"

namespace creatures {
struct EnemyModel;
struct EnemyWeaponEntity;
struct IEnemyModel;
}  // namespace creatures
namespace engine {
class Random;
}

namespace enemies {

// Puts one of its two weapons into an enemy's hand. The second is only for a while, unless the first has no shots left.
class IndependentEnemyWeaponChanger final : public engine::Component {
public:
    void Init(const creatures::IEnemyModel& model, engine::Random& random);
    void Listen(engine::Callback<RequestToChangeBanditState> onRequest) { _onChangeState = std::move(onRequest); }

    const creatures::EnemyWeaponEntity& CurrentWeapon() const;
    bool IsSecondWeaponNow() const { return _isSecondWeaponNow; }
    bool IsNeedSecondWeapon() const;  // the first is empty, or by chance
    void ChangeWeaponToFirst();
    void ChangeWeaponToSecond();

    void MeleeAttackNow();
    void LongRangeAttackNow();

private:
    void Update() override;
    const creatures::EnemyModel& Model() const;
    void Show() const;
    void PlanReturn();

    const creatures::IEnemyModel* _model = nullptr;
    engine::Random* _random = nullptr;
    engine::Callback<RequestToChangeBanditState> _onChangeState;
    bool _isSecondWeaponNow = false;
    double _secondWeaponTime = 0;  // when to take the first again; 0: not planned
    double _emptyAt = 0;           // when he puts the empty gun away; 0: not planned
    int _currentCharges = 0;
};

}  // namespace enemies
