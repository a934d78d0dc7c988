#pragma once
#include "engine/container/Container.h"

#include <map>
#include <memory>
#include <vector>

namespace engine {
class PropertyBlock;
class SceneObject;
}  // namespace engine

namespace markers {

class WinkPref;

// The outlines of one thing, which come and go together, and end with this.
class Winker final {
public:
    explicit Winker(float maxDistance) : _maxSqrDistance(maxDistance * maxDistance) {}
    Winker(const Winker&) = delete;
    ~Winker();

    void SetOn(bool on);
    void Show(float sqrDistance) { SetOn(sqrDistance < _maxSqrDistance); }
    float Radius() const { return _radius; }  // of the thing, as it was when it was marked

private:
    friend class WinkFabric;
    const float _maxSqrDistance;
    float _radius = 0;
    bool _on = true;
    std::vector<engine::Ref<engine::SceneObject>> _winks;
};

// Lays an outline over each mesh of a thing, which appears where he may use it.
class WinkFabric final : public engine::Implements<> {
public:
    static constexpr float MAX = 10, MIN = 4;  // metres, for markers that tell no other

    explicit WinkFabric(WinkPref& look) : _look(look) {}
    std::shared_ptr<Winker> Create(engine::SceneObject& thing, float maxDistance);

private:
    template <class Kind>
    void Lay(const std::vector<Kind*>& over, engine::SceneObject& thing, float maxDistance, Winker& winker);
    std::shared_ptr<engine::PropertyBlock> BlockFor(float maxDistance);
    WinkPref& _look;
    std::map<float, std::shared_ptr<engine::PropertyBlock>> _blocks;
};

}  // namespace markers
