#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"
#include "game/creatures/components/IMortal.h"
#include "game/creatures/components/IMover.h"

namespace app {
struct ConstructionDestroy;
}
namespace engine {
class Random;
}

namespace creatures {

struct EnemyBlock;
class PlayerEnemyTarget;

// Looks about every so often, and tells its brain whom it sees.
class AbstractLocator : public engine::Component, public ILocator {
public:
    FIELDS(_timeInterval)
    void InitializeLocator(ILocatorController& controller, float radius) override;
    void SetPause(bool isPause) override;

protected:
    virtual void Locate() = 0;
    void Tell(bool isLocated);  // and whom: the player
    PlayerEnemyTarget* Player();
    float DistanceToPlayer();
    float _timeInterval = 1;
    engine::Ref<ILocatorController> _locatorController;

private:
    void OnEnable() override;
    void OnDisable() override { _looks.Cancel(); }
    engine::Ref<PlayerEnemyTarget> _player;
    engine::Handle _looks;
};

// Finds the player, unless he stands too near to be noticed.
class PlayerLocator final : public AbstractLocator {
public:
    FIELDS_AFTER(AbstractLocator, _startRadius, _stopRadius)
    void InitializeLocator(ILocatorController& controller, float radius) override;

private:
    void Locate() override;
    float _startRadius = 10, _stopRadius = 0.5f;
};

// Tells that it has found something as soon as a station is near.
class PlayerIdler final : public AbstractLocator {
public:
    void Inject(engine::Random& random, engine::Physics& physics) { _random = &random, _physics = &physics; }
    FIELDS_AFTER(AbstractLocator)

private:
    void Locate() override;
    engine::Random* _random = nullptr;
    engine::Physics* _physics = nullptr;
};

struct IBotLocator {
    virtual ~IBotLocator() = default;
    virtual void SetBotAsActive(bool active) = 0;
};

// Once active it knows where the player is.
class ActiveBotLocator final : public AbstractLocator, public IBotLocator {
public:
    FIELDS_AFTER(AbstractLocator)
    void SetBotAsActive(bool active) override { _isActiveBot = active; }

private:
    void Locate() override;
    bool _isActiveBot = false;
};

// Sees who steps into the box before it, which is 9 m wide. Whoever breaks a building wakes it.
class PlayerLocatorForBot final : public AbstractLocator, public IBotLocator, public engine::ITouch {
public:
    void Inject(app::ConstructionDestroy& constructionDestroy);
    FIELDS_AFTER(AbstractLocator)
    void InitializeLocator(ILocatorController& controller, float radius) override;
    void SetBotAsActive(bool active) override;

private:
    void OnEnter(engine::Collider& other) override;
    void Locate() override;
    void CreateViewingCollider(float distance);
    float _stopRadiusFar = 0;
    bool _isActiveBot = false, _isResizeViewingCollider = false, _isTriggerStay = false;
};

// Remembers that its bot is too afraid to go on.
class CowardBot final : public engine::Component {
public:
    void Enable(bool enable, IMortalAnimation& animation) { _enable = enable, _animation = &animation; }
    void Fear();
    bool IsFear() const { return _isFear; }

private:
    bool _enable = false, _isFear = false;
    engine::Ref<IMortalAnimation> _animation;
};

}  // namespace creatures
