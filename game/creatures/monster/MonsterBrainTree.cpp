#include "game/creatures/monster/MonsterBrainTree.h"

#include "engine/scene/SceneObject.h"
#include "game/creatures/components/Mortal.h"
#include "game/creatures/monster/MonsterAttacker.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/monster/MonsterSounds.h"
#include "game/creatures/monster/NewMonsterBehaviour.h"

namespace creatures {

MonsterBrainTree::MonsterBrainTree(engine::SceneObject& body, std::shared_ptr<EnemyModel> model, float health,
                                   engine::Random& random, MonsterDead& monsterDead)
    : _body(body),
      _model(std::move(model)),
      _animator(body, random),
      _monsterDead(monsterDead),
      _mortal(body.Get<Mortal>()),
      _behaviour(body.Get<NewMonsterBehaviour>()) {
    _mortal->Initialize(_animator);
    _mortal->SetModel(_model);
    _mortal->SetHealth(health);
    _behaviour->Init(_animator, *_mortal);
    _animator.Unburrow();
    body.Get<MonsterSounds>()->Init(_animator);
    constexpr float reaction = 0.1f;
    auto& attacker = *body.Get<MonsterAttacker>();
    attacker.Initialize(*this, _animator, *_model, reaction, true);
    attacker.SetEnable(false);
}

bool MonsterBrainTree::Damage(float damage) {
    if (!_alive || !_mortal->Damage(damage)) return false;
    _alive = false;
    _behaviour->SetEnabled(false);
    _monsterDead.Fire(*_model, &_body);
    return true;
}
void MonsterBrainTree::Destroy() {
    if (!_mortal) return;
    _mortal->Destroy();
    _mortal->Object().SetActive(false);  // it goes at the end of the frame, its motions at once
}

}  // namespace creatures
