#pragma once
#include "engine/physics/Layers.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace app {
struct AddSpecialItem;
}
namespace engine {
class Line;
}
namespace loot {
class PickableComponent;
}

namespace actions {

class ArmsDrawer;

// Marks the hand from which the hook flies.
class HandTag final : public engine::Component {};

// A hook on a line. It is thrown, lands, gathers what drifts around it, and is pulled back with it. Nobody throws one.
class HookDrawer final : public engine::Component {
public:
    void Inject(ArmsDrawer& armsDrawer, app::AddSpecialItem& getSpecial) {
        _armsDrawer = &armsDrawer, _getSpecial = &getSpecial;
    }
    FIELDS(_line, _mesh, _speed, _gravity, _hookBackSpeed, _mask, _maskHit)

    void Listen(engine::Callback<float /*distance*/> onCollide, engine::Callback<> onMiss);
    void Unlisten() { Listen({}, {}); }
    void PressStart();  // aims first, then notes the throw, then pulls
    float Press();      // the strength, from 0 to 1, while the button is held
    void StopPress() { _pull = false; }
    void HookDefaulState() { _pull = false, _state = Stage::Idle; }
    void Drop();                      // lets go
    std::vector<std::string> Take();  // what it has caught, without what is special
    void Reset();

    bool IsFlying() const { return _state != Stage::Idle; }
    bool GetStatePress() const { return _flying; }
    float HookDistanceAtCamInV2() const;  // over the ground
    float DropSpeed = 1;                  // the forward share of a throw

private:
    enum class Stage { Idle, Aiming, Thrown };
    void Start() override;
    void Update() override;
    void Fly(float seconds);
    void Land(const engine::Vector3& point, const std::string& on);
    void Gather();
    void Pull(float seconds);
    void CopyLook();
    const engine::Transform& Eyes() const;

    engine::Ref<engine::Line> _line;
    engine::Ref<engine::SceneObject> _mesh;
    float _speed = 18, _gravity = 9.81f, _hookBackSpeed = 3;
    std::vector<std::string> _mask{"Item"}, _maskHit{"Default", "Item", "Island"};

    ArmsDrawer* _armsDrawer = nullptr;
    app::AddSpecialItem* _getSpecial = nullptr;
    engine::Callback<float> _onCollide;
    engine::Callback<> _onMiss;
    engine::Ref<engine::Transform> _hand;
    std::vector<engine::Ref<loot::PickableComponent>> _pickable;
    Stage _state = Stage::Idle;
    bool _flying = false, _pull = false;
    float _force = 0, _hookStartPullDist = 0;
    engine::Quaternion _finalLook;
    engine::Vector3 _velocity;
    std::string _objectName;  // the tool that it looks like
};

}  // namespace actions
