#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

#include <string>

namespace chains {

// A hand that flies along a chain of targets, and over again. With fewer than two of them it rests.
class FlyingFingerView final : public engine::Component {
public:
    FIELDS(_finger)
    void Show(const std::string& uid);
    void Hide();

private:
    void Update() override;
    void Move();
    void ShowFinger(bool on);
    engine::Ref<engine::SceneObject> _finger;
    std::string _currentShowUid;
    std::size_t _currentStep = 0, _currentCount = 0;  // the target that it leaves, and how many there are
    engine::Tween _flight;
};

}  // namespace chains
