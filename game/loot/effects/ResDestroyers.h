#pragma once
// How nodes end, each in its own way, and stand again.

#include "engine/scene/Component.h"
#include "game/loot/effects/IResDestroyer.h"

namespace loot {

// A tree: it falls, and leaves a stump for a while.
class TreeCutAnimator final : public engine::Component, public IResDestroyer {
public:
    FIELDS(_disappearTime, _main, _destroyed, _stump)
    void DestroyMe() override;
    bool IsDestroy() const override { return _isDestroy; }
    void ResetState() override;

private:
    void Disappear();
    float _disappearTime = 7;
    engine::Ref<engine::SceneObject> _main, _destroyed, _stump;  // what stands, and the templates of what is left
    engine::Ref<engine::SceneObject> _destroyedFragments, _destroyedStump;
    engine::Handle _disappearing;
    bool _isDestroy = false;
};

// A plant: it falls over.
class ResAnimator final : public engine::Component, public IResDestroyer {
public:
    FIELDS(_angle, _forRotate)
    void DestroyMe() override { Show(); }
    bool IsDestroy() const override { return false; }
    void ResetState() override;
    void Show();

private:
    void Awake() override;
    engine::SceneObject& Target() const { return _forRotate ? *_forRotate : Object(); }
    float _angle = 90;
    engine::Ref<engine::SceneObject> _forRotate;
    engine::Quaternion _rest;
    engine::Handle _falling;
};

// A node that only loses a part, and can't be struck any more.
class ResChangerView final : public engine::Component, public IResDestroyer {
public:
    FIELDS(_disableElement)
    void DestroyMe() override;
    bool IsDestroy() const override { return false; }
    void ResetState() override;

private:
    engine::Ref<engine::SceneObject> _disableElement;
};

// A rock: it breaks, and its pieces lie there for a while.
class ResExtChangerView final : public engine::Component, public IResDestroyer {
public:
    FIELDS(_disappearTime, _disableElement, _enableElement)
    void DestroyMe() override;
    bool IsDestroy() const override { return _isAct; }
    void ResetState() override;

private:
    void Disappear();
    float _disappearTime = 7;
    engine::Ref<engine::SceneObject> _disableElement, _enableElement, _fragments;
    engine::Handle _disappearing;
    bool _isAct = false;
    int _prevLayer = 0;
};

}  // namespace loot
