#pragma once
#include "engine/scene/Transform.h"
#include "engine/time/Routine.h"

namespace engine {
class Body;
class BoxCollider;
}  // namespace engine

namespace enemies {

// A link of a chain. Once it is free it falls, and is gone below some height.
class ChainLink final : public engine::Component {
public:
    FIELDS(_boxCollider, _rb, _destroyOnY)
    engine::Vector3 GetSize() const;
    void SetFree();

private:
    void FixedUpdate() override;
    engine::Ref<engine::BoxCollider> _boxCollider;
    engine::Ref<engine::Body> _rb;
    float _destroyOnY = 10;
    bool _isFree = false;
};

// What ties a shark to its ship. Only as much of it shows as has run out.
class Chain final : public engine::Component {
public:
    FIELDS(_linkPrefab)
    float Lenght = 0;  // metres
    void Create(float length);
    void SetAnchor(engine::Transform* anchor) { _anchor = anchor; }
    void Clear();
    void Break();  // it falls, link by link

private:
    void LateUpdate() override;
    engine::Routine Fall();
    engine::Ref<ChainLink> _linkPrefab;
    engine::Ref<engine::Transform> _anchor;
};

}  // namespace enemies
