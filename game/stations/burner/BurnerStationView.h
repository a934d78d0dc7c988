#pragma once
#include "engine/scene/Component.h"

namespace stations {

class BurnerWork;

// The burner's flame stands, and its wheel is open, while the raft flies.
class BurnerStationView final : public engine::Component {
public:
    FIELDS(_flame, _handle, _angle)

private:
    void Start() override;
    void OnFly(bool flies);
    engine::Ref<engine::SceneObject> _flame, _handle;
    float _angle = 90;  // by which the wheel turns
};

// Lets the burner's sound run while fuel burns.
class BurnerAudio final : public engine::Component {
public:
    void Inject(BurnerWork* work) { _work = work; }
    void Describe(engine::Fields&) {}

private:
    void Start() override;
    BurnerWork* _work = nullptr;
};

}  // namespace stations
