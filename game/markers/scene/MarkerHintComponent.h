#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace markers {

// On a marker: shows the hint by which guides point at its thing.
class MarkerHintComponent final : public engine::Component {
public:
    std::string Uid;
    void SetOn();
    void AllOff();
    bool IsShown() const { return _isOn; }
    FIELDS(Uid, _head, _gear)

private:
    void Start() override;
    void Show();
    engine::Ref<engine::Transform> _head, _gear;  // one of them shows, for a marker that is unfolded or folded
    bool _isOn = false;
};

}  // namespace markers
