#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace world {
class OwnSlider;
}

namespace player {

// Level and experience on a window.
class ExperienceView final : public engine::Component {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS(_levelText, _expText, _slider)
    void Set(int level, int current, int needed);

private:
    engine::Ref<engine::Text> _levelText, _expText;
    engine::Ref<world::OwnSlider> _slider;
    framework::LocalizationManager* _localization = nullptr;
};

}  // namespace player
