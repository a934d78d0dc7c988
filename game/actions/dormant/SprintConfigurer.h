#pragma once
#include "engine/scene/Component.h"

#include <array>
#include <vector>

namespace engine {
class Text;
}
namespace ui {
class UISimpleButton;
}

namespace actions {

class MovementControllerSettings;
struct SprintSettings;

// Buttons by which a developer finds the right speeds while he walks. No screen has them.
class SprintConfigurer final : public engine::Component {
public:
    void Inject(SprintSettings& sprint, MovementControllerSettings& movement) {
        _sprint = &sprint, _movement = &movement;
    }
    FIELDS(_walkVal, _runVal, _walk, _run)

private:
    static constexpr std::array Steps{1.f, -1.f, 10.f, -10.f, 100.f, -100.f};  // of the six buttons
    void Start() override;
    void Tune(const std::vector<engine::Ref<ui::UISimpleButton>>& buttons, float& speed, engine::Text& shown);
    engine::Ref<engine::Text> _walkVal, _runVal;
    std::vector<engine::Ref<ui::UISimpleButton>> _walk, _run;
    SprintSettings* _sprint = nullptr;
    MovementControllerSettings* _movement = nullptr;
};

}  // namespace actions
